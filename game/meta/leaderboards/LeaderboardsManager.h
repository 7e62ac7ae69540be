#pragma once

#include "engine/core/Component.h"
#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"

namespace game
{

class GameModeSaveData;

// Leaderboards without a server: everyone but the player is a bot, and the bots are the same each time. Their
// earnings depend on the player's, so they progress as the player does, and the player overtakes them.
//
// Keeps one board at a time, as it was when it was generated.
class LeaderboardsManager : public Component
{
public:
    static void Describe(TypeBuilder<LeaderboardsManager>& type);

    // Decided by the remote configuration; without an answer from it they are off.
    static bool IsLeaderboardsEnabled();
    static LeaderboardVersion VersionOfCurrentMode();

    void GenerateLeaderboardEntities(LeaderboardVersion version);
    // A page of the board; the last page starts earlier, so that it is full. Generates the board only if
    // `version` isn't the newest one generated.
    std::vector<LeaderboardEntity> GetLeaderboardEntities(LeaderboardVersion version, int startPosition,
                                                          int entriesCount);
    int GetPlayerPositionInLeaderboard(LeaderboardVersion version);

    LeaderboardVersion NewestGeneratedLeaderboardType() const { return _newestGeneratedLeaderboardType; }
    // Valid even if the player isn't listed.
    const LeaderboardEntity& NewestGeneratedPlayerEntity() const { return _newestGeneratedPlayerEntity; }
    const std::vector<LeaderboardEntity>& NewestGeneratedLeaderboardEntities() const
    {
        return _newestGeneratedLeaderboardEntities;
    }

    const LeaderboardPopulation& GetLeaderboardSettings(LeaderboardVersion version) const;
    double GetPlayersLeaderboardValue(LeaderboardVersion version) const;
    bool IsPlayerInTopArea(LeaderboardVersion version) const;
    int GetLeaderboardGenerationSeed(LeaderboardVersion version) const;

    bool IsEventLeaderboardAvailable() const;
    GameModeSaveData* TryGetEventSaveData() const; // null if there is none; may not be loaded yet

    void OnCreate() override;
    void OnDestroy() override;

private:
    int EvaluatePlayerPositionOutsideTop(LeaderboardVersion version) const;

    Ref<BaseRandomWordGenerator> _nameRandomGenerator;
    std::vector<Ref<LeaderboardGenerationSettings>> _leaderboardsGenerationSettings;

    LeaderboardVersion _newestGeneratedLeaderboardType = LeaderboardVersion::UNDEFINED;
    LeaderboardEntity _newestGeneratedPlayerEntity;
    std::vector<LeaderboardEntity> _newestGeneratedLeaderboardEntities;
};

} // namespace game
