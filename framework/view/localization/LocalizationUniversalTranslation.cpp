#include "framework/view/localization/LocalizationUniversalTranslation.h"

#include "framework/view/localization/RichTextBuilder.h"

namespace velk
{
namespace
{

std::optional<std::string> Find(const LocalizeParams& params, const std::string& name)
{
    for (const Ref<ILocalizeParam>& param : params)
        if (param->ParamName == name)
            return param->GetParamValue();
    return std::nullopt;
}

} // namespace

std::string ColoredTermLocalizeParam::GetParamValue() const
{
    return RichTextBuilder::InColor(TermLocalizeParam::GetParamValue(), Color);
}

void LocalizationUniversalTranslationPreset::Describe(
    TypeBuilder<LocalizationUniversalTranslationPreset>& type)
{
    using Self = LocalizationUniversalTranslationPreset;
    type.Base<Asset>()
        .Field("term", &Self::_term, Field::Main)
        .Field("priority", &Self::_priority)
        .Field("changeColor", &Self::_changeColor)
        .Field("style", &Self::_colorStyle)
        .Field("color", &Self::_textColor);
}

LocalizationUniversalTranslation
LocalizationUniversalTranslationPreset::GetUniversalTranslation(int priority) const
{
    return {_term, priority, {}, _changeColor, _colorStyle ? _colorStyle->Color : _textColor};
}

void LocalizationUniversalParamProvider::Describe(TypeBuilder<LocalizationUniversalParamProvider>& type)
{
    type.Base<Component>().Implements<ILocalizationParameters>();
}

std::optional<std::string> LocalizationUniversalParamProvider::GetParameterValue(const std::string& name)
{
    return Find(Params, name);
}

// ---- A single translation -----------------------------------------------------------------------

void LocalizationUniversalTranslationBehaviour::Describe(
    TypeBuilder<LocalizationUniversalTranslationBehaviour>& type)
{
    type.Base<Component>()
        .Field("text", &LocalizationUniversalTranslationBehaviour::_text)
        .Field("localize", &LocalizationUniversalTranslationBehaviour::_localize);
}

void LocalizationUniversalTranslationBehaviour::OnCreate()
{
    _defaultColor = _text->GetColor();
}

void LocalizationUniversalTranslationBehaviour::SetTranslation(
    const LocalizationUniversalTranslation& translation)
{
    _text->SetColor(translation.ChangeColor ? translation.TextColor : _defaultColor);
    SetParams(translation.Params);
    _localize->SetTerm(translation.Term);
}

void LocalizationUniversalTranslationBehaviour::SetParams(const LocalizeParams& params)
{
    auto* provider = _localize->Get<LocalizationUniversalParamProvider>();
    if (!provider && !params.empty())
        provider = &_localize->Owner().Add<LocalizationUniversalParamProvider>();
    if (provider)
        provider->Params = params;
}

// ---- Several translations -----------------------------------------------------------------------

void LocalizationFormatTranslations::Describe(TypeBuilder<LocalizationFormatTranslations>& type)
{
    type.Base<Component>()
        .Field("text", &LocalizationFormatTranslations::_text)
        .Field("format", &LocalizationFormatTranslations::_format);
}

void LocalizationFormatTranslations::OnCreate()
{
    Localization::OnLanguageChanged().Add({this, &LocalizationFormatTranslations::Rebuild});
}

void LocalizationFormatTranslations::SetTranslations(std::vector<FormatParam> translations)
{
    _listOfTranslations = std::move(translations);
    Rebuild();
}

void LocalizationFormatTranslations::Rebuild()
{
    size_t next = 0;
    const auto nextPiece = [&](const std::string&) -> std::optional<std::string> {
        return next < _listOfTranslations.size() ? TextOf(_listOfTranslations[next++]) : std::string();
    };
    _text->SetText(Localization::Substitute(_format, Localization::Lookup(nextPiece), false));
}

std::string LocalizationFormatTranslations::TextOf(const FormatParam& piece) const
{
    // Substituted as a parameter, so that a value that is itself a term gets translated.
    if (piece.Param)
        return Localization::Substitute("{[VALUE]}", [&](const std::string&) -> std::optional<std::string> {
            return piece.Param->GetParamValue();
        });
    const LocalizationUniversalTranslation& translation = piece.Translation;
    const auto findParam = [&](const std::string& name) { return Find(translation.Params, name); };
    // Parameters that the piece lacks may come from components next to the text.
    const std::string text = Localization::Substitute(
        Localization::Substitute(Localization::Translate(translation.Term), Localization::Lookup(findParam)),
        &Owner());
    return translation.ChangeColor ? RichTextBuilder::InColor(text, translation.TextColor) : text;
}

} // namespace velk
