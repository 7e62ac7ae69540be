#include <set>

#include "engine/ui/CanvasGroup.h"
#include "game/board/hands/AHandController.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/unlocks/LockUntilUnitDiscovered.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;
using FeatureNames = std::set<std::string>;

class Unlocks : public PlayedGame
{
protected:
    Unlocks()
    {
        Do("ads none");
        GameMode::Current()->UnitBoxManager()->Suspend(); // crates would fill the board
        FeatureUnlockPreset::UnlockSignal().Add([this](FeatureUnlockPreset&) { ++_announced; });
    }

    // The features whose button is on the main screen or in its menu, and isn't locked.
    FeatureNames UnlockedFeatures()
    {
        const bool hasMenu = Do("tree MoreFeatures/More 0")["active"].As<bool>();
        if (hasMenu)
            Do("tap MoreFeatures/More");
        Do("run 1");
        FeatureNames open;
        for (const BaseHideUntilUnitDiscovered* button : Buttons())
        {
            const SceneObject* lock = button->Owner().Find("Lock");
            const auto* group = button->Get<CanvasGroup>();
            if (button->Owner().IsActive() && !(lock && lock->IsActiveSelf()) &&
                !(group && group->Alpha() == 0))
                open.insert(button->FeatureID);
        }
        if (hasMenu)
            Do("tap MoreFeatures/More");
        return open;
    }
    static bool IsHandShown() // the one that helps idle players
    {
        return Scenes::FindObject("OverlayCanvas/HelpHand")->Get<AHandController>()->IsRunning();
    }
    // The feature that shows a lock; empty if there is none.
    static std::string LockedFeature()
    {
        for (const BaseHideUntilUnitDiscovered* button : Buttons())
            if (const SceneObject* lock = button->Owner().Find("Lock"); lock && lock->IsActive())
                return button->FeatureID;
        return {};
    }
    // The next feature to open, of those that can be locked.
    static std::string NextLockableFeature(int level)
    {
        std::string next;
        int nextLevel = std::numeric_limits<int>::max();
        for (const BaseHideUntilUnitDiscovered* button : Buttons())
            if (const int unlockLevel = FeatureUnlockLevels::Instance()->GetUnlockLevel(button->FeatureID);
                dynamic_cast<const LockUntilUnitDiscovered*>(button) && unlockLevel > level &&
                unlockLevel < nextLevel)
            {
                next = button->FeatureID;
                nextLevel = unlockLevel;
            }
        return next;
    }
    static FeatureNames FeaturesUnlockedAt(int level)
    {
        FeatureNames features;
        for (const BaseHideUntilUnitDiscovered* button : Buttons())
            if (FeatureUnlockLevels::Instance()->GetUnlockLevel(button->FeatureID) <= level)
                features.insert(button->FeatureID);
        return features;
    }
    static std::vector<BaseHideUntilUnitDiscovered*> Buttons()
    {
        auto buttons = Scenes::FindObject("MainCanvas")->GetAllInChildren<BaseHideUntilUnitDiscovered>(true);
        // A button that comes without an announcement isn't a feature, but another game's clip.
        std::erase_if(buttons, [](const auto* button) { return !button->FeatureUnlockPreset; });
        return buttons;
    }

    // Merges two cars into the first of the next level, and looks at everything that this brings.
    void MergeTwoOf(int level)
    {
        std::vector<std::string> pair;
        while (pair.size() < 2)
        {
            Do("unit " + std::to_string(level));
            Do("run 0.5");
            pair.clear();
            const Json slots = Do("state")["slots"];
            for (size_t i = 0; i < slots.Size(); ++i)
                if (slots[i]["type"].Or(std::string()) == "Unit" && slots[i]["level"].As<int>() == level)
                    pair.push_back("slot:" + std::to_string(i));
        }
        Do("drag " + pair[0] + " " + pair[1]);
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
        Do("run 3");
        for (Json windows = Do("state")["windows"]; windows.Size() > 0; windows = Do("state")["windows"])
        {
            const auto window = windows[windows.Size() - 1].As<std::string>();
            const bool isCelebration = window == "NewUnitDiscovered" || window == "LevelUp";
            Do("tap " + window + (isCelebration ? "/Hero/Continue" : "/Frame/Close"));
            Do("run 3");
        }
    }

    size_t _announced = 0; // by the banner
};

} // namespace

