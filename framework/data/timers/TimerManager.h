#pragma once

#include "framework/core/Singleton.h"
#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// The way to the timer service. Nothing creates either on demand: the first scene brings both.
//
//     TimerManager::Instance()->tm->CreateTimer("speed_up", 60);
class TimerManager : public Singleton<TimerManager>
{
public:
    static void Describe(TypeBuilder<TimerManager>& type);

    // None without the holder or without a service in it.
    static Ref<ITimerManager> Service();
    // UTC, for whatever time brings the player: it never goes back, see PlayersClock.
    static DateTime Now();

    Ref<ITimerManager> tm;
};

} // namespace velk
