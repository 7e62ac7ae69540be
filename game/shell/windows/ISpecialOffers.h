#pragma once

#include "game/Framework.h"

namespace game
{

class ISpecialOffers
{
public:
    virtual ~ISpecialOffers() = default;
    // Returns false if there is none to show now.
    virtual bool TryShowActiveOfferOrStartNew() = 0;
};

} // namespace game
