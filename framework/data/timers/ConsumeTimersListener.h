#pragma once

#include "engine/core/Component.h"
#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// Handles each expired timer that isn't consumed yet, including those that ended while the game was closed.
// `OnConsume` must set `IsConsumed`, or it is called for the timer again.
class AConsumeTimersListener : public Component
{
public:
    void OnStart() override;

protected:
    virtual void OnConsume(TimerInfoSO& timer) = 0;

private:
    void OnRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);
};

// The same for one id, while its object is active.
class AConsumeSpecificTimerListener : public Component
{
public:
    static void Describe(TypeBuilder<AConsumeSpecificTimerListener>& type);

    const std::string& TimerID() const { return _timerID; }
    void SetTimerID(const std::string& id);

    void OnStart() override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    virtual void OnConsume(TimerInfoSO& timer) = 0;

private:
    void OnRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);

    std::string _timerID;
};

} // namespace velk
