#pragma once

#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/rewards/RewardTypeDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/mode/GameModeSaveData.h"

// Rewards belong to the main game, or to whatever is played now.
namespace game::MergerSimpleRewardsUtils
{

Ref<GameModeDefinition> GetGameModeDefinition(bool forceMain); // may be none
GameModeSaveData& GetGameModeSaveData(bool forceMain);
SpriteSize ToSpriteSize(RewardVisualSize size);
// What turbo has no room for is paid as skipped time.
void GrantDoubleSpeed(double seconds);

} // namespace game::MergerSimpleRewardsUtils
