#include "game/economy_ui/construction/NextSlotPlaceholderVisual.h"

#include <cmath>

#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/core/scene/CanvasGroupExtensions.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/slots/SlotConstructionConfig.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float FadeDuration = 2;      // seconds
constexpr double FreeSkipSeconds = 30; // the last seconds can be skipped without a video
constexpr float PadderTweenDuration = 0.5f;

int SlotCountOf(GameMode& mode)
{
    return int(mode.SlotManager()->Slots().size());
}

const SlotConstructionLevel& LevelOf(GameMode& mode)
{
    return SlotConstructionConfig::Remote().GetSlotConstructionLevel(SlotCountOf(mode) -
                                                                     mode.Economy().StartingMergeSlots());
}

} // namespace

SlotConstructionState DetermineCurrentState(GameMode& mode)
{
    const TimerController* timer = mode.SlotManager()->SlotConstructionTimer();
    if (timer && timer->State() == TimerState::Running)
        return SlotConstructionState::SlotConstructionInProgress;
    if (timer && timer->State() == TimerState::Expired)
        return SlotConstructionState::SlotConstructionCompleted;
    const int slots = SlotCountOf(mode);
    if (slots < mode.Economy().AvailableMergeSlots())
    {
        const SlotConstructionLevel& level = LevelOf(mode);
        return level.Cost() <= 0 && level.ConstructionDurationSeconds <= 0
                   ? SlotConstructionState::SlotConstructionCompleted
                   : SlotConstructionState::NewSlotAvailable;
    }
    return slots < mode.Economy().MaxMergeSlots() ? SlotConstructionState::HasAllCurrentlyAvailableSlots
                                                  : SlotConstructionState::HasAllSlotsUnlocked;
}

// ---- Appearing and disappearing -----------------------------------------------------------------

void NextSlotPlaceholderActivationAsSpecialSlot::SetActive(NextSlotPlaceholderVisual& visual, bool registered,
                                                           bool animatePosition)
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->SlotManager())
        return;
    if (registered)
        mode->SlotManager()->RegisterSpecialSlot(visual, animatePosition);
    else
        mode->SlotManager()->UnregisterSpecialSlot(visual);
}

void NextSlotPlaceholderActivationSimpleFade::SetActive(NextSlotPlaceholderVisual& visual, bool registered,
                                                        bool)
{
    if (Ref<GameMode> mode = GameMode::Current(); mode && mode->SlotManager())
    {
        visual.Owner().SetParent(&mode->SlotManager()->Owner(), false);
        visual.Owner().SetAsLastSibling();
    }
    visual.FadeVisible(registered);
}

void NextSlotPlaceholderVisual::SetRegistered(bool registered, bool animatePosition)
{
    if (_activationStrategy)
        _activationStrategy->SetActive(*this, registered, animatePosition);
}

void NextSlotPlaceholderVisual::SetVisible(bool visible)
{
    Tween::KillOf(_canvasGroup.Get());
    velk::SetVisible(*_canvasGroup, visible);
}

Tween NextSlotPlaceholderVisual::FadeVisible(bool visible)
{
    Tween::KillOf(_canvasGroup.Get());
    return DOVisible(*_canvasGroup, visible, FadeDuration, Ease::InOutCubic);
}

// ---- State --------------------------------------------------------------------------------------

void NextSlotPlaceholderVisual::Describe(TypeBuilder<NextSlotPlaceholderVisual>& type)
{
    using Self = NextSlotPlaceholderVisual;
    type.Base<AAutoGameModeBehaviour>()
        .Implements<ISpecialSlot>()
        .Field("activation", &Self::_activationStrategy)
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("locked", &Self::_locked)
        .Field("available", &Self::_available)
        .Field("inProgress", &Self::_inProgress)
        .Field("completed", &Self::_completed)
        .Field("unlockLevel", &Self::_unlockLevel)
        .Field("start", &Self::_buttonStartConstruction)
        .Field("finish", &Self::_buttonFinishConstruction)
        .Field("speedUp", &Self::_buttonSpeedUp)
        .Field("duration", &Self::_durationLabel)
        .Field("price", &Self::_priceDisplay)
        .Field("countdown", &Self::_countdown)
        .Field("removeTime", &Self::_removeTimeLabel)
        .Field("removeTimeTerm", &Self::_removeTimeLabelLocalize)
        .Field("videoIcon", &Self::_videoIcon)
        .Field("affordable", &Self::_affordableState)
        .Field("unaffordable", &Self::_unaffordableState);
}

