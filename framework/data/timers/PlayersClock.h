#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// The UTC time that counts for the player. It moves on by what the device's clock moves on, and never goes
// back. Only what is longer than any absence, and makes up for a leap back, counts nothing: a date has been
// set right.
//
// Its state is saved with the timers.
class PlayersClock
{
public:
    static void Describe(TypeBuilder<PlayersClock>& type);
    void OnLoaded(); // perhaps from a damaged file

    // Moves on. True when the device's clock has leapt: the game was away, or somebody has set it.
    bool Look();
    int64_t Ticks() const; // at the last look

private:
    int64_t _device = 0;  // at the last look; 0: there was none
    int64_t _ahead = 0;   // of the device's clock, which was set back
    int64_t _wrongBy = 0; // a part of that in the files of older versions
};

} // namespace velk
