#include "game/meta/events/EventManager.h"

#include "engine/core/Time.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/storage/LoadingUtility.h"
#include "framework/data/timers/TimerManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/save/SaveData.h"
#include "game/model/save/StorePasswords.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/unlocks/FeatureManager.h"
#include "game/shell/unlocks/FeatureUnlockPreset.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr const char* Feature = "Events";
constexpr float MaxEventDays = 10'000;
constexpr float MinEventDays = 0.001f;
constexpr double MaxWaitForWindows = 10; // seconds of real time

// A shorter timer would end while it is being started.
constexpr TimeSpan MinTimerDuration(TimeSpan::TicksPerSecond);

bool IsScreenReady()
{
    const Ref<MainScreenController> screen = MainScreenController::Instance();
    return screen && screen->Ready();
}

bool IsNoWindowOpen()
{
    return MergerGame::WindowMgr()->OpenedWindows().empty();
}

// Sets the theme in which the event's mode is played from now on. The theme also names the mode's saves.
void RefreshEventSkin(const EventDefinition& event)
{
    event.GameModeDefinition->SetGameModeSkin(event.GameModeSkin);
}

} // namespace

void EventManager::Describe(TypeBuilder<EventManager>& type)
{
    type.Base<AEventManager>()
        .Field("durationInDays", &EventManager::_eventDurationInDays)
        .Field("interval", &EventManager::_intervalBetweenEvents)
        .Field("unlockDelayInDays", &EventManager::_unlockDelayDays)
        .Field("priorityOrder", &EventManager::_eventPriorityOrder);
}

// ---- Saved state --------------------------------------------------------------------------------

std::string EventManager::ID(Saved<EventDataSO::EventID> EventDataSO::*member) const
{
    return _eventDS ? (Data().*member).Get().value_or("") : "Data is null";
}

void EventManager::SetCurrentEvent(EventDefinition* event)
{
    Data().CurrentEventID = event ? EventDataSO::EventID(event->EventID()) : std::nullopt;
    SignalCurrentEventChanged.Dispatch(event);
}

void EventManager::SetNextEvent(EventDefinition* event)
{
    Data().NextEventID = event ? EventDataSO::EventID(event->EventID()) : std::nullopt;
    SignalNextEventChanged.Dispatch(event);
}

// Negative once the timer has ended.
double EventManager::SecondsUntilTimerEnds() const
{
    const Ref<ITimerManager> timers = TimerManager::Service();
    if (!timers)
        return 0;
    // Any other query would end a timer that is due, and the event with it, even if the caller only displays
    // the time.
    const ITimerManager::Timers running = timers->GetRunningTimersWithPrefix(TimerID);
    const Ref<TimerInfoSO> timer = running.empty() ? timers->GetExpiredTimerInfo(TimerID) : running.front();
    return timer ? timers->GetTimerExpirationDuration(*timer) : 0;
}

double EventManager::GetSecondsRemaining() const
{
    return std::max(0., SecondsUntilTimerEnds());
}

double EventManager::GetSecondsSinceEnd() const
{
    return std::max(0., -SecondsUntilTimerEnds());
}

// ---- Start --------------------------------------------------------------------------------------

void EventManager::OnStart()
{
    AEventManager::OnStart();
    _eventDS = Make<JsonDataStorageDirty<EventDataSO>>("eventdata", StorePasswords::Current()->EventData);
    ApplyRemoteValues();
    LoadingUtility::Load(_eventDS);
    GameMode::OnGameModeChanged().Add({this, &EventManager::RecordVisit});
    FeatureUnlockPreset::ShownSignal().Add({this, &EventManager::OnBannerShown});
    Start(InitWhenLoaded());
}

void EventManager::ApplyRemoteValues()
{
    const auto readDays = [this](const char* key, float& days, float min = 0) {
        RemoteConfigFetcher::GetValue(key, {this, [key, &days, min](const RemoteConfigValue& value) {
                                                days = RemoteIfCredible(key, days, value.Or(days), min,
                                                                        MaxEventDays);
                                            }});
    };
    readDays("event_duration_days", _eventDurationInDays, MinEventDays);
    readDays("event_interval_min_days", _intervalBetweenEvents.Min);
    readDays("event_interval_max_days", _intervalBetweenEvents.Max);
    readDays("event_unlock_delay_days", _unlockDelayDays);
    const Action<RemoteConfigValue> readOrder{this, [this](const RemoteConfigValue& value) {
                                                  std::vector<std::string> ids;
                                                  if (!value.TryGetTypedValue(ids))
                                                      return;
                                                  for (const std::string& id : ids)
                                                      if (!GetEventByID(id))
                                                          LogRejectedValue("event_priority_order." + id,
                                                                           "isn't an event");
                                                  _eventPriorityOrder = std::move(ids);
                                              }};
    RemoteConfigFetcher::GetValue("event_priority_order", readOrder);
}

