#include "game/economy_ui/buying/UnitPurchaseButton.h"

#include <cmath>

#include "engine/base/Random.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/economy_ui/buying/BigSaleOfferManager.h"
#include "game/economy_ui/buying/FreeUnitOfferManager.h"
#include "game/economy_ui/buying/FreeUpgradeContext.h"
#include "game/economy_ui/buying/UnitPriceDisplay.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/statistics/StatisticsManager.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

// The bar's ends are rounded, so these keep it from looking quite full or empty while money is missing.
constexpr float FillWithoutMoney = 0.833f, FillBeforeAffordable = 0.166f;

constexpr float RefusalShake = 6; // canvas units
constexpr float RefusalShakeDuration = 0.3f;
constexpr float PurchasePunch = 0.25f, PurchasePunchDuration = 0.3f;

// Is the bought unit still there? Its crate may have opened, or it may have been merged.
bool HoldsUnit(const ABaseSlotController& slot, int level)
{
    const ASlotItemSO* content = slot.Data().Content();
    if (auto* unit = dynamic_cast<const UnitSO*>(content))
        return unit->Level == level;
    auto* box = dynamic_cast<const UnitBoxSO*>(content);
    return box && box->UnitLevel == level;
}

} // namespace

void UnitPurchaseButton::Describe(TypeBuilder<UnitPurchaseButton>& type)
{
    using Self = UnitPurchaseButton;
    type.Base<AViewBehaviour>()
        .Implements<IPointerDownHandler, IPointerClickHandler>()
        .Field("button", &Self::_button)
        .Field("graphic", &Self::_graphic)
        .Field("priceDisplay", &Self::_priceDisplay)
        .Field("lock", &Self::_lock)
        .Field("affordabilityBar", &Self::_affordabilityBar)
        .Field("pictureInteractable", &Self::_spriteInteractable)
        .Field("pictureUnaffordable", &Self::_spriteUnaffordable)
        .Field("pictureLocked", &Self::_spriteLocked)
        .Field("themePictureInteractable", &Self::SpriteInteractableID)
        .Field("themePictureUnaffordable", &Self::SpriteUnaffordableID)
        .Field("themePictureLocked", &Self::SpriteLockedID)
        .Field("colorInteractable", &Self::ColorInteractable)
        .Field("colorUnaffordable", &Self::ColorUnaffordable)
        .Field("colorLocked", &Self::ColorLocked)
        .Field("priceColorInteractable", &Self::PriceColorInteractable)
        .Field("priceColorUnaffordable", &Self::PriceColorUnaffordable)
        .Field("pictureForDiamonds", &Self::_pictureForDiamonds)
        .Field("besideFreeUnit", &Self::_nextToFreeUnitToggle)
        .Field("boughtPicture", &Self::_boughtPicture)
        .Field("boxType", &Self::_boxType);
}

CurrencyAmount UnitPurchaseButton::GetUnitPrice(int level) const
{
    return _economy->GetUnitShopPrice(level);
}

CurrencyAmount UnitPurchaseButtonForDiamonds::GetUnitPrice(int level) const
{
    return GetEconomy().GetUnitDiamondPrice(level);
}

// ---- Setting up ---------------------------------------------------------------------------------

void UnitPurchaseButton::Initialize(GameMode& mode, UnitStore& store, FreeUnitOfferManager* offers)
{
    _mode = &mode;
    _economy = &mode.Economy();
    _unitStore = &store;
    _offers = offers;
    FollowOffer();
    RegisterListeners();
}

void UnitPurchaseButton::ResetState()
{
    _listeningToOffer.Clear();
    StopListening();
    _mode = nullptr;
    _economy = nullptr;
    _unitStore = nullptr;
    _offers = nullptr;
}

void UnitPurchaseButton::SetLevel(int level)
{
    if (std::exchange(_level, level) != level)
        FollowOffer();
    UpdateState();
}

void UnitPurchaseButton::FollowOffer()
{
    _listeningToOffer.Clear();
    if (_offers)
        _listeningToOffer.Add(_offers->RefreshSignal, this, &UnitPurchaseButton::UpdateState);
    if (_level > 0 && _economy)
        _listeningToOffer.Add(_economy->GetMainEconomyDefinition().GetUnitDefinition(_level).OnPriceChanged,
                              this, &UnitPurchaseButton::UpdateState);
}

void UnitPurchaseButton::RegisterListeners()
{
    StopListening();
    Listen(_button->OnClick, &UnitPurchaseButton::OnClick);
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &UnitPurchaseButton::OnCurrencyChanged);
    if (Ref<IAds> ads = AGame::Service<IAds>())
        Listen(ads->OnRewardedVideoCompletedSignal, &UnitPurchaseButton::UpdateState);
}

