#pragma once

#include "engine/ui/Button.h"
#include "framework/data/conditions/Condition.h"
#include "framework/view/window/WindowDetail.h"

namespace velk
{

// Opens a window when the button next to it is clicked.
class OpenWindowButton : public Component
{
public:
    static void Describe(TypeBuilder<OpenWindowButton>& type);

    Ref<velk::WindowDefinition> WindowDefinition;
    std::string OrWindowID; // used without a definition
    Any Context;
    Ref<ACustomReturnValue> FixedContext; // given by content; code may set a context instead
    Ref<ICondition> OpenCondition;        // without one it always opens

    Signal<Ref<WindowDetail>> OpenCallbackEvents;
    Signal<WindowReturnData> CloseCallbackEvents;

    void OnCreate() override;
    void Open();

private:
    Ref<Button> _button;
};

} // namespace velk
