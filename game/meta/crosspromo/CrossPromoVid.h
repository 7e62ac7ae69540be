#pragma once

#include "engine/core/Type.h"
#include "game/Framework.h"

namespace game
{

// When the clips of our other games are shown. All times in seconds.
struct CrossPromoVidConfig
{
    static void Describe(TypeBuilder<CrossPromoVidConfig>& type);

    bool Enabled = true;
    float ExposureSeconds = 60;
    float CooldownSeconds = 120;             // between two games
    float ProtectionSeconds = 7;             // during which a new game ignores impatient taps
    float IdleTriggerDelayOnTapSeconds = 10; // a player who taps isn't idle
    float TimedTriggerCooldownSeconds = 300; // since the last clip was hidden, however busy the player is
    float IdleTriggerCooldownSeconds = 60;   // the same for an idle player
    float TapValidDurationSeconds = 2;       // older taps don't count
    int TapsToInterrupt = 1;
    int TapsToInterruptProtected = -1; // negative: taps don't interrupt
};

struct CrossPromoVid
{
    // The remote configuration, or the defaults above until it arrives.
    static const CrossPromoVidConfig& Config();
};

} // namespace game
