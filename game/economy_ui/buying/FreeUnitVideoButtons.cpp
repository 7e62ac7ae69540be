#include "game/economy_ui/buying/FreeUnitVideoButtons.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/economy_ui/buying/FreeUnitOfferManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"
#include "services/ads/IAds.h"

namespace game
{

namespace
{

// Seconds. Players who quickly buy and merge in turn don't see at once that their coins have run out. Until
// they pause, their taps still mean the price that was here.
constexpr double PauseBeforeVideo = 0.6;
// Seconds after the last purchase. Players who still tap by then mean the video.
constexpr double MaxWaitForPause = 2;

} // namespace

void ABaseFreeUnitVideoButton::Describe(TypeBuilder<ABaseFreeUnitVideoButton>& type)
{
    type.Base<VideoButtonWithErrorMessage>()
        .Field("boxType", &ABaseFreeUnitVideoButton::BoxType)
        .Field("canvasGroup", &ABaseFreeUnitVideoButton::_canvasGroup);
}

FreeUnitOfferManager* ABaseFreeUnitVideoButton::Offers() const
{
    return GameMode ? GameMode->FreeUnitOfferManager().Get() : nullptr;
}

void ABaseFreeUnitVideoButton::Initialize(game::GameMode& mode, int level)
{
    StopFollowingOffers();
    GameMode = &mode;
    Level = level;
    if (FreeUnitOfferManager* offers = Offers())
        offers->RefreshSignal.Add({this, &ABaseFreeUnitVideoButton::RefreshOffer});
    RefreshOffer();
}

void ABaseFreeUnitVideoButton::StopFollowingOffers()
{
    if (FreeUnitOfferManager* offers = Offers())
        offers->RefreshSignal.Remove({this, &ABaseFreeUnitVideoButton::RefreshOffer});
}

void ABaseFreeUnitVideoButton::OnDestroy()
{
    StopFollowingOffers();
    ResumeBoxes();
    VideoButtonWithErrorMessage::OnDestroy();
}

bool ABaseFreeUnitVideoButton::IsAvailable() const
{
    const FreeUnitOfferManager* offers = Offers();
    return offers && offers->IsFreeUnitReady() && offers->GetBestAvailableFreeUnitLevel() == Level;
}

void ABaseFreeUnitVideoButton::RefreshOffer()
{
    if (_canvasGroup)
        _canvasGroup->SetInteractable(IsAvailable());
    else
        Owner().SetActive(IsAvailable());
}

// ---- The video ----------------------------------------------------------------------------------

void ABaseFreeUnitVideoButton::SuspendBoxes()
{
    if (!std::exchange(_areBoxesSuspended, true))
        GameMode->UnitBoxManager()->Suspend();
}

void ABaseFreeUnitVideoButton::ResumeBoxes()
{
    if (std::exchange(_areBoxesSuspended, false) && GameMode && GameMode->UnitBoxManager())
        GameMode->UnitBoxManager()->Resume();
}

// Only checks that room can be made: nothing leaves the board for a video that may never be watched.
void ABaseFreeUnitVideoButton::OnClick()
{
    if (!GameMode || !IsAvailable() || IsVideoRunning())
        return;
    UnitStore& store = *GameMode->UnitStore();
    if (store.AreSlotsFull() && !store.LeastUsefulSlot(Level, true, true, true, true))
        return HintMessagesManager::Refuse(GetButton()->Owner(), HintMessagesManager::AllSlotsOccupiedTerm());
    SuspendBoxes();
    _promisedLevel = Level;
    _promisedMode = GameMode->Definition();
    VideoButtonWithErrorMessage::OnClick();
    if (!IsVideoRunning())
        ResumeBoxes();
}

void ABaseFreeUnitVideoButton::OnFailedToStartVideo()
{
    VideoButtonWithErrorMessage::OnFailedToStartVideo();
    ResumeBoxes();
    RefreshOffer();
    if (FreeUnitOfferManager* offers = Offers())
        offers->RefreshSignal.Dispatch(); // the price may come back
}

void ABaseFreeUnitVideoButton::OnRewardedVideoVisibleChange(const std::string& locationId, bool visible)
{
    VideoButtonWithErrorMessage::OnRewardedVideoVisibleChange(locationId, visible);
    if (visible || locationId != LocationID)
        return;
    ResumeBoxes();
    RefreshOffer();
}

// Waits during a mode change, when no unit can be given.
void ABaseFreeUnitVideoButton::OnVideoWatched()
{
    VideoButtonWithErrorMessage::OnVideoWatched();
    game::GameMode::DoWhenLoaded({this, &ABaseFreeUnitVideoButton::GrantPromisedUnit});
}

void ABaseFreeUnitVideoButton::GrantPromisedUnit()
{
    if (FreeUnitOfferManager* offers = Offers())
    {
        // A late report may reach another mode, where units of this level are worth more or don't exist.
        const int level =
            GameMode->Definition() == _promisedMode ? _promisedLevel : GameMode->Economy().FreeUnitLevel();
        UnitStore& store = *GameMode->UnitStore();
        if (store.AreSlotsFull())
            store.TryFreeUpSlot(level, true, true, true, true);
        Ref<ABaseSlotController> slot;
        offers->GrantFreeUnit(level, BoxType, IsInstant(), GetButton()->Owner().Position(), slot);
    }
    ResumeBoxes();
    RefreshOffer();
}

bool FreeUnitVideoButton::IsAvailable() const
{
    const FreeUnitOfferManager* offers = Offers();
    return offers && offers->IsOfferedInShop(Level);
}

// ---- On the main screen -------------------------------------------------------------------------

void InstantFreeUnitVideoButton::Describe(TypeBuilder<InstantFreeUnitVideoButton>& type)
{
    type.Base<ABaseFreeUnitVideoButton>()
        .Field("takesTurnsWithPrice", &InstantFreeUnitVideoButton::_takesTurnsWithPrice)
        .Field("picture", &InstantFreeUnitVideoButton::FreeUnitImage)
        .Field("level", &InstantFreeUnitVideoButton::FreeUnitLevelDisplay)
        .Field("free", &InstantFreeUnitVideoButton::HintFree)
        .Field("limit", &InstantFreeUnitVideoButton::HintLimitNumber)
        .Field("limitText", &InstantFreeUnitVideoButton::HintLimitNumberTxt);
}

void InstantFreeUnitVideoButton::OnStart()
{
    if (!_takesTurnsWithPrice)
        Owner().SetActive(false); // until there is an offer
    game::GameMode::DoWhenLoaded({this, [this] { Initialize(*game::GameMode::Current(), 0); }});
}

// Offers the unit that the price buys, which depends on how much money the player has.
void InstantFreeUnitVideoButton::OnShow()
{
    ABaseFreeUnitVideoButton::OnShow();
    if (!_takesTurnsWithPrice)
        return;
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &InstantFreeUnitVideoButton::OnCurrencyChanged);
    if (const Ref<game::GameMode> mode = game::GameMode::Current(); mode && mode->UnitStore())
        Listen(mode->UnitStore()->OnUnitPurchased, &InstantFreeUnitVideoButton::OnUnitPurchased);
    OnCurrencyChanged();
}

