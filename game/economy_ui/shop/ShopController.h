#pragma once

#include "engine/ui/Text.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/economy_ui/shop/ShopTabs.h"

namespace game
{

class DiscountDisplay;
struct ShopContext;

// The shop's list: shows one tab at a time, and remembers how far the player scrolled among the units.
class ShopController : public AViewBehaviour, public IListSource
{
public:
    static void Describe(TypeBuilder<ShopController>& type);

    AShopTab& CurrentTab() const { return *_currentTab; }
    AShopTab& GetTabByType(ShopItemType type) const;

    void UpdateShop(const ShopContext& context, ShopItemType type);
    void RefreshShop();
    void SaveScrollerPos();

    void OnShow() override;
    void OnHide() override;

    int GetNumberOfCells(RecyclingList& list) override;
    float GetCellViewSize(RecyclingList& list, int dataIndex) override;
    ListCell* GetCellView(RecyclingList& list, int dataIndex) override;

private:
    Ref<RecyclingList> _scroller;
    Ref<DiscountDisplay> _discountDisplay;            // may be null
    Ref<SceneObject> _upgradesNumAffordableAlertHint; // may be null

    const Ref<AShopTab> _tabUnits = Make<ShopTabUnits>(), _tabUpgrades = Make<ShopTabUpgrades>();
    Ref<AShopTab> _currentTab = _tabUnits;
    bool _wasOpenedAtUnit = false; // by other code: that scroll position isn't saved
};

// How much cheaper the player's upgrades make units: "-10%".
class DiscountDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<DiscountDisplay>& type);

    void UpdateInfo();
    void OnShow() override;

private:
    Ref<SceneObject> _discountObject; // may be null
    Ref<AText> _discountText;         // may be null
};

} // namespace game
