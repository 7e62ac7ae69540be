#pragma once

#include <unordered_map>

#include "engine/core/Component.h"
#include "framework/data/storage/JsonDataStorageDirty.h"
#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// The timer service. It looks for ended timers every few frames and whenever it is asked about one.
class LocalTimerManager : public Component, public ITimerManager
{
public:
    static void Describe(TypeBuilder<LocalTimerManager>& type);

    std::string UniqueSaveID = "casy";
    int UpdateInterval = 10; // frames; if negative, timers end only when asked about

    void UpdateOnNextFrame() { _frameCounter = UpdateInterval; }
    bool IsTicksExpired(int64_t ticks) const { return GetCurrentTicks() >= ticks; }
    bool IsDateExpired(DateTime date) const { return GetCurrentDateTime() >= date; }
    const TimeManagerSO& SaveObject() const { return _storage->Data(); }

    void OnCreate() override;
    void OnDestroy() override;
    void OnFrame() override;

    Signal<TimerRefreshEvent, Ref<TimerInfoSO>>& OnRefreshSignal() override { return _onRefreshSignal; }
    void AddExpiredTimerListener(const std::string& id, ExpiredListener listener) override;
    void RemoveExpiredTimerListener(const std::string& id, const ExpiredListener& listener) override;
    void ClearAllExpired() override;
    void ClearAllRunning() override;
    void Clear() override;
    Ref<TimerInfoSO> CreateTimer(const std::string& id, float seconds,
                                 const std::string& param = {}) override;
    Ref<TimerInfoSO> RemoveTimer(const std::string& id) override;
    bool IncreaseTimerIfRunning(const std::string& id, float seconds) override;
    bool DecreaseTimerIfRunning(const std::string& id, float seconds) override;
    bool SkipAmountOfSecondsIfRunning(const std::string& id, float seconds) override;
    bool ChangeTimerDurationIfRunning(const std::string& id, float seconds) override;
    bool SetExpiredIfRunning(const Ref<TimerInfoSO>& timer) override;
    bool SetExpiredIfRunning(const std::string& id) override;
    void SetAllExpired() override;
    Ref<TimerInfoSO> GetTimerInfo(const std::string& id) override;
    Ref<TimerInfoSO> GetRunningTimerInfo(const std::string& id) override;
    Ref<TimerInfoSO> GetExpiredTimerInfo(const std::string& id) const override;
    void GetUnconsumedExpiredTimers(const ExpiredListener& action) const override;
    Timers GetRunningTimersWithPrefix(const std::string& prefix) const override;
    Timers GetExpiredTimersWithPrefix(const std::string& prefix) const override;
    Timers GetTimersWithPrefix(const std::string& prefix) const override;
    double GetTimerExpirationDuration(const TimerInfoSO& timer) const override;
    std::string GetTimerExpirationDurationFormat(const Ref<TimerInfoSO>& timer) const override;
    std::string GetTimerExpirationDurationFormat(const std::string& id) override;
    bool GetRemainingTicks(const Ref<TimerInfoSO>& timer, int64_t& ticks) const override;
    bool GetRemainingTimeSpan(const Ref<TimerInfoSO>& timer, TimeSpan& span) const override;
    bool IsTimerRunning(const std::string& id) override;
    bool IsTimerExpired(const std::string& id) override;
    bool IsTimerDefined(const std::string& id) const override;
    bool RefreshTimerInfo(const Ref<TimerInfoSO>& timer) override;
    void RefreshAll() override;
    DateTime GetCurrentDateTime() const override;
    int64_t GetCurrentTicks() const override { return GetCurrentDateTime().Ticks(); }
    void Save() override { _storage->SetDirty(DirtyFlag::OnEndOfFrame); }

private:
    TimeManagerSO& Data() const { return _storage->Data(); }
    int64_t TicksFromNow(float seconds) const;
    void SaveClock();
    void ShortenImpossibleWaits();
    void CallExpiredListeners(TimerInfoSO& timer);
    // Moves a running timer's end and changes its duration. Returns false if there is no such timer.
    bool Change(const std::string& id, float seconds, float addedDuration);
    void FinishChange(const Ref<TimerInfoSO>& timer);

    std::string _storePassword = "ember";
    Ref<JSDataStorage<TimeManagerSO>> _storage;
    Signal<TimerRefreshEvent, Ref<TimerInfoSO>> _onRefreshSignal;
    std::unordered_map<std::string, std::vector<ExpiredListener>> _expiredListeners;
    int _frameCounter = 0;
};

} // namespace velk
