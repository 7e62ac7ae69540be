#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/board/slots/SlotManager.h"
#include "game/track/effects/CoinEmitter.h"

namespace game
{

class SmoothDamper;

// Shows the dragged item, held where a finger would take it. It glides from its slot to the finger and then
// follows it.
class DragCursor : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<DragCursor>& type);

    glm::vec3 CursorPosition() const; // in the world

    void OnCreate() override;
    void OnDestroy() override;
    void OnShow() override;
    void OnHide() override;

private:
    void OnDragStart(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);
    void Reposition();
    void Clear();

    Ref<Image> _image;
    Ref<SmoothDamper> _stretchComponent;     // lets the image lag behind; may be none
    float _dragSpriteSizeMultiplier = 1.15f; // with remote "use_dragged_obj_scale_multiplier"
    Ref<ABaseSlotController> _currentlyDraggedSlot;
    glm::vec2 _currentOffset{0.f};   // from the finger, in pixels
    glm::vec2 _pointerPosition{0.f}; // the last one
    Tween _activeCenteringTween;
};

// Swaps parts of the screen while an item is dragged.
class SwitchDuringDrag : public Component
{
public:
    static void Describe(TypeBuilder<SwitchDuringDrag>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    using Groups = std::vector<Ref<CanvasGroup>>;

    void OnPreDragStart();
    void OnPreDragEnd();
    void SwitchBack();
    void SetInteractable(bool dragging);
    void Fade(bool dragging);

    Groups _showWhenNotDragging, _showWhenDragging;
    float _hideDelay = 0.5f; // seconds after the last drag
    bool _isDraggingVisualStateActive = false;
    RoutineHandle _hideDelayRoutine;
};

// Sells what is dropped on it, and shows what it pays.
class TrashBin : public CoinEmitter
{
public:
    static void Describe(TypeBuilder<TrashBin>& type);

    void OnShow() override;
    void OnHide() override;

protected:
    virtual void OnDragStart(ABaseSlotController& slot, PointerRecord& pointer);

private:
    void OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);

    void SetHovered(bool hovered);

    Ref<Image> _mainGraphic; // may be none, like all here
    Ref<Sprite> _closedSprite, _openedSprite;
    Ref<SceneObject> _highlight;
    Ref<Animator> _animator;
    bool _isHovered = false;
};

// A bin that stands in the grid, after the slots of its board.
class TrashBinSlot : public TrashBin, public ISpecialSlot
{
public:
    static void Describe(TypeBuilder<TrashBinSlot>& type);

    SceneObject& SlotObject() override { return Owner(); }
    int Priority() const override { return -50; }
    bool IsAfterPadding() const override { return true; }
    void SetVisible(bool visible) override;
    Tween FadeVisible(bool visible) override;

    void OnCreate() override;
    void OnDestroy() override;
    void OnShow() override;
    void OnHide() override;

protected:
    void OnDragStart(ABaseSlotController&, PointerRecord&) override {} // it is always there

private:
    void Register();
    void Unregister();

    Ref<CanvasGroup> _canvasGroup;
    Ref<SlotManager> _ownerSlotManager; // above it
    bool _isRegistered = false;
};

} // namespace game
