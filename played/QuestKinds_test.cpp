#include <set>

#include "engine/core/Assets.h"
#include "engine/core/Runtime.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/meta/quests/Quest.h"
#include "game/meta/quests/QuestBoard.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// A new player whose first quests are the ones to test.
class AnyQuest : public PlayedGame
{
public:
    void Begin(const std::string& quest, const std::vector<std::string>& others = {})
    {
        QuestBoard& board = dynamic_cast<QuestBoard&>(*GameMode::Current()->QuestsManager());
        board.FirstTimeQuests = {Assets::Load<AQuestDefinition>(quest)};
        for (const std::string& other : others)
            board.FirstTimeQuests.push_back(Assets::Load<AQuestDefinition>(other));
        if (quest == "complete_quests")
            board.FirstTimeQuests.push_back(Assets::Load<AQuestDefinition>("fill_slots"));
        if (quest == "upgrades")
            board.FirstTimeQuests.push_back(Assets::Load<AQuestDefinition>("richer_laps"));
        Discover(4); // brings quests
        GameMode::Current()->UnitBoxManager()->Suspend();
        GameMode::Current()->SlotContentManager()->ClearAllSlots();
        Do("give Coins 100000");
        Do("give Diamonds 100");
        Do("ads watch");
        Do("run 1");
    }
    int Count(const std::string& quest)
    {
        const std::string progress = Do("state")["quests"][quest].Or(std::string("-1/"));
        return std::stoi(progress);
    }
    void Tap(const std::string& target, double seconds = 1)
    {
        Do("tap " + target);
        Do("run " + std::to_string(seconds));
    }
    void Open(const std::string& window)
    {
        MergerGame::WindowMgr()->OpenWindowOnRoot(window);
        Do("run 1");
    }
    using PlayedGame::Board;
    using PlayedGame::ClaimOfflineEarnings;
    using PlayedGame::Do;
};

struct QuestKind
{
    const char* Quest;
    void (*Play)(AnyQuest& player);

    friend void PrintTo(const QuestKind& kind, std::ostream* out) { *out << kind.Quest; }
};

class EveryQuest : public AnyQuest, public testing::WithParamInterface<QuestKind>
{
};

void MergeTwo(AnyQuest& player)
{
    player.Do("unit 3");
    player.Do("unit 3");
    player.Do("drag slot:0 slot:1");
    player.Do("run 1");
    GameMode::Current()->SlotContentManager()->ClearAllSlots();
}

void FillSlots(AnyQuest& player)
{
    while (player.Board().find('-') != std::string::npos)
        player.Tap("MainButtons/Buy");
}

void FillTrack(AnyQuest& player)
{
    player.Do("unit 1");
    player.Do("unit 1");
    player.Do("drag slot:0 track");
    player.Do("run 1");
    player.Do("drag slot:1 40,900"); // away from the car that is driving
    player.Do("run 1");
}

} // namespace

TEST_P(EveryQuest, CountsWhatItAsksFor)
{
    Begin(GetParam().Quest);
    const int before = Count(GetParam().Quest);
    ASSERT_GE(before, 0);
    GetParam().Play(*this);
    EXPECT_GT(Count(GetParam().Quest), before) << Do("state").Write();
}

