#include "devtools/ContentRules.h"

#include <algorithm>
#include <map>
#include <set>

#include <fmt/format.h>

#include "devtools/FileRules.h"
#include "devtools/RemoteRules.h"
#include "devtools/TextRules.h"
#include "engine/base/Log.h"
#include "engine/content/ContentCheck.h"
#include "engine/content/ContentFiles.h"
#include "engine/content/DataFiles.h"
#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "engine/core/Scene.h"
#include "framework/data/rewards/RewardPool.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"
#include "game/meta/quests/AQuestDefinition.h"
#include "game/meta/rewards/RewardTypes.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/events/EventDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"
#include "game/skins/units/SpriteSkins.h"
#include "services/notifications/NotificationsManager.h"

namespace devtools
{
namespace
{

using namespace game;

// "content/data/AQuestDefinition/turbo.json:3: " for "requiredCount".
template <class T>
std::string LocationIn(const T& asset, const std::string& path)
{
    return DataFiles::LocationOf(Type::Of<T>(), asset.Name(), path) + ": ";
}

// A typing mistake can make a unit a thousand times too expensive; the next one is then cheaper.
void CheckEconomy(const EconomyDefinition& economy, std::vector<std::string>& mistakes)
{
    for (int level = 2; level <= economy.GetMaxUnitLevel(); ++level)
    {
        const UnitLevelData& unit = economy.GetUnitDefinition(level);
        const UnitLevelData& previous = economy.GetUnitDefinition(level - 1);
        const auto report = [&](const char* problem) {
            mistakes.push_back(LocationIn(economy, fmt::format("units[{}]", level - 1)) +
                               fmt::format("unit {} {} unit {}", level, problem, level - 1));
        };
        if (unit.EarningsPerSec() <= previous.EarningsPerSec())
            report("earns no more than");
        if (unit.BasePrice() < previous.BasePrice())
            report("costs less than");
    }
    const auto checkCrates = [&](const char* field, const std::vector<RandomUnitDefinition>& crates) {
        if (int(crates.size()) < economy.GetMaxUnitLevel())
            mistakes.push_back(LocationIn(economy, field) +
                               fmt::format("\"{}\" ends before the last unit", field));
    };
    checkCrates("freeBoxLevels", economy.FreeUnitBoxLevels);
    checkCrates("goldenBoxLevels", economy.GoldenBoxLevels);
    // Players pay for golden crates with videos or diamonds.
    for (int level = 1; level <= std::min(int(economy.GoldenBoxLevels.size()), economy.GetMaxUnitLevel());
         ++level)
    {
        const int sold = economy.GetUnitDefinition(level).InstantBuyUnitLevel;
        const auto& crate = economy.GoldenBoxLevels[size_t(level - 1)].List;
        if (std::ranges::any_of(crate, [sold](const auto& unit) { return unit.Level < sold; }))
            mistakes.push_back(LocationIn(economy, fmt::format("goldenBoxLevels[{}]", level - 1)) +
                               fmt::format("with unit {}, golden crates hold less than Buy sells", level));
    }
    for (int level = 2; level <= economy.GetPlayerLvlCount(); ++level)
        if (economy.GetUserDefinition(level).LevelUpExp < economy.GetUserDefinition(level - 1).LevelUpExp)
            mistakes.push_back(
                LocationIn(economy, fmt::format("playerLevels[{}]", level - 1)) +
                fmt::format("player level {} takes less experience than level {}", level, level - 1));
}

void CheckUnitLooks(const AGameModeSkin& theme, std::vector<std::string>& mistakes)
{
    for (int level = 1; level <= theme.GetUnitSkinCount(); ++level)
    {
        const AUnitSkinDefinition& unit = *theme.GetUnitSkinByLevel(level);
        const auto report = [&](const std::string& problem) {
            mistakes.push_back(LocationIn(theme, fmt::format("units[{}]", level - 1)) +
                               fmt::format("unit {} {}", level, problem));
        };
        if (unit.Number != level)
            report(fmt::format("has the number {}", unit.Number));
        const auto* preRendered = dynamic_cast<const PreRenderedUnitSkinDefinition*>(&unit);
        if (preRendered && preRendered->TrailColor == Color())
            report("has no \"trail\"");
        if (!theme.GetUnitBuildAnimTemplate(&unit))
            report("has no template for the window that presents new units");
    }
}

// The last report must come with the last unit, however many there are.
void CheckReports(const AGameModeSkin& theme, std::vector<std::string>& mistakes)
{
    const int last = theme.GetUnitSkinCount();
    std::set<int> levels;
    for (size_t i = 0; i < theme.Reports.size(); ++i)
        if (const int level = theme.Reports[i].Level(); !levels.insert(level).second)
            mistakes.push_back(
                LocationIn(theme, fmt::format("reports[{}]", i)) +
                fmt::format("unit {} already has a report, and only the first is heard", level));
    if (!levels.empty() && *levels.rbegin() != last)
        mistakes.push_back(LocationIn(theme, "reports") +
                           fmt::format("the last report comes with unit {}, but the last unit of {} is {}",
                                       *levels.rbegin(), theme.Name(), last));
}

// A unit that only the theme or only the economy has can't be merged. An economy also spreads its units over
// the days of an event: with fewer drawn, the last would come early.
void CheckUnits(const GameModeDefinition& mode, const AGameModeSkin& theme,
                std::vector<std::string>& mistakes)
{
    const EconomyDefinition& economy = *mode.EconomyDefinition;
    if (const int skinCount = theme.GetUnitSkinCount(); skinCount != economy.GetMaxUnitLevel())
        mistakes.push_back(fmt::format(
            "content/data/AGameModeSkin/{}.json has {} units, but content/data/EconomyDefinition/{}.json "
            "has {}: the numbers must match",
            theme.Name(), skinCount, economy.Name(), economy.GetMaxUnitLevel()));
}

void CheckWindows(std::vector<std::string>& mistakes)
{
    const std::vector<std::string> defined = Assets::NamesOf(Type::Of<WindowDefinition>());
    for (const std::string& name : defined)
        if (!ContentFiles::Find(ContentKind::Template, name))
            mistakes.push_back(
                fmt::format("content/data/WindowDefinition: \"{0}\" has no content/windows/{0}.json", name));
    for (const ContentFile* file : ContentFiles::In("windows"))
        if (std::ranges::find(defined, file->Name) == defined.end())
            mistakes.push_back(fmt::format("content/windows/{0}.json: it can't be opened without "
                                           "content/data/WindowDefinition/{0}.json",
                                           file->Name));
}

// Saves and remote values refer to these by their ids.
template <class T>
void CheckIds(std::vector<std::string>& mistakes)
{
    std::map<std::string, std::string> names;
    for (const Ref<T>& definition : Assets::All<T>())
        if (const auto [existing, isNew] = names.emplace(definition->SaveID(), definition->Name());
            !isNew || definition->SaveID().empty())
            mistakes.push_back(
                fmt::format("content/data/{}/{}.json: {}", Type::Of<T>().Name(), definition->Name(),
                            isNew ? "it needs a \"uniqueID\""
                                  : "its \"uniqueID\" is already used by " + existing->second));
}

// A theme that extends another also inherits what players know it by.
void CheckNames(const AGameModeSkin& theme, const AGameModeSkin& other, bool isOtherMainGame,
                std::vector<std::string>& mistakes)
{
    const auto check = [&](const char* field, bool isInherited) {
        if (isInherited)
            mistakes.push_back(fmt::format("content/data/AGameModeSkin/{}.json: \"{}\" is the same as in {}; "
                                           "this event needs another one",
                                           theme.Name(), field, other.Name()));
    };
    check("eventButton", theme.EventButtonSkin.NameTerm.Term == other.EventButtonSkin.NameTerm.Term);
    check("titleSprite", theme.TitleSprite() == other.TitleSprite());
    check("splashScreen", theme.SplashScreen == other.SplashScreen);
    if (!isOtherMainGame) // events may share the rest
        return;
    check("iconSprite", theme.IconSprite == other.IconSprite);
    check("earningArea", theme.EarningAreaTemplate == other.EarningAreaTemplate &&
                             theme.MultiTemplates == other.MultiTemplates); // the worlds along the same road
    const auto isSpriteInherited = [&](const char* name) {
        const Ref<GameModeSpriteID> id = Assets::Load<GameModeSpriteID>(name);
        const Ref<Sprite>* sprite = theme.GameModeSprites.Find(id);
        const Ref<Sprite>* otherSprite = other.GameModeSprites.Find(id);
        return sprite && otherSprite && *sprite == *otherSprite;
    };
    if (isSpriteInherited("upgrade_earnings"))
        mistakes.push_back(
            fmt::format("content/data/AGameModeSkin/{}.json: it must extend \"live_event\", or "
                        "players see the coins of the main game",
                        theme.Name()));
    const bool hasSameUnits =
        theme.GetUnitSkinCount() > 0 && other.GetUnitSkinCount() > 0 &&
        theme.GetUnitSkinByLevel(1)->DisplayName == other.GetUnitSkinByLevel(1)->DisplayName;
    for (const char* unit : {"offline_left", "offline_right"})
        check(unit, !hasSameUnits && isSpriteInherited(unit));
}

// An event's id names its saves, and the calendar finds the event by it.
void CheckEvents(const EventDefinitions& events, std::vector<std::string>& mistakes)
{
    std::map<std::string, std::string> themes;
    std::vector<Ref<AGameModeSkin>> others;
    const Ref<AGameModeSkin> mainTheme = events.MainGameMode ? events.MainGameMode->GameModeSkin() : nullptr;
    if (mainTheme)
    {
        themes.emplace(mainTheme->EventGameModePrefix, "the main game");
        others.push_back(mainTheme);
    }
    for (size_t i = 0; i < events.Events.size(); ++i)
    {
        const EventDefinition& event = *events.Events[i];
        if (!event.GameModeSkin) // a wrong name was already reported
            continue;
        const std::string& theme = event.GameModeSkin->Name();
        if (const auto [existing, isNew] = themes.emplace(event.EventID(), theme); !isNew)
            mistakes.push_back(LocationIn(events, fmt::format("events[{}]", i)) +
                               fmt::format("\"{}\" never starts, and shares its saves with {}: "
                                           "content/data/AGameModeSkin/{}.json needs its own "
                                           "\"eventGameModePrefix\"",
                                           theme, existing->second, theme));
        for (const Ref<AGameModeSkin>& other : others)
            CheckNames(*event.GameModeSkin, *other, other == mainTheme, mistakes);
        others.push_back(event.GameModeSkin);
    }
}

void CheckThemes(std::vector<std::string>& mistakes)
{
    std::set<const AGameModeSkin*> played;
    for (const Ref<GameModeDefinition>& mode : Assets::All<GameModeDefinition>())
        played.insert(mode->GameModeSkin().Get());
    for (const Ref<EventDefinitions>& events : Assets::All<EventDefinitions>())
        for (const Ref<EventDefinition>& event : events->Events)
            played.insert(event->GameModeSkin.Get());
    const Ref<AGameModeSkin> shared = Assets::Load<AGameModeSkin>("live_event"); // the others extend it
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
        if (!played.contains(theme.Get()) && theme != shared)
            mistakes.push_back(
                fmt::format("content/data/AGameModeSkin/{}.json: it is never played: no event in "
                            "content/data/EventDefinitions has it as its \"skin\"",
                            theme->Name()));
}

void CheckRewards(std::vector<std::string>& mistakes)
{
    for (const Ref<velk::ABaseRewardTypeDefinition>& reward : Assets::All<velk::ABaseRewardTypeDefinition>())
    {
        if (!reward->Skin)
            mistakes.push_back(LocationIn(*reward, "") +
                               "without a \"Skin\" the wheel shows no picture of it");
        const auto* money = dynamic_cast<const RewardTypeCurrency*>(reward.Get());
        if (money && money->CurrencyID() == velk::CurrencyID::Undefined)
            mistakes.push_back(LocationIn(*reward, "") + "without a \"CurrencyID\" it pays nothing");
    }
}

void CheckQuests(std::vector<std::string>& mistakes)
{
    for (const Ref<AQuestDefinition>& quest : Assets::All<AQuestDefinition>())
    {
        if (quest->RequiredCount < 1)
            mistakes.push_back(LocationIn(*quest, "requiredCount") + "\"requiredCount\" must be at least 1");
        if (!quest->Icon || quest->TitleTerm.Term().empty() || quest->DescTerm.Term().empty())
            mistakes.push_back(LocationIn(*quest, "") +
                               "a quest needs a \"title\", a \"description\" and an \"icon\"");
    }
}

void CheckUnlockLevels(int unitCount, std::vector<std::string>& mistakes)
{
    for (const Ref<FeatureUnlockLevels>& levels : Assets::All<FeatureUnlockLevels>())
        for (size_t i = 0; i < levels->GetUnlockData().size(); ++i)
        {
            const FeatureUnlockLevelData& feature = levels->GetUnlockData()[i];
            const int level = feature.GetUnlockLevel();
            if (level > unitCount && level != FeatureUnlockLevelData::Never)
                mistakes.push_back(LocationIn(*levels, fmt::format("levels[{}]", i)) +
                                   fmt::format("\"{}\" opens with unit {}, but the last unit is {}",
                                               feature.FeatureID, level, unitCount));
        }
}

// A longer journey needs more competitors at its end: a player with the last unit should still find one to
// overtake.
void CheckRanks(const EconomyDefinition& economy, std::vector<std::string>& mistakes)
{
    constexpr double SecondsPerHour = 3600;
    const int last = economy.GetMaxUnitLevel();
    const double earned = economy.GetUnitDefinition(last).EarningsPerSec() * SecondsPerHour;
    const auto isAhead = [earned](const LeaderboardBotEntityTypeData& bots) {
        return bots.BotProgressionBehaviourType != BotProgressionBehaviourType::NEMESIS &&
               bots.MaxLeaderboardStartingValue + bots.MaxLeaderboardPlayerPassOffsetValue > earned;
    };
    for (const Ref<LeaderboardGenerationSettings>& ranks : Assets::All<LeaderboardGenerationSettings>())
        if (ranks->LeaderboardVersion == LeaderboardVersion::MAIN &&
            std::ranges::none_of(ranks->Population.AllBotEntitiesTypeData, isAhead))
            mistakes.push_back(LocationIn(*ranks, "population") +
                               fmt::format("a player with unit {} has no competitor left to overtake", last));
}

// The phone keeps only the last of two notifications with the same id.
void CheckNotifications(std::vector<std::string>& mistakes)
{
    const SceneObject* list = FindTemplate("Notifications");
    const auto* manager = list ? list->Get<velk::NotificationsManager>() : nullptr;
    if (const auto report = manager ? manager->CheckIdDuplicity() : "there is no list of notifications")
        mistakes.push_back("content/templates/Notifications.json: " + *report);
}

// Content names components as keys, and classes derived from them also as "type".
void CollectClasses(const Json& json, std::set<const Type*>& classes)
{
    const auto collect = [&](const std::string& name) {
        if (const Type* named = TypeRegistry::Instance().Find(name))
            classes.insert(named);
    };
    for (const Json& item : json.Items())
        CollectClasses(item, classes);
    for (const auto& [key, value] : json.Members())
    {
        collect(key.substr(0, key.find('#')));
        if (key == "type" && value.IsText())
            collect(value.AsText());
        CollectClasses(value, classes);
    }
}

// Content should use every component that it may name, or a class derived from it, so that people can look at
// it.
void CheckUnusedComponents(std::vector<std::string>& mistakes)
{
    std::set<const Type*> placed;
    for (const ContentFile& file : ContentFiles::All())
        if (file.Kind != ContentKind::Other)
            CollectClasses(ContentFiles::Read(file).value_or(Json()), placed);
    for (const Type* component : TypeRegistry::Instance().SubtypesOf(Type::Of<Component>()))
        if (std::ranges::none_of(placed, [&](const Type* type) { return type->Is(*component); }))
            mistakes.push_back(
                fmt::format("content: no scene or template uses {}; add it to one, for example in "
                            "content/scenes/gallery, or don't register it",
                            component->Name()));
}

// The game asks for sounds by field, and without a clip plays nothing. A theme may have sounds of its own.
void CheckSounds(std::vector<std::string>& mistakes)
{
    const std::vector<Ref<SoundModel>> models = Assets::All<SoundModel>();
    for (const Field* field : Type::Of<SoundModel>().Fields())
        if (std::ranges::all_of(models, [&](const Ref<SoundModel>& sounds) {
                return field->HoldsDefault(static_cast<const Tracked*>(sounds.Get()));
            }))
            mistakes.push_back(fmt::format(
                "content/data/SoundModel: no file has a clip for \"{}\", so it is never heard", field->Name));
}

// Otherwise content couldn't use a class in place of its base.
void CheckKinds(std::vector<std::string>& mistakes)
{
    const std::vector<const Type*>& types = TypeRegistry::Instance().All();
    for (const Type* type : types)
    {
        if (type->IsAbstract())
            continue;
        const Ref<Tracked> object = Make(*type);
        for (const Type* other : types)
            if (other->IsInstance(*object) && !type->Is(*other))
                mistakes.push_back(
                    fmt::format("{0} is a {1}, but isn't registered as one: its \"Describe\" must name its "
                                "\"Base\", and {1}, or a class between them, needs a \"Describe\" of its own",
                                type->Name(), other->Name()));
    }
}

// A mistake in a file is found again in all files that extend it.
std::vector<std::string> WithoutRepeats(std::vector<std::string> mistakes)
{
    std::set<std::string> seen;
    std::erase_if(mistakes, [&](const std::string& mistake) { return !seen.insert(mistake).second; });
    return mistakes;
}

} // namespace

std::vector<std::string> FindContentMistakes()
{
    std::vector<std::string> mistakes = engine::CheckContent();
    CheckRemoteValues(mistakes);
    for (const Ref<EconomyDefinition>& economy : Assets::All<EconomyDefinition>())
        CheckEconomy(*economy, mistakes);
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
    {
        CheckUnitLooks(*theme, mistakes);
        CheckReports(*theme, mistakes);
    }
    for (const Ref<GameModeDefinition>& mode : Assets::All<GameModeDefinition>())
        if (mode->EconomyDefinition && mode->GameModeSkin()) // a wrong name was already reported
            CheckUnits(*mode, *mode->GameModeSkin(), mistakes);
    for (const Ref<EventDefinitions>& events : Assets::All<EventDefinitions>())
    {
        for (const Ref<EventDefinition>& event : events->Events)
            if (event->GameModeDefinition && event->GameModeSkin)
                CheckUnits(*event->GameModeDefinition, *event->GameModeSkin, mistakes);
        CheckEvents(*events, mistakes);
        if (events->MainGameMode && events->MainGameMode->EconomyDefinition)
        {
            const EconomyDefinition& economy = *events->MainGameMode->EconomyDefinition;
            CheckUnlockLevels(economy.GetMaxUnitLevel(), mistakes);
            CheckRanks(economy, mistakes);
        }
    }
    CheckRewards(mistakes);
    CheckQuests(mistakes);
    CheckSounds(mistakes);
    CheckThemes(mistakes);
    CheckWindows(mistakes);
    CheckNotifications(mistakes);
    CheckIds<velk::ABaseRewardTypeDefinition>(mistakes);
    CheckIds<velk::ARewardPool>(mistakes);
    CheckUnusedComponents(mistakes);
    CheckKinds(mistakes);
    CheckFiles();
    CheckTexts();
    for (LogLine& line : log::TakeLines())
        mistakes.push_back(std::move(line.Text));
    return WithoutRepeats(std::move(mistakes));
}

} // namespace devtools
