#include "devtools/ContentRules.h"

#include <algorithm>
#include <set>

#include <fmt/format.h>

#include "engine/content/ContentCheck.h"
#include "engine/content/ContentFiles.h"
#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "engine/core/Scene.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/model/economy/EconomyDefinition.h"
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

// An economy spreads its units over the days of an event: with fewer drawn, the last would come early.
void CheckUnits(const EventDefinition& event, std::vector<std::string>& mistakes)
{
    const EconomyDefinition& economy = *event.GameModeDefinition->EconomyDefinition;
    if (const int drawn = event.GameModeSkin->GetUnitSkinCount(); drawn != economy.GetMaxUnitLevel())
        mistakes.push_back(fmt::format("content/data/EventDefinitions: \"{}\" has {} units, its economy {}",
                                       event.GameModeSkin->Name(), drawn, economy.GetMaxUnitLevel()));
}

void CheckWindows(std::vector<std::string>& mistakes)
{
    for (const std::string& name : Assets::NamesOf(Type::Of<WindowDefinition>()))
        if (!ContentFiles::Find(ContentKind::Template, name))
            mistakes.push_back(
                fmt::format("content/data/WindowDefinition: \"{0}\" has no content/windows/{0}.json", name));
}

// Of two notifications with one id the phone keeps the last.
void CheckNotifications(std::vector<std::string>& mistakes)
{
    const SceneObject* list = FindTemplate("Notifications");
    const auto* manager = list ? list->Get<velk::NotificationsManager>() : nullptr;
    if (const auto report = manager ? manager->CheckIdDuplicity() : "there is no list of notifications")
        mistakes.push_back("content/templates/Notifications.json: " + *report);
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
    for (const ContentFile& file : ContentFiles::All())
        if (file.Kind != ContentKind::Other)
            CollectClasses(ContentFiles::Read(file).value_or(Json()), placed);
    for (const Type* component : TypeRegistry::Instance().SubtypesOf(Type::Of<Component>()))
        if (std::ranges::none_of(placed, [&](const Type* one) { return one->Is(*component); }))
            mistakes.push_back(
                fmt::format("content: no scene and no template has {}; show it, in content/scenes/gallery if "
                            "nowhere else, or don't register it",
                            component->Name()));
}

} // namespace

std::vector<std::string> FindContentMistakes()
{
    std::vector<std::string> mistakes = engine::CheckContent();
    for (const Ref<EconomyDefinition>& economy : Assets::All<EconomyDefinition>())
        CheckEarnings(*economy, mistakes);
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
        CheckNumbers(*theme, mistakes);
    for (const Ref<EventDefinitions>& events : Assets::All<EventDefinitions>())
        for (const Ref<EventDefinition>& event : events->Events)
            if (event->GameModeDefinition && event->GameModeSkin) // a wrong name is told above
                CheckUnits(*event, mistakes);
    CheckWindows(mistakes);
    CheckNotifications(mistakes);
    CheckPlaces(mistakes);
    return mistakes;
}

} // namespace devtools
