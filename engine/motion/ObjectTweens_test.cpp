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

TEST_F(ObjectTweensTest, RotateModesTakeTheShortWayOrFullTurns)
{
    struct Case
    {
        RotateMode Mode;
        float Degrees, HalfWay, End; // starting at 30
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

TEST_F(ObjectTweensTest, RelativeRotationsSkipFullTurnsByDefault)
{
    for (const auto& [mode, halfWay] :
         {std::pair(RotateMode::Fast, 20.f), {RotateMode::FastBeyond360, 200.f}})
    {
        Object.SetLocalEuler({});
        TweenLocalRotateBy(Object, {0, 0, 400}, 0.2f, mode).Ease(Ease::Linear);
        Frame(0.1);
        EXPECT_NEAR(Object.LocalEuler().z, halfWay, 0.01f);
        Frame(0.1);
    }
}

// For every kind of motion, from any point of any loop.
TEST_F(ObjectTweensTest, IncrementalLoopsRewindToTheVeryStart)
{
    const auto blend = [&] {
        const auto get = [&] { return Object.LocalScale(); };
        const auto set = [&](glm::vec3 scale) { Object.SetLocalScale(scale); };
        return Tween::Blend(get, set, glm::vec3(3), 1);
    };
    const std::pair<const char*, std::function<Tween()>> kinds[] = {
        {"move", [&] { return TweenMove(Object, glm::vec3(3, 0, 0), 1); }},
        {"move by", [&] { return TweenMoveBy(Object, glm::vec3(1, 2, 0), 1); }},
        {"blend", blend},
        {"jump", [&] { return TweenJump(Object, glm::vec3(5, 0, 0), 2, 1, 1); }},
        {"punch", [&] { return TweenPunchPosition(Object, glm::vec3(5, 0, 0), 1); }},
        {"turn", [&] { return TweenLocalRotate(Object, glm::vec3(0, 0, 90), 1); }},
        {"turn, adding",
         [&] { return TweenLocalRotate(Object, glm::vec3(0, 0, 40), 1, RotateMode::LocalAxisAdd); }},
        {"turn by", [&] { return TweenLocalRotateBy(Object, glm::vec3(0, 0, 40), 1); }},
    };
    for (const auto& [name, make] : kinds)
        for (double seconds = 0.25; seconds < 8; seconds += 0.5)
        {
            SCOPED_TRACE(std::string(name) + " after " + std::to_string(seconds));
            Object.SetPosition({1, 1, 0});
            Object.SetLocalEuler({0, 0, 10});
            Object.SetLocalScale(2);
            Tween loops = Tween::Sequence().Unscaled();
            loops.Append(make()).Append(make().Delay(0.3f)).Loops(-1, LoopType::Incremental);
            for (double passed = 0; passed < seconds; passed += 0.25)
                Frame(0.25);
            loops.Rewind();
            EXPECT_LT(glm::distance(Object.Position(), glm::vec3(1, 1, 0)), 1e-4f);
            EXPECT_NEAR(Object.LocalEuler().z, 10, 0.01f);
            EXPECT_NEAR(Object.LocalScale().x, 2, 1e-4f);
            loops.Kill();
        }
}

TEST_F(ObjectTweensTest, LooksAtAPointAndEndsWhenItsObjectIsDestroyed)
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

TEST_F(ObjectTweensTest, MovingAlongOneAxisLeavesTheOthersAlone)
{
    TweenLocalMove(Object, Along::X, 10, 0.2f).Ease(Ease::Linear);
    Object.SetLocalPosition({0, 5, 0});
    Frame(0.1);
    EXPECT_LT(glm::distance(Object.LocalPosition(), glm::vec3(5, 5, 0)), 1e-4f);
}

} // namespace
