#include "game/shell/ads/OpenOfferWallButton.h"

#include "engine/services/Device.h"
#include "engine/services/INetwork.h"
#include "framework/core/AGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "services/ads/IAds.h"

namespace game
{

void OpenOfferWallButton::Describe(TypeBuilder<OpenOfferWallButton>& type)
{
    type.Base<ParentViewBehaviour>()
        .Field("button", &OpenOfferWallButton::_button)
        .Field("toggle", &OpenOfferWallButton::_toggleableBehaviour)
        .Field("placement", &OpenOfferWallButton::PlacementID);
}

void OpenOfferWallButton::OnShow()
{
    ParentViewBehaviour::OnShow();
    Ref<IAds> ads = AGame::Service<IAds>();
    Listen(ads->OnOfferWallLoadedChangeSignal, &OpenOfferWallButton::UpdateState);
    Listen(ads->OnOfferWallVisibleChangeSignal, &OpenOfferWallButton::OnVisibleChange);
    if (!_button)
        _button = Get<Button>();
    Listen(_button->OnClick, &OpenOfferWallButton::OnClick);
    UpdateState();
}

bool OpenOfferWallButton::IsVideoAndRewardReady() const
{
    Ref<IAds> ads = AGame::Service<IAds>();
    return ads->IsOfferWallReady() && !ads->IsRewardedVideoTurnedOff();
}

void OpenOfferWallButton::SetState(bool ready)
{
    _toggleableBehaviour->SetState(ready);
}

void OpenOfferWallButton::OnVisibleChange(bool visible)
{
    SignalOfferWallVisible.Dispatch(visible);
    UpdateState();
}

void OpenOfferWallButton::OnClick()
{
    if (!AGame::Service<IAds>()->ShowOfferWallIfReady(PlacementID))
        OnFailedToShowOfferWall();
    SetState(false);
}

void OpenOfferWallButton::OnFailedToShowOfferWall()
{
    HintMessagesManager::Refuse(Owner(), Device<INetwork>().IsReachable()
                                             ? HintMessagesManager::TryAgainLaterTerm()
                                             : HintMessagesManager::UnavailableOfflineTerm());
    SignalOfferWallAvailable.Dispatch();
    UpdateState();
}

void OfferWallActivator::Describe(TypeBuilder<OfferWallActivator>& type)
{
    type.Base<Component>().Field("toggle", &OfferWallActivator::_OfferWallActiveToggle);
}

void OfferWallActivator::OnCreate()
{
    Component::OnCreate();
    _OfferWallActiveToggle->SetState(IS_OFFERWALL_ACTIVE);
}

} // namespace game
