#pragma once

#include "engine/base/OrderedMap.h"
#include "framework/core/AServiceManager.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "game/model/rewards/MysteryBoxRewardSubBox.h"

namespace game
{

// What the boxes of the chain and the big box can hold.
struct MysteryBoxSystemRewardsObject
{
    static void Describe(TypeBuilder<MysteryBoxSystemRewardsObject>& type);

    // True if every box of the chain is sure to hold something that can be given, and the big one costs keys.
    bool IsComplete() const;

    std::vector<MysteryBoxRewardSubBox> MysteryBoxRewardSubBoxes; // in the order of the chain
    // All are given, whatever their probability.
    std::vector<MysteryBoxRewardProbabilityPair> FinalMysteryBoxRewardBundle;
    int RequiredKeysAmount = 0;
};

// Knows how far the player is in the chain of small boxes, and opens them and the big one.
class MysteryBoxManager : public AServiceManager<MysteryBoxManager>
{
public:
    static void Describe(TypeBuilder<MysteryBoxManager>& type);

    static constexpr int NumSubBoxes = 5;

    void OnCreate() override;

    const MysteryBoxSystemRewardsObject& Rewards() const { return _mysteryBoxSystemRewardsObject; }
    int GetRequiredAmountOfKeys() const { return _mysteryBoxSystemRewardsObject.RequiredKeysAmount; }
    bool HasAllKeys() const;
    bool CanClaimMysteryBox() const; // not during a mode change: the content couldn't be given
    int SubBoxToOpenNext() const;    // 0 to 4

    // Draws what a small box holds.
    MysteryBoxRecordsEntry GenerateSubMysteryReward(const MysteryBoxRewardSubBox& box) const;
    // Makes sure that the next box has its reward, and that coins keep pace with the player's progress.
    void PrepareNextReward();
    // Opens the next small box and gives what it holds.
    MysteryBoxRecordsEntry ClaimVideoBoxReward(std::optional<bool> watchedAd);
    // Opens the big one. Returns false without all the keys.
    bool ClaimMysteryBox();

private:
    void UseRemoteTable(RemoteConfigValue value);
    void GenerateNextReward();
    static bool AllowMysteryBoxRewardRefresh(); // a remote switch
    bool IsRewardNeedsRefresh(const MysteryBoxRecordsEntry& entry) const;
    void ResetCurrentSubBoxesStreak();
    void ReceiveMysteryReward(const MysteryBoxRecordsEntry& entry, std::optional<bool> watchedAd,
                              const MysteryBoxRewardSubBox& box);
    void ReceiveMainMysteryReward(const MysteryBoxRewardProbabilityPair& reward,
                                  OrderedMap<RewardType, double>& given);

    MysteryBoxSystemRewardsObject _mysteryBoxSystemRewardsObject;
    bool _overrideDefaultWithRemoteConfig = true;
};

} // namespace game
