#include "game/track/TemporaryMultiplier.h"

#include "framework/data/timers/TimerManager.h"

namespace game
{
namespace
{

constexpr double ExtraSeconds = 2; // with every grant
constexpr double Tolerance = 1;    // seconds; timers count whole milliseconds

} // namespace

void TemporaryMultiplier::Describe(TypeBuilder<TemporaryMultiplier>& type)
{
    type.Base<GameModeTimerController>().Field("value", &TemporaryMultiplier::_multiplierValue);
}

void TemporaryMultiplier::AddTimeOrStart(double seconds)
{
    // A timer whose end nobody has noticed yet is a little below 0.
    if (IsActive())
        AddTime(seconds + ExtraSeconds - std::min(0.0, GetRemainingTimeInSeconds()));
    else
        StartTimer(seconds + ExtraSeconds);
}

// More time than the timer was made for means that the clock was set back. It would run for days.
void TemporaryMultiplier::UpdateTime()
{
    Ref<ITimerManager> timers = TimerManager::Service();
    Ref<TimerInfoSO> timer = timers ? timers->GetRunningTimerInfo(TimerID()) : nullptr;
    if (timer && timers->GetTimerExpirationDuration(*timer) > double(timer->Duration) + Tolerance)
        timers->ChangeTimerDurationIfRunning(timer->ID, timer->Duration);
}

} // namespace game
