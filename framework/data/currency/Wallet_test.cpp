#include <cmath>
#include <limits>

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/core/TestWorld.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/rewards/ConditionalReward.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "framework/data/storage/Crypt.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

struct SavedWallet : Currency
{
    std::string GetDataStorageSaveName() const override { return "curr"; }
};

struct WalletTest : TestWorld
{
    // A wallet with 100 coins, 5 diamonds and 0 upgrade tokens for new players.
    SavedWallet& NewWallet()
    {
        auto definitions = Make<CurrencyDefinitions>();
        for (auto [id, amount] :
             {std::pair{CurrencyID::Coins, 100}, {CurrencyID::Diamonds, 5}, {CurrencyID::UpgradeTokens, 0}})
        {
            auto definition = Make<CurrencyDefinition>();
            definition->ID = id;
            definition->DefaultValue = amount;
            definitions->List.push_back(definition);
        }
        SceneObject& object = SceneObject::New("Wallet");
        object.SetActive(false);
        auto& wallet = object.Add<SavedWallet>();
        Type::Of<SavedWallet>()
            .FindField("Definitions")
            ->Set(static_cast<Tracked*>(&wallet), Any(Ref(definitions)));
        wallet.SetMainInstance();
        object.SetActive(true);
        return wallet;
    }
    SavedWallet& LoadedWallet()
    {
        SavedWallet& wallet = NewWallet();
        Frame();
        EXPECT_TRUE(wallet.IsLoaded());
        return wallet;
    }
};

} // namespace

TEST_F(WalletTest, CannotChangeBeforeItIsLoaded)
{
    SavedWallet& wallet = NewWallet();
    CurrencyReward reward(CurrencyID::Coins, 50);
    EXPECT_FALSE(reward.TryClaim(false));
    EXPECT_EQ(wallet.GetCurrency(CurrencyID::Coins), 0);
    EXPECT_EQ(wallet.Coins(), -1);
    wallet.AddCurrency(CurrencyID::Coins, 10);
    EXPECT_THROW(wallet.AddCoins(10), Error);

    Frame();
    EXPECT_EQ(wallet.Coins(), 100);
    EXPECT_TRUE(reward.TryClaim(false));
    EXPECT_FALSE(reward.TryClaim(false));
    EXPECT_EQ(wallet.Coins(), 150);
}

TEST_F(WalletTest, AmountsStayBetweenZeroAndTheLargestNumber)
{
    constexpr double Largest = std::numeric_limits<double>::max();
    SavedWallet& wallet = LoadedWallet();
    struct Case
    {
        double Start;
        std::function<void()> Change;
        double Expected, Difference;
    };
    for (const Case& c : std::vector<Case>{
             {Largest, [&] { wallet.AddCurrency(CurrencyID::Coins, 1); }, Largest, 1},
             {20, [&] { wallet.AddCurrency(CurrencyID::Coins, -50); }, 0, -50},
             {20, [&] { wallet.SpendCurrency(CurrencyID::Coins, 30); }, 0, -30},
             {20,
              [&] {
                  wallet.SpendCurrency({CurrencyID::Coins, 5});
              },
              15, -5},
             {20, [&] { wallet.SetCurrency(CurrencyID::Coins, -5); }, -5, -25},
             {20, [&] { wallet.AddCoins(-50); }, -30, -50},
         })
    {
        wallet.SetCoins(c.Start);
        std::vector<double> received;
        Action<double, double, glm::vec3> listener = [&](double amount, double difference, glm::vec3) {
            received = {amount, difference};
        };
        wallet.SignalOnCoinsChange.Add(listener);
        c.Change();
        wallet.SignalOnCoinsChange.Remove(listener);
        EXPECT_EQ(wallet.Coins(), c.Expected);
        EXPECT_THAT(received, ElementsAre(c.Expected, c.Difference));
    }
    wallet.SetCoins(20);
    for (double amount : {double(NAN), double(INFINITY)})
        wallet.AddCurrency(CurrencyID::Coins, amount);
    EXPECT_EQ(wallet.Coins(), 20);
    EXPECT_EQ(TakeErrors().size(), 2u);
    try
    {
        wallet.GetCurrency(CurrencyID::XP);
        FAIL();
    }
    catch (const Error& error)
    {
        EXPECT_STREQ(error.what(), "Currency with ID XP not available");
    }
}

