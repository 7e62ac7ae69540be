#include "framework/view/toggles/ToggleObserverButton.h"

namespace velk
{

void ToggleObserverButton::Describe(TypeBuilder<ToggleObserverButton>& type)
{
    type.Base<Component>()
        .Field("button", &ToggleObserverButton::Button)
        .Field("toggle", &ToggleObserverButton::ToggleableBehaviour);
}

void ToggleObserverButton::OnStart()
{
    Button->OnClick.Add({this, &ToggleObserverButton::OnClick});
}

void ToggleObserverButton::OnDestroy()
{
    StopObserving();
    if (Button)
        Button->OnClick.Remove({this, &ToggleObserverButton::OnClick});
}

void ToggleObserverButton::OnValueChanged(bool newValue, bool)
{
    if (ToggleableBehaviour)
        ToggleableBehaviour->SetState(newValue);
}

void ToggleObserverButton::OnClick()
{
    bool value;
    if (TryGetObservedValue(value))
        TrySetObservedValue(!value);
}

} // namespace velk
