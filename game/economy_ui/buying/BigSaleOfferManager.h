#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/save/Saved.h"
#include "game/shell/mode/GameModeService.h"

namespace game
{

// "big_sale_config"
struct BigSaleConfig
{
    static void Describe(TypeBuilder<BigSaleConfig>& type);

    bool Enabled = false;
    int OfferedUnitCount = 4;
    int DiamondCost = 3;
    float CooldownSeconds = 180;
    float TriggerChance = 0.2f; // of each purchase
    int MinUnitLevel = 8;       // that was ever discovered
};

// Now and then turns the purchase of one unit into the offer of several.
class BigSaleOfferManager : public GameModeService<BigSaleOfferManager>
{
public:
    static void Describe(TypeBuilder<BigSaleOfferManager>& type);

    bool IsEnabled() { return _configRemote.Value().Enabled; }
    bool IsBigSaleReady();
    // True: its window has taken over the purchase.
    bool TryTriggerBigSale(int unitLevel);

private:
    Saved<DateTime>& LastBigSaleTriggerTime() const; // whatever the player answered
    void Settle(game::GameMode& mode, const CurrencyAmount& price, const WindowReturnData& answer);

    Ref<WindowDefinition> _bigSaleWindowDefinition;
    RemoteConfigField<BigSaleConfig> _configRemote{"big_sale_config", []
                                                   {
                                                       return BigSaleConfig();
                                                   }};
};

} // namespace game
