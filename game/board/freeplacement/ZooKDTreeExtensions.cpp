#include "game/board/freeplacement/ZooKDTreeExtensions.h"

#include "framework/core/random/RandomHelper.h"
#include "game/board/freeplacement/Kernel2D.h"

namespace game
{
namespace
{

constexpr float EmptyCellScore = 1000;

// A walk of two cells along a row or column scores best. The start itself is ruled out.
const Kernel2D& ProximityWeightsKernel()
{
    static const Kernel2D Kernel(
        {{1, 4, 10, 4, 1}, {4, 9, 7, 9, 4}, {10, 7, 0, 7, 10}, {4, 9, 7, 9, 4}, {1, 4, 10, 4, 1}});
    return Kernel;
}

} // namespace

KDTreeCell& ZooKDTreeExtensions::FindFreeSpace(KDTree& tree, std::optional<glm::vec2> start)
{
    const KDTreeCell* origin = start ? &tree.GetCellByPoint(*start) : nullptr;
    std::vector<KDTreeCell*> best;
    best.reserve(size_t(tree.NumCols() * tree.NumRows()));
    float bestScore = 0;
    for (const std::vector<KDTreeCell*>& column : tree.Cells())
        for (KDTreeCell* cell : column)
        {
            const float weight =
                origin ? ProximityWeightsKernel().GetWeight(cell->X - origin->X, cell->Y - origin->Y) : 1;
            const float score = weight * (EmptyCellScore - cell->CachedPopulationDensity());
            if (weight <= 0 || score < bestScore)
                continue;
            if (score > bestScore)
                best.clear();
            bestScore = score;
            best.push_back(cell);
        }
    return best.empty() ? *RandomHelper::RandomItem(RandomHelper::RandomItem(tree.Cells()))
                        : *RandomHelper::RandomItem(best);
}

glm::vec2 ZooKDTreeExtensions::GetRandomPositionInsideRect(const Rect& rect)
{
    IRandom& random = RandomHelper::GlobalRng();
    return {random.NextFloat(rect.Min.x, rect.Max().x), random.NextFloat(rect.Min.y, rect.Max().y)};
}

} // namespace game
