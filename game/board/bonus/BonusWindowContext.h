#pragma once

#include "game/model/save/BonusType.h"

namespace game
{

// What the bonus window offers.
struct BonusWindowContext
{
    BonusType CargoType = BonusType::Undefined;
};

// The same, plus the look of the boxes that the window shows.
struct BoxWindowContext : BonusWindowContext
{
    explicit BoxWindowContext(int boxQuality) : BoxQuality(boxQuality) {}
    int BoxQuality;
};

// How the window was closed. If there is no result, the player just left it.
struct BonusWindowResult
{
    BonusType CargoType = BonusType::Undefined;
    bool ClaimedReward = false; // watched the video or paid
};

} // namespace game
