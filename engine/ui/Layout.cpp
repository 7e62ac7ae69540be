#include "engine/ui/Layout.h"

#include <algorithm>
#include <climits>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/ui/LayoutQueue.h"
#include "engine/ui/UiNode.h"

namespace engine
{
namespace
{

struct Queue
{
    std::vector<UiNode*> Marked;  // layouts to redo; an outer one includes those inside it
    std::vector<UiNode*> ToCheck; // may have changed size
    bool IsWorking = false;
    bool IsPlacing = false; // changes made by layout itself mark nothing
};
RunStatic<Queue> TheQueue;

constexpr int MaxRounds = 16; // layouts that keep changing one another never settle

void UpdatePendingFlag()
{
    ThePresenceHooks.LayoutPending = !TheQueue->Marked.empty() || !TheQueue->ToCheck.empty();
}

bool TakesPart(const SceneObject& object)
{
    return object.IsActiveSelf() && !object.IsDestroyMarked();
}

void MarkNode(UiNode& node)
{
    if (node.IsLayoutMarked)
        return;
    node.IsLayoutMarked = node.WasQueued = true;
    TheQueue->Marked.push_back(&node);
    ThePresenceHooks.LayoutPending = true;
}

// ---- One layout ---------------------------------------------------------------------------------------

void Calculate(SceneObject& object, Axis axis)
{
    UiNode* node = UiNode::Find(object);
    if (!node || node->LayoutParts.empty())
        return;
    for (SceneObject* child : object.Children())
        if (TakesPart(*child))
            Calculate(*child, axis);
    for (const UiNode::LayoutPart& part : node->LayoutParts)
        if (part.Element)
            part.Element->CalculateLayoutInput(axis);
}

void Arrange(SceneObject& object, Axis axis)
{
    UiNode* node = UiNode::Find(object);
    if (!node || !node->HasControllers())
        return;
    for (bool itself : {true, false})
        for (const UiNode::LayoutPart& part : node->LayoutParts)
            if (part.Controller && part.Controller->PlacesItself() == itself)
                part.Controller->SetLayout(axis);
    if (axis == Axis::Vertical)
    {
        node->IsLayoutMarked = false;
        node->LaidOutSize = object.Size();
        object.LocalToWorld(); // or the next change wouldn't be reported
    }
    for (SceneObject* child : object.Children())
        if (TakesPart(*child))
            Arrange(*child, axis);
}

void Rebuild(SceneObject& root)
{
    for (Axis axis : {Axis::Horizontal, Axis::Vertical})
    {
        Calculate(root, axis);
        TheQueue->IsPlacing = true;
        Arrange(root, axis);
        TheQueue->IsPlacing = false;
    }
}

void CheckNow(UiNode& node)
{
    node.NeedsSizeCheck = false;
    if (node.Object.Size() != node.LaidOutSize)
        MarkNode(node);
    node.Object.LocalToWorld(); // or the next change wouldn't be reported
}

int DepthOf(const SceneObject& object)
{
    int depth = 0;
    for (const SceneObject* parent = object.Parent(); parent; parent = parent->Parent())
        ++depth;
    return depth;
}

class WorkingScope
{
public:
    WorkingScope() { TheQueue->IsWorking = true; }
    ~WorkingScope()
    {
        TheQueue->IsWorking = TheQueue->IsPlacing = false;
        UpdatePendingFlag();
    }
};

} // namespace

// ---- Queue --------------------------------------------------------------------------------------------

void LayoutQueue::CheckSize(UiNode& node)
{
    if (node.NeedsSizeCheck)
        return;
    node.NeedsSizeCheck = node.WasQueued = true;
    TheQueue->ToCheck.push_back(&node);
    ThePresenceHooks.LayoutPending = true;
}

void LayoutQueue::Forget(UiNode& node)
{
    std::ranges::replace(TheQueue->Marked, &node, nullptr);
    std::ranges::replace(TheQueue->ToCheck, &node, nullptr);
}

void LayoutQueue::RectangleChanged(SceneObject& object)
{
    if (!TheQueue->IsPlacing)
        Layout::Mark(object);
}

void LayoutQueue::ChildrenChanged(SceneObject& parent)
{
    UiNode* node = UiNode::Find(parent);
    if (node && node->PlacesChildren())
        Layout::Mark(parent);
}

void LayoutQueue::ResolveFor(const SceneObject& object)
{
    if (TheQueue->IsWorking)
        return;
    WorkingScope working;
    for (int round = 0; round < MaxRounds; ++round)
    {
        UiNode* outermost = nullptr;
        for (const SceneObject* above = &object; above; above = above->Parent())
        {
            UiNode* node = UiNode::Find(*above);
            if (node && (node->IsLayoutMarked || node->NeedsSizeCheck))
                outermost = node;
        }
        if (!outermost)
            return;
        if (outermost->NeedsSizeCheck)
            CheckNow(*outermost);
        if (outermost->IsLayoutMarked)
        {
            outermost->IsLayoutMarked = false;
            Rebuild(outermost->Object);
        }
    }
}

void Layout::ResolveAll()
{
    Queue& queue = *TheQueue;
    if (queue.IsWorking || !ThePresenceHooks.LayoutPending)
        return;
    WorkingScope working;
    static thread_local std::vector<UiNode*> nodes; // keeps its memory
    for (int round = 0; !queue.Marked.empty() || !queue.ToCheck.empty(); ++round)
    {
        if (round == MaxRounds)
        {
            log::Warning("[Layout] ResolveAll() - layouts keep changing one another; leaving \"{}\" as it is",
                         queue.Marked.empty() ? "" : queue.Marked.front()->Object.Path());
            for (std::vector<UiNode*>* list : {&queue.Marked, &queue.ToCheck})
            {
                for (UiNode* node : *list)
                    if (node)
                        node->IsLayoutMarked = node->NeedsSizeCheck = false;
                list->clear();
            }
            return;
        }

        nodes.clear();
        nodes.swap(queue.ToCheck);
        for (UiNode* node : nodes)
            if (node && node->NeedsSizeCheck)
                CheckNow(*node);

        nodes.clear();
        nodes.swap(queue.Marked);
        std::erase(nodes, nullptr);
        std::ranges::stable_sort(nodes, {}, [](const UiNode* node) { return DepthOf(node->Object); });
        for (UiNode* node : nodes)
            if (node->IsLayoutMarked) // else an outer one has already done it
            {
                node->IsLayoutMarked = false;
                if (node->Object.IsActive())
                    Rebuild(node->Object);
            }
    }
}

void Layout::Mark(SceneObject& object)
{
    UiNode* node = UiNode::Find(object);
    if (node && node->HasControllers())
        MarkNode(*node);
    for (SceneObject* parent = object.Parent(); parent; parent = parent->Parent())
    {
        UiNode* above = UiNode::Find(*parent);
        if (!above || !above->PlacesChildren())
            break;
        MarkNode(*above);
    }
}

void Layout::RebuildNow(SceneObject& rectangle)
{
    if (TheQueue->IsWorking)
    {
        Rebuild(rectangle);
        return;
    }
    {
        WorkingScope working;
        Rebuild(rectangle);
    }
    ResolveAll();
}

// ---- Size hints ---------------------------------------------------------------------------------------

namespace
{

template <class GetHint>
float HighestPriorityHint(const SceneObject& object, GetHint getHint)
{
    const UiNode* node = UiNode::Find(object);
    if (!node)
        return 0.f;
    float hint = 0.f;
    int priority = INT_MIN;
    for (const UiNode::LayoutPart& part : node->LayoutParts)
    {
        if (!part.Element)
            continue;
        const float size = getHint(*part.Element);
        const int partPriority = part.Element->LayoutPriority();
        if (size < 0.f || partPriority < priority)
            continue;
        hint = partPriority > priority ? size : std::max(hint, size);
        priority = partPriority;
    }
    return hint;
}

} // namespace

float Layout::MinSize(const SceneObject& object, Axis axis)
{
    return HighestPriorityHint(object,
                               [axis](const ILayoutElement& element) { return element.MinSize(axis); });
}

float Layout::PreferredSize(const SceneObject& object, Axis axis)
{
    return std::max(MinSize(object, axis), HighestPriorityHint(object, [axis](const ILayoutElement& element) {
                        return element.PreferredSize(axis);
                    }));
}

float Layout::FlexibleSize(const SceneObject& object, Axis axis)
{
    return HighestPriorityHint(object,
                               [axis](const ILayoutElement& element) { return element.FlexibleSize(axis); });
}

// ---- Components ---------------------------------------------------------------------------------------

namespace
{

void EnablePart(Component& component)
{
    UiNode::Of(component.Owner()).AddLayoutPart(component);
    Layout::Mark(component.Owner());
}

void DisablePart(Component& component)
{
    Layout::Mark(component.Owner());
    UiNode::Of(component.Owner()).RemoveLayoutPart(component);
}

template <class T>
void Change(Component& component, T& field, const T& value)
{
    if (field == value)
        return;
    field = value;
    if (component.IsActiveAndEnabled())
        Layout::Mark(component.Owner());
}

} // namespace

void LayoutElement::Describe(TypeBuilder<LayoutElement>& type)
{
    type.Base<Component>()
        .Implements<ILayoutElement>()
        .Property("ignoreLayout", &LayoutElement::IgnoresLayout, &LayoutElement::SetIgnoresLayout)
        .Property("min", &LayoutElement::Min, &LayoutElement::SetMin)
        .Property("preferred", &LayoutElement::Preferred, &LayoutElement::SetPreferred)
        .Property("flexible", &LayoutElement::Flexible, &LayoutElement::SetFlexible);
}

void LayoutElement::SetIgnoresLayout(bool ignore)
{
    Change(*this, _ignoreLayout, ignore);
}

void LayoutElement::SetMin(glm::vec2 size)
{
    Change(*this, _min, size);
}

void LayoutElement::SetPreferred(glm::vec2 size)
{
    Change(*this, _preferred, size);
}

void LayoutElement::SetFlexible(glm::vec2 size)
{
    Change(*this, _flexible, size);
}

void LayoutElement::OnEnable()
{
    EnablePart(*this);
}

void LayoutElement::OnDisable()
{
    DisablePart(*this);
}

void ContentSizeFitter::Describe(TypeBuilder<ContentSizeFitter>& type)
{
    type.Base<Component>()
        .Implements<ILayoutController>()
        .Property("horizontal", &ContentSizeFitter::Horizontal, &ContentSizeFitter::SetHorizontal)
        .Property("vertical", &ContentSizeFitter::Vertical, &ContentSizeFitter::SetVertical);
}

void ContentSizeFitter::SetHorizontal(Fit fit)
{
    Change(*this, _fit[0], fit);
}

void ContentSizeFitter::SetVertical(Fit fit)
{
    Change(*this, _fit[1], fit);
}

void ContentSizeFitter::OnEnable()
{
    EnablePart(*this);
}

void ContentSizeFitter::OnDisable()
{
    DisablePart(*this);
}

void ContentSizeFitter::SetLayout(Axis axis)
{
    const Fit fit = _fit[int(axis)];
    if (fit == Fit::Free)
        return;
    SceneObject& object = Owner();
    glm::vec2 size = object.Size();
    size[int(axis)] = fit == Fit::Min ? Layout::MinSize(object, axis) : Layout::PreferredSize(object, axis);
    object.SetSize(size);
}

// ---- Groups -------------------------------------------------------------------------------------------

void ALayoutGroup::Describe(TypeBuilder<ALayoutGroup>& type)
{
    type.Base<Component>()
        .Implements<ILayoutElement, ILayoutController>()
        .Property("padding", &ALayoutGroup::Padding, &ALayoutGroup::SetPadding)
        .Property("align", &ALayoutGroup::Align, &ALayoutGroup::SetAlign);
}

void ALayoutGroup::SetPadding(const glm::vec4& padding)
{
    Change(*this, _padding, padding);
}

void ALayoutGroup::SetAlign(ChildAlign align)
{
    Change(*this, _align, align);
}

void ALayoutGroup::OnEnable()
{
    EnablePart(*this);
}

void ALayoutGroup::OnDisable()
{
    DisablePart(*this);
}

void ALayoutGroup::CollectChildren()
{
    _children.clear();
    for (SceneObject* child : Owner().Children())
    {
        if (!TakesPart(*child))
            continue;
        const UiNode* node = UiNode::Find(*child);
        const bool ignores =
            node && std::ranges::any_of(node->LayoutParts, [](const UiNode::LayoutPart& part) {
                const auto* element = dynamic_cast<const LayoutElement*>(part.Part);
                return element && element->IgnoresLayout();
            });
        if (!ignores)
            _children.push_back(child);
    }
}

float ALayoutGroup::PaddingAlong(Axis axis) const
{
    return axis == Axis::Horizontal ? _padding.x + _padding.z : _padding.y + _padding.w;
}

float ALayoutGroup::PaddingBefore(Axis axis) const
{
    return axis == Axis::Horizontal ? _padding.x : _padding.w;
}

float ALayoutGroup::AlignAlong(Axis axis) const
{
    return 0.5f * float(axis == Axis::Horizontal ? int(_align) % 3 : int(_align) / 3);
}

float ALayoutGroup::OwnSize(Axis axis) const
{
    return Owner().Size()[int(axis)];
}

float ALayoutGroup::StartOffset(Axis axis, float contentSize) const
{
    const float surplus = OwnSize(axis) - contentSize - PaddingAlong(axis);
    return PaddingBefore(axis) + surplus * AlignAlong(axis);
}

void ALayoutGroup::PlaceChild(SceneObject& child, Axis axis, float position)
{
    PlaceChild(child, axis, position, child.Size()[int(axis)]);
}

void ALayoutGroup::PlaceChild(SceneObject& child, Axis axis, float position, float length)
{
    constexpr glm::vec2 upperLeft(0.f, 1.f);
    glm::vec2 size = child.Size();
    size[int(axis)] = length;
    child.SetAnchors(upperLeft, upperLeft);
    child.SetSizeDelta(size);
    glm::vec3 anchored = child.AnchoredPosition();
    if (axis == Axis::Horizontal)
        anchored.x = position + length * child.Pivot().x;
    else
        anchored.y = -position - length * (1.f - child.Pivot().y);
    child.SetAnchoredPosition(anchored);
}

// ---- Rows and columns ---------------------------------------------------------------------------------

void ALinearLayoutGroup::Describe(TypeBuilder<ALinearLayoutGroup>& type)
{
    type.Base<ALayoutGroup>()
        .Property("spacing", &ALinearLayoutGroup::Spacing, &ALinearLayoutGroup::SetSpacing)
        .Field("controlWidth", &ALinearLayoutGroup::_controlWidth)
        .Field("controlHeight", &ALinearLayoutGroup::_controlHeight)
        .Field("expandWidth", &ALinearLayoutGroup::_expandWidth)
        .Field("expandHeight", &ALinearLayoutGroup::_expandHeight);
}

void VerticalLayoutGroup::Describe(TypeBuilder<VerticalLayoutGroup>& type)
{
    type.Base<ALinearLayoutGroup>();
}

void ALinearLayoutGroup::SetSpacing(float spacing)
{
    Change(*this, _spacing, spacing);
}

void ALinearLayoutGroup::SetControls(bool width, bool height)
{
    Change(*this, _controlWidth, width);
    Change(*this, _controlHeight, height);
}

void ALinearLayoutGroup::SetExpands(bool width, bool height)
{
    Change(*this, _expandWidth, width);
    Change(*this, _expandHeight, height);
}

ALayoutGroup::SizeHints ALinearLayoutGroup::SizeHintsOf(SceneObject& child, Axis axis) const
{
    SizeHints hints;
    if (Controls(axis))
        hints = {Layout::MinSize(child, axis), Layout::PreferredSize(child, axis),
                 Layout::FlexibleSize(child, axis)};
    else
        hints.Min = hints.Preferred = child.Size()[int(axis)];
    if (Expands(axis))
        hints.Flexible = std::max(hints.Flexible, 1.f);
    return hints;
}

void ALinearLayoutGroup::CalculateAlong(Axis axis, bool vertical)
{
    if (axis == Axis::Horizontal)
        CollectChildren();

    const float padding = PaddingAlong(axis);
    const bool stacks = vertical == (axis == Axis::Vertical);
    SizeHints total{padding, padding, 0.f};
    for (SceneObject* child : LayoutChildren())
    {
        const SizeHints hints = SizeHintsOf(*child, axis);
        if (stacks)
        {
            total.Min += hints.Min + _spacing;
            total.Preferred += hints.Preferred + _spacing;
            total.Flexible += hints.Flexible;
        }
        else
        {
            total.Min = std::max(total.Min, hints.Min + padding);
            total.Preferred = std::max(total.Preferred, hints.Preferred + padding);
            total.Flexible = std::max(total.Flexible, hints.Flexible);
        }
    }
    if (stacks && !LayoutChildren().empty())
    {
        total.Min -= _spacing;
        total.Preferred -= _spacing;
    }
    total.Preferred = std::max(total.Min, total.Preferred);
    SetTotal(axis, total);
}

void ALinearLayoutGroup::SetChildrenAlong(Axis axis, bool vertical)
{
    if (vertical == (axis == Axis::Vertical))
        StackChildren(axis);
    else
        SpreadChildren(axis);
}

void ALinearLayoutGroup::SpreadChildren(Axis axis)
{
    const float size = OwnSize(axis);
    const float inner = size - PaddingAlong(axis);
    for (SceneObject* child : LayoutChildren())
    {
        const SizeHints hints = SizeHintsOf(*child, axis);
        const float limit = hints.Flexible > 0.f ? size : hints.Preferred;
        const float room = std::max(hints.Min, std::min(inner, limit));
        const float start = StartOffset(axis, room);
        if (Controls(axis))
            PlaceChild(*child, axis, start, room);
        else
            PlaceChild(*child, axis, start + (room - child->Size()[int(axis)]) * AlignAlong(axis));
    }
}

void ALinearLayoutGroup::StackChildren(Axis axis)
{
    const float size = OwnSize(axis);
    const float min = MinSize(axis), preferred = PreferredSize(axis), flexible = FlexibleSize(axis);
    const float surplus = size - preferred;

    float position = PaddingBefore(axis);
    float extra = 0.f;
    if (surplus > 0.f && flexible == 0.f)
        position = StartOffset(axis, preferred - PaddingAlong(axis));
    else if (surplus > 0.f)
        extra = surplus / flexible;
    const float growth = preferred != min ? std::clamp((size - min) / (preferred - min), 0.f, 1.f) : 0.f;

    const int count = int(LayoutChildren().size());
    for (int i = 0; i < count; ++i)
    {
        SceneObject& child = *LayoutChildren()[size_t(IsReversed() ? count - 1 - i : i)];
        const SizeHints hints = SizeHintsOf(child, axis);
        const float room = hints.Min + (hints.Preferred - hints.Min) * growth + extra * hints.Flexible;
        if (Controls(axis))
            PlaceChild(child, axis, position, room);
        else
            PlaceChild(child, axis, position + (room - child.Size()[int(axis)]) * AlignAlong(axis));
        position += room + _spacing;
    }
}

// ---- Grid ---------------------------------------------------------------------------------------------

void GridLayoutGroup::Describe(TypeBuilder<GridLayoutGroup>& type)
{
    type.Base<ALayoutGroup>()
        .Property("cell", &GridLayoutGroup::CellSize, &GridLayoutGroup::SetCellSize)
        .Property("spacing", &GridLayoutGroup::Spacing, &GridLayoutGroup::SetSpacing)
        .Property("columns", &GridLayoutGroup::Columns, &GridLayoutGroup::SetColumns);
}

void GridLayoutGroup::SetCellSize(glm::vec2 size)
{
    Change(*this, _cellSize, size);
}

void GridLayoutGroup::SetSpacing(glm::vec2 spacing)
{
    Change(*this, _spacing, spacing);
}

void GridLayoutGroup::SetColumns(int columns)
{
    Change(*this, _columns, columns);
}

int GridLayoutGroup::ColumnsFor(float width) const
{
    if (_columns > 0)
        return _columns;
    const float step = _cellSize.x + _spacing.x;
    if (step <= 0.f)
        return std::max(1, int(LayoutChildren().size()));
    // The small extra keeps rounding from losing a column that just fits.
    return std::max(1, int((width - PaddingAlong(Axis::Horizontal) + _spacing.x + 0.001f) / step));
}

void GridLayoutGroup::CalculateLayoutInput(Axis axis)
{
    if (axis == Axis::Horizontal)
        CollectChildren();
    const int count = int(LayoutChildren().size());
    const auto length = [&](int cells) {
        const int i = int(axis);
        return cells <= 0 ? PaddingAlong(axis)
                          : PaddingAlong(axis) + float(cells) * (_cellSize[i] + _spacing[i]) - _spacing[i];
    };
    if (axis == Axis::Horizontal)
    {
        const int min = _columns > 0 ? std::min(_columns, count) : std::min(1, count);
        const int preferred = _columns > 0 ? min : int(std::ceil(std::sqrt(float(count))));
        SetTotal(axis, {length(min), length(preferred), 0.f});
        return;
    }
    const int columns = ColumnsFor(OwnSize(Axis::Horizontal));
    const float height = length((count + columns - 1) / columns);
    SetTotal(axis, {height, height, 0.f});
}

void GridLayoutGroup::SetLayout(Axis axis)
{
    const int count = int(LayoutChildren().size());
    if (count == 0)
        return;
    const int columns = std::min(ColumnsFor(OwnSize(Axis::Horizontal)), count);
    const int cells = axis == Axis::Horizontal ? columns : (count + columns - 1) / columns;
    const float cell = _cellSize[int(axis)], step = cell + _spacing[int(axis)];
    const float start = StartOffset(axis, float(cells) * step - _spacing[int(axis)]);
    for (int i = 0; i < count; ++i)
    {
        const int index = axis == Axis::Horizontal ? i % columns : i / columns;
        PlaceChild(*LayoutChildren()[size_t(i)], axis, start + float(index) * step, cell);
    }
}

} // namespace engine
