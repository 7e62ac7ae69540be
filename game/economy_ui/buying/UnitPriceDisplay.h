#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/Framework.h"

namespace game
{

class GameMode;

// Shows what a unit level costs, or the level at which it will be for sale: "Lv. 7", or just 7 on that
// level's tag.
class UnitPriceDisplay : public Component
{
public:
    static void Describe(TypeBuilder<UnitPriceDisplay>& type);

    Ref<velk::CurrencyDisplay> CurrencyDisplay;
    Ref<Image> OpensAtTag; // all three may be null
    Ref<AText> OpensAtLevel;
    Ref<SceneObject> NeverForSale; // shown for the last levels, which are never sold

    void UpdateDisplay(int level, GameMode& mode);
    std::string NotForSaleReason() const; // text for the player
    virtual CurrencyAmount GetUnitPrice(int level, GameMode& mode) const;

private:
    int _opensAt = 0; // the level that puts it on sale; 0 if it can only be merged
};

class UnitPriceDisplayForDiamonds : public UnitPriceDisplay
{
public:
    CurrencyAmount GetUnitPrice(int level, GameMode& mode) const override;
};

} // namespace game
