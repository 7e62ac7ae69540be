#include "engine/ui/Screen.h"
#include "framework/view/window/WindowManager.h"
#include "game/economy_ui/popups/RewardsHold.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/MultiTemplateSwitcher.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Features : public PlayedGame
{
protected:
    bool IsActive(const std::string& path) { return Do("tree " + path + " 0")["active"].As<bool>(); }
    void Tap(const char* target, double seconds)
    {
        Do(std::string("tap ") + target);
        Do("run " + std::to_string(seconds));
    }
};

} // namespace

TEST_F(Features, EachHasAnUnlockLevel)
{
    const Ref<FeatureIDs> features = Assets::Require<FeatureIDs>("features");
    for (const std::string& feature : features->GetList())
        EXPECT_GT(FeatureUnlockLevels::Instance()->GetUnlockLevel(feature), 0) << feature;
}

TEST_F(Features, QuestsStayLockedUntilTheFourthCar)
{
    FeatureUnlockAnim::SetSilent(false);
    EXPECT_TRUE(IsActive("QuestsButton/Lock"));
    Do("unit 3");
    Do("unit 3");
    Do("run 1");
    Do("drag slot:0 slot:1");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    Do("run 3");
    Tap("NewUnitDiscovered/Hero/Continue", 3);
    Tap("540,300", 2); // the banner
    EXPECT_FALSE(IsActive("QuestsButton/Lock"));
    Tap("QuestsButton", 0.5);
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["Quests"])");
}

// World and dashboard still reach the edge; what hangs from the top moves down together with the road.
TEST_F(Features, NothingIsHiddenByANotch)
{
    const auto topOf = [this](const char* path) {
        const Json rect = Do(std::string("tree ") + path + " 0")["rect"];
        return rect[1].As<double>() + rect[3].As<double>();
    };
    const double settings = topOf("PlayerHud/Settings"), money = topOf("Items/Primary/Pill"),
                 road = topOf("Road/Top"), shop = topOf("MainButtons/Shop");
    DeviceProfile phone = Screen::Profile();
    phone.Top = phone.Size.y / 20;
    Screen::SetProfile(phone);
    Do("run 0.1");
    const double notch = settings - topOf("PlayerHud/Settings");
    EXPECT_NEAR(notch, 96, 2);
    EXPECT_NEAR(money - topOf("Items/Primary/Pill"), notch, 1);
    EXPECT_NEAR(road - topOf("Road/Top"), notch, 1);
    EXPECT_EQ(topOf("MainButtons/Shop"), shop);
}

// Upgrades, coins and cars are announced one by one, and wait while a wheel is turning.
TEST_F(Features, RewardsPopUpOneByOneUnlessSuppressed)
{
    int claimed = 0;
    EventAggregator& events = *MergerGame::EventAggregator();
    for (int i = 0; i < 2; ++i)
        events.Trigger(EventEarningMultiplierGained([&claimed] { ++claimed; }));
    Do("run 1");
    EXPECT_TRUE(IsActive("PopUps/Multiplier"));
    EXPECT_EQ(claimed, 0);
    Do("run 1.2");
    EXPECT_EQ(claimed, 1);

    NotificationQueueManager::Suppress();
    Do("run 10");
    EXPECT_EQ(claimed, 1);
    NotificationQueueManager::ResumeSuppression();
    Do("run 2.5");
    EXPECT_EQ(claimed, 2);
    EXPECT_FALSE(IsActive("PopUps/Multiplier"));
}

TEST_F(Features, TurboPopUpsShowTheSpeed)
{
    for (const auto& [isNitro, text] : {std::pair(false, "Speed x2"), std::pair(true, "Speed x3")})
    {
        MergerGame::EventAggregator()->Trigger(EventSpeedUpNotify(isNitro));
        Do("run 1");
        EXPECT_EQ(Do("text PopUps/SpeedUp/Panel/Line")["text"].As<std::string>(), text);
        Do("run 2");
        EXPECT_FALSE(IsActive("PopUps/SpeedUp"));
    }
}

TEST_F(Features, BetterCarsOpenTheNextWorld)
{
    const Ref<MultiTemplatesDefinition> worlds = Assets::Require<MultiTemplatesDefinition>("worlds");
    int level = 1;
    while (worlds->GetPresetIndexByUnitLevel(level) == 0)
        ++level;
    MergeNewUnit(level);
    Do(R"(until {"windows": ["WorldMap_Neon"]} 3)");
    Do(R"(until {"windows": []} 4)");
    EXPECT_TRUE(IsActive("World/SeasideWorld"));
    EXPECT_FALSE(IsActive("World/MeadowWorld"));
}

// What had to wait appears after a window has closed, not between two merges.
TEST_F(Features, AutomaticPopUpsAreAtLeastAMinuteApart)
{
    const auto announced = [this] { return Do("state")["announcement"].AsText(); };
    FeatureUnlockAnim::SetSilent(false);
    Do("unit Quests");
    Do("run 2");
    EXPECT_NE(announced(), "");
    Tap("540,300", 2);
    Do("unit AutoMerge");
    Do("unit 8"); // offers start with this one
    Do("run 40");
    MergerGame::WindowExt()->OnInsufficientGems();
    Tap("MainButtons/Shop", 1);
    EXPECT_EQ(Do("state")["windows"].Size(), 1u);
    Tap("Shop/Frame/Close", 30);
    EXPECT_EQ(announced(), "");
    Do("mode event food"); // where cars already merge by themselves
    Do("run 5");
    EXPECT_EQ(announced(), "");
    Do("mode cars");
    Do("run 5");
    EXPECT_EQ(announced(), "feature_auto_merge");
}

TEST_F(Features, OnlyFiveStarsLeadToTheStore)
{
    for (const int stars : {4, 5})
    {
        std::optional<bool> liked;
        MergerGame::WindowMgr()->OpenWindowOnRoot(
            WindowID::RateApp, {},
            [&liked](const velk::WindowReturnData& answer) { liked = answer.Result.ValueOr(false); });
        Do("run 1");
        Tap("RateApp/Frame/SendRatingButton", 1);
        EXPECT_FALSE(liked) << "no star was touched";
        Do("tap RateApp/Frame/Stars/" + std::to_string(stars));
        Tap("RateApp/Frame/SendRatingButton", 3); // the store covers the game for a while
        EXPECT_EQ(liked, stars == 5);
        EXPECT_EQ(GameMode::Current()->Economy().RateAppFinished(), stars == 5);
    }
}

// Otherwise players who read from the right give one star and mean five.
TEST_F(Features, StarsAreCountedFromWhereReadingBegins)
{
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::RateApp);
    const auto xOf = [this](const char* star) {
        return Do(std::string("tree RateApp/Frame/Stars/") + star)["rect"][0].As<double>();
    };
    Localization::SetCurrentLanguage("Arabic");
    Do("run 1");
    EXPECT_GT(xOf("1"), xOf("5"));
}

TEST_F(Features, ChangingTheLanguageUpdatesTheWholeScreenAtOnce)
{
    Tap("PlayerHud/Settings", 1);
    Tap("Links/Language", 1);
    Tap("Language/Frame/German", 0.2);
    EXPECT_EQ(Do("text MainButtons/Shop/Text")["text"].As<std::string>(), "Laden");
    RestartGame();
    EXPECT_EQ(Do("text MainButtons/Shop/Text")["text"].As<std::string>(), "Laden");
}

} // namespace played
