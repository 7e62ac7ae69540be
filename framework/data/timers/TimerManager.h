#pragma once

#include "framework/core/Singleton.h"
#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// Gives access to the timer service. Neither this object nor the service is created on demand: the first
// scene contains both.
//
//     TimerManager::Instance()->tm->CreateTimer("speed_up", 60);
class TimerManager : public Singleton<TimerManager>
{
public:
    static void Describe(TypeBuilder<TimerManager>& type);

    // Null if there is no TimerManager, or no service in it.
    static Ref<ITimerManager> Service();
    // UTC, for everything that the player gets by waiting. It never goes back, see PlayersClock.
    static DateTime Now();

    Ref<ITimerManager> tm;
};

} // namespace velk
