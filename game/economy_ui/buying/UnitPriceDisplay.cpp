#include "game/economy_ui/buying/UnitPriceDisplay.h"

#include <fmt/format.h>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/economy/Economy.h"
#include "game/shell/hud/UnitDisplay.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void UnitPriceDisplay::Describe(TypeBuilder<UnitPriceDisplay>& type)
{
    type.Base<Component>().Field("currencyDisplay", &UnitPriceDisplay::CurrencyDisplay, Field::Main);
}

CurrencyAmount UnitPriceDisplay::GetUnitPrice(int level, GameMode& mode) const
{
    return mode.Economy().GetUnitShopPrice(level);
}

CurrencyAmount UnitPriceDisplayForDiamonds::GetUnitPrice(int level, GameMode& mode) const
{
    return mode.Economy().GetUnitDiamondPrice(level);
}

void UnitPriceDisplay::UpdateDisplay(int level, GameMode& mode)
{
    Economy& economy = mode.Economy();
    const CurrencyAmount price = GetUnitPrice(level, mode);
    AText* text = CurrencyDisplay->TextField();

    const bool isForSale =
        price.ID != CurrencyID::Undefined || level < economy.LevelOfFirstItemLockedForBuy();
    if (isForSale || level > economy.CurrentLastUnitLevelDiscovered())
    {
        CurrencyDisplay->SetCurrency(price);
        text->SetEnabled(true);
        return;
    }
    // Discovered, but too new for the shop: it opens together with a higher level.
    const int opensAt = level + economy.SumOfLockedAndDiamondItems();
    CurrencyDisplay->SetCurrencyText(UnitLevelText(opensAt));
    if (Image* icon = CurrencyDisplay->CurrencyImage())
        icon->Owner().SetActive(false);
    text->SetEnabled(opensAt <= mode.Definition()->GetMaxUnitLevel());
}

} // namespace game
