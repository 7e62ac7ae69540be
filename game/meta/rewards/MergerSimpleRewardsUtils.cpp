#include "game/meta/rewards/MergerSimpleRewardsUtils.h"

#include "game/shell/mode/GameMode.h"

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

} // namespace game::MergerSimpleRewardsUtils
