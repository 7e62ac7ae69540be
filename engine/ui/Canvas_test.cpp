#include <gmock/gmock.h>

#include "engine/ui/UiWorld.h"

using namespace engine;

class CanvasTest : public UiWorld
{
};

TEST_F(CanvasTest, AHundredUnitsAreOneWorldUnitOnEveryScreenAndCamera)
{
    SceneObject& box = Box("box", {540, 0}, {100, 100});
    const auto expectUnits = [&](glm::vec2 canvasSize) {
        EXPECT_NEAR(glm::distance(CanvasObject().Size(), canvasSize), 0.f, 0.01f);
        EXPECT_NEAR(box.Position().x - CanvasObject().Position().x, 5.4f, 1e-4f);
    };
    expectUnits({1080, 1920});

    Screen::SetProfile({{1080, 2400}}); // taller: a taller canvas, not larger things
    expectUnits({1080, 2400});
    Screen::SetProfile({{1080, 1600}}); // shorter: the reference still fits
    expectUnits({1296, 1920});
    Screen::SetProfile({{540, 960}});
    expectUnits({1080, 1920});
    EXPECT_FLOAT_EQ(Camera::Main() ? 0.f : Canvas::Of(box)->ScaleFactor(), 0.5f);

    Camera::Any()->SetOrthographic(false);
    Frame();
    expectUnits({1080, 1920});
    // The edges of the canvas meet the edges of the screen.
    const Rect onScreen = ScreenRectOf(CanvasObject(), Camera::Any());
    EXPECT_NEAR(onScreen.Min.x, 0.f, 0.01f);
    EXPECT_NEAR(onScreen.Max().y, 960.f, 0.01f);
}

TEST_F(CanvasTest, SwitchingToWorldModeKeepsItsPosition)
{
    Camera& camera = *Camera::Any();
    const auto before = CanvasObject().WorldCorners();
    Canvas::Of(CanvasObject())->SetMode(CanvasMode::World);
    Frame();
    EXPECT_EQ(CanvasObject().WorldCorners(), before);

    camera.Owner().SetPosition({1, 0, 0});
    Frame();
    EXPECT_EQ(CanvasObject().WorldCorners(), before) << "a canvas in the world follows no camera";
}

TEST_F(CanvasTest, CamerasConvertScreenAndWorldPositionsBothWays)
{
    Camera& camera = *Camera::Any();
    camera.Owner().SetPosition({2, 3, -5});
    camera.Owner().SetLocalEuler({10, 20, 30});
    camera.SetViewport({0.25f, 0.5f, 0.5f, 0.5f});
    for (const bool orthographic : {true, false})
    {
        camera.SetOrthographic(orthographic);
        const glm::vec3 world = camera.ScreenToWorld({400, 1200, 7});
        const glm::vec3 back = camera.WorldToScreen(world);
        EXPECT_NEAR(glm::distance(back, glm::vec3(400, 1200, 7)), 0.f, 0.01f);

        // The matrix that draws agrees with the conversions.
        const glm::vec4 clip = camera.ViewProjection() * glm::vec4(world, 1.f);
        const glm::vec3 viewport = camera.WorldToViewport(world);
        EXPECT_NEAR(clip.x / clip.w * 0.5f + 0.5f, viewport.x, 1e-4f);
        EXPECT_NEAR(clip.y / clip.w * 0.5f + 0.5f, viewport.y, 1e-4f);
    }
}

TEST_F(CanvasTest, ObjectsScaledToZeroAreNeverHit)
{
    SceneObject& box = Box("box", {}, {100, 100});
    EXPECT_TRUE(IsOnScreenRect(box, OnScreen({}), Camera::Any()));
    box.SetLocalScale(0.f);
    EXPECT_FALSE(IsOnScreenRect(box, OnScreen({}), Camera::Any()));
}
