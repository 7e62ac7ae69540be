#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/save/Saved.h"
#include "game/shell/mode/GameModeService.h"

namespace game
{

// The remote value "big_sale_config".
struct BigSaleConfig
{
    static void Describe(TypeBuilder<BigSaleConfig>& type);

    bool Enabled = false;
    int OfferedUnitCount = 4;
    int DiamondCost = 3;
    float CooldownSeconds = 180;
    float TriggerChance = 0.2f; // per purchase
    int MinUnitLevel = 8;       // the player must have discovered it
};

// Occasionally turns the purchase of one unit into an offer of several.
class BigSaleOfferManager : public GameModeService<BigSaleOfferManager>
{
public:
    static void Describe(TypeBuilder<BigSaleOfferManager>& type);

    bool IsEnabled() { return _configRemote.Value().Enabled; }
    bool IsBigSaleReady();
    // Returns true if its window has taken over the purchase.
    bool TryTriggerBigSale(int unitLevel);

private:
    Saved<DateTime>& LastBigSaleTriggerTime() const; // counts declined offers too
    void Settle(game::GameMode& mode, const CurrencyAmount& price, const WindowReturnData& answer);

    Ref<WindowDefinition> _bigSaleWindowDefinition;
    RemoteConfigField<BigSaleConfig> _configRemote{"big_sale_config", [] { return BigSaleConfig(); }};
};

} // namespace game
