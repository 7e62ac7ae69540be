#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Quick taps all count, and apply to what the player saw.
class QuickTaps : public PlayedGame
{
protected:
    void Tap(const std::string& target, int times = 1)
    {
        for (; times > 0; --times)
        {
            Do("tap " + target);
            Do("run 0.02"); // ten a second: the touch itself takes the rest
        }
    }
    // A point on the object, from its left edge (0) to its right one (1).
    std::string PointOn(const std::string& object, double x)
    {
        const Json rect = Do("tree " + object)["rect"];
        const double scale = 1080 / double(Screen::Width());
        return fmt::format("{:.0f},{:.0f}", (rect[0].As<double>() + x * rect[2].As<double>()) * scale,
                           (rect[1].As<double>() + 0.5 * rect[3].As<double>()) * scale);
    }
    std::string Windows() { return Do("state")["windows"].Write(); }
};

} // namespace

TEST_F(QuickTaps, OnTheRoadSpeedUpEachPassingCar)
{
    Do("unit 5");
    Do("drag slot:0 track");
    Do("run 2");
    const double initialCoins = Coins();
    Do("run 30");
    const double earnedWithoutTaps = Coins() - initialCoins;
    for (int taps = 0; taps < 300; ++taps)
        Tap("1010,900"); // behind the finish line
    EXPECT_GT(Coins() - initialCoins - earnedWithoutTaps, 1.7 * earnedWithoutTaps);
}

TEST_F(QuickTaps, ThatCloseAWindowBuyNothingBehindIt)
{
    Do("unit 14");
    Do("run 3");
    Do("give Coins 80000");
    Do("give XP 16");
    Do(R"(until {"windows": ["LevelUp"]} 15)");
    Do("run 1");
    const std::string left = PointOn("LevelUp/Hero/Continue", 0.1),
                      right = PointOn("LevelUp/Hero/Continue", 0.9);
    Do("tap " + left);
    Do("run 0.2");
    const std::string board = Board();
    Do("tap " + right);
    Do("run 1");
    EXPECT_EQ(Windows(), "[]");
    EXPECT_EQ(Board(), board);
    EXPECT_GE(Coins(), 81000);
}

TEST_F(QuickTaps, ThatBeginBeforeAWindowHasOpenedDoNotCloseIt)
{
    Do("unit 14");
    Do("run 3");
    Do("give XP 16");
    Do(R"(until {"windows": ["LevelUp"]} 15)");
    Do("run 0.15");
    Do("hold 540,262 0.2"); // meant for the button that it covers
    Do("run 1");
    EXPECT_EQ(Windows(), R"(["LevelUp"])");
}

// Each thumb comes down before the other has left the screen.
TEST_F(QuickTaps, WithTwoThumbsOpenEveryCrate)
{
    for (size_t i = 0; i < GameMode::Current()->SlotManager()->Slots().size(); ++i)
        GameMode::Current()->UnitBoxManager()->SpawnBox(1, BoxQuality::FreeBox);
    Do("run 2");
    EXPECT_EQ(Board(), "1b 1b 1b 1b ");
    std::vector<glm::vec2> crates;
    for (const Ref<ABaseSlotController>& slot : GameMode::Current()->SlotManager()->Slots())
        crates.push_back(ScreenRectOf(slot->Owner(), Canvas::Of(slot->Owner())->WorldCamera()).Center());
    for (size_t i = 0; i < crates.size(); ++i)
    {
        Input::PressPointer(crates[i], int64_t(i) + 1);
        Do("run 0.05");
        if (i > 0)
            Input::LiftPointer(crates[i - 1], int64_t(i));
        Do("run 0.05");
    }
    Input::LiftPointer(crates.back(), int64_t(crates.size()));
    Do("run 1");
    EXPECT_EQ(Board(), "1 1 1 1 ");
}

// The player knows where "Continue" will be, and doesn't wait for it.
TEST_F(QuickTaps, ThatComeTooEarlyCauseNoDelay)
{
    Do("unit 3");
    Do("unit 3");
    Do("run 1");
    Do("drag slot:1 slot:0");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    int taps = 0;
    for (; taps < 10 && Windows() != "[]"; ++taps)
    {
        Do("tap 540,262");
        Do("run 0.27");
    }
    EXPECT_LE(taps, 5);
}

TEST_F(QuickTaps, AllCountOnTheSameTarget)
{
    game::GameMode::Current()->UnitBoxManager()->Suspend();
    Tap("Buy", 4);
    Do("run 0.5");
    EXPECT_EQ(Board(), "1 1 1 1 ");

    for (const auto& slot : game::GameMode::Current()->SlotManager()->Slots())
        slot->SetContent(nullptr);
    Do("give Coins 1e6");
    Do("tap MainButtons/Shop");
    Do("run 1.5");
    Tap("Content/1/PurchaseButton", 4);
    Do("tap Shop/Frame/Close");
    Do("run 1");
    EXPECT_EQ(Board(), "1b 1b 1b 1b ");

    for (const char* crate : {"slot:0", "slot:1", "slot:2", "slot:3"})
        Tap(crate);
    Do("run 1");
    EXPECT_EQ(Board(), "1 1 1 1 ");
}

} // namespace played
