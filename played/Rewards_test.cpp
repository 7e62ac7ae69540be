#include "engine/ui/CanvasGroup.h"
#include "game/model/events/BoxEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

class Rewards : public PlayedGame
{
protected:
    bool IsActive(const std::string& path) { return Do("tree " + path + " 0")["active"].As<bool>(); }
};

} // namespace

TEST_F(Rewards, FreeDiamondsComeEveryEightHours)
{
    Do(R"(remote shop_free_gems {"amount":-3,"interval_hrs":0})"); // can't be intended
    RestartGame();
    const double before = Diamonds();
    const std::string claim = "Shop/Frame/FreeGems/ClaimButton";
    Do("tap Shop");
    Do("run 1");
    Do("tap " + claim);
    Do("run 0.2");
    EXPECT_EQ(Diamonds(), before + 3);
    EXPECT_FALSE(IsActive(claim));
    RestartGame(true);
    EXPECT_EQ(Diamonds(), before + 3);
    Do("tap Shop");
    Do("run 1");
    EXPECT_FALSE(IsActive(claim));
    Do("sleep 28800");
    Do("run 1");
    EXPECT_TRUE(IsActive(claim));
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

TEST_F(Rewards, FreeDiamondsAreMarkedAsSoonAsTheyAreReady)
{
    Do(R"(remote shop_free_gems {"amount":3,"interval_hrs":0.02})"); // 72 s
    RestartGame();
    Do("unit ShopFreeGems");
    Do("run 3");
    for (const char* step : {"tap QuestsButton", "run 1", "back", "run 1", // its tick would hide the badge
                             "tap Shop", "run 1", "tap Shop/Frame/FreeGems/ClaimButton", "back", "run 2"})
        Do(step);
    EXPECT_FALSE(IsActive("Rare/Pill/FreeGemsBadge"));
    Do("run 72");
    EXPECT_TRUE(IsActive("Rare/Pill/FreeGemsBadge"));
}

TEST_F(Rewards, PopUpsWaitWhileThePictureBetweenTwoWorldsIsShown)
{
    const auto isSeen = [this] {
        return IsActive("PopUps/GoldenBoxes") &&
               CanvasGroup::AlphaOf(_driver.FindObject("PopUps/GoldenBoxes")) > 0;
    };
    game::MergerGame::EventAggregator()->Trigger(game::EventGoldenBoxGained(3));
    Do("run 0.1");
    EXPECT_TRUE(isSeen());
    Do("mode event food");
    Do("run 0.7");
    EXPECT_FALSE(isSeen());
    Do("run 2.3");
    EXPECT_TRUE(isSeen());
    Do("run 3");
    EXPECT_FALSE(isSeen());
}

} // namespace played
