#include <algorithm>

#include <fmt/format.h>

#include "engine/core/Scene.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/board/drag/TrashBin.h"
#include "game/board/hands/AutoHandController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessageController.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/MultiTemplateSwitcher.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// The board and the track.
class BoardGame : public PlayedGame
{
protected:
    // Only what lies exactly under the finger counts.
    void DisableAssists()
    {
        Do("remote allow_merge_tolerance_assist false");
        Do("remote allow_send_to_earn_tolerance_assist false");
        RestartGame();
        Do("run 1");
    }
    ABaseSlotController& Slot(size_t index) { return *GameMode::Current()->SlotManager()->Slots()[index]; }
    static Rect OnScreen(const SceneObject& object)
    {
        return ScreenRectOf(object, Canvas::Of(object)->WorldCamera());
    }
    // The index of the slot that a touch at this point of a slot's picture hits, or -1. (0, 0) is the
    // picture's lower left corner, (1, 1) the upper right one.
    int SlotTouchedAt(const Image& picture, glm::vec2 point)
    {
        const Rect rect = OnScreen(picture.Owner());
        PointerRecord record;
        record.Position = rect.Lerp(point);
        std::vector<RaycastHit> hits;
        Pointer::RaycastAll(record, hits);
        const auto* slot = hits.empty() ? nullptr : hits[0].Object->GetInParents<ABaseSlotController>();
        const auto& slots = GameMode::Current()->SlotManager()->Slots();
        const auto found = std::ranges::find(slots, slot, &Ref<ABaseSlotController>::Get);
        return found == slots.end() ? -1 : int(found - slots.begin());
    }
};

// An item from a newer version of the game.
class StrangeSO : public ASlotItemSO
{
public:
    static void Describe(TypeBuilder<StrangeSO>& type) { type.Base<ASlotItemSO>(); }
};

} // namespace

TEST_F(BoardGame, TwoEqualCarsMergeAndStayMergedAfterAKill)
{
    for (int level : {1, 1, 2})
        Do("unit " + std::to_string(level));
    Do("drag slot:0 slot:1");
    EXPECT_EQ(Board(), "- 2 2 - ");
    EXPECT_EQ(Do("state")["xp"].As<int>(), 2); // for level 1, not for the new level 2
    Do("run 1");
    RestartGame(true);
    EXPECT_EQ(Board(), "- 2 2 - ");
}

TEST_F(BoardGame, CarsOnTheRoadPayPerLapAndReturnOnATap)
{
    Do("unit 1");
    const double before = Coins();
    Do("drag slot:0 track");
    EXPECT_EQ(Board(), "1* - - - ");
    // 4 coins a second, 7.75 s a lap; it starts half a lap before the line at double speed.
    Do("run 1.8");
    EXPECT_EQ(Coins(), before);
    Do("run 0.5");
    EXPECT_DOUBLE_EQ(Coins(), before + 31);
    Do("run 7.75");
    EXPECT_DOUBLE_EQ(Coins(), before + 62);
    Do("tap slot:0");
    EXPECT_EQ(Board(), "1 - - - ");
}

TEST_F(BoardGame, CarsThatCannotBeDraggedStillReturnOnATap)
{
    Do("remote allow_drag_units_on_track false");
    RestartGame();
    Do("run 1");
    Do("unit 1");
    Do("drag slot:0 track");
    Do("run 1");
    Do("drag slot:0 slot:1");
    EXPECT_EQ(Board(), "1* - - - ");
    Do("tap slot:0");
    EXPECT_EQ(Board(), "1 - - - ");
}

TEST_F(BoardGame, DifferentCarsSwapPlacesAndMoveToEmptySlots)
{
    DisableAssists();
    Do("unit 1");
    Do("unit 3");
    Do("drag slot:0 slot:1");
    EXPECT_EQ(Board(), "3 1 - - ");
    Do("drag slot:0 slot:3");
    EXPECT_EQ(Board(), "- 1 - 3 ");
}

TEST_F(BoardGame, CratesArriveWhileThereIsRoomAndOpenAutomatically)
{
    Do("run 21");
    EXPECT_EQ(Board(), "1b - - - ");
    Do("run 10");
    EXPECT_EQ(Board(), "1 - - - ");
    Do("run 120");
    EXPECT_EQ(Do("state")["slots"].Size(), 4u);
    EXPECT_EQ(Board().find('-'), std::string::npos);
}

