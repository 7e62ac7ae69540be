#pragma once

#include "devtools/Game.h"
#include "engine/ui/Button.h"

namespace devtools
{

// A button for developers, which does its work at each click while it is enabled.
class ADebugButton : public Component
{
public:
    static void Describe(TypeBuilder<ADebugButton>& type)
    {
        type.Base<Component>().Field("button", &ADebugButton::_button);
    }

    void OnEnable() override;

protected:
    virtual void OnClick() = 0;

private:
    Ref<engine::Button> _button; // null: the one on the same object
};

} // namespace devtools
