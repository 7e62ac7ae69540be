#include "game/board/drag/SlotDragEvents.h"
#include "game/board/slots/SlotManager.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;
using ::testing::Contains;
using ::testing::ElementsAre;
using ::testing::Not;

// What the player hears, as recorded by the driver.
class Sounds : public PlayedGame
{
protected:
    Sounds()
    {
        Do("listen");
        Do("run 0.5"); // the music begins
    }

    // The clips that play after the command, in order.
    std::vector<std::string> HeardAfter(const std::string& command, const char* seconds = "1.5")
    {
        Do("listen");
        Do(command);
        Do(std::string("run ") + seconds);
        const Json report = Do("listen");
        std::vector<std::string> clips;
        for (const Json& sound : report["sounds"].Items())
            if (sound["volume"].As<float>() > 0)
                clips.push_back(sound["clip"].AsText());
        return clips;
    }
};

} // namespace

TEST_F(Sounds, WindowsMakeOneSoundOnOpeningAndOneOnClosing)
{
    EXPECT_THAT(HeardAfter("tap Rare/Pill/Plus"), ElementsAre("ButtonClick", "ToastIn"))
        << "also where the button is hidden by what it opens";
    EXPECT_THAT(HeardAfter("back"), ElementsAre("ToastIn"));
}

TEST_F(Sounds, CarsMakeASoundAsSoonAsTheyAreTouched)
{
    Do("unit 1");
    Do("run 1");
    EXPECT_THAT(HeardAfter("tap slot:0", "0.3"), ElementsAre("HighlightSlot"));

    Do("drag slot:0 track");
    Do("run 0.5");
    EXPECT_THAT(HeardAfter("tap RoadUnit", "0.3"), ElementsAre("ButtonClick")) << "it drives faster";
    EXPECT_THAT(HeardAfter("tap slot:0", "0.3"), ElementsAre("ButtonClick")) << "one touch, one sound";
}

TEST_F(Sounds, NewUnitsPlayTheirMergeSoundOnlyInTheirWindow)
{
    Do("unit 1");
    Do("unit 1");
    const auto heard = HeardAfter("drag slot:0 slot:1", "0.5");
    EXPECT_THAT(heard, Contains("MergeEffectInWindow"));
    EXPECT_THAT(heard, Not(Contains("MergeEffect")));
}

TEST_F(Sounds, TurboIsAnnouncedOnceAndNotAgainAtTheNextStart)
{
    Do("ads watch");
    Do("tap EarningsBoard/Boost");
    Do("run 1");
    EXPECT_THAT(HeardAfter("tap SpeedUp/Frame/VideoButton", "6"), Not(Contains("TurboEffect")));
    EXPECT_THAT(HeardAfter("tap SpeedUp/Frame/Close"), Contains("TurboEffect").Times(1));
    EXPECT_THAT(HeardAfter("restart", "5"), Not(Contains("TurboEffect")));
}

TEST_F(Sounds, AnimalsHaveNoEngines)
{
    Do("mode short_event animals_old");
    Do("run 3");
    Do("unit 1");
    Do("run 1");
    EXPECT_THAT(HeardAfter("drag slot:0 track"), Contains("ScamperOntoTrack"));
    Do("give Diamonds 10");
    Do("tap EarningsBoard/Boost");
    Do("run 1");
    Do("tap SpeedUp/Frame/PurchaseWithDiamondsButton");
    Do("run 1");
    EXPECT_THAT(HeardAfter("tap SpeedUp/Frame/Close"), Contains("TurboRush"));
}

TEST_F(Sounds, CoinSoundsRiseInPitchOneByOne)
{
    Do("unit 6");
    Do("unit 1");
    Do("run 1");
    Do("drag slot:1 bin");
    Do("run 0.7"); // the bin's own coins
    Do("listen");
    Do("run 1.5");
    const Json report = Do("listen");
    EXPECT_EQ(report["askedTwice"].Size(), 0u);
    std::vector<float> pitches;
    for (const Json& sound : report["sounds"].Items())
        if (sound["clip"].AsText() == "CoinSplash")
            pitches.push_back(sound["pitch"].As<float>());
    EXPECT_EQ(pitches.size(), 8u);
    EXPECT_TRUE(std::ranges::is_sorted(pitches));
}

// The auto-merge hand carries on; the finger only rests on what it holds.
TEST_F(Sounds, TouchingACarDraggedByAutoMergeRepeatsNoSound)
{
    Do("unit AutoMerge");
    Do("run 3");
    Do("unit 1");
    Do("unit 1");
    Do("tap MainButtons/AutoMerge");
    for (int frame = 0; frame < 600 && !SlotDragEvents::IsActualDragInProgress(); ++frame)
        Do("run 0.01");
    ASSERT_TRUE(SlotDragEvents::IsActualDragInProgress());
    const auto& slots = GameMode::Current()->SlotManager()->Slots();
    const auto held = std::ranges::find(slots, SlotDragEvents::CurrentlyDraggedSlot(),
                                        [](const auto& slot) { return slot.Get(); });
    Do("press slot:" + std::to_string(held - slots.begin()));
    const auto heard = HeardAfter("move 540,60", "0.4");
    EXPECT_LE(std::ranges::count(heard, "HighlightSlot"), 2);
    Do("lift");
}

} // namespace played
