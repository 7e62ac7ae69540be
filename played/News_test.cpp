#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/windows/Interruptions.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Announcements that had to wait are only shown while they are still news, and nothing covers them.
class News : public PlayedGame
{
protected:
    std::string Announced() { return Do("state")["announcement"].AsText(); }
    void Tap(const char* target, double seconds)
    {
        Do(std::string("tap ") + target);
        Do("run " + std::to_string(seconds));
    }
    // Features that open before this one aren't announced.
    void PrepareToUnlock(const char* feature)
    {
        FeatureUnlockAnim::SetSilent(true);
        SetOnlyUnit(UnlockLevel(feature) - 1);
        Do("run 1");
        FeatureUnlockAnim::SetSilent(false);
    }
    void SetOnlyUnit(int level)
    {
        for (const Ref<ABaseSlotController>& slot : GameMode::Current()->SlotManager()->Slots())
            slot->SetContent(nullptr);
        Do("unit " + std::to_string(level));
    }
    // Something else has just interrupted the player, so the announcement waits for a minute.
    void Unlock(const char* feature)
    {
        PrepareToUnlock(feature);
        Interruptions::StartCooldown();
        SetOnlyUnit(UnlockLevel(feature));
        Do("run 62");
        EXPECT_EQ(Announced(), "");
    }
    // Ends as the map closes. Then the potions are due, once the player has seen the new world.
    void TravelToSnow()
    {
        PrepareToUnlock("TimePotions");
        GameMode::Current()->SlotManager()->Slots()[0]->SetContent(nullptr);
        MergeNewUnit(UnlockLevel("TimePotions"));
        Do(R"(until {"windows": ["WorldMap_Neon"]} 1)");
        EXPECT_EQ(Announced(), "");
        Do(R"(until {"windows": []} 5)");
    }
    // The next announcement comes when the shop closes.
    void VisitTheShop()
    {
        Tap("MainButtons/Shop", 1);
        Tap("Shop/Frame/Close", 2);
    }
};

} // namespace

TEST_F(News, FeaturesAlreadyVisitedAreNotAnnounced)
{
    Unlock("AutoMerge");
    Tap("AutoMerge", 1);
    VisitTheShop();
    EXPECT_EQ(Announced(), "");

    Unlock("LuckyWheel");
    Tap("MoreFeatures/More", 1);
    Tap("Menu/Wheel", 1);
    Tap("LuckyWheel/Hero/Close", 3);
    EXPECT_EQ(Announced(), "");

    Unlock("MysteryBox"); // the player hasn't looked at it
    VisitTheShop();
    EXPECT_EQ(Announced(), "feature_mystery");
}

TEST_F(News, NewWorldsOpenBeforeTheirFeatureIsAnnounced)
{
    TravelToSnow();
    Do("run 0.8");
    EXPECT_TRUE(Scenes::FindObject("SnowWorld"));
    EXPECT_EQ(Announced(), "") << "the player wants to see it first";
    Do("run 0.8");
    EXPECT_EQ(Announced(), "feature_potions");
}

// Potions, for example, have no button in an event.
TEST_F(News, WaitForAPlayerWhoLeavesBeforeThem)
{
    TravelToSnow();
    Do("mode event");
    Do("run 10");
    EXPECT_EQ(Announced(), "");
    Do("mode cars");
    Do(R"(until {"windows": ["LevelUp"]} 10)");
    Do("run 60");
    Tap("LevelUp/Hero/Continue", 2);
    EXPECT_EQ(Announced(), "feature_potions");
}

// Otherwise the car would return to its slot, and the merge would be lost.
TEST_F(News, WaitUntilTheHeldCarIsDropped)
{
    TravelToSnow();
    Do("press slot:1");
    Do("move slot:2");
    Do("run 3");
    EXPECT_EQ(Announced(), "");
    Do("lift");
    Do("run 0.1");
    EXPECT_EQ(Announced(), "feature_potions");
}

