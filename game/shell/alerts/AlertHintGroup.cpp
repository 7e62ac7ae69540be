#include "game/shell/alerts/AlertHintGroup.h"

#include "engine/core/RunStatic.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/timers/TimerManager.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

RunStatic<Ref<AlertHintGroup>> LastOpened;

} // namespace

void AlertHintGroup::Describe(TypeBuilder<AlertHintGroup>& type)
{
    using Self = AlertHintGroup;
    type.Base<AViewBehaviour>()
        .Field("hints", &Self::_hints)
        .Field("button", &Self::_rolloutOpenButton)
        .Field("menu", &Self::_rolloutObject)
        .Field("closingArea", &Self::_closingArea)
        .Field("new", &Self::_newHint)
        .Field("number", &Self::_numberHint)
        .Field("numberText", &Self::_numberText);
}

// ---- The menu ---------------------------------------------------------------------------------------

void AlertHintGroup::OnStart()
{
    AViewBehaviour::OnStart();
    if (_hints.empty() && _rolloutObject)
        for (AAlertHint* hint : _rolloutObject->GetAllInChildren<AAlertHint>(true))
            _hints.push_back(hint);
    if (_rolloutOpenButton)
        _rolloutOpenButton->OnClick.Add({this, &AlertHintGroup::ToggleRollout});
    if (_closingArea)
        _closingArea->OnClick.Add({this, &AlertHintGroup::CloseRollout});
    for (const Ref<AAlertHint>& hint : _hints)
        hint->RefreshSignal.Add({this, &AlertHintGroup::UpdateState});
    MergerGame::EventAggregator()->Register<EventNewUnitLevelDiscovered>(
        {this, &AlertHintGroup::UpdateState});
    GameMode::OnGameModeStartChanging().Add({this, &AlertHintGroup::CloseRollout}); // an event may be over
    GameMode::OnGameModeChanged().Add({this, &AlertHintGroup::OnGameModeChanged});
    SaveData::AppData()->SignalFeatureVisited.Add({this, &AlertHintGroup::OnFeatureVisited});
    CloseRollout(); // open until now, so that its features could begin to listen
    UpdateState();
}

void AlertHintGroup::OnShow()
{
    AViewBehaviour::OnShow();
    UpdateState();
}

void AlertHintGroup::OnHideView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnHideView(parentView);
    CloseRollout();
}

void AlertHintGroup::ToggleRollout()
{
    if (!_rolloutObject)
        return;
    _rolloutObject->SetActive(!_rolloutObject->IsActiveSelf());
    if (_closingArea)
        _closingArea->Owner().SetActive(_rolloutObject->IsActiveSelf());
    if (_rolloutObject->IsActiveSelf())
        OnRolloutOpened();
}

void AlertHintGroup::CloseRollout()
{
    if (_rolloutObject)
        _rolloutObject->SetActive(false);
    if (_closingArea)
        _closingArea->Owner().SetActive(false);
}

bool AlertHintGroup::IsAnyMenuOpen()
{
    return *LastOpened && (*LastOpened)->_rolloutObject->IsActive();
}

void AlertHintGroup::CloseAnyMenu()
{
    if (*LastOpened)
        (*LastOpened)->CloseRollout();
}

void AlertHintGroup::OnRolloutOpened()
{
    LastOpened = this;
    for (const Ref<AAlertHint>& hint : _hints)
        hint->OnRolloutOpened();
    UpdateState();
}

// Some features exist only in the main mode. Their buttons listen to the same signal and may come later.
void AlertHintGroup::OnGameModeChanged()
{
    AGame::AddEOFCallback({this, &AlertHintGroup::UpdateState});
}

// The menu closes once it has led to a feature.
void AlertHintGroup::OnFeatureVisited()
{
    CloseRollout();
    UpdateState();
}

// ---- Badges -----------------------------------------------------------------------------------------

