#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/board/hands/HelpHandController.h"

namespace game
{

class TutorialPointerEventData;

// Lies over what a tutorial asks to drag, passes the player's drag on to it, and judges where it ends. A drag
// that misses the target counts as given up where it began, so nothing else can happen by it. Where both ends
// are equal, either may be dragged onto the other.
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
    virtual bool AreEndsEqual() const { return false; }
    virtual bool IsTargetRoad() const { return false; }
    virtual bool IsDragOverTarget(const PointerRecord& pointer) const;
    virtual bool IsTarget(const SceneObject& touched) const { return touched.IsChildOf(*_dragTarget); }

    Ref<SceneObject> _dragSubject, _dragTarget;

private:
    void Release(const PointerRecord& pointer, bool isOverTarget);

    Ref<Image> _raycastBlocker; // above the target; may be none
    Ref<SceneObject> _otherEnd; // lies over the target where that can be dragged, too; may be none
    bool _isReversed = false;   // the drag under way began there
    Ref<TutorialPointerEventData> _gesture; // what the subject is told of
};

// A drag towards the right slot will do, as on the board itself; and where the road is the target, any side
// of it.
class MergerTutorialDragHelper : public TutorialDragHelper
{
protected:
    bool AreEndsEqual() const override;
    bool IsTargetRoad() const override;
    bool IsDragOverTarget(const PointerRecord& pointer) const override;
    bool IsTarget(const SceneObject& touched) const override;
};

} // namespace game
