#pragma once

#include <vector>

#include <glm/vec2.hpp>
#include <glm/vec4.hpp>

#include "engine/core/Component.h"

// Sizes and positions that follow from the content. A change marks a branch of the tree, which is laid out
// once before drawing, or as soon as a size in it is read. All widths come first, from the innermost size
// hints outwards and back in, then all heights.
namespace engine
{

enum class Axis
{
    Horizontal,
    Vertical
};

// An object's size hints. Negative: no preference.
class ILayoutElement
{
public:
    virtual ~ILayoutElement() = default;
    virtual float MinSize(Axis axis) const = 0;
    virtual float PreferredSize(Axis axis) const = 0;
    virtual float FlexibleSize(Axis axis) const = 0;
    // For each size hint, the component with the highest priority on an object wins; if several share it, the
    // largest value does.
    virtual int LayoutPriority() const { return 0; }
    // Called after the children's, to add up its own size hints.
    virtual void CalculateLayoutInput(Axis) {}
};

// Places its children, or itself.
class ILayoutController
{
public:
    virtual ~ILayoutController() = default;
    virtual void SetLayout(Axis axis) = 0;
    virtual bool PlacesItself() const { return false; } // these run before those that place children
};

class Layout
{
public:
    // The object's size hints have changed: the outermost layout that depends on them is redone before
    // drawing.
    static void Mark(SceneObject& object);
    // Lays out the rectangle and everything in it now.
    static void RebuildNow(SceneObject& rectangle);
    static void ResolveAll();

    static float MinSize(const SceneObject& object, Axis axis);
    static float PreferredSize(const SceneObject& object, Axis axis); // at least the minimum
    static float FlexibleSize(const SceneObject& object, Axis axis);
};

// Overrides the size hints of the other components on its object.
class LayoutElement : public Component, public ILayoutElement
{
public:
    static void Describe(TypeBuilder<LayoutElement>& type);

    bool IgnoresLayout() const { return _ignoreLayout; }
    void SetIgnoresLayout(bool ignore);
    glm::vec2 Min() const { return _min; }
    void SetMin(glm::vec2 size); // -1: no preference
    glm::vec2 Preferred() const { return _preferred; }
    void SetPreferred(glm::vec2 size);
    glm::vec2 Flexible() const { return _flexible; }
    void SetFlexible(glm::vec2 size);

    float MinSize(Axis axis) const override { return _min[int(axis)]; }
    float PreferredSize(Axis axis) const override { return _preferred[int(axis)]; }
    float FlexibleSize(Axis axis) const override { return _flexible[int(axis)]; }
    int LayoutPriority() const override { return 1; }

    void OnEnable() override;
    void OnDisable() override;

private:
    bool _ignoreLayout = false;
    glm::vec2 _min{-1.f}, _preferred{-1.f}, _flexible{-1.f};
};

// Where children that don't fill the group are placed. The values run row by row from the top.
enum class ChildAlign
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight
};

// Base of everything that lines up its children. Inactive children and those that ignore layout are left out.
// Disabling it leaves all positions as they are.
class ALayoutGroup : public Component, public ILayoutElement, public ILayoutController
{
public:
    static void Describe(TypeBuilder<ALayoutGroup>& type);

    const glm::vec4& Padding() const { return _padding; } // left, bottom, right, top
    void SetPadding(const glm::vec4& padding);
    ChildAlign Align() const { return _align; }
    void SetAlign(ChildAlign align);

    float MinSize(Axis axis) const override { return _total[int(axis)].Min; }
    float PreferredSize(Axis axis) const override { return _total[int(axis)].Preferred; }
    float FlexibleSize(Axis axis) const override { return _total[int(axis)].Flexible; }

    void OnEnable() override;
    void OnDisable() override;

protected:
    struct SizeHints
    {
        float Min = 0.f, Preferred = 0.f, Flexible = 0.f;
    };

    // Children that take part, in order. Valid during a layout pass.
    const std::vector<SceneObject*>& LayoutChildren() const { return _children; }
    void CollectChildren();
    void SetTotal(Axis axis, SizeHints total) { _total[int(axis)] = total; }