void UnitPurchaseButton::OnShow()
{
    AViewBehaviour::OnShow();
    RegisterListeners();
    UpdateState(); // money may have changed while it was hidden
}

void UnitPurchaseButton::OnSpawned()
{
    if (IsVisible())
        RegisterListeners();
}

// ---- Look ---------------------------------------------------------------------------------------

void UnitPurchaseButton::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (_mode && currency == GetUnitPrice(_level).ID)
        UpdateState();
}

void UnitPurchaseButton::UpdateState()
{
    if (!_mode || _level <= 0)
        return;
    const CurrencyAmount price = GetUnitPrice(_level);
    const bool isLocked = price.ID == CurrencyID::Undefined;
    const bool isForDiamonds = price.ID == CurrencyID::Diamonds;
    const bool canBeUsed = !isLocked && (isForDiamonds || Currency::Instance()->HasEnoughCurrency(price));

    // A free unit replaces a price in coins. The same unit can still be bought for diamonds.
    const bool hasFreeUnit = HasFreeUnit();
    Owner().SetActive(isForDiamonds || !hasFreeUnit);
    if (_lock)
        _lock->SetActive(isLocked);
    _button->SetInteractable(canBeUsed);
    _priceDisplay->UpdateDisplay(_level, *_mode);
    if (isLocked)
        Apply(SpriteLockedID, _spriteLocked, ColorLocked, ColorLocked);
    else if (canBeUsed)
        Apply(SpriteInteractableID, _spriteInteractable, ColorInteractable, PriceColorInteractable);
    else
        Apply(SpriteUnaffordableID, _spriteUnaffordable, ColorUnaffordable, PriceColorUnaffordable);
    if (isForDiamonds && _pictureForDiamonds)
        _graphic->SetSprite(_pictureForDiamonds);
    if (_nextToFreeUnitToggle)
        _nextToFreeUnitToggle->SetState(isForDiamonds && hasFreeUnit);
    if (_affordabilityBar && !isLocked)
        ShowAffordability(price);
}

// The bar shows what is missing, and is empty when nothing is.
float UnitPurchaseButton::AffordabilityProgressToFill(float progress)
{
    return progress >= 1 ? 0.f : std::lerp(FillWithoutMoney, FillBeforeAffordable, progress);
}

void UnitPurchaseButton::ShowAffordability(const CurrencyAmount& price)
{
    const double amount = Currency::Instance()->GetCurrency(price.ID);
    const float affordability = amount >= price.Value ? 1.f : float(amount / price.Value);
    const bool hasLess = affordability < std::exchange(_lastAffordability, affordability);
    _affordabilityBar->SetProgressFromTo(hasLess ? FillWithoutMoney : _affordabilityBar->DisplayedProgress(),
                                         AffordabilityProgressToFill(affordability));
}

void UnitPurchaseButton::Apply(const Ref<GameModeSpriteID>& themePicture, Sprite* picture, const Color& tint,
                               const Color& priceTint)
{
    const Ref<Sprite>* themed = _mode->GameModeSkin()->GameModeSprites.Find(themePicture);
    _graphic->SetColor(tint);
    if (Sprite* shown = themed ? themed->Get() : picture)
        _graphic->SetSprite(shown);
    _priceDisplay->CurrencyDisplay->TextField()->SetColor(priceTint);
}

bool UnitPurchaseButton::HasFreeUnit() const
{
    return _offers && _offers->IsOfferedInShop(_level);
}

// ---- Buying -------------------------------------------------------------------------------------

void UnitPurchaseButton::OnPointerClick(PointerRecord&)
{
    if (!_mode || _wasInteractable || _button->IsInteractable())
        return;
    if (GetUnitPrice(_level).ID == _mode->PrimaryCurrency())
        MergerGame::WindowExt()->OnInsufficientCoins();
    else
        HintMessagesManager::Refuse(Owner(), _priceDisplay->NotForSaleReason());
    Tween::CompleteOf(&Owner());
    BlendablePunchLocalPosition(Owner(), {RefusalShake, 0, 0}, RefusalShakeDuration);
}

ABaseSlotController* UnitPurchaseButton::FindSlotToClear(bool forDiamonds) const
{
    return forDiamonds ? _unitStore->LeastUsefulSlot(_level, true, true, true, true)
                       : _unitStore->LeastUsefulSlot(_level, false, UnitStore::AllowOverwriteLowLvlUnits(),
                                                     false, false);
}

