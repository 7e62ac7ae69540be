#include <regex>

#include <fmt/format.h>

#include "devtools/WindowGallery.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/RecyclingList.h"
#include "engine/ui/Text.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

constexpr float Tolerance = 3; // canvas units

struct VisibleText
{
    const AText* Label;
    Rect Letters; // in the world
};

Rect LettersInWorld(const AText& label)
{
    const Rect box = label.Owner().GetRect();
    const glm::vec2 size = label.Letters().Size();
    const float alignment = label.Align() == HorizontalAlign::Left    ? 0.f
                            : label.Align() == HorizontalAlign::Right ? 1.f
                                                                      : 0.5f;
    const glm::vec2 corner = box.Min + (box.Size - size) * glm::vec2(alignment, 0.5f);
    const glm::vec2 padding(0, size.y * 0.2f); // above and below the letters
    return Rect::Between(label.Owner().TransformPoint({corner + padding, 0}),
                         label.Owner().TransformPoint({corner + size - padding, 0}));
}

Rect InWorld(const SceneObject& object)
{
    const Rect rect = object.GetRect();
    return Rect::Between(object.TransformPoint({rect.Min, 0}), object.TransformPoint({rect.Max(), 0}));
}

// Whether the label's button hides the letters, as a selected tab does.
bool ButtonHides(const AText& label, const Rect& letters)
{
    const auto* button = label.GetInParents<Button>();
    if (!button)
        return false;
    const Rect rect = InWorld(button->Owner());
    return rect.Contains(letters.Min) && rect.Contains(letters.Max());
}

bool IsVisible(const AText& label)
{
    return label.IsEnabled() && !label.GetText().empty() &&
           std::ranges::none_of(label.Owner().GetAllInParents<CanvasGroup>(),
                                [](const CanvasGroup* group) { return group->Alpha() < 0.01f; });
}

// Whether the letters stick out of their button to the left or right. Captions below a button don't count.
bool ExceedsButton(const AText& label, const Rect& letters)
{
    const auto* button = label.GetInParents<Button>();
    if (!button)
        return false;
    const Rect rect = InWorld(button->Owner());
    const float tolerance = rect.Size.x * 0.01f;
    return rect.Contains({rect.Center().x, letters.Center().y}) &&
           (letters.Min.x < rect.Min.x - tolerance || letters.Max().x > rect.Max().x + tolerance);
}

// "12.5K" and "+9,100AC/s" become the widest amounts that the game can write.
void ShowLargestAmount(AText& label)
{
    static const std::regex Shortened(R"(([+-]?)[\d,.]+(?:[KMBT]|[A-Z]{2})((?:/s)?))");
    if (std::smatch amount; std::regex_match(label.GetText(), amount, Shortened))
        label.SetText(std::string(amount[1]) + "888,888AD" + std::string(amount[2]));
}

// Reports every text that leaves its box or its button, or covers another one.
void ExpectTextsFit(const SceneObject& root, const std::string& context)
{
    std::vector<VisibleText> texts;
    for (AText* label : root.GetAllInChildren<AText>())
    {
        if (!IsVisible(*label))
            continue;
        WindowGallery::FillParameters(*label);
        ShowLargestAmount(*label);
        const VisibleText text{label, LettersInWorld(*label)};
        if (const auto* mask = label->GetInParents<RectMask>();
            mask && !mask->MaskRect().Contains(text.Letters.Center()))
            continue; // scrolled away
        const std::string name =
            fmt::format("{}: {} \"{}\"", context, label->Owner().Path(), label->GetText());
        const glm::vec2 box = label->Owner().GetRect().Size, size = label->Letters().Size();
        const bool isTooHigh = label->Letters().LineCount() > 1 && size.y > box.y * 1.1f + Tolerance;
        if (size.x > box.x + Tolerance || isTooHigh)
            ADD_FAILURE() << fmt::format("{} takes {:.0f} x {:.0f} of {:.0f} x {:.0f}", name, size.x, size.y,
                                         box.x, box.y);
        if (ExceedsButton(*label, text.Letters))
            ADD_FAILURE() << name << " is wider than its button";
        for (const VisibleText& other : texts)
            if (!ButtonHides(*label, other.Letters) &&
                other.Letters.Overlaps(text.Letters)) // a selected tab covers its plain twin
                ADD_FAILURE() << fmt::format("{} lies over \"{}\" of {}", name, other.Label->GetText(),
                                             other.Label->Owner().Path());
        texts.push_back(text);
    }
}

} // namespace

TEST(Texts, FitInEveryWindowAndLanguage)
{
    for (const int height : {640, 800}) // of phones 360 wide
    {
        Arguments arguments;
        arguments.Drive = true;
        arguments.Scene = "Windows";
        arguments.Size = {360, height};
        GameRun game(arguments);
        Driver driver(game);
        AddAllCommands(driver);
        game.Start();
        driver.Answer("run 0.5");
        auto* gallery = Scenes::FindComponent<WindowGallery>();
        for (const std::string& language : Localization::Languages())
        {
            Localization::SetCurrentLanguage(language);
            for (size_t i = 0; i < gallery->Windows.size(); ++i)
            {
                driver.Answer("run 1");
                ExpectTextsFit(gallery->Owner(), fmt::format("{} {}", height, language));
                gallery->Next();
            }
        }
        game.Quit();
    }
}

class RealTexts : public PlayedGame
{
protected:
    RealTexts() { Do("ads none"); }

