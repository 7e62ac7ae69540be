#include <gmock/gmock.h>

#include "engine/core/JsonSerializer.h"
#include "engine/core/TestWorld.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/currency/MergerCurrency.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"

using namespace game;
using testing::ElementsAre;

namespace
{

struct EconomyTest : TestWorld
{
    EconomyTest()
    {
        auto definitions = Make<CurrencyDefinitions>();
        for (CurrencyID id : {CurrencyID::Coins, CurrencyID::Diamonds, CurrencyID::UpgCoins})
        {
            auto definition = Make<CurrencyDefinition>();
            definition->ID = id;
            definition->DefaultValue = id == CurrencyID::UpgCoins ? 3 : 1000;
            definitions->List.push_back(definition);
        }
        SceneObject& object = SceneObject::New("Wallet");
        object.SetActive(false);
        auto& wallet = object.Add<MergerCurrency>();
        Type::Of<Currency>()
            .FindField("Definitions")
            ->Set(static_cast<Tracked*>(&wallet), Any(Ref(definitions)));
        wallet.SetMainInstance();
        RemoteConfigFetcher::Fetch();
        SaveData::LoadAsync();
        object.SetActive(true);
        for (int i = 0; i < 10; ++i)
            Frame();

        for (int level = 1; level <= 12; ++level)
        {
            auto row = Make<UnitLevelData>();
            row->SetBasePrice(level * 10);
            row->DiamondPrice = 10;
            row->PriceCoeff = 1.5f;
            row->MergeXP = 1 << level;
            Definition->UnitDefinitions.push_back(row);
        }
        for (int level = 1; level <= 5; ++level)
        {
            UserLevelData row;
            row.LevelUpExp = level * 10;
            row.MaxPlane = 4 + level / 2;
            row.RewardDiamond = level % 2 == 0 ? 3 : 0;
            Definition->UserDefinitions.push_back(row);
        }
        State->WriteDefaults();
        State->OnLoaded();
    }

    Economy& Eco()
    {
        if (!_economy)
            _economy = Make<Economy>("main", Definition, State, CurrencyID::Coins, CurrencyID::Diamonds,
                                     CurrencyID::UpgCoins);
        return *_economy;
    }

    // What levels 1 to 10 are sold for: coins, diamonds or not at all.
    std::string Shop()
    {
        std::string shop;
        for (int level = 1; level <= 10; ++level)
        {
            const CurrencyID id = Eco().GetUnitShopPrice(level).ID;
            shop += id == CurrencyID::Coins ? 'c' : id == CurrencyID::Diamonds ? 'd' : '-';
        }
        return shop;
    }

    Ref<EconomyDefinition> Definition = Make<EconomyDefinition>();
    Ref<EconomyStateSO> State = Make<EconomyStateSO>();

private:
    Ref<Economy> _economy;
};

} // namespace

TEST_F(EconomyTest, TheNewestUnitsAreNotForSaleAndTheNextOnesCostDiamonds)
{
    const std::pair<int, const char*> cases[] = {
        {1, "c---------"}, {4, "cdd-------"}, {5, "cdd-------"}, {10, "ccccccdd--"}};
    for (auto [discovered, shop] : cases)
    {
        Eco().ResetCurrentLastUnitLevelDiscovered(discovered);
        EXPECT_EQ(Shop(), shop) << "discovered " << discovered;
    }
}

TEST_F(EconomyTest, PricesGrowWithWhatWasBoughtAndRoundHalvesToEven)
{
    Definition->UnitDefinitions[0]->SetBasePrice(5);
    std::vector<double> prices;
    for (int i = 0; i < 4; ++i)
    {
        prices.push_back(Eco().GetUnitCoinPrice(1).Value);
        Eco().IncrementNumUnitsBought(1);
    }
    EXPECT_THAT(prices, ElementsAre(5, 8, 11, 17)); // 5, 7.5, 11.25, 16.875
    EXPECT_DOUBLE_EQ(Eco().GetUnitRefund(1).Value, 0.05) << "the bin must not become a mint";

    for (int i = 0; i < 30; ++i)
        Eco().IncrementNumUnitsBoughtWithDiamonds();
    EXPECT_EQ(Eco().GetUnitDiamondPrice(3).Value, 13); // (0.01 x 30 + 1) x 10
}