TEST_F(BoardGame, TapsSpeedUpTheNextCrate)
{
    Do("run 10");
    for (int i = 0; i < 5; ++i)
        Do("tap slot:0"); // each saves a second
    Do("run 2");
    EXPECT_EQ(Board(), "- - - - ");
    Do("run 3");
    EXPECT_EQ(Board(), "1b - - - ");
}

TEST_F(BoardGame, AnOldCarIsSoldForAHundredthOfItsPrice)
{
    Do("unit 1");
    Do("unit 2");
    const double before = Coins();
    Do("drag slot:0 bin");
    EXPECT_EQ(Board(), "- 2 - - ");
    EXPECT_DOUBLE_EQ(Coins(), before + 1); // of 100
}

TEST_F(BoardGame, TouchesHitTheCarOrTheBlockBelowIt)
{
    DisableAssists();
    for (int i = 0; i < 4; ++i)
        Do("unit 6");
    const Image& lower = *Slot(3).Content()->ColliderImage(); // its roof reaches up between the blocks
    EXPECT_EQ(SlotTouchedAt(lower, {0.63f, 0.96f}), 3);
    EXPECT_EQ(SlotTouchedAt(lower, {0.02f, 0.98f}), 0) << "next to the roof is the block behind it";

    // Where the dragged car can merge, the gap next to the block counts as well.
    const Rect block = OnScreen(Slot(1).Owner());
    Input::PressPointer(OnScreen(Slot(0).Owner()).Center());
    Do("run 0.1");
    for (int i = 0; i <= 3; ++i)
    {
        Input::MovePointer({block.Min.x + 2, block.Center().y + float(i)});
        Do("run 0.1");
    }
    Input::LiftPointer({block.Min.x + 2, block.Center().y});
    Do("run 1");
    EXPECT_EQ(Board(), "- 7 6 6 ");
}

TEST_F(BoardGame, MergesEvenIfTheFingerJustSlippedOffTheOtherCar)
{
    DisableAssists();
    const struct
    {
        float Away;     // pixels
        double Seconds; // since it left the other car
        const char* Board;
    } cases[] = {{200, 0.15, "- 3 2 2 "}, {240, 0.15, "1 3 2 1 "}, {200, 0.25, "1 3 2 1 "}};
    for (const auto& [away, seconds, board] : cases)
    {
        for (const Ref<ABaseSlotController>& slot : GameMode::Current()->SlotManager()->Slots())
            GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(*slot);
        for (int level : {1, 3, 2, 1})
            Do("unit " + std::to_string(level));
        const glm::vec2 equal = OnScreen(Slot(3).Owner()).Center();
        Input::PressPointer(OnScreen(Slot(0).Owner()).Center());
        Do("run 0.1");
        Input::MovePointer(equal + glm::vec2(0, 20));
        Do("run 0.1");
        Input::MovePointer(equal);
        _driver.Frame();
        Input::MovePointer(equal + glm::vec2(away, 0)); // nothing is there
        Do("run " + std::to_string(seconds));
        Input::LiftPointer(equal + glm::vec2(away, 0));
        Do("run 1");
        EXPECT_EQ(Board(), board) << away << " px, " << seconds << " s";
    }
}

TEST_F(BoardGame, OpeningAWindowCancelsADrag)
{
    Do("unit 1");
    Do("unit 2");
    Input::PressPointer(OnScreen(Slot(0).Owner()).Center());
    Do("run 0.1");
    const glm::vec2 goal = OnScreen(Slot(3).Owner()).Center();
    Input::MovePointer(goal);
    Do("run 0.1");
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::Shop);
    Do("run 1");
    Input::LiftPointer(goal);
    Do("run 1");
    EXPECT_EQ(Board(), "1 2 - - ");
}

TEST_F(BoardGame, AFullTrackShowsOneHintAndRejectsTheCar)
{
    for (int level : {1, 2, 3})
        Do("unit " + std::to_string(level));
    Do("drag slot:0 track");
    Do("drag slot:1 track");
    Do("drag slot:2 track");
    EXPECT_EQ(Board(), "1* 2* 3 - ");
    EXPECT_EQ(Do("text CarsRoadSlots/Amount")["text"].As<std::string>(), "2/2");
    EXPECT_EQ(Scenes::FindComponents<HintMessageController>().size(), 1u);
}

