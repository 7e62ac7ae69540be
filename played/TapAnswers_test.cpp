#include <fmt/format.h>

#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{

class TapAnswers : public PlayedGame
{
protected:
    void Expect(const std::string& target, const std::string& answer)
    {
        Do("tap " + target);
        EXPECT_EQ(Do("text HintMessage")["text"].AsText(), answer);
        Do("run 2");
        EXPECT_TRUE(Scenes::FindObject("HintMessage")) << "long enough to read it, also behind another";
    }
};

// Players also tap things that aren't buttons.
TEST_F(TapAnswers, ExplainThingsThatAreNotButtons)
{
    const std::pair<const char*, const char*> things[] = {
        {"BoardNextSlot/Locked", "Opens at player level 2!"},
        {"slot:2", "Room for one more!"},
        {"MainButtons/ProgressTouch", "Merge two of your best for a new one!"},
        {"MainButtons/Best", "Pip, your best so far!"}};
    for (const auto& [target, answer] : things)
        Expect(target, answer);
}

TEST_F(TapAnswers, CallTheTrackWhatTheThemeCallsIt)
{
    Do("mode short_event soccer");
    Do("run 3");
    Do("give XP 30");
    Do(R"(until {"windows": ["LevelUp"]} 5)");
    Do("run 1");
    Expect("LevelUp/Hero/Rewards/Track", "More room on the pitch!");
}

TEST_F(TapAnswers, DisappearWhenTheModeChanges)
{
    Do("tap BoardNextSlot/Locked");
    Do("mode event food");
    Do("run 2");
    EXPECT_FALSE(Scenes::FindObject("HintMessage"));
}

TEST_F(TapAnswers, SayHowToGetACarThatIsNotForSale)
{
    Discover(4);
    Do("tap MainButtons/Shop");
    Do("run 1.5");
    Expect("Content/4/PurchaseButton", "Reach number 8 to buy it!");
    Expect("Content/5/PurchaseButton", "Merge to get this one!");
    Do("tap Shop/Frame/Close");
    Do("run 0.7");
    Do("tap MainButtons/Shop");
    EXPECT_FALSE(Scenes::FindObject("HintMessage")) << "the player has read it";
}

// It never costs coins, but diamonds.
TEST_F(TapAnswers, SayHowToGetOneOfTheLastCars)
{
    const int last = game::GameMode::Current()->Definition()->GetMaxUnitLevel();
    Do(fmt::format("unit {}", last - 3));
    Do("run 5");
    DismissReport();
    Do("tap MainButtons/Shop");
    Do("run 1.5");
    Expect(fmt::format("Content/{}/PurchaseButton", last - 3),
           fmt::format("Reach number {} to buy it!", last - 1));
}

} // namespace played
