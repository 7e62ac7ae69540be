#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/view/paint/PaintAnim.h"
#include "framework/view/paint/UIColorizedEffect.h"

namespace velk
{
namespace
{

class Paint : public TestWorld
{
protected:
    Paint()
    {
        SceneObject& object = SceneObject::New("Paint");
        object.SetActive(false);
        Manager = &object.Add<PaintMaterialsManager>();
        Manager->PaintMaterial = Make<Material>();
        Manager->UIColorizedMaterial = Make<Material>();
        object.SetActive(true);
    }
    PaintAnim& Unit(float painted)
    {
        SceneObject& object = SceneObject::New("Unit", nullptr, true);
        object.Add<Image>();
        auto& anim = object.Add<PaintAnim>();
        anim.SetPaintParameter(painted);
        Frame(0.1);
        return anim;
    }

    Ref<PaintMaterialsManager> Manager;
};

} // namespace

TEST_F(Paint, PaintedUnitsShareAMaterialAndReturnTheirOwn)
{
    PaintAnim& first = Unit(0.5f);
    PaintAnim& second = Unit(0.5f);
    Material* firstPaint = first.Image()->GetMaterial();
    EXPECT_NE(firstPaint, second.Image()->GetMaterial());
    EXPECT_NE(firstPaint, Manager->PaintMaterial) << "the template stays as it is";

    first.SetPaintParameter(1);
    Frame(0.1);
    second.SetPaintParameter(1);
    Frame(0.1);
    EXPECT_EQ(first.Image()->GetMaterial(), Manager->UIColorizedMaterial);
    EXPECT_EQ(second.Image()->GetMaterial(), Manager->UIColorizedMaterial);
    EXPECT_EQ(Unit(0).Image()->GetMaterial(), firstPaint) << "the one returned first";
}

TEST_F(Paint, APartIsPaintedWithItsUnit)
{
    PaintAnim& unit = Unit(0.5f);
    SceneObject& object = SceneObject::New("Part", nullptr, true);
    object.Add<Image>();
    auto& part = object.Add<LinkedPaintAnim>();
    Frame(0.1);
    EXPECT_EQ(part.PaintParameter(), 0) << "without a source";
    part.Link(&unit);
    EXPECT_EQ(part.PaintParameter(), 0.5f);
    part.SetPaintParameter(1);
    Frame(0.1);
    EXPECT_EQ(unit.Image()->GetMaterial(), Manager->UIColorizedMaterial);
    EXPECT_EQ(part.Image()->GetMaterial(), Manager->UIColorizedMaterial);
}

TEST_F(Paint, MaterialShadingIsStoredInTheVertices)
{
    SceneObject& unit = SceneObject::New("Unit", nullptr, true);
    unit.SetSize({40, 20});
    auto& effect = SceneObject::New("Part", &unit, true).Add<UIColorizedEffect>();
    effect.ApplyMaterial({Color(), 0.5f, 0.75f, 0.25f});
    EXPECT_EQ(effect.Divide, 0.75f);
    MeshBuffer mesh;
    mesh.AddPlain({0, 0, 10, 10}, {});
    effect.ModifyMesh(mesh);
    ASSERT_EQ(mesh.Extras().size(), 4u);
    for (const draw::VertexExtras& corner : mesh.Extras())
    {
        EXPECT_EQ(corner.UV2, glm::vec4(0.5f, 0.25f, 0, 0));
        EXPECT_EQ(corner.UV3, glm::vec4(0, 0.25f, 0, 0));
    }
    EXPECT_EQ(mesh.Extras()[2].UV1, glm::vec4(0.75f, 1, 0, 0)) << "where it lies on the whole unit";
}

} // namespace velk
