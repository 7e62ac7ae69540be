#pragma once

#include "game/board/items/SlotUnitController.h"

namespace game
{

// Sparkles on the best unit that the player has so far, from the second level on.
class BestUnitShine : public Component
{
public:
    static void Describe(TypeBuilder<BestUnitShine>& type);

    void OnEnable() override;

private:
    void Refresh();

    Ref<SlotUnitController> _unit;
    Ref<SceneObject> _sparkles;
};

} // namespace game
