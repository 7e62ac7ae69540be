#pragma once

#include <vector>

#include "engine/core/Values.h"
#include "game/Framework.h"

namespace game
{

// What building one slot costs, and how long it takes.
struct SlotConstructionLevel
{
    static void Describe(TypeBuilder<SlotConstructionLevel>& type);
    double Cost() const; // in the mode's primary currency

    float ConstructionDurationSeconds = 0;
    double CostBase = 0;
    int CostOffset = 0; // exponent of 1000
};

// Remote configuration of slots that players build themselves.
struct SlotConstructionConfig
{
    static void Describe(TypeBuilder<SlotConstructionConfig>& type);

    // Disabled until the server has answered.
    static const SlotConstructionConfig& Remote();

    // The level for the slot that follows the starting slots and `order` others. The last level repeats.
    const SlotConstructionLevel& GetSlotConstructionLevel(int order) const;

    bool Enabled = false; // always false without levels
    float SkipSecPerAd = 600;
    std::vector<SlotConstructionLevel> Levels;
};

} // namespace game
