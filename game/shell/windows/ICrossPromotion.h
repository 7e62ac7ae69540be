#pragma once

#include "game/Framework.h"

namespace game
{

class ICrossPromotion
{
public:
    virtual ~ICrossPromotion() = default;
    // Decides by itself whether there is something to show, and whether it is time.
    virtual void TryShowInsufficientFundsPopupCrossPromotion() = 0;
};

} // namespace game
