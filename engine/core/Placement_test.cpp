#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"

using namespace engine;

namespace
{

class PlacementTest : public TestWorld
{
protected:
    static void ExpectAt(const SceneObject& object, glm::vec3 position)
    {
        EXPECT_NEAR(glm::distance(object.Position(), position), 0.f, 1e-4f)
            << object.Name() << " is at " << object.Position().x << ", " << object.Position().y;
    }
};

} // namespace

TEST_F(PlacementTest, AnchorsPositionAndSizeRectangles)
{
    SceneObject& panel = SceneObject::New("panel", nullptr, true);
    panel.SetSizeDelta({400, 200});
    SceneObject& child = SceneObject::New("child", &panel, true);

    struct Case
    {
        glm::vec2 AnchorMin, AnchorMax, Pivot, At, Delta; // given
        glm::vec2 Size;                                   // expected
        glm::vec3 Position;
    };
    const Case cases[] = {
        {{.5f, .5f}, {.5f, .5f}, {.5f, .5f}, {10, 20}, {50, 60}, {50, 60}, {10, 20, 0}},
        {{0, 0}, {1, 1}, {.5f, .5f}, {0, 0}, {-20, -10}, {380, 190}, {0, 0, 0}},
        {{0, 1}, {0, 1}, {0, 1}, {5, -5}, {50, 50}, {50, 50}, {-195, 95, 0}},
        {{0, 0}, {1, 0}, {0, 0}, {0, 8}, {0, 30}, {400, 30}, {-200, -92, 0}},
    };
    for (const Case& c : cases)
    {
        child.SetAnchors(c.AnchorMin, c.AnchorMax);
        child.SetPivot(c.Pivot);
        child.SetAnchoredPosition(c.At);
        child.SetSizeDelta(c.Delta);
        EXPECT_EQ(child.Size(), c.Size);
        ExpectAt(child, c.Position);
    }
    EXPECT_EQ(child.OffsetMin(), glm::vec2(0, 8));
    EXPECT_EQ(child.OffsetMax(), glm::vec2(0, 38));

    // The lower left corner stays, so the rectangle grows.
    child.SetOffsetMax({0, 48});
    EXPECT_EQ(child.Size(), glm::vec2(400, 40));
    panel.SetSizeDelta({600, 200});
    EXPECT_EQ(child.WorldCorners()[2], glm::vec3(300, -52, 0));
}

TEST_F(PlacementTest, SetParentCanKeepTheWorldPlacement)
{
    SceneObject& parent = SceneObject::New("parent");
    parent.SetLocalPosition({10, 0, 0});
    parent.SetLocalEuler({0, 0, 90});
    parent.SetLocalScale(2);
    SceneObject& child = SceneObject::New("child");
    child.SetPosition({10, 4, 0});

    child.SetParent(&parent);
    ExpectAt(child, {10, 4, 0});
    EXPECT_NEAR(child.LocalPosition().x, 2, 1e-5);
    EXPECT_NEAR(child.LocalEuler().z, 270, 1e-3);
    EXPECT_FLOAT_EQ(child.LocalScale().x, .5f);

    const uint32_t before = child.PlacementVersion();
    parent.SetLocalPosition({20, 0, 0});
    ExpectAt(child, {20, 4, 0});
    parent.SetLocalPosition({20, 0, 0}); // setting an equal value marks nothing
    EXPECT_EQ(child.PlacementVersion(), before + 1);

    SceneObject& other = SceneObject::New("other");
    other.SetLocalPosition({1, 1, 0});
    child.SetParent(&other, false);
    ExpectAt(child, {3, 1, 0});
}

TEST_F(PlacementTest, ZeroScaleNeverGivesInvalidPositions)
{
    SceneObject& flat = SceneObject::New("flat");
    flat.SetLocalScale(0);
    SceneObject& child = SceneObject::New("child", &flat);
    child.SetPosition({3, 3, 0});
    SceneObject& guest = SceneObject::New("guest");
    guest.SetParent(&flat);
    EXPECT_EQ(child.InverseTransformPoint({1, 2, 3}), glm::vec3(0));
    ExpectAt(child, {0, 0, 0});
    ExpectAt(guest, {0, 0, 0});
    flat.SetLocalScale(1);
    ExpectAt(guest, {0, 0, 0});
}

TEST_F(PlacementTest, AnglesComeBackAsTheyWereSet)
{
    SceneObject& object = SceneObject::New("x");
    for (glm::vec3 angles :
         {glm::vec3(0, 0, 350), glm::vec3(30, 60, 90), glm::vec3(0, 180, 0), glm::vec3(300, 20, 10)})
    {
        object.SetLocalEuler(angles);
        EXPECT_NEAR(glm::distance(object.LocalEuler(), angles), 0, 1e-2) << angles.x << " " << angles.y;
    }
}

TEST_F(PlacementTest, SiblingsCanBeReordered)
{
    SceneObject& parent = SceneObject::New("parent");
    for (const char* name : {"a", "b", "c", "d"})
        SceneObject::New(name, &parent);
    auto order = [&] {
        std::string names;
        for (SceneObject* child : parent.Children())
            names += child->Name();
        return names;
    };
    parent.Child(3).SetSiblingIndex(1);
    EXPECT_EQ(order(), "adbc");
    parent.Child(0).SetAsLastSibling();
    EXPECT_EQ(order(), "dbca");
    parent.Child(2).SetAsFirstSibling();
    EXPECT_EQ(order(), "cdba");
}
