#pragma once

#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// A view around one button, which it listens to while it is shown.
class SingleButtonViewBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SingleButtonViewBehaviour>& type);

    void OnCreate() override;
    void OnShow() override;
    virtual void OnButtonClicked() {}

    Ref<engine::Button> Button; // if not set in content, the button on the view's own object
    Event<> ClickEvent;

private:
    void DispatchClick();
};

} // namespace velk