    void ExpectWindowTextsFit(const char* button, const char* window, const std::string& context)
    {
        Do(std::string("tap ") + button);
        Do("run 1");
        SceneObject& root = *MergerGame::WindowMgr()->GetOpenedWindow(window)->RootSceneObject();
        const auto* list = root.GetInChildren<RecyclingList>();
        for (const float position : {0.f, 0.35f, 0.7f, 1.f})
        {
            if (list)
                list->Scroller().SetNormalizedPosition({0, 1 - position});
            Do("run 0.1");
            ExpectTextsFit(root, context);
        }
        MergerGame::WindowMgr()->CloseWindow(window);
        Do("run 1");
    }
};

// With the rows that only a running game has, for beginners and for players who have everything.
TEST_F(RealTexts, FitOnTheMainScreenAndInItsWindows)
{
    const int last = GameMode::Current()->Definition()->GetMaxUnitLevel();
    for (const int unit : {4, last})
    {
        Do(fmt::format("unit {}", unit));
        Do("run 3");
        Do("drag slot:0 track");
        Do("give Coins 98765432");
        for (const std::string& language : Localization::Languages())
        {
            Localization::SetCurrentLanguage(language);
            Do("run 1");
            ExpectTextsFit(*Scenes::FindObject("MainCanvas"), language);
            ExpectWindowTextsFit("MainButtons/Shop", "Shop", language);
            ExpectWindowTextsFit("MainButtons/Tune", "Upgrades", language);
            ExpectWindowTextsFit("QuestsButton", "Quests", language);
            ExpectWindowTextsFit("EarningsBoard", "SpeedUp", language);
            ExpectWindowTextsFit("PlayerHud/Settings", "PlayerProfile", language);
        }
    }
}

TEST_F(RealTexts, OfAdsAreInThePlayersLanguage)
{
    Localization::SetCurrentLanguage("German");
    Do("ads play");
    Do("run 2");
    Do("tap EarningsBoard/Boost");
    Do("run 1");
    Do("tap SpeedUp/Frame/VideoButton");
    Do("run 1");
    EXPECT_EQ(Do("text LocalAd/Store/Action/Text")["text"].AsText(), "Installieren");
    EXPECT_THAT(Do("text LocalAd/Countdown/Text")["text"].As<std::string>(),
                testing::StartsWith("Belohnung in "));
}

TEST_F(RealTexts, OfTheWidestNameStayBesideTheFace)
{
    auto* name = _driver.FindObject("PlayerHud/Player/Name").Get<AText>();
    name->SetText(std::string(15, 'W')); // players can't type more
    EXPECT_LE(name->Letters().Size().x, name->Owner().Size().x + Tolerance);
}

// In right-to-left languages the tabs swap places, and the highlighted one with them.
TEST_F(RealTexts, AllowSwitchingShopTabsInEveryLanguage)
{
    for (const std::string& language : Localization::Languages())
    {
        Localization::SetCurrentLanguage(language);
        Do("tap MainButtons/Shop");
        for (const char* tab : {"Shop/Frame/UpgradesButton", "Shop/Frame/CarsButton"})
        {
            Do("run 1");
            Do(std::string("tap ") + tab);
        }
        Do("back");
        Do("run 1");
    }
}

TEST_F(RealTexts, FitInTheWindowsOfTheMenu)
{
    Do(fmt::format("unit {}", GameMode::Current()->Definition()->GetMaxUnitLevel()));
    Do("run 3");
    for (const std::string& language : Localization::Languages())
    {
        Localization::SetCurrentLanguage(language);
        for (const auto& [button, window] : {std::pair{"Menu/Wheel", "LuckyWheel"},
                                             {"Menu/Mystery", "MysteryBox"},
                                             {"Menu/Potions", "TimePotions"},
                                             {"Menu/Ranks", "Leaderboards"}})
        {
            Do("tap MoreFeatures/More");
            Do("run 0.5");
            ExpectWindowTextsFit(button, window, language);
        }
    }
}

TEST_F(RealTexts, InPicturesMatchThePlayersLanguage)
{
    const auto titleOnTheWayTo = [this](const std::string& mode) {
        Do("mode " + mode);
        Do("run 0.5");
        const std::string title =
            Scenes::FindObject("Splash/Picture/Title")->Get<Image>()->GetSprite()->Name();
        Do("run 4");
        return title;
    };
    EXPECT_EQ(titleOnTheWayTo("event reef"), "title_reef");
    EXPECT_EQ(titleOnTheWayTo("cars"), "logo");
    for (const std::string& language : Localization::Languages())
    {
        Localization::SetCurrentLanguage(language);
        for (const Ref<EventDefinition>& event : AEventManager::Instance()->EventDefinitions())
            EXPECT_NE(event->TitleSprite(), nullptr); // a missing one leaves an error in the log
    }
    EXPECT_EQ(titleOnTheWayTo("event reef"), "title_reef_ar");
}

// Units, upgrades and coins have names of their own there.
TEST_F(RealTexts, FitInEveryEvent)
{
    for (const Ref<EventDefinition>& event : AEventManager::Instance()->EventDefinitions())
    {
        const std::string theme = event->GameModeSkin->Name();
        Do("mode cars");
        Do("run 2");
        Do("mode " + event->GameModeDefinition->Name() + " " + theme);
        Do("run 2");
        Do(fmt::format("unit {}", GameMode::Current()->Definition()->GetMaxUnitLevel()));
        Do("run 3");
        Economy& economy = GameMode::Current()->Economy();
        for (const Ref<ShopUpgradeDefinition>& upgrade : economy.GetDefinedShopUpgrades())
            economy.SetShopUpgradeLevel(upgrade->Type, upgrade->GetMaxLevel());
        for (const std::string& language : Localization::Languages())
        {
            Localization::SetCurrentLanguage(language);
            Do("run 0.5");
            ExpectWindowTextsFit("MainButtons/Shop", "Shop", theme + " " + language);
            ExpectWindowTextsFit("PlayerHud/Settings", "PlayerProfile", theme + " " + language);
        }
    }
}

} // namespace played