void InstantFreeUnitVideoButton::OnUnitPurchased()
{
    _purchaseTime = Time::UnscaledNow();
    _pauseEndTime = _purchaseTime + PauseBeforeVideo;
}

void InstantFreeUnitVideoButton::OnClick()
{
    const double now = Time::UnscaledNow();
    if (now < std::min(_pauseEndTime, _purchaseTime + MaxWaitForPause))
        _pauseEndTime = now + PauseBeforeVideo;
    else
        ABaseFreeUnitVideoButton::OnClick();
}

void InstantFreeUnitVideoButton::OnCurrencyChanged()
{
    if (GameMode && InstantFreeUnitVideoButtonSwapper::IsSwappingEnabled())
        RefreshOffer();
}

bool InstantFreeUnitVideoButton::IsAvailable() const
{
    return InstantFreeUnitVideoButtonSwapper::IsSwappingEnabled() || ABaseFreeUnitVideoButton::IsAvailable();
}

void InstantFreeUnitVideoButton::RefreshOffer()
{
    const FreeUnitOfferManager* offers = Offers();
    if (!GameMode)
        return;
    const bool isSwapping = InstantFreeUnitVideoButtonSwapper::IsSwappingEnabled();
    if (isSwapping != _takesTurnsWithPrice)
        return Owner().SetActive(false);
    const bool hasLimit = offers && offers->UseInstantFreeUnitLimit() && !isSwapping;
    const int remaining = offers ? offers->NumInstantFreeUnitsRemaining() : 0;
    Level = isSwapping ? GameMode->Economy().GetInstantBuyUnitLevel(
                             Currency::Instance()->GetCurrency(GameMode->PrimaryCurrency()))
            : offers ? offers->GetBestAvailableFreeUnitLevel()
                     : 0;
    if (HintFree)
        HintFree->SetActive(!hasLimit);
    if (HintLimitNumber)
        HintLimitNumber->SetActive(hasLimit);
    if (HintLimitNumberTxt)
        HintLimitNumberTxt->SetText(std::to_string(remaining));

    if (Level <= 0 || (hasLimit && remaining <= 0))
        return Owner().SetActive(false); // when taking turns with the price there is always a level
    if (FreeUnitImage)
    {
        FreeUnitImage->SetSprite(GameMode->GameModeSkin()->GetUnitSkinByLevel(Level)->SpriteFront());
        GameMode->GameModeSkin()->ApplyUnitCenterPivotOffset(*FreeUnitImage);
    }
    if (FreeUnitLevelDisplay)
        FreeUnitLevelDisplay->SetParameterValue("PARAM1", std::to_string(Level));
    ABaseFreeUnitVideoButton::RefreshOffer();
}

