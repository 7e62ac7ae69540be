#pragma once

#include "game/meta/offers/SpecialOffersConfig.h"
#include "game/model/events/OfferEvents.h"

namespace game
{

// What the offer's window is opened with, and what it returns.
struct SpecialOfferContext
{
    SpecialOfferSource Source = SpecialOfferSource::Undefined;
    Ref<SpecialOfferRewardPack> RewardPack;
};

struct SpecialOfferWindowResult
{
    bool Bought = false;
};

} // namespace game
