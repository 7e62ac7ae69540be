#include "game/meta/offers/ASpecialOfferEntry.h"

#include "framework/core/helpers/DateTimeHelper.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void ASpecialOfferEntry::Describe(TypeBuilder<ASpecialOfferEntry>& type)
{
    type.Base<ParentViewBehaviour>()
        .Field("button", &ASpecialOfferEntry::_offerButton)
        .Field("time", &ASpecialOfferEntry::_timeText);
}

bool ASpecialOfferEntry::IsOfferRunning()
{
    const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance();
    // The timer also runs while its offer isn't known.
    return manager && manager->IsOfferTimerRunning() && manager->GetActiveOffer();
}

bool ASpecialOfferEntry::IsMainMode()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsMainGameMode();
}

// ---- While the screen is open: appearing and disappearing ---------------------------------------

void ASpecialOfferEntry::OnShowView(BaseParentViewBehaviour* parentView)
{
    ParentViewBehaviour::OnShowView(parentView);
    _isModeChanging = false;
    UpdateShowState(false);
    if (const Ref<TimerController> timer = SpecialOffersManager::SpecialOfferTimerRef())
        ListenUntilHideView(timer->SignalOnTimerStateChange(), &ASpecialOfferEntry::OnTimerStateChange);
    ListenUntilHideView(GameMode::OnGameModeStartChanging(), &ASpecialOfferEntry::OnModeStartsChanging);
    ListenUntilHideView(GameMode::OnGameModeChanged(), &ASpecialOfferEntry::OnModeChanged);
}

void ASpecialOfferEntry::UpdateShowState(bool animate)
{
    SetPresent(!_isModeChanging && IsOfferRunning() && IsMainMode(), animate);
}

// The offer's window closes during the change, which would make the entry appear again.
void ASpecialOfferEntry::OnModeStartsChanging(GameModeDefinition*)
{
    _isModeChanging = true;
    SetPresent(false, false);
}

void ASpecialOfferEntry::OnModeChanged()
{
    _isModeChanging = false;
    UpdateShowState(false);
}

void ASpecialOfferEntry::OnTimerStateChange(TimerState newState)
{
    switch (newState)
    {
    case TimerState::Running:
        UpdateShowState(true);
        return;
    case TimerState::Undefined:
    case TimerState::NotRunning:
    case TimerState::Expired:
        if (!_buttonClicked)
            SetPresent(false, true);
        return;
    }
    throw ArgumentOutOfRange("newState", std::to_string(int(newState)));
}

// ---- While the entry is visible -----------------------------------------------------------------

void ASpecialOfferEntry::OnShow()
{
    ParentViewBehaviour::OnShow();
    _buttonClicked = false;
    if (const Ref<TimerController> timer = SpecialOffersManager::SpecialOfferTimerRef())
    {
        Listen(timer->SignalOnTimeChange(), &ASpecialOfferEntry::OnTimeChange);
        OnTimeChange(timer->GetRemainingTimeInSeconds());
    }
    Listen(_offerButton->OnClick, &ASpecialOfferEntry::OnClicked);
}

// The screen stays open behind the window, so `OnShow` isn't called to reset the tap.
void ASpecialOfferEntry::OnWindowClosed(std::optional<SpecialOfferWindowResult>)
{
    _buttonClicked = false;
    UpdateShowState(true);
}

void ASpecialOfferEntry::OnTimeChange(double seconds)
{
    if (_timeText)
        _timeText->SetText(DateTimeHelper::TimeToStringHighest2(seconds, ""));
}

void ASpecialOfferEntry::OnClicked()
{
    const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance();
    const Ref<SpecialOfferRewardPack> offer = manager ? manager->GetActiveOffer() : nullptr;
    if (!offer || std::exchange(_buttonClicked, true))
        return;
    SpecialOffersManager::OpenSpecialOfferWindow(Source(), offer,
                                                 {this, &ASpecialOfferEntry::OnWindowClosed});
}

} // namespace game
