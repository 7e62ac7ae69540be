#include "engine/base/Euler.h"
#include "engine/core/TestWorld.h"
#include "engine/motion/ObjectTweens.h"

using namespace engine;

namespace
{

class ObjectTweensTest : public TestWorld
{
protected:
    SceneObject& Object = SceneObject::New("Car");
};

TEST_F(ObjectTweensTest, TurnsTheShortWayOrAsOftenAsTold)
{
    struct Case
    {
        RotateMode Mode;
        float Degrees, HalfWay, End; // from 30
    };
    for (const Case& expected :
         {Case{RotateMode::Fast, 350, 10, 350}, Case{RotateMode::FastBeyond360, 390, 210, 30},
          Case{RotateMode::LocalAxisAdd, 360, 210, 30}, Case{RotateMode::WorldAxisAdd, 90, 75, 120}})
    {
        Object.SetLocalEuler({0, 0, 30});
        TweenLocalRotate(Object, {0, 0, expected.Degrees}, 0.2f, expected.Mode).Ease(Ease::Linear);
        Frame(0.1);
        EXPECT_NEAR(Object.LocalEuler().z, expected.HalfWay, 0.01f) << int(expected.Mode);
        Frame(0.1);
        EXPECT_NEAR(Object.LocalEuler().z, expected.End, 0.01f) << int(expected.Mode);
    }
}

TEST_F(ObjectTweensTest, BlendedTurnsAndMovesAddUp)
{
    TweenLocalRotate(Object, {0, 0, 90}, 0.5f);
    TweenPunchRotationBy(Object, {0, 0, 20}, 0.3f);
    TweenMoveBy(Object, {3, 0, 0}, 0.3f);
    TweenMoveBy(Object, {0, 4, 0}, 0.4f);
    Run(std::chrono::milliseconds(520));
    EXPECT_NEAR(Object.LocalEuler().z, 90, 0.01f);
    EXPECT_LT(glm::distance(Object.Position(), glm::vec3(3, 4, 0)), 1e-4f);
    EXPECT_EQ(Tween::CountOf(&Object), 0);
}

TEST_F(ObjectTweensTest, LooksAtAPointAndEndsWithItsObjectWhoeverTheTargetIs)
{
    TweenLookAt(Object, {5, 0, 0}, 0.1f);
    Frame(0.1);
    EXPECT_LT(glm::distance(Object.Rotation() * glm::vec3(0, 0, 1), glm::vec3(1, 0, 0)), 1e-4f);

    SceneObject& other = SceneObject::New("Owner");
    TweenMove(Object, {9, 9, 9}, 1).Target(&other);
    EXPECT_EQ(Tween::CountOf(&other), 1);
    Destroy(&Object);
    Frame(0.1);
    Frame(0.1);
    EXPECT_EQ(Tween::CountAll(), 0);
}

TEST_F(ObjectTweensTest, OneAxisLeavesTheOthersFree)
{
    TweenLocalMove(Object, Along::X, 10, 0.2f).Ease(Ease::Linear);
    Object.SetLocalPosition({0, 5, 0});
    Frame(0.1);
    EXPECT_LT(glm::distance(Object.LocalPosition(), glm::vec3(5, 5, 0)), 1e-4f);
}

} // namespace
