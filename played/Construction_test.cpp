#include <fmt/format.h>

#include "engine/core/Scene.h"
#include "game/board/slots/SlotManager.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;
using State = SlotConstructionState;

// The block that players build next.
class Construction : public PlayedGame
{
protected:
    // Starts again with this configuration, which has one entry for each new slot.
    void Begin(const char* definition, int skipSeconds = 60)
    {
        Do(fmt::format(
            R"(remote slot_construction_config {{"enabled": true, "skip_sec_per_ad": {}, "defs": [{}]}})",
            skipSeconds, definition));
        RestartGame();
        Do("run 3");
    }
    // The rewards of level 2 allow two more slots.
    void ReachLevelTwo()
    {
        Do("give XP 16");
        Do(R"(until {"windows": ["LevelUp"]} 4)");
        Do("run 1");
        Do("tap LevelUp/Hero/Continue");
        Do("run 3");
    }
    State BlockState()
    {
        return GameMode::Current()->NextSlotPlaceholder()->CurrentInstance()->CurrentState();
    }
    void TapTwiceInOneFrame()
    {
        Ref<SceneObject> button;
        ASSERT_TRUE(
            GameMode::Current()->NextSlotPlaceholder()->CurrentInstance()->TryGetButtonTransform(button));
        button->Get<Button>()->OnClick.Dispatch();
        button->Get<Button>()->OnClick.Dispatch();
    }
    size_t Slots() { return GameMode::Current()->SlotManager()->Slots().size(); }
};

} // namespace

TEST_F(Construction, TakesMoneyAndTimeAndContinuesDuringAbsences)
{
    Begin(R"({"sec": 300, "cost": 500})");
    EXPECT_EQ(BlockState(), State::HasAllCurrentlyAvailableSlots);
    ReachLevelTwo();
    EXPECT_EQ(BlockState(), State::NewSlotAvailable);
    Do("give Coins 1000");
    const double coins = Coins();
    TapTwiceInOneFrame();
    Do("run 1");
    EXPECT_EQ(Coins(), coins - 500);
    EXPECT_EQ(BlockState(), State::SlotConstructionInProgress);

    _game.Quit();
    _game.PassTime(305);
    _game.Start();
    Do(R"(until {"screen": "Main"} 10)");
    Do("run 3");
    EXPECT_EQ(BlockState(), State::SlotConstructionCompleted);
    EXPECT_EQ(Slots(), 4u);
    Do("tap BoardNextSlot");
    _driver.Answer("tap BoardNextSlot/Completed/Finish"); // one tap too many
    Do("run 5");
    EXPECT_EQ(Slots(), 5u);
    EXPECT_EQ(BlockState(), State::NewSlotAvailable);
    RestartGame(true);
    EXPECT_EQ(Slots(), 5u);
}

TEST_F(Construction, NeedsEnoughMoneyButNoVideoForTheLastSeconds)
{
    Begin(R"({"sec": 20, "cost": 1, "cost_offset": 3})");
    ReachLevelTwo();
    Do("tap BoardNextSlot/Available/Buy");
    Do("run 1");
    EXPECT_EQ(BlockState(), State::NewSlotAvailable);
    Do("give Coins 1000000000");
    Do("tap BoardNextSlot"); // in its middle, next to the button
    Do("run 1");
    Do("tap BoardNextSlot"); // 19 s left
    Do("run 1");
    EXPECT_EQ(Slots(), 5u);
}

TEST_F(Construction, AVideoShortensTheWaitWhateverTheServerSays)
{
    Begin(R"({"sec": 300})", 0);
    EXPECT_EQ(Do("log")["lines"].Size(), 1u);
    ReachLevelTwo();
    Do("tap BoardNextSlot");
    Do("run 1");
    Do("ads watch");
    Do("tap BoardNextSlot");
    Do("run 8");
    EXPECT_EQ(BlockState(), State::SlotConstructionCompleted);
}

TEST_F(Construction, DoubleTapsFinishOnlyOneSlot)
{
    Begin(R"({}, {"sec": 300, "cost": 500})"); // the first one takes no time or money
    ReachLevelTwo();
    ASSERT_EQ(BlockState(), State::SlotConstructionCompleted);
    const size_t before = Slots();
    TapTwiceInOneFrame();
    EXPECT_EQ(Slots(), before + 1);
}

TEST_F(Construction, BelongsToItsMode)
{
    Begin(R"({"sec": 300})");
    ReachLevelTwo();
    Do("tap BoardNextSlot/Available/Buy");
    Do("run 1");
    Do("mode event");
    Do("run 5");
    EXPECT_EQ(BlockState(), State::HasAllCurrentlyAvailableSlots);
    Do("mode cars");
    Do("run 5");
    EXPECT_EQ(BlockState(), State::SlotConstructionInProgress);
}

TEST_F(Construction, WorksDespiteAbsurdRemoteDurations)
{
    Begin(R"({"sec": 1e30, "cost": 500})");
    ReachLevelTwo();
    Do("give Coins 1000");
    TapTwiceInOneFrame();
    Do("run 1");
    EXPECT_EQ(BlockState(), State::SlotConstructionInProgress);
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

} // namespace played
