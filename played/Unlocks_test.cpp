#include <set>

#include "engine/ui/CanvasGroup.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"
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

    // The features whose button is on the main screen or in its menu, and not under a lock.
    FeatureNames Open()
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
    static FeatureNames DueAt(int level)
    {
        FeatureNames due;
        for (const BaseHideUntilUnitDiscovered* button : Buttons())
            if (FeatureUnlockLevels::Instance()->GetUnlockLevel(button->FeatureID) <= level)
                due.insert(button->FeatureID);
        return due;
    }
    static std::vector<BaseHideUntilUnitDiscovered*> Buttons()
    {
        auto buttons = Scenes::FindObject("MainCanvas")->GetAllInChildren<BaseHideUntilUnitDiscovered>(true);
        // What comes without a word is no feature: another game's clip.
        std::erase_if(buttons, [](const auto* button) { return !button->FeatureUnlockPreset; });
        return buttons;
    }

    // Two equal cars become the first of the next level, and everything that this brings is looked at.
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
        HearReport();
    }

    size_t _announced = 0; // by the banner
};

} // namespace

TEST_F(Unlocks, EachFeaturesButtonComesWithItsCar)
{
    EXPECT_EQ(Open(), DueAt(1));
    for (int level = 1; level < 13; ++level)
    {
        _announced = 0;
        MergeTwoOf(level);
        EXPECT_EQ(_announced, DueAt(level + 1).size() - DueAt(level).size()) << "with car " << level + 1;
        EXPECT_EQ(Open(), DueAt(level + 1)) << "with car " << level + 1;
    }
    EXPECT_THAT(Open(), testing::IsSupersetOf({"Quests", "AutoMerge", "Events", "LuckyWheel", "MysteryBox",
                                               "TimePotions", "Leaderboards"}));
}

} // namespace played