TEST_F(EconomyTest, PricesAreCappedByThoseOfBetterUnits)
{
    Definition->UnitDefinitions[4]->SetBasePrice(500);
    Definition->UnitDefinitions[5]->SetBasePrice(600);
    for (const Ref<UnitLevelData>& row : Definition->UnitDefinitions)
        row->InstantBuyUnitLevel = 4;
    Eco().ResetCurrentLastUnitLevelDiscovered(10); // levels 1 to 6 cost coins
    int announced = 0;
    Definition->GetUnitDefinition(3).OnPriceChanged.Add([&] { ++announced; });
    for (int level : {1, 3, 4})
        for (int i = 0; i < 3000; ++i)
            Eco().IncrementNumUnitsBought(level);
    const auto prices = [this] {
        std::vector<double> all;
        for (int level = 1; level <= 6; ++level)
            all.push_back(Eco().GetUnitCoinPrice(level).Value);
        return all;
    };
    EXPECT_THAT(prices(), ElementsAre(10, 20, 125, 250, 500, 600));
    EXPECT_EQ(Eco().GetNextUnitCoinPrice(4).Value, 250);

    announced = 0;
    Eco().IncrementNumUnitsBought(5);
    EXPECT_THAT(prices(), ElementsAre(10, 20, 125, 250, 600, 600))
        << "units that only the shop sells cost no more either";
    EXPECT_EQ(announced, 1) << "its price may follow that of a better one";
}

