#include <cmath>

#include <glm/geometric.hpp>

#include "engine/core/TestWorld.h"
#include "engine/world/CircleShape.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/MeshRenderer.h"
#include "engine/world/TrailRenderer.h"
#include "engine/world/WorldText.h"

using namespace engine;

namespace
{

using WorldTest = TestWorld;

TEST_F(WorldTest, TrailsFollowTheirObjectAndShrinkWhenTheyEnd)
{
    SceneObject& car = SceneObject::New("Car");
    auto& trail = car.Add<TrailRenderer>();
    trail.SetTime(0.5f);
    auto drive = [&](int frames) {
        for (int i = 0; i < frames; ++i)
        {
            car.SetPosition(car.Position() + glm::vec3(10, 0, 0));
            Frame(0.05);
        }
    };
    auto length = [&] {
        MeshBuffer mesh;
        trail.Fill(mesh);
        float back = 0;
        for (const draw::Vertex& vertex : mesh.Vertices)
            back = std::max(back, -vertex.Position.x);
        return back;
    };
    drive(20);
    EXPECT_NEAR(length(), 100, 1); // half a second of its path
    EXPECT_LT(trail.PointCount(), 8) << "a straight path needs few points";
    trail.SetEmitting(false);
    drive(3);
    EXPECT_NEAR(length(), 40, 1);
    drive(3);
    EXPECT_EQ(length(), 0);
    EXPECT_EQ(trail.PointCount(), 0);

    // Moved while it was inactive: nothing is drawn across the screen.
    trail.SetEmitting(true);
    drive(3);
    car.SetActive(false);
    car.SetPosition({900, 900, 0});
    car.SetActive(true);
    Frame(0.05);
    EXPECT_EQ(length(), 0);
}

TEST_F(WorldTest, WorldSpaceLinesStayWhenTheirObjectMoves)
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

// Two bones of a flag: its pole, and its free end, which turns.
TEST_F(WorldTest, SkinnedMeshesAreBakedInTheirCurrentPose)
{
    const Ref<Mesh> mesh = Make<Mesh>();
    mesh->Vertices = {{0, 0, 0}, {2, 0, 0}, {1, 0, 0}};
    mesh->Normals.assign(3, {0, 1, 0});
    mesh->BoneWeights = {{{0}, {1}}, {{1}, {1}}, {{0, 1}, {0.5f, 0.5f}}};
    mesh->BindPoses.assign(2, glm::mat4(1.f));
    mesh->SetTriangles(std::vector<int>{0, 1, 2});

    SceneObject& flag = SceneObject::New("Flag");
    flag.SetPosition({10, 0, 0});
    flag.SetLocalScale(3);
    SceneObject& pole = SceneObject::New("Pole", &flag);
    SceneObject& end = SceneObject::New("End", &flag);
    auto& skin = flag.Add<SkinnedMeshRenderer>();
    skin.SetSharedMesh(mesh);
    skin.SetBones({&pole, &end});
    end.SetLocalEuler({0, 0, 90});

    const Ref<Mesh> baked = Make<Mesh>();
    skin.Bake(*baked);
    const glm::vec3 expected[] = {{0, 0, 0}, {0, 6, 0}, {1.5f, 1.5f, 0}}; // the scale is applied
    for (int i = 0; i < 3; ++i)
        EXPECT_LT(glm::distance(baked->Vertices[size_t(i)], expected[i]), 1e-4f) << i;
    EXPECT_LT(glm::distance(baked->Normals[1], {-1, 0, 0}), 1e-4f);
    EXPECT_FLOAT_EQ(baked->Bounds().Max.y, 6);

    MeshBuffer drawn;
    skin.Fill(drawn);
    ASSERT_EQ(drawn.Vertices.size(), 4u);
    EXPECT_NEAR(drawn.Vertices[1].Position.y, 2, 1e-4f) << "drawing scales it again";
}

TEST_F(WorldTest, MeshesRejectTrianglesWithInvalidIndices)
{
    const Ref<Mesh> mesh = Make<Mesh>();
    mesh->Vertices.resize(70000);
    EXPECT_NO_THROW(mesh->SetTriangles(std::vector<int>{0, 1, 65535}));
    EXPECT_THROW(mesh->SetTriangles(std::vector<int>{0, 1, 65536}), ArgumentOutOfRange);
    EXPECT_THROW(mesh->SetTriangles(std::vector<int>{0, -1, 2}), ArgumentOutOfRange);
    EXPECT_EQ(mesh->Triangles().back(), 65535);
}

TEST_F(WorldTest, WorldTextIsCentredOnItsPosition)
{
    auto& text = SceneObject::New("Sign").Add<WorldText>();
    text.SetText("MMMM");
    text.SetSize(100);
    MeshBuffer mesh;
    text.Fill(mesh);
    float left = 0, right = 0;
    for (const draw::Vertex& vertex : mesh.Vertices)
    {
        left = std::min(left, vertex.Position.x);
        right = std::max(right, vertex.Position.x);
    }
    EXPECT_NEAR(left, -right, 0.1f);
    EXPECT_GT(right, 1);
    EXPECT_LT(right, 3);
}

TEST_F(WorldTest, ACircleMovesAndGrowsWithItsObject)
{
    SceneObject& ball = SceneObject::New("Ball");
    auto& circle = ball.Add<CircleShape>();
    ball.SetPosition({10, 0, 0});
    EXPECT_TRUE(circle.Contains({10.4f, 0, 0}));
    EXPECT_FALSE(circle.Contains({10.6f, 0, 0}));
    ball.SetLocalScale(2);
    EXPECT_TRUE(circle.Contains({10.6f, 0, 0}));
}

} // namespace
