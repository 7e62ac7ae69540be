#pragma once

#include "game/meta/offers/ASpecialOfferEntry.h"

namespace game
{

// Shows the running offer next to the other features' buttons.
class SpecialOfferButton : public ASpecialOfferEntry
{
protected:
    void SetPresent(bool present, bool) override { Owner().SetActive(present); }
    SpecialOfferSource Source() const override { return SpecialOfferSource::IconOnRight; }
    void OnClicked() override;
};

} // namespace game
