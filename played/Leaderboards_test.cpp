#include <fmt/format.h>

#include "engine/base/Random.h"
#include "framework/core/AGame.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/meta/leaderboards/LeaderboardsWindowController.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/windows/WindowID.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;
using testing::DoubleNear;
using testing::Pointwise;

class Leaderboards : public PlayedGame
{
protected:
    // A ranking of the player and these bots, which are all alike.
    static void SetBots(BotProgressionBehaviourType behaviour, int bots, float start, float passOffset)
    {
        LeaderboardPopulation& population =
            Assets::Require<LeaderboardGenerationSettings>("leaderboard_main")->Population;
        population.LastPositionOutsideTheTop = bots + 2;
        population.LowestPossiblePosition = bots + 2;
        population.AllBotEntitiesTypeData = {{behaviour, bots, start, start, passOffset, passOffset}};
    }
    static const std::vector<LeaderboardEntity>& BoardWhenPlayerHas(double earnings)
    {
        GameModeSaveData::Main().Statistics().TotalEarnings = earnings;
        Manager().GenerateLeaderboardEntities(LeaderboardVersion::MAIN);
        return Manager().NewestGeneratedLeaderboardEntities();
    }
    static LeaderboardsManager& Manager() { return *AGame::Service<LeaderboardsManager>(); }

    std::string Shown(const char* path) { return Do(std::string("text ") + path)["text"].As<std::string>(); }
};

TEST_F(Leaderboards, BotsProgressWithThePlayerAndFallBehind)
{
    const auto bot = [](double earnings) {
        return std::ranges::find(BoardWhenPlayerHas(earnings), false, &LeaderboardEntity::IsPlayer)
            ->LeaderboardValue;
    };
    SetBots(BotProgressionBehaviourType::NORMAL, 1, 100, 50);
    EXPECT_THAT((std::vector{bot(0), bot(150), bot(450)}), Pointwise(DoubleNear(0.001), {100., 150., 200.}));
    SetBots(BotProgressionBehaviourType::NEMESIS, 1, 100, 50);
    EXPECT_THAT((std::vector{bot(0), bot(150), bot(450)}),
                Pointwise(DoubleNear(0.001), {0., 234.147, 464.112}));
}

TEST_F(Leaderboards, ThePlayerRanksAboveBotsWithEqualScores)
{
    SetBots(BotProgressionBehaviourType::NORMAL, 3, 100, 50);
    EXPECT_TRUE(BoardWhenPlayerHas(150).front().IsPlayer);
    EXPECT_TRUE(BoardWhenPlayerHas(149).back().IsPlayer);
}

TEST_F(Leaderboards, AreSortedAndReproducible)
{
    const RandomState randomState = random::State();
    for (const double earnings : {0., 5e6, 3e9, 1e18})
    {
        const std::vector<LeaderboardEntity> board = BoardWhenPlayerHas(earnings);
        ASSERT_EQ(board.size(), 1000u);
        for (size_t i = 1; i < board.size(); ++i)
        {
            ASSERT_GE(board[i - 1].LeaderboardValue, board[i].LeaderboardValue);
            ASSERT_EQ(board[i].Position, int(i) + 1);
        }
        const std::vector<LeaderboardEntity>& again = BoardWhenPlayerHas(earnings);
        EXPECT_TRUE(std::ranges::equal(board, again, {}, &LeaderboardEntity::Name, &LeaderboardEntity::Name));
    }
    EXPECT_EQ(random::State(), randomState);
}

// The list fills while the player watches, and opens at their own rank.
TEST_F(Leaderboards, OpenAtThePlayersRankAndCanBePaged)
{
    const auto firstRow = [this] {
        Do("run 1.5");
        return Do("tree Leaderboards/Frame/List/Content 1")["children"][0].As<std::string>();
    };
    const auto isPinned = [this] { return Do("tree Leaderboards/Frame/Mine 0")["active"].As<bool>(); };

    Do("unit Leaderboards");
    Do("run 3");
    Do("give Coins 6000000");
    Do("tap MoreFeatures/More");
    Do("run 1");
    Do("tap Menu/Ranks");
    EXPECT_EQ(firstRow(), "951"); // not ranked yet: the end of the list
    EXPECT_TRUE(isPinned());
    Do("give Coins 100000000000");
    Do("tap RefreshButton");
    const std::string mine = firstRow();
    EXPECT_NE(mine, "951");
    EXPECT_FALSE(isPinned());
    Do("tap ForwardPageButton");
    EXPECT_EQ(firstRow(), std::to_string(std::stoi(mine) + 50));
    Do("tap Top10PositionButton");
    Do("hold ForwardPageButton 1"); // turns the page after 0.5, 0.7 and 0.9 s
    EXPECT_EQ(firstRow(), "151");
    Do("hold ForwardPageButton 8"); // to the end
    Do("hold BackPageButton 0");    // within one frame
    EXPECT_EQ(firstRow(), "901");
    Do("tap Top10PositionButton");
    Do("tap BackPageButton"); // already at the top
    EXPECT_EQ(firstRow(), "1");
    EXPECT_EQ(Shown("Content/1/Position"), "#1");
    Do("tap YourPositionButton");
    EXPECT_EQ(firstRow(), mine);
    Do("tap EventLeaderboardButton"); // locked: there was no event yet
    EXPECT_EQ(firstRow(), mine);
    Do("tap Leaderboards/Frame/Close");
    Do("run 1");
    Do("tap MoreFeatures/More");
    Do("run 1");
    Do("tap Menu/Ranks");
    EXPECT_EQ(firstRow(), mine);
}

