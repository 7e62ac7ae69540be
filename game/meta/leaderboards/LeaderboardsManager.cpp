#include "game/meta/leaderboards/LeaderboardsManager.h"

#include <cmath>

#include "engine/base/Random.h"
#include "engine/core/RunStatic.h"
#include "framework/core/AGame.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/meta/leaderboards/LeaderboardBots.h"
#include "game/model/save/SaveData.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/skins/AGameModeSkin.h"
#include "services/IDromUserIDProvider.h"

namespace game
{
namespace
{

constexpr int SeedStepPerEvent = 128;

RunStatic<std::optional<bool>> isEnabled; // empty until the remote configuration has answered

} // namespace

void LeaderboardsManager::Describe(TypeBuilder<LeaderboardsManager>& type)
{
    using Self = LeaderboardsManager;
    type.Base<Component>()
        .Field("names", &Self::_nameRandomGenerator)
        .Field("settings", &Self::_leaderboardsGenerationSettings);
}

void LeaderboardsManager::OnCreate()
{
    Component::OnCreate();
    AGame::RegisterService(this);
    Owner().SetParent(&AGame::Instance()->Owner());
    for (const Ref<LeaderboardGenerationSettings>& settings : _leaderboardsGenerationSettings)
        settings->FetchUpdatedVersionFromFirebase();
}

void LeaderboardsManager::OnDestroy()
{
    AGame::UnregisterService(this);
    Component::OnDestroy();
}

bool LeaderboardsManager::IsLeaderboardsEnabled()
{
    if (!*isEnabled)
        RemoteConfigFetcher::GetValue("leaderboards_enabled", [](const RemoteConfigValue& value) {
            if (PlatformDependentBool enabled; value.TryGetTypedValue(enabled))
                *isEnabled = enabled.Value();
        });
    return isEnabled->value_or(false);
}

LeaderboardVersion LeaderboardsManager::VersionOfCurrentMode()
{
    return GameMode::Current()->IsMainGameMode() ? LeaderboardVersion::MAIN : LeaderboardVersion::EVENT;
}

// ---- The players ------------------------------------------------------------------------------------

const LeaderboardPopulation& LeaderboardsManager::GetLeaderboardSettings(LeaderboardVersion version) const
{
    for (const Ref<LeaderboardGenerationSettings>& settings : _leaderboardsGenerationSettings)
        if (settings->LeaderboardVersion == version)
            return settings->Population;
    throw ArgumentError(fmt::format("No leaderboard of kind {}", int(version)));
}

double LeaderboardsManager::GetPlayersLeaderboardValue(LeaderboardVersion version) const
{
    const GameModeSaveData* save = nullptr;
    if (version == LeaderboardVersion::MAIN)
        save = &GameModeSaveData::GetSaveData(GameMode::Main()->GameModePrefix());
    else if (version == LeaderboardVersion::EVENT)
        save = TryGetEventSaveData();
    double earnings = save ? double(save->Statistics().TotalEarnings) : 0;
    // The last event's result stays until the next one begins.
    if (save && version == LeaderboardVersion::EVENT)
        earnings = std::max(earnings, AEventManager::Instance()->LastEventEarnings());
    return std::isfinite(earnings) ? earnings : 0; // a damaged save may have a value that can't be compared
}

bool LeaderboardsManager::IsPlayerInTopArea(LeaderboardVersion version) const
{
    return GetLeaderboardSettings(version).ApproxLeaderboardValueToEnterTop <=
           GetPlayersLeaderboardValue(version);
}

bool LeaderboardsManager::IsEventLeaderboardAvailable() const
{
    const Ref<AEventManager> events = AEventManager::Instance();
    return events && events->EventCounter() > 0 && (events->CurrentEvent() || events->LastEvent());
}

GameModeSaveData* LeaderboardsManager::TryGetEventSaveData() const
{
    if (!IsEventLeaderboardAvailable())
        return nullptr;
    const Ref<AEventManager> events = AEventManager::Instance();
    return &GameModeSaveData::GetSaveData(events->CurrentEvent() ? events->CurrentEventID()
                                                                 : events->LastEventID());
}

// Different for each player and each event, so that the bots differ. The sum may wrap.
int LeaderboardsManager::GetLeaderboardGenerationSeed(LeaderboardVersion version) const
{
    const Ref<IDromUserIDProvider> player = AGame::Service<IDromUserIDProvider>();
    auto seed = uint32_t(version) + uint32_t(StableHash(player ? player->GetDromUserID() : ""));
    if (const Ref<AEventManager> events = AEventManager::Instance();
        events && version == LeaderboardVersion::EVENT)
    {
        // The next event is already counted.
        const int startedEvents = events->EventCounter() - (events->NextEvent() ? 1 : 0);
        seed += SeedStepPerEvent * uint32_t(startedEvents);
    }
    return int32_t(seed + uint32_t(StableHash(GameMode::Main()->GameModeSkin()->EventGameModePrefix)));
}

// ---- The board --------------------------------------------------------------------------------------

void LeaderboardsManager::GenerateLeaderboardEntities(LeaderboardVersion version)
{
    const LeaderboardPopulation& population = GetLeaderboardSettings(version);
    _newestGeneratedLeaderboardType = version;
    _newestGeneratedPlayerEntity = {.Name = SaveData::AppData()->PlayerName(),
                                    .LeaderboardValue = GetPlayersLeaderboardValue(version),
                                    .IsPlayer = true};
    std::vector<LeaderboardEntity>& rows = _newestGeneratedLeaderboardEntities;
    rows = MakeBots(population, version, _newestGeneratedPlayerEntity.LeaderboardValue,
                    GetLeaderboardGenerationSeed(version), _nameRandomGenerator);
    rows.insert(rows.begin(), _newestGeneratedPlayerEntity);

    // Stable, so that the player comes first among equals.
    std::ranges::stable_sort(rows, std::greater{}, &LeaderboardEntity::LeaderboardValue);
    rows.resize(std::min(rows.size(), size_t(population.LastPositionOutsideTheTop - 1)));
    for (size_t i = 0; i < rows.size(); ++i)
        rows[i].Position = int(i) + 1;
    _newestGeneratedPlayerEntity.Position = GetPlayerPositionInLeaderboard(version);
}

std::vector<LeaderboardEntity>
LeaderboardsManager::GetLeaderboardEntities(LeaderboardVersion version, int startPosition, int entriesCount)
{
    if (_newestGeneratedLeaderboardType != version)
        GenerateLeaderboardEntities(version);
    const std::vector<LeaderboardEntity>& rows = _newestGeneratedLeaderboardEntities;
    const int count = std::clamp(entriesCount, 0, int(rows.size()));
    const auto first = rows.begin() + std::clamp(startPosition - 1, 0, int(rows.size()) - count);
    return {first, first + count};
}

int LeaderboardsManager::GetPlayerPositionInLeaderboard(LeaderboardVersion version)
{
    if (_newestGeneratedLeaderboardType != version)
        GenerateLeaderboardEntities(version);
    const auto found =
        std::ranges::find(_newestGeneratedLeaderboardEntities, true, &LeaderboardEntity::IsPlayer);
    return found != _newestGeneratedLeaderboardEntities.end() ? found->Position
                                                              : EvaluatePlayerPositionOutsideTop(version);
}

// Between the first position below the list and the lowest one, depending on how far the player is from the
// last listed value.
int LeaderboardsManager::EvaluatePlayerPositionOutsideTop(LeaderboardVersion version) const
{
    const LeaderboardPopulation& population = GetLeaderboardSettings(version);
    const double last = _newestGeneratedLeaderboardEntities.back().LeaderboardValue;
    const float progress = std::clamp(
        population.OutOfTopPlayerProgressCurve().Evaluate(float(GetPlayersLeaderboardValue(version) / last)),
        0.f, 1.f);
    return int(std::lerp(float(population.LastPositionOutsideTheTop),
                         float(population.LowestPossiblePosition), progress)) +
           1;
}

} // namespace game
