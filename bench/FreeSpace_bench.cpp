// Finding room for one more animal among a hundred, after one of them has moved: at most 20 us. The baseline
// takes the best of ten random points, comparing each with all others.
#include <benchmark/benchmark.h>
#include <glm/geometric.hpp>

#include "engine/core/Runtime.h"
#include "framework/core/random/RandomHelper.h"
#include "game/board/freeplacement/ZooKDTreeExtensions.h"

using namespace game;

namespace
{

const Rect Meadow(-325, -415, 650, 830);
constexpr int Animals = 100;

struct BoardWorld
{
    BoardWorld()
    {
        engine::Runtime::Options options;
        options.DataFolder = "/tmp/merger-bench";
        engine::Runtime::Start(std::move(options));
        for (int i = 0; i < Animals; ++i)
            Positions.push_back(ZooKDTreeExtensions::GetRandomPositionInsideRect(Meadow));
    }
    ~BoardWorld() { engine::Runtime::Kill(); }

    std::vector<glm::vec2> Positions;
};

} // namespace

static void FarthestOfTenRandomPlaces(benchmark::State& state)
{
    BoardWorld world;
    for (auto _ : state)
    {
        glm::vec2 best(0);
        float farthest = -1;
        for (int i = 0; i < 10; ++i)
        {
            const glm::vec2 position = ZooKDTreeExtensions::GetRandomPositionInsideRect(Meadow);
            float nearest = 1e9f;
            for (glm::vec2 other : world.Positions)
                nearest = std::min(nearest, glm::distance(position, other));
            if (nearest > farthest)
                best = position;
            farthest = std::max(farthest, nearest);
        }
        benchmark::DoNotOptimize(best);
    }
}
BENCHMARK(FarthestOfTenRandomPlaces);

static void FreeSpaceInTheTree(benchmark::State& state)
{
    BoardWorld world;
    KDTree tree(Meadow, 6);
    std::vector<KDTreeCell*> homes;
    for (glm::vec2 position : world.Positions)
    {
        homes.push_back(&tree.GetCellByPoint(position));
        homes.back()->SetPopulation(homes.back()->Population() + 1);
    }
    size_t next = 0;
    for (auto _ : state)
    {
        KDTreeCell*& home = homes[next++ % homes.size()];
        home->SetPopulation(home->Population() - 1);
        tree.UpdatePopulationDensities();
        home = &ZooKDTreeExtensions::FindFreeSpace(tree, home->Bounds.Center());
        home->SetPopulation(home->Population() + 1);
    }
}
BENCHMARK(FreeSpaceInTheTree);
