#include "game/economy_ui/widgets/ShowOnlyWhenRewardedAdAvailable.h"

#include "framework/core/AGame.h"
#include "services/ads/IAds.h"

namespace game
{

void ShowOnlyWhenRewardedAdAvailable::OnCreate()
{
    Component::OnCreate();
    const Ref<IAds> ads = AGame::Service<IAds>();
    if (ads)
        ads->OnRewardedVideoAvailabilityChangeSignal.Add({this, &ShowOnlyWhenRewardedAdAvailable::Show});
    Show(ads && ads->IsRewardedVideoReady());
}

} // namespace game
