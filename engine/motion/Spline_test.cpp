#include "engine/core/TestWorld.h"
#include "engine/motion/SplineRider.h"

using namespace engine;
using namespace std::chrono_literals;

namespace
{

using SplineTest = TestWorld;

TEST_F(SplineTest, RunsAtEvenSpeedThroughItsNodes)
{
    Spline& spline = SceneObject::New("Road").Add<Spline>();
    EXPECT_EQ(spline.Length(), 0.f);
    EXPECT_EQ(spline.SampleAtDistance(3).Location, glm::vec3(0.f));

    // A straight line whose handles make it gain speed, then a quarter of a circle.
    constexpr float Handle = 0.5522848f; // of the radius, for an arc
    const Spline::Node start{{0, 0, 0}, {10, 0, 0}}, bend{{100, 0, 0}, {100 + 50 * Handle, 0, 0}};
    spline.SetNodes({start, bend, {{150, 50, 0}, {150, 50 + 50 * Handle, 0}}});
    EXPECT_NEAR(spline.Length(), 100 + 50 * glm::half_pi<float>(), 0.1f);
    EXPECT_NEAR(spline.SampleAtDistance(25).Location.x, 25, 0.1f);
    EXPECT_NEAR(spline.SampleAtDistance(50).Location.x, 50, 0.1f);
    EXPECT_EQ(spline.SampleAtDistance(999).Location, glm::vec3(150, 50, 0));

    // It points along the path, with its upper side towards the viewer.
    for (auto [distance, forward] :
         {std::pair(50.f, glm::vec3(1, 0, 0)), std::pair(999.f, glm::vec3(0, 1, 0))})
    {
        glm::quat rotation = spline.SampleAtDistance(distance).Rotation;
        EXPECT_LT(glm::distance(rotation * glm::vec3(0, 0, 1), forward), 1e-3f);
        EXPECT_LT(glm::distance(rotation * glm::vec3(0, 1, 0), glm::vec3(0, 0, -1)), 1e-3f);
    }

    spline.SetNodes({start, bend});
    EXPECT_NEAR(spline.Length(), 100, 0.1f);
}

TEST_F(SplineTest, RidersFaceForwardAndCountLaps)
{
    Spline& road = SceneObject::New("Road").Add<Spline>();
    road.SetNodes({{{0, 0, 0}, {0, 0, 0}}, {{100, 0, 0}, {100, 0, 0}}, {{0, 0, 0}, {0, 0, 0}}});
    SceneObject& car = SceneObject::New("Car");
    car.SetParent(&road.Owner());
    SplineRider& rider = car.Add<SplineRider>();
    rider.Speed = 100;
    int laps = 0;
    rider.OnLap.Add([&] { ++laps; });
    const auto nose = [&] { return car.LocalRotation() * glm::vec3(0, -1, 0); };

    Run(500ms);
    EXPECT_NEAR(car.LocalPosition().x, 50, 3);
    EXPECT_LT(glm::distance(nose(), glm::vec3(1, 0, 0)), 1e-3f);

    Run(1s);
    EXPECT_NEAR(car.LocalPosition().x, 50, 3);
    EXPECT_LT(glm::distance(nose(), glm::vec3(-1, 0, 0)), 1e-3f);
    EXPECT_EQ(laps, 0);

    Run(1s);
    EXPECT_EQ(laps, 1);
}

} // namespace
