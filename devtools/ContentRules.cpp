#include "devtools/ContentRules.h"

#include <algorithm>
#include <map>
#include <set>

#include <fmt/format.h>

#include "devtools/RemoteRules.h"
#include "engine/content/ContentCheck.h"
#include "engine/content/ContentFiles.h"
#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "engine/core/Scene.h"
#include "framework/data/rewards/RewardPool.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/events/EventDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"
#include "services/notifications/NotificationsManager.h"

namespace devtools
{
namespace
{

using namespace game;

void CheckEarnings(const EconomyDefinition& economy, std::vector<std::string>& mistakes)
{
    for (int level = 2; level <= economy.GetMaxUnitLevel(); ++level)
        if (economy.GetUnitDefinition(level).EarningsPerSec() <=
            economy.GetUnitDefinition(level - 1).EarningsPerSec())
            mistakes.push_back(
                fmt::format("content/data/EconomyDefinition/{}.json: unit {} earns no more than unit {}",
                            economy.Name(), level, level - 1));
}

void CheckNumbers(const AGameModeSkin& theme, std::vector<std::string>& mistakes)
{
    for (int level = 1; level <= theme.GetUnitSkinCount(); ++level)
        if (const int number = theme.GetUnitSkinByLevel(level)->Number; number != level)
            mistakes.push_back(fmt::format("content/data/AGameModeSkin/{}.json: unit {} has the number {}",
                                           theme.Name(), level, number));
}

// A unit that only one of the two knows can't be merged, and an economy spreads its units over the days of an
// event: with fewer drawn, the last would come early.
void CheckUnits(const GameModeDefinition& mode, const AGameModeSkin& theme,
                std::vector<std::string>& mistakes)
{
    const EconomyDefinition& economy = *mode.EconomyDefinition;
    if (const int drawn = theme.GetUnitSkinCount(); drawn != economy.GetMaxUnitLevel())
        mistakes.push_back(fmt::format(
            "content/data/AGameModeSkin/{}.json has {} units, content/data/EconomyDefinition/{}.json "
            "{}: both must have as many",
            theme.Name(), drawn, economy.Name(), economy.GetMaxUnitLevel()));
}

void CheckWindows(std::vector<std::string>& mistakes)
{
    for (const std::string& name : Assets::NamesOf(Type::Of<WindowDefinition>()))
        if (!ContentFiles::Find(ContentKind::Template, name))
            mistakes.push_back(
                fmt::format("content/data/WindowDefinition: \"{0}\" has no content/windows/{0}.json", name));
}

// Saves and remote values name these by their ids.
template <class T>
void CheckIds(std::vector<std::string>& mistakes)
{
    std::map<std::string, std::string> names;
    for (const Ref<T>& definition : Assets::All<T>())
        if (const auto [taken, isNew] = names.emplace(definition->SaveID(), definition->Name());
            !isNew || definition->SaveID().empty())
            mistakes.push_back(fmt::format(
                "content/data/{}/{}.json: {}", Type::Of<T>().Name(), definition->Name(),
                isNew ? "it needs a \"uniqueID\"" : "its \"uniqueID\" is also that of " + taken->second));
}

// The phone keeps only the last of two notifications with one id.
void CheckNotifications(std::vector<std::string>& mistakes)
{
    const SceneObject* list = FindTemplate("Notifications");
    const auto* manager = list ? list->Get<velk::NotificationsManager>() : nullptr;
    if (const auto report = manager ? manager->CheckIdDuplicity() : "there is no list of notifications")
        mistakes.push_back("content/templates/Notifications.json: " + *report);
}

std::vector<std::string> FeatureNames()
{
    std::vector<std::string> names;
    for (const Ref<FeatureUnlockLevels>& levels : Assets::All<FeatureUnlockLevels>())
        for (const FeatureUnlockLevelData& feature : levels->GetUnlockData())
            names.push_back(feature.FeatureID);
    return names;
}

// A feature without a level never opens.
void CheckFeature(const Json& name, const std::vector<std::string>& known, std::vector<std::string>& mistakes)
{
    if (!name.AsText().empty() && std::ranges::find(known, name.AsText()) == known.end())
        mistakes.push_back(fmt::format(
            "{}: feature \"{}\" never opens: content/data/FeatureUnlockLevels has no level for it{}",
            ContentFiles::PlaceOf(name), name.AsText(), DidYouMean(name.AsText(), known)));
}

void CheckFeatures(const Json& json, const std::vector<std::string>& known,
                   std::vector<std::string>& mistakes)
{
    for (const Json& item : json.Items())
        CheckFeatures(item, known, mistakes);
    for (const auto& [key, value] : json.Members())
    {
        const Type* component = TypeRegistry::Instance().Find(key.substr(0, key.find('#')));
        const Field* field = component ? component->FindField("feature") : nullptr;
        if (value.IsText() && (key == "feature" || (field && field->Options & Field::Main)))
            CheckFeature(value, known, mistakes);
        CheckFeatures(value, known, mistakes);
    }
}

// Components stand in content as keys, classes derived from them also as "type".
void CollectClasses(const Json& json, std::set<const Type*>& classes)
{
    const auto collect = [&](const std::string& name)
    {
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

// What content may name, it should: else nobody can look at it. A base of something that stands there will
// do.
void CheckPlaces(std::vector<std::string>& mistakes)
{
    std::set<const Type*> placed;
    const std::vector<std::string> features = FeatureNames();
    for (const ContentFile& file : ContentFiles::All())
        if (file.Kind != ContentKind::Other)
        {
            const Json json = ContentFiles::Read(file).value_or(Json());
            CollectClasses(json, placed);
            CheckFeatures(json, features, mistakes);
        }
    for (const Type* component : TypeRegistry::Instance().SubtypesOf(Type::Of<Component>()))
        if (std::ranges::none_of(placed, [&](const Type* one) { return one->Is(*component); }))
            mistakes.push_back(
                fmt::format("content: no scene and no template has {}; show it, in content/scenes/gallery if "
                            "nowhere else, or don't register it",
                            component->Name()));
}

// Else content couldn't use a class in place of its base.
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
                    fmt::format("{0} is a {1}, but isn't known as one: {1}, or a class between them, needs "
                                "a \"Describe\" of its own",
                                type->Name(), other->Name()));
    }
}

} // namespace

std::vector<std::string> FindContentMistakes()
{
    std::vector<std::string> mistakes = engine::CheckContent();
    CheckRemoteValues(mistakes);
    for (const Ref<EconomyDefinition>& economy : Assets::All<EconomyDefinition>())
        CheckEarnings(*economy, mistakes);
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
        CheckNumbers(*theme, mistakes);
    for (const Ref<GameModeDefinition>& mode : Assets::All<GameModeDefinition>())
        if (mode->EconomyDefinition && mode->GameModeSkin()) // a wrong name is told above
            CheckUnits(*mode, *mode->GameModeSkin(), mistakes);
    for (const Ref<EventDefinitions>& events : Assets::All<EventDefinitions>())
        for (const Ref<EventDefinition>& event : events->Events)
            if (event->GameModeDefinition && event->GameModeSkin)
                CheckUnits(*event->GameModeDefinition, *event->GameModeSkin, mistakes);
    CheckWindows(mistakes);
    CheckNotifications(mistakes);
    CheckIds<velk::ABaseRewardTypeDefinition>(mistakes);
    CheckIds<velk::ARewardPool>(mistakes);
    CheckPlaces(mistakes);
    CheckKinds(mistakes);
    return mistakes;
}

} // namespace devtools
