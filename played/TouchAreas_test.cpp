#include <fmt/format.h>

#include "devtools/WindowGallery.h"
#include "engine/ui/Button.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

constexpr float Smallest = 129.5f; // canvas units: a fingertip on a phone

// All that belongs to a button and feels a finger.
glm::vec2 TouchSize(const Button& button)
{
    glm::vec2 min(std::numeric_limits<float>::max()), max(std::numeric_limits<float>::lowest());
    for (const Graphic* graphic : button.Owner().GetAllInChildren<Graphic>())
        if (graphic->IsRaycastTarget() && graphic->GetInParents<Button>() == &button)
        {
            const Rect rect = ScreenRectOf(graphic->Owner(), Canvas::Of(button.Owner())->WorldCamera());
            min = glm::min(min, rect.Min);
            max = glm::max(max, rect.Max());
        }
    return max.x < min.x ? glm::vec2(0) : (max - min) / Canvas::Of(button.Owner())->ScaleFactor();
}

void ExpectThatFingersHit(const SceneObject& root)
{
    for (const Button* button : root.GetAllInChildren<Button>())
    {
        const glm::vec2 size = TouchSize(*button);
        if (size != glm::vec2(0) && std::min(size.x, size.y) < Smallest)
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
        ExpectThatFingersHit(gallery->Owner());
        gallery->Next();
    }
    game.Quit();
}

class TouchAreasInPlay : public PlayedGame
{
};

TEST_F(TouchAreasInPlay, AreLargeEnoughOnTheMainScreen)
{
    Do("unit 12"); // opens all features
    Do("run 3");
    HearReport();
    ExpectThatFingersHit(*Scenes::FindObject("MainCanvas"));
    ExpectThatFingersHit(*Scenes::FindObject("Game/Windows"));
}

} // namespace played
