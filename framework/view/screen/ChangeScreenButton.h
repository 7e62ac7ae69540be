#pragma once

#include "engine/ui/Button.h"
#include "framework/core/Engine.h"

namespace velk
{

// Changes to another screen when the button next to it is clicked.
class ChangeScreenButton : public Component
{
public:
    static void Describe(TypeBuilder<ChangeScreenButton>& type);

    std::string ScreenID;

    void OnCreate() override;
    void ChangeScreen();

private:
    Ref<Button> _button;
};

} // namespace velk
