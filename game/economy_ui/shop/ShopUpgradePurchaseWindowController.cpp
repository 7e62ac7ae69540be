#include "game/economy_ui/shop/ShopUpgradePurchaseWindowController.h"

#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

constexpr float UnaffordableAlpha = 0.5f;

} // namespace

void ShopUpgradePurchaseWindowController::Describe(TypeBuilder<ShopUpgradePurchaseWindowController>& type)
{
    using Self = ShopUpgradePurchaseWindowController;
    type.Base<WindowControllerExtended>()
        .Field("upgrade", &Self::UpgradeDisplayRoot)
        .Field("price", &Self::PriceDisplay)
        .Field("video", &Self::VideoButton)
        .Field("videoGroup", &Self::VideoButtonCanvasGroup)
        .Field("shine", &Self::VideoButtonShineAnimator)
        .Field("affordable", &Self::AffordablePriceColor)
        .Field("unaffordable", &Self::UnaffordablePriceColor);
}

bool ShopUpgradePurchaseWindowController::IsShopUpgradesCostVideos()
{
    return RemoteConfigFetcher::GetValueImmediately("shopupgrades_cost_ads").Or(true);
}

void ShopUpgradePurchaseWindowController::PrepareToOpenWindow(const ShopUpgradePurchaseWindowContext& context)
{
    const UpgradeType type = context.ShopUpgradeDefinition->Type;
    UpgradeDisplayRoot->LinkData(context.ShopUpgradeDefinition);
    _upgradeCost = GameMode::Current()->Economy().GetShopUpgradePrice(type, context.NextLevel());
    PriceDisplay->SetCurrency(_upgradeCost);
    VideoButton->LocationID = "BuyUpgrade" + EnumName(type);
    VideoButton->SetBypassed(!IsShopUpgradesCostVideos());
    _isAffordable.reset();
    UpdateAffordability();
}

void ShopUpgradePurchaseWindowController::OnShow()
{
    WindowControllerExtendedOf<ShopUpgradePurchaseWindowContext>::OnShow();
    Listen(VideoButton->SignalVideoWatched, &ShopUpgradePurchaseWindowController::OnVideoWatched);
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &ShopUpgradePurchaseWindowController::OnCurrencyChanged);
}

void ShopUpgradePurchaseWindowController::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (currency == _upgradeCost.ID)
        UpdateAffordability();
}

void ShopUpgradePurchaseWindowController::UpdateAffordability()
{
    const bool isAffordable = Currency::Instance()->HasEnoughCurrency(_upgradeCost);
    if (_isAffordable == isAffordable)
        return;
    _isAffordable = isAffordable;
    if (isAffordable)
        VideoButton->ResetSuppression();
    else
        VideoButton->SuppressWithMessage(HintMessagesManager::TryAgainLaterTerm());
    if (VideoButtonCanvasGroup)
        VideoButtonCanvasGroup->SetAlpha(isAffordable ? 1.f : UnaffordableAlpha);
    if (VideoButtonShineAnimator)
        VideoButtonShineAnimator->SetEnabled(isAffordable);
    PriceDisplay->TextField()->SetColor(isAffordable ? AffordablePriceColor : UnaffordablePriceColor);
}

void ShopUpgradePurchaseWindowController::OnVideoWatched()
{
    if (!IsShopUpgradesCostVideos() && !_isAffordable.value_or(false))
        return HintMessagesManager::Refuse(VideoButton->Owner(),
                                           HintMessagesManager::InsufficientFundsTerm());
    const UpgradeType type = Context.ShopUpgradeDefinition->Type;
    Economy& economy = GameMode::Current()->Economy();
    const bool isBought = economy.PurchaseShopUpgrade(type) == PurchaseUpgradeResult::Success;
    if (isBought)
        MergerGame::EventAggregator()->Trigger(
            EventShopUpgradePurchase(type, economy.GetShopUpgradeCurrentLevel(type), 0, 0));
    CloseWindow(isBought);
}

} // namespace game
