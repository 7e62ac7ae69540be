#include <gtest/gtest.h>

#include "engine/ui/UiWorld.h"
#include "game/shell/mesh/CanvasMeshRenderer.h"

namespace game
{
namespace
{

class CanvasMeshRendererTest : public UiWorld
{
};

// Two triangles of one square; the second one faces the other way.
Ref<Mesh> Square()
{
    Ref<Mesh> mesh = Make<Mesh>();
    mesh->Vertices = {{-1, -1, 0}, {-1, 1, 0}, {1, 1, 0}, {1, -1, 0}};
    mesh->SetTriangles(std::vector<int>{0, 1, 2, 0, 3, 2});
    return mesh;
}

} // namespace

TEST_F(CanvasMeshRendererTest, ModelsFitTheirRectangleAndShowOnlyFrontFaces)
{
    SceneObject& model = SceneObject::New("Model");
    model.Add<MeshFilter>().SetSharedMesh(Square());
    model.Add<MeshRenderer>();
    SceneObject& area = SceneObject::New("Place", nullptr, true);
    area.SetSize({200, 100});
    auto& renderer = area.Add<CanvasMeshRenderer>();
    MeshBuffer buffer;
    renderer.Fill(buffer);
    EXPECT_TRUE(buffer.IsEmpty()) << "without providers";

    renderer.SetRootTransform(&model);
    const auto width = [&] {
        buffer.Clear();
        renderer.Fill(buffer);
        float left = 0, right = 0;
        for (const draw::Vertex& vertex : buffer.Vertices)
        {
            left = std::min(left, vertex.Position.x);
            right = std::max(right, vertex.Position.x);
        }
        return right - left;
    };
    EXPECT_FLOAT_EQ(width(), 100);
    EXPECT_EQ(buffer.Vertices.size(), 4u) << "one triangle of the two";
    renderer.ExplicitScale = 2;
    EXPECT_FLOAT_EQ(width(), 200);

    auto& parts = SceneObject::New("Parts").Add<CanvasMultiMeshProvider>();
    parts.TemplateToRender = &model;
    renderer.SetRootTransform(nullptr);
    renderer.MeshProviders = {&parts};
    model.SetLocalEuler({0, 60, 0});
    width();
    EXPECT_NEAR(glm::normalize(buffer.Extras().front().Normal).z, 0.5f, 1e-3f) << "light follows the turn";
}

} // namespace game
