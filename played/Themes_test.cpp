#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/UnitStore.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/values/UnitRelativeSizeHelper.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/GameModeSkins.h"
#include "game/skins/GameModeTermOverrides.h"
#include "game/skins/elements/GameModeSpriteSwitcher.h"
#include "game/track/AEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Themes : public PlayedGame
{
protected:
    void ChangeMode(const std::string& mode)
    {
        Do("mode " + mode);
        Do(R"(until {"mode": ")" + mode + R"("} 10)");
        Do("run 2");
    }
    double EventCoins() { return Do("state")["currencies"]["EventCoins"].As<double>(); }
    std::string Text(const char* path) { return Do(std::string("text ") + path)["text"].AsText(); }
};

} // namespace

TEST_F(Themes, EventsArePlayedSeparatelyFromTheMainGame)
{
    Do("unit 2");
    const double coins = Coins();
    ChangeMode("event");
    EXPECT_EQ(Board(), "- - - - ");
    const char* icon = "MainCanvas/Safe/MainCurrencyDisplay/EarningsBoard/Amount/Icon";
    EXPECT_EQ(Scenes::FindObject(icon)->Get<Image>()->GetSprite()->Name(), "event_coin_96");

    Do("tap MainButtons/Buy");
    Do("run 1");
    Do("tap MainButtons/Buy");
    Do("run 1");
    Do("drag slot:0 slot:1");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 5)");
    Do("run 3");
    EXPECT_EQ(Text("NewUnitDiscovered/Hero/Title/Text"), "New meal!");
    EXPECT_EQ(Text("UnitName"), "Slim");
    Do("tap NewUnitDiscovered/Hero/Continue");
    Do("run 1");

    Do("drag slot:1 track");
    Do("run 1.5");
    const double before = EventCoins();
    Economy& economy = GameMode::Current()->Economy();
    const double lap = economy.GetUnitSecPerLoop(2);
    Do("run " + std::to_string(3 * lap));
    EXPECT_DOUBLE_EQ(EventCoins(), before + 3 * lap * economy.GetUnitEarnings(2));
    EXPECT_EQ(Coins(), coins) << "the main game's purse";

    ChangeMode("cars");
    EXPECT_EQ(Board().substr(0, 2), "2 ");
    ChangeMode("event");
    EXPECT_EQ(Board().substr(2, 3), "2* ") << "still on the belt";
}

TEST_F(Themes, EventsShowTheirOwnCoins)
{
    const auto shows = [](const char* object, const char* sprite) {
        return std::ranges::any_of(Scenes::FindObject(object)->GetAllInChildren<Image>(),
                                   [sprite](const Image* image) {
                                       return image->GetSprite() && image->GetSprite()->Name() == sprite;
                                   });
    };
    for (const bool isEvent : {false, true})
    {
        ChangeMode(isEvent ? "event" : "cars");
        MergerGame::EventAggregator()->Trigger(EventEarningMultiplierGained());
        MergerGame::WindowMgr()->OpenWindowOnRoot("LuckyWheel");
        Do("run 1");
        EXPECT_EQ(shows("LuckyWheel", "event_coin_96"), isEvent);
        EXPECT_EQ(shows("Multiplier", "event_coin_192"), isEvent);
        EXPECT_EQ(shows("LuckyWheel", "icon_earnings"), !isEvent);
        EXPECT_EQ(shows("Multiplier", "icon_earnings"), !isEvent)
            << "the prize looks different once it is won";
        Do("back");
        Do("run 1");
        Do("tap PlayerHud/Settings");
        Do("run 1");
        EXPECT_EQ(shows("TotalEarnings", "icon_full_purse_event"), isEvent);
        Do("back");
        Do("run 1");
    }
}

TEST_F(Themes, ButtonsNeverCoverTheGuestsOfAKitchen)
{
    const auto middleOf = [this](const char* path) {
        const Json rect = Do(std::string("tree ") + path)["rect"];
        return rect[0].As<double>() + rect[2].As<double>() / 2;
    };
    Do("mode event food");
    Do("run 4");
    for (const glm::vec2 shape : {glm::vec2(9, 16), glm::vec2(10, 16), glm::vec2(3, 4)})
    {
        Screen::FitToWindow(shape * 60.f);
        Do("run 0.1");
        EXPECT_GT(std::abs(middleOf("Behind/1") - middleOf("EventButton")), 120) << shape.x;
    }
}

TEST_F(Themes, TitlesUseTheLetteringOfTheirTheme)
{
    for (const auto& [mode, letters] : {std::pair("event neon", "letters_neon"), {"cars", "letters"}})
    {
        Do("mode " + std::string(mode));
        Do("run 8");
        Do("tap MainButtons/Shop");
        Do("run 1");
        EXPECT_EQ(Scenes::FindObject("Game/Windows/MainUI/Shop/Frame/Title/Text")
                      ->Get<engine::Text>()
                      ->Style()
                      ->Name(),
                  letters);
        Do("back");
        Do("run 1");
    }
}

TEST_F(Themes, OpenWindowsCloseWhenTheModeChanges)
{
    Do("tap MainButtons/Shop");
    Do("run 1");
    const double coins = Coins();
    ChangeMode("event");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u) << "a shop would go on selling for the old mode";
    EXPECT_EQ(Coins(), coins);

    bool complete = false;
    GameMode::DoWhenLoaded([&complete] { complete = true; });
    EXPECT_TRUE(complete);
    Do("mode cars");
    // Behind the splash picture, the old mode is gone and the new one isn't there yet.
    while (GameMode::Current()->IsInitializationComplete())
    {
        ASSERT_TRUE(GameMode::Current()->UnitStore()->IsInitialized())
            << "a half-loaded mode would lose prizes";
        _driver.Frame();
    }
    complete = false;
    GameMode::DoWhenLoaded([&complete] { complete = true; });
    EXPECT_FALSE(complete);
    Do(R"(until {"mode": "cars"} 10)");
    EXPECT_TRUE(complete);
}

