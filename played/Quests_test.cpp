#include "game/meta/quests/Quest.h"
#include "game/model/events/QuestEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

class Quests : public PlayedGame
{
protected:
    Json Board() { return Do("state")["quests"]; }
    double Diamonds() { return Do("state")["currencies"]["Diamonds"].As<double>(); }
    void OpenQuests()
    {
        Do("tap QuestsButton");
        Do(R"(until {"windows": ["Quests"]} 3)");
        Do("run 1");
    }
};

} // namespace

TEST_F(Quests, ANewPlayerClaimsHisFirstPrizeOnceAlsoWhenThePhoneKillsTheGame)
{
    EXPECT_EQ(Board().Size(), 0u);
    Discover(4); // brings quests
    EXPECT_EQ(Board().Size(), 4u);
    EXPECT_EQ(Board()["first_prize"].As<std::string>(), "1/1");
    const double before = Diamonds();
    OpenQuests();
    game::MergerGame::EventAggregator()->Register<game::EventQuestClaimed>(
        [](game::EventQuestClaimed&) { throw Error("a listener's mistake"); });
    Do("tap Quests/Frame/List/Content/1/ClaimableState/ClaimButton");
    Do("run 0.1");
    EXPECT_EQ(Do("log")["lines"].Size(), 1u);
    EXPECT_EQ(Diamonds(), before + 5);
    StartAgain(true);
    EXPECT_EQ(Diamonds(), before + 5);
    EXPECT_EQ(Board().Size(), 3u);
    EXPECT_EQ(Board()["first_prize"].Or(std::string()), "");
}

TEST_F(Quests, PlayingCountsAndTheNextHourFillsTheFreePlaces)
{
    Discover(4); // brings quests
    for (const char* merge : {"drag slot:0 slot:2", "drag slot:0 slot:3"})
    {
        Do("unit 1");
        Do("unit 1");
        Do(merge);
        Do("run 0.5");
    }
    EXPECT_EQ(Board()["first_merges"].As<std::string>(), "2/5") << Do("state").Write();
    Do("mode event");
    Do("run 6");
    EXPECT_EQ(Board().Size(), 0u);
    Do("mode cars");
    Do("run 6");
    EXPECT_EQ(Board()["first_merges"].As<std::string>(), "2/5");
    Do("sleep 7200");
    Do("run 2");
    EXPECT_EQ(Board().Size(), 5u);
}

// The tick keeps other badges away, so it may not stay for ever.
TEST_F(Quests, TheButtonIsTickedUntilWhatIsFinishedWasLookedAt)
{
    const auto isTicked = [this]
    {
        return Do("tree QuestsButton/Done")["active"].As<bool>();
    };
    Discover(4); // brings one that is done
    EXPECT_TRUE(isTicked());
    OpenQuests();
    Do("back");
    Do("run 1");
    EXPECT_FALSE(isTicked());
}

} // namespace played
