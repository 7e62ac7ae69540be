#pragma once

#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/core/scene/SceneBehaviours.h"

namespace velk
{

// A placeholder and its value, which is produced on request.
class ILocalizeParam : public Tracked
{
public:
    explicit ILocalizeParam(std::string name) : ParamName(std::move(name)) {}
    const std::string ParamName;
    virtual std::string GetParamValue() const = 0;
    virtual bool IsRichText() const { return false; }
};
using LocalizeParams = std::vector<Ref<ILocalizeParam>>;

class StringLocalizeParam : public ILocalizeParam
{
public:
    StringLocalizeParam(std::string name, std::string value)
        : ILocalizeParam(std::move(name)), Value(std::move(value))
    {
    }
    std::string Value;
    std::string GetParamValue() const override { return Value; }
};

class IntLocalizeParam : public ILocalizeParam
{
public:
    IntLocalizeParam(std::string name, int value) : ILocalizeParam(std::move(name)), Value(value) {}
    int Value;
    std::string GetParamValue() const override { return std::to_string(Value); }
};

class TermLocalizeParam : public ILocalizeParam
{
public:
    TermLocalizeParam(std::string name, std::string term)
        : ILocalizeParam(std::move(name)), Term(std::move(term))
    {
    }
    std::string Term;
    std::string GetParamValue() const override { return Localization::Translate(Term); }
};

class ColoredTermLocalizeParam : public TermLocalizeParam
{
public:
    ColoredTermLocalizeParam(std::string name, std::string term, engine::Color color)
        : TermLocalizeParam(std::move(name), std::move(term)), Color(color)
    {
    }
    engine::Color Color;
    std::string GetParamValue() const override;
    bool IsRichText() const override { return true; }
};

// A term with everything needed to show it elsewhere.
struct LocalizationUniversalTranslation
{
    std::string Term;
    int Priority = 0; // the lowest first
    LocalizeParams Params;
    bool ChangeColor = false;
    Color TextColor;

    friend bool operator<(const LocalizationUniversalTranslation& a,
                          const LocalizationUniversalTranslation& b)
    {
        return a.Priority < b.Priority;
    }
};

class LocalizationUniversalTranslationPreset : public Asset
{
public:
    static void Describe(TypeBuilder<LocalizationUniversalTranslationPreset>& type);

    LocalizationUniversalTranslation GetUniversalTranslation() const
    {
        return GetUniversalTranslation(_priority);
    }
    LocalizationUniversalTranslation GetUniversalTranslation(int priority) const;

private:
    std::string _term;
    int _priority = 0;
    bool _changeColor = false;
    Ref<ColorStylePreset> _colorStyle; // if set, replaces `_textColor`
    Color _textColor;
};

// Supplies the parameters of the text next to it.
class LocalizationUniversalParamProvider : public Component, public ILocalizationParameters
{
public:
    static void Describe(TypeBuilder<LocalizationUniversalParamProvider>& type);
    LocalizeParams Params;
    std::optional<std::string> GetParameterValue(const std::string& name) override;
};

// Shows a universal translation.
class LocalizationUniversalTranslationBehaviour : public Component
{
public:
    static void Describe(TypeBuilder<LocalizationUniversalTranslationBehaviour>& type);

    void SetTranslation(const LocalizationUniversalTranslation& translation);
    void SetParams(const LocalizeParams& params);
    void OnCreate() override;

private:
    Ref<AText> _text;
    Ref<engine::Localize> _localize;
    Color _defaultColor;
};

// Joins several pieces into one text. Each placeholder of the format takes the next piece, whatever its name.
class LocalizationFormatTranslations : public Component
{
public:
    static void Describe(TypeBuilder<LocalizationFormatTranslations>& type);

    struct FormatParam
    {
        FormatParam(LocalizationUniversalTranslation translation) : Translation(std::move(translation)) {}
        FormatParam(Ref<ILocalizeParam> param) : Param(std::move(param)) {}
        LocalizationUniversalTranslation Translation;
        Ref<ILocalizeParam> Param; // if null, `Translation` is used
    };
    void SetTranslations(std::vector<FormatParam> translations);

    void OnCreate() override;

private:
    void Rebuild();
    std::string TextOf(const FormatParam& piece) const;

    Ref<AText> _text;
    std::string _format = "{[1]}: {[2]}";
    std::vector<FormatParam> _listOfTranslations;
};

} // namespace velk
