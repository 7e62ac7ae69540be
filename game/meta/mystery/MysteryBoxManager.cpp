#include "game/meta/mystery/MysteryBoxManager.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "framework/core/helpers/MathHelper.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/meta/rewards/RewardFactory.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

constexpr double LeastCoins = 900; // of skipped time

AppDataSO& Record()
{
    return *SaveData::AppData();
}

// Only the whole part counts. Remote tables may say anything.
int AmountOf(const MysteryBoxRewardProbabilityPair& reward)
{
    constexpr float Largest = 1e6f;
    return reward.MinRewardValue > 0 ? int(std::min(reward.MinRewardValue, Largest)) : 0;
}

CurrencyAmount EarningsOf(int minutes)
{
    CurrencyAmount earnings =
        GameMode::Current()->EarningArea()->ComputeEarningsAfterTimeSkip(float(minutes)).Currency;
    earnings.Value = std::max(
        MathHelper::RoundToXLeadingDigits(earnings.Value, 2, MathHelper::RoundingMode::Ceil), LeastCoins);
    return earnings;
}

bool CanBeInSmallBox(RewardType reward)
{
    return reward == RewardType::TimeSkip || reward == RewardType::Diamonds || reward == RewardType::Cars ||
           reward == RewardType::SpeedUp;
}

// Town tools are drawn again, so there must be something else to draw.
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
    return RequiredKeysAmount > 0 && // else the big box would be open to anybody, again and again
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
            box.RewardProbabilityPairs, [drawn](const MysteryBoxRewardProbabilityPair& pair)
            { return pair.RewardDecisionValue > 0 && drawn <= pair.RewardDecisionValue; });
        const int amount = AmountOf(*reward);
        switch (reward->RewardType)
        {
        case RewardType::TimeSkip:
            return {RewardType::TimeSkip, EarningsOf(amount).Value};
        case RewardType::Diamonds:
            return {RewardType::Diamonds, double(amount + 1)};
        case RewardType::TownTools:
            continue; // nobody needs them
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

bool MysteryBoxManager::IsRewardNeedsRefresh(const MysteryBoxRecordsEntry& entry) const
{
    return entry.RewardType == RewardType::TimeSkip &&
           Record().MysteryBoxLastGeneratedAtUnitLevel() <
               GameMode::Current()->Economy().CurrentLastUnitLevelDiscovered() &&
           RemoteConfigFetcher::GetValueImmediately("allow_mysterybox_coin_reward_refresh").Or(true);
}

void MysteryBoxManager::PrepareNextReward()
{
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

    // First: whatever goes wrong with the reward, it isn't given twice.
    const bool isChainComplete = opened == NumSubBoxes - 1;
    record.SubMysteryBoxIndexToOpenNext = isChainComplete ? 0 : opened + 1;
    if (isChainComplete)
    {
        record.CurrentAmountOfMysteryBoxKeys = record.CurrentAmountOfMysteryBoxKeys + 1;
        record.LatestRecordedMysteryRewards = {};
    }
    RewardFactory::BuildReward(entry.RewardType, entry.Amount, SpriteSize::RewardMinor)->TryClaim(true);
    MergerGame::EventAggregator()->Trigger(EventMysterySubBoxOpened(
        watchedAd, entry, _mysteryBoxSystemRewardsObject.MysteryBoxRewardSubBoxes[size_t(opened)]));
    record.TotalMysteryBoxAdsWatched = record.TotalMysteryBoxAdsWatched + 1;
    GenerateNextReward();
    return entry;
}

// ---- The big one ------------------------------------------------------------------------------------

bool MysteryBoxManager::HasAllKeys() const
{
    return Record().CurrentAmountOfMysteryBoxKeys >= GetRequiredAmountOfKeys();
}

bool MysteryBoxManager::ClaimMysteryBox()
{
    if (!HasAllKeys())
        return false;
    Record().CurrentAmountOfMysteryBoxKeys = 0;

    GameMode& mode = *GameMode::Current();
    EventAggregator& events = *MergerGame::EventAggregator();
    const auto pay = [&events](const CurrencyAmount& amount)
    {
        Currency::Instance()->AddCurrency(amount, true);
        events.Trigger(EventRewardCurrencyReceived(amount, SpriteSize::RewardMinor));
    };
    OrderedMap<RewardType, double> given;
    const auto give = [&](RewardType type, int amount)
    {
        switch (type)
        {
        case RewardType::TimeSkip:
            given[type] = amount + 1;
            pay(EarningsOf(amount + 1));
            break;
        case RewardType::Diamonds:
            given[type] = amount + 1;
            pay({CurrencyID::Diamonds, double(amount + 1)});
            break;
        case RewardType::Cars:
            given[type] = amount;
            mode.UnitBoxManager()->RequestGoldenBoxDelivery(amount, true);
            break;
        case RewardType::SpeedUp:
            given[type] = amount;
            mode.EarningArea()->DoubleSpeed()->AddTimeOrStart(amount);
            events.Trigger(EventSpeedUpNotify(mode.EarningArea()->DoubleSpeed()->IsNitroActive()));
            break;
        default:
            break;
        }
    };
    // A mistake of somebody who is told of one reward doesn't cost the player the others.
    for (const MysteryBoxRewardProbabilityPair& reward :
         _mysteryBoxSystemRewardsObject.FinalMysteryBoxRewardBundle)
        WindowManager::Guarded([&] { give(reward.RewardType, AmountOf(reward)); });
    events.Trigger(EventFinalMysteryBoxOpened(std::move(given)));
    return true;
}

} // namespace game