void UnitPurchaseButton::OnClick()
{
    if (!_mode)
        return;
    const CurrencyAmount price = GetUnitPrice(_level);
    if (price.ID == CurrencyID::Undefined)
        return;
    const bool isForDiamonds = price.ID == CurrencyID::Diamonds;
    if (isForDiamonds && HintMessagesManager::RefuseIfEventIsOver(_button->Owner()))
        return;
    const bool isAffordable = Currency::Instance()->HasEnoughCurrency(price);

    // Nothing is removed for a purchase that the player can't afford, or that turns into an offer.
    const bool needsRoom = isAffordable && _unitStore->AreSlotsFull();
    ABaseSlotController* slotToClear = needsRoom ? FindSlotToClear(isForDiamonds) : nullptr;
    if (needsRoom && !slotToClear)
    {
        ShowAllSlotsOccupied();
        return;
    }
    // The offer's window now sells the unit, in crates that wait for a slot.
    Ref<BigSaleOfferManager> bigSale = _mode->TryGetService<BigSaleOfferManager>();
    if (bigSale && !isForDiamonds && isAffordable && bigSale->TryTriggerBigSale(_level))
        return;
    if (slotToClear)
        _mode->SlotContentManager()->RemoveContentFromSlot(*slotToClear);

    Ref<ABaseSlotController> slot;
    const PurchaseUnitResult result = _unitStore->PurchaseUnit(
        _level, {this, &UnitPurchaseButton::GetUnitPrice}, _boxType, _button->Owner().Position(), true, slot);
    if (result == PurchaseUnitResult::AllSlotsOccupied)
        ShowAllSlotsOccupied();
    else if (result == PurchaseUnitResult::Success)
        OnPurchased(price, slot);
}

void UnitPurchaseButton::OnPurchased(const CurrencyAmount& price, ABaseSlotController* slot)
{
    if (_boughtPicture)
        SaveData::AppData()->RecordFeatureVisit("Shop"); // the player needs no hint to find it
    Ref<BigSaleOfferManager> bigSale = _mode->TryGetService<BigSaleOfferManager>();
    if (!(bigSale && bigSale->IsEnabled()) && _offers && TryToGetFreeUpgrade())
        OfferFreeUpgrade(slot);
    else if (_boughtPicture)
        ConfirmDelivery();
    if (price.ID == CurrencyID::Diamonds)
        MergerGame::EventAggregator()->Trigger(EventUnitBoughtForDiamonds(price.Value, _level));
    UpdateState();
}

void UnitPurchaseButton::ConfirmDelivery()
{
    SoundModel::Play(&SoundModel::CashRegister);
    HintMessagesManager::Confirm(*_boughtPicture, HintMessagesManager::DeliveredTerm());
    Tween::CompleteOf(_boughtPicture.Get());
    BlendablePunchScale(*_boughtPicture, glm::vec3(PurchasePunch), PurchasePunchDuration);
}

bool UnitPurchaseButton::TryToGetFreeUpgrade()
{
    Ref<WindowManager> windows = MergerGame::WindowMgr();
    return _mode->StatisticsManager()->IsFreeUpgradeAvailable(_level) &&
           !windows->GetOpenedWindow(WindowID::FreeUpgrade) &&
           random::Range(0, 100) < _economy->GetFreeUpgradeChance(_level);
}

void UnitPurchaseButton::OfferFreeUpgrade(ABaseSlotController* slot)
{
    auto onAnswered = [mode = _mode, level = _level, boxType = _boxType,
                       origin = _button->Owner().Position()](const WindowReturnData& answer) {
        if (mode->IsInitializationComplete()) // otherwise it closed because the mode is ending
            OnFreeUpgradeWindowResult(*mode, level, boxType, origin, answer);
    };
    // The store owns the listener, because the list may reuse this button for another unit meanwhile.
    if (const Ref<WindowDetail> window = MergerGame::WindowMgr()->OpenWindowOnRoot(
            WindowID::FreeUpgrade, FreeUpgradeContext{_level, _mode, slot}))
        window->CallOnClosing({_unitStore.Get(), onAnswered});
}

void UnitPurchaseButton::OnFreeUpgradeWindowResult(GameMode& mode, int boughtLevel, int boxType,
                                                   glm::vec3 origin, const WindowReturnData& answer)
{
    const FreeUpgradeResult* result = answer.Result.TryGet<FreeUpgradeResult>();
    const bool accepted = result && result->AcceptedUpgrade;
    mode.StatisticsManager()->AddNewFreeUpgradeTimestamp(accepted);
    if (!accepted)
        return;
    if (result->TargetSlot && HoldsUnit(*result->TargetSlot, boughtLevel))
        mode.UnitStore()->OverwriteSlotContentWithUnit(result->UpgradedLevel, boxType, *result->TargetSlot,
                                                       origin);
    else
        mode.UnitBoxManager()->SpawnBoxWhenSlotAvailable(result->UpgradedLevel, ShopBox);
}

void UnitPurchaseButton::ShowAllSlotsOccupied()
{
    HintMessagesManager::Refuse(_button->Owner(), HintMessagesManager::AllSlotsOccupiedTerm());
}

} // namespace game
