#pragma once

#include "engine/core/Signal.h"
#include "game/model/terms/GameModeTermSelector.h"

// The rows of an economy's tables. Row k describes level k + 1.
namespace game
{

// A large number as designers write it: mantissa x 1000^exponent.
struct ThousandsNumber
{
    double Mantissa = 0;
    int Exponent = 0;

    double Value() const;
    static ThousandsNumber DecomposeNumber(double number); // 1500 is 1.5 x 1000^1, 1000 stays 1000
};

// Other code keeps a row to follow its price, so rows are shared objects.
class UnitLevelData : public Tracked
{
public:
    static void Describe(TypeBuilder<UnitLevelData>& type);

    double BasePrice() const { return _basePrice.Value(); }
    void SetBasePrice(double price) { _basePrice = ThousandsNumber::DecomposeNumber(price); }
    double EarningsPerSec() const { return _earningsPerSec.Value(); }
    void SetEarningsPerSec(double earnings) { _earningsPerSec = ThousandsNumber::DecomposeNumber(earnings); }

    float PriceCoeff = 1; // the price is multiplied by it with each unit bought
    int DiamondPrice = 0;
    float SecPerLoop = 0;        // one lap of the track at speed 1
    int MergeXP = 0;             // for merging two units of this level
    int InstantBuyUnitLevel = 1; // what the instant-buy button sells while this is the highest level
    int FreeUnitLevel = 1;       // what is offered for free while this is the highest level
    float DisplayedEarnings = 0;
    float DisplayedSpeed = 0;

    Signal<> OnPriceChanged;

private:
    ThousandsNumber _basePrice, _earningsPerSec;
};

struct UserLevelData
{
    static void Describe(TypeBuilder<UserLevelData>& type);

    double LevelUpReward() const { return _levelUpReward.Value(); } // coins

    int LevelUpExp = 0;     // experience needed to leave this level
    int MaxPlane = 0;       // slots of the board
    int MaxPlaneInPlay = 0; // slots of the track
    int RewardMinutes = 0;  // adds the coins that the board earns in that time
    int RewardDiamond = 0;
    double RewardTownTools = 0;

private:
    ThousandsNumber _levelUpReward;
};

struct FreeUpgradeData
{
    static void Describe(TypeBuilder<FreeUpgradeData>& type);

    int MinusLevel = 0;
    int AddedLevel = 0;
    int Probability = 0; // per cent
};

struct TimeskipDefinition
{
    static void Describe(TypeBuilder<TimeskipDefinition>& type);

    int MinutesToSkip = 0;
    int CostInDiamonds = 0;
    std::string TitleTerm;
};

// The parts of an economy that remote configuration may change. Arrays are indexed by unit row.
struct FirebaseEconomyDefinition
{
    static void Describe(TypeBuilder<FirebaseEconomyDefinition>& type);

    bool EnableInstantButtonAutoLvl = false;
    bool LimitInstantButtonAutoLvl = false;
    int NumUnitsLockedForBuy = 2;
    int NumUnitsForDiamonds = 2;
    int RateAppLvl = 10;
    std::vector<int> InstantBuyLvls;
    std::vector<int> FreeUnitLvls;
    std::vector<double> BasePriceOverrides;
    std::vector<float> PriceGrowCoeffs;
    std::vector<int> DiamondPrices;
    std::vector<float> UnitEarningsOverrides;
};

} // namespace game
