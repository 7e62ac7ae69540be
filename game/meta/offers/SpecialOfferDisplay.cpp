#include "game/meta/offers/SpecialOfferDisplay.h"

#include <cmath>

#include <fmt/format.h>

#include "framework/core/helpers/DateTimeHelper.h"
#include "game/meta/offers/SpecialOfferUnitDisplays.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

// ---- The content --------------------------------------------------------------------------------

void SpecialOfferRewardsDisplay::Describe(TypeBuilder<SpecialOfferRewardsDisplay>& type)
{
    using Self = SpecialOfferRewardsDisplay;
    type.Base<Component>()
        .Field("diamonds", &Self::_diamondsReward)
        .Field("diamondsAmount", &Self::_diamondsAmount)
        .Field("boxes", &Self::_goldenBoxesReward)
        .Field("boxesAmount", &Self::_goldenBoxesAmount)
        .Field("unit", &Self::_unitDisplaySwitcher)
        .Field("unitDisplay", &Self::_unitDisplayTemplate);
}

void SpecialOfferRewardsDisplay::DisplayReward(const SpecialOfferRewardPack& offer)
{
    _diamondsReward->SetActive(offer.Diamonds > 0);
    _diamondsAmount->SetText(fmt::format("x{:.0f}", std::trunc(offer.Diamonds)));
    _goldenBoxesReward->SetActive(offer.NumGoldenBoxes > 0);
    _goldenBoxesAmount->SetText(fmt::format("x{}", offer.NumGoldenBoxes));
    DisplayUnit(offer);
}

void SpecialOfferRewardsDisplay::DisplayUnit(const SpecialOfferRewardPack& offer)
{
    GameMode& mode = *GameMode::Current();
    const Ref<AGameModeSkin> skin = mode.GameModeSkin();
    const Ref<SceneObject>& themed = skin->SpecialOfferUnitDisplayTemplate;
    auto* display = _unitDisplaySwitcher->SetCurrentInstance<ASpecialOfferUnitDisplay>(
        themed ? themed : _unitDisplayTemplate);
    display->Display(mode, *skin->GetUnitSkinByLevel(offer.UnitLevel()), offer.PercentDiscount);
}

// ---- The offer ----------------------------------------------------------------------------------

void SpecialOfferDisplay::Describe(TypeBuilder<SpecialOfferDisplay>& type)
{
    using Self = SpecialOfferDisplay;
    type.Base<AViewBehaviour>()
        .Field("rewards", &Self::_rewardsDisplay)
        .Field("time", &Self::_timerDisplay)
        .Field("discount", &Self::_discountPercentageDisplay)
        .Field("accept", &Self::_acceptButton);
}

void SpecialOfferDisplay::SetOffer(const Ref<SpecialOfferRewardPack>& offer, SpecialOfferSource source)
{
    _currentOffer = offer;
    _source = source;
    _isAcceptInProgress = false;
    if (!offer)
        return;
    _rewardsDisplay->DisplayReward(*offer);
    if (_discountPercentageDisplay)
        _discountPercentageDisplay->SetText(fmt::format("-{}%", offer->PercentDiscount));
    _acceptButton->SetEnabled(true);
    _acceptButton->SetInteractable(true);
    SaveData::AppData()->RegisterSpecialOfferShown(offer->ID);
}

void SpecialOfferDisplay::EndOffer()
{
    _currentOffer = nullptr;
    _acceptButton->SetInteractable(false);
}

void SpecialOfferDisplay::OnShow()
{
    AViewBehaviour::OnShow();
    const Ref<TimerController> timer = SpecialOffersManager::SpecialOfferTimerRef();
    Listen(timer->SignalOnTimeChange(), &SpecialOfferDisplay::OnTimeChange);
    OnTimeChange(timer->GetRemainingTimeInSeconds());
    Listen(_acceptButton->OnClick, &SpecialOfferDisplay::OnAcceptClicked);
}

void SpecialOfferDisplay::OnTimeChange(double seconds)
{
    _timerDisplay->SetText(DateTimeHelper::TimeToStringHighest2(seconds, ""));
}

// Everything happens in one frame, so that the saves contain all of it or nothing.
void SpecialOfferDisplay::OnAcceptClicked()
{
    if (!_currentOffer || !SpecialOfferRewardPack::IsGameReady() ||
        HintMessagesManager::RefuseIfEventIsOver(_acceptButton->Owner())) // it waits in the main game
        return;
    const Ref<SpecialOfferRewardPack> offer = _currentOffer;
    EndOffer(); // prevents a second tap
    SpecialOffersManager& manager = *SpecialOffersManager::Instance();
    _isAcceptInProgress = true;
    manager.PauseTimer();
    offer->GrantContent();
    SaveData::AppData()->RegisterSpecialOfferBought(offer->ID);
    _isAcceptInProgress = false;
    manager.OnOfferAccepted(*offer, _source);
    ResultSignal.Dispatch(true);
}

} // namespace game
