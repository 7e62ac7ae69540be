#include "framework/data/timers/LocalTimerManager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/storage/SavingManager.h"
#include "framework/data/timers/TimerManager.h"

namespace velk
{
namespace
{

constexpr double RoundingTolerance = 60; // seconds; the rounding error of a long duration

// Rounds to whole milliseconds, within the range of the calendar.
int64_t ToTicks(float seconds)
{
    constexpr double MaxMilliseconds = double(DateTime::MaxTicks / TimeSpan::TicksPerMillisecond);
    double milliseconds = std::isnan(seconds) ? 0 : std::round(double(seconds) * 1000);
    return int64_t(std::clamp(milliseconds, -MaxMilliseconds, MaxMilliseconds)) *
           TimeSpan::TicksPerMillisecond;
}

int64_t AddTicks(int64_t instant, int64_t ticks)
{
    return std::clamp<int64_t>(instant + ticks, 0, DateTime::MaxTicks);
}

ITimerManager::Timers WithPrefix(const ITimerManager::Timers& timers, const std::string& prefix)
{
    ITimerManager::Timers found;
    std::ranges::copy_if(timers, std::back_inserter(found),
                         [&](const auto& timer) { return timer->ID.starts_with(prefix); });
    return found;
}

} // namespace

void TimerManager::Describe(TypeBuilder<TimerManager>& type)
{
    type.Base<Component>().Field("tm", &TimerManager::tm);
}

Ref<ITimerManager> TimerManager::Service()
{
    Ref<TimerManager> holder = Instance();
    return holder ? holder->tm : nullptr;
}

DateTime TimerManager::Now()
{
    const Ref<ITimerManager> service = Service();
    return service ? service->GetCurrentDateTime() : Time::UtcNow();
}

void LocalTimerManager::Describe(TypeBuilder<LocalTimerManager>& type)
{
    type.Base<Component>()
        .Implements<ITimerManager>()
        .Field("UniqueSaveID", &LocalTimerManager::UniqueSaveID)
        .Field("UpdateInterval", &LocalTimerManager::UpdateInterval)
        .Field("StorePassword", &LocalTimerManager::_storePassword);
}

void LocalTimerManager::OnCreate()
{
    _storage = Make<JSDataStorage<TimeManagerSO>>(UniqueSaveID, _storePassword, true);
    GetCurrentDateTime(); // the clock counts from now on
    ShortenImpossibleWaits();
    SavingManager::OnSaving().Add({this, &LocalTimerManager::SaveClock});
}

void LocalTimerManager::OnDestroy()
{
    if (_storage->IsDirty())
        _storage->Save();
    SavingManager::RemoveDataStorage(*_storage);
}

void LocalTimerManager::OnFrame()
{
    if (UpdateInterval < 0 || ++_frameCounter < UpdateInterval)
        return;
    _frameCounter = 0;
    RefreshAll();
}

// A jump of the clock is saved in the same frame as its effects.
DateTime LocalTimerManager::GetCurrentDateTime() const
{
    if (Data().Clock.Update())
        _storage->SetDirty(DirtyFlag::OnEndOfFrame);
    return DateTime(Data().Clock.Ticks(), DateTimeKind::Utc);
}

// Other stores hold times of this clock, so the next start must continue from it, however the game ends.
void LocalTimerManager::SaveClock()
{
    Data().Clock.Update();
    _storage->SetDirty(DirtyFlag::OnApplicationPause);
}

// For timers whose clock was lost with a damaged file, or that an older version ran on a wrong date.
void LocalTimerManager::ShortenImpossibleWaits()
{
    for (const Ref<TimerInfoSO>& timer : Timers(Data().RunningTimers))
        if (timer->Duration > 0 && GetTimerExpirationDuration(*timer) > timer->Duration + RoundingTolerance)
            ChangeTimerDurationIfRunning(timer->ID, timer->Duration);
    for (const Ref<TimerInfoSO>& timer : Data().ExpiredTimers)
        timer->ExpireTicks = std::min(timer->ExpireTicks, GetCurrentTicks());
}

int64_t LocalTimerManager::TicksFromNow(float seconds) const
{
    return AddTicks(GetCurrentTicks(), ToTicks(seconds));
}

// ---- Expiry --------------------------------------------------------------------------------------

void LocalTimerManager::RefreshAll()
{
    // A listener may restart a timer so that it ends at once: that one waits for the next refresh.
    bool hasExpired = false;
    for (size_t left = Data().RunningTimers.size(); left > 0 && !Data().RunningTimers.empty(); --left)
    {
        if (!RefreshTimerInfo(Data().RunningTimers.front()))
            break;
        hasExpired = true;
    }
    if (!hasExpired)
        return;
    _onRefreshSignal.Dispatch(TimerRefreshEvent::GlobalRefresh, nullptr);
    Save();
}

bool LocalTimerManager::RefreshTimerInfo(const Ref<TimerInfoSO>& timer)
{
    if (!timer || !Data().IsRunning(*timer) || !IsTicksExpired(timer->ExpireTicks))
        return false;
    Ref<TimerInfoSO> expired = timer; // a copy: the argument may be in the list that changes now
    expired->IsExpired = true;
    Data().ExpiredTimers.push_back(expired);
    std::erase(Data().RunningTimers, expired);
    _onRefreshSignal.Dispatch(TimerRefreshEvent::Expired, expired);
    CallExpiredListeners(*expired);
    return true;
}

void LocalTimerManager::CallExpiredListeners(TimerInfoSO& timer)
{
    auto found = _expiredListeners.find(timer.ID);
    if (found == _expiredListeners.end())
        return;
    const std::vector<ExpiredListener>& listeners = found->second; // the reference stays valid
    for (size_t i = 0; i < listeners.size(); ++i)                  // listeners may add others
    {
        try
        {
            const ExpiredListener listener = listeners[i];
            listener(timer);
        }
        catch (...)
        {
            engine::detail::LogCallbackError("Timer listener", std::current_exception());
        }
    }
}

void LocalTimerManager::AddExpiredTimerListener(const std::string& id, ExpiredListener listener)
{
    std::vector<ExpiredListener>& listeners = _expiredListeners[id];
    if (std::ranges::find(listeners, listener) == listeners.end())
        listeners.push_back(std::move(listener));
}

void LocalTimerManager::RemoveExpiredTimerListener(const std::string& id, const ExpiredListener& listener)
{
    if (auto found = _expiredListeners.find(id); found != _expiredListeners.end())
        std::erase(found->second, listener);
}

// ---- Changes -------------------------------------------------------------------------------------

Ref<TimerInfoSO> LocalTimerManager::CreateTimer(const std::string& id, float seconds,
                                                const std::string& param)
{
    Ref<TimerInfoSO> timer = Data().GetRunningTimerInfo(id);
    if (timer)
        std::erase(Data().RunningTimers, timer);
    else
        timer = Make<TimerInfoSO>();
    timer->ID = id;
    timer->Param = param;
    timer->ExpireTicks = TicksFromNow(seconds);
    timer->Duration = seconds;

    Data().InsertRunningTimer(timer);
    std::erase(Data().ExpiredTimers, Data().GetExpiredTimerInfo(id));
    Save();
    _onRefreshSignal.Dispatch(TimerRefreshEvent::Added, timer);
    return timer;
}

Ref<TimerInfoSO> LocalTimerManager::RemoveTimer(const std::string& id)
{
    Ref<TimerInfoSO> timer = Data().GetRunningTimerInfo(id);
    if (!timer)
        timer = Data().GetExpiredTimerInfo(id);
    if (!timer)
        return nullptr;
    std::erase(Data().RunningTimers, timer);
    std::erase(Data().ExpiredTimers, timer);
    Save();
    _onRefreshSignal.Dispatch(TimerRefreshEvent::Disposed, timer);
    return timer;
}

bool LocalTimerManager::Change(const std::string& id, float seconds, float addedDuration)
{
    Ref<TimerInfoSO> timer = Data().GetRunningTimerInfo(id);
    if (!timer)
        return false;
    timer->ExpireTicks = AddTicks(timer->ExpireTicks, ToTicks(seconds));
    timer->Duration += addedDuration;
    FinishChange(timer);
    return true;
}

void LocalTimerManager::FinishChange(const Ref<TimerInfoSO>& timer)
{
    Data().SortTimerOnDurationChange(timer);
    Save();
    _onRefreshSignal.Dispatch(TimerRefreshEvent::Updated, timer);
}

bool LocalTimerManager::IncreaseTimerIfRunning(const std::string& id, float seconds)
{
    return Change(id, seconds, seconds);
}

bool LocalTimerManager::DecreaseTimerIfRunning(const std::string& id, float seconds)
{
    return Change(id, -seconds, -seconds);
}

bool LocalTimerManager::SkipAmountOfSecondsIfRunning(const std::string& id, float seconds)
{
    return Change(id, -seconds, 0);
}

bool LocalTimerManager::ChangeTimerDurationIfRunning(const std::string& id, float seconds)
{
    Ref<TimerInfoSO> timer = Data().GetRunningTimerInfo(id);
    if (!timer)
        return false;
    timer->ExpireTicks = TicksFromNow(seconds);
    timer->Duration = seconds;
    FinishChange(timer);
    return true;
}

bool LocalTimerManager::SetExpiredIfRunning(const Ref<TimerInfoSO>& timer)
{
    if (!timer)
        return false;
    timer->ExpireTicks = GetCurrentTicks();
    Data().SortTimerOnDurationChange(timer);
    UpdateOnNextFrame();
    Save();
    return true;
}

bool LocalTimerManager::SetExpiredIfRunning(const std::string& id)
{
    return SetExpiredIfRunning(Data().GetRunningTimerInfo(id));
}

void LocalTimerManager::SetAllExpired()
{
    for (const Ref<TimerInfoSO>& timer : Data().RunningTimers)
        timer->ExpireTicks = GetCurrentTicks();
    RefreshAll();
}

void LocalTimerManager::ClearAllExpired()
{
    Data().ExpiredTimers.clear();
    Save();
}

void LocalTimerManager::ClearAllRunning()
{
    Data().RunningTimers.clear();
    Save();
}

void LocalTimerManager::Clear()
{
    ClearAllExpired();
    ClearAllRunning();
}

// ---- Queries -------------------------------------------------------------------------------------

Ref<TimerInfoSO> LocalTimerManager::GetTimerInfo(const std::string& id)
{
    Ref<TimerInfoSO> running = GetRunningTimerInfo(id);
    return running ? running : GetExpiredTimerInfo(id);
}

Ref<TimerInfoSO> LocalTimerManager::GetRunningTimerInfo(const std::string& id)
{
    Ref<TimerInfoSO> timer = Data().GetRunningTimerInfo(id);
    RefreshTimerInfo(timer);
    return timer;
}

Ref<TimerInfoSO> LocalTimerManager::GetExpiredTimerInfo(const std::string& id) const
{
    return Data().GetExpiredTimerInfo(id);
}

void LocalTimerManager::GetUnconsumedExpiredTimers(const ExpiredListener& action) const
{
    for (const Ref<TimerInfoSO>& timer : Timers(Data().ExpiredTimers))
        if (!timer->IsConsumed)
            action(*timer);
}

ITimerManager::Timers LocalTimerManager::GetRunningTimersWithPrefix(const std::string& prefix) const
{
    return WithPrefix(Data().RunningTimers, prefix);
}

ITimerManager::Timers LocalTimerManager::GetExpiredTimersWithPrefix(const std::string& prefix) const
{
    return WithPrefix(Data().ExpiredTimers, prefix);
}

ITimerManager::Timers LocalTimerManager::GetTimersWithPrefix(const std::string& prefix) const
{
    Timers all = GetRunningTimersWithPrefix(prefix);
    std::ranges::copy(GetExpiredTimersWithPrefix(prefix), std::back_inserter(all));
    return all;
}

double LocalTimerManager::GetTimerExpirationDuration(const TimerInfoSO& timer) const
{
    return TimeSpan(timer.ExpireTicks - GetCurrentTicks()).TotalSeconds();
}

std::string LocalTimerManager::GetTimerExpirationDurationFormat(const Ref<TimerInfoSO>& timer) const
{
    return timer ? DateTimeHelper::TimeToStringHighest2(float(GetTimerExpirationDuration(*timer)), "")
                 : "n/a";
}

std::string LocalTimerManager::GetTimerExpirationDurationFormat(const std::string& id)
{
    return GetTimerExpirationDurationFormat(GetTimerInfo(id));
}

bool LocalTimerManager::GetRemainingTicks(const Ref<TimerInfoSO>& timer, int64_t& ticks) const
{
    ticks = timer ? timer->ExpireTicks - GetCurrentTicks() : std::numeric_limits<int64_t>::max();
    return timer;
}

bool LocalTimerManager::GetRemainingTimeSpan(const Ref<TimerInfoSO>& timer, TimeSpan& span) const
{
    span = timer ? TimeSpan(timer->ExpireTicks - GetCurrentTicks()) : TimeSpan();
    return timer;
}

bool LocalTimerManager::IsTimerRunning(const std::string& id)
{
    RefreshAll();
    return Data().GetRunningTimerInfo(id);
}

bool LocalTimerManager::IsTimerExpired(const std::string& id)
{
    RefreshAll();
    return Data().GetExpiredTimerInfo(id);
}

bool LocalTimerManager::IsTimerDefined(const std::string& id) const
{
    return Data().GetRunningTimerInfo(id) || Data().GetExpiredTimerInfo(id);
}

} // namespace velk
