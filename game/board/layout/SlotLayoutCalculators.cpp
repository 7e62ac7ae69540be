#include "game/board/layout/SlotLayoutCalculators.h"

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/core/RunStatic.h"
#include "engine/motion/ObjectTweens.h"

namespace game
{
namespace
{

constexpr float SamePlaceSqr = 1e-10f;

struct ScaleState
{
    float Value = 0;
    Signal<float> Changed;
};

RunStatic<ScaleState> TheScale;

} // namespace

void ForcedSlotScale::Describe(TypeBuilder<ForcedSlotScale>& type)
{
    type.Field("maxSlots", &ForcedSlotScale::MaxSlotCount).Field("scale", &ForcedSlotScale::Scale);
}

void ASlotLayoutCalculator::Describe(TypeBuilder<ASlotLayoutCalculator>& type)
{
    type.Base<Asset>()
        .Field("minContentScale", &ASlotLayoutCalculator::MinSlotContentScale)
        .Field("maxContentScale", &ASlotLayoutCalculator::MaxSlotContentScale)
        .Field("maxHeightToWidth", &ASlotLayoutCalculator::MaxHeightToWidthRatio)
        .Field("tweenDuration", &ASlotLayoutCalculator::TweenDuration)
        .Field("delayBetweenTweens", &ASlotLayoutCalculator::DelayBetweenTweens)
        .Field("forcedScales", &ASlotLayoutCalculator::ForcedSlotScales);
}

float ASlotLayoutCalculator::SlotScale()
{
    return TheScale->Value;
}

Signal<float>& ASlotLayoutCalculator::OnSlotScaleChanged()
{
    return TheScale->Changed;
}

void ASlotLayoutCalculator::SetSlotScale(float scale)
{
    if (std::abs(scale - TheScale->Value) < 1e-6f)
        return;
    TheScale->Value = scale;
    TheScale->Changed.Dispatch(scale);
}

float ASlotLayoutCalculator::GetSlotScale(const std::vector<Ref<SceneObject>>& cells,
                                          glm::vec2 cellSize) const
{
    if (cells.empty())
        return 1;
    for (const ForcedSlotScale& forced : ForcedSlotScales)
        if (forced.MaxSlotCount >= int(cells.size()))
            return forced.Scale;
    if (cells.front()->ChildCount() == 0 || !cells.front()->Child(0).IsRectangle())
        return 1;
    const glm::vec2 fit = cellSize / cells.front()->Child(0).Size();
    return std::clamp(std::min(fit.x, fit.y), MinSlotContentScale, MaxSlotContentScale);
}

// ---- Rows -----------------------------------------------------------------------------------------

void ASlotGridCalculator::Describe(TypeBuilder<ASlotGridCalculator>& type)
{
    type.Base<ASlotLayoutCalculator>().Field("maxRows", &ASlotGridCalculator::MaxRows);
}

std::vector<int> ASlotGridCalculator::RowsFor(int cellCount)
{
    SetCellCount(cellCount);
    std::vector<int> counts;
    for (const SlotGridRow& row : _rows)
        counts.push_back(row.CellsInRow);
    return counts;
}

int ASlotGridCalculator::GetColCount() const
{
    int longest = 2;
    for (const SlotGridRow& row : _rows)
        longest = std::max(longest, row.CellsInRow);
    return longest;
}

SlotGridRow* ASlotGridCalculator::GetSlotGridRowWithLessThan(int cells)
{
    for (SlotGridRow& row : _rows)
        if (row.CellsInRow < cells)
            return &row;
    return int(_rows.size()) < MaxRows ? &GetNewSlotGridRowBelow() : nullptr;
}

SlotGridRow& ASlotGridCalculator::GetNewSlotGridRowBelow(int cells)
{
    return _rows.emplace_back(SlotGridRow{int(_rows.size()), cells});
}

SlotGridRow& ASlotGridCalculator::GetNewSlotGridRowAbove(int cells)
{
    _rows.insert(_rows.begin(), SlotGridRow{0, cells});
    for (size_t i = 0; i < _rows.size(); ++i)
        _rows[i].RowIndex = int(i);
    return _rows.front();
}

float ASlotGridCalculator::Recalculate(const std::vector<Ref<SceneObject>>& cells, glm::vec2 gridSize,
                                       bool animate)
{
    SetCellCount(int(cells.size()));
    const float rows = float(std::max<size_t>(_rows.size(), 1));
    const int columns = GetColCount();
    glm::vec2 cell(gridSize.x / float(columns), 0);
    cell.y = std::min(gridSize.y / rows, MaxHeightToWidthRatio * cell.x);
    SetSlotScale(GetSlotScale(cells, cell));

    int moved = 0;
    size_t next = 0;
    for (size_t position = 0; position < _rows.size(); ++position)
    {
        const SlotGridRow& row = _rows[position];
        for (int i = 0; i < row.CellsInRow && next < cells.size(); ++i, ++next)
        {
            SceneObject& object = *cells[next];
            const float x = cell.x / 2 + cell.x * float(i) - cell.x * float(row.CellsInRow) / 2;
            const float rowY = cell.y * rows / 2 - (cell.y / 2 + cell.y * float(row.RowIndex));
            const glm::vec2 target =
                TransformCellPos({x, GetCellYPos(rowY, x, int(position), cell.x * float(columns), columns)});
            object.SetAnchors(glm::vec2(0.5f), glm::vec2(0.5f));
            object.SetSizeDelta(cell);
            if (object.ChildCount() > 0)
                object.Child(0).SetLocalScale(SlotScale());

            const glm::vec2 offset = target - glm::vec2(object.AnchoredPosition());
            if (glm::dot(offset, offset) < SamePlaceSqr)
                continue;
            Tween::KillOf(&object);
            // The last cell is the new one: it appears in place instead of moving there.
            const bool isLast = next + 1 == cells.size();
            if (animate && !isLast)
                TweenAnchoredPosition(object, target, TweenDuration)
                    .Ease(Ease::InOutBack)
                    .Delay(DelayBetweenTweens * float(moved));
            else
                object.SetAnchoredPosition(target);
            moved += isLast ? 0 : 1;
        }
    }
    return moved == 0 || !animate ? 0 : DelayBetweenTweens * float(moved - 1) + TweenDuration;
}

// ---- Variants -------------------------------------------------------------------------------------

void StandardSlotGridCalculator::Describe(TypeBuilder<StandardSlotGridCalculator>& type)
{
    type.Base<ASlotGridCalculator>()
        .Field("minCols", &StandardSlotGridCalculator::MinCols)
        .Field("maxCols", &StandardSlotGridCalculator::MaxCols);
}

void StandardSlotGridCalculator::SetCellCount(int count)
{
    if (count < _calcCellCount)
    {
        _rows.clear();
        _calcCellCount = 0;
    }
    for (; _calcCellCount < count; ++_calcCellCount)
    {
        SlotGridRow* row = nullptr;
        for (int columns = MinCols; !row && columns <= MaxCols; ++columns)
            row = GetSlotGridRowWithLessThan(columns);
        ++(row ? *row : GetNewSlotGridRowBelow()).CellsInRow;
    }
}

void ManualSlotGridCalculator::Describe(TypeBuilder<ManualSlotGridCalculator>& type)
{
    type.Base<ASlotGridCalculator>().Field("columnsByRow", &ManualSlotGridCalculator::ColumnCountByRow);
}

void ManualSlotGridCalculator::SetCellCount(int count)
{
    if (count < _calcCellCount)
    {
        _rows.clear();
        _calcCellCount = 0;
    }
    size_t current = 0;
    for (; _calcCellCount < count; ++_calcCellCount)
    {
        auto columns = [&] { return ColumnCountByRow[std::min(current, ColumnCountByRow.size() - 1)]; };
        while (current < _rows.size() && _rows[current].CellsInRow >= columns())
            ++current;
        while (_rows.size() <= current)
            GetNewSlotGridRowBelow();
        ++_rows[current].CellsInRow;
    }
}

void IsometricSlotGridCalculator::Describe(TypeBuilder<IsometricSlotGridCalculator>& type)
{
    type.Base<ManualSlotGridCalculator>().Field("angle", &IsometricSlotGridCalculator::IsometryAngleDeg);
}

glm::vec2 IsometricSlotGridCalculator::TransformCellPos(glm::vec2 position)
{
    const float angle = glm::radians(IsometryAngleDeg);
    const glm::vec2 right(std::cos(angle), -std::sin(angle)), up(std::cos(angle), std::sin(angle));
    return position.x * right + position.y * up;
}

void ThreeRowsSlotGridCalculator::Describe(TypeBuilder<ThreeRowsSlotGridCalculator>& type)
{
    type.Base<ASlotGridCalculator>()
        .Field("bendCenter", &ThreeRowsSlotGridCalculator::BendCenter)
        .Field("bendEdge", &ThreeRowsSlotGridCalculator::BendEdge)
        .Field("frontRowOffset", &ThreeRowsSlotGridCalculator::FrontRowOffset);
}

void ThreeRowsSlotGridCalculator::SetCellCount(int count)
{
    _rows.clear();
    if (count <= 0)
        return;
    GetNewSlotGridRowBelow(std::min(2, count));
    if (count > 2)
        GetNewSlotGridRowBelow(std::min(2, count - 2));
    if (count > 4)
        GetNewSlotGridRowAbove(1);
    int threshold = 1;
    for (int remaining = count - 5; remaining > 0;)
    {
        SlotGridRow* found = nullptr;
        for (int row : {1, 2, 0}) // middle, bottom, top
            if (!found && _rows[size_t(row)].CellsInRow <= threshold)
                found = &_rows[size_t(row)];
        if (!found)
        {
            ++threshold;
            continue;
        }
        ++found->CellsInRow;
        --remaining;
    }
}

float ThreeRowsSlotGridCalculator::GetCellYPos(float rowY, float cellX, int rowPosition, float maxRowWidth,
                                               int cellCountInLongestRow)
{
    if (cellCountInLongestRow < 4)
        return rowY;
    const float t = std::abs(cellX) / (maxRowWidth / 2);
    const float bend = BendCenter + (BendEdge - BendCenter) * std::clamp(t * t, 0.f, 1.f);
    return rowY + bend + (rowPosition > 1 ? FrontRowOffset : 0);
}

void HexSlotGridCalculator::SetCellCount(int count)
{
    _rows.clear();
    int remaining = count;
    if (remaining > 8)
    {
        for (bool hasMoreRows = true; hasMoreRows; remaining -= 5)
        {
            hasMoreRows = remaining > 9;
            GetNewSlotGridRowBelow(2);
            GetNewSlotGridRowBelow(3);
        }
        if (remaining == 1 || remaining == 4)
            GetNewSlotGridRowAbove(1);
        if (remaining == 3)
            GetNewSlotGridRowAbove(3);
        if (remaining == 2 || remaining == 4)
            GetNewSlotGridRowBelow(2);
        if (remaining == 4)
            GetNewSlotGridRowBelow(1);
        return;
    }
    for (; remaining > 2; remaining -= 3)
    {
        GetNewSlotGridRowBelow(1);
        GetNewSlotGridRowBelow(2);
    }
    if (remaining == 2)
        GetNewSlotGridRowAbove(2);
    else if (remaining == 1)
        GetNewSlotGridRowBelow(1);
}

void NewUXSlotGridCalculator::SetCellCount(int count)
{
    _rows.clear();
    int remaining = count;
    const auto take = [&](int maxCells) {
        const int cells = std::min(remaining, maxCells);
        remaining -= cells;
        return cells;
    };
    const auto addBelow = [&](int maxCells) {
        if (remaining > 0)
            GetNewSlotGridRowBelow(take(maxCells));
    };
    const auto addAbove = [&](int maxCells) {
        if (remaining > 0)
            GetNewSlotGridRowAbove(take(maxCells));
    };
    addBelow(3);
    if (count < 8)
        addAbove(2);
    else if (count <= 10)
    {
        addBelow(2);
        addBelow(3);
    }
    else
    {
        addBelow(4);
        addBelow(3);
        addBelow(4);
    }
    addBelow(remaining);
}

} // namespace game
