#include "game/economy_ui/shop/ShopController.h"

#include <cmath>

#include <fmt/format.h>

#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

constexpr int RowsAboveBestUnit = 2;

} // namespace

void ShopController::Describe(TypeBuilder<ShopController>& type)
{
    using Self = ShopController;
    type.Base<AViewBehaviour>()
        .Field("scroller", &Self::_scroller)
        .Field("discount", &Self::_discountDisplay)
        .Field("affordableUpgrades", &Self::_upgradesNumAffordableAlertHint);
}

AShopTab& ShopController::GetTabByType(ShopItemType type) const
{
    for (const Ref<AShopTab>& tab : {_tabUnits, _tabUpgrades})
        if (tab->Type() == type)
            return *tab;
    throw ArgumentError(fmt::format("unknown tab type '{}'", int(type)));
}

void ShopController::UpdateShop(const ShopContext& context, ShopItemType type)
{
    const Ref<GameMode> mode = context.GameMode ? context.GameMode : GameMode::Current();
    const bool isUnits = type == ShopItemType::Units;

    _currentTab = &GetTabByType(type);
    _currentTab->SetGameMode(*mode);
    _scroller->SetSource(this);
    const Economy& economy = GameMode::Current()->Economy();
    const float lastPosition = isUnits ? economy.LastShopScrollerPos() : 0.f;
    _scroller->ReloadData(lastPosition);
    _wasOpenedAtUnit = isUnits && context.UnitLevel > 0;
    if (_wasOpenedAtUnit)
        _scroller->JumpTo(context.UnitLevel - 1);
    else if (isUnits && lastPosition < 0) // the first visit starts at the best unit that coins can buy
        _scroller->JumpTo(std::max(0, economy.LevelOfFirstItemForDiamonds() - 1 - RowsAboveBestUnit));
    if (_upgradesNumAffordableAlertHint)
        _upgradesNumAffordableAlertHint->SetActive(isUnits);
}

void ShopController::RefreshShop()
{
    SaveScrollerPos();
    if (_discountDisplay)
        _discountDisplay->UpdateInfo();
    _scroller->RefreshCells();
}

void ShopController::SaveScrollerPos()
{
    Ref<GameMode> mode = GameMode::Current();
    if (mode && _currentTab->Type() == ShopItemType::Units && !_wasOpenedAtUnit)
        mode->Economy().SetLastShopScrollerPos(_scroller->NormalizedScrollPosition());
}

void ShopController::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(MergerGame::Events<EventRefreshUpgrades>(), &ShopController::RefreshShop);
    _scroller->RefreshCells(); // an upgrade may have become ready behind another window
}

void ShopController::OnHide()
{
    SaveScrollerPos();
    AViewBehaviour::OnHide();
}

// ---- For the list -------------------------------------------------------------------------------

int ShopController::GetNumberOfCells(RecyclingList&)
{
    return _currentTab->EntryCount();
}

float ShopController::GetCellViewSize(RecyclingList&, int)
{
    return _currentTab->EntryHeight();
}

ListCell* ShopController::GetCellView(RecyclingList& list, int dataIndex)
{
    ListCell* cell = list.GetCell(_currentTab->Template());
    cell->Owner().SetName(std::to_string(dataIndex + 1)); // to recognise the row in the object tree
    if (auto* entry = dynamic_cast<IShopEntryDisplay*>(cell))
        entry->LinkData(*_currentTab->GetData(dataIndex));
    return cell;
}

// ---- Discount -----------------------------------------------------------------------------------

void DiscountDisplay::Describe(TypeBuilder<DiscountDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("object", &DiscountDisplay::_discountObject)
        .Field("text", &DiscountDisplay::_discountText);
}

void DiscountDisplay::OnShow()
{
    AViewBehaviour::OnShow();
    UpdateInfo();
}

void DiscountDisplay::UpdateInfo()
{
    const float discount =
        GameMode::Current()->Economy().GetShopUpgradeValueAtCurrentLevel(UpgradeType::Discount);
    const int percentage = int(std::lround(100 * discount));
    if (_discountObject)
        _discountObject->SetActive(percentage > 0);
    if (_discountText)
        _discountText->SetText(fmt::format("-{}%", percentage));
}

} // namespace game
