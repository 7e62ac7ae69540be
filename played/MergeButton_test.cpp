#include "played/PlayedGame.h"

namespace played
{
namespace
{

class MergeButton : public PlayedGame
{
protected:
    // Empty if there is none.
    std::string Caption()
    {
        const Json caption = Do("tree Next/Merges");
        return caption["active"].As<bool>() ? Do("text Next/Merges/Text")["text"].AsText() : "";
    }
};

} // namespace

TEST_F(MergeButton, CountsPossibleMergesAndDoesOnePerTap)
{
    Discover(2);
    Do("run 1");
    EXPECT_EQ(Caption(), "");
    Do("unit 1");
    Do("unit 1");
    Do("run 1");
    EXPECT_EQ(Caption(), "Pairs: 2"); // what the new pair makes already has a twin

    RestartGame();
    Do("run 1");
    EXPECT_EQ(Caption(), "Pairs: 2");
    Do("mode event");
    Do("run 5");
    EXPECT_EQ(Caption(), "");
    Do("mode cars");
    Do("run 5");
    EXPECT_EQ(Caption(), "Pairs: 2");

    Do("tap Next");
    Do("run 1");
    EXPECT_EQ(Caption(), "Pairs: 1");
    Do("tap Next");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    EXPECT_EQ(Caption(), "");
}

TEST_F(MergeButton, CountsPossibleMergesOfANewUnitToo)
{
    for (int i = 0; i < 4; ++i)
        Do("unit 1");
    Do("drag slot:0 slot:1");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    Do("run 2.5");
    Do("tap NewUnitDiscovered/Hero/Continue");
    Do("run 1");
    EXPECT_EQ(Caption(), "Pairs: 2"); // the other pair, then both results
}

TEST_F(MergeButton, StaysAvailableWithTheLastUnit)
{
    const int last = Do("state")["lastUnit"].As<int>();
    for (const int level : {last, last - 1, last - 1})
        Do("unit " + std::to_string(level));
    Do("run 1");
    EXPECT_EQ(Do("text MainButtons/AllFound")["text"].AsText(), "All found!");
    EXPECT_EQ(Caption(), "Pairs: 1");
    Do("tap Next");
    Do("run 1");
    EXPECT_EQ(Caption(), ""); // two of the last unit don't merge
    Do("tap Next");
    EXPECT_EQ(Do("text HintMessage")["text"].AsText(), "The last ones don't merge. Sell a spare!");
}

} // namespace played