INSTANTIATE_TEST_SUITE_P(
    Kinds, EveryQuest,
    testing::Values(QuestKind{"merge_cars", MergeTwo}, QuestKind{"first_merges", MergeTwo},
                    QuestKind{"buy_cars", [](AnyQuest& player) { player.Tap("MainButtons/Buy"); }},
                    QuestKind{"buy_level_4",
                              [](AnyQuest& player) {
                                  player.Do("unit 16"); // the shop begins far below the fourth
                                  player.Tap("QuestsButton");
                                  player.Tap("Content/1/InactiveState/RedirectButton");
                                  player.Tap("Content/4/PurchaseButton");
                              }},
                    QuestKind{"fill_slots", FillSlots}, QuestKind{"complete_quests", FillSlots},
                    QuestKind{"fill_track", FillTrack},
                    QuestKind{"first_cars",
                              [](AnyQuest& player) {
                                  player.Do("run 5"); // one is free for a video
                                  player.Tap("QuestsButton");
                                  player.Tap("Content/1/InactiveState/RedirectButton");
                                  player.Tap("Content/1/PurchaseButton");
                              }},
                    QuestKind{"upgrades",
                              [](AnyQuest& player) {
                                  player.Tap("MainButtons/Tune");
                                  player.Tap("Content/2/PurchaseButton");
                              }},
                    QuestKind{"richer_laps",
                              [](AnyQuest& player) {
                                  player.Tap("MainButtons/Tune");
                                  player.Tap("Content/1/PurchaseButton");
                              }},
                    QuestKind{"next_level",
                              [](AnyQuest& player) {
                                  while (player.Do("state")["windows"].Size() == 0)
                                      MergeTwo(player);
                                  player.Do("run 2");
                                  player.Tap("LevelUp/Hero/Continue");
                              }},
                    QuestKind{"turbo",
                              [](AnyQuest& player) {
                                  player.Tap("Boost");
                                  player.Tap("SpeedUp/Frame/PurchaseWithDiamondsButton", 5);
                              }},
                    QuestKind{"nitro",
                              [](AnyQuest& player) {
                                  player.Tap("Boost");
                                  for (int i = 0; i < 12; ++i)
                                      player.Tap("SpeedUp/Frame/PurchaseWithDiamondsButton", 0.3);
                              }},
                    QuestKind{"multiply_offline",
                              [](AnyQuest& player) {
                                  player.Do("unit 4");
                                  player.Do("drag slot:0 track");
                                  player.Do("run 1");
                                  player.Do("sleep 7200");
                                  player.Do("run 2");
                                  player.Tap("OfflineEarnings/Frame/VideoRewardButton", 8);
                              }},
                    QuestKind{"watch_videos",
                              [](AnyQuest& player) {
                                  player.Do("run 5");
                                  player.Tap("MainButtons/Shop");
                                  player.Tap("Content/2/FreeButton", 8);
                              }},
                    QuestKind{"visit_event",
                              [](AnyQuest& player) {
                                  player.Do("unit Events");
                                  player.Do("sleep 28800");
                                  player.Do("run 2");
                                  player.ClaimOfflineEarnings();
                                  player.Do("run 2");
                                  player.Tap("EventButton", 6);
                                  player.Do("mode cars");
                                  player.Do("run 6");
                              }},
                    QuestKind{"spin_wheel", [](AnyQuest& player) {
                                  player.Open("LuckyWheel");
                                  player.Tap("BuySpin", 7);
                              }}));

// On a computer, the game goes on in sight while the player works in another window.
TEST_F(AnyQuest, TurboBehindAnotherWindowCountsOnce)
{
    Begin("turbo");
    Tap("Boost");
    Tap("SpeedUp/Frame/PurchaseWithDiamondsButton");
    const int before = Count("turbo");
    Runtime::SetFocus(false);
    Do("run 20");
    Runtime::SetFocus(true);
    Do("run 1");
    EXPECT_NEAR(Count("turbo") - before, 21, 1);
}

TEST_F(AnyQuest, TurboFromBeforeTheQuestDoesNotCount)
{
    Begin("turbo");
    QuestBoard& board = dynamic_cast<QuestBoard&>(*GameMode::Current()->QuestsManager());
    board.QuestDefinitions = {Assets::Load<AQuestDefinition>("turbo")};
    Do("turbo 600");
    Do("run 125");
    board.ActiveQuests.front()->Claim(1, "questWindow");
    Do("sleep 7200"); // until the next one comes
    Do("run 1");
    EXPECT_EQ(Count("turbo"), 0);
}