// ---- Taking turns with the price ----------------------------------------------------------------

void InstantFreeUnitVideoButtonSwapper::Describe(TypeBuilder<InstantFreeUnitVideoButtonSwapper>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("toggle",
                                              &InstantFreeUnitVideoButtonSwapper::_toggleWhenAffordable);
}

bool InstantFreeUnitVideoButtonSwapper::IsSwappingEnabled()
{
    return RemoteConfigFetcher::GetValueImmediately("instant_unit_button_swapping").Or(false);
}

void InstantFreeUnitVideoButtonSwapper::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &InstantFreeUnitVideoButtonSwapper::UpdateToggle);
    if (Ref<IAds> ads = AGame::Service<IAds>())
        Listen(ads->OnRewardedVideoAvailabilityChangeSignal,
               &InstantFreeUnitVideoButtonSwapper::UpdateToggle);
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(),
           &InstantFreeUnitVideoButtonSwapper::UpdateToggle); // the price may rise
    Listen(MergerGame::Events<EventRefreshUpgrades>(),
           &InstantFreeUnitVideoButtonSwapper::UpdateToggle); // discounts
    UpdateToggle();
}

void InstantFreeUnitVideoButtonSwapper::UpdateToggle()
{
    Ref<Currency> wallet = Currency::Instance();
    if (!IsSwappingEnabled() || !GameMode || !wallet || !_toggleWhenAffordable)
        return;
    const double coins = wallet->GetCurrency(GameMode->PrimaryCurrency());
    const Economy& economy = GameMode->Economy();
    const double price = economy.GetUnitCoinPrice(economy.GetInstantBuyUnitLevel(coins)).Value;
    _toggleWhenAffordable->SetState(coins >= price || !FreeUnitOfferManager::HasVideo());
}

// ---- The cooldown -------------------------------------------------------------------------------

void FreeOfferCooldownDisplay::Describe(TypeBuilder<FreeOfferCooldownDisplay>& type)
{
    type.Base<Component>()
        .Field("fill", &FreeOfferCooldownDisplay::CooldownFill)
        .Field("tag", &FreeOfferCooldownDisplay::FreeTag);
}

// Not needed for offers that take turns with the price: their button is enough.
void FreeOfferCooldownDisplay::OnStart()
{
    SetEnabled(!InstantFreeUnitVideoButtonSwapper::IsSwappingEnabled());
}

void FreeOfferCooldownDisplay::OnFrame()
{
    Ref<GameMode> mode = GameMode::Current();
    const FreeUnitOfferManager* offers = mode ? mode->FreeUnitOfferManager().Get() : nullptr;
    if (!offers || !offers->IsInitialized())
        return;
    if (CooldownFill)
        CooldownFill->SetFillAmount(offers->CooldownRemaining());
    if (FreeTag)
        FreeTag->SetActive(offers->IsOfferedInShop(offers->GetBestAvailableFreeUnitLevel()));
}

} // namespace game
