#include "devtools/picker/SliderWithInputField.h"

#include "engine/base/NumberText.h"

namespace devtools
{

using namespace engine;

constexpr const char* DraggedFormat = "0.000";

void SliderWithInputField::Describe(TypeBuilder<SliderWithInputField>& type)
{
    type.Base<Component>()
        .Field("slider", &SliderWithInputField::_slider)
        .Field("inputField", &SliderWithInputField::_inputField)
        .Field("onValueChanged", &SliderWithInputField::OnValueChanged);
}

void SliderWithInputField::OnStart()
{
    Component::OnStart();
    _slider->OnValueChanged.Add({this, &SliderWithInputField::OnSliderChanged});
    _inputField->OnValueChanged.Add({this, &SliderWithInputField::OnTextChanged});
    _inputField->OnEndEdit.Add({this, &SliderWithInputField::OnTyped});
    SetValue(Value());
}

void SliderWithInputField::Write(const std::string& text)
{
    _ignoreChanges = true;
    _inputField->SetText(text);
    _ignoreChanges = false;
}

void SliderWithInputField::SetValue(float value)
{
    _slider->SetValueSilently(value);
    Write(FormatNumber(Value(), DraggedFormat));
}

void SliderWithInputField::OnSliderChanged(float value)
{
    Write(FormatNumber(value, DraggedFormat));
    OnValueChanged.Dispatch(value);
}

void SliderWithInputField::OnTextChanged(std::string text)
{
    const auto number = _ignoreChanges ? std::nullopt : ParseNumber<float>(text);
    if (!number)
        return;
    const float previous = Value();
    _slider->SetValueSilently(*number);
    if (!_inputField->IsFocused()) // a player who has typed "0." isn't done yet
        Write(ToText(Value()));
    if (Value() != previous)
        OnValueChanged.Dispatch(Value());
}

void SliderWithInputField::OnTyped(std::string)
{
    Write(ToText(Value()));
}

} // namespace devtools
