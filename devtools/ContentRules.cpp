#include "devtools/ContentRules.h"

#include <fmt/format.h>

#include "engine/content/ContentCheck.h"
#include "engine/core/Assets.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/shell/events/EventDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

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
    return mistakes;
}

} // namespace devtools
