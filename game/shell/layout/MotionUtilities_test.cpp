#include <gmock/gmock.h>

#include "engine/ui/UiWorld.h"
#include "game/shell/layout/MotionUtilities.h"
#include "game/shell/layout/VerticalLayoutGroupInverted.h"
#include "game/shell/mesh/CanvasMeshRenderer.h"

namespace game
{
namespace
{

class Utilities : public UiWorld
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

TEST_F(Utilities, AnglesPassThroughZero)
{
    struct Case
    {
        AngleRange Range;
        float Angle;
        bool IsInside;
    };
    const Case cases[] = {{{300, 30}, 350, true},  {{300, 30}, 0, true},    {{300, 30}, 30, true},
                          {{300, 30}, 31, false},  {{300, 30}, 299, false}, {{10, 350}, 180, true},
                          {{10, 350}, 365, false}, {{-60, 30}, -370, true}};
    for (const Case& c : cases)
        EXPECT_EQ(c.Range.Contains(c.Angle), c.IsInside)
            << c.Range.From << " " << c.Range.To << " " << c.Angle;
}

TEST_F(Utilities, TheLastChildStandsOnTop)
{
    SceneObject& column = SceneObject::New("Column", nullptr, true);
    column.SetSize({100, 300});
    auto& group = column.Add<VerticalLayoutGroupInverted>();
    group.SetControls(false, false);
    group.SetExpands(false, false);
    std::vector<SceneObject*> children;
    for (const char* name : {"A", "B", "C"})
    {
        children.push_back(&SceneObject::New(name, &column, true));
        children.back()->SetSize({100, 100});
    }
    Layout::RebuildNow(column);
    EXPECT_GT(children[2]->LocalPosition().y, children[1]->LocalPosition().y);
    EXPECT_GT(children[1]->LocalPosition().y, children[0]->LocalPosition().y);
}

TEST_F(Utilities, ElementsPopInOneAfterTheOther)
{
    Vector2Spring spring({0, 0}, 40, 0.1f);
    spring.TargetValue = {10, 0};
    for (int i = 0; i < 600; ++i)
        spring.Update(1 / 60.f);
    EXPECT_NEAR(spring.Value().x, 10, 0.1f);

    SceneObject& parent = SceneObject::New("Parent");
    SceneObject& child = SceneObject::New("Child", &parent);
    parent.SetLocalScale(0);
    std::vector<Action<>> revert;
    EXPECT_TRUE(TransformUtils::EnsureNonZeroScale(child, revert));
    EXPECT_EQ(child.LossyScale(), glm::vec3(1));
    for (const Action<>& action : revert)
        action();
    EXPECT_EQ(parent.LocalScale(), glm::vec3(0));
}

class Grows : public Component, public IGrowsWhenShown
{
public:
    static void Describe(TypeBuilder<Grows>& type) { type.Base<Component>().Implements<IGrowsWhenShown>(); }
};

TEST_F(Utilities, WhatIsStillGrowingIsMeasuredAtItsFullSize)
{
    SceneObject& parent = SceneObject::New("Parent");
    SceneObject& child = SceneObject::New("Child", &parent);
    parent.Add<Grows>();
    parent.SetLocalScale(0.3f);
    child.SetLocalScale(2);
    std::vector<Action<>> revert;
    EXPECT_TRUE(TransformUtils::EnsureNonZeroScale(child, revert));
    EXPECT_EQ(child.LossyScale(), glm::vec3(2));
    for (const Action<>& action : revert)
        action();
    EXPECT_EQ(parent.LocalScale(), glm::vec3(0.3f));
}

TEST_F(Utilities, APlaceIsFoundAgainOnAnotherCanvas)
{
    auto& from = SceneObject::New("From", nullptr, true).Add<Canvas>();
    auto& to = SceneObject::New("To", nullptr, true).Add<Canvas>();
    from.Owner().SetLocalScale(2);
    to.Owner().SetPosition({100, 0, 0});
    SceneObject& coin = SceneObject::New("Coin", &from.Owner(), true);
    coin.SetLocalPosition({10, 5, 0});
    const glm::vec3 expected = to.Owner().TransformPoint({10, 5, 0});
    EXPECT_LT(glm::distance(CanvasHelper::TransformPosition(coin, to), expected), 1e-3f);
}

TEST_F(Utilities, AModelOnACanvasShowsWhatFacesThePlayerAndFitsItsRectangle)
{
    SceneObject& model = SceneObject::New("Model");
    model.Add<MeshFilter>().SetSharedMesh(Square());
    model.Add<MeshRenderer>();
    SceneObject& place = SceneObject::New("Place", nullptr, true);
    place.SetSize({200, 100});
    auto& renderer = place.Add<CanvasMeshRenderer>();
    MeshBuffer buffer;
    renderer.Fill(buffer);
    EXPECT_TRUE(buffer.IsEmpty()) << "without providers";

    renderer.SetRootTransform(&model);
    const auto width = [&]
    {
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
