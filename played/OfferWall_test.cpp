#include "framework/data/currency/Currency.h"
#include "played/PlayedGame.h"
#include "services/ads/IAds.h"
#include "services/offerwall/OfferWallManager.h"

namespace played
{
namespace
{

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

class OfferWall : public PlayedGame
{
protected:
    // What a report of the wall pays.
    std::vector<double> Paid(int64_t change, int64_t total, const char* currency = "diamonds")
    {
        std::vector<double> amounts;
        const auto rewards =
            Manager.TryGetRewardDifference(OfferWallCurrencyUpdates{{currency, change, total}});
        for (const Ref<CurrencyReward>& reward : rewards.value())
        {
            amounts.push_back(reward->GetCurrencyAmount().Value);
            Manager.ConfirmRewardsAsClaimed(reward);
        }
        return amounts;
    }

    IOfferWallManager& Manager = *AGame::Service<IOfferWallManager>();
};

} // namespace

TEST_F(OfferWall, PaysEachCreditOnce)
{
    EXPECT_THAT(Paid(30, 100), ElementsAre(30)) << "what came before isn't ours to pay";
    EXPECT_THAT(Paid(20, 120), ElementsAre(20));
    EXPECT_THAT(Paid(20, 120), IsEmpty());
    EXPECT_THAT(Paid(5, 5, "moons"), IsEmpty()) << "no currency of the game";
    EXPECT_FALSE(Manager.TryGetRewardDifference({}));

    Currency::Instance()->OfferWallHistory.clear();
    EXPECT_THAT(Paid(3, 16'777'220), ElementsAre(3)) << "large totals are exact";
}

// None of the networks has a wall; one that did would pay players like this.
TEST_F(OfferWall, PaysWhatANetworkReportsAndStaysHiddenFromPlayers)
{
    Do("unit Leaderboards");
    Do("run 5");
    DismissReport();
    Do("tap MoreFeatures/More");
    EXPECT_FALSE(Do("tree Menu/Wall 0")["active"].As<bool>());
    const double before = Diamonds();
    AGame::Service<IAds>()->OnOfferWallCurrencyChangeSignal.Dispatch({{"diamonds", 30, 100}}, "");
    EXPECT_EQ(Diamonds(), before + 30);
}

} // namespace played
