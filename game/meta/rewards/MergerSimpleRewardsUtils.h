#pragma once

#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/rewards/RewardTypeDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/mode/GameModeSaveData.h"

// Rewards belong to the main game or to the current mode.
namespace game::MergerSimpleRewardsUtils
{

Ref<GameModeDefinition> GetGameModeDefinition(bool forceMain); // may be null
GameModeSaveData& GetGameModeSaveData(bool forceMain);
SpriteSize ToSpriteSize(RewardVisualSize size);
// The part that exceeds turbo's longest duration is paid as a time skip.
void GrantDoubleSpeed(double seconds);

} // namespace game::MergerSimpleRewardsUtils
