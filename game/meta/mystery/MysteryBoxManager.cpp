#include "game/meta/mystery/MysteryBoxManager.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "framework/core/helpers/MathHelper.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/rewards/RewardFactory.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

constexpr double MinTimeSkipCoins = 900; // from a time skip

AppDataSO& Record()
{
    return *SaveData::AppData();
}

// Only the whole part counts. Limited, because remote tables may contain anything.
int AmountOf(const MysteryBoxRewardProbabilityPair& reward)
{
    constexpr float MaxAmount = 1e6f;
    return reward.MinRewardValue > 0 ? int(std::min(reward.MinRewardValue, MaxAmount)) : 0;
}

CurrencyAmount EarningsOf(int minutes)
{
    CurrencyAmount earnings =
        ABaseEarningArea::Current()->ComputeEarningsAfterTimeSkip(float(minutes)).Currency;
    earnings.Value =
        std::max(MathHelper::RoundToXLeadingDigits(earnings.Value, 2, MathHelper::RoundingMode::Ceil),
                 MinTimeSkipCoins);
    return earnings;
}

bool CanBeInSmallBox(RewardType reward)
{
    return reward == RewardType::TimeSkip || reward == RewardType::Diamonds || reward == RewardType::Cars ||
           reward == RewardType::SpeedUp;
}

// A box that draws town tools draws again, so there must be something else to draw.
bool IsNeverEmpty(const MysteryBoxRewardSubBox& box)
{
    float reached = 0;
    bool hasReward = false;
    for (const MysteryBoxRewardProbabilityPair& reward : box.RewardProbabilityPairs)
    {
        if (reward.RewardDecisionValue <= reached)
            continue;
        reached = reward.RewardDecisionValue;
        if (CanBeInSmallBox(reward.RewardType))
            hasReward = true;
        else if (reward.RewardType != RewardType::TownTools)
            return false;
    }
    return hasReward && reached >= 1;
}

} // namespace

void MysteryBoxSystemRewardsObject::Describe(TypeBuilder<MysteryBoxSystemRewardsObject>& type)
{
    using Self = MysteryBoxSystemRewardsObject;
    type.Field("mystery_box_reward_sub_boxes", &Self::MysteryBoxRewardSubBoxes)
        .Field("final_mystery_box_reward_bundle", &Self::FinalMysteryBoxRewardBundle)
        .Field("required_keys_amount", &Self::RequiredKeysAmount);
}

bool MysteryBoxSystemRewardsObject::IsComplete() const
{
    return RequiredKeysAmount > 0 && // otherwise the big box could be opened for nothing, again and again
           MysteryBoxRewardSubBoxes.size() >= MysteryBoxManager::NumSubBoxes &&
           !FinalMysteryBoxRewardBundle.empty() &&
           std::ranges::all_of(MysteryBoxRewardSubBoxes, IsNeverEmpty);
}

void MysteryBoxManager::Describe(TypeBuilder<MysteryBoxManager>& type)
{
    type.Base<AServiceManager<MysteryBoxManager>>()
        .Field("rewards", &MysteryBoxManager::_mysteryBoxSystemRewardsObject)
        .Field("isRemote", &MysteryBoxManager::_overrideDefaultWithRemoteConfig);
}

void MysteryBoxManager::OnCreate()
{
    AServiceManager::OnCreate();
    if (_overrideDefaultWithRemoteConfig)
        RemoteConfigFetcher::GetValue("townversion_mystery_box_rewards",
                                      {this, &MysteryBoxManager::UseRemoteTable});
}

void MysteryBoxManager::UseRemoteTable(RemoteConfigValue value)
{
    MysteryBoxSystemRewardsObject table;
    if (!value.TryGetTypedValue(table))
        return;
    if (table.IsComplete())
        _mysteryBoxSystemRewardsObject = std::move(table);
    else
        log::Warning("[MysteryBoxManager] UseRemoteTable() - the remote table lacks rewards or keys; keeping "
                     "the built-in one");
}

// ---- The small boxes --------------------------------------------------------------------------------

int MysteryBoxManager::SubBoxToOpenNext() const
{
    return std::clamp(Record().SubMysteryBoxIndexToOpenNext.Get(), 0, NumSubBoxes - 1);
}

MysteryBoxRecordsEntry MysteryBoxManager::GenerateSubMysteryReward(const MysteryBoxRewardSubBox& box) const
{
    for (;;)
    {
        const float drawn = RandomHelper::GlobalRng().NextFloat();
        const auto reward = std::ranges::find_if(
            box.RewardProbabilityPairs, [drawn](const MysteryBoxRewardProbabilityPair& pair) {
                return pair.RewardDecisionValue > 0 && drawn <= pair.RewardDecisionValue;
            });
        const int amount = AmountOf(*reward);
        switch (reward->RewardType)
        {
        case RewardType::TimeSkip:
            return {RewardType::TimeSkip, EarningsOf(amount).Value};
        case RewardType::Diamonds:
            return {RewardType::Diamonds, double(amount + 1)};
        case RewardType::TownTools:
            continue; // they are of no use
        default:
            return {reward->RewardType, double(amount)};
        }
    }
}

