#pragma once

#include "engine/core/Component.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "game/Framework.h"

namespace game
{

class ABaseSlotController;

// Swaps parts of the screen while an item is dragged.
class SwitchDuringDrag : public Component
{
public:
    static void Describe(TypeBuilder<SwitchDuringDrag>& type);

    void OnEnable() override;

protected:
    virtual void OnPreDragStart(ABaseSlotController& slot, PointerRecord& pointer);
    virtual void OnPreDragEnd(ABaseSlotController& slot, PointerRecord& pointer);
    void SwitchBack();

private:
    using Groups = std::vector<Ref<CanvasGroup>>;

    void SetInteractable(bool dragging);
    void Fade(bool dragging);

    Groups _showWhenNotDragging, _showWhenDragging;
    float _hideDelay = 0.5f;      // seconds after the last drag
    float _hideDelayAfterTap = 0; // the same after a mere tap, which leaves no time to read a text
    bool _isDraggingVisualStateActive = false;
    RoutineHandle _hideDelayRoutine;
};

} // namespace game
