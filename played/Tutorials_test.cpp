#include "engine/ui/Screen.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/guidance/tutorials/TutorialSceneObjectReference.h"
#include "game/guidance/tutorials/TutorialWaits.h"
#include "game/meta/quests/AQuestDefinition.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/windows/Interruptions.h"
#include "game/track/OfflineEarnings.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

// The tutorials that come after the first minute, each at its moment.
struct Tutorials : PlayedGame
{
    Tutorials() : PlayedGame(true) { Do("tutorial skip"); }

    void PutSecondCarOnRoad()
    {
        Do("unit 2");
        Do("drag slot:0 track");
        Do("run 2");
    }
    void WaitForTutorial(const std::string& list, double seconds = 3)
    {
        Do(R"(until {"tutorial": {"list": ")" + list + R"("}} )" + std::to_string(seconds));
        Do("run 0.7");
    }
    // A new level brings room for another slot.
    void LevelUp()
    {
        Do("give XP 16");
        Do(R"(until {"windows": ["LevelUp"]} 4)");
        Do("run 1");
        Do("tap LevelUp/Hero/Continue");
        Do("run 3");
    }
    // Fills the board with units that don't merge.
    void FillBoardWithoutPairs()
    {
        for (const char* level : {"1", "2", "3", "4"})
            Do(std::string("unit ") + level);
    }
    void Build()
    {
        WaitForTutorial("next_slot");
        EXPECT_EQ(Tutorial(), "next_slot/Build");
        Do("tap " + MiddleOf("BoardNextSlot/Available/Icon")); // the hammer above the small button
        Do("run 1");
        EXPECT_EQ(Tutorial(), "next_slot/It is being built");
        Do("run 2.5");
        Follow("next_slot/Open it");
        Do("run 1");
        EXPECT_EQ(Do("state")["slots"].Size(), 5u);
    }
    void Follow(const std::string& step)
    {
        EXPECT_EQ(Tutorial(), step);
        FollowTutorial();
        Do("run 1");
    }
    std::string Windows() { return Do("state")["windows"].Write(); }
};

} // namespace

TEST_F(Tutorials, TheBestCarIsMergedWithItsTwinOnTheRoad)
{
    PutSecondCarOnRoad();
    Do("unit 2");
    WaitForTutorial("twins");
    Follow("twins/Merge them");
    Do("run 2");
    EXPECT_EQ(Windows(), R"(["NewUnitDiscovered"])");
    EXPECT_EQ(Tutorial(), "");
}

TEST_F(Tutorials, OfflineEarningsAreStillPaidDuringOne)
{
    PutSecondCarOnRoad();
    Do("unit 2");
    WaitForTutorial("twins");
    const double before = Coins();
    Do("sleep 28800");
    Do("run 0.1");
    EXPECT_EQ(Windows(), "[]") << "nothing covers what is explained";
    const game::Economy& economy = game::GameMode::Current()->Economy();
    const double seconds = economy.GetOfflineEarningsSimulatedSecondsLegacy(28800) *
                           double(game::OfflineEarnings::Settings().BaseMultiplier);
    EXPECT_NEAR(Coins(), before + seconds * economy.GetUnitEarnings(2), 10 * economy.GetUnitEarnings(2));
}