// It counts the event's own money, and is the open tab while the player is in the event.
TEST_F(Leaderboards, HaveATabForTheEvent)
{
    const auto value = [this](const char* row) {
        return Shown(fmt::format("Leaderboards/Frame/{}/Value", row).c_str());
    };
    DisableOfflineFailsafe();
    Do("unit Leaderboards");
    Do("run 3");
    Do("background");
    Do("sleep 30000"); // the first one begins
    Do("foreground");
    Do("run 5");
    Do("tap EventButton");
    Do("run 3");
    Do("give EventCoins 7");
    Do("tap MoreFeatures/More");
    Do("run 1");
    Do("tap Menu/Ranks");
    Do("run 1.5");
    EXPECT_EQ(value("Mine"), "7");
    Do("tap MainLeaderboardButton");
    Do("run 1.5");
    EXPECT_EQ(value("Mine"), "0");

    // A slow phone is still loading the event's earnings when the player opens its tab.
    RestartGame();
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::Leaderboards,
                                              LeaderboardsContext{LeaderboardVersion::EVENT});
    _driver.FindObject("Top10PositionButton").Get<Button>()->OnClick.Dispatch();
    Do("run 1.5");
    EXPECT_EQ(value("Mine"), "7");
    EXPECT_EQ(Shown("Content/1/Position"), "#1") << "the list stays where the player has moved it";

    // The result is kept until the next event begins.
    const auto rival = [] {
        return Manager().GetLeaderboardEntities(LeaderboardVersion::EVENT, 1, 1)[0].Name;
    };
    const std::string first = rival();
    Do("back");
    Do("sleep 260000");
    Do(R"(until {"mode": "cars"} 20)");
    Do("run 3");
    Manager().GenerateLeaderboardEntities(LeaderboardVersion::EVENT);
    EXPECT_EQ(Manager().NewestGeneratedPlayerEntity().LeaderboardValue, 7);
    EXPECT_EQ(rival(), first);

    for (int day = 0; day < 3 && Do("state")["event"]["current"].Or(std::string()).empty(); ++day)
    {
        Do("sleep 86400");
        Do("run 3");
    }
    Manager().GenerateLeaderboardEntities(LeaderboardVersion::EVENT);
    EXPECT_EQ(Manager().NewestGeneratedPlayerEntity().LeaderboardValue, 0);
    EXPECT_NE(rival(), first);
}

TEST_F(Leaderboards, OpenOnTheMainGameTabWithoutAnEvent)
{
    Do("unit Leaderboards");
    Do("run 3");
    Do("mode event"); // as only developers can
    Do("run 3");
    Do("tap MoreFeatures/More");
    Do("run 1");
    Do("tap Menu/Ranks");
    Do("run 1.5");
    EXPECT_TRUE(Do("tree MainLeaderboardButton/Selected 0")["active"].As<bool>());
}

TEST_F(Leaderboards, IgnoreInvalidRemoteSettings)
{
    const std::string good =
        R"({"lowest_possible_position":9,"last_position_outside_the_top":5,"all_bot_entities_type_data":[)"
        R"({"_population_size":3,"_min_leaderboard_starting_value":1,"_max_leaderboard_starting_value":2}]})";
    const auto isUsable = [&](const std::string& from, const std::string& to) {
        std::string text = good;
        text.replace(text.find(from), from.size(), to);
        return RemoteConfigValue(text).TypedValue<LeaderboardPopulation>().IsUsable();
    };
    EXPECT_TRUE(isUsable("", ""));
    EXPECT_FALSE(isUsable(R"(_value":1)", R"(_value":0)")); // no player could pass such a bot
    EXPECT_FALSE(isUsable("top\":5", "top\":1"));           // the list would be empty
    EXPECT_FALSE(isUsable("size\":3", "size\":2000000000"));
}

} // namespace
} // namespace played
