#include "game/economy_ui/video/MysteryBoxButton.h"

#include "framework/core/AGame.h"
#include "services/ads/IAds.h"

namespace game
{

void MysteryBoxButton::OnShow()
{
    AHighlightButton::OnShow();
    if (const Ref<IAds> ads = AGame::Service<IAds>())
    {
        Listen(ads->OnRewardedVideoAvailabilityChangeSignal, &MysteryBoxButton::SetHighlight);
        SetHighlight(ads->IsRewardedVideoReady());
    }
}

} // namespace game
