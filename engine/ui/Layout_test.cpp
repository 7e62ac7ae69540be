#include <gmock/gmock.h>

#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiWorld.h"

using namespace engine;
using testing::ElementsAre;

class LayoutTest : public UiWorld
{
protected:
    template <class Group>
    Group& MakeGroup(glm::vec2 size)
    {
        return Box("group", {}, size).Add<Group>();
    }

    static LayoutElement& AddElement(Component& group, glm::vec2 min, glm::vec2 preferred, glm::vec2 flexible)
    {
        auto& element = SceneObject::New("element", &group.Owner(), true).Add<LayoutElement>();
        element.SetMin(min);
        element.SetPreferred(preferred);
        element.SetFlexible(flexible);
        return element;
    }

    // Left edge and width, or distance from the top and height.
    static std::vector<std::pair<float, float>> Along(const Component& group, Axis axis)
    {
        std::vector<std::pair<float, float>> spans;
        const Rect outer = group.Owner().GetRect();
        for (const SceneObject* child : group.Owner().Children())
        {
            const Rect rect = child->GetRect();
            const glm::vec2 at(child->LocalPosition());
            const float size = rect.Size[int(axis)];
            spans.emplace_back(axis == Axis::Horizontal ? at.x + rect.Min.x - outer.Min.x
                                                        : outer.Max().y - (at.y + rect.Max().y),
                               size);
        }
        return spans;
    }
};

TEST_F(LayoutTest, RowsShareSpaceByMinimumPreferredAndFlexibleSize)
{
    auto& row = MakeGroup<HorizontalLayoutGroup>({400, 100});
    row.SetControls(true, true);
    row.SetSpacing(10);
    row.SetPadding({5, 0, 5, 0});
    AddElement(row, {50, 0}, {100, 30}, {0, 0});
    AddElement(row, {50, 0}, {100, 30}, {1, 0});

    // 400 - 10 padding - 10 spacing: the flexible one takes the rest.
    EXPECT_THAT(Along(row, Axis::Horizontal), ElementsAre(std::pair(5.f, 100.f), std::pair(115.f, 280.f)));
    EXPECT_THAT(Along(row, Axis::Vertical), ElementsAre(std::pair(0.f, 30.f), std::pair(0.f, 30.f)));

    row.Owner().SetSizeDelta({170, 100}); // halfway between minimum and preferred
    EXPECT_THAT(Along(row, Axis::Horizontal), ElementsAre(std::pair(5.f, 75.f), std::pair(90.f, 75.f)));
}

TEST_F(LayoutTest, ColumnsPositionAndAlignWithoutResizing)
{
    auto& column = MakeGroup<VerticalLayoutGroup>({200, 400});
    column.SetAlign(ChildAlign::Center);
    Box("a", {}, {100, 50}, &column.Owner());
    SceneObject& hidden = Box("b", {}, {100, 50}, &column.Owner());
    Box("c", {}, {60, 70}, &column.Owner());
    hidden.SetActive(false);

    EXPECT_THAT(Along(column, Axis::Vertical),
                ElementsAre(std::pair(140.f, 50.f), testing::_, std::pair(190.f, 70.f)));
    EXPECT_THAT(Along(column, Axis::Horizontal),
                ElementsAre(std::pair(50.f, 100.f), testing::_, std::pair(70.f, 60.f)));

    hidden.SetActive(true);
    EXPECT_THAT(Along(column, Axis::Vertical),
                ElementsAre(std::pair(115.f, 50.f), std::pair(165.f, 50.f), std::pair(215.f, 70.f)));

    const auto before = Along(column, Axis::Vertical);
    column.SetEnabled(false);
    column.Owner().SetSizeDelta({200, 800});
    column.SetSpacing(30);
    EXPECT_EQ(column.Owner().Child(0).AnchoredPosition().y, -140.f) << "a disabled layout moves nothing";
}

