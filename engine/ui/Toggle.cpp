#include "engine/ui/Toggle.h"

namespace engine
{

void Toggle::Describe(TypeBuilder<Toggle>& type)
{
    type.Base<AControl>()
        .Implements<IPointerClickHandler>()
        .Field("on", &Toggle::_on, Field::Main)
        .Field("onObject", &Toggle::_onObject)
        .Field("offObject", &Toggle::_offObject)
        .Field("onValueChanged", &Toggle::OnValueChanged);
}

void Toggle::OnCreate()
{
    Show();
}

void Toggle::SetOn(bool on)
{
    if (on == _on)
        return;
    SetOnSilently(on);
    OnValueChanged.Dispatch(on);
}

void Toggle::SetOnSilently(bool on)
{
    _on = on;
    Show();
}

void Toggle::Show()
{
    if (_onObject)
        _onObject->SetActive(_on);
    if (_offObject)
        _offObject->SetActive(!_on);
}

void Toggle::OnPointerClick(PointerRecord&)
{
    if (CanBeUsed())
        SetOn(!_on);
}

} // namespace engine