TEST_F(WalletTest, SavesKeepCurrenciesUnknownToThisVersion)
{
    files::Write(DataFolder() + "/curr.dat",
                 Crypt("moss").Encrypt(R"({"Items":[{"ID":"Coin","Value":7.0},{"ID":"Pearl","Value":3.0},)"
                                       R"({"ID":"Diamond","Value":-2.0}],"OW":{"Coins":4.0}})"));
    SavedWallet& wallet = LoadedWallet();
    EXPECT_EQ(wallet.Coins(), 7);
    EXPECT_EQ(wallet.Diamonds(), 0);
    EXPECT_EQ(wallet.OfferWallHistory[CurrencyID::Coins], 4);
    wallet.AddCurrencies({{CurrencyID::Coins, 1}, {CurrencyID::UpgradeTokens, 2}}, true);
    Frame();
    EXPECT_EQ(
        Crypt("moss").Decrypt(*files::Read(DataFolder() + "/curr.dat")),
        R"({"Items":[{"ID":"Coin","Value":8.0},{"ID":"Pearl","Value":3.0},{"ID":"Diamond","Value":0.0},)"
        R"({"ID":"UpgradeTokens","Value":2.0}],"OW":{"Coins":4.0}})");
}

TEST_F(WalletTest, DisplayValuesMatchTheRealAmountAfterARefresh)
{
    SavedWallet& wallet = LoadedWallet();
    std::vector<double> shown;
    wallet.SignalOnCoinsDisplayValueChange.Add([&](double value, double) { shown.push_back(value); });
    wallet.AddCurrency(CurrencyID::Coins, 50);
    EXPECT_EQ(wallet.GetDisplayValue(CurrencyID::Coins), 100);
    wallet.AddCurrencyDisplayValue(CurrencyID::Coins, 20);
    wallet.SetCurrencyDisplayValue(CurrencyID::Coins, 130);
    EXPECT_THAT(shown, ElementsAre(120, 130));
    wallet.RefreshAllDisplayValues();
    EXPECT_EQ(wallet.GetDisplayValue(CurrencyID::Coins), 150);
}

TEST_F(WalletTest, AClaimedRewardIsAnnounced)
{
    LoadedWallet();
    auto events = Make<EventAggregator>();
    AGame::RegisterService(events.Get());
    double announced = 0;
    events->Register<EventRewardCurrencyReceived>(
        [&](const EventRewardCurrencyReceived& event) { announced = event.CurrencyAmount.Value; });
    CurrencyReward(CurrencyID::Diamonds, 3).TryClaim(true);
    EXPECT_EQ(announced, 3);
}

TEST_F(WalletTest, RewardTreesCombineTheirChildren)
{
    auto leaf = [](int64_t amount, float probability = 100) {
        ConditionalRewardBase reward;
        reward.Amount.CurrencyID = CurrencyID::Coins;
        reward.Amount.Amount = amount;
        reward.Probability = probability;
        return reward;
    };
    auto generate = [](const IConditionalReward& reward) {
        std::vector<CurrencyAmount> amounts;
        reward.GenerateCurrencyAmounts(amounts, true);
        return amounts;
    };
    ConditionalRewardLevel1 node;
    node.Type = ConditionalRewardType::AND;
    node.Rewards = {leaf(3), leaf(4), leaf(100, 0)};
    EXPECT_THAT(generate(node), ElementsAre(CurrencyAmount{CurrencyID::Coins, 7}));

    node.Type = ConditionalRewardType::OR;
    node.Rewards = {leaf(3, 0), leaf(4, 50)};
    for (int i = 0; i < 20; ++i) // the weight isn't a second chance to get nothing
        EXPECT_THAT(generate(node), ElementsAre(CurrencyAmount{CurrencyID::Coins, 4}));
    node.Rewards.clear();
    EXPECT_THAT(generate(node), IsEmpty());

    RandomCurrencyAmount amount{.Amount = 57};
    amount.UseModulo = true;
    EXPECT_EQ(amount.GetCurrencyAmount().Value, 50);
    amount.Modulo = 0;
    EXPECT_EQ(amount.GetCurrencyAmount().Value, 0);
    amount = {.IsRandom = true, .MinAmount = 5, .MaxAmount = 6};
    EXPECT_EQ(amount.GetCurrencyAmount().Value, 5);
}
