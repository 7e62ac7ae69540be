#include "game/economy_ui/shop/ShopItemWindowController.h"

#include "engine/core/RunStatic.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/economy_ui/shop/ShopController.h"

namespace game
{
namespace
{

RunStatic<std::optional<bool>> ShopReplaced;

} // namespace

void ShopItemWindowController::Describe(TypeBuilder<ShopItemWindowController>& type)
{
    using Self = ShopItemWindowController;
    type.Base<WindowControllerExtended>()
        .Field("display", &Self::_display)
        .Field("carsButton", &Self::_carsButton)
        .Field("upgradesButton", &Self::_upgradesButton)
        .Field("carsArrow", &Self::_carsArrow)
        .Field("upgradesArrow", &Self::_upgradesArrow);
}

bool ShopItemWindowController::IsShopReplaced()
{
    if (!*ShopReplaced)
        RemoteConfigFetcher::GetValue("replace_shop", [](const RemoteConfigValue& value) {
            if (bool isReplaced; value.TryGetTypedValue(isReplaced))
                *ShopReplaced = isReplaced;
        });
    return ShopReplaced->value_or(true);
}

void ShopItemWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    const ShopContext* shop = context.TryGet<ShopContext>();
    _context = shop ? *shop : ShopContext();
    MarkTab(ShopItemType::Units);
    _display->UpdateShop(_context, ShopItemType::Units);
}

void ShopItemWindowController::OnWindowClosed(bool onPreload)
{
    MarkTab(ShopItemType::Units);
    WindowControllerExtended::OnWindowClosed(onPreload);
}

void ShopItemWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    if (_carsButton)
        Listen(_carsButton->OnClick, &ShopItemWindowController::OnCarsClicked);
    if (_upgradesButton)
        Listen(_upgradesButton->OnClick, &ShopItemWindowController::OnUpgradesClicked);
}

void ShopItemWindowController::SwitchTo(ShopItemType tab)
{
    if (_display->CurrentTab().Type() == tab)
        return;
    MarkTab(tab);
    _display->SaveScrollerPos();
    _display->UpdateShop(_context, tab);
}

void ShopItemWindowController::MarkTab(ShopItemType tab)
{
    _carsArrow->SetActive(tab == ShopItemType::Units);
    _upgradesArrow->SetActive(tab == ShopItemType::Upgrades);
}

} // namespace game
