#include <set>

#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/board/freeplacement/KDTree.h"
#include "game/board/freeplacement/Kernel2D.h"
#include "game/board/freeplacement/ZooKDTreeExtensions.h"

namespace game
{
namespace
{

using CellIndex = std::pair<int, int>;

struct KDTreeTest : TestWorld
{
    // All cells that repeated searches find.
    std::set<CellIndex> FreeCells(std::optional<glm::vec2> start = {})
    {
        Tree.UpdatePopulationDensities();
        std::set<CellIndex> cells;
        for (int i = 0; i < 2000; ++i)
        {
            const KDTreeCell& cell = ZooKDTreeExtensions::FindFreeSpace(Tree, start);
            cells.insert({cell.X, cell.Y});
        }
        return cells;
    }

    KDTree Tree{{-400, -800, 800, 1600}, 6}; // cells of 100 x 200
};

} // namespace

TEST_F(KDTreeTest, PointsMapToTheirCellOrTheNearestOne)
{
    const std::pair<glm::vec2, CellIndex> cases[] = {{{-399, -799}, {0, 0}},
                                                     {{399, 799}, {7, 7}},
                                                     {{10, -10}, {4, 3}},
                                                     {{0, 0}, {3, 3}}, // on a border: left and below
                                                     {{9999, -9999}, {7, 0}}};
    for (const auto& [point, expected] : cases)
    {
        const KDTreeCell& cell = Tree.GetCellByPoint(point);
        EXPECT_EQ(CellIndex(cell.X, cell.Y), expected) << point.x << ", " << point.y;
        EXPECT_EQ(&Tree.Cell(cell.X, cell.Y), &cell);
    }
    EXPECT_EQ(Tree.Cell(7, 0).Bounds, Rect(300, -800, 100, 200));
}

TEST_F(KDTreeTest, AnimalsAlsoRaiseTheDensityOfNearbyCells)
{
    KDTreeCell& home = Tree.Cell(3, 3);
    home.SetPopulation(1);
    Tree.UpdatePopulationDensities();
    EXPECT_FLOAT_EQ(home.CachedPopulationDensity(), 20 / 64.f * 20 / 64.f);
    EXPECT_LT(Tree.Cell(4, 3).CachedPopulationDensity(), home.CachedPopulationDensity());
    EXPECT_EQ(Tree.Population(), 1);
    EXPECT_NEAR(Tree.CachedPopulationDensity(), 1, 1e-5);

    home.SetPopulation(0);
    Tree.UpdatePopulationDensities();
    EXPECT_EQ(Tree.Population(), 0);
    EXPECT_NEAR(Tree.CachedPopulationDensity(), 0, 1e-5);
}

TEST_F(KDTreeTest, FindsFreeCellsAnywhereOrNearAPoint)
{
    EXPECT_EQ(FreeCells().size(), 64u);
    EXPECT_THAT(FreeCells(glm::vec2(-399, -799)),
                testing::UnorderedElementsAre(CellIndex(0, 2), CellIndex(2, 0)));

    Tree.Cell(0, 2).SetPopulation(5);
    EXPECT_THAT(FreeCells(glm::vec2(-399, -799)), testing::ElementsAre(CellIndex(2, 0)));
    EXPECT_THAT(FreeCells(), testing::Not(testing::Contains(CellIndex(0, 2))));
}

TEST(Kernel2D, MustBeSquareWithAnOddSize)
{
    using Weights = std::vector<std::vector<float>>;
    EXPECT_THROW(Kernel2D(Weights(4, std::vector<float>(4))), ArgumentError);
    EXPECT_THROW(Kernel2D(Weights(3, std::vector<float>(5))), ArgumentError);
    EXPECT_THROW(Kernel2D(Weights(0)), ArgumentError);
}

} // namespace game
