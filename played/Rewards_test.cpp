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

} // namespace played
