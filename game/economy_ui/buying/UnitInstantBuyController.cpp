#include "game/economy_ui/buying/UnitInstantBuyController.h"

#include "engine/motion/ObjectTweens.h"
#include "framework/data/currency/Currency.h"
#include "game/board/UnitStore.h"
#include "game/economy_ui/buying/FreeUnitOfferManager.h"
#include "game/economy_ui/buying/UnitPurchaseButton.h"
#include "game/economy_ui/buying/UnitPurchaseDisplay.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/ICrossPromotion.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr float CrossPromotionDelay = 3.5f; // seconds after a tap that left the player short of money

} // namespace

void ABaseUnitInstantBuyController::Describe(TypeBuilder<ABaseUnitInstantBuyController>& type)
{
    type.Base<AGameModeBehaviour>().Field("display", &ABaseUnitInstantBuyController::PurchaseDisplay);
}

void MainButtons::Describe(TypeBuilder<MainButtons>& type)
{
    type.Base<Component>()
        .Field("instantBuy", &MainButtons::UnitInstantBuyController)
        .Field("instantDiamondBuy", &MainButtons::InstantDiamondBuyController);
}

void ABaseUnitInstantBuyController::Initialize()
{
    if (!PurchaseDisplay)
        PurchaseDisplay = Owner().Get<UnitPurchaseDisplay>();

    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(),
           &ABaseUnitInstantBuyController::OnNewUnitDiscovered);
    Listen(MergerGame::Events<EventRefreshUpgrades>(),
           &ABaseUnitInstantBuyController::UpdateDisplay); // discounts
    Listen(Currency::Instance()->SignalOnCurrencyChange, &ABaseUnitInstantBuyController::OnCurrencyChanged);
    Listen(PurchaseDisplay->Button->GetButton().OnClick,
           &ABaseUnitInstantBuyController::OnUnitInstantBuyAttempt);

    PurchaseDisplay->Initialize(*GameMode, *GameMode->UnitStore(), nullptr, 1);
    UpdateDisplay();
}

void ABaseUnitInstantBuyController::ResetState()
{
    if (PurchaseDisplay)
        PurchaseDisplay->ResetState();
}

// ---- The offered level --------------------------------------------------------------------------

int UnitInstantBuyController::GetInstantBuyLevel() const
{
    const CurrencyID coins = game::GameMode::Current()->PrimaryCurrency();
    return GameMode->Economy().GetInstantBuyUnitLevel(Currency::Instance()->GetCurrency(coins));
}

int UnitInstantDiamondBuyController::GetInstantBuyLevel() const
{
    return std::max(1, GameMode->Economy().LevelOfFirstItemLockedForBuy() - 1);
}

void ABaseUnitInstantBuyController::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (currency == GameMode->PrimaryCurrency())
        UpdateDisplay();
}

void ABaseUnitInstantBuyController::OnNewUnitDiscovered(const EventNewUnitLevelDiscovered& event)
{
    if (event.GameMode == GameMode->Definition())
        UpdateDisplay();
}

void ABaseUnitInstantBuyController::UpdateDisplay()
{
    const int level = GetInstantBuyLevel();
    PurchaseDisplay->SetUnitLevel(level);
    PurchaseDisplay->SetUnitSprite(GameMode->GameModeSkin()->GetUnitSkinByLevel(level)->SpriteFront());
    if (level == _currentLvl)
        return;
    _currentLvl = level;
    PunchPicture();
}

void ABaseUnitInstantBuyController::PunchPicture()
{
    SceneObject& picture = PurchaseDisplay->ItemImage          ? PurchaseDisplay->ItemImage->Owner()
                           : PurchaseDisplay->ItemLevelDisplay ? PurchaseDisplay->ItemLevelDisplay->Owner()
                                                               : PurchaseDisplay->Owner();
    Tween::KillOf(&picture, true);
    TweenPunchScale(picture, glm::vec3(-0.15f), 0.5f, 5, 1.f);
}

// ---- Insufficient funds -------------------------------------------------------------------------

// Players who can't afford a second one may be interested in another game.
void ABaseUnitInstantBuyController::OnUnitInstantBuyAttempt()
{
    const Economy& economy = GameMode->Economy();
    const int level = GetInstantBuyLevel();
    const CurrencyAmount price = economy.GetUnitCoinPrice(level);
    if (Currency::Instance()->HasEnoughCurrency(price.ID,
                                                price.Value + economy.GetNextUnitCoinPrice(level).Value))
        return;
    MergerGame::Instance()->WaitAndInvoke(CrossPromotionDelay, [] {
        if (Ref<ICrossPromotion> offers = AGame::Service<ICrossPromotion>())
            offers->TryShowInsufficientFundsPopupCrossPromotion();
    });
}

} // namespace game