// A video often ends their wait, and what it has brought pops up in the middle of the screen.
TEST_F(News, WaitUntilARewardHasPoppedUp)
{
    Unlock("AutoMerge");
    SetOnlyUnit(1);
    ASSERT_TRUE(GameMode::Current()->UnitBoxManager()->SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    Do("run 1");
    Tap("slot:1", 1);
    Do("ads watch");
    Tap("Box/Frame/VideoButton", 1);
    Do(R"(until {"windows": []} 10)");
    Do("run 1");
    EXPECT_TRUE(_driver.FindObject("PopUps/GoldenBoxes").IsActive());
    EXPECT_EQ(Announced(), "");
    Do("run 2");
    EXPECT_EQ(Announced(), "feature_auto_merge");
}

// Operators may have ads appear as windows close, even after a long look at the new car.
TEST_F(News, TheWorldMapWaitsUntilAnAdIsClosed)
{
    Do(R"(remote interstitial_config {"TriggerType": 1, "MinSessionIndex": 0})");
    RestartGame();
    Do("ads play");
    Do("unit 6"); // two of them lead to the seaside
    Do("unit 6");
    Do("drag slot:0 slot:1");
    Do("run 35");
    Do("tap NewUnitDiscovered/Hero/Continue");
    Do("run 6");
    EXPECT_TRUE(Scenes::FindObject("LocalAd"));
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    Do("tap LocalAd/Close");
    Do(R"(until {"windows": ["WorldMap_Neon"]} 3)");
}

TEST_F(News, AdsWaitUntilTheyAreRead)
{
    Do(R"(remote interstitial_config {"CooldownOnGameLoaded": 20, "MinSessionIndex": 0})");
    RestartGame();
    FeatureUnlockAnim::SetSilent(false);
    Do("unit Quests");
    Do("run 40");
    EXPECT_EQ(Announced(), "feature_quests");
    EXPECT_FALSE(Scenes::FindObject("LocalAd"));
    Tap("540,300", 25);
    EXPECT_TRUE(Scenes::FindObject("LocalAd"));
}

// A new level that came with a new car is celebrated some seconds later. The player may leave before that.
TEST_F(News, ThatWaitBehindANewLevelStayInTheirMode)
{
    Unlock("Quests");
    for (int i = 0; i < 20; ++i) // a large board loads so long that the level's bar is still filling
        GameMode::Current()->SlotManager()->AddSlotController(false);
    SetOnlyUnit(UnlockLevel("Quests")); // crates have filled the board
    Do("give XP 15");                   // the merge brings the second level
    MergeNewUnit(UnlockLevel("Quests") + 1);
    Do("run 2");
    Do("mode event");
    Do("run 10");
    EXPECT_EQ(Announced(), "");
    Do("mode cars");
    Do(R"(until {"windows": ["LevelUp"]} 10)");
    Do("run 1");
    Tap("LevelUp/Hero/Continue", 3);
    EXPECT_EQ(Announced(), "feature_quests");
}

// The new world starts a quiet minute, but its feature was due before that.
TEST_F(News, OfANewWorldFollowANewLevelThatWasReachedJustBefore)
{
    PrepareToUnlock("TimePotions");
    GameMode::Current()->SlotManager()->Slots()[0]->SetContent(nullptr);
    Do("give XP 16");
    Do("run 0.3");
    MergeNewUnit(UnlockLevel("TimePotions"));
    Do(R"(until {"windows": ["LevelUp"]} 15)");
    Do("run 1");
    Tap("LevelUp/Hero/Continue", 1);
    EXPECT_EQ(Announced(), "feature_potions");
}

// The potions are announced after a minute and then explained, unless the player has used them by then.
TEST_F(News, PotionsAreExplainedOnlyAfterTheirAnnouncement)
{
    PrepareToUnlock("TimePotions");
    GameMode::Current()->SlotManager()->Slots()[0]->SetContent(nullptr);
    Interruptions::StartCooldown();
    MergeNewUnit(UnlockLevel("TimePotions"));
    for (int second = 0; second < 65; ++second)
    {
        Do("run 1");
        EXPECT_FALSE(Scenes::FindObject("Report"));
        _driver.Answer("tap LevelUp/Hero/Continue");
    }
    VisitTheShop();
    EXPECT_EQ(Announced(), "feature_potions");
    Tap("540,300", 2);
    EXPECT_TRUE(Scenes::FindObject("Report"));
}

} // namespace played
