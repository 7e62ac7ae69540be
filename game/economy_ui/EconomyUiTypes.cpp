#include "game/economy_ui/EconomyUiTypes.h"

#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/buying/ShopButton.h"
#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/economy_ui/buying/UnitPriceDisplay.h"
#include "game/economy_ui/buying/UnitPurchaseButton.h"
#include "game/economy_ui/buying/UnitPurchaseDisplay.h"
#include "game/economy_ui/shop/ShopController.h"
#include "game/economy_ui/shop/ShopItemWindowController.h"
#include "game/economy_ui/shop/ShopUnitEntryDisplay.h"
#include "game/economy_ui/shop/UpgradeEntryDisplay.h"
#include "game/economy_ui/shop/UpgradesWindowController.h"
#include "game/economy_ui/speedup/SpeedUpButton.h"
#include "game/economy_ui/speedup/SpeedUpWindowController.h"

namespace game
{

void RegisterEconomyUiTypes(engine::TypeRegistry& types)
{
    types.Module("game.economy_ui")
        .Add<UnitPriceDisplay, UnitPriceDisplayForDiamonds, UnitPurchaseButton, UnitPurchaseButtonForDiamonds,
             UnitPurchaseDisplay, UnitInstantBuyController, UnitInstantDiamondBuyController, MainButtons>()
        .Add<PurchaseWithDiamondsButton, ShopButton>()
        .Add<ShopItemWindowController, ShopController, DiscountDisplay, ShopUnitEntryDisplay,
             UpgradesWindowController, UpgradeEntryDisplay>()
        .Add<SpeedUpWindowController, SpeedUpDisplay, NitroDisplayController, SpeedUpButton,
             SpeedUpTimerDisplay>();
}

} // namespace game
