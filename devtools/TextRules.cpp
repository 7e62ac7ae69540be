#include "devtools/TextRules.h"

#include <array>
#include <map>
#include <set>

#include <fmt/format.h>

#include "engine/content/ContentFiles.h"
#include "engine/core/Assets.h"
#include "engine/core/Scene.h"
#include "engine/ui/Localize.h"
#include "game/economy_ui/settings/LanguageWindowController.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace devtools
{
namespace
{

using namespace game;

constexpr const char* Original = "en"; // what the others are translated from
constexpr const char* LanguageList = "texts/languages.json";

// The names that the game replaces, written as "{[PARAM1]}" in texts.
constexpr std::array Placeholders{"PARAM1", "PARAM2", "AMOUNT", "NEXT_UNIT", "VALUE"};

using Texts = std::map<std::string, Json>; // by term; nodes know their line in the file

// By folder: "en", "de".
std::map<std::string, Texts> ReadTexts()
{
    std::map<std::string, Texts> languages;
    for (const ContentFile* file : ContentFiles::In("texts"))
    {
        const std::string folder = file->Path.substr(0, file->Path.rfind('/'));
        const auto json = folder == "texts" ? std::nullopt : ContentFiles::Read(*file);
        if (!json)
            continue;
        Texts& texts = languages[folder.substr(folder.rfind('/') + 1)];
        for (const auto& [term, text] : json->Members())
        {
            if (text.Or(std::string()).empty())
                ContentFiles::Report(text, fmt::format("\"{}\" is empty", term));
            if (const auto [first, isNew] = texts.emplace(term, text); !isNew)
                ContentFiles::Report(
                    text, fmt::format("\"{}\" is already defined in {}, and only one of them is used", term,
                                      ContentFiles::LocationOf(first->second)));
        }
    }
    return languages;
}

// Units have the same names in all languages.
std::set<std::string> UnitNames()
{
    std::set<std::string> terms;
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
        for (int level = 1; level <= theme->GetUnitSkinCount(); ++level)
            terms.insert(theme->GetUnitSkinByLevel(level)->DisplayName);
    return terms;
}

std::set<std::string> PlaceholdersIn(const Json& text)
{
    std::set<std::string> names;
    Localization::Substitute(text.Or(std::string()),
                             Localization::Lookup([&](const std::string& name) -> std::optional<std::string> {
                                 names.insert(name);
                                 return std::nullopt;
                             }));
    return names;
}

void CheckPlaceholders(const Json& text)
{
    for (const std::string& name : PlaceholdersIn(text))
        if (std::ranges::find(Placeholders, name) == Placeholders.end())
            ContentFiles::Report(text, "the game never replaces {[" + name + "]}");
}

void CheckTranslation(const std::string& language, const Texts& original, const Texts& translated,
                      const std::set<std::string>& unitNames)
{
    for (const auto& [term, text] : original)
    {
        const auto found = translated.find(term);
        if (found != translated.end())
        {
            if (PlaceholdersIn(found->second) != PlaceholdersIn(text))
                ContentFiles::Report(found->second,
                                     fmt::format("\"{}\" must have the same {{[...]}} as in {}", term,
                                                 ContentFiles::LocationOf(text)));
        }
        else if (!unitNames.contains(term))
            ContentFiles::Report(text, fmt::format("\"{}\" has no text in content/texts/{}, so it "
                                                   "would be shown untranslated",
                                                   term, language));
    }
    for (const auto& [term, text] : translated)
        if (!original.contains(term))
            ContentFiles::Report(text, fmt::format("content/texts/{} has no \"{}\"", Original, term));
}

// The game starts in the language of the phone, and players must find the way back to it from any other.
void CheckLanguages(const std::map<std::string, Texts>& languages)
{
    const SceneObject* window = FindTemplate("Language");
    const auto* chooser = window ? window->Get<LanguageWindowController>() : nullptr;
    std::set<std::string> listed;
    for (const ContentFile* file : ContentFiles::In("texts"))
    {
        if (file->Path != LanguageList)
            continue;
        const Json list = ContentFiles::Read(*file).value_or(Json());
        for (const auto& [folder, language] : list.Members())
        {
            listed.insert(folder);
            const std::string name = language.IsText() ? language.AsText() : language["name"].Or(folder);
            if (!languages.contains(folder))
                ContentFiles::Report(language, fmt::format("there are no texts in content/texts/{}", folder));
            if (chooser && !chooser->ButtonFor(name))
                ContentFiles::Report(language,
                                     fmt::format("players can't choose \"{}\": content/windows/"
                                                 "Language.json has no button for it in \"languages\"",
                                                 name));
        }
    }
    for (const auto& [folder, texts] : languages)
        if (!listed.contains(folder) && !texts.empty())
            ContentFiles::Report(texts.begin()->second,
                                 fmt::format("content/{} doesn't list \"{}\", so these texts are never used",
                                             LanguageList, folder));
}

} // namespace

void CheckTexts()
{
    const std::map<std::string, Texts> languages = ReadTexts();
    CheckLanguages(languages);
    const auto original = languages.find(Original);
    if (original == languages.end())
        return;
    for (const auto& [term, text] : original->second)
        CheckPlaceholders(text);
    const std::set<std::string> unitNames = UnitNames();
    for (const auto& [language, texts] : languages)
        if (language != Original)
            CheckTranslation(language, original->second, texts, unitNames);
}

} // namespace devtools
