#pragma once

#include "game/model/save/BonusType.h"

namespace game
{

// What the bonus window offers.
struct BonusWindowContext
{
    BonusType CargoType = BonusType::Undefined;
};

// The same with the look of the boxes that it shows.
struct BoxWindowContext : BonusWindowContext
{
    explicit BoxWindowContext(int boxQuality) : BoxQuality(boxQuality) {}
    int BoxQuality;
};

// How the window closed. Without a result the player left it.
struct BonusWindowResult
{
    BonusType CargoType = BonusType::Undefined;
    bool ClaimedReward = false; // watched the video or paid
};

} // namespace game
