#pragma once

#include "engine/ui/Button.h"
#include "framework/view/window/IWorksWhileClosed.h"
#include "game/economy_ui/shop/ShopTabs.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

class ShopController;

// The shop's window. It opens with the units. Its rows also give a unit whose video is reported late.
class ShopItemWindowController : public WindowControllerExtended, public velk::IWorksWhileClosed
{
public:
    static void Describe(TypeBuilder<ShopItemWindowController>& type);

    // True if units are bought elsewhere; quests then don't lead the player to the shop.
    static bool IsShopReplaced();

    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;
    void OnShow() override;

private:
    void OnCarsClicked() { SwitchTo(ShopItemType::Units); }
    void OnUpgradesClicked() { SwitchTo(ShopItemType::Upgrades); }
    void SwitchTo(ShopItemType tab);
    void MarkTab(ShopItemType tab);

    Ref<ShopController> _display;
    Ref<Button> _carsButton, _upgradesButton;
    Ref<SceneObject> _carsArrow, _upgradesArrow; // mark the chosen tab
    ShopContext _context;
};

} // namespace game
