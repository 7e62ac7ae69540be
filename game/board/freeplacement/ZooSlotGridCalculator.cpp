#include "game/board/freeplacement/ZooSlotGridCalculator.h"

#include "game/board/freeplacement/ZooSlotManager.h"
#include "game/model/values/UnitRelativeSizeHelper.h"

namespace game
{

void ZooSlotGridCalculator::Describe(TypeBuilder<ZooSlotGridCalculator>& type)
{
    type.Base<ASlotLayoutCalculator>().Field("slotSize", &ZooSlotGridCalculator::_slotSize);
}

float ZooSlotGridCalculator::GetZooScaleAtNumSlots(int slots)
{
    return slots <= 4 ? 1 : 1.1f + 0.05f * float(slots - 5);
}

float ZooSlotGridCalculator::Recalculate(const std::vector<Ref<SceneObject>>& cells, glm::vec2, bool)
{
    const int count = int(cells.size());
    if (count != _numSlotsAlreadyGenerated)
    {
        const float zoom = GetZooScaleAtNumSlots(count);
        UnitRelativeSizeHelper::Instance().SetGlobalMultiplier(zoom);
        _cellSize = glm::vec2(_slotSize / zoom);
        SetSlotScale(GetSlotScale(cells, _cellSize));
    }
    for (const Ref<SceneObject>& cell : cells)
    {
        cell->SetAnchors(glm::vec2(0.5f), glm::vec2(0.5f));
        cell->SetSizeDelta(_cellSize);
        if (cell->ChildCount() > 0)
            cell->Child(0).SetLocalScale(SlotScale());
    }

    Ref<GameMode> mode = GameMode::Current();
    auto* board = mode ? dynamic_cast<ZooSlotManager*>(mode->SlotManager().Get()) : nullptr;
    _numSlotsAlreadyGenerated = std::min(_numSlotsAlreadyGenerated, count); // one may have been taken away
    if (board)
        PlaceNewSlots(cells, *board);
    return 0;
}

// Many slots may be new at once. Each counts as an animal until all are placed, so that they spread out.
void ZooSlotGridCalculator::PlaceNewSlots(const std::vector<Ref<SceneObject>>& cells, ZooSlotManager& board)
{
    std::vector<KDTreeCell*> taken;
    const auto addToPopulation = [&board](KDTreeCell& cell, int change) {
        cell.SetPopulation(cell.Population() + change);
        board.KDTree().SetPopulationDirty();
    };
    for (; _numSlotsAlreadyGenerated < int(cells.size()); ++_numSlotsAlreadyGenerated)
    {
        const glm::vec2 position = board.GetRandomizedSlotPositionInLocalSpace();
        cells[size_t(_numSlotsAlreadyGenerated)]->SetLocalPosition({position, 0});
        taken.push_back(&board.GetCellByPoint(position));
        addToPopulation(*taken.back(), 1);
    }
    for (KDTreeCell* cell : taken)
        addToPopulation(*cell, -1);
}

} // namespace game