TEST_F(LayoutTest, AGridFillsRowsFromTheUpperLeft)
{
    auto& grid = MakeGroup<GridLayoutGroup>({330, 500});
    grid.SetCellSize({100, 50});
    grid.SetSpacing({10, 20});
    for (int i = 0; i < 4; ++i)
        Box("cell", {}, {1, 1}, &grid.Owner());
    EXPECT_THAT(Along(grid, Axis::Horizontal), ElementsAre(std::pair(0.f, 100.f), std::pair(110.f, 100.f),
                                                           std::pair(220.f, 100.f), std::pair(0.f, 100.f)));
    EXPECT_THAT(Along(grid, Axis::Vertical), ElementsAre(std::pair(0.f, 50.f), std::pair(0.f, 50.f),
                                                         std::pair(0.f, 50.f), std::pair(70.f, 50.f)));
}

TEST_F(LayoutTest, ReadingASizeUpdatesPendingLayoutFirst)
{
    auto& column = MakeGroup<VerticalLayoutGroup>({200, 10});
    column.SetControls(true, true);
    column.Owner().Add<ContentSizeFitter>().SetVertical(Fit::Preferred);
    auto& text = SceneObject::New("text", &column.Owner(), true).Add<Text>();
    text.SetSize(20);
    text.SetText("short");
    const float line = column.Owner().Size().y;
    EXPECT_GT(line, 10.f);

    text.SetText("so long a text that it needs several lines in this column");
    EXPECT_GT(column.Owner().Size().y, 1.9f * line);
    EXPECT_FLOAT_EQ(text.Owner().Size().x, 200.f);
}

TEST_F(LayoutTest, AGroupInsideAStretchedChildFollowsTheOuterSize)
{
    SceneObject& window = Box("window", {}, {400, 400});
    SceneObject& frame = Box("frame", {}, {0, 0}, &window);
    frame.SetAnchors({0, 0}, {1, 1});
    auto& row = frame.Add<HorizontalLayoutGroup>();
    row.SetControls(true, true);
    row.SetExpands(true, true);
    AddElement(row, {0, 0}, {0, 0}, {0, 0});
    AddElement(row, {0, 0}, {0, 0}, {0, 0});
    Frame();
    EXPECT_FLOAT_EQ(frame.Child(1).Size().x, 200.f);

    window.SetSizeDelta({600, 400});
    EXPECT_FLOAT_EQ(frame.Child(1).Size().x, 300.f);
    Frame();
    window.SetSizeDelta({800, 400});
    EXPECT_FLOAT_EQ(frame.Child(1).Size().x, 400.f);
}

TEST_F(LayoutTest, AnInnerGroupMayComeAndGoInOneFrame)
{
    SceneObject& outer = Box("outer", {}, {400, 100});
    SceneObject& inner = SceneObject::New("inner", &outer, true);
    inner.Add<HorizontalLayoutGroup>();
    outer.Add<HorizontalLayoutGroup>();
    inner.GetRect(); // lays out both at once
    Destroy(&inner);
    Frame(); // the sanitizer catches layout if it still visits the destroyed object
    EXPECT_FALSE(ThePresenceHooks.LayoutPending);
}

TEST_F(LayoutTest, PicturesTakeUpSpaceOnlyWhileEnabled)
{
    auto& fitter = MakeGroup<HorizontalLayoutGroup>({0, 0}).Owner().Add<ContentSizeFitter>();
    fitter.SetHorizontal(Fit::Preferred);
    fitter.Get<HorizontalLayoutGroup>()->SetControls(true, true);
    auto& picture = SceneObject::New("picture", &fitter.Owner(), true).Add<Image>();
    picture.SetSprite(Make<Sprite>()); // 64 wide
    const auto width = [&] { return fitter.Owner().Size().x; };
    EXPECT_FLOAT_EQ(width(), 64);
    picture.SetPixelScale(2);
    EXPECT_FLOAT_EQ(width(), 128);
    picture.SetEnabled(false);
    EXPECT_FLOAT_EQ(width(), 0);
    picture.SetEnabled(true);
    EXPECT_FLOAT_EQ(width(), 128);
}
