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
    for (; board && _numSlotsAlreadyGenerated < count; ++_numSlotsAlreadyGenerated)
        cells[size_t(_numSlotsAlreadyGenerated)]->SetLocalPosition(
            {board->GetRandomizedSlotPositionInLocalSpace(), 0});
    return 0;
}

} // namespace game
