#pragma once

#include "game/model/save/BonusType.h"

namespace game::BonusPity
{

// The tables that decide which bonus comes next.

// Makes the claimed kind more frequent, the more so the longer it hadn't appeared.
void UpdateOpenedBoxCount(BonusType claimed);
// Records that `offered` has appeared and that all others have waited once more.
void UpdateBoostBoxPity(BonusType offered);

} // namespace game::BonusPity
