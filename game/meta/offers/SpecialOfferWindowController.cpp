#include "game/meta/offers/SpecialOfferWindowController.h"

#include "game/meta/offers/SpecialOffersManager.h"
#include "game/model/save/SaveData.h"

namespace game
{

void SpecialOfferWindowController::Describe(TypeBuilder<SpecialOfferWindowController>& type)
{
    type.Base<WindowControllerExtended>()
        .Field("close", &SpecialOfferWindowController::_closeButton)
        .Field("display", &SpecialOfferWindowController::_specialOfferDisplay);
}

void SpecialOfferWindowController::OnCreate()
{
    WindowControllerExtended::OnCreate();
    _closeButton->OnClick.Add({this, &SpecialOfferWindowController::OnCloseClicked});
    _specialOfferDisplay->ResultSignal.Add({this, &SpecialOfferWindowController::Close});
    if (const Ref<TimerController> timer = SpecialOffersManager::SpecialOfferTimerRef())
        timer->SignalOnTimerStateChange().Add({this, &SpecialOfferWindowController::OnTimerStateChange});
}

void SpecialOfferWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    _source = SpecialOfferSource::Undefined;
    _currentOffer = nullptr;
    _isAnswered = false;
    const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance();
    const auto* offerContext = context.TryGet<SpecialOfferContext>();
    if (!offerContext)
    {
        if (manager && manager->IsOfferTimerRunning())
            manager->SpecialOfferTimerRef()->ExpireTimer();
        return;
    }
    _currentOffer = offerContext->RewardPack;
    _source = offerContext->Source;
    if (_currentOffer && !manager->IsOfferTimerRunning())
        manager->SpecialOfferTimerRef()->StartTimer(_currentOffer->DurationInSeconds(), _currentOffer->ID);
    _specialOfferDisplay->SetOffer(_currentOffer, _source);
}

void SpecialOfferWindowController::OnWindowReady()
{
    WindowControllerExtended::OnWindowReady();
    if (!SpecialOffersManager::Instance()->IsOfferTimerRunning())
        Close(false); // it ended meanwhile
}

void SpecialOfferWindowController::OnWindowClosed(bool onPreload)
{
    WindowControllerExtended::OnWindowClosed(onPreload);
    _isAnswered = true; // also if other code closed it
}

void SpecialOfferWindowController::OnTimerStateChange(TimerState newState)
{
    switch (newState)
    {
    case TimerState::Undefined:
    case TimerState::NotRunning:
    case TimerState::Running:
        return;
    case TimerState::Expired:
        if (!_specialOfferDisplay->IsAcceptInProgress())
            Close(false);
        return;
    }
    throw ArgumentOutOfRange("newState", std::to_string(int(newState)));
}

void SpecialOfferWindowController::Close(bool offerBought)
{
    // A window that is still opening can't be closed yet: trying to would use up its only answer.
    if (State() == WindowState::Opening || std::exchange(_isAnswered, true))
        return;
    _specialOfferDisplay->EndOffer();
    if (_currentOffer)
    {
        if (!offerBought && SpecialOfferRewardPack::IsGameReady())
            SpecialOffersManager::Instance()->ReportResult(*_currentOffer, _source, true);
        SaveData::AppData()->RegisterSpecialOfferShown(_currentOffer->ID);
    }
    CloseWindow(SpecialOfferWindowResult{offerBought});
}

} // namespace game
