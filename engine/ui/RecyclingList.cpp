#include "engine/ui/RecyclingList.h"

#include <algorithm>

#include "engine/core/Scene.h"

namespace engine
{
namespace
{

constexpr float RoundingTolerance = 0.01f; // canvas units; a row that shows less than this is hidden

// Keeps the flag set until the end of the block, even if the list's source throws.
class ScopedFlag
{
public:
    explicit ScopedFlag(bool& flag) : _flag(flag) { _flag = true; }
    ~ScopedFlag() { _flag = false; }

private:
    bool& _flag;
};

// The finger or mouse stays down, but lifting it clicks nothing on the cell.
void DropClickOn(const ListCell& cell)
{
    PointerRecord* touch = Pointer::Current();
    if (touch && touch->PressTarget && touch->PressTarget->IsChildOf(cell.Owner()))
        touch->EligibleForClick = false;
}

} // namespace

void ListCell::Describe(TypeBuilder<ListCell>& type)
{
    type.Base<Component>();
}

void RecyclingList::Describe(TypeBuilder<RecyclingList>& type)
{
    type.Base<Component>()
        .Field("spacing", &RecyclingList::_spacing)
        .Field("paddingBefore", &RecyclingList::_paddingBefore)
        .Field("paddingAfter", &RecyclingList::_paddingAfter);
}

ScrollView& RecyclingList::Scroller() const
{
    return *Ref<ScrollView>(Get<ScrollView>());
}

bool RecyclingList::IsVertical() const
{
    return Scroller().ScrollsVertically();
}

void RecyclingList::SetSource(IListSource* source)
{
    _source = source;
}

// ---- Cells ----------------------------------------------------------------------------------------------

ListCell* RecyclingList::GetCell(const SceneObject& cellTemplate)
{
    const auto parked = std::ranges::find_if(
        _parked, [&](const Ref<ListCell>& cell) { return cell && cell->_template == &cellTemplate; });
    if (parked != _parked.end())
    {
        const Ref<ListCell> cell = *parked;
        _parked.erase(parked);
        return cell;
    }
    SceneObject& copy = Instantiate(cellTemplate, Scroller().Content());
    auto& cell = copy.GetOrAdd<ListCell>();
    cell._template = &cellTemplate;
    return &cell;
}

void RecyclingList::Park(ListCell& cell)
{
    cell._dataIndex = -1;
    cell.Owner().SetActive(false);
    _parked.emplace_back(&cell);
}

void RecyclingList::Release(ListCell& cell)
{
    std::erase(_visible, &cell);
    for (const Ref<ListCell>& other : _visible)
        if (other && other->_lastDataIndex > cell._lastDataIndex)
            --other->_lastDataIndex; // shows the same row after it has moved up
}

ListCell* RecyclingList::CellAt(int dataIndex) const
{
    for (const Ref<ListCell>& cell : _visible)
        if (cell && cell->DataIndex() == dataIndex)
            return cell;
    return nullptr;
}

void RecyclingList::ReloadData(float normalizedPosition)
{
    // The visible cells are reused first, so that each row keeps its own: a finger may be on its button.
    const std::vector<Ref<ListCell>> spare = std::exchange(_parked, {});
    for (const Ref<ListCell>& cell : std::exchange(_visible, {}))
        if (cell)
            Park(*cell);
    _parked.insert(_parked.end(), spare.begin(), spare.end());

    _ends.clear();
    float end = _paddingBefore;
    const int count = _source ? _source->GetNumberOfCells(*this) : 0;
    for (int i = 0; i < count; ++i)
    {
        end += _source->GetCellViewSize(*this, i) + (i + 1 < count ? _spacing : 0.f);
        _ends.push_back(end);
    }

    SceneObject& content = *Ref<SceneObject>(Scroller().Content());
    glm::vec2 size = content.Size();
    size[Along()] = end + _paddingAfter;
    content.SetSize(size);
    SetNormalizedScrollPosition(normalizedPosition);
    ShowVisible();
}

void RecyclingList::RefreshCells()
{
    for (const Ref<ListCell>& cell : std::vector(_visible))
        if (cell)
            cell->RefreshCellView();
}

// Rows that have left the view are parked first, so that new ones can reuse them.
void RecyclingList::ShowVisible()
{
    if (_showing || !_source || !Scroller().Content())
        return;
    const ScopedFlag busy(_showing);
    const float from = ScrollPosition(), to = from + Scroller().Viewport().Size()[Along()];
    const auto startOf = [this](int index) { return index == 0 ? _paddingBefore : _ends[size_t(index) - 1]; };
    const int first = int(std::ranges::upper_bound(_ends, from + RoundingTolerance) - _ends.begin());
    int end = first;
    while (end < int(_ends.size()) && startOf(end) < to - RoundingTolerance)
        ++end;

    for (size_t i = 0; i < _visible.size();)
    {
        const Ref<ListCell> cell = _visible[i];
        if (cell && cell->DataIndex() >= first && cell->DataIndex() < end)
        {
            ++i;
            continue;
        }
        _visible.erase(_visible.begin() + long(i));
        if (cell)
            Park(*cell);
    }
    for (int index = first; index < end; ++index)
    {
        if (CellAt(index))
            continue;
        ListCell* cell = _source->GetCellView(*this, index);
        if (!cell)
            continue;
        cell->_dataIndex = index;
        if (std::exchange(cell->_lastDataIndex, index) != index)
            DropClickOn(*cell); // it was meant for the row that the cell showed before
        Place(*cell, startOf(index));
        cell->Owner().SetActive(true);
        const auto next = std::ranges::find_if(
            _visible, [&](const Ref<ListCell>& other) { return other && other->DataIndex() > index; });
        _visible.insert(next, cell);
    }
}

void RecyclingList::Place(ListCell& cell, float start) const
{
    SceneObject& object = cell.Owner();
    const bool vertical = IsVertical();
    glm::vec2 min = object.AnchorMin(), max = object.AnchorMax(), pivot = object.Pivot();
    glm::vec2 at(object.AnchoredPosition());
    if (vertical)
    {
        min.y = max.y = pivot.y = 1.f;
        at.y = -start;
    }
    else
    {
        min.x = max.x = pivot.x = 0.f;
        at.x = start;
    }
    object.SetAnchors(min, max);
    object.SetPivot(pivot);
    object.SetAnchoredPosition(at);
}

void RecyclingList::OnLateFrame()
{
    const float position = ScrollPosition(), room = Scroller().Viewport().Size()[Along()];
    if (position == _shownPosition && room == _shownRoom)
        return;
    _shownPosition = position;
    _shownRoom = room;
    ShowVisible();
}

// ---- Position -------------------------------------------------------------------------------------------

float RecyclingList::ScrollSize() const
{
    const SceneObject* content = Scroller().Content();
    return content ? std::max(0.f, content->Size()[Along()] - Scroller().Viewport().Size()[Along()]) : 0.f;
}

float RecyclingList::NormalizedScrollPosition() const
{
    if (ScrollSize() <= 0.f)
        return 0.f;
    // While the list springs back from beyond an end, it counts as being there.
    const glm::vec2 position = Scroller().NormalizedPosition();
    return std::clamp(IsVertical() ? 1.f - position.y : position.x, 0.f, 1.f);
}

void RecyclingList::SetNormalizedScrollPosition(float position)
{
    position = std::clamp(position, 0.f, 1.f);
    Scroller().SetNormalizedPosition(IsVertical() ? glm::vec2(0.f, 1.f - position)
                                                  : glm::vec2(position, 0.f));
    ShowVisible();
}

float RecyclingList::ScrollPosition() const
{
    return NormalizedScrollPosition() * ScrollSize();
}

void RecyclingList::SetScrollPosition(float position)
{
    SetNormalizedScrollPosition(ScrollSize() > 0.f ? position / ScrollSize() : 0.f);
}

void RecyclingList::JumpTo(int dataIndex)
{
    if (dataIndex < 0 || dataIndex >= int(_ends.size()))
        throw ArgumentOutOfRange("dataIndex", std::to_string(dataIndex));
    SetScrollPosition(dataIndex == 0 ? 0.f : _ends[size_t(dataIndex) - 1]);
}

} // namespace engine
