#include <fmt/format.h>

#include "devtools/WindowGallery.h"
#include "engine/ui/Button.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

constexpr float MinTouchSize = 129.5f; // canvas units: a fingertip on a phone

// The area of everything that belongs to a button and takes touches, in pixels.
Rect TouchRect(const Button& button)
{
    glm::vec2 min(std::numeric_limits<float>::max()), max(std::numeric_limits<float>::lowest());
    for (const Graphic* graphic : button.Owner().GetAllInChildren<Graphic>())
        if (graphic->IsRaycastTarget() && graphic->GetInParents<Button>() == &button)
        {
            const Rect rect = ScreenRectOf(graphic->Owner(), Canvas::Of(button.Owner())->WorldCamera());
            min = glm::min(min, rect.Min);
            max = glm::max(max, rect.Max());
        }
    return max.x < min.x ? Rect() : Rect::Between(min, max);
}

const Button* ButtonAt(glm::vec2 point)
{
    PointerRecord touch;
    touch.Position = point;
    std::vector<RaycastHit> hits;
    Pointer::RaycastAll(touch, hits);
    return hits.empty() ? nullptr : hits.front().Object->GetInParents<Button>();
}

// No neighbour's touch area may cover its picture.
void ExpectCornersReachable(const Button& button)
{
    for (const Image* picture : button.Owner().GetAllInChildren<Image>())
    {
        if (!picture->IsRaycastTarget() || !picture->GetSprite() || picture->GetColor().A < 0.1f ||
            picture->GetInParents<Button>() != &button)
            continue;
        const Rect rect = ScreenRectOf(picture->Owner(), Canvas::Of(button.Owner())->WorldCamera());
        const float inset = std::min(rect.Size.x, rect.Size.y) * 0.2f;
        for (const glm::vec2 corner : {glm::vec2(0, 0), glm::vec2(0, 1), glm::vec2(1, 0), glm::vec2(1, 1)})
        {
            const Button* hit = ButtonAt(rect.Min + inset + corner * (rect.Size - 2 * inset));
            if (hit && hit != &button)
                ADD_FAILURE() << hit->Owner().Path() << " takes the taps of " << button.Owner().Path();
        }
    }
}

// Another button inside this one that hides it, such as a padlock.
const Button* FindCover(const Button& button)
{
    const Button* top = ButtonAt(TouchRect(button).Center());
    const SceneObject* parent = top ? top->Owner().Parent() : nullptr;
    return parent && parent->GetInParents<Button>() == &button ? top : nullptr;
}

// Otherwise a tap on the rim would press a button that can't be seen.
void ExpectFullyCovered(const Button& button, const Button& cover)
{
    const Rect rect = TouchRect(button);
    for (const glm::vec2 side : {glm::vec2(0, 1), glm::vec2(0, -1), glm::vec2(1, 0), glm::vec2(-1, 0)})
        if (ButtonAt(rect.Center() + side * (rect.Size / 2.f - 1.f)) == &button)
            ADD_FAILURE() << cover.Owner().Path() << " leaves a rim of the button below it";
}

void ExpectButtonsReachable(const SceneObject& root)
{
    for (const Button* button : root.GetAllInChildren<Button>())
    {
        if (const Button* cover = FindCover(*button))
            ExpectFullyCovered(*button, *cover);
        else
            ExpectCornersReachable(*button);
        const glm::vec2 size = TouchRect(*button).Size / Canvas::Of(button->Owner())->ScaleFactor();
        if (size != glm::vec2(0) && std::min(size.x, size.y) < MinTouchSize)
            ADD_FAILURE() << fmt::format("{} is {:.0f} x {:.0f}", button->Owner().Path(), size.x, size.y);
    }
}

} // namespace

TEST(TouchAreas, AreLargeEnoughInEveryWindow)
{
    Arguments arguments;
    arguments.Drive = true;
    arguments.Scene = "Windows";
    GameRun game(arguments);
    Driver driver(game);
    AddAllCommands(driver);
    game.Start();
    driver.Answer("run 0.5");
    auto* gallery = Scenes::FindComponent<WindowGallery>();
    for (size_t i = 0; i < gallery->Windows.size(); ++i)
    {
        driver.Answer("run 1");
        ExpectButtonsReachable(gallery->Owner());
        gallery->Next();
    }
    game.Quit();
}

class TouchAreasInPlay : public PlayedGame
{
};

TEST_F(TouchAreasInPlay, AreLargeEnoughOnTheMainScreen)
{
    ExpectButtonsReachable(*Scenes::FindObject("MainCanvas")); // with a padlock on what opens next
    Do("unit Leaderboards");                                   // opens all features
    Do("give Coins 1000000");                                  // otherwise a free car covers the price
    Do("run 3");
    DismissReport();
    Do("tap AutoMerge");
    Do("run 0.1");
    ExpectButtonsReachable(*Scenes::FindObject("MainCanvas"));
    ExpectButtonsReachable(*Scenes::FindObject("Game/Windows"));
}

} // namespace played