TEST_F(Themes, CanHaveTheirOwnBuyButton)
{
    const auto shown = [this] {
        return _driver.FindObject("MainButtons/Buy").Get<Image>()->GetSprite()->Name();
    };
    Assets::Load<AGameModeSkin>("food")->GameModeSprites.Definitions.push_back(
        {Assets::Load<GameModeSpriteID>("buy_button"), Assets::Load<Sprite>("button_blue_152")});
    EXPECT_EQ(shown(), "button_green_152");
    ChangeMode("event");
    EXPECT_EQ(shown(), "button_blue_152");
    Currency::Instance()->SetCurrency(CurrencyID::EventCoins, 0);
    EXPECT_EQ(shown(), "button_grey_152");
}

// Units are shown in slots, on the road and alone in a window, each assembled by its theme's class.
TEST_F(Themes, EveryThemeCanBePlayed)
{
    for (const std::string& theme : Assets::NamesOf(Type::Of<AGameModeSkin>()))
    {
        if (theme == "live_event")
            continue; // only there for the others to extend
        SCOPED_TRACE(theme);
        Do("mode event " + theme);
        Do(R"(until {"mode": "event"} 10)");
        Do("run 2");
        Do("unit 1");
        Do("unit 1");
        Do("drag slot:0 slot:1");
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 5)");
        Do("run 3");
        Do("tap NewUnitDiscovered/Hero/Continue");
        Do("run 1");
        DismissReport();
        if (dynamic_cast<AEarningArea*>(GameMode::Current()->EarningArea().Get()))
            Do("drag slot:1 track");
        const double before = EventCoins();
        Do("run 12");
        EXPECT_GT(EventCoins(), before);
        ChangeMode("cars");
    }
}

TEST_F(Themes, BoxesWithoutAPictureUseASimilarOne)
{
    const auto id = [](const char* name) { return Assets::Require<GameModeSpriteID>(name); };
    const Ref<Sprite> closed = Assets::Require<Sprite>("crate_free");
    const Ref<Sprite> open = Assets::Require<Sprite>("crate_free_open");
    Ref<Sprite> shown;

    BoxSkin box;
    EXPECT_FALSE(box.TryGetUISprite(shown));
    box.OpenSpriteID = id("box_free_open");
    EXPECT_TRUE(box.TryGetUISprite(shown) && shown == open);
    box.ClosedSpriteID = id("box_free");
    EXPECT_TRUE(box.TryGetUISprite(shown) && shown == closed);
    EXPECT_TRUE(box.TryGetOpenSprite(shown) && shown == open);
    EXPECT_FALSE(box.TryGetCoverSprite(shown));

    const AGameModeSkin& theme = *GameMode::Current()->GameModeSkin();
    EXPECT_EQ(&theme.GetBoxSkinByQuality(-1), &theme.GetBoxSkinByQuality(0));
    EXPECT_EQ(&theme.GetBoxSkinByQuality(99), &theme.GetBoxSkinByQuality(6));
}

TEST_F(Themes, ReenabledSwitchersFollowTheThemeAtOnce)
{
    Do("mode event animals_old");
    Do(R"(until {"mode": "event"} 10)");
    Do("run 1");
    const SceneObject& stamp = *Scenes::FindObject("Stamp");
    auto& image = *stamp.Get<Image>();
    auto& switcher = *stamp.Get<GameModeSpriteSwitcher>();
    switcher.SetEnabled(false);
    image.SetSprite(nullptr);
    switcher.Refresh();
    EXPECT_EQ(image.GetSprite(), nullptr);
    switcher.SetEnabled(true);
    EXPECT_EQ(image.GetSprite(), Assets::Require<Sprite>("stamp_animals").Get());
}

TEST_F(Themes, LaterTermOverridesWin)
{
    const auto title = Assets::Require<GameModeTerm>("new_car_title");
    ChangeMode("event");
    EXPECT_EQ(title->CurrentTerm(), "food_new_car_title");

    auto later = Make<GameModeTermOverrides>();
    auto& lists = GameMode::Current()->GameModeSkin()->TermOverrides;
    lists.push_back(nullptr);
    lists.push_back(Make<GameModeTermOverrides>());
    EXPECT_EQ(title->CurrentTerm(), "food_new_car_title") << "they don't mention this one";
    later->Overrides = {{title, "cloche"}};
    lists.push_back(later);
    EXPECT_EQ(title->CurrentTerm(), "cloche");
}

TEST_F(Themes, UnitsAreScaledRelativeToTheLargest)
{
    ZooUnitSkinDefinition animal;
    Tanks2UnitSkinDefinition tank;
    EXPECT_FLOAT_EQ(animal.GetAdjustedScale(), 1.4f);
    EXPECT_FLOAT_EQ(tank.GetAdjustedScale(), 1);

    UnitRelativeSizeHelper::Instance().RegisterUnitSize(3);
    EXPECT_FLOAT_EQ(animal.GetAdjustedScale(), 1.4f / 3);
    EXPECT_FLOAT_EQ(tank.GetAdjustedScale(), 0.66f) << "tanks never shrink further";
}

} // namespace played
