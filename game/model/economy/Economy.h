#pragma once

#include "engine/base/OrderedMap.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/model/economy/EconomyStateSO.h"

namespace game
{

enum class PurchaseUpgradeResult
{
    Success = 0,
    InsufficientFunds = 1,
    UnknowFail = 2
};

// Answers every economic question of one game mode: what a unit costs and earns, how the player levels
// up, how many slots there are, what upgrades do. Joins the designers' numbers with the saved state.
class Economy : public Tracked
{
public:
    // `gameModePrefix` is the key into remote values that differ by mode. Pays out what is left of the
    // special currency of an earlier run of the mode.
    Economy(std::string gameModePrefix, Ref<EconomyDefinition> definition, Ref<EconomyStateSO> state,
            CurrencyID primary, CurrencyID rare, CurrencyID special);
    void Initialize();

    const CurrencyID PrimaryCurrency, RareCurrency, SpecialCurrency;

    EconomyStateSO& State() const { return *_state; }
    EconomyDefinition& GetMainEconomyDefinition() const { return *_definition; }

    Signal<> SignalOnUpdateEarnings;
    Signal<> SignalOnUpdateSpeed;
    Signal<int, OrderedMap<std::string, double>> SignalOnPlayerLevelChanged; // rewards were granted
    Signal<int> SignalOnPlayerLevelReached;
    Signal<int, int, std::optional<glm::vec3>> SignalOnPlayerXPChanged; // experience, change, position
    Signal<UpgradeType, int> SignalOnShopUpgradePurchased;

    // ---- Progress ---------------------------------------------------------------------------------
    // At most the last unit's level, even if the save is from a version with more units.
    int CurrentLastUnitLevelDiscovered() const
    {
        return LimitUnitLevel(_state->CurrentLastUnitLevelDiscovered);
    }
    void SetCurrentLastUnitLevelDiscovered(int level); // never decreases
    void ResetCurrentLastUnitLevelDiscovered(int toLevel)
    {
        _state->CurrentLastUnitLevelDiscovered = toLevel;
    }
    int LifetimeLastUnitLevelDiscovered() const
    {
        return LimitUnitLevel(_state->LifetimeLastUnitLevelDiscovered);
    }
    void SetLifetimeLastUnitLevelDiscovered(int level);
    double HighestLifetimeSlotsEarnings() const { return _state->HighestLifetimeSlotsEarnings; }
    void SetHighestLifetimeSlotsEarnings(double earnings);
    void ResetHighestLifetimeSlotsEarnings() { _state->HighestLifetimeSlotsEarnings = 20; }
    float LastShopScrollerPos() const { return _state->LastShopScrollerPos; }
    void SetLastShopScrollerPos(float position) { _state->LastShopScrollerPos = position; }
    bool LuckyGameIntroWon() const { return _state->LuckyGameIntroWon; }
    void SetLuckyGameIntroWon() { _state->LuckyGameIntroWon = true; }

    // ---- Prices. Low levels cost coins, then some cost diamonds, the newest are not for sale -------
    int SumOfLockedAndDiamondItems() const;
    int LevelOfFirstItemLockedForBuy() const;
    int LevelOfFirstItemForDiamonds() const;
    CurrencyAmount GetUnitShopPrice(int level) const; // Undefined and 0 if not for sale
    CurrencyAmount GetUnitCoinPrice(int level) const;
    CurrencyAmount GetNextUnitCoinPrice(int level) const; // after one more was bought
    CurrencyAmount GetUnitRefund(int level) const;        // what the bin pays
    CurrencyAmount GetUnitDiamondPrice(int level) const;
    int GetNumUnitsBought(int level) const { return _state->GetNumUnitsBought(level); }
    void IncrementNumUnitsBought(int level);
    void IncrementNumUnitsBoughtWithDiamonds();
    void ResetUnitsBoughtRecord();

    // ---- Earnings and speed -------------------------------------------------------------------------
    double EarningsMod() const { return _state->EarningsMod; }
    double GetUnitEarnings(int level) const; // per second
    float UnitSpeedMultiplier();
    float UnitStartBoostSpeedMultiplier();
    float UnitTapBoostSpeedMultiplier();
    float GetUnitSecPerLoop(int level);
    void UpdateUnitPrice();
    void UpdateEarnings();
    void UpdateSpeed() { SignalOnUpdateSpeed.Dispatch(); }

    // ---- The player's level -------------------------------------------------------------------------
    int GetPlayerLevel() const { return _state->PlayerLevel; }
    int PlayerLevelXP() const { return _state->PlayerXP; }
    int GetMaxPlayerLevel() const { return _definition->GetPlayerLvlCount(); }
    int GetPlayerLevelXPRequirement(int level) const
    {
        return _definition->GetUserDefinition(level).LevelUpExp;
    }
    int GetPlayerNextLevelXPRequirement() const { return GetPlayerLevelXPRequirement(GetPlayerLevel()); }
    int GetUnitMergeXP(int level) const { return _definition->GetUnitDefinition(level).MergeXP; }
    void AddPlayerXP(int amount, std::optional<glm::vec3> position = {});
    int LastPlayerLevelRewardedFor() const { return std::max(1, _state->LastLevelRewardedFor.Get()); }
    void SetLastPlayerLevelRewardedFor(int level) { _state->LastLevelRewardedFor = level; }
    bool IsLevelUpDue() const { return LastPlayerLevelRewardedFor() < GetPlayerLevel(); } // to be celebrated
    double GetRewardByLevel(int level, LevelUpRewardType type) const;
    bool HasDiamondLevelUpRewards() const { return _definition->HasDiamondLevelUpRewards(); }
    // The bar of levels that give diamonds.
    int GetFirstPlayerLevelOnBar(int level) const;
    int GetPlayerLevelOnBar(int barPosition, int playerLevel) const;