void AlertHintGroup::UpdateState()
{
    int number = 0;
    AAlertHint* newest = nullptr;
    for (const Ref<AAlertHint>& hint : _hints)
    {
        if (!hint->Owner().IsActiveSelf())
            continue;
        hint->UpdateState();
        const FeatureAlertState state = hint->EvaluateState();
        if (state == FeatureAlertState::ActiveUnseen)
            ++number;
        if (state == FeatureAlertState::New &&
            (!newest || hint->SortingPriority() < newest->SortingPriority()))
            newest = hint;
    }
    if (newest)
        ++number;
    const AAlertHint* recommended = newest ? newest : TryRecommendAlert();
    for (const Ref<AAlertHint>& hint : _hints)
        hint->SetVisualState(hint == newest, hint == recommended);
    DisplayHintNumber(newest != nullptr, number);
}

// The most recently visited feature among those that haven't been visited for a long time.
AAlertHint* AlertHintGroup::TryRecommendAlert() const
{
    AAlertHint* best = nullptr;
    for (const Ref<AAlertHint>& hint : _hints)
        if (hint->Owner().IsActiveSelf() &&
            TimerManager::Now() - hint->LastVisitTime() > _thresholdUnvisitedTimeToRecommend &&
            (!best || hint->LastVisitTime() > best->LastVisitTime()))
            best = hint;
    return best;
}

void AlertHintGroup::DisplayHintNumber(bool isNew, int number)
{
    if (_newHint)
        _newHint->TrySetActive(isNew && IsVisible());
    if (_numberHint)
        _numberHint->TrySetActive(IsVisible() && !isNew && number > 0);
    if (_numberText)
        _numberText->SetText(std::to_string(number));
}

void AlertHintStandalone::Describe(TypeBuilder<AlertHintStandalone>& type)
{
    type.Base<AViewBehaviour>().Field("hint", &AlertHintStandalone::_hint, Field::Main);
}

// ---- Events -----------------------------------------------------------------------------------------

void LiveOpsAlertHintConfig::Describe(TypeBuilder<LiveOpsAlertHintConfig>& type)
{
    type.Field("Limit", &LiveOpsAlertHintConfig::Limit).Field("Interval", &LiveOpsAlertHintConfig::Interval);
}

void LiveOpsAlertHintController::Describe(TypeBuilder<LiveOpsAlertHintController>& type)
{
    type.Base<AViewBehaviour>()
        .Field("hint", &LiveOpsAlertHintController::_hintObject)
        .Field("number", &LiveOpsAlertHintController::_numberText);
}

void LiveOpsAlertHintController::OnCreate()
{
    RemoteConfigFetcher::GetValueInto("live_ops_alert_config", this, &LiveOpsAlertHintController::_config);
    Deactivate();
    AViewBehaviour::OnCreate();
}

void LiveOpsAlertHintController::OnDestroy()
{
    Deactivate();
    AViewBehaviour::OnDestroy();
}

void LiveOpsAlertHintController::OnShow()
{
    AViewBehaviour::OnShow();
    if (Ref<AEventManager> events = AEventManager::Instance())
        Listen(events->SignalCurrentEventChanged, &LiveOpsAlertHintController::UpdateActiveState);
    Listen(GameMode::OnGameModeStartChanging(), &LiveOpsAlertHintController::Deactivate);
    Listen(GameMode::OnGameModeChanged(), &LiveOpsAlertHintController::UpdateActiveState);
    UpdateActiveState();
}

// It counts exactly while an event runs and the player is elsewhere.
void LiveOpsAlertHintController::UpdateActiveState()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<GameMode> mode = GameMode::Current();
    const bool shouldCountUp = events && events->CurrentEvent() && mode && mode->IsMainGameMode();
    if (shouldCountUp && !_isUpdating)
        Activate();
    else if (!shouldCountUp && _isUpdating)
        Deactivate();
}

void LiveOpsAlertHintController::Activate()
{
    _isUpdating = true;
    _runningRoutine = MergerGame::Instance()->Start(CountUp());
}

void LiveOpsAlertHintController::Deactivate()
{
    _runningRoutine.Stop();
    SetValue(0);
    _isUpdating = false;
}

Routine LiveOpsAlertHintController::CountUp()
{
    const Ref<LiveOpsAlertHintController> self = this;
    SetValue(0);
    for (int value = 1; value <= _config.Limit; ++value)
    {
        co_await RealSeconds(_config.Interval);
        if (!self)
            co_return;
        SetValue(value);
    }
}

void LiveOpsAlertHintController::SetValue(int value)
{
    _hintObject->SetActive(value > 0);
    _numberText->SetText(std::to_string(value));
}

} // namespace game
