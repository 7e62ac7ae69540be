#pragma once

#include "game/model/save/BonusType.h"

namespace game::BonusPity
{

// The tables that steer which bonus comes next.

// A kind that is claimed comes more often; the longer it had not come, the more.
void UpdateOpenedBoxCount(BonusType claimed);
// The offered kind has come; all others have waited once more.
void UpdateBoostBoxPity(BonusType offered);

} // namespace game::BonusPity