TEST_F(AnyQuest, NitroThatWasWonCounts)
{
    SpeedMultiplier& turbo = *ABaseEarningArea::Current()->DoubleSpeed();
    Do("give Diamonds 100");
    Tap("Boost");
    for (int i = 0; i < 12; ++i)
        Tap("SpeedUp/Frame/PurchaseWithDiamondsButton", 0.3);
    ASSERT_TRUE(turbo.IsNitroActive());
    Tap("SpeedUp/Frame/Close");
    Do("sleep 3600");
    Do("run 1");
    ASSERT_FALSE(turbo.IsActive());

    GameMode::Current()->SlotContentManager()->ClearAllSlots(); // crates have fallen meanwhile
    Begin("nitro");
    turbo.AddTimeOrStart(turbo.GetNitroThreshold() + 60);
    Do("run 1");
    Tap("Boost");
    EXPECT_EQ(Count("nitro"), 1);
}

TEST_F(AnyQuest, LeadsToTheEventOnlyWhileItRuns)
{
    const auto isLeadingThere = [this] {
        return Do("tree Quests/Frame/List/Content/1/InactiveState/RedirectButton")["active"].As<bool>();
    };
    const auto waitForCalendar = [this] {
        Do("sleep " + std::to_string(AEventManager::Instance()->GetSecondsRemaining() - 4));
        Do("run 1");
    };
    DisableOfflineFailsafe();
    Begin("visit_event");
    Do("unit Events");
    Do("run 1");
    waitForCalendar();
    Open("Quests");
    EXPECT_FALSE(isLeadingThere());
    Do("run 4");
    EXPECT_TRUE(isLeadingThere());
    waitForCalendar();
    EXPECT_TRUE(isLeadingThere());
    Do("run 4");
    EXPECT_FALSE(isLeadingThere());
}

// The food event has a mode of its own and comes first in the rotation. Its next turn is weeks away.
TEST_F(AnyQuest, EventVisitsAreReplacedWhenTheEventEnds)
{
    const auto secondsOfEvent = [] { return AEventManager::Instance()->GetSecondsRemaining(); };
    Begin("visit_event");
    Do("unit Events");
    Do("run 1");
    EXPECT_EQ(Count("visit_event"), 0);
    Do("sleep " + std::to_string(secondsOfEvent() + 1));
    Do("run 4");
    ASSERT_EQ(AEventManager::Instance()->CurrentEventID(), "food");
    Do("sleep 7200");
    Do("run 1");
    EXPECT_EQ(Count("visit_event"), 0);

    Do("sleep " + std::to_string(secondsOfEvent() + 1));
    ClaimOfflineEarnings(); // an event only ends while no window is open
    Do("run 4");
    Do("sleep 7200");
    Do("run 1");
    EXPECT_EQ(Count("visit_event"), -1);
    EXPECT_EQ(GameMode::Current()->QuestsManager()->ActiveQuests.size(), 5u);
}

TEST_F(AnyQuest, EventVisitsEndWhenTheServerClosesEvents)
{
    DisableOfflineFailsafe();
    Begin("visit_event");
    Do("unit Events");
    Do("run 1");
    Do("sleep " + std::to_string(AEventManager::Instance()->GetSecondsRemaining() + 1));
    Do("run 1");
    ASSERT_EQ(AEventManager::Instance()->CurrentEventID(), "food");

    Do(R"(remote unlock_lvls {"Quests": [4], "Events": [-1]})");
    RestartGame();
    Open("Quests");
    EXPECT_FALSE(Do("tree Quests/Frame/List/Content/1/InactiveState/RedirectButton")["active"].As<bool>())
        << "there would be no way back";
    Tap("Quests/Frame/Close");
    Do("sleep 7200");
    Do("run 1");
    EXPECT_EQ(Count("visit_event"), -1);
}

