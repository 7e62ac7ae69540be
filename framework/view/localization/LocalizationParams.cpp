#include "framework/view/localization/LocalizationParams.h"

namespace velk
{
namespace
{

void Refresh(const Component& source)
{
    if (auto* localize = source.Get<Localize>())
        localize->OnLocalize();
}

} // namespace

void LocalizationSingleIntParam::Describe(TypeBuilder<LocalizationSingleIntParam>& type)
{
    type.Base<Component>().Implements<ILocalizationParameters>().Field(
        "value", &LocalizationSingleIntParam::_value, Field::Main);
}

void LocalizationSingleIntParam::SetValue(int value)
{
    _value = value;
    Refresh(*this);
}

void LocalizationSingleStringParam::Describe(TypeBuilder<LocalizationSingleStringParam>& type)
{
    type.Base<Component>()
        .Implements<ILocalizationParameters>()
        .Field("value", &LocalizationSingleStringParam::_value, Field::Main)
        .Field("checkName", &LocalizationSingleStringParam::CheckParamName)
        .Field("name", &LocalizationSingleStringParam::ParamName);
}

void LocalizationSingleStringParam::SetValue(std::string value)
{
    _value = std::move(value);
    Refresh(*this);
}

std::optional<std::string> LocalizationSingleStringParam::GetParameterValue(const std::string& name)
{
    return CheckParamName && name != ParamName ? std::nullopt : std::optional(_value);
}

// ---- Variables ----------------------------------------------------------------------------------

void VariableDisplayLocalizationParamsManager::ParamValue::Describe(TypeBuilder<ParamValue>& type)
{
    type.Field("name", &ParamValue::Name)
        .Field("variable", &ParamValue::Variable)
        .Field("format", &ParamValue::FormatString);
}

void VariableDisplayLocalizationParamsManager::Describe(
    TypeBuilder<VariableDisplayLocalizationParamsManager>& type)
{
    type.Base<AViewBehaviour>().Implements<ILocalizationParameters>().Field(
        "values", &VariableDisplayLocalizationParamsManager::_paramValues, Field::Main);
}

std::optional<std::string>
VariableDisplayLocalizationParamsManager::GetParameterValue(const std::string& name)
{
    for (const ParamValue& value : _paramValues)
        if (value.Name == name && value.Variable)
            return value.FormatString.empty() ? value.Variable->ToString()
                                              : value.Variable->ToString(value.FormatString);
    return std::nullopt;
}

void VariableDisplayLocalizationParamsManager::OnShow()
{
    for (const ParamValue& value : _paramValues)
        if (value.Variable)
        {
            value.Variable->OnChanged.Remove(
                {this, &VariableDisplayLocalizationParamsManager::OnVariableChanged});
            value.Variable->OnChanged.Add(
                {this, &VariableDisplayLocalizationParamsManager::OnVariableChanged});
        }
    Refresh(*this);
}

void VariableDisplayLocalizationParamsManager::OnHide()
{
    for (const ParamValue& value : _paramValues)
        if (value.Variable)
            value.Variable->OnChanged.Remove(
                {this, &VariableDisplayLocalizationParamsManager::OnVariableChanged});
}

void VariableDisplayLocalizationParamsManager::OnVariableChanged()
{
    Refresh(*this);
}

} // namespace velk
