#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"

#include <cmath>
#include <cstdlib>
#include <sstream>

#include "engine/base/Log.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{

void LeaderboardBotEntityTypeData::Describe(TypeBuilder<LeaderboardBotEntityTypeData>& type)
{
    using Self = LeaderboardBotEntityTypeData;
    type.Field("bot_progression_behaviour_type", &Self::BotProgressionBehaviourType)
        .Field("_population_size", &Self::PopulationSize)
        .Field("_min_leaderboard_starting_value", &Self::MinLeaderboardStartingValue)
        .Field("_max_leaderboard_starting_value", &Self::MaxLeaderboardStartingValue)
        .Field("_min_leaderboard_player_pass", &Self::MinLeaderboardPlayerPassOffsetValue)
        .Field("_max_leaderboard_player_pass", &Self::MaxLeaderboardPlayerPassOffsetValue);
}

void LeaderboardPopulation::Describe(TypeBuilder<LeaderboardPopulation>& type)
{
    using Self = LeaderboardPopulation;
    type.Field("leaderboard_value_to_enter_top", &Self::ApproxLeaderboardValueToEnterTop)
        .Field("lowest_possible_position", &Self::LowestPossiblePosition)
        .Field("last_position_outside_the_top", &Self::LastPositionOutsideTheTop)
        .Field("progression_curve_keyframes_export", &Self::ProgressionCurveKeyframesString)
        .Field("all_bot_entities_type_data", &Self::AllBotEntitiesTypeData);
}

int LeaderboardPopulation::GetCompletePopulationSize() const
{
    int size = 0;
    for (const LeaderboardBotEntityTypeData& bots : AllBotEntitiesTypeData)
        size += bots.PopulationSize;
    return size;
}

Curve LeaderboardPopulation::OutOfTopPlayerProgressCurve() const
{
    std::vector<float> numbers;
    std::istringstream text(ProgressionCurveKeyframesString);
    for (std::string number; std::getline(text, number, '/');)
        numbers.push_back(std::strtof(number.c_str(), nullptr));
    Curve curve;
    for (size_t i = 0; i + 1 < numbers.size(); i += 2)
        curve.Add({.Time = numbers[i], .Value = numbers[i + 1]});
    return curve;
}

bool LeaderboardPopulation::IsUsable() const
{
    const auto isUsable = [](const LeaderboardBotEntityTypeData& bots) {
        return bots.PopulationSize >= 0 && bots.PopulationSize <= MaxPopulationSize &&
               bots.MinLeaderboardStartingValue + bots.MinLeaderboardPlayerPassOffsetValue > 0 &&
               bots.MinLeaderboardStartingValue <= bots.MaxLeaderboardStartingValue &&
               bots.MinLeaderboardPlayerPassOffsetValue <= bots.MaxLeaderboardPlayerPassOffsetValue &&
               std::isfinite(bots.MaxLeaderboardStartingValue) &&
               std::isfinite(bots.MaxLeaderboardPlayerPassOffsetValue);
    };
    return LastPositionOutsideTheTop > 1 && LowestPossiblePosition >= LastPositionOutsideTheTop &&
           AllBotEntitiesTypeData.size() <= 100 && std::ranges::all_of(AllBotEntitiesTypeData, isUsable) &&
           GetCompletePopulationSize() <= MaxPopulationSize;
}

void LeaderboardGenerationSettings::Describe(TypeBuilder<LeaderboardGenerationSettings>& type)
{
    using Self = LeaderboardGenerationSettings;
    type.Base<Asset>()
        .Field("version", &Self::LeaderboardVersion)
        .Field("population", &Self::Population)
        .Field("overrideByRemoteConfig", &Self::_shouldOverrideWithFirebaseData);
}

void LeaderboardGenerationSettings::FetchUpdatedVersionFromFirebase()
{
    const char* version = LeaderboardVersion == game::LeaderboardVersion::MAIN ? "MAIN" : "EVENT";
    if (_shouldOverrideWithFirebaseData)
        RemoteConfigFetcher::GetValue(std::string(version) + "_leaderboard_entities_data",
                                      {this, &LeaderboardGenerationSettings::UpdateData});
}

void LeaderboardGenerationSettings::UpdateData(RemoteConfigValue value)
{
    LeaderboardPopulation population;
    if (!value.TryGetTypedValue(population))
        return;
    if (population.IsUsable())
        Population = std::move(population);
    else
        log::Error(
            "[LeaderboardGenerationSettings] UpdateData() - the remote value for {} leaves bots without "
            "a place; keeping the built-in one",
            Name());
}

} // namespace game