    // ---- Slots --------------------------------------------------------------------------------------
    int AvailableMergeSlots() const { return _definition->GetSlots(GetPlayerLevel()); }
    int StartingMergeSlots() const { return _definition->GetSlots(1); }
    int MaxMergeSlots() const { return _definition->GetSlots(GetMaxPlayerLevel()); }
    int RoadSlots() const { return _definition->GetRoadSlots(GetPlayerLevel()); }
    // -1 if never. Players can pass the last level that is defined, and may still have slots to build there.
    int GetNextSlotUnlockLvl(int currentSlotCount) const
    {
        return _definition->GetNextSlotUnlockLevel(std::min(GetPlayerLevel(), GetMaxPlayerLevel()),
                                                   currentSlotCount);
    }

    // ---- Shop upgrades ------------------------------------------------------------------------------
    const std::vector<Ref<ShopUpgradeDefinition>>& GetDefinedShopUpgrades() const
    {
        return _definition->ShopUpgradeDefinitions;
    }
    Ref<ShopUpgradeDefinition> GetShopUpgradeDefinition(UpgradeType type) const
    {
        return _definition->GetShopUpgradeDefinition(type);
    }
    const ShopUpgradeLevelDefinition& GetShopUpgradeLevelDefinition(UpgradeType type, int level) const
    {
        return _definition->GetShopUpgradeDefinition(type)->GetLevelDefinition(level);
    }
    int GetShopUpgradeMaxLevel(UpgradeType type) const { return _definition->GetShopUpgradeMaxLevel(type); }
    int GetShopUpgradeCurrentLevel(UpgradeType type) const;
    void SetShopUpgradeLevel(UpgradeType type, int level);
    float GetShopUpgradeValueAtLevel(UpgradeType type, int level) const
    {
        return _definition->GetShopUpgradeValue(type, level);
    }
    float GetShopUpgradeValueAtCurrentLevel(UpgradeType type) const;
    CurrencyAmount GetShopUpgradePrice(UpgradeType type, int level) const;
    int GetNumAffordableUpgradeLevels(UpgradeType type, double coins) const;
    int GetNumAffordableUpgradeTypes(double coins) const;
    PurchaseUpgradeResult PurchaseShopUpgrade(UpgradeType type);
    bool PayForShopUpgrade(UpgradeType type);
    void ClaimShopUpgrade(UpgradeType type);
    TimeSpan GetUpgradeSkipDuration() const { return _definition->UpgradeSkipDuration(); }
    void ResetShortTermUpgrades();

    // ---- Boxes, free units and offers ---------------------------------------------------------------
    int GetFreeUnitBoxLevel() const;
    int GetGoldenBoxLevel() const;
    int FreeUnitLevel() const { return DiscoveredRow().FreeUnitLevel; }
    int GetInstantBuyUnitLevel(double haveCoins) const;
    int GetBestAffordableUnitLevel(double availableCoins) const;
    int GetFreeUpgradeIndex(int unitLevel) const;
    const FreeUpgradeData* GetFreeUpgradeDefinition(int index) const;
    int GetFreeUpgradeChance(int unitLevel) const; // per cent, or -1 if there is none
    int GetFreeUpgradeLvl(int unitLevel) const;
    int FreeUpgradeTime() const { return _definition->FreeUpgradeTimer; }
    const TimeskipDefinition& GetTimeSkipDefinition(int index) const;
    int OfflineEarningsRewardThreshold() const { return _definition->OfflineEarningsRewardThreshold; }
    double GetOfflineEarningsSimulatedSecondsLegacy(double seconds) const;
    double BaseScrapConversionRate() const { return _definition->ScrapConversionRate; }

    // ---- Asking for a rating ------------------------------------------------------------------------
    bool RateAppFinished() const;
    void SetRateAppFinished(bool finished);
    int RateAppUnitLevel() const;
    void PostponeRateApp();

private:
    int LimitUnitLevel(int level) const;
    Saved<int>& StoredUpgradeLevel(UpgradeType type, const char* error) const;
    UnitLevelData& DiscoveredRow() const
    {
        return _definition->GetUnitDefinition(CurrentLastUnitLevelDiscovered());
    }
    int BestInstantBuyLevel() const;
    CurrencyAmount CoinPrice(int level, int unitsBought) const;
    int DrawFrom(const std::vector<RandomUnitDefinition>& lists) const;
    float RemoteMultiplier(std::optional<float>& cached, const char* key, float fallback);
    void RefundSpecialCurrency();
    void LimitDamagedLevels();

    std::string _gameModePrefix;
    Ref<EconomyDefinition> _definition;
    Ref<EconomyStateSO> _state;
    std::optional<float> _unitSpeedMultiplier, _unitStartBoostSpeedMultiplier, _unitTapBoostSpeedMultiplier;
};

} // namespace game