TEST_F(BoardGame, InvalidCarLevelsAreClamped)
{
    const auto& saved = GameMode::Current()->SaveData().Slots().Slots();
    saved[0]->SetContent(Make<UnitSO>(0));
    saved[1]->SetContent(Make<UnitSO>(77));
    RestartGame();
    EXPECT_EQ(Board(), fmt::format("1 {} - - ", GameMode::Current()->Definition()->GetMaxUnitLevel()));
}

// They don't merge, so they would block the board for good if nothing told the player to sell one.
TEST_F(BoardGame, SpareCopiesOfTheLastCarCanBeSold)
{
    const int last = GameMode::Current()->Definition()->GetMaxUnitLevel();
    Do(fmt::format("unit {}", last));
    GameMode::Current()->SlotManager()->Slots()[1]->SetContent(nullptr); // removes the gift that came with it
    Do(fmt::format("unit {}", last));
    Do("run 1");
    const auto answer = [&](const char* command) {
        Do(command);
        const std::string hint = Do("text HintMessage")["text"].AsText();
        EXPECT_THAT(Board(), testing::StartsWith(fmt::format("{0} {0} ", last)));
        Do("run 4");
        return hint;
    };
    for (const char* attempt : {"drag slot:0 slot:1", "tap AllFoundTouch"})
        EXPECT_EQ(answer(attempt), Localization::Translate("hint_last_units")) << attempt;

    const double before = Coins();
    for (const auto& [slot, question] :
         {std::pair("slot:0", "sell_spare_unit"), {"slot:1", "sell_best_unit"}})
    {
        Do(std::string("drag ") + slot + " bin");
        Do(R"(until {"windows": ["Confirmation"]} 2)");
        Do("run 1");
        EXPECT_EQ(Do("text Confirmation/Frame/MainText")["text"].AsText(), Localization::Translate(question));
        Do("tap Confirmation/Frame/LeftButton");
        Do("run 1");
    }
    EXPECT_GT(Coins(), before);
}

// On a full board where nothing merges.
TEST_F(BoardGame, AutoMergeSellsTheLastCarsLast)
{
    GameMode& mode = *GameMode::Current();
    Economy& economy = mode.Economy();
    const int last = mode.Definition()->GetMaxUnitLevel();
    economy.SetCurrentLastUnitLevelDiscovered(last);
    economy.State().PlayerLevel = 20;
    economy.SetLastPlayerLevelRewardedFor(20);
    while (int(mode.SlotManager()->Slots().size()) < economy.MaxMergeSlots())
        mode.SlotManager()->AddSlotController(true);
    const int capacity = mode.EarningArea()->Capacity();
    const auto fillBoardAndRoad = [&](int levelsBelowLast) {
        mode.SlotContentManager()->ClearAllSlots();
        for (int i = 0; i < economy.MaxMergeSlots(); ++i)
            mode.SlotContentManager()->AddUnit(last - std::clamp(i - capacity + 1, 0, levelsBelowLast), {});
        for (const Ref<ABaseSlotController>& slot : mode.SlotManager()->Slots())
            slot->ContentAs<SlotUnitController>()->SetIsEarning(!mode.EarningArea()->IsFull());
    };

    // Before one of the last cars is sold, the player is asked, and only once.
    fillBoardAndRoad(0);
    mode.AutoHandManager()->AddSeconds(60);
    Do(R"(until {"windows": ["Confirmation"]} 20)");
    Do("run 1");
    Do("tap Confirmation/Frame/RightButton");
    Do("run 60");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);

    fillBoardAndRoad(100);
    mode.AutoHandManager()->AddSeconds(60);
    Do("run 20");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    EXPECT_TRUE(mode.EarningArea()->IsFull());
    EXPECT_THAT(Board(), testing::Not(testing::HasSubstr(fmt::format(" {} ", last - 1)))) << "the next best";
}

