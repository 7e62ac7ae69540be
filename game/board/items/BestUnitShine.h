#pragma once

#include "game/board/items/SlotUnitController.h"
#include "game/model/events/UnitEvents.h"

namespace game
{

// Sparkles on the best unit that the player has so far, from the second level on.
class BestUnitShine : public Component
{
public:
    static void Describe(TypeBuilder<BestUnitShine>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    void OnNewUnitDiscovered(const EventNewUnitLevelDiscovered&) { Refresh(); }
    void Refresh();

    Ref<SlotUnitController> _unit;
    Ref<SceneObject> _sparkles;
};

} // namespace game
