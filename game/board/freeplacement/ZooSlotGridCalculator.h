#pragma once

#include "game/board/layout/SlotLayoutCalculators.h"

namespace game
{

class ZooSlotManager;

// For boards without a grid: new slots get a free place and keep it; the more there are, the smaller they all
// become.
class ZooSlotGridCalculator : public ASlotLayoutCalculator
{
public:
    static void Describe(TypeBuilder<ZooSlotGridCalculator>& type);

    static float GetZooScaleAtNumSlots(int slots);

    void Initialize() override { _numSlotsAlreadyGenerated = 0; }
    float Recalculate(const std::vector<Ref<SceneObject>>& cells, glm::vec2 gridSize, bool animate) override;

private:
    void PlaceNewSlots(const std::vector<Ref<SceneObject>>& cells, ZooSlotManager& board);

    float _slotSize = 208; // while there are only a few
    glm::vec2 _cellSize{0.f};
    int _numSlotsAlreadyGenerated = 0; // slots that already have a place
};

} // namespace game
