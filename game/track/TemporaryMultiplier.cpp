#include "game/track/TemporaryMultiplier.h"

#include "framework/data/timers/TimerManager.h"

namespace game
{
namespace
{

constexpr double ExtraSeconds = 2; // added to every grant

} // namespace

void TemporaryMultiplier::Describe(TypeBuilder<TemporaryMultiplier>& type)
{
    type.Base<GameModeTimerController>().Field("value", &TemporaryMultiplier::_multiplierValue);
}

void TemporaryMultiplier::AddTimeOrStart(double seconds)
{
    // A timer whose end hasn't been noticed yet is a little below 0.
    if (IsActive())
        AddTime(seconds + ExtraSeconds - std::min(0.0, GetRemainingTimeInSeconds()));
    else
        StartTimer(seconds + ExtraSeconds);
}

float TemporaryMultiplier::MultiplierValueAgo(double seconds) const
{
    const Ref<ITimerManager> timers = TimerManager::Service();
    const Ref<TimerInfoSO> timer = timers ? timers->GetTimerInfo(TimerID()) : nullptr;
    return timer ? MultiplierValueWith(timers->GetTimerExpirationDuration(*timer) + seconds) : 1;
}

float TemporaryMultiplier::MultiplierValueWith(double secondsLeft) const
{
    return secondsLeft > 0 ? _multiplierValue : 1;
}

// When asked about a timer, the service ends it on time. Otherwise it checks only every few frames, and a
// slow phone would earn more.
void TemporaryMultiplier::UpdateTime()
{
    if (const Ref<ITimerManager> timers = TimerManager::Service())
        timers->GetRunningTimerInfo(TimerID());
}

} // namespace game
