#pragma once

#include <optional>

#include "framework/data/rewards/CurrencyReward.h"
#include "game/Framework.h"

namespace game
{

class GameModeDefinition;

// A unit level that this mode hasn't seen before. `Reached` comes before it is recorded, `Discovered` after
// that, `WindowClosed` when the player has seen it.
struct AEventNewUnitLevel : IEvent
{
    AEventNewUnitLevel(int unitLevel, Ref<GameModeDefinition> gameMode)
        : UnitLevel(unitLevel), GameMode(std::move(gameMode))
    {
    }
    int UnitLevel;
    Ref<GameModeDefinition> GameMode;
};

struct EventNewUnitLevelReached : AEventNewUnitLevel
{
    using AEventNewUnitLevel::AEventNewUnitLevel;
};

struct EventNewUnitLevelDiscovered : AEventNewUnitLevel
{
    using AEventNewUnitLevel::AEventNewUnitLevel;
};

struct EventNewUnitLevelWindowClosed : AEventNewUnitLevel
{
    using AEventNewUnitLevel::AEventNewUnitLevel;
};

struct EventSwitchBackground : IEvent
{
    explicit EventSwitchBackground(int unitLevel) : UnitLevel(unitLevel) {}
    int UnitLevel;
};

struct EventFreeUnitForVideo : IEvent
{
    explicit EventFreeUnitForVideo(int unitLevel) : UnitLevel(unitLevel) {}
    int UnitLevel;
};

struct EventFreeUpgradeResult : IEvent
{
    EventFreeUpgradeResult(std::optional<bool> adWatched, std::optional<int> gemsSpent, int unitLevel,
                           bool isCancel)
        : AdWatched(adWatched), GemsSpent(gemsSpent), UnitLevel(unitLevel), IsCancel(isCancel)
    {
    }
    std::optional<bool> AdWatched;
    std::optional<int> GemsSpent;
    int UnitLevel;
    bool IsCancel;
};

struct EventUnitBoughtForDiamonds : IEvent
{
    EventUnitBoughtForDiamonds(double gemsSpent, int unitLevel) : GemsSpent(gemsSpent), UnitLevel(unitLevel)
    {
    }
    double GemsSpent;
    int UnitLevel;
};

struct EventUnitRewardReceived : AEventRewardReceived
{
    explicit EventUnitRewardReceived(Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed))
    {
    }
    int UnitLevel = 0;
    int Count = 1;
    bool ForceMainGameMode = false;
};

} // namespace game
