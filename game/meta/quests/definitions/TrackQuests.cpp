#include "game/meta/quests/definitions/TrackQuests.h"

#include "engine/core/Time.h"
#include "framework/data/timers/TimerManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

Ref<SpeedMultiplier> DoubleSpeed()
{
    const Ref<ABaseEarningArea> area = ABaseEarningArea::Current();
    return area ? area->DoubleSpeed() : Ref<SpeedMultiplier>();
}

} // namespace

// ---- A full track -------------------------------------------------------------------------------

bool QuestFillTrackDefinition::IsViable() const
{
    return IsValid() && !ABaseEarningArea::Current()->IsFull();
}

bool QuestFillTrackDefinition::IsValid() const
{
    const Ref<ABaseEarningArea> area = ABaseEarningArea::Current();
    return area && !dynamic_cast<DummyEarningArea*>(area.Get()) && !area->DisableTrackInteraction();
}

void QuestFillTrackDefinition::InitializeInternal()
{
    _area = ABaseEarningArea::Current();
    if (_area)
        _area->OnEarningsPerSecondChanged.Add({this, &QuestFillTrackDefinition::OnEarningsChanged});
}

void QuestFillTrackDefinition::TerminateInternal()
{
    if (_area)
        _area->OnEarningsPerSecondChanged.Remove({this, &QuestFillTrackDefinition::OnEarningsChanged});
    _area = nullptr;
}

void QuestFillTrackDefinition::OnEarningsChanged()
{
    if (_area->IsFull())
        IncrementSignal.Dispatch();
}

// ---- Events -------------------------------------------------------------------------------------

void QuestMultiplyOfflineEarningsDefinition::OnEventTriggered(EventOfflineEarningsClaimed& event)
{
    if (event.AdWatched.value_or(true))
        IncrementSignal.Dispatch();
}

bool QuestNitroDefinition::IsViable() const
{
    const Ref<SpeedMultiplier> speed = DoubleSpeed();
    return !speed || !speed->IsNitroActive();
}

void QuestNitroDefinition::Redirect()
{
    ABaseEarningArea::Current()->OpenSpeedUpWindow();
}

// ---- Turbo --------------------------------------------------------------------------------------

void QuestUseTurboDefinition::Redirect()
{
    ABaseEarningArea::Current()->OpenSpeedUpWindow();
}

void QuestUseTurboDefinition::InitializeInternal()
{
    const Ref<MergerGame> game = MergerGame::Instance();
    if (!_runningRoutine.IsRunning())
        _runningRoutine = game->Start(Count());
    game->SignalOnApplicationFocus.Add({this, &QuestUseTurboDefinition::OnFocus});
    CreditPause();
}

void QuestUseTurboDefinition::TerminateInternal()
{
    const Ref<MergerGame> game = MergerGame::Instance();
    if (!game)
        return;
    _runningRoutine.Stop();
    game->SignalOnApplicationFocus.Remove({this, &QuestUseTurboDefinition::OnFocus});
    RecordPause();
}

Routine QuestUseTurboDefinition::Count()
{
    while (true)
    {
        const Ref<SpeedMultiplier> speed = DoubleSpeed();
        // Without the focus, the game may still run behind another window. `CreditPause` adds that time.
        if (speed && speed->IsActive() && !_pauseTime)
            _timeBuffer += Time::DeltaTime();
        for (; _timeBuffer >= 1; _timeBuffer -= 1)
            IncrementSignal.Dispatch();
        co_await NextFrame();
    }
}

void QuestUseTurboDefinition::OnFocus(bool hasFocus)
{
    if (hasFocus)
        CreditPause();
    else
        RecordPause();
}

void QuestUseTurboDefinition::RecordPause()
{
    if (Ref<ITimerManager> timers = TimerManager::Service())
        _pauseTime = timers->GetCurrentDateTime();
    const Ref<SpeedMultiplier> speed = DoubleSpeed();
    _turboTimeRemainingAtPause = speed && speed->IsActive() ? speed->GetRemainingTimeInSeconds() : 0;
}

void QuestUseTurboDefinition::CreditPause()
{
    if (Ref<ITimerManager> timers = TimerManager::Service(); timers && _pauseTime)
    {
        const double away = std::max(0.0, (timers->GetCurrentDateTime() - *_pauseTime).TotalSeconds());
        _timeBuffer += float(std::min(std::max(0.0, _turboTimeRemainingAtPause), away));
    }
    _pauseTime.reset();
    _turboTimeRemainingAtPause = 0;
}

} // namespace game
