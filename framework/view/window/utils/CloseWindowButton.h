#pragma once

#include "engine/ui/Button.h"
#include "framework/view/window/BaseWindowController.h"

namespace velk
{

// Closes the window that contains it, with a fixed result.
class CloseWindowButton : public AWindowBehaviour
{
public:
    static void Describe(TypeBuilder<CloseWindowButton>& type);

    enum class ReturnType
    {
        Nothing = 0,
        String = 1,
        Integer = 2,
        Bool = 3
    };

    bool CloseImmediately = false;
    ReturnType ReturnValue = ReturnType::Nothing;
    std::string ReturnString;
    int ReturnInt = 0;
    bool ReturnBool = false;

    void OnShow() override;
    virtual void OnClicked();

private:
    Any Result() const;

    Ref<Button> _button; // if not set in content, the button on its own object
};

} // namespace velk