TEST_F(Unlocks, FeatureButtonsAppearWithTheirCar)
{
    EXPECT_EQ(UnlockedFeatures(), FeaturesUnlockedAt(1));
    const int last = FeatureUnlockLevels::Instance()->GetUnlockLevel("Leaderboards");
    for (int level = 1; level < last; ++level)
    {
        _announced = 0;
        MergeTwoOf(level);
        DismissReport();
        EXPECT_EQ(_announced, FeaturesUnlockedAt(level + 1).size() - FeaturesUnlockedAt(level).size())
            << "with car " << level + 1;
        EXPECT_EQ(UnlockedFeatures(), FeaturesUnlockedAt(level + 1)) << "with car " << level + 1;
        EXPECT_EQ(LockedFeature(), NextLockableFeature(level + 1)) << "with car " << level + 1;
    }
    EXPECT_THAT(UnlockedFeatures(), testing::IsSupersetOf({"Quests", "AutoMerge", "Events", "LuckyWheel",
                                                           "MysteryBox", "TimePotions", "Leaderboards"}));
}

// "Welcome back!" and its ad cover the news. Each takes its own touches, and the news can be read later.
TEST_F(Unlocks, NewsWaitBehindAutomaticWindows)
{
    const auto isAnnouncing = [] { return FeatureUnlockAnim::Instance()->Owner().Find("Icon")->IsActive(); };
    const int level = FeatureUnlockLevels::Instance()->GetUnlockLevel("Quests");
    FeatureUnlockAnim::SetSilent(false);
    Do("unit " + std::to_string(level - 1));
    Do("drag slot:0 track");
    Do("run 1");
    Do("unit " + std::to_string(level));
    Do("run 2");
    ASSERT_TRUE(isAnnouncing());
    Do("ads play");
    Do("sleep 300");
    Do("run 2");
    Do("tap OfflineEarnings/Frame/Close");
    Do(R"(until {"windows": []} 2)");
    Do("run 7");
    Do("tap LocalAd/Close");
    Do("run 2");
    EXPECT_TRUE(isAnnouncing());
    Do("run 15");
    EXPECT_FALSE(IsHandShown()) << "nothing there can be touched";
    Do("tap 540,300");
    Do("run 2");
    EXPECT_FALSE(isAnnouncing());
}

// Soccer has feature buttons of its own, which stay in the scene.
TEST_F(Unlocks, FeaturesAreAnnouncedOnceEvenAfterSoccer)
{
    const int level = FeatureUnlockLevels::Instance()->GetUnlockLevel("LuckyWheel");
    Do("unit " + std::to_string(level - 1));
    for (const char* mode : {"mode event soccer", "mode cars"})
    {
        Do(mode);
        Do("run 5");
    }
    _announced = 0;
    Do("unit " + std::to_string(level));
    EXPECT_EQ(_announced, 1u);
}

TEST_F(Unlocks, TheMenuStaysMarkedUntilItsNewFeatureIsVisitedEvenAfterAnEvent)
{
    Do("unit MysteryBox");
    Do("run 2");
    for (const char* target : {"QuestsButton", "MoreFeatures/More", "Menu/Wheel"})
    {
        Do(std::string("tap ") + target);
        Do("run 1");
        if (std::string(target) != "MoreFeatures/More")
            Do("back");
        Do("run 1");
    }
    const auto isMarkedNew = [&] { return Do("tree MoreFeatures/More/New")["active"].As<bool>(); };
    ASSERT_TRUE(isMarkedNew());
    for (const char* mode : {"mode event reef", "mode cars"}) // events have no mystery box
    {
        Do(mode);
        Do("run 5");
    }
    EXPECT_TRUE(isMarkedNew());
}

// The open menu takes the next touch, wherever that lands.
TEST_F(Unlocks, TheHandHidesWhileAMenuIsOpen)
{
    Do("unit LuckyWheel");
    Do("run 5");
    for (const char* closing : {"tap Beside", "back"})
    {
        Do("tap MoreFeatures/More");
        Do("run 15");
        EXPECT_FALSE(IsHandShown());
        Do(closing);
        Do("run 15");
        EXPECT_TRUE(IsHandShown()) << closing;
    }
}

TEST_F(Unlocks, TipsDisappearAfterAWhileOrOnTheNextTap)
{
    const auto isShown = [this] { return Do("tree QuestsButton/Bubble 0")["active"].As<bool>(); };
    for (const char* next : {"run 3.1", "tap QuestsButton", "tap 540,1250"})
    {
        Do("tap QuestsButton");
        Do("run 1");
        EXPECT_TRUE(isShown());
        Do(next);
        Do("run 0.1");
        EXPECT_FALSE(isShown()) << next;
    }
}

// The theme's character says what they are for, in the world where they have opened.
TEST_F(Unlocks, PotionsAreExplained)
{
    MergeTwoOf(FeatureUnlockLevels::Instance()->GetUnlockLevel("TimePotions") - 1);
    for (int second = 0; second < 15 && !Scenes::FindObject("Report"); ++second)
    {
        _driver.Answer("tap LevelUp/Hero/Continue"); // this window may come first
        Do("run 1");
    }
    EXPECT_TRUE(Scenes::FindObject("Report"));
    Do("mode event food");
    Do("run 5");
    EXPECT_FALSE(Scenes::FindObject("Report"));
}

} // namespace played
