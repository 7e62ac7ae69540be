#include "game/meta/MetaTypes.h"
#include "game/meta/offers/SpecialOfferButton.h"
#include "game/meta/offers/SpecialOfferSlot.h"
#include "game/meta/offers/SpecialOfferUnitDisplays.h"
#include "game/meta/offers/SpecialOfferWindowController.h"
#include "game/meta/offers/SpecialOffersManager.h"

namespace game
{

void RegisterOfferTypes(TypeRegistry& types)
{
    types.Add<SpecialOfferRewardPack, SpecialOffersManager, SpecialOfferDebugHelper>()
        .Add<ASpecialOfferEntry, SpecialOfferButton, SpecialOfferSlot>()
        .Add<SpecialOfferWindowController, SpecialOfferDisplay, SpecialOfferRewardsDisplay>()
        .Add<ASpecialOfferUnitDisplay, SpecialOfferUnitDisplay_FrontSprite,
             SpecialOfferUnitDisplay_UnitViewTemplate>();
}

} // namespace game
