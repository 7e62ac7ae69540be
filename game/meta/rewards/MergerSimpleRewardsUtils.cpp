#include "game/meta/rewards/MergerSimpleRewardsUtils.h"

#include <algorithm>

#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game::MergerSimpleRewardsUtils
{

Ref<GameModeDefinition> GetGameModeDefinition(bool forceMain)
{
    if (forceMain)
        return GameMode::Main();
    const Ref<GameMode> mode = GameMode::Current();
    return mode ? mode->Definition() : Ref<GameModeDefinition>();
}

GameModeSaveData& GetGameModeSaveData(bool forceMain)
{
    return forceMain ? GameModeSaveData::Main() : GameMode::Current()->SaveData();
}

SpriteSize ToSpriteSize(RewardVisualSize size)
{
    switch (size)
    {
    case RewardVisualSize::Icon:
        return SpriteSize::Normal;
    case RewardVisualSize::Major:
        return SpriteSize::RewardMajor;
    default:
        return SpriteSize::RewardMinor;
    }
}

void GrantDoubleSpeed(double seconds)
{
    constexpr double SecondsPerMinute = 60;
    const ABaseEarningArea& area = *ABaseEarningArea::Current();
    const double left = std::max(0.0, area.DoubleSpeed()->GetRemainingTimeInSeconds());
    const double excess = seconds - std::max(0.0, SpeedMultiplier::MaxDuration() - left);
    area.DoubleSpeed()->AddTimeOrStart(seconds);
    if (excess >= 1)
        area.ComputeEarningsAfterTimeSkip(float(excess / SecondsPerMinute)).Apply();
}

} // namespace game::MergerSimpleRewardsUtils
