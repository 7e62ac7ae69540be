#include "game/board/freeplacement/KDTree.h"

#include <algorithm>

namespace game
{
namespace
{

// Spreads each animal over its neighbours, first along one axis, then along the other.
constexpr std::array BlurKernel{0.015625f, 0.09375f, 0.234375f, 0.3125f, 0.234375f, 0.09375f, 0.015625f};
constexpr int BlurRadius = int(BlurKernel.size()) / 2;

// The blurred value at `middle` of a line of cells. Beyond the edge, the outermost cell is repeated.
template <class Line>
float Blurred(int middle, int length, Line valueAt)
{
    float sum = 0;
    for (int k = 0; k < int(BlurKernel.size()); ++k)
        sum += BlurKernel[size_t(k)] * valueAt(std::clamp(middle - BlurRadius + k, 0, length - 1));
    return sum;
}

} // namespace

void KDTree::Construct(const Rect& area, int depth)
{
    _depth = depth;
    _population = 0;
    _density = 0;
    _isPopulationDirty = false;
    const int rows = 1 << (depth / 2), columns = 1 << ((depth + 1) / 2);
    _cells.assign(size_t(columns), std::vector<KDTreeCell*>(size_t(rows)));
    _blurredColumns.assign(size_t(columns) * size_t(rows), 0);
    _root = Build(*this, area, 0, {{0, 0}, {columns - 1, rows - 1}});
}

std::unique_ptr<IKDTreeNode> KDTree::Build(IKDTreeNode& parent, const Rect& area, int level,
                                           const CoordRange& range)
{
    if (level == _depth)
    {
        auto cell = std::make_unique<KDTreeCell>(parent, area, range.Min);
        _cells[size_t(cell->X)][size_t(cell->Y)] = cell.get();
        return cell;
    }
    auto node = std::make_unique<KDTreeInnerNode>(parent, _depth - level);
    const bool vertical = level % 2 == 0;
    const glm::vec2 middle = area.Center();
    const int first = range.Min.GetCoordinate(vertical), last = range.Max.GetCoordinate(vertical);
    const int split = first + (last - first + 1) / 2;
    const glm::vec2 endOfFirst =
        vertical ? glm::vec2(area.Max().x, middle.y) : glm::vec2(middle.x, area.Max().y);
    const glm::vec2 startOfSecond =
        vertical ? glm::vec2(area.Min.x, middle.y) : glm::vec2(middle.x, area.Min.y);

    node->IsVerticalSplit = vertical;
    node->SplitValue = vertical ? middle.y : middle.x;
    node->FirstChild = Build(*node, Rect::Between(area.Min, endOfFirst), level + 1,
                             {range.Min, range.Max.WithCoordinate(vertical, split - 1)});
    node->SecondChild = Build(*node, Rect::Between(startOfSecond, area.Max()), level + 1,
                              {range.Min.WithCoordinate(vertical, split), range.Max});
    return node;
}

void KDTree::UpdatePopulationDensities()
{
    const int columns = NumCols(), rows = NumRows();
    const auto blurredColumn = [&](int x, int y) -> float& { return _blurredColumns[size_t(x * rows + y)]; };
    for (int x = 0; x < columns; ++x)
        for (int y = 0; y < rows; ++y)
            blurredColumn(x, y) = Blurred(y, rows, [&](int row) { return float(Cell(x, row).Population()); });
    for (int x = 0; x < columns; ++x)
        for (int y = 0; y < rows; ++y)
            Cell(x, y).SetCachedPopulationDensity(
                Blurred(x, columns, [&](int column) { return blurredColumn(column, y); }));
    _isPopulationDirty = false;
}

} // namespace game
