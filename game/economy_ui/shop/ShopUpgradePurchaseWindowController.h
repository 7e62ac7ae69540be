#pragma once

#include "engine/ui/CanvasGroup.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/effects/time/TimeAnimatorEngine.h"
#include "game/economy_ui/shop/ShopUpgradeDisplays.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

struct ShopUpgradePurchaseWindowContext
{
    Ref<game::ShopUpgradeDefinition> ShopUpgradeDefinition;
    int CurrentLevel = 0;
    int NextLevel() const { return CurrentLevel + 1; }
};

// Sells the next level of one upgrade. It closes with true if the level was bought.
class ShopUpgradePurchaseWindowController
    : public WindowControllerExtendedOf<ShopUpgradePurchaseWindowContext>
{
public:
    static void Describe(TypeBuilder<ShopUpgradePurchaseWindowController>& type);

    // True if buying takes a video in addition to the price.
    static bool IsShopUpgradesCostVideos();

    using WindowControllerExtendedOf<ShopUpgradePurchaseWindowContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const ShopUpgradePurchaseWindowContext& context) override;
    void OnShow() override;

private:
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void UpdateAffordability();
    void OnVideoWatched();

    Ref<ShopUpgradeDisplayRoot> UpgradeDisplayRoot;
    Ref<CurrencyDisplay> PriceDisplay;
    Ref<game::VideoButton> VideoButton;
    Ref<CanvasGroup> VideoButtonCanvasGroup;          // may be null
    Ref<TimeAnimatorEngine> VideoButtonShineAnimator; // may be null
    Color AffordablePriceColor, UnaffordablePriceColor;

    CurrencyAmount _upgradeCost;
    std::optional<bool> _isAffordable;
};

} // namespace game
