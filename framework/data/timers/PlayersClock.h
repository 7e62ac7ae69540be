#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// The UTC time that counts for the player. It never goes back. Who sets the device's clock back by some hours
// that have counted as an absence waits until it has shown them again, unless he plays: so setting it forward
// and back pays no night twice. Any other date was wrong, or is: nobody waits for that, and setting it right
// pays nothing.
//
// Its state is saved with the timers.
class PlayersClock
{
public:
    static void Describe(TypeBuilder<PlayersClock>& type);
    void LimitDamage(); // of a file

    // Moves on. True when the device's clock has leapt: the game was away, or somebody has set it.
    bool Look();
    int64_t Ticks() const; // at the last look
    int64_t UncountedAbsence() const { return _ahead; }

private:
    void Leap(int64_t ticks);

    // All in ticks.
    int64_t _device = 0;    // at the last look; 0: there was none
    int64_t _ahead = 0;     // of the device's clock, which will catch up
    int64_t _wrongBy = 0;   // so far behind is the device's date for good, or until it is set right
    int64_t _absences = 0;  // that the device's clock has been through, a day at most
    int64_t _realtime = -1; // at the last look in this run; -1: there was none
};

} // namespace velk
