#pragma once

#include "engine/core/SceneObject.h"
#include "game/board/drag/SwitchDuringDrag.h"

namespace game
{

// While a unit is dragged, says what the road would do with it, or that the road is full. If neither applies,
// the screen stays as it is.
class DragHint : public SwitchDuringDrag
{
public:
    static void Describe(TypeBuilder<DragHint>& type);

    void OnEnable() override;

protected:
    void OnPreDragStart(ABaseSlotController& slot, PointerRecord& pointer) override;
    void OnPreDragEnd(ABaseSlotController& slot, PointerRecord& pointer) override;

private:
    void OnContentChanged(ABaseSlotController& slot);
    SceneObject* GetHintFor(const ABaseSlotController& slot) const;

    Ref<SceneObject> _roomHint, _fullHint;
    Ref<PointerRecord> _pointer; // set from press to release
};

} // namespace game
