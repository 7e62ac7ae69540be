#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/board/layout/SlotLayoutCalculators.h"

using namespace game;
using testing::ElementsAre;
using testing::ElementsAreArray;

TEST(SlotGrid, EachVariantFillsItsRowsAsExpected)
{
    struct Case
    {
        Ref<ASlotGridCalculator> Grid;
        int Cells;
        std::vector<int> Rows;
    };
    const Case cases[] = {
        {Make<StandardSlotGridCalculator>(), 11, {3, 2, 2, 2, 2}},
        {Make<ManualSlotGridCalculator>(), 12, {2, 3, 3, 2, 2}},
        {Make<ThreeRowsSlotGridCalculator>(), 4, {2, 2}},
        {Make<ThreeRowsSlotGridCalculator>(), 8, {2, 3, 3}},
        {Make<HexSlotGridCalculator>(), 5, {2, 1, 2}},
        {Make<HexSlotGridCalculator>(), 8, {2, 1, 2, 1, 2}},
        {Make<HexSlotGridCalculator>(), 9, {1, 2, 3, 2, 1}},
        {Make<HexSlotGridCalculator>(), 11, {1, 2, 3, 2, 3}},
        {Make<HexSlotGridCalculator>(), 14, {1, 2, 3, 2, 3, 2, 1}},
        {Make<NewUXSlotGridCalculator>(), 5, {2, 3}},
        {Make<NewUXSlotGridCalculator>(), 9, {3, 2, 3, 1}},
        {Make<NewUXSlotGridCalculator>(), 14, {3, 4, 3, 4}},
        {Make<NewUXSlotGridCalculator>(), 16, {3, 4, 3, 4, 2}},
    };
    for (const Case& c : cases)
        EXPECT_THAT(c.Grid->RowsFor(c.Cells), ElementsAreArray(c.Rows))
            << c.Grid->GetType().Name() << " with " << c.Cells;
}

struct SlotLayoutTest : TestWorld
{
};

TEST_F(SlotLayoutTest, OldCellsMoveWhileTheNewOneAppearsInPlace)
{
    auto grid = Make<StandardSlotGridCalculator>();
    SceneObject& board = SceneObject::New("board", nullptr, true);
    std::vector<Ref<SceneObject>> cells;
    auto add = [&] { cells.push_back(&SceneObject::New("cell", &board, true)); };
    for (int i = 0; i < 3; ++i)
        add();
    EXPECT_EQ(grid->Recalculate(cells, {600, 600}, false), 0);
    add();
    add(); // three rows now: the first four move
    EXPECT_FLOAT_EQ(grid->Recalculate(cells, {600, 600}, true), 0.05f * 3 + 1);
    EXPECT_EQ(cells.back()->AnchoredPosition().y, -200);
}