float NextSlotPlaceholderVisual::TimeSkipPerAd()
{
    return SlotConstructionConfig::Remote().SkipSecPerAd;
}

int NextSlotPlaceholderVisual::CurrentSlotLevel()
{
    Ref<game::GameMode> mode = game::GameMode::Current();
    return mode && mode->SlotManager() ? SlotCountOf(*mode) - mode->Economy().StartingMergeSlots() : -1;
}

bool NextSlotPlaceholderVisual::TryGetButtonTransform(Ref<SceneObject>& button) const
{
    if (_currentState == SlotConstructionState::SlotConstructionCompleted)
        button = &_buttonFinishConstruction->Owner();
    else if (_currentState == SlotConstructionState::NewSlotAvailable)
        button = &_buttonStartConstruction->Owner();
    else if (_currentState == SlotConstructionState::SlotConstructionInProgress)
        button = &_buttonSpeedUp->Owner();
    else
        return false;
    return true;
}

void NextSlotPlaceholderVisual::ShowUnlockLevel(int level)
{
    _unlockLevel->SetParameterValue("PARAM1", std::to_string(level));
}

void NextSlotPlaceholderVisual::OnGameModeLinked()
{
    ListenInMode(_buttonStartConstruction->OnClick, &NextSlotPlaceholderVisual::StartConstruction);
    ListenInMode(_buttonFinishConstruction->OnClick, &NextSlotPlaceholderVisual::FinishConstruction);
    ListenInMode(_buttonSpeedUp->SignalVideoWatched, &NextSlotPlaceholderVisual::OnSpeedUp);
    ListenInMode(GameMode->Economy().SignalOnPlayerLevelChanged, &NextSlotPlaceholderVisual::RefreshState);
    _timer = GameMode->SlotManager() ? GameMode->SlotManager()->SlotConstructionTimer() : nullptr;
    if (_timer)
    {
        ListenInMode(_timer->SignalOnTimerStateChange(), &NextSlotPlaceholderVisual::RefreshState);
        ListenInMode(_timer->SignalOnTimeChange(), &NextSlotPlaceholderVisual::OnTimeChanged);
    }
    if (Ref<Currency> wallet = Currency::Instance())
        ListenInMode(wallet->SignalOnCurrencyChange, &NextSlotPlaceholderVisual::RefreshAffordability);
    if (_countdown)
        _countdown->SetTimerController(Ref<ITimerController>(_timer));
    RefreshState();
}

void NextSlotPlaceholderVisual::OnGameModeWillUnlink()
{
    _timer = nullptr;
}

void NextSlotPlaceholderVisual::RefreshState()
{
    if (!GameMode || !GameMode->SlotManager() || !SlotConstructionConfig::Remote().Enabled)
        return;
    using State = SlotConstructionState;
    _currentState = DetermineCurrentState(*GameMode);
    _locked->SetActive(_currentState == State::HasAllCurrentlyAvailableSlots);
    _available->SetActive(_currentState == State::NewSlotAvailable);
    _inProgress->SetActive(_currentState == State::SlotConstructionInProgress);
    _completed->SetActive(_currentState == State::SlotConstructionCompleted);

    ShowPrice(LevelOf(*GameMode));
    ShowSkip(_timer ? _timer->GetRemainingTimeInSeconds() : -1);
    RefreshAffordability();
}

void NextSlotPlaceholderVisual::ShowSkip(double remainingSeconds)
{
    const bool isFree = remainingSeconds <= FreeSkipSeconds;
    _videoIcon->SetActive(!isFree);
    _buttonSpeedUp->SetBypassed(isFree);

    const bool isOneVideoEnough = remainingSeconds <= double(TimeSkipPerAd()) + 1;
    if (_removeTimeLabelLocalize)
    {
        const bool wasOneVideoEnough = _removeTimeLabelLocalize->IsEnabled();
        _removeTimeLabelLocalize->SetEnabled(isOneVideoEnough);
        if (isOneVideoEnough && !wasOneVideoEnough)
            _removeTimeLabelLocalize->OnLocalize();
    }
    if (!isOneVideoEnough)
        _removeTimeLabel->SetText("-" +
                                  DateTimeHelper::TimeToStringRelevantValues(double(TimeSkipPerAd()), " "));
}

