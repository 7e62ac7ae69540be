#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/OfflineEarnings.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// From the first car to the next morning.
class FirstDay : public PlayedGame
{
protected:
    std::string Windows() { return Do("state")["windows"].Write(); }
    void Tap(const char* target, double seconds)
    {
        Do(std::string("tap ") + target);
        Do("run " + std::to_string(seconds));
    }
    void Drag(const char* from, const char* to)
    {
        Do(std::string("drag ") + from + " " + to);
        Do("run 1.5");
    }
    void SleepUntilMorning(double seconds)
    {
        _game.Quit();
        _game.PassTime(seconds);
        _game.Start();
        Do(R"(until {"screen": "Main"} 10)");
    }
};

} // namespace

TEST_F(FirstDay, CanBePlayedUntilTheFirstOfflineEarnings)
{
    Economy* economy = &GameMode::Current()->Economy();
    const double price1 = economy->GetUnitCoinPrice(1).Value;
    Tap("MainButtons/Buy", 1);
    EXPECT_DOUBLE_EQ(Coins(), 1000 - price1);
    Tap("MainButtons/Buy", 1);
    Drag("slot:0", "slot:1");
    EXPECT_EQ(Windows(), R"(["NewUnitDiscovered"])");
    Tap("NewUnitDiscovered/Hero/Continue", 1);
    EXPECT_EQ(Board(), "- 2 - - ");

    // The board may grow when the new level's rewards are taken, not before.
    Do("give xp " + std::to_string(economy->GetPlayerNextLevelXPRequirement()));
    Do(R"(until {"windows": ["LevelUp"]} 10)");
    Do("run 1");
    EXPECT_EQ(Board(), "- 2 - - ");
    const double beforeReward = Coins();
    Tap("LevelUp/Hero/Continue", 3);
    EXPECT_DOUBLE_EQ(Coins(), beforeReward + economy->GetRewardByLevel(2, LevelUpRewardType::Coins));
    // The player builds the new blocks; the first one takes a moment.
    Tap("BoardNextSlot/Available/Buy", 4);
    for (const size_t blocks : {5, 6})
    {
        Tap("BoardNextSlot/Completed/Finish", 5);
        EXPECT_EQ(Do("state")["slots"].Size(), blocks);
    }

    Drag("slot:1", "track");
    const double beforeLaps = Coins();
    const double lap = economy->GetUnitSecPerLoop(2);
    Do("run " + std::to_string(4 * lap));
    EXPECT_DOUBLE_EQ(Coins(), beforeLaps + 4 * lap * economy->GetUnitEarnings(2));

    SleepUntilMorning(8 * 3600);
    economy = &GameMode::Current()->Economy();
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Do("run 1");
    const OfflineEarningsSettings& settings = OfflineEarnings::Settings();
    const double paidSeconds =
        economy->GetOfflineEarningsSimulatedSecondsLegacy(8 * 3600) * double(settings.BaseMultiplier);
    // Laps continue while the window is open; the tolerance below allows for them.
    const double beforeClaim = Coins();
    Tap("OfflineEarnings/Frame/VideoRewardButton", 6);
    Tap("LocalAd/Close", 1);
    EXPECT_EQ(Windows(), R"(["ClaimCurrency"])");
    Tap("ClaimCurrency/Hero/Continue", 3);
    EXPECT_EQ(Windows(), "[]");
    const double night = settings.VideoMultiplier * paidSeconds * economy->GetUnitEarnings(2);
    const double oneLap = lap * economy->GetUnitEarnings(2);
    EXPECT_NEAR(Coins() - beforeClaim, night, 3 * oneLap);

    const double wealth = Coins();
    RestartGame();
    EXPECT_NEAR(Coins(), wealth, oneLap);
    EXPECT_THAT(Board(), testing::HasSubstr(" 2* ")) << "between the crates of the night";
    EXPECT_EQ(Do("state")["playerLevel"].As<int>(), 2);
}

} // namespace played
