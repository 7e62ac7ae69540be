#pragma once

#include "engine/core/Component.h"
#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"

namespace game
{

class GameModeSaveData;

// Leaderboards without a server: everybody but the player is made up, the same bots at every look. What they
// have earned follows from what the player has, so they play on while he does, and he overtakes them.
//
// Keeps one board at a time, as it was when it was generated.
class LeaderboardsManager : public Component
{
public:
    static void Describe(TypeBuilder<LeaderboardsManager>& type);

    // As the remote configuration says; without its word they are off.
    static bool IsLeaderboardsEnabled();
    static LeaderboardVersion VersionOfCurrentMode();

    void GenerateLeaderboardEntities(LeaderboardVersion version);
    // A page of the board; at its end it moves up to stay full. Generates only another version than the
    // newest.
    std::vector<LeaderboardEntity> GetLeaderboardEntities(LeaderboardVersion version, int startPosition,
                                                          int entriesCount);
    int GetPlayerPositionInLeaderboard(LeaderboardVersion version);

    LeaderboardVersion NewestGeneratedLeaderboardType() const { return _newestGeneratedLeaderboardType; }
    // Also when he isn't listed.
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
    GameModeSaveData* TryGetEventSaveData() const; // may not be loaded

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
