#include "game/economy_ui/buying/FreeUnitOfferManager.h"

#include "engine/core/Time.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "services/ads/IAds.h"
#include "services/ads/VideoButton.h"

namespace game
{
namespace
{

constexpr float FirstCooldown = 5; // seconds after a mode has begun
constexpr int FreeUnitsPerDay = 24;

} // namespace

void FreeUnitOfferManager::Describe(TypeBuilder<FreeUnitOfferManager>& type)
{
    type.Base<AGameModeBehaviour>().Field("cooldown", &FreeUnitOfferManager::_cooldownDuration);
}

void FreeUnitOfferManager::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    RemoteConfigFetcher::GetValueInto("free_unit_frequency", this, &FreeUnitOfferManager::_cooldownDuration);
    RemoteConfigFetcher::GetValueInto(UseInstantLimitId, this,
                                      &FreeUnitOfferManager::_useInstantFreeUnitLimit);
}

Ref<RegeneratingCurrency> FreeUnitOfferManager::MakeLimit(const std::string& id, int max) const
{
    auto limit = Make<RegeneratingCurrency>(id, max, max, FreeUnitsPerDay);
    limit->Override(RemoteConfigFetcher::GetValueImmediately(id));
    if (!GameMode->IsMainGameMode()) // events have their own allowance
        limit->Reinitialize("event_" + id);
    return limit;
}

void FreeUnitOfferManager::Initialize()
{
    StartCooldown(FirstCooldown);
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &FreeUnitOfferManager::ForceRefresh);
    // Not before the server's numbers have arrived: until then, they would refill at the built-in rate.
    _primaryFreeUnitLimit = MakeLimit(FreeUnitPrimaryId, 6);
    _secondaryFreeUnitLimit = MakeLimit(FreeUnitSecondaryId, 24);
    _instantFreeUnitLimit = MakeLimit(FreeUnitInstantId, 3);
    for (const Ref<RegeneratingCurrency>& limit :
         {_primaryFreeUnitLimit, _secondaryFreeUnitLimit, _instantFreeUnitLimit})
        Listen(limit->SignalOnRegenerated, &FreeUnitOfferManager::ForceRefresh);
    if (Ref<IAds> ads = AGame::Service<IAds>())
        Listen(ads->OnRewardedVideoAvailabilityChangeSignal,
               &FreeUnitOfferManager::OnVideoAvailabilityChanged);
    ForceRefresh();
}

void FreeUnitOfferManager::ResetState()
{
    _isCoolingDown = false;
}

// ---- The offered level --------------------------------------------------------------------------

int FreeUnitOfferManager::GetBestAvailableFreeUnitLevel() const
{
    if (!GameMode)
        return -1;
    const int levelsBelowBest = _primaryFreeUnitLimit->CurrentValue() > 0     ? 0
                                : _secondaryFreeUnitLimit->CurrentValue() > 0 ? 1
                                                                              : 2;
    const int level = GameMode->Economy().FreeUnitLevel() - levelsBelowBest;
    return level > 0 ? level : -1;
}

bool FreeUnitOfferManager::HasVideo()
{
    const Ref<IAds> ads = AGame::Service<IAds>();
    // While a video is playing, the next one isn't ready yet, but the button that started it must stay.
    return ads && ((ads->IsRewardedVideoReady() && !ads->IsRewardedVideoTurnedOff()) ||
                   velk::VideoButton::IsAnyVideoRunning());
}

// The offer replaces the price in coins. Once the best free units are used up, it must leave one such price:
// the first quests lead to the shop, which sells only level 1 for coins at that time.
bool FreeUnitOfferManager::IsOfferedInShop(int level) const
{
    if (!HasVideo() || !IsFreeUnitReady() || GetBestAvailableFreeUnitLevel() != level)
        return false;
    const Economy& economy = GameMode->Economy();
    const bool isOnlyOneForCoins = level == 1 && economy.LevelOfFirstItemForDiamonds() == 2;
    return !isOnlyOneForCoins || level == economy.FreeUnitLevel();
}

int FreeUnitOfferManager::NumInstantFreeUnitsRemaining() const
{
    if (!_useInstantFreeUnitLimit)
        return -1;
    return IsFreeUnitAvailable() ? int(_instantFreeUnitLimit->CurrentValue()) : 0;
}

float FreeUnitOfferManager::CooldownRemaining() const
{
    if (!_isCoolingDown)
        return 0;
    const double left = _cooldownEnd - Time::UnscaledNow();
    return float(std::clamp(left / (_cooldownEnd - _cooldownStart), 0.0, 1.0));
}

void FreeUnitOfferManager::ForceRefresh()
{
    RefreshSignal.Dispatch();
    if (!IsFreeUnitReady() && !_isCoolingDown)
        StartCooldown();
}

void FreeUnitOfferManager::StartCooldown(float seconds)
{
    _isCoolingDown = true;
    _cooldownStart = Time::UnscaledNow();
    _cooldownEnd = _cooldownStart + std::max(seconds < 0 ? _cooldownDuration : seconds, 0.001f);
}

void FreeUnitOfferManager::OnFrame()
{
    if (!_isCoolingDown || Time::UnscaledNow() < _cooldownEnd)
        return;
    _isCoolingDown = false;
    RefreshSignal.Dispatch();
}

// ---- Granting the unit --------------------------------------------------------------------------

void FreeUnitOfferManager::Spend(RegeneratingCurrency& limit)
{
    limit.SetCurrentValue(std::max<int64_t>(limit.CurrentValue() - 1, 0));
}

void FreeUnitOfferManager::GrantFreeUnit(int level, int boxQuality, bool isInstant, glm::vec3 origin,
                                         Ref<ABaseSlotController>& slot)
{
    StartCooldown();
    const int bestLevel = GameMode->Economy().FreeUnitLevel(); // read now, as a new discovery may change it
    if (!GameMode->UnitStore()->GrantFreeUnit(level, boxQuality, origin, slot))
        GameMode->UnitBoxManager()->SpawnBoxWhenSlotAvailable(level, ShopBox);
    MergerGame::EventAggregator()->Trigger(EventFreeUnitForVideo(level));

    if (level == bestLevel)
        Spend(*_primaryFreeUnitLimit);
    else if (level == bestLevel - 1)
        Spend(*_secondaryFreeUnitLimit);
    if (isInstant)
        Spend(*_instantFreeUnitLimit);
    else
        SaveData::AppData()->RecordFeatureVisit("Shop"); // as if the player had bought it there
    RefreshSignal.Dispatch();
}

} // namespace game
