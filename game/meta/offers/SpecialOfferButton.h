#pragma once

#include "game/meta/offers/ASpecialOfferEntry.h"

namespace game
{

// The running offer beside the other features' buttons.
class SpecialOfferButton : public ASpecialOfferEntry
{
protected:
    void SetPresent(bool present, bool) override { Owner().SetActive(present); }
    SpecialOfferSource Source() const override { return SpecialOfferSource::IconOnRight; }
    void OnClicked() override;
};

} // namespace game