void MysteryBoxManager::GenerateNextReward()
{
    const int next = SubBoxToOpenNext();
    Record().RecordMysteryBoxReward(
        GenerateSubMysteryReward(_mysteryBoxSystemRewardsObject.MysteryBoxRewardSubBoxes[size_t(next)]), next,
        GameMode::Current()->Economy().CurrentLastUnitLevelDiscovered());
}

bool MysteryBoxManager::AllowMysteryBoxRewardRefresh()
{
    return RemoteConfigFetcher::GetValueImmediately("allow_mysterybox_coin_reward_refresh").Or(true);
}

bool MysteryBoxManager::IsRewardNeedsRefresh(const MysteryBoxRecordsEntry& entry) const
{
    return entry.RewardType == RewardType::TimeSkip &&
           Record().MysteryBoxLastGeneratedAtUnitLevel() <
               GameMode::Current()->Economy().CurrentLastUnitLevelDiscovered() &&
           AllowMysteryBoxRewardRefresh();
}

void MysteryBoxManager::PrepareNextReward()
{
    // After a video that was reported late, the player may already be in an event. What they earn there isn't
    // worth the same in the main game, so the reward is drawn when they return.
    if (!GameMode::Current()->IsMainGameMode())
        return;
    const auto& entry = Record().LatestRecordedMysteryRewards.Get()[size_t(SubBoxToOpenNext())];
    if (!entry || IsRewardNeedsRefresh(*entry))
        GenerateNextReward();
}

MysteryBoxRecordsEntry MysteryBoxManager::ClaimVideoBoxReward(std::optional<bool> watchedAd)
{
    AppDataSO& record = Record();
    const int opened = SubBoxToOpenNext();
    if (!record.LatestRecordedMysteryRewards.Get()[size_t(opened)])
        GenerateNextReward();
    const MysteryBoxRecordsEntry entry = *record.LatestRecordedMysteryRewards.Get()[size_t(opened)];

    // Done first, so that the reward isn't given twice if something goes wrong with it.
    record.TotalMysteryBoxAdsWatched = record.TotalMysteryBoxAdsWatched + 1;
    record.SubMysteryBoxIndexToOpenNext = opened + 1;
    if (opened == NumSubBoxes - 1)
    {
        record.CurrentAmountOfMysteryBoxKeys = record.CurrentAmountOfMysteryBoxKeys + 1;
        ResetCurrentSubBoxesStreak();
    }
    ReceiveMysteryReward(entry, watchedAd,
                         _mysteryBoxSystemRewardsObject.MysteryBoxRewardSubBoxes[size_t(opened)]);
    PrepareNextReward();
    return entry;
}

void MysteryBoxManager::ResetCurrentSubBoxesStreak()
{
    Record().SubMysteryBoxIndexToOpenNext = 0;
    Record().LatestRecordedMysteryRewards = {};
}

void MysteryBoxManager::ReceiveMysteryReward(const MysteryBoxRecordsEntry& entry,
                                             std::optional<bool> watchedAd, const MysteryBoxRewardSubBox& box)
{
    RewardFactory::BuildReward(entry.RewardType, entry.Amount, SpriteSize::RewardMinor)->TryClaim(true);
    MergerGame::EventAggregator()->Trigger(EventMysterySubBoxOpened(watchedAd, entry, box));
}

// ---- The big box ------------------------------------------------------------------------------------

bool MysteryBoxManager::HasAllKeys() const
{
    return Record().CurrentAmountOfMysteryBoxKeys >= GetRequiredAmountOfKeys();
}

bool MysteryBoxManager::CanClaimMysteryBox() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return HasAllKeys() && mode && mode->IsInitializationComplete();
}

bool MysteryBoxManager::ClaimMysteryBox()
{
    if (!CanClaimMysteryBox())
        return false;
    Record().CurrentAmountOfMysteryBoxKeys = 0;

    OrderedMap<RewardType, double> given;
    // An error in a listener to one reward doesn't cost the player the others.
    for (const MysteryBoxRewardProbabilityPair& reward :
         _mysteryBoxSystemRewardsObject.FinalMysteryBoxRewardBundle)
        WindowManager::Guarded([&] { ReceiveMainMysteryReward(reward, given); });
    MergerGame::EventAggregator()->Trigger(EventFinalMysteryBoxOpened(std::move(given)));
    return true;
}

void MysteryBoxManager::ReceiveMainMysteryReward(const MysteryBoxRewardProbabilityPair& reward,
                                                 OrderedMap<RewardType, double>& given)
{
    const int amount = AmountOf(reward);
    switch (reward.RewardType)
    {
    case RewardType::TimeSkip:
        given[reward.RewardType] = amount + 1;
        CurrencyReward(EarningsOf(amount + 1)).TryClaim(true);
        break;
    case RewardType::Diamonds:
        given[reward.RewardType] = amount + 1;
        CurrencyReward(CurrencyID::Diamonds, amount + 1).TryClaim(true);
        break;
    case RewardType::Cars:
    case RewardType::SpeedUp:
        given[reward.RewardType] = amount;
        RewardFactory::BuildReward(reward.RewardType, amount, SpriteSize::RewardMinor)->TryClaim(true);
        break;
    default:
        break;
    }
}

} // namespace game
