#include "engine/ui/Localize.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"
#include "engine/ui/FirstLanguage.h"
#include "engine/ui/Term.h"
#include "engine/ui/Text.h"

namespace engine
{
namespace
{

constexpr const char* LanguageKey = "Language";

struct Language
{
    std::string Name; // "German"
    bool IsRightToLeft = false;
    std::map<std::string, std::string, std::less<>> Texts;
    std::string Folder; // "de"
};

struct Tables
{
    std::vector<Language> Languages; // the first one is the fallback for missing texts
    size_t Current = 0;
    Signal<> Changed;

    Tables();
    void Read(const std::string& folder, Language& language);
    Language* Find(std::string_view name);
    Language* Chosen() { return Find(Preferences::Shared().Text(LanguageKey)); }
    void SetCurrent(const Language& language);
};
RunStatic<Tables> Loaded;

// Everything before a syntax error is still used.
Json ReadTexts(const std::string& path)
{
    const auto text = files::Read(path);
    if (!text)
        return {};
    JsonParseResult parsed = ParseJson(*text, JsonSyntax::Relaxed);
    if (parsed.Error)
        log::Error("{}: {}; ignoring the rest of the file", path, parsed.Error->Text());
    return std::move(parsed.Root);
}

// texts/languages.json lists the languages:
// { "en": "English", "ar": { "name": "Arabic", "rightToLeft": true } }
// Each has a folder of its own, with one file for each feature: { "term": "text" }.
Tables::Tables()
{
    const std::string folder = Runtime::ContentFolder() + "/texts";
    const Json list = ReadTexts(folder + "/languages.json");
    for (const JsonMember& member : list.Members())
    {
        Language language;
        language.Name = member.Value.IsText() ? member.Value.AsText() : member.Value["name"].Or(member.Name);
        language.IsRightToLeft = member.Value["rightToLeft"].Or(false);
        language.Folder = member.Name;
        Read(folder + "/" + member.Name, language);
        Languages.push_back(std::move(language));
    }
    if (Languages.empty())
        Languages.push_back({"English"});
    if (const Language* chosen = Chosen())
        Current = size_t(chosen - Languages.data());
}

void Tables::Read(const std::string& folder, Language& language)
{
    if (!std::filesystem::is_directory(folder))
        return;
    for (const std::string& name : files::List(folder))
    {
        if (!name.ends_with(".json"))
            continue;
        const Json texts = ReadTexts(folder + "/" + name);
        for (const JsonMember& member : texts.Members())
            language.Texts[member.Name] = member.Value.Or(std::string());
    }
}

Language* Tables::Find(std::string_view name)
{
    const auto found = std::ranges::find(Languages, name, &Language::Name);
    return found == Languages.end() ? nullptr : &*found;
}

void Tables::SetCurrent(const Language& language)
{
    const auto index = size_t(&language - Languages.data());
    if (std::exchange(Current, index) != index)
        Changed.Dispatch();
}

const std::string* TextIn(const Language& language, std::string_view term)
{
    const auto found = language.Texts.find(term);
    return found == language.Texts.end() ? nullptr : &found->second;
}

std::string TextOf(const Language& language, std::string_view term)
{
    if (const std::string* text = TextIn(language, term))
        return *text;
    const std::string* text = TextIn(Loaded->Languages.front(), term);
    return text ? *text : std::string(term);
}

} // namespace

// ---- Languages ------------------------------------------------------------------------------------------

std::vector<std::string> Localization::Languages()
{
    std::vector<std::string> names;
    for (const Language& language : Loaded->Languages)
        names.push_back(language.Name);
    return names;
}

std::string Localization::CurrentLanguage()
{
    return Loaded->Languages[Loaded->Current].Name;
}

void Localization::SetCurrentLanguage(const std::string& name)
{
    const Language* language = Loaded->Find(name);
    if (!language)
    {
        log::Error("[Localization] SetCurrentLanguage() - there is no language \"{}\"; keeping {}", name,
                   CurrentLanguage());
        return;
    }
    if (language != Loaded->Chosen())
    {
        Preferences::Shared().SetText(LanguageKey, name);
        Preferences::Shared().Save();
    }
    Loaded->SetCurrent(*language);
}

void SuggestLanguages(const std::vector<std::string>& languages)
{
    if (Loaded->Chosen())
        return;
    for (const std::string& wanted : languages)
    {
        const auto match = std::ranges::find(Loaded->Languages, wanted, &Language::Folder);
        if (match != Loaded->Languages.end())
            return Loaded->SetCurrent(*match);
    }
}

bool Localization::IsRightToLeft()
{
    return Loaded->Languages[Loaded->Current].IsRightToLeft;
}

Signal<>& Localization::OnLanguageChanged()
{
    return Loaded->Changed;
}

// ---- Texts ----------------------------------------------------------------------------------------------

bool Localization::HasTerm(std::string_view term)
{
    return TextIn(Loaded->Languages[Loaded->Current], term) || TextIn(Loaded->Languages.front(), term);
}

std::vector<std::string> Localization::Terms()
{
    std::vector<std::string> terms;
    for (const auto& [term, text] : Loaded->Languages.front().Texts)
        terms.push_back(term);
    return terms;
}

std::string Localization::Translate(std::string_view term, bool applyParameters,
                                    const SceneObject* parametersFrom)
{
    std::string text = TextOf(Loaded->Languages[Loaded->Current], term);
    return applyParameters ? Substitute(std::move(text), parametersFrom) : text;
}

std::string Localization::TranslateTo(std::string_view language, std::string_view term)
{
    const Language* other = Loaded->Find(language);
    return TextOf(other ? *other : Loaded->Languages[Loaded->Current], term);
}

std::string Localization::Substitute(std::string text, const Lookup& lookup, bool localizeValues)
{
    for (size_t at = text.find("{["); at != text.npos; at = text.find("{[", at))
    {
        const size_t end = text.find("]}", at);
        if (end == text.npos)
            break;
        const auto value = lookup(text.substr(at + 2, end - at - 2));
        if (!value)
        {
            at = end;
            continue;
        }
        const std::string shown = localizeValues && HasTerm(*value) ? Translate(*value) : *value;
        text.replace(at, end + 2 - at, shown);
        at += shown.size();
    }
    return text;
}

std::string Localization::Substitute(std::string text, const SceneObject* parametersFrom)
{
    const auto findValue = [parametersFrom](const std::string& name) -> std::optional<std::string> {
        if (parametersFrom)
            for (ILocalizationParameters* source : parametersFrom->GetAll<ILocalizationParameters>())
                if (auto value = source->GetParameterValue(name))
                    return value;
        return std::nullopt;
    };
    return Substitute(std::move(text), Lookup(findValue), true);
}

void Localization::AddText(const std::string& language, const std::string& term, std::string text)
{
    Language* target = Loaded->Find(language);
    if (!target)
        target = &Loaded->Languages.emplace_back(Language{language, false, {}});
    target->Texts[term] = std::move(text);
}

// ---- Components -----------------------------------------------------------------------------------------

void LocalizationParameters::Describe(TypeBuilder<LocalizationParameters>& type)
{
    type.Base<Component>().Implements<ILocalizationParameters>();
}

void LocalizationParameters::SetParameterValue(const std::string& name, std::string value, bool localizeNow)
{
    const auto found = std::ranges::find(_values, name, &std::pair<std::string, std::string>::first);
    if (found == _values.end())
        _values.emplace_back(name, std::move(value));
    else
        found->second = std::move(value);
    if (auto* localize = localizeNow ? Get<Localize>() : nullptr)
        localize->OnLocalize();
}

std::optional<std::string> LocalizationParameters::GetParameterValue(const std::string& name)
{
    const auto found = std::ranges::find(_values, name, &std::pair<std::string, std::string>::first);
    return found == _values.end() ? std::nullopt : std::optional(found->second);
}

void Localize::Describe(TypeBuilder<Localize>& type)
{
    TermField(type.Base<Component>(), "term", &Localize::_term, Field::Main)
        .Field("prefix", &Localize::_prefix)
        .Field("suffix", &Localize::_suffix);
}

void Localize::SetTerm(std::string term)
{
    _term = std::move(term);
    OnLocalize();
}

void Localize::SetSuffix(std::string suffix)
{
    _suffix = std::move(suffix);
    OnLocalize();
}

void Localize::OnEnable()
{
    Localization::OnLanguageChanged().Add({this, &Localize::OnLocalize});
    OnLocalize();
}

void Localize::OnDisable()
{
    Localization::OnLanguageChanged().Remove({this, &Localize::OnLocalize});
}

void Localize::OnLocalize()
{
    auto* text = Get<AText>();
    if (!text || _term.empty() || !IsEnabled())
        return;
    text->SetText(_prefix + Localization::Translate(_term, true, &Owner()) + _suffix);
    text->SetMirrored(Localization::IsRightToLeft());
}

} // namespace engine
