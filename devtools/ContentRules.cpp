#include "devtools/ContentRules.h"

#include <fmt/format.h>

#include "engine/content/ContentCheck.h"
#include "engine/core/Assets.h"
#include "game/model/economy/EconomyDefinition.h"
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

} // namespace

std::vector<std::string> FindContentMistakes()
{
    std::vector<std::string> mistakes = engine::CheckContent();
    for (const Ref<EconomyDefinition>& economy : Assets::All<EconomyDefinition>())
        CheckEarnings(*economy, mistakes);
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
        CheckNumbers(*theme, mistakes);
    return mistakes;
}

} // namespace devtools
