#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/economy/EconomyDefinition.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Crates on a board with four slots.
class Crates : public PlayedGame
{
protected:
    Crates() { Boxes().Suspend(); } // holds back the free ones

    UnitBoxManager& Boxes() { return *GameMode::Current()->UnitBoxManager(); }
    ABaseSlotController& Slot(size_t index) { return *GameMode::Current()->SlotManager()->Slots().at(index); }
    void Empty(size_t slot) { GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(Slot(slot)); }
    void Fill(const std::vector<int>& units)
    {
        for (size_t i = 0; i < 4; ++i)
            Empty(i);
        for (int level : units)
            Do("unit " + std::to_string(level));
    }
};

} // namespace

TEST_F(Crates, FreeOnesCompleteAPair)
{
    const struct
    {
        int Drawn;
        std::vector<int> Units;
        int Level;
    } cases[] = {
        {3, {}, 3},           {3, {1, 2, 3}, 1}, {3, {1, 1}, 2},
        {4, {1, 1, 2, 3}, 4}, {3, {3, 3}, 3}, // their pair is beyond what crates hold
        {1, {2, 2}, 1},
    };
    for (const auto& [drawn, units, level] : cases)
    {
        GameMode::Current()->Economy().GetMainEconomyDefinition().FreeUnitBoxLevels = {{{{drawn, 1}}}};
        Fill(units);
        EXPECT_EQ(Boxes().GetAdjustedFreeUnitBoxLevel(), level) << drawn << ", " << Board();
    }
}