void NextSlotPlaceholderVisual::ShowPrice(const SlotConstructionLevel& level)
{
    _price = {GameMode->PrimaryCurrency(), level.Cost()};
    _duration = double(level.ConstructionDurationSeconds);
    _durationLabel->SetText(_duration > 0 ? DateTimeHelper::TimeToStringRelevantValues(_duration, " ") : "");
    if (_price.Value <= 0)
        _priceDisplay->SetPriceToFree();
    else
        _priceDisplay->SetCurrency(_price);
}

void NextSlotPlaceholderVisual::OnTimeChanged(double remainingSeconds)
{
    if (_currentState == SlotConstructionState::SlotConstructionInProgress &&
        std::exchange(_lastSecond, int(remainingSeconds)) != int(remainingSeconds))
        RefreshState();
}

void NextSlotPlaceholderVisual::RefreshAffordability()
{
    if (_currentState != SlotConstructionState::NewSlotAvailable)
        return;
    _isAffordable = _price.ID == CurrencyID::Undefined || _price.Value <= 0 ||
                    Currency::Instance()->HasEnoughCurrency(_price);
    if (const Ref<StatePresetBehaviour>& preset = _isAffordable ? _affordableState : _unaffordableState)
        preset->Apply();
}

// ---- Building -----------------------------------------------------------------------------------

void NextSlotPlaceholderVisual::StartConstruction()
{
    if (_currentState != SlotConstructionState::NewSlotAvailable || !_timer)
        return;
    if (_price.ID != CurrencyID::Undefined && _price.Value > 0)
    {
        if (!Currency::Instance()->HasEnoughCurrency(_price))
            return;
        Currency::Instance()->SpendCurrency(_price, true);
    }
    SoundModel::Play(&SoundModel::StartConstruction);
    _timer->StartTimer(_duration);
}

void NextSlotPlaceholderVisual::OnSpeedUp()
{
    const bool wasFree = _buttonSpeedUp->IsBypassed();
    if (_timer)
        _timer->RemoveTime(double(TimeSkipPerAd()));
    if (wasFree &&
        RemoteConfigFetcher::GetValueImmediately("slot_construction_auto_finish_on_skip").Or(false))
        FinishConstruction();
}

// A second tap must not build a second slot.
void NextSlotPlaceholderVisual::FinishConstruction()
{
    if (!GameMode || (_currentState != SlotConstructionState::SlotConstructionCompleted &&
                      _currentState != SlotConstructionState::SlotConstructionInProgress))
        return;
    if (_timer)
        _timer->RemoveExpiredTimer();
    GameMode->SlotManager()->AddSlotController(true);
    RefreshState();
}

// ---- Room next to the board ---------------------------------------------------------------------

void NextSlotPlaceholderPadder::Describe(TypeBuilder<NextSlotPlaceholderPadder>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("element", &NextSlotPlaceholderPadder::_element)
        .Field("width", &NextSlotPlaceholderPadder::_width);
}

void NextSlotPlaceholderPadder::OnGameModeLinked()
{
    if (GameMode->SlotManager())
        ListenInMode(GameMode->SlotManager()->SignalOnSlotCountChanged,
                     &NextSlotPlaceholderPadder::OnSlotCountChanged);
    Refresh(false);
}

void NextSlotPlaceholderPadder::Refresh(bool animate)
{
    if (!GameMode || !GameMode->SlotManager() || !SlotConstructionConfig::Remote().Enabled)
        return;
    const SlotConstructionState state = DetermineCurrentState(*GameMode);
    if (_currentState == state)
        return;
    _currentState = state;
    const float width = state == SlotConstructionState::HasAllSlotsUnlocked ? 0 : _width;
    Tween::KillOf(_element.Get());
    LayoutElement* element = _element;
    auto setWidth = [element](float value) { element->SetMin({value, element->Min().y}); };
    if (animate)
        Tween::To([element] { return element->Min().x; }, setWidth, width, PadderTweenDuration)
            .Ease(Ease::InOutQuad)
            .Target(element);
    else
        setWidth(width);
}

} // namespace game
