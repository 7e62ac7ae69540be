#include "game/economy_ui/shop/UpgradesWindowController.h"

#include "game/economy_ui/shop/ShopController.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

void UpgradesWindowController::Describe(TypeBuilder<UpgradesWindowController>& type)
{
    type.Base<WindowControllerExtended>().Field("display", &UpgradesWindowController::_display);
}

void UpgradesWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    const ShopContext* shop = context.TryGet<ShopContext>();
    _display->UpdateShop(shop ? *shop : ShopContext(), ShopItemType::Upgrades);
}

void UpgradesWindowController::RefreshWindow()
{
    _display->RefreshShop();
}

} // namespace game
