#include "framework/data/variables/VariableDisplay.h"

namespace velk
{

void VariableDisplay::Describe(TypeBuilder<VariableDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("variable", &VariableDisplay::_variable, Field::Main)
        .Field("text", &VariableDisplay::_textField)
        .Field("format", &VariableDisplay::_formatString)
        .Field("useTextAdditions", &VariableDisplay::_useTextAdditions)
        .Field("prefix", &VariableDisplay::_prefix)
        .Field("suffix", &VariableDisplay::_suffix);
}

void VariableDisplay::OnEnable()
{
    AViewBehaviour::OnEnable();
    if (!_variable)
        return;
    _variable->OnChanged.Remove({this, &VariableDisplay::UpdateText});
    _variable->OnChanged.Add({this, &VariableDisplay::UpdateText});
    UpdateText();
}

void VariableDisplay::OnDisable()
{
    AViewBehaviour::OnDisable();
    if (_variable)
        _variable->OnChanged.Remove({this, &VariableDisplay::UpdateText});
}

void VariableDisplay::UpdateText()
{
    const std::string text =
        _formatString.empty() ? _variable->ToString() : _variable->ToString(_formatString);
    if (AText* label = _textField ? _textField.Get() : Get<AText>())
        label->SetText(_useTextAdditions ? _prefix + text + _suffix : text);
}

} // namespace velk
