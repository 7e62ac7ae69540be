#pragma once

#include "engine/base/DateTime.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/model/save/Saved.h"

namespace game
{

// The saved economy of one game mode.
class EconomyStateSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<EconomyStateSO>& type);

    Saved<std::vector<int>> UnitsBought{this}; // [level - 1], in the current progress
    Saved<int> NumUnitsBoughtWithDiamonds{this};
    Saved<int> CurrentLastUnitLevelDiscovered{this, 1};
    Saved<int> LifetimeLastUnitLevelDiscovered{this, 1}; // outlives a reset
    Saved<double> HighestLifetimeSlotsEarnings{this};    // outlives a reset
    Saved<double> UnitPriceMod{this, 1};
    Saved<double> EarningsMod{this, 1};
    Saved<int> PlayerLevel{this, 1};
    Saved<int> LastLevelRewardedFor{this, 1};
    Saved<int> PlayerXP{this};
    Saved<int> ShopTrackUpgradeBought{this};
    Saved<int> ShopDiscountUpgradeBought{this};
    Saved<std::vector<std::string>> ListOfDestroyedBoxTypes{this}; // these are sold without asking again
    Saved<int> ShopNitroUpgradeBought{this};
    Saved<int> WorkshopEarningsUpgradeBought{this};
    Saved<int> WorkshopSpeedUpgradeBought{this};
    Saved<int> WorkshopExchangeUpgradeBought{this};
    Saved<bool> LuckyGameIntroWon{this};
    Saved<bool> RateAppShown{this};
    Saved<bool> FullGameVersionDownloadRedirected{this};
    Saved<int> RateAppPostponedUntilLvl{this};
    Saved<int> ReportDue{this}; // unit level whose report the player hasn't heard yet; 0 if there is none
    static constexpr float NeverScrolled = -1;
    Saved<float> LastShopScrollerPos{this, NeverScrolled}; // 0 at the start of the list, 1 at its end
    Saved<DateTime> LastBigSaleOfferTriggerTime{this, DateTime::Min()}; // UTC

    // Levels begin at 1.
    int GetNumUnitsBought(int level);
    void IncrementNumUnitsBought(int level);
    void RecordUnitBoughtWithDiamonds();
    int GetUpgradeLevelByType(UpgradeType type) const;
    int GetUpgradeLevelByType(WorkshopUpgradeType type) const;

    void WriteDefaults() override;
    void OnLoaded() override;

private:
    int& UnitsBoughtEntry(int level);

    bool _hasRecordedRewards = false; // the file says which level was last rewarded
};

} // namespace game
