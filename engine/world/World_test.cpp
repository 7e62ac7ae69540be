#include "engine/core/TestWorld.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/TrailRenderer.h"

using namespace engine;

namespace
{

using WorldTest = TestWorld;

TEST_F(WorldTest, ATrailFollowsItsObjectFadesAndHasGapsWhereItWasOff)
{
    SceneObject& car = SceneObject::New("Car");
    auto& trail = car.Add<TrailRenderer>();
    trail.SetTime(0.5f);
    auto drive = [&](int frames)
    {
        for (int i = 0; i < frames; ++i)
        {
            car.SetPosition(car.Position() + glm::vec3(10, 0, 0));
            Frame(0.05);
        }
    };
    auto length = [&]
    {
        MeshBuffer mesh;
        trail.Fill(mesh);
        float drawn = 0;
        for (size_t i = 0; i + 3 < mesh.Vertices.size(); i += 4)
            drawn += mesh.Vertices[i + 2].Position.x - mesh.Vertices[i].Position.x;
        return drawn;
    };
    drive(20);
    EXPECT_NEAR(length(), 100, 11); // half a second of its way
    trail.SetEmitting(false);
    drive(4);
    trail.SetEmitting(true);
    drive(3);
    EXPECT_NEAR(length(), 20 + 30, 15); // without the 40 it went dark

    trail.SetEmitting(false);
    Run(std::chrono::seconds(1));
    EXPECT_EQ(trail.PointCount(), 0);

    // Put elsewhere while it was off: nothing is drawn across the screen.
    trail.SetEmitting(true);
    drive(3);
    car.SetActive(false);
    car.SetPosition({900, 900, 0});
    car.SetActive(true);
    Frame(0.05);
    EXPECT_EQ(length(), 0);
}

TEST_F(WorldTest, ALineInTheWorldStaysWhenItsObjectMoves)
{
    SceneObject& object = SceneObject::New("Line");
    auto& line = object.Add<LineRenderer>();
    line.SetPoints({{0, 0, 0}, {10, 0, 0}, {10, 10, 0}});
    line.SetWidths(2, 2);
    line.SetLoop(true);
    line.SetInWorld(true);
    object.SetPosition({5, 0, 0});
    MeshBuffer mesh;
    line.Fill(mesh);
    ASSERT_EQ(mesh.Vertices.size(), 12u);
    EXPECT_FLOAT_EQ(mesh.Vertices[0].Position.x, -5);
    EXPECT_FLOAT_EQ(std::abs(mesh.Vertices[0].Position.y), 1);
}

} // namespace