TEST_F(BoardGame, AutoMergeSparesTheCarThatAPlayerSwapsWithTheOneToSell)
{
    GameMode& mode = *GameMode::Current();
    mode.Economy().SetCurrentLastUnitLevelDiscovered(20);
    Do("give Coins 1e9");
    for (const bool isRacing : {false, true}) // then the hand calls it back first
    {
        mode.SlotContentManager()->ClearAllSlots();
        for (int level : {1, 14, 15, 16})
            mode.SlotContentManager()->AddUnit(level, {});
        for (size_t slot : {isRacing ? 0 : 2, 3})
            Slot(slot).ContentAs<SlotUnitController>()->SetIsEarning(true);
        mode.AutoHandManager()->AddSeconds(10);
        Do("run 0.5");
        Do("drag slot:1 slot:0");
        Do("run 11");
        EXPECT_THAT(Board(), testing::HasSubstr("14")) << isRacing;
    }
}

TEST_F(BoardGame, AutoMergeDoesNotCallBackTheCarWhoseCrateItMeantToOpen)
{
    GameMode& mode = *GameMode::Current();
    mode.AutoHandManager()->AddSeconds(10);
    mode.SlotContentManager()->ClearAllSlots(); // the first activation fills the board
    mode.UnitBoxManager()->SpawnBox(1, FreeBox);
    while (!Scenes::FindComponent<AutoHandController>()->IsRunning())
        _driver.Frame();
    Do("drag slot:0 track");
    for (int frame = 0; frame < 50; ++frame)
    {
        _driver.Frame();
        ASSERT_EQ(Board(), "1* - - - ") << frame;
    }
}

TEST_F(BoardGame, AutoMergeLeavesNoHandInTheNextWorld)
{
    GameMode::Current()->AutoHandManager()->AddSeconds(10);
    const auto& hand = *Scenes::FindComponent<AutoHandController>();
    while (hand.IsRunning() || !hand.IsCurrentlyVisible()) // until it rests between two crates
        _driver.Frame();
    Do("mode event trucks");
    Do("run 1.2"); // the new world can be seen
    EXPECT_FALSE(hand.IsCurrentlyVisible());
}

// Neither the track nor whatever is below the finger accepts it.
TEST_F(BoardGame, RejectedCarsFlyBackToTheirSlot)
{
    for (int level : {1, 2, 3})
        Do("unit " + std::to_string(level));
    Do("drag slot:0 track");
    Do("drag slot:1 track");
    Do("drag slot:2 540,1850"); // the sky
    Do("run 1");
    EXPECT_LT(glm::distance(Slot(2).Content()->Owner().Position(), Slot(2).ContentParent->Position()), 0.01f);
}

TEST_F(BoardGame, MergedCarsAppearEvenIfOthersAreRemoved)
{
    auto& slots = GameMode::Current()->SlotManager()->Slots();
    auto merge = [&](size_t origin, size_t target) {
        GameMode::Current()->SlotInteractionManager()->MergeSlotContents(*slots[origin], *slots[target]);
    };
    auto remove = [&](size_t slot) {
        GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(*slots[slot]);
        Do("run 3");
    };
    Do("unit 2"); // already discovered, so no window opens
    Do("unit 1");
    Do("unit 1");
    merge(1, 2);
    const BaseSlotItemController* gone = slots[2]->Content();
    remove(2); // while it is still appearing
    remove(0);

    for (int i = 0; i < 4; ++i)
        Do("unit 1");
    size_t reused = 0;
    while (slots.at(reused)->Content() != gone)
        ++reused;
    merge((reused + 1) % 4, (reused + 2) % 4);
    remove(reused);
    EXPECT_TRUE(slots[(reused + 2) % 4]->Content()->Owner().IsActive());
}

TEST_F(BoardGame, AMergedCarIsVisibleAtOnceInTheSlotItIsSwappedTo)
{
    for (int level : {3, 1, 1})
        Do("unit " + std::to_string(level));
    Do("drag slot:1 slot:2");
    Do("drag slot:0 slot:2"); // while the new car is still appearing there
    EXPECT_EQ(Board(), "2 - 3 - ");
    EXPECT_TRUE(Slot(0).Content()->Owner().IsActive());
}