    float PaddingAlong(Axis axis) const;  // both sides
    float PaddingBefore(Axis axis) const; // left or top
    float AlignAlong(Axis axis) const;    // 0 left or top, 0.5 or 1
    // Where content of that size, padding excluded, starts from the left or top edge.
    float StartOffset(Axis axis, float contentSize) const;
    float OwnSize(Axis axis) const;
    // Positions are measured from the left and from the top. The child's anchors move to the upper left
    // corner.
    void PlaceChild(SceneObject& child, Axis axis, float position);
    void PlaceChild(SceneObject& child, Axis axis, float position, float length);

private:
    glm::vec4 _padding{0.f};
    ChildAlign _align = ChildAlign::TopLeft;
    SizeHints _total[2];
    std::vector<SceneObject*> _children;
};

// One row or one column.
class ALinearLayoutGroup : public ALayoutGroup
{
public:
    static void Describe(TypeBuilder<ALinearLayoutGroup>& type);

    float Spacing() const { return _spacing; }
    void SetSpacing(float spacing);
    // Whether it sets the children's sizes, not only their positions.
    void SetControls(bool width, bool height);
    // Whether the children share the remaining space.
    void SetExpands(bool width, bool height);

protected:
    // Lines up from the last child to the first.
    virtual bool IsReversed() const { return false; }
    virtual SizeHints SizeHintsOf(SceneObject& child, Axis axis) const;

    void CalculateAlong(Axis axis, bool vertical);
    void SetChildrenAlong(Axis axis, bool vertical);

private:
    bool Controls(Axis axis) const { return axis == Axis::Horizontal ? _controlWidth : _controlHeight; }
    bool Expands(Axis axis) const { return axis == Axis::Horizontal ? _expandWidth : _expandHeight; }
    void StackChildren(Axis axis);
    void SpreadChildren(Axis axis); // across the row or column

    float _spacing = 0.f;
    bool _controlWidth = false, _controlHeight = false;
    bool _expandWidth = false, _expandHeight = false;
};

class HorizontalLayoutGroup : public ALinearLayoutGroup
{
public:
    void CalculateLayoutInput(Axis axis) override { CalculateAlong(axis, false); }
    void SetLayout(Axis axis) override { SetChildrenAlong(axis, false); }
};

class VerticalLayoutGroup : public ALinearLayoutGroup
{
public:
    static void Describe(TypeBuilder<VerticalLayoutGroup>& type);
    void CalculateLayoutInput(Axis axis) override { CalculateAlong(axis, true); }
    void SetLayout(Axis axis) override { SetChildrenAlong(axis, true); }
};

// Cells of one size, row by row from the upper left.
class GridLayoutGroup : public ALayoutGroup
{
public:
    static void Describe(TypeBuilder<GridLayoutGroup>& type);

    glm::vec2 CellSize() const { return _cellSize; }
    void SetCellSize(glm::vec2 size);
    glm::vec2 Spacing() const { return _spacing; }
    void SetSpacing(glm::vec2 spacing);
    int Columns() const { return _columns; } // 0: as many as fit
    void SetColumns(int columns);

    void CalculateLayoutInput(Axis axis) override;
    void SetLayout(Axis axis) override;

private:
    int ColumnsFor(float width) const;

    glm::vec2 _cellSize{100.f};
    glm::vec2 _spacing{0.f};
    int _columns = 0;
};

enum class Fit
{
    Free,
    Min,
    Preferred
};

// Makes its own object as large as its content.
class ContentSizeFitter : public Component, public ILayoutController
{
public:
    static void Describe(TypeBuilder<ContentSizeFitter>& type);

    Fit Horizontal() const { return _fit[0]; }
    void SetHorizontal(Fit fit);
    Fit Vertical() const { return _fit[1]; }
    void SetVertical(Fit fit);

    void SetLayout(Axis axis) override;
    bool PlacesItself() const override { return true; }

    void OnEnable() override;
    void OnDisable() override;

private:
    Fit _fit[2] = {Fit::Free, Fit::Free};
};

} // namespace engine
