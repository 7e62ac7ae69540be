#include "framework/data/variables/VariableDisplay.h"

namespace velk
{

void VariableDisplay::Describe(TypeBuilder<VariableDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("variable", &VariableDisplay::_propertyToDisplay, Field::Main)
        .Field("text", &VariableDisplay::_textField)
        .Field("format", &VariableDisplay::_formatString)
        .Field("useTextAdditions", &VariableDisplay::_useTextAdditions)
        .Field("prefix", &VariableDisplay::_prefix)
        .Field("suffix", &VariableDisplay::_suffix);
}

void VariableDisplay::OnEnable()
{
    AViewBehaviour::OnEnable();
    if (!_propertyToDisplay)
        return;
    _propertyToDisplay->OnChanged.Remove({this, &VariableDisplay::UpdateText});
    _propertyToDisplay->OnChanged.Add({this, &VariableDisplay::UpdateText});
    UpdateText();
}

void VariableDisplay::OnDisable()
{
    AViewBehaviour::OnDisable();
    if (_propertyToDisplay)
        _propertyToDisplay->OnChanged.Remove({this, &VariableDisplay::UpdateText});
}

void VariableDisplay::UpdateText()
{
    const std::string text =
        _formatString.empty() ? _propertyToDisplay->ToString() : _propertyToDisplay->ToString(_formatString);
    if (AText* label = _textField ? _textField.Get() : Get<AText>())
        label->SetText(_useTextAdditions ? _prefix + text + _suffix : text);
}

} // namespace velk
