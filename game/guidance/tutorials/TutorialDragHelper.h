#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/board/hands/HelpHandController.h"

namespace game
{

class TutorialPointerEventData;

// Lies over the object that a tutorial asks the player to drag, passes the drag on to it and checks where it
// ends. A drag that misses the target is released where it began, so that it has no other effect. If both
// ends are equal, either may be dragged onto the other.
class TutorialDragHelper : public Component,
                           public IHasDragSubject,
                           public IPointerDownHandler,
                           public IDragHandler,
                           public IPointerUpHandler
{
public:
    static void Describe(TypeBuilder<TutorialDragHelper>& type);

    Signal<> OnDragStart, OnDragSuccess, OnDragFailed;

    void AssignDragSubject(SceneObject* subject, SceneObject* target);
    SceneObject* DragSubject() const override { return _dragSubject; }
    const SceneObject* DragTarget() const { return _dragTarget; }

    void OnPointerDown(PointerRecord& pointer) override;
    void OnDrag(PointerRecord& pointer) override;
    void OnPointerUp(PointerRecord& pointer) override;
    void OnDisable() override;

protected:
    virtual bool CanDragBothWays() const { return false; }
    virtual bool IsTargetRoad() const { return false; }
    virtual bool IsDragOverTarget(const PointerRecord& pointer) const;
    virtual bool IsTarget(const SceneObject& touched) const { return touched.IsChildOf(*_dragTarget); }

    Ref<SceneObject> _dragSubject, _dragTarget;

private:
    void Release(const PointerRecord& pointer, bool isOverTarget);

    Ref<Image> _raycastBlocker;             // above the target; may be null
    Ref<SceneObject> _otherEnd;             // lies over the target if that can be dragged, too; may be null
    bool _isReversed = false;               // the current drag began there
    Ref<TutorialPointerEventData> _gesture; // passed on to the subject
};

// Accepts a drag towards the right slot, as the board does, and any side of the road if that is the target.
class MergerTutorialDragHelper : public TutorialDragHelper
{
protected:
    bool CanDragBothWays() const override;
    bool IsTargetRoad() const override;
    bool IsDragOverTarget(const PointerRecord& pointer) const override;
    bool IsTarget(const SceneObject& touched) const override;
};

} // namespace game