TEST_F(BoardGame, NewBestCarsCanBeCelebratedInTheirSlot)
{
    Do("remote show_new_max_merge_in_slot_animation true");
    RestartGame();
    Do("run 1");
    Do("unit 2");
    Do("unit 2");
    Do("drag slot:0 slot:1");
    EXPECT_TRUE(Scenes::FindObject("BoardMergeBest"));
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
}

TEST_F(BoardGame, ThrowingAwayABoxAsksOnlyTheFirstTime)
{
    auto throwAway = [&] {
        GameMode::Current()->SlotContentManager()->SpawnItemInSlot(Make<RateBoxSO>(), Slot(0), false);
        Do("run 1");
        Do("drag slot:0 bin");
        Do("run 1");
    };
    throwAway();
    EXPECT_TRUE(Slot(0).IsOccupied());
    Do("tap Confirmation/Frame/LeftButton");
    Do("run 1");
    EXPECT_FALSE(Slot(0).IsOccupied());
    throwAway();
    EXPECT_FALSE(Slot(0).IsOccupied()) << "asked again";
}

TEST_F(BoardGame, CarsDroppedOnARacingCarJoinTheRoad)
{
    Do("unit 5");
    Do("unit 3");
    Do("drag slot:0 track");
    Do("run 2");
    Do("drag slot:1 Spline/RoadUnit/Car");
    EXPECT_EQ(Board(), "5* 3* - - ");
}

TEST_F(BoardGame, UnknownRecordsKeepTheirSlotAndDoNotAffectOthers)
{
    TypeRegistry::Instance().Module("test").Add<StrangeSO>();
    for (int level : {1, 2, 3})
        Do("unit " + std::to_string(level));
    auto strange = Make<StrangeSO>();
    Slot(1).Data().SetContent(strange);
    for (const char* mode : {"event", "cars"})
    {
        Do(std::string("mode ") + mode);
        Do("run 4");
    }
    EXPECT_TRUE(Slot(2).Content());
    EXPECT_FALSE(Slot(1).Content());
    EXPECT_TRUE(Slot(1).IsOccupied());
    EXPECT_EQ(Slot(1).Data().Content(), strange.Get());
    EXPECT_EQ(Do("log")["lines"].Size(), 1u);
    log::TakeLines();
}

TEST_F(BoardGame, NewSlotsCanBeUsedOrRemovedWhileTheyAppear)
{
    SlotManager& board = *GameMode::Current()->SlotManager();
    board.AddSlotController(true);
    Do("run 0.2");
    EXPECT_LT(Slot(4).Get<CanvasGroup>()->Alpha(), 1);
    GameMode::Current()->SlotContentManager()->AddUnitToSlot(3, *board.Slots()[4]);
    Do("run 0.1");
    EXPECT_EQ(Slot(4).Get<CanvasGroup>()->Alpha(), 1);

    board.AddSlotController(true);
    Do("run 0.2");
    EXPECT_TRUE(board.TryRemoveLastSlot(true));
    Do("run 2");
    EXPECT_TRUE(board.TryRemoveLastSlot(true)); // along with its content
    EXPECT_FALSE(board.TryRemoveLastSlot(true)) << "four stay";
    EXPECT_EQ(Board(), "- - - - ");
}

TEST_F(BoardGame, BetterMealsOpenTheNextKitchen)
{
    Ref<MultiTemplatesDefinition> kitchens = Assets::Load<MultiTemplatesDefinition>("kitchens");
    const std::pair<int, const char*> cases[] = {{0, "BurgerKitchen"},
                                                 {6, "BurgerKitchen"},
                                                 {7, "PizzaKitchen"},
                                                 {13, "SandwichKitchen"},
                                                 {99, "SandwichKitchen"}};
    for (const auto& [level, name] : cases)
        EXPECT_EQ(kitchens->GetTemplateByUnitLevel(MultiTemplateType::Background, level)->Name(), name)
            << level;
    EXPECT_EQ(kitchens->GetTemplateByUnitLevel(MultiTemplateType::SlotArrival, 7), nullptr)
        << "no kitchen has one";

    Do("mode event food");
    Do("run 4");
    Do("unit 6");
    EXPECT_TRUE(Scenes::FindObject("BurgerKitchen")->IsActive());
    Do("unit 7");
    EXPECT_TRUE(Scenes::FindObject("PizzaKitchen")->IsActive());
}

} // namespace played
