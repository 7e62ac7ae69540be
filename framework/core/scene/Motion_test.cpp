#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"
#include "framework/core/scene/CanvasGroupExtensions.h"
#include "framework/core/scene/PositionTranslators.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "framework/core/sequence/GraphicColorSequenceAction.h"

using namespace velk;
using namespace std::chrono_literals;

namespace
{

struct MotionTest : TestWorld
{
    SceneObject& Coin = SceneObject::New("Coin");
    SceneObject& Bar = SceneObject::New("Bar");

    static void ExpectNear(glm::vec3 a, glm::vec3 b)
    {
        EXPECT_LT(glm::length(a - b), 0.001f)
            << a.x << " " << a.y << " " << a.z << " instead of " << b.x << " " << b.y << " " << b.z;
    }
};

} // namespace

TEST_F(MotionTest, PunchesAddToOtherMotionAndLeaveNoOffset)
{
    TweenMove(Coin, glm::vec3(10, 0, 0), 1.f);
    BlendablePunchPosition(Coin, {0, 3, 0}, 0.5f);
    BlendablePunchLocalPosition(Coin, {2, 2, 0}, 0.7f);
    BlendableShakeLocalPosition(Coin, 0.6f, {1, 1, 1});
    BlendablePunchScale(Coin, glm::vec3(0.5f), 0.4f);
    Run(200ms);
    EXPECT_NE(Coin.Position().y, 0);
    Run(1s);
    ExpectNear(Coin.Position(), {10, 0, 0});
    ExpectNear(Coin.LocalScale(), glm::vec3(1));
}

TEST_F(MotionTest, FlightsEndAtTheirTargetEvenIfItMovesOrIsDestroyed)
{
    for (float amplitude : {0.f, 4.f})
    {
        Coin.SetPosition({0, 0, 0});
        Bar.SetPosition({10, 0, 0});
        MoveParabola(Coin, Bar, {1, 0, 0}, {0, 0, 1}, amplitude, 1.f, true).Ease(Ease::Linear);
        Run(500ms);
        EXPECT_NEAR(std::abs(Coin.Position().y), amplitude, 0.1f);
        Bar.SetPosition({0, 10, 0});
        Run(600ms);
        ExpectNear(Coin.Position(), {1, 10, 0});
    }
    MoveTo(Coin, Bar, 1.f);
    Bar.SetPosition({5, 5, 5});
    Run(500ms);
    Destroy(&Bar);
    Run(1s);
    ExpectNear(Coin.Position(), {5, 5, 5});
}

TEST_F(MotionTest, HiddenGroupsAreInvisibleAndIgnoreTouches)
{
    auto& group = Coin.Add<CanvasGroup>();
    SetVisible(group, false);
    EXPECT_EQ(group.Alpha(), 0);
    DOVisible(group, true, 0.5f, Ease::Linear).Delay(0.2f);
    Run(100ms);
    EXPECT_FALSE(group.IsInteractable()); // only when the fade starts
    Run(400ms);
    EXPECT_TRUE(group.BlocksRaycasts());
    EXPECT_GT(group.Alpha(), 0);
    SetVisible(group, false);
    Run(1s);
    EXPECT_EQ(group.Alpha(), 0);
    EXPECT_FALSE(group.IsInteractable());
}

TEST_F(MotionTest, GraphicsReachTheirColourAndCanThenBeDisabled)
{
    auto& image = Coin.Add<Image>();
    for (float duration : {1.f, 0.f})
    {
        image.SetEnabled(true);
        image.SetColor(Color(0, 0, 0));
        auto action = Make<GraphicColorSequenceAction>(image, Color(1, 0.3f, 0), duration, true);
        action->Update(0.5f);
        EXPECT_EQ(action->IsCompleted(), duration == 0);
        action->Complete();
        EXPECT_EQ(image.GetColor(), Color(1, 0.3f, 0));
        EXPECT_FALSE(image.IsEnabled());
    }
}

TEST_F(MotionTest, AnchorsAndPivotsFollowTheirPresets)
{
    SceneObject& panel = SceneObject::New("Panel", nullptr, true);
    SetAnchor(panel, AnchorPresets::StretchAll, 10, 20);
    EXPECT_EQ(panel.AnchorMin(), glm::vec2(0, 0));
    EXPECT_EQ(panel.AnchorMax(), glm::vec2(1, 1));
    EXPECT_EQ(glm::vec2(panel.AnchoredPosition()), glm::vec2(10, 20));
    SetAnchor(panel, AnchorPresets::BottomRight);
    SetAnchor(panel, AnchorPresets::BottomStretch);
    EXPECT_EQ(panel.AnchorMin(), glm::vec2(1, 0));
    SetPivot(panel, PivotPresets::MiddleLeft);
    EXPECT_EQ(panel.Pivot(), glm::vec2(0, 0.5f));
    EXPECT_EQ(Clamp(Rect(0, 0, 10, 10), {-5, 20}), glm::vec2(0, 10));
}

TEST_F(MotionTest, PositionTranslatorsUseTheirCameraOrCanvas)
{
    auto& camera = SceneObject::New("Camera").Add<Camera>();
    camera.Owner().SetPosition({0, 0, -10});
    auto& world = camera.Owner().Add<WorldPositionTranslator>();
    EXPECT_EQ(AGame::Service<WorldPositionTranslator>(), &world);
    glm::vec3 middle = world.WorldToScreen({0, 0, 0});
    ExpectNear(middle, glm::vec3(Screen::Size() * 0.5f, 10));
    ExpectNear(world.ScreenToWorld(middle), {0, 0, 0});

    struct CanvasTranslator : ACanvasPositionTranslator
    {
    };
    auto& canvas = SceneObject::New("Canvas", nullptr, true).Add<Canvas>();
    auto& translator = canvas.Owner().Add<CanvasTranslator>();
    canvas.SetMode(CanvasMode::Overlay);
    ExpectNear(translator.ScreenToWorld(middle), {0, 0, 0}); // an overlay has no camera
    ExpectNear(translator.WorldToScreen({5, 5, 5}), {0, 0, 0});
    canvas.SetMode(CanvasMode::Camera);
    EXPECT_GT(translator.WorldToScreen({0, 0, 0}).x, 0);

    translator.SetRegisterAsService(true);
    EXPECT_EQ(AGame::Service<CanvasTranslator>(), &translator);
    translator.SetRegisterAsService(false);
    EXPECT_FALSE(AGame::Service<CanvasTranslator>());
}
