#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/board/drag/RaycastExtension.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// These stand on objects of a slot and find it above them.

// Lets a graphic be hit only where a picture is really seen.
class APreciseRaycastCatcher : public Component, public IRaycastFilter
{
public:
    static void Describe(TypeBuilder<APreciseRaycastCatcher>& type);

    bool IsRaycastLocationValid(glm::vec2 screen, const Camera* camera) const override
    {
        return _onlyAnswers || IsOnPicture(screen, camera);
    }
    bool IsOnPicture(glm::vec2 screen, const Camera* camera) const;

protected:
    virtual bool IsActive() const = 0;
    virtual const Image* GetImage() const = 0; // none: nothing is hit

private:
    bool _onlyAnswers = false; // whoever asks decides; the whole graphic can be hit
};

// The outline of what stands in a slot. The slot whose own item is being dragged lets pointers pass.
class SlotPreciseRaycastCatcher : public APreciseRaycastCatcher
{
public:
    static void Describe(TypeBuilder<SlotPreciseRaycastCatcher>& type);

    // Where touches aim that just miss it, in the world.
    glm::vec3 FocusPoint() const;

    void OnCreate() override { _slot = Owner().GetInParents<ABaseSlotController>(true); }

protected:
    bool IsActive() const override;
    const Image* GetImage() const override;

private:
    Ref<ABaseSlotController> _slot;
    Ref<SceneObject> _focusPoint; // none: where a finger takes hold of the content
};

// A wider area round a slot that counts as the slot, while a drop there could merge.
class SlotRaycastExtender : public RaycastExtension
{
public:
    static void Describe(TypeBuilder<SlotRaycastExtender>& type);

    void OnCreate() override;
    void OnEnable() override;

private:
    void OnContentChanged(ABaseSlotController& slot);
    void Refresh();

    Ref<ABaseSlotController> _parentSlot;
    Ref<CanvasGroup> _canvasGroup;
};

// Decoration that is only there while something stands in the slot.
class DisableWhenSlotEmpty : public AViewBehaviour
{
public:
    void OnCreate() override;
    // The parent's verdict counts, as its own object is what it switches off.
    void OnShowView(BaseParentViewBehaviour* parentView) override;

private:
    void OnContentChanged(ABaseSlotController& slot);

    Ref<ABaseSlotController> _slot;
};

} // namespace game
