#pragma once

#include "framework/data/storage/JsonDataStorageDirty.h"
#include "framework/data/timers/ITimerManager.h"
#include "framework/data/values/Ranges.h"
#include "game/meta/events/EventDataSO.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/events/AEventManager.h"

namespace game
{

class FeatureUnlockPreset;

// Runs one live event after another: a pause, then an event for some days, and so on. The event that was
// chosen least often comes next. One timer measures both the pause and the event; `FinishEvent` handles an
// event that is over.
class EventManager : public AEventManager
{
public:
    static void Describe(TypeBuilder<EventManager>& type);

    static constexpr const char* TimerID = "LiveOpsEventTimer";

    Ref<EventDefinition> CurrentEvent() const override
    {
        return GetEventByID(ID(&EventDataSO::CurrentEventID));
    }
    Ref<EventDefinition> NextEvent() const override { return GetEventByID(ID(&EventDataSO::NextEventID)); }
    Ref<EventDefinition> LastEvent() const override { return GetEventByID(ID(&EventDataSO::LastEventID)); }
    std::string CurrentEventID() const override { return ID(&EventDataSO::CurrentEventID); }
    std::string NextEventID() const override { return ID(&EventDataSO::NextEventID); }
    std::string LastEventID() const override { return ID(&EventDataSO::LastEventID); }
    int EventCounter() const override { return _eventDS ? Data().EventCounter.Get() : 0; }
    double LastEventEarnings() const override { return _eventDS ? Data().LastEventEarnings.Get() : 0; }
    double GetSecondsRemaining() const override;
    bool IsFinishing(const GameModeDefinition& mode) const override;
    double GetSecondsSinceEnd() const override;

    bool IsAnnounced() const override { return Data().LastAnnounced == Data().EventCounter; }

    void OnStart() override;

private:
    EventDataSO& Data() const { return _eventDS->Data(); }
    std::string ID(Saved<EventDataSO::EventID> EventDataSO::*member) const;
    double SecondsUntilTimerEnds() const;
    void SetCurrentEvent(EventDefinition* event);
    void SetNextEvent(EventDefinition* event);

    void ApplyRemoteValues();
    Routine InitWhenLoaded();
    bool IsUnlocked() const;
    void TryUnlock();
    void Init();
    void RecordVisit();
    void OnBannerShown(const FeatureUnlockPreset& banner);
    void RecordAnnouncement();

    void OnTimerRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);
    void UpdateState();
    void ScheduleNextEvent(double days);
    void StartNewEvent();
    EventDefinition* SelectEvent();
    void StartTimer(double days);

    Ref<EventDefinition> FinishingEvent() const; // it is over, but its progress isn't deleted yet
    void TerminateCurrentEvent();
    void ResumeFinishing();
    Routine FinishEvent(Ref<EventDefinition> event);
    Routine ReturnToMainMode();
    void ResetProgress(const EventDefinition& event);
    void ShowSummary();
    void PayReward();

    float _eventDurationInDays = 3;
    MinMaxPair _intervalBetweenEvents{0.5f, 2}; // days
    float _unlockDelayDays = 0.3f;              // until the very first one
    // Decides between events that were chosen equally often.
    std::vector<std::string> _eventPriorityOrder{"tanks",   "truck",  "neon",     "battle", "muscle",
                                                 "animals", "burger", "sandwich", "pizza"};
    Ref<JsonDataStorageDirty<EventDataSO>> _eventDS;
};

} // namespace game
