#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

class SmoothDamper;

// Shows the dragged item, held where a finger would grab it. It glides from its slot to the finger and then
// follows it.
class DragCursor : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<DragCursor>& type);

    glm::vec3 CursorPosition() const; // in world space

    void OnCreate() override;
    void OnShow() override;
    void OnHide() override;

private:
    void OnDragStart(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);
    void Reposition();
    void Clear();

    Ref<Image> _image;
    Ref<SmoothDamper> _stretchComponent;     // lets the image lag behind; may be null
    float _dragSpriteSizeMultiplier = 1.15f; // if remote "use_dragged_obj_scale_multiplier" is on
    Ref<ABaseSlotController> _currentlyDraggedSlot;
    glm::vec2 _currentOffset{0.f};   // from the finger, in pixels
    glm::vec2 _pointerPosition{0.f}; // the latest one
    Tween _activeCenteringTween;
};

} // namespace game
