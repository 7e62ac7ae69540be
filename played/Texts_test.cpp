#include <fmt/format.h>

#include "devtools/WindowGallery.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Localise.h"
#include "engine/ui/Text.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

constexpr float Tolerance = 3; // canvas units

struct SetText
{
    const AText* Label;
    Rect Letters; // in the world
};

// Texts whose parameters nobody has set yet get a number.
void FillParameters(AText& label)
{
    std::string text = label.GetText();
    for (size_t at; (at = text.find("{[")) != std::string::npos;)
        text.replace(at, text.find("]}", at) + 2 - at, "12");
    label.SetText(text);
}

Rect LettersInWorld(const AText& label)
{
    const Rect box = label.Owner().GetRect();
    const glm::vec2 size = label.Letters().Size();
    const float right = label.Align() == HorizontalAlign::Left    ? 0.f
                        : label.Align() == HorizontalAlign::Right ? 1.f
                                                                  : 0.5f;
    const glm::vec2 corner = box.Min + (box.Size - size) * glm::vec2(right, 0.5f);
    const glm::vec2 air(0, size.y * 0.2f); // above and below the letters
    return Rect::Between(label.Owner().TransformPoint({corner + air, 0}),
                         label.Owner().TransformPoint({corner + size - air, 0}));
}

bool IsSeen(const AText& label)
{
    return label.IsEnabled() && !label.GetText().empty() &&
           std::ranges::none_of(label.Owner().GetAllInParents<CanvasGroup>(),
                                [](const CanvasGroup* group) { return group->Alpha() < 0.01f; });
}

// Every text that leaves its box or covers another one.
void ExpectThatTextsFit(const SceneObject& root, const std::string& where)
{
    std::vector<SetText> texts;
    for (AText* label : root.GetAllInChildren<AText>())
    {
        if (!IsSeen(*label))
            continue;
        FillParameters(*label);
        const SetText text{label, LettersInWorld(*label)};
        const std::string name = fmt::format("{}: {} \"{}\"", where, label->Owner().Path(), label->GetText());
        const glm::vec2 box = label->Owner().GetRect().Size, size = label->Letters().Size();
        const bool isTooHigh = label->Letters().LineCount() > 1 && size.y > box.y * 1.1f + Tolerance;
        if (size.x > box.x + Tolerance || isTooHigh)
            ADD_FAILURE() << fmt::format("{} takes {:.0f} x {:.0f} of {:.0f} x {:.0f}", name, size.x, size.y,
                                         box.x, box.y);
        for (const SetText& other : texts)
            if (other.Label->GetText() != label->GetText() &&
                other.Letters.Overlaps(text.Letters)) // a chosen tab covers itself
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
        for (const std::string& language : Localisation::Languages())
        {
            Localisation::SetCurrentLanguage(language);
            for (size_t i = 0; i < gallery->Windows.size(); ++i)
            {
                driver.Answer("run 1");
                ExpectThatTextsFit(gallery->Owner(), fmt::format("{} {}", height, language));
                gallery->Next();
            }
        }
        game.Quit();
    }
}

class RealTexts : public PlayedGame
{
protected:
    void ExpectThatAllFitIn(const std::string& language)
    {
        Localisation::SetCurrentLanguage(language);
        Do("run 1");
        ExpectThatTextsFit(*Scenes::FindObject("MainCanvas"), language);
        const std::pair<const char*, const char*> windows[] = {{"MainButtons/Shop", "Shop"},
                                                               {"MainButtons/Tune", "Upgrades"},
                                                               {"QuestsButton", "Quests"},
                                                               {"EarningsBoard", "SpeedUp"},
                                                               {"PlayerHud/Settings", "PlayerProfile"}};
        for (const auto& [button, window] : windows)
        {
            Do(std::string("tap ") + button);
            Do("run 1.5");
            ExpectThatTextsFit(*game::MergerGame::WindowMgr()->GetOpenedWindow(window)->RootSceneObject(),
                               language);
            Do(fmt::format("tap {}/Frame/Close", window));
            Do("run 1");
        }
    }
};

// With the rows that only a running game has.
TEST_F(RealTexts, FitOnTheMainScreenAndInItsWindows)
{
    Do("ads none");
    Do("unit 4");
    Do("run 3");
    Do("give Coins 98765432");
    for (const std::string& language : Localisation::Languages())
        ExpectThatAllFitIn(language);
}

} // namespace played
