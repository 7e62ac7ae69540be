#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/board/drag/RaycastExtension.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// These sit on objects within a slot and find the slot among their parents.

// Lets a graphic be hit only where its picture is really visible.
class APreciseRaycastCatcher : public Component, public IRaycastFilter
{
public:
    static void Describe(TypeBuilder<APreciseRaycastCatcher>& type);

    bool IsRaycastLocationValid(glm::vec2 screen, const Camera* camera) const override
    {
        return _acceptsAllHits || IsOnPicture(screen, camera);
    }
    bool IsOnPicture(glm::vec2 screen, const Camera* camera) const;

protected:
    virtual bool IsActive() const = 0;
    virtual const Image* GetImage() const = 0; // null: nothing is hit

private:
    bool _acceptsAllHits = false; // the whole graphic can be hit; callers check IsOnPicture
};

// Uses the outline of the slot's content. While that content is being dragged, the slot lets pointers pass.
class SlotPreciseRaycastCatcher : public APreciseRaycastCatcher
{
public:
    static void Describe(TypeBuilder<SlotPreciseRaycastCatcher>& type);

    // The point from which near misses are measured, in world space.
    glm::vec3 FocusPoint() const;

    void OnCreate() override { _slot = Owner().GetInParents<ABaseSlotController>(true); }

protected:
    bool IsActive() const override;
    const Image* GetImage() const override;

private:
    Ref<ABaseSlotController> _slot;
    Ref<SceneObject> _focusPoint; // if null, where a finger would grab the content
};

// A wider area round an occupied slot that counts as the slot, except during a drag that can't merge there.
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

// Decoration that is shown only while the slot has content.
class DisableWhenSlotEmpty : public AViewBehaviour
{
public:
    void OnCreate() override;
    // Follows the parent view, since this component disables its own object.
    void OnShowView(BaseParentViewBehaviour* parentView) override;

private:
    void OnContentChanged(ABaseSlotController& slot);

    Ref<ABaseSlotController> _slot;
};

} // namespace game
