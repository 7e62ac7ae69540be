#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// The UTC time that counts for the player: the device's, until that is set back. Then this one goes on from
// where it was, and absences count again only once they are longer than what was counted ahead of time. So no
// hour is ever paid twice.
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

private:
    void GoForward(int64_t ticks);
    void GoBack(int64_t ticks);

    // All in ticks.
    int64_t _device = 0;     // at the last look; 0: there was none
    int64_t _ahead = 0;      // of the device's clock
    int64_t _absences = 0;   // that the device's clock has been through
    int64_t _owed = 0;       // of absences: they have counted, and haven't passed yet
    int64_t _forgivenAt = 0; // on our clock
    int64_t _realtime = -1;  // at the last look in this run; -1: there was none
};

} // namespace velk
