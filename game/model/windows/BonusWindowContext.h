#pragma once

#include "game/model/save/BonusType.h"

namespace game
{

// What the windows "Bonus" and "Box" offer.
struct BonusWindowContext
{
    virtual ~BonusWindowContext() = default;
    BonusType CargoType = BonusType::Undefined;
};

struct BoxWindowContext : BonusWindowContext
{
    explicit BoxWindowContext(int boxQuality) : BoxQuality(boxQuality) {}
    int BoxQuality;
};

// How they close. Who opened them pays.
struct BonusWindowResult
{
    BonusType CargoType;
    bool ClaimedReward; // the player watched the video or paid
};

} // namespace game
