#pragma once

#include "engine/ui/Localize.h"
#include "framework/data/variables/Variable.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// Supplies the same value for every placeholder of the text next to it.
class LocalizationSingleIntParam : public Component, public ILocalizationParameters
{
public:
    static void Describe(TypeBuilder<LocalizationSingleIntParam>& type);

    int Value() const { return _value; }
    void SetValue(int value);
    std::optional<std::string> GetParameterValue(const std::string&) override
    {
        return std::to_string(_value);
    }

private:
    int _value = 0;
};

class LocalizationSingleStringParam : public Component, public ILocalizationParameters
{
public:
    static void Describe(TypeBuilder<LocalizationSingleStringParam>& type);

    bool CheckParamName = false; // answer only to `ParamName`
    std::string ParamName;

    const std::string& Value() const { return _value; }
    void SetValue(std::string value);
    std::optional<std::string> GetParameterValue(const std::string& name) override;

private:
    std::string _value;
};

// Fills the placeholders of the text next to it with variables, and updates the text when they change.
class VariableDisplayLocalizationParamsManager : public AViewBehaviour, public ILocalizationParameters
{
public:
    struct ParamValue
    {
        static void Describe(TypeBuilder<ParamValue>& type);
        std::string Name;
        Ref<AVariable> Variable;
        std::string FormatString;
    };

    static void Describe(TypeBuilder<VariableDisplayLocalizationParamsManager>& type);
    std::optional<std::string> GetParameterValue(const std::string& name) override;

protected:
    void OnShow() override;
    void OnHide() override;

private:
    void OnVariableChanged();
    std::vector<ParamValue> _paramValues;
};

} // namespace velk