TEST_F(EconomyTest, ExperienceForSeveralLevelsReportsEachOfThem)
{
    std::vector<int> reached;
    Eco().SignalOnPlayerLevelReached.Add([&](int level) { reached.push_back(level); });
    Eco().AddPlayerXP(10 + 20 + 30 + 7);
    EXPECT_THAT(reached, ElementsAre(2, 3, 4));
    EXPECT_EQ(Eco().PlayerLevelXP(), 7);
    EXPECT_EQ(Eco().LastPlayerLevelRewardedFor(), 1) << "their rewards are still to come";

    Definition->UserDefinitions[3].LevelUpExp = 0;
    Eco().AddPlayerXP(5);
    EXPECT_EQ(Eco().GetPlayerLevel(), 4);
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(EconomyTest, HighLevelsRewardMinutesOfBoardEarnings)
{
    Definition->UserDefinitions[4].RewardMinutes = 5;
    Eco().SetHighestLifetimeSlotsEarnings(1e24);
    for (auto [level, coins] : {std::pair{4, 0.}, {5, 3e26}, {300, 3e26}})
        EXPECT_DOUBLE_EQ(Eco().GetRewardByLevel(level, LevelUpRewardType::Coins), coins) << level;
    EXPECT_EQ(Eco().GetRewardByLevel(5, LevelUpRewardType::Diamonds), 0);
}

TEST_F(EconomyTest, OutOfRangeSavedLevelsAreClampedToTheTables)
{
    Definition->ShopUpgradeDefinitions = {Make<ShopUpgradeDefinition>()}; // its list has become empty
    for (int level : {std::numeric_limits<int>::max(), std::numeric_limits<int>::min()})
    {
        State->PlayerLevel.Raw() = State->ShopTrackUpgradeBought.Raw() = level;
        State->OnLoaded();
        Eco().Initialize();
        EXPECT_EQ(Eco().GetPlayerLevel(), level > 0 ? 5 : 1);
        EXPECT_EQ(Eco().GetShopUpgradeCurrentLevel(UpgradeType::Track), 0);
        EXPECT_EQ(Eco().GetNumAffordableUpgradeLevels(UpgradeType::Track, 1e9), 0);
    }
}

TEST_F(EconomyTest, LevelsThatWereReachedBeyondTheTableAreKept)
{
    // Level, rewarded for, kept. In the third case an older version has set the level back.
    const std::tuple<int, int, int> cases[] = {{8, 8, 8}, {9, 7, 9}, {5, 8, 8}, {9000, 1, 25}};
    for (auto [level, rewarded, kept] : cases)
    {
        State->PlayerLevel.Raw() = level;
        State->LastLevelRewardedFor.Raw() = rewarded;
        Eco().Initialize();
        EXPECT_EQ(Eco().GetPlayerLevel(), kept);
        EXPECT_EQ(Eco().LastPlayerLevelRewardedFor(), rewarded) << "nothing is paid twice";
    }
}

TEST_F(EconomyTest, BestAffordableUnitIsTheHighestOrElseTheCheapest)
{
    for (auto [level, price] : {std::pair{1, 10}, {2, 20}, {3, 5}, {4, 30}})
        Definition->UnitDefinitions[size_t(level - 1)]->SetBasePrice(price);
    Eco().ResetCurrentLastUnitLevelDiscovered(8); // levels 1 to 4 cost coins
    Definition->IsInstantButtonLimited = false;   // whatever the game's own values say
    EXPECT_EQ(Eco().GetBestAffordableUnitLevel(15), 3);
    EXPECT_EQ(Eco().GetBestAffordableUnitLevel(3), 3);
    EXPECT_EQ(Eco().GetBestAffordableUnitLevel(100), 4);

    Definition->IsInstantButtonLimited = true;
    Definition->UnitDefinitions[7]->InstantBuyUnitLevel = 4;
    Definition->UnitDefinitions[2]->SetBasePrice(50);
    EXPECT_EQ(Eco().GetBestAffordableUnitLevel(15), 2) << "players with good units don't want the first one";
    Definition->UnitDefinitions[7]->InstantBuyUnitLevel = 12;
    EXPECT_EQ(Eco().GetBestAffordableUnitLevel(100), 4) << "no better than the shop sells for coins";
    Definition->IsInstantButtonAutoLvl = false;
    EXPECT_EQ(Eco().GetInstantBuyUnitLevel(100), 4) << "the same without choosing the best";
}

TEST_F(EconomyTest, OfflineTimeCountsLessInLaterStages)
{
    Definition->OfflineEarnings = {{0, 2, 1.f}, {2, 8, 0.5f}};
    EXPECT_EQ(Eco().GetOfflineEarningsSimulatedSecondsLegacy(3 * 3600), 9000);
    EXPECT_EQ(Eco().GetOfflineEarningsSimulatedSecondsLegacy(10 * 3600), 18000);
}

TEST_F(EconomyTest, LeftoverUpgradeCoinsAreConvertedWhenAModeStarts)
{
    const double before = Currency::Instance()->Coins();
    Eco();
    EXPECT_EQ(Currency::Instance()->Coins(), before + 3 * 10000);
    EXPECT_EQ(Currency::Instance()->GetCurrency(CurrencyID::UpgCoins), 0);
}

TEST_F(EconomyTest, RemoteArraysAreAppliedByTheirOwnRules)
{
    FirebaseEconomyDefinition config;
    config.InstantBuyLvls = std::vector<int>(11, 7); // one too few: all are ignored
    config.PriceGrowCoeffs = {1.1f};                 // the last one applies to all further levels
    config.BasePriceOverrides = {1500};
    Definition->Apply(config);
    EXPECT_EQ(Definition->GetUnitDefinition(1).InstantBuyUnitLevel, 1);
    EXPECT_EQ(Definition->GetUnitDefinition(12).PriceCoeff, 1.1f);
    EXPECT_EQ(Definition->GetUnitDefinition(1).BasePrice(), 1500);
    EXPECT_EQ(Definition->GetUnitDefinition(2).BasePrice(), 20);
    EXPECT_EQ(Definition->RateAppAtUnitLevel, 10) << "a record always brings this one";
}

TEST_F(EconomyTest, InvalidRemoteValuesAreIgnored)
{
    FirebaseEconomyDefinition config;
    config.NumUnitsLockedForBuy = -2000000000;
    config.NumUnitsForDiamonds = 2000000000;
    config.InstantBuyLvls = config.FreeUnitLvls = std::vector<int>(12, 2000000000);
    config.BasePriceOverrides = {-1, 7};
    config.PriceGrowCoeffs = {0};
    config.DiamondPrices = {-5, 7};
    config.UnitEarningsOverrides = {-1000, 7};
    Definition->Apply(config);
    EXPECT_EQ(Definition->NumberOfUnitsLockedForBuy, 2);
    EXPECT_EQ(Definition->NumberOfUnitsOrderedForDiamonds, 2);
    const UnitLevelData& first = Definition->GetUnitDefinition(1);
    EXPECT_EQ(first.InstantBuyUnitLevel, 1);
    EXPECT_EQ(first.FreeUnitLevel, 1);
    EXPECT_EQ(first.BasePrice(), 10);
    EXPECT_EQ(first.PriceCoeff, 1.5f);
    EXPECT_EQ(first.DiamondPrice, 10);
    EXPECT_EQ(first.EarningsPerSec(), 0);
    const UnitLevelData& second = Definition->GetUnitDefinition(2);
    EXPECT_EQ(second.BasePrice() + second.DiamondPrice + second.EarningsPerSec(), 21);

    Type::Of<EconomyDefinition>().FindField("diamondPriceGrowth")->Set(Definition.Get(), Any(-0.5f));
    for (int i = 0; i < 5; ++i)
        Eco().IncrementNumUnitsBoughtWithDiamonds();
    EXPECT_EQ(Eco().GetUnitDiamondPrice(3).Value, 1) << "diamond cars never pay the player";
}

TEST(EconomyState, OnlyRecordsWithoutRewardDataCountRewardsAsPaid)
{
    auto old = Make<EconomyStateSO>();
    old->WriteDefaults();
    old->PlayerLevel.Raw() = 9;
    old->OnLoaded();
    EXPECT_EQ(old->LastLevelRewardedFor, 9);

    auto recent = Make<EconomyStateSO>();
    recent->WriteDefaults();
    JsonSerializer::FillPlain(*recent, R"({"_playerLevel":3,"_lastLevelRewardedFor":1})");
    recent->OnLoaded();
    EXPECT_EQ(recent->LastLevelRewardedFor, 1);

    recent->WriteDefaults(); // an event restarts
    EXPECT_EQ(recent->LastLevelRewardedFor, 1);
}
