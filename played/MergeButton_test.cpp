#include "played/PlayedGame.h"

namespace played
{
namespace
{

class MergeButton : public PlayedGame
{
protected:
    // Empty without one.
    std::string Caption()
    {
        const Json caption = Do("tree Next/Merges");
        return caption["active"].As<bool>() ? Do("text Next/Merges/Text")["text"].AsText() : "";
    }
};

} // namespace

TEST_F(MergeButton, CountsWhatThereIsToMergeAndDoesOneATap)
{
    Discover(2);
    Do("run 1");
    EXPECT_EQ(Caption(), "");
    Do("unit 1");
    Do("unit 1");
    Do("run 1");
    EXPECT_EQ(Caption(), "Merge 2"); // what the new ones make has a twin already

    StartAgain();
    Do("run 1");
    EXPECT_EQ(Caption(), "Merge 2");
    Do("mode event");
    Do("run 5");
    EXPECT_EQ(Caption(), "");
    Do("mode cars");
    Do("run 5");
    EXPECT_EQ(Caption(), "Merge 2");

    Do("tap Next");
    Do("run 1");
    EXPECT_EQ(Caption(), "Merge 1");
    Do("tap Next");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    EXPECT_EQ(Caption(), "");
}

} // namespace played