TEST_F(AnyQuest, AsksForNothingThatIsDoneAlready)
{
    const auto isOffered = [](const char* quest) {
        return Assets::Load<AQuestDefinition>(quest)->IsViable();
    };
    Begin("upgrades");
    EXPECT_TRUE(isOffered("richer_laps"));
    EXPECT_TRUE(isOffered("fill_track"));
    Do("give Coins 1e30");
    Economy& economy = GameMode::Current()->Economy();
    for (const Ref<ShopUpgradeDefinition>& upgrade : economy.GetDefinedShopUpgrades())
        while (economy.GetShopUpgradeCurrentLevel(upgrade->Type) <
               economy.GetShopUpgradeMaxLevel(upgrade->Type) - (upgrade->Type == UpgradeType::Track ? 1 : 0))
            ASSERT_EQ(economy.PurchaseShopUpgrade(upgrade->Type), PurchaseUpgradeResult::Success);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton"); // the last one takes hours
    Tap("Upgrades/Frame/Close");
    EXPECT_EQ(Count("upgrades"), 1);
    EXPECT_FALSE(isOffered("richer_laps"));
    Do("sleep 7200");
    Do("run 1");
    EXPECT_EQ(Count("upgrades"), -1);
    EXPECT_EQ(Count("richer_laps"), 1) << "its prize waits";

    FillTrack(*this);
    EXPECT_FALSE(isOffered("fill_track"));
}

TEST_F(AnyQuest, AllAppearWithinAWeekWithoutDuplicates)
{
    constexpr int RefillsADay = 12, Days = 7;
    DisableOfflineFailsafe();
    Begin("first_cars");
    Do("unit 12");
    std::set<std::string> seen;
    for (int refill = 0; refill < RefillsADay * Days; ++refill)
    {
        const bool hasComeFar = refill >= RefillsADay * 2;
        if (refill == RefillsADay * 2)
        {
            GameMode::Current()->SlotContentManager()->ClearAllSlots();
            Do("unit Leaderboards"); // everything that quests lead to is open
        }
        Do("sleep 7200");
        Do("run 1");
        const auto& quests = GameMode::Current()->QuestsManager()->ActiveQuests;
        std::set<std::string> active;
        for (const Ref<Quest>& quest : quests)
            active.insert(quest->Definition->Name());
        ASSERT_EQ(quests.size(), 5u) << "refill " << refill;
        ASSERT_EQ(active.size(), 5u) << "refill " << refill;
        ASSERT_FALSE(hasComeFar && active.contains("buy_level_4")) << "it would only stand in the way";
        seen.merge(active);

        // Alternately, one is cancelled by touch or two by code. Nothing replaces them before the next hour.
        if (refill % 2 == 0)
        {
            Tap("QuestsButton");
            Tap("Quests/Frame/List/Content/1/InactiveState/CancelButton");
            Tap("Confirmation/Frame/LeftButton");
            Tap("Quests/Frame/Close");
        }
        else
            for (int i = 0; i < 2; ++i)
                Ref<Quest>(quests.front())->Cancel(QuestCancelSourceType::User);
        Do("run 2");
        ASSERT_LT(quests.size(), 5u) << "refill " << refill;
        if (refill % RefillsADay == 0)
            RestartGame(refill % (2 * RefillsADay) == 0);
    }
    // "fill_slots" may never come: crates have filled the slots whenever the player returns.
    for (const auto& quest :
         dynamic_cast<QuestBoard&>(*GameMode::Current()->QuestsManager()).QuestDefinitions)
        EXPECT_TRUE(quest->Name() == "fill_slots" || seen.contains(quest->Name())) << quest->Name();
}

TEST_F(AnyQuest, AtLeastThreeNeedNoVideos)
{
    Begin("merge_cars", {"turbo", "nitro", "spin_wheel", "multiply_offline"});
    Do("unit Leaderboards");
    for (int refill = 0; refill < 40; ++refill)
    {
        Do("sleep 7200");
        Do("run 1");
        int others = 0;
        for (const Ref<Quest>& quest : std::vector(GameMode::Current()->QuestsManager()->ActiveQuests))
            if (!quest->Definition->TakesVideos)
            {
                ++others;
                quest->Cancel(QuestCancelSourceType::User); // as if it were done
            }
        ASSERT_GE(others, 3) << "refill " << refill;
    }
}

} // namespace played