TEST_F(Tutorials, BoostBoxesDoNotExpireDuringOne)
{
    using namespace game;
    PutSecondCarOnRoad();
    ASSERT_TRUE(GameMode::Current()->UnitBoxManager()->SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    Do("unit 2");
    WaitForTutorial("twins");
    Do("run 20"); // longer than it lasts
    EXPECT_THAT(Board(), testing::HasSubstr("x"));
    Do("tutorial skip");
    Do("run 17");
    EXPECT_THAT(Board(), testing::Not(testing::HasSubstr("x")));
}

TEST_F(Tutorials, TheQuestTutorialLeadsToTheFirstPrize)
{
    Discover(4);
    WaitForTutorial("open_quests", 10);
    Follow("open_quests/Open the quests");
    Do("run 0.5");
    const double before = Diamonds();
    Follow("first_quest/Claim");
    Do("run 2");
    EXPECT_EQ(Diamonds(), before + 5);
    EXPECT_EQ(Tutorial(), "");
}

// Even if both had to wait until the player dropped a car. Otherwise the banner would only flash up.
TEST_F(Tutorials, ComeBeforeTheBannerOfAFinishedQuest)
{
    Do("unit Quests");
    Do("press slot:0");
    for (int bought = 0; bought < 5; ++bought)
        Assets::Load<game::AQuestDefinition>("first_cars")->IncrementSignal.Dispatch();
    Do("run 10");
    Do("listen effects");
    Do("lift");
    Do("run 0.1");
    EXPECT_EQ(Tutorial(), "open_quests/Open the quests");
    EXPECT_THAT(Do("listen")["sounds"].Write(), testing::Not(testing::HasSubstr("QuestDone")));
}

TEST_F(Tutorials, NoCrateFallsBetweenConsecutiveOnes)
{
    Discover(4);
    WaitForTutorial("open_quests", 10);
    Do("run 30"); // one is due
    const std::string before = Board();
    Follow("open_quests/Open the quests");
    EXPECT_THAT(Tutorial(), testing::StartsWith("first_quest"));
    EXPECT_EQ(Board(), before);
}

TEST_F(Tutorials, RepeatIfInterruptedButNotIfSkipped)
{
    Discover(UnlockLevel("AutoMerge"));
    WaitForTutorial("auto_merge", 20);
    Do("mode event food");
    Do("run 4");
    Do("mode cars");
    WaitForTutorial("auto_merge", 20);
    RestartGame(true);
    WaitForTutorial("auto_merge", 20);
    Do("tap Tutorial/Skip");
    RestartGame(true);
    Do("run 20");
    EXPECT_THAT(Tutorial(), testing::Not(testing::HasSubstr("auto_merge")));
}

TEST_F(Tutorials, TheFirstUpgradeIsExplainedEvenIfSeenInTheShop)
{
    Do("give Coins 5000");
    for (const char* target :
         {"MainButtons/Shop", "Shop/Frame/UpgradesButton", "Shop/Frame/Close", "MainButtons/Tune"})
    {
        Do(std::string("tap ") + target);
        Do("run 1.5");
    }
    Follow("first_upgrade/Buy one");
    EXPECT_LT(Coins(), 5000) << "it was bought";
    EXPECT_EQ(Tutorial(), "");
}

TEST_F(Tutorials, PlayersWithManyCoinsAreShownTheShop)
{
    game::GameMode::Current()->UnitBoxManager()->Suspend();
    LevelUp();
    Discover(13);
    Do("give Coins 5000000"); // enough for a single one
    Do("unit 1");
    for (int others = 0; others < 4; ++others)
    {
        Do("run 9");
        EXPECT_NE(Tutorial(), "open_shop/Open the shop");
        Do("tutorial skip");
    }
    Do("give Coins 20000000");
    Do("drag slot:3 slot:2"); // makes room
    Do("run 1");
    Do("drag slot:2 slot:3");
    WaitForTutorial("open_shop", 12);
    Follow("open_shop/Open the shop");
    EXPECT_EQ(Windows(), R"(["Shop"])");
}

TEST_F(Tutorials, TheShopIsNotExplainedAfterAPurchaseThere)
{
    game::GameMode::Current()->UnitBoxManager()->Suspend();
    Discover(13);
    Do("give Coins 50000000");
    Do("tap MainButtons/Shop");
    Do("run 1.5");
    Do("tap Content/8/PurchaseButton");
    Do("run 1");
    Do("tap Shop/Frame/Close");
    for (int turn = 0; turn < 6; ++turn) // the shop would come after three others
    {
        Do("run 9");
        EXPECT_THAT(Tutorial(), testing::Not(testing::HasSubstr("open_shop")));
        Do("tutorial skip");
        _driver.Answer("tap LevelUp/Hero/Continue");
        Do("run 1");
        _driver.Answer("drag slot:1 slot:3"); // something happens on the board
    }
}

TEST_F(Tutorials, SkippingOneDelaysTheNextByAMinute)
{
    Discover(UnlockLevel("AutoMerge"));
    WaitForTutorial("auto_merge", 20);
    Do("tap Tutorial/Skip");
    Do("give Coins 5000"); // for upgrades
    for (int moves = 0; moves < 10; ++moves)
    {
        Do("drag slot:1 slot:2");
        Do("run 5");
        EXPECT_EQ(Tutorial(), "");
        Do("drag slot:2 slot:1");
    }
    Do(R"(until {"tutorial": {"step": "Open the quests"}} 15)");
}

// "More" is where "Skip" usually is.
TEST_F(Tutorials, TheSkipButtonNeverCoversTheTarget)
{
    game::SceneObject& more = _driver.FindObject("MoreFeatures/More");
    more.SetActive(true);
    Assets::Require<game::TutorialSceneObjectReference>("tune_button")->SetValue(&more);
    Discover(6);
    Do("give Coins 5000");
    Do("tutorial skip");
    Do("drag slot:1 slot:2");
    WaitForTutorial("open_upgrades", 20);
    EXPECT_FALSE(velk::GetScreenRect(_driver.FindObject("Tutorial/Skip"))
                     .Overlaps(velk::GetScreenRect(_driver.FindObject("Tutorial/ButtonHelper"))));
}

TEST_F(Tutorials, TheFirstEventIsExplainedOnce)
{
    Discover(4);
    WaitForTutorial("open_quests", 12);
    Do("tutorial skip");
    game::GameMode::Current()->AutoHandManager()->AddSeconds(600); // could merge what is to be explained
    Do("mode event");
    WaitForTutorial("first_event", 12);
    Follow("first_event/Where we are");
    Follow("first_event/What it is for");
    for (const char* mode : {"cars", "event"})
    {
        Do(std::string("mode ") + mode);
        Do("run 12");
        EXPECT_EQ(Tutorial(), "");
    }
}

TEST_F(Tutorials, TheBackKeyClosesTheWindowAndItsTutorial)
{
    Discover(4);
    WaitForTutorial("open_quests", 10);
    Follow("open_quests/Open the quests");
    Do("run 0.5");
    EXPECT_EQ(Tutorial(), "first_quest/Claim");
    Do("back");
    Do("run 1");
    EXPECT_EQ(Windows(), "[]");
    EXPECT_EQ(Tutorial(), "");

    // The same at any moment. The tutorial comes back with the window until the prize has been claimed.
    for (int frames = 20; frames < 60; frames += 3)
    {
        Do("tap QuestsButton");
        Do("run " + std::to_string(frames / 60.));
        Do("back");
        Do("run 1");
        EXPECT_EQ(Tutorial(), "") << frames;
    }
    RestartGame(true);
    Do("run 1");
    Do("tap QuestsButton");
    Do("run 1.5");
    Follow("first_quest/Claim");
}

TEST_F(Tutorials, RepeatUntilThePlayerHasSeenThem)
{
    Discover(4);
    WaitForTutorial("open_quests", 10);
    Do("mode event");
    Do("run 4");
    Do("mode cars");
    WaitForTutorial("open_quests", 15);
    Do("tutorial skip");

    for (const char* coins : {"0", "5000"}) // gone before anything was explained
    {
        Do("give Coins 5000");
        Do("tap MainButtons/Tune");
        Do("run 0.3");
        velk::Currency::Instance()->SetCurrency(velk::CurrencyID::Coins, std::stod(coins), true);
        Do("run 1.2");
        EXPECT_EQ(Tutorial(), *coins == '0' ? "" : "first_upgrade/Buy one");
        Do("back");
        Do("run 1");
    }
}

// What they point at moves with the shape of the window.
TEST_F(Tutorials, FollowTheirTargetsWhenTheWindowIsResized)
{
    PutSecondCarOnRoad();
    Do("unit 2");
    WaitForTutorial("twins");
    for (const glm::vec2 shape : {glm::vec2(540, 1200), glm::vec2(540, 900)})
    {
        Screen::FitToWindow(shape);
        Do("run 0.2");
        EXPECT_EQ(MiddleOf("Tutorial/DragHelper"), MiddleOf("slot:1"));
        EXPECT_EQ(MiddleOf("Tutorial/HandTarget"), MiddleOf("slot:0"));
    }
    Follow("twins/Merge them");
    EXPECT_EQ(Do("state")["highestUnit"].As<int>(), 3);
}

TEST_F(Tutorials, AStuckBoardTriggersTheSlotTutorial)
{
    LevelUp();
    FillBoardWithoutPairs();
    Build();
}

// In the main game a block takes an hour, but the board of an event doesn't wait for that.
TEST_F(Tutorials, TheSlotTutorialWorksSeparatelyInEachMode)
{
    velk::TimerManager::Service()->CreateTimer("main_slot_construction", 3600);
    Do("mode event food");
    WaitForTutorial("first_event", 12);
    Do("tutorial skip");
    LevelUp();
    FillBoardWithoutPairs();
    Build();
}

TEST_F(Tutorials, NoSlotTutorialStartsIfTheBoardHasRoomAgain)
{
    LevelUp();
    Do("press 540,1250"); // it doesn't come while the player is doing something
    FillBoardWithoutPairs();
    Do("run 1");
    game::GameMode::Current()->SlotManager()->Slots()[0]->SetContent(nullptr);
    Do("lift");
    Do("run 5");
    EXPECT_THAT(Tutorial(), testing::Not(testing::HasSubstr("next_slot")));
}

TEST_F(Tutorials, ContinueIfAGiftWindowCannotOpen)
{
    int calls = 0;
    const auto present = Make<game::GiveTutorialCurrencyReward>();
    ReadContext context;
    ASSERT_TRUE(ValueTypeOf<game::GiveTutorialCurrencyReward>().Read(
        Json::Parse(R"({"reward": {"ID": "Diamonds", "Value": 5}})"), present.Get(), context));
    game::MergerGame::WindowMgr()->IsOpeningBlocked = true;
    present->RegisterCallback([&] { ++calls; });
    game::MergerGame::WindowMgr()->IsOpeningBlocked = false;
    EXPECT_EQ(calls, 1);
}

TEST_F(Tutorials, GiveWayToWindowsAndReturn)
{
    PutSecondCarOnRoad();
    Do("unit 2");
    WaitForTutorial("twins");
    Do("give XP 16");
    Do(R"(until {"windows": ["LevelUp"]} 4)");
    Do("run 1");
    EXPECT_EQ(Tutorial(), "");
    Do("tap LevelUp/Hero/Continue");
    WaitForTutorial("twins", 10);
    Follow("twins/Merge them");
}

TEST_F(Tutorials, WaitUntilAnAdIsClosed)
{
    PutSecondCarOnRoad();
    velk::Currency::Instance()->SetCurrency(velk::CurrencyID::Coins, 0, true);
    Do("ads play");
    Do("run 0.7");
    Do("tap MainButtons/Free/Button");
    Do("run 1");
    Do("unit 2");
    Do("run 7");
    EXPECT_EQ(Tutorial(), "");
    Do("tap LocalAd/Close");
    WaitForTutorial("twins");
}

TEST_F(Tutorials, SurviveKillsAndModeChanges)
{
    PutSecondCarOnRoad();
    Do("unit 2");
    WaitForTutorial("twins");
    RestartGame(true);
    Do("run 1");
    Do("tap Buy"); // something happens on the board
    WaitForTutorial("twins");
    Do("press " + MiddleOf("Tutorial/DragHelper"));
    Do("mode event");
    Do("run 4");
    EXPECT_EQ(Tutorial(), "");
    Do("lift");
    Do("tap Buy");
    Do("run 1");
    EXPECT_EQ(Board(), "1 - - - ");
}

// The player pays for its seconds, so none may pass unseen.
TEST_F(Tutorials, AutoMergeWaitsBehindWindows)
{
    Do("tutorial none");
    Discover(UnlockLevel("AutoMerge"));
    Do("run 5");
    Do("tap AutoMerge");
    Do("run 2");
    Do("tap MainButtons/Shop");
    Do("run 60");
    Do("tap Shop/Frame/Close");
    Do("run 2");
    const double secondsLeft = Do("state")["timers"]["auto_merge"].As<double>();
    EXPECT_GT(secondsLeft, 14);
    EXPECT_LT(secondsLeft, 18);
}

// The announcement may have to wait, since another was just shown.
TEST_F(Tutorials, FeaturesAreExplainedOnlyAfterTheirAnnouncement)
{
    Do("unit Quests");
    Do("run 1");
    game::FeatureUnlockAnim::SetSilent(false);
    game::Interruptions::StartCooldown();
    Do("unit AutoMerge");
    for (int second = 0; second < 61; ++second)
    {
        Do("run 1");
        if (Tutorial().starts_with("open_quests"))
            Do("tutorial skip");
        EXPECT_EQ(Tutorial(), "");
    }
    Do("tap MainButtons/Shop");
    Do("run 1");
    Do("tap Shop/Frame/Close");
    Do("run 2");
    EXPECT_EQ(Do("state")["announcement"].AsText(), "feature_auto_merge");
    Do("tap 540,300");
    WaitForTutorial("auto_merge", 10);
}

TEST_F(Tutorials, HelpIsAvailableInTheSettings)
{
    Do("tap Settings");
    Do("run 1");
    for (int i = 0; i < 2; ++i)
    {
        Do("tap Links/Help");
        Do("run 1");
        EXPECT_EQ(Do("tree TextTutorial/Frame/List/Content")["children"].Size(), 10u)
            << "five titles, five texts";
        Do("tap TextTutorial/Frame/Close");
        Do("run 1");
        EXPECT_EQ(Windows(), R"(["PlayerProfile"])");
    }
}

} // namespace played
