#include "game/economy_ui/buying/UnitPriceDisplay.h"

#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "game/model/economy/Economy.h"
#include "game/shell/hud/UnitDisplay.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/GameModeSkinIDs.h"

namespace game
{

void UnitPriceDisplay::Describe(TypeBuilder<UnitPriceDisplay>& type)
{
    type.Base<Component>()
        .Field("currencyDisplay", &UnitPriceDisplay::CurrencyDisplay, Field::Main)
        .Field("opensAtTag", &UnitPriceDisplay::OpensAtTag)
        .Field("opensAtLevel", &UnitPriceDisplay::OpensAtLevel)
        .Field("neverForSale", &UnitPriceDisplay::NeverForSale);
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

    if (OpensAtTag)
        OpensAtTag->Owner().SetActive(false);
    if (NeverForSale)
        NeverForSale->SetActive(false);
    _opensAt = 0;
    const bool isForSale =
        price.ID != CurrencyID::Undefined || level < economy.LevelOfFirstItemLockedForBuy();
    if (isForSale || level > economy.CurrentLastUnitLevelDiscovered())
    {
        CurrencyDisplay->SetCurrency(price.ID, LargeCurrencyFormatter::RoundUp(price.Value));
        text->SetEnabled(true);
        return;
    }
    // Discovered, but too new for the shop: it goes on sale when a higher level is discovered. Some of the
    // last ones never cost coins, only diamonds.
    const int last = mode.Definition()->GetMaxUnitLevel();
    int opensAt = level + economy.SumOfLockedAndDiamondItems();
    if (opensAt > last)
        opensAt = level + economy.GetMainEconomyDefinition().NumberOfUnitsLockedForBuy;
    const bool isReachable = opensAt <= last;
    _opensAt = isReachable ? opensAt : 0;
    CurrencyDisplay->SetCurrencyText(UnitLevelText(opensAt));
    if (OpensAtTag)
    {
        OpensAtTag->Owner().SetActive(isReachable);
        OpensAtTag->SetSprite(GameModeSkinIDs::LevelTagOf(opensAt));
        OpensAtLevel->SetText(std::to_string(opensAt));
    }
    if (NeverForSale)
        NeverForSale->SetActive(!isReachable);
    if (Image* icon = CurrencyDisplay->CurrencyImage())
        icon->Owner().SetActive(false);
    text->SetEnabled(isReachable && !OpensAtTag);
}

std::string UnitPriceDisplay::NotForSaleReason() const
{
    if (_opensAt == 0)
        return Localization::Translate("hint_only_merged");
    return Localization::Substitute(Localization::Translate("hint_for_sale_from"),
                                    [this](const std::string&) { return std::to_string(_opensAt); });
}

} // namespace game
