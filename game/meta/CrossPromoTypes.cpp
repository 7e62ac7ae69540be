#include "game/meta/MetaTypes.h"
#include "game/meta/crosspromo/ClaimCrossPromoWindowController.h"
#include "game/meta/crosspromo/CrossPromoAds.h"
#include "game/meta/crosspromo/CrossPromoButton.h"
#include "game/meta/crosspromo/CrossPromoButtonController.h"
#include "game/meta/crosspromo/CrossPromoQueriesGlobalData.h"
#include "game/meta/crosspromo/CrossPromoVidController.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/meta/crosspromo/DownloadEventFullGameVersionWindowController.h"
#include "game/meta/crosspromo/EventFullGameCrossPromoController.h"
#include "game/meta/crosspromo/InjectedCrossPromoWindowController.h"

namespace game
{

void RegisterCrossPromoTypes(TypeRegistry& types)
{
    types
        .Add<CrossPromotionManager, CrossPromoQueriesGlobalData, CrossPromoAds, CrossPromoPopupAds,
             CrossPromoInterstitialAds>()
        .Add<CrossPromoButton, CrossPromoButtonController, CrossPromoVidView, CrossPromoVidController,
             ShopCrossPromoVidController, EventFullGameCrossPromoController>()
        .Add<SimulatedAdCountdownCloseButton, InjectedCrossPromoWindowController,
             ClaimCrossPromoWindowController, DownloadEventFullGameVersionWindowController>();
}

} // namespace game
