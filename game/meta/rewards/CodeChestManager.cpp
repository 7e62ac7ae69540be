#include "game/meta/rewards/CodeChestManager.h"

#include "framework/core/AGame.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/timers/TimerUtils.h"
#include "game/board/boxes/PromoCodeBoxController.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/meta/rewards/PromoCodeOfferWindowController.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

PromoCodeBoxController* FindChest()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (mode && mode->SlotManager())
        for (const Ref<ABaseSlotController>& slot : mode->SlotManager()->Slots())
            if (auto* chest = slot->ContentAs<PromoCodeBoxController>())
                return chest;
    return nullptr;
}

// True if a chest can contain the reward. A chest never takes anything from the player.
bool IsOffered(const ConfigRewardDefinition& reward)
{
    switch (RewardType(reward.RewardType))
    {
    case RewardType::TimeSkip:
    case RewardType::Diamonds:
    case RewardType::Cars:
    case RewardType::SpeedUp:
        return reward.RewardValue > 0;
    case RewardType::Unit: // relative to the best one
        return true;
    default:
        return false;
    }
}

} // namespace

void CodeChestManager::Describe(TypeBuilder<CodeChestManager>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("refreshTimer", &CodeChestManager::_refreshTimer);
}

void CodeChestManager::OnCreate()
{
    AAutoGameModeBehaviour::OnCreate();
    AGame::RegisterService(this);
    AGame::RegisterService<ICodeChest>(this);
}

void CodeChestManager::OnDestroy()
{
    AGame::UnregisterService<ICodeChest>(this);
    AGame::UnregisterService(this);
    AAutoGameModeBehaviour::OnDestroy();
}

void CodeChestManager::OnStart()
{
    AAutoGameModeBehaviour::OnStart();
    RemoteConfigFetcher::DoWhenFetchFinished(
        {this, [this] {
             const auto remote = &RemoteConfigFetcher::GetValueImmediately;
             ReadCredibleHours("promo_refresh_times", remote("promo_refresh_times"), _refreshHours);
             _showFromCarLvl = remote("promo_code_min_unit_lvl").Or(_showFromCarLvl);
             ConfigRewardDefinition reward;
             if (!remote("code_box_reward").TryGetTypedValue(reward))
                 return;
             if (IsOffered(reward))
                 RewardDefinition = reward;
             else
                 LogRejectedValue("code_box_reward", "can't be given from a chest");
         }});
}

// ---- The chest on the board ---------------------------------------------------------------------

void CodeChestManager::OnGameModeLinked()
{
    ListenInMode(SlotInteractionManager::SignalOnMergeUnits(), &CodeChestManager::OnMerge);
    ListenInMode(_refreshTimer->SignalOnTimerStateChange(), &CodeChestManager::OnTimerStateChanged);
    OnTimerStateChanged(_refreshTimer->State());
}

void CodeChestManager::OnGameModeWillUnlink()
{
    _isSpawnPending = false;
}

void CodeChestManager::OnTimerStateChanged(TimerState state)
{
    if (state != TimerState::Running)
        SpawnCodeChest();
}

void CodeChestManager::RestartTimer()
{
    _refreshTimer->StartTimer(TimerUtils::SecondsToNextHour(_refreshHours));
}

void CodeChestManager::OnMerge(int)
{
    if (_isSpawnPending)
        TrySpawnCodeChest();
}

void CodeChestManager::SpawnCodeChest()
{
    if (_isSpawnPending || FindChest())
        RestartTimer();
    else
        _isSpawnPending = !TrySpawnCodeChest();
}

bool CodeChestManager::TrySpawnCodeChest()
{
    if (!GameMode || !GameMode->IsMainGameMode() || !GameMode->IsInitializationComplete() ||
        GameMode->Economy().LifetimeLastUnitLevelDiscovered() < _showFromCarLvl ||
        !PromoCodeOfferWindowController::CanGetCode() ||
        !GameMode->UnitBoxManager()->SpawnBox(Make<PromoCodeBoxSO>()))
        return false;
    _isSpawnPending = false;
    RestartTimer();
    return true;
}

void CodeChestManager::TryDespawnCodeChest()
{
    if (PromoCodeBoxController* chest = FindChest())
        BaseSlotItemController::SignalRequestRemove().Dispatch(*chest);
}

// ---- The reward ---------------------------------------------------------------------------------

Ref<IMergerReward> CodeChestManager::InstantiateReward() const
{
    return RewardFactory::BuildReward(RewardType(RewardDefinition.RewardType), RewardDefinition.RewardValue,
                                      SpriteSize::RewardMajor);
}

double CodeChestManager::OfferedDiamonds() const
{
    return RewardType(RewardDefinition.RewardType) == RewardType::Diamonds ? RewardDefinition.RewardValue : 0;
}

void CodeChestManager::CheckCode(const std::string&, const Ref<IMergerReward>& reward,
                                 const Action<Ref<IMergerReward>>& successCallback,
                                 const Action<PromoCodeSubmitFailType>&)
{
    successCallback(reward);
}

// In this order, because a unit needs the chest's slot.
void CodeChestManager::ClaimCode(const Ref<IMergerReward>& reward)
{
    if (reward->IsClaimed())
        return; // its chest is gone; the one on the board is the next one
    TryDespawnCodeChest();
    reward->TryClaim(false);
}

} // namespace game
