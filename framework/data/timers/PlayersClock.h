#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// The UTC time that counts for the player. It advances with the device's clock and never goes back. A jump
// ahead is ignored only if it is longer than any absence and makes up for an earlier jump back: then a wrong
// date has been corrected.
//
// Its state is saved with the timers.
class PlayersClock
{
public:
    static void Describe(TypeBuilder<PlayersClock>& type);
    void OnLoaded(); // the file may have been damaged

    // Advances the time. Returns true if the device's clock has jumped: after an absence, or by being set.
    bool Update();
    int64_t Ticks() const; // at the last update

private:
    int64_t _device = 0;      // at the last update; 0 before the first
    int64_t _ahead = 0;       // lead over the device's clock, which was set back
    int64_t _legacyAhead = 0; // a part of that lead in files of older versions
};

} // namespace velk
