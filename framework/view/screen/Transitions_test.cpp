#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "framework/view/screen/FadeTransitions.h"
#include "framework/view/screen/SwipeControllers.h"
#include "framework/view/window/WindowManager.h"

using namespace velk;
using namespace std::chrono_literals;

namespace
{

struct TransitionTest : TestWorld
{
    // Runs the routines that a screen change would run.
    Component& Host = SceneObject::New("host").Add<EventBehaviour>();
};

} // namespace

TEST_F(TransitionTest, FadesRunEvenAtTimeScaleZero)
{
    auto& windows = SceneObject::New("windows").Add<WindowManager>();
    windows.TopUI = &SceneObject::New("top", nullptr, true);
    windows.MainUI = &SceneObject::New("main", nullptr, true);
    windows.BottomUI = &SceneObject::New("bottom", nullptr, true);
    const Ref<Image> cover = ScreenTransitionUtils::GetOrCreateImage();
    EXPECT_FALSE(cover->IsEnabled());
    Time::SetTimeScale(0);

    auto fade = Make<FadeOutTransition>();
    RoutineHandle covering = Host.Start(fade->OnOldScreenClosing(nullptr));
    Run(0.1s);
    EXPECT_TRUE(cover->IsEnabled());
    EXPECT_GT(cover->GetColor().A, 0.1f);
    EXPECT_LT(cover->GetColor().A, 0.9f);
    Frame(1); // a slow frame goes past the end
    EXPECT_EQ(cover->GetColor().A, 1);
    Frame();
    EXPECT_FALSE(covering.IsRunning());

    Host.Start(fade->Animate(true));
    Run(0.4s);
    EXPECT_FALSE(cover->IsEnabled());
    EXPECT_EQ(ScreenTransitionUtils::GetOrCreateImage(), cover) << "used again";
}

TEST_F(TransitionTest, SwipesShowPartOfTheScreenAndRestoreItsCamera)
{
    auto& cameraObject = SceneObject::New("camera");
    auto& camera = cameraObject.Add<Camera>();
    camera.SetOrthographicSize(10);
    camera.SetAspect(0.5f);
    auto& cutout = cameraObject.Add<CameraCutout>();

    struct Case
    {
        SwipeDirection Direction;
        SwipeMode Mode;
        Rect Display;
        glm::vec3 Camera;
    };
    // A quarter of the way. The whole picture is 10 wide and 20 high.
    for (const Case& test :
         {Case{SwipeDirection::Left, SwipeMode::Leaving, {0, 0, 0.75f, 1}, {1.25f, 0, 0}},
          Case{SwipeDirection::Left, SwipeMode::Arriving, {0.75f, 0, 0.25f, 1}, {-3.75f, 0, 0}},
          Case{SwipeDirection::Up, SwipeMode::Leaving, {0, 0.25f, 1, 0.75f}, {0, -2.5f, 0}},
          Case{SwipeDirection::Up, SwipeMode::Arriving, {0, 0, 1, 0.25f}, {0, 7.5f, 0}}})
    {
        const glm::vec2 offset = SwipeOffset(test.Direction, test.Mode, 0.25f);
        cutout.ViewportCutoutRect = Rect(0, 0, 1, 1).Intersection({offset, glm::vec2(1)});
        cutout.CameraCutoutRect = {cutout.ViewportCutoutRect.Min - offset, cutout.ViewportCutoutRect.Size};
        cutout.Apply();
        EXPECT_EQ(camera.Viewport(), test.Display);
        EXPECT_EQ(cameraObject.Position(), test.Camera);
        EXPECT_FLOAT_EQ(camera.OrthographicSize(), 10 * test.Display.Height());
        EXPECT_FLOAT_EQ(camera.Aspect(), 0.5f * test.Display.Width() / test.Display.Height());
    }
    cutout.CameraCutoutRect = {0, 0, 0, 0}; // nothing left
    cutout.Apply();
    cutout.RestoreSettingsSnapshot();
    EXPECT_EQ(cameraObject.Position(), glm::vec3(0));
    EXPECT_EQ(camera.Aspect(), 0.5f);
}
