#include <gtest/gtest.h>

#include "engine/ui/UiWorld.h"
#include "game/model/values/AngleRange.h"
#include "game/shell/layout/CanvasHelper.h"
#include "game/shell/layout/TransformUtils.h"
#include "game/shell/layout/Vector2Spring.h"
#include "game/shell/layout/VerticalLayoutGroupInverted.h"

namespace game
{
namespace
{

class LayoutTest : public UiWorld
{
};

} // namespace

TEST_F(LayoutTest, AngleRangesCanSpanZero)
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

TEST_F(LayoutTest, TheLastChildIsPlacedAtTheTop)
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

TEST_F(LayoutTest, SpringsSettleAtTheirTarget)
{
    Vector2Spring spring({0, 0}, 40, 0.1f);
    spring.TargetValue = {10, 0};
    for (int i = 0; i < 600; ++i)
        spring.Update(1 / 60.f);
    EXPECT_NEAR(spring.Value().x, 10, 0.1f);
}

TEST_F(LayoutTest, ObjectsScaledToZeroAreMeasuredAtFullSize)
{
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

TEST_F(LayoutTest, GrowingObjectsAreMeasuredAtFullSize)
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

TEST_F(LayoutTest, ConvertsPositionsToAnotherCanvas)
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

} // namespace game