Routine EventManager::InitWhenLoaded()
{
    co_await Until([] { return LoadingUtility::NumProcessesRunning() == 0 && IsScreenReady(); });
    if (IsUnlocked())
        Init();
    else
        MergerGame::EventAggregator()->Register<EventNewUnitLevelDiscovered>(
            {this, &EventManager::TryUnlock});

    const bool hasEvents =
        std::ranges::any_of(EventDefinitions(), [](const auto& event) { return bool(event); });
    if (const Ref<FeatureManager> features = GameMode::Current()->TryGetService<FeatureManager>();
        features && !hasEvents)
        features->RemoveFeatureManually(Feature);
}

bool EventManager::IsUnlocked() const
{
    return GameMode::Current()->Economy().LifetimeLastUnitLevelDiscovered() >= UnitLvlToUnlock();
}

void EventManager::TryUnlock()
{
    if (!IsUnlocked())
        return;
    MergerGame::EventAggregator()->Unregister<EventNewUnitLevelDiscovered>({this, &EventManager::TryUnlock});
    Init();
}

void EventManager::Init()
{
    TimerManager::Service()->OnRefreshSignal().Add({this, &EventManager::OnTimerRefresh});

    ResumeFinishing();
    if (const Ref<EventDefinition> event = CurrentEvent())
        RefreshEventSkin(*event);
    UpdateState();
    SignalCurrentEventChanged.Dispatch(CurrentEvent());
}

// A player who has visited the event needn't be told that it is running.
void EventManager::RecordVisit()
{
    if (GameMode::Current()->IsMainGameMode())
        return;
    SaveData::AppData()->RecordFeatureVisit(Feature);
    RecordAnnouncement();
}

void EventManager::OnBannerShown(const FeatureUnlockPreset& banner)
{
    if (banner.FeatureID == Feature)
        RecordAnnouncement();
}

// A "Coming soon!" banner doesn't count: the event's start is still to be announced.
void EventManager::RecordAnnouncement()
{
    if (CurrentEvent())
        Data().LastAnnounced = Data().EventCounter;
}

// ---- The rotation -------------------------------------------------------------------------------

void EventManager::OnTimerRefresh(TimerRefreshEvent, const Ref<TimerInfoSO>& timer)
{
    if (timer && timer->ID == TimerID)
        UpdateState();
}

void EventManager::UpdateState()
{
    // The first call ends a timer that is due, which calls this function again. Only the second answer
    // counts.
    const Ref<ITimerManager> timers = TimerManager::Service();
    timers->IsTimerRunning(TimerID);
    if (timers->IsTimerRunning(TimerID) || FinishingEvent())
        return;
    if (Data().CurrentEventID.Get())
        TerminateCurrentEvent();
    else if (NextEvent())
        StartNewEvent();
    else
        ScheduleNextEvent(_unlockDelayDays);
}

void EventManager::ScheduleNextEvent(double days)
{
    EventDefinition* event = SelectEvent();
    SetNextEvent(event);
    if (event)
        StartTimer(days);
}

void EventManager::StartNewEvent()
{
    StartTimer(_eventDurationInDays);
    const Ref<EventDefinition> event = NextEvent();
    ResetProgress(*event); // left from an earlier turn if a damaged save or an update skipped its end
    RefreshEventSkin(*event);
    SetCurrentEvent(event);
    Data().LastEventID = Data().CurrentEventID;
    Data().LastEventEarnings = 0;
    SetNextEvent(nullptr);
}

// The event with the fewest turns; if there are several, the first in the order of priority. It counts as
// chosen from now on.
EventDefinition* EventManager::SelectEvent()
{
    const auto rank = [this](const EventDefinition& event) {
        return std::pair(Data().GetNumTimesEventChosen(event.EventID()),
                         std::ranges::find(_eventPriorityOrder, event.EventID()) -
                             _eventPriorityOrder.begin());
    };
    EventDefinition* chosen = nullptr;
    for (const Ref<EventDefinition>& event : EventDefinitions())
        if (event && (!chosen || rank(*event) < rank(*chosen)))
            chosen = event;
    if (chosen)
    {
        Data().IncrementNumTimesEventChosen(chosen->EventID());
        Data().EventCounter = Data().EventCounter + 1;
    }
    return chosen;
}

// Counted from the last full hour, so that events end on the hour.
void EventManager::StartTimer(double days)
{
    const TimeSpan duration = TimeSpan::FromDays(days);
    const TimeSpan sinceFullHour(Time::LocalNow().Ticks() % TimeSpan::TicksPerHour);
    const TimeSpan left = duration > sinceFullHour ? duration - sinceFullHour : duration;
    const Ref<ITimerManager> timers = TimerManager::Service();
    timers->CreateTimer(TimerID, float(std::max(left, MinTimerDuration).TotalSeconds()));
    timers->Save();
}

// ---- The end of an event ------------------------------------------------------------------------

Ref<EventDefinition> EventManager::FinishingEvent() const
{
    const Ref<EventDefinition> event = GetEventByID(ID(&EventDataSO::FinishingEventID));
    return event ? event : GetEventByID(ID(&EventDataSO::ResettingEventID));
}

