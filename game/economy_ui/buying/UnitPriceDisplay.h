#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/Framework.h"

namespace game
{

class GameMode;

// What a unit level costs, or the level at which it will be for sale: "Lv. 7", or only 7 on the tag of such a
// unit.
class UnitPriceDisplay : public Component
{
public:
    static void Describe(TypeBuilder<UnitPriceDisplay>& type);

    Ref<velk::CurrencyDisplay> CurrencyDisplay;
    Ref<Image> OpensAtTag; // all three may be none
    Ref<AText> OpensAtLevel;
    Ref<SceneObject> NeverForSale; // says so of the last levels

    void UpdateDisplay(int level, GameMode& mode);
    std::string WhyNotForSale() const; // for the player
    virtual CurrencyAmount GetUnitPrice(int level, GameMode& mode) const;

private:
    int _opensAt = 0; // the level that brings it into the shop; 0: only merging brings it
};

class UnitPriceDisplayForDiamonds : public UnitPriceDisplay
{
public:
    CurrencyAmount GetUnitPrice(int level, GameMode& mode) const override;
};

} // namespace game
