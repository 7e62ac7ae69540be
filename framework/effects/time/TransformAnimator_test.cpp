#include <glm/geometric.hpp>
#include <gmock/gmock.h>

#include "engine/ui/Image.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/time/TransformAnimatorUltimate.h"

namespace velk
{
namespace
{

using std::chrono::milliseconds;
using Shape = PositionSettings::Shape;

class TransformAnimators : public EffectWorld
{
protected:
    // Linear, one second long, once; it begins when its object is switched on.
    TransformAnimatorUltimate& Make(const char* name = "Thing")
    {
        SceneObject& object = SceneObject::New(name);
        object.SetActive(false);
        auto& animator = object.Add<TransformAnimatorUltimate>();
        animator.GlobalTimeSettings.EaseFunction = TimeControler::EaseFunctions::Linear;
        animator.GlobalTimeSettings.Loops = 1;
        return animator;
    }
    static float Angle(const SceneObject& object) { return object.LocalEuler().z; }
};

TEST(TransformSettings, EachShapeGivesItsPositions)
{
    PositionSettings settings;
    settings.Range = {2, 1};
    settings._StartPosition = {1, 1};
    settings._EndPosition = {3, 5};
    settings.Path = {{0, 0, 0}, {1, 0, 0}, {1, 1, 0}};
    const std::tuple<Shape, float, glm::vec2> cases[] = {
        {Shape::Range, 0, {-2, -1}},
        {Shape::Range, 1, {1, 0.5f}},
        {Shape::Rectangle, 0, {-1, 0.5f}},
        {Shape::Rectangle, 0.5f, {1, -0.5f}},
        {Shape::RectangleUniform, 0.125f, {0, 0.5f}},
        {Shape::Circle, 0, {0, 0.5f}},
        {Shape::Position, 0.5f, {2, 3}},
        {Shape::Path, 0.75f, {1, 0.5f}},
        {Shape::PositionByTransform, 0.5f, {0, 0}}, // no objects are set
    };
    for (const auto& [shape, progress, expected] : cases)
    {
        settings._Shape = shape;
        EXPECT_LT(glm::distance(settings.PositionAt(progress), expected), 1e-4f)
            << int(shape) << " at " << progress;
    }
}

TEST_F(TransformAnimators, RotatesScalesAndMovesWithSeparateTimings)
{
    TransformAnimatorUltimate& animator = Make();
    animator.Rotation = animator.Scale = animator.Position = true;
    animator.ScaleSettings._ScaleMode = ScaleSettings::ScaleMode::y;
    animator.PositionSettings.Range = {2, 0};
    animator.PositionSettings.MoveMode = PositionSettings::MoveModes::X;
    animator.PositionSettings.AdvancedTiming = true;
    animator.PositionSettings.TimeSettings = animator.GlobalTimeSettings;
    animator.PositionSettings.TimeSettings.Duration = 2;
    SceneObject& thing = animator.Owner();
    thing.SetLocalPosition({0, 7, 0});
    thing.SetActive(true);
    Run(milliseconds(500));

    EXPECT_NEAR(Angle(thing), 180, 8);
    EXPECT_NEAR(thing.LocalScale().y, 1.125f, 0.02f);
    EXPECT_EQ(thing.LocalScale().x, 1);
    EXPECT_NEAR(thing.LocalPosition().x, -1.25f, 0.08f);
    EXPECT_EQ(thing.LocalPosition().y, 7);
}

TEST_F(TransformAnimators, TurnsIntoItsDirectionAfterAMinimumDistance)
{
    TransformAnimatorUltimate& animator = Make();
    animator.Position = true;
    animator.PositionSettings._Shape = Shape::Position;
    animator.PositionSettings._EndPosition = {0, 10};
    animator.PositionSettings._RotationByDirection = animator.PositionSettings.FlipScaleY = true;
    animator.PositionSettings.MinimalDistance = 4;
    SceneObject& thing = animator.Owner();
    thing.SetActive(true);
    Run(milliseconds(300));
    EXPECT_EQ(Angle(thing), 0);
    Run(milliseconds(200));
    EXPECT_NEAR(Angle(thing), 90, 1e-2f);
    EXPECT_EQ(thing.LocalScale().y, -1);
}

TEST_F(TransformAnimators, ActionsRunAtTheEventsOfTheirTarget)
{
    using Action = TransformAction;
    TransformAnimatorUltimate &animator = Make(), &other = Make("Other");
    Image& picture = animator.Owner().Add<Image>();
    animator.Scale = true;
    other.Rotation = true;
    other.GlobalTimeSettings._PlayMode = TimeControler::PlayMode::OnPlay;
    other.Owner().SetActive(true);

    Action hide, play, ignored, first, second;
    hide.Event = play.Event = ignored.Event = Action::Events::End;
    hide.Target = play.Target = first.Target = second.Target = Action::Targets::Scale;
    hide.ActionType = ignored.ActionType = Action::ActionTypes::Renderer;
    hide.Active = false;
    ignored.Target = Action::Targets::Rotation; // it doesn't turn
    play.ActionType = Action::ActionTypes::Play;
    play.AnimatorsPlay = {&other};
    first.ActionType = second.ActionType = Action::ActionTypes::Position;
    first.Position = {1, 0};
    second.Position = {2, 0};
    animator.Actions = {first, second, hide, ignored, play};
    animator.Owner().SetActive(true);
    EXPECT_EQ(animator.Owner().LocalPosition().x, 1) << "the last one in the list comes first";

    Run(milliseconds(900));
    EXPECT_TRUE(picture.IsEnabled());
    EXPECT_EQ(Angle(other.Owner()), 0);
    Run(milliseconds(600));
    EXPECT_FALSE(picture.IsEnabled());
    EXPECT_GT(Angle(other.Owner()), 10);
}

TEST_F(TransformAnimators, AnimatorsRestartingEachOtherStillEnd)
{
    TransformAnimatorUltimate &one = Make("One"), &two = Make("Two");
    one.Position = two.Position = true;
    TransformAction restart;
    restart.AnimatorToReset = {&one, &two};
    one.Actions = two.Actions = {restart};
    one.Owner().SetActive(true);
    two.Owner().SetActive(true);
    Run(milliseconds(1200));
    EXPECT_TRUE(one.GlobalTimeSettings.IsCompleted() && two.GlobalTimeSettings.IsCompleted());
}

} // namespace
} // namespace velk