// A car that doesn't exist would break the game, now and at every later start.
TEST_F(Crates, ContainOnlyExistingCarsWhateverTheServerSends)
{
    const EconomyDefinition& economy = GameMode::Current()->Economy().GetMainEconomyDefinition();
    const size_t lists = economy.FreeUnitBoxLevels.size();
    for (const char* invalid :
         {R"({"lvl": 2000000000, "w": 1})", R"({"lvl": 0, "w": 1})", R"({"lvl": 1, "w": -1})"})
    {
        Do(fmt::format(R"(remote box_levels {{"free": [[{}]]}})", invalid));
        RestartGame();
        EXPECT_EQ(GameMode::Current()->Economy().GetMainEconomyDefinition().FreeUnitBoxLevels.size(), lists)
            << invalid;
    }
    Do(R"(remote box_levels {"free": [[{"lvl": 3, "w": 1}]]})");
    RestartGame();
    EXPECT_EQ(GameMode::Current()->Economy().GetFreeUnitBoxLevel(), 3);
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

TEST_F(Crates, GoldenOnesFallOneByOneAndWaitForRoom)
{
    Fill({1, 1});
    Boxes().RequestGoldenBoxDelivery(4, false);
    Do("run 0.25");
    EXPECT_EQ(Board(), "1 1 - - ");
    Do("run 0.1");
    EXPECT_EQ(Board(), "1 1 1b - ");
    Do("run 0.35");
    EXPECT_EQ(Board(), "1 1 1b 1b ");
    Do("run 2");
    RestartGame();
    EXPECT_EQ(Boxes().NumQueuedGoldenCrates(), 2);
    Empty(0);
    Do("run 0.35");
    EXPECT_EQ(Board(), "1b 1 1b 1b ");
    EXPECT_EQ(Boxes().NumQueuedGoldenCrates(), 1);
}

TEST_F(Crates, CarsFarBelowTheBestAreUpgraded)
{
    Boxes().SpawnBox(3, ShopBox);
    Do("unit 2");
    Do("unit 1");
    Boxes().SpawnBoxWhenSlotAvailable(4, FreeBox);
    Boxes().SpawnBoxWhenSlotAvailable(5, GoldenBox); // waits
    GameMode::Current()->Economy().SetCurrentLastUnitLevelDiscovered(20);
    GameMode::Current()->SlotContentManager()->AutoReplaceLowLevelUnits();
    EXPECT_EQ(Board(), "8b 8 8 8b ");
    EXPECT_EQ(Slot(0).ContentAs<UnitBoxController>()->GetBoxQuality(), ShopBox);
    Do("run 1"); // there is no room
    Empty(1);
    Do("run 0.1");
    EXPECT_EQ(Board(), "8b 8b 8 8b ");
}

TEST_F(Crates, CarsFarBelowTheBestAreUpgradedOnStartToo)
{
    Boxes().SpawnBox(1, ShopBox);
    Do("unit 2");
    GameMode::Current()->Economy().SetCurrentLastUnitLevelDiscovered(20);
    RestartGame();
    EXPECT_EQ(Board().substr(0, 5), "8b 8 ");
    EXPECT_EQ(Slot(0).ContentAs<UnitBoxController>()->GetBoxQuality(), ShopBox);
}

TEST_F(Crates, ACarMergedAsItsCrateOpensShowsItsNumber)
{
    Fill({2, 1}); // car 2 is known, so no window opens
    Boxes().SpawnBox(1, FreeBox);
    Do("press slot:1");
    Do("move slot:2");
    while (Slot(2).ContentAs<UnitBoxController>())
        Do("run 0.05");
    Do("lift");
    Do("run 2");
    EXPECT_EQ(Board(), "2 - 2 - ");
    EXPECT_EQ(Slot(2).Content()->Owner().Find("Level")->LocalScale().x, 1);
}

TEST_F(Crates, FallToTheGroundWhenTheyAreTouchedInTheAir)
{
    Boxes().SpawnBox(1, FreeBox);
    Do("run 1");
    Boxes().SpawnBox(1, FreeBox);
    Do("run 0.05");
    const SceneObject& landed = *Slot(0).Content()->Owner().Find("Pivot");
    const Ref<SceneObject> falling = Slot(1).Content()->Owner().Find("Pivot");
    EXPECT_GT(falling->AnchoredPosition().y, landed.AnchoredPosition().y + 100);
    Do("press slot:1");
    Do("lift");
    ASSERT_TRUE(falling);
    EXPECT_EQ(falling->AnchoredPosition().y, landed.AnchoredPosition().y);
}

TEST_F(Crates, TheLeastUsefulItemIsRemovedToMakeRoom)
{
    constexpr int NoBox = UnitStore::NoBox;
    const struct
    {
        std::vector<std::pair<int, int>> Items; // level, box type
        int NewLevel;
        const char* BoardAfter;
    } cases[] = {
        {{{2, FreeBox}, {3, FreeBox}, {1, NoBox}, {9, NoBox}}, 5, "- 3b 1 9 "},
        {{{2, FreeBox}, {2, FreeBox}, {1, NoBox}, {9, NoBox}}, 5, "2b - 1 9 "}, // the later one of two equals
        {{{4, ShopBox}, {4, GoldenBox}, {1, NoBox}, {9, NoBox}}, 5, "4b 4b - 9 "}, // they were bought and won
        {{{3, ShopBox}, {4, NoBox}, {4, NoBox}, {9, NoBox}}, 5, "- 4 4 9 "},
        {{{5, FreeBox}, {7, GoldenBox}, {4, NoBox}, {4, NoBox}}, 5, "5b 7b 4 - "},
        {{{5, FreeBox}, {7, GoldenBox}, {5, NoBox}, {6, NoBox}}, 5, "5b 7b 5 6 "},
    };
    UnitStore& store = *GameMode::Current()->UnitStore();
    for (const auto& [items, level, boardAfter] : cases)
    {
        Fill({});
        for (const auto& [itemLevel, type] : items)
            if (type == NoBox)
                Do("unit " + std::to_string(itemLevel));
            else
                Boxes().SpawnBox(itemLevel, type);
        const bool hasRoom = store.TryFreeUpSlot(level, true, true, true, true);
        EXPECT_EQ(Board(), boardAfter);
        EXPECT_EQ(hasRoom, Board().find('-') != std::string::npos);
    }
}

TEST_F(Crates, AbsencesAddOnlyAsManyAsFitOnTheBoard)
{
    Boxes().MakeUpLostTime(65);
    EXPECT_EQ(Board(), "- - - - ") << "they are held back";
    Boxes().Resume();
    Boxes().MakeUpLostTime(-1000);
    EXPECT_EQ(Board(), "- - - - ");
    Boxes().MakeUpLostTime(65); // one every 20 s
    EXPECT_EQ(Board(), "1b 1b 1b - ");
    Boxes().MakeUpLostTime(1e9f);
    EXPECT_EQ(Board(), "1b 1b 1b 1b ");
}

TEST_F(Crates, WaitWhileAWindowIsOpen)
{
    Boxes().SpawnBox(1, FreeBox);
    Do("tap MainButtons/Shop");
    Do("run 20");
    EXPECT_EQ(Board(), "1b - - - ");
    Do("back");
    Do("run 10");
    EXPECT_EQ(Board(), "1 - - - ");
}

TEST_F(Crates, ResumeOnlyWhenEverySuspensionHasEnded)
{
    Boxes().Suspend();
    Boxes().Resume();
    Do("run 30");
    EXPECT_EQ(Board(), "- - - - ");
    Boxes().Resume();
    Boxes().Resume(); // one call too many
    Do("run 0.1");
    EXPECT_EQ(Board(), "1b - - - ");
    Boxes().Suspend();
    Do("run 21");
    EXPECT_EQ(Board().substr(2), "- - - ");
}

} // namespace played