bool EventManager::IsFinishing(const GameModeDefinition& mode) const
{
    Ref<EventDefinition> event = FinishingEvent();
    if (!event && GetSecondsRemaining() <= 0) // it is over, but `UpdateState` hasn't noticed yet
        event = CurrentEvent();
    return event && event->GameModeDefinition == &mode;
}

void EventManager::TerminateCurrentEvent()
{
    const Ref<EventDefinition> event = CurrentEvent(); // null: this version doesn't know it any more
    Data().FinishingEventID = event ? EventDataSO::EventID(event->EventID()) : std::nullopt;
    SetCurrentEvent(nullptr);
    if (event)
        Start(FinishEvent(event));
}

// Continues where an earlier run of the game was cut short.
void EventManager::ResumeFinishing()
{
    if (const Ref<EventDefinition> event = GetEventByID(ID(&EventDataSO::ResettingEventID)))
        ResetProgress(*event);
    if (const auto& summary = Data().UnpaidSummary.Get(); summary && summary->EventDefinition)
        ShowSummary();
    else if (summary)
        PayReward(); // an update has removed the event, whose summary can't be shown without it
    if (const Ref<EventDefinition> event = GetEventByID(ID(&EventDataSO::FinishingEventID)))
        Start(FinishEvent(event));
}

Routine EventManager::FinishEvent(Ref<EventDefinition> event)
{
    co_await ReturnToMainMode();
    GameModeSaveData& saves = GameModeSaveData::GetSaveData(event->EventID());
    co_await saves.LoadAsync();

    const EventSummaryModel summary = EventSummaryModel::Of(*event, saves);
    const bool wasPlayed = summary.MaxCarLevel > 1;
    if (wasPlayed)
        Data().UnpaidSummary = summary;
    Data().LastEventEarnings = summary.TotalEarnings;
    Data().ResettingEventID = Data().FinishingEventID;
    Data().FinishingEventID = std::nullopt;
    // The progress mustn't be deleted before its result is on disk.
    co_await Until([this] { return !_eventDS->IsDirty() && !_eventDS->IsWriting(); });

    ResetProgress(*event);
    if (wasPlayed)
        ShowSummary();
    else
        MergerGame::EventAggregator()->Trigger(EventLiveOpsFinished(event->EventID(), 0, 0, false));
    ScheduleNextEvent(_intervalBetweenEvents.RandomValue());
}

Routine EventManager::ReturnToMainMode()
{
    co_await Until(&IsScreenReady);
    const double deadline = Time::UnscaledNow() + MaxWaitForWindows;
    co_await Until([deadline] { return Interruptions::IsBoardFree() || Time::UnscaledNow() >= deadline; });
    if (!GameMode::Current()->IsMainGameMode())
    {
        // Repeated, because a window that is still opening stays open, and then the next pop-up may follow.
        co_await Until([] {
            if (!Interruptions::IsAdOnScreen())
                MergerGame::WindowMgr()->CloseAllWindows();
            return IsNoWindowOpen();
        });
        co_await MainScreenController::Instance()->ChangeModeRoutine(MainGameMode());
    }
    co_await Until([this] { return Interruptions::IsBoardFree() && !Data().UnpaidSummary.Get(); });
}

void EventManager::ResetProgress(const EventDefinition& event)
{
    GameModeSaveData::GetSaveData(event.EventID()).ResetProgress();
    // Otherwise an upgrade that was still being built would be finished when the event returns.
    const Ref<ITimerManager> timers = TimerManager::Service();
    for (const Ref<TimerInfoSO>& timer : timers->GetTimersWithPrefix(event.EventID()))
        timers->RemoveTimer(timer->ID);

    const auto currenciesOf = [](const GameModeDefinition& mode) {
        return std::array{mode.PrimaryCurrency, mode.RareCurrency, mode.UpgradeCurrency};
    };
    const std::array kept = currenciesOf(*MainGameMode());
    const Ref<Currency> wallet = Currency::Instance();
    for (const CurrencyID currency : currenciesOf(*event.GameModeDefinition))
        if (const Ref<CurrencyDefinition> definition = wallet->GetCurrencyDefinition(currency);
            definition && std::ranges::find(kept, currency) == kept.end())
            wallet->SetCurrency(currency, double(wallet->GetDefaultValue(*definition)), true);
    Data().ResettingEventID = std::nullopt;
}

// The summary counts as an interruption, so that the player has time to play before the next one, such as a
// new event.
void EventManager::ShowSummary()
{
    Interruptions::StartCooldown();
    MergerGame::WindowExt()->EnqueuePopUp(WindowID::EventOver, *Data().UnpaidSummary.Get(),
                                          {this, &EventManager::PayReward});
}

// Pays however the window was closed, unless the game is quitting: then the window will open again.
void EventManager::PayReward()
{
    if (!AGame::Service<WindowManager>())
        return;
    Interruptions::StartCooldown();
    const std::optional<EventSummaryModel> summary = Data().UnpaidSummary;
    Data().UnpaidSummary = std::nullopt;
    if (summary)
        Currency::Instance()->AddCurrency(CurrencyID::Diamonds, summary->RewardDiamonds, true);
}

} // namespace game
