#pragma once

#include "game/board/hands/AHandController.h"

namespace game
{

class HandPointerEventData;
class SlotDragEvents;

// A hand that does what it shows: it touches the board as a finger would, so the board's rules hold. Between
// two moves it stays visible and glides on.
class AutoHandController : public AHandController
{
public:
    static void Describe(TypeBuilder<AutoHandController>& type);

    bool SuppressButtonSwitching = true; // the screen stays as it is while the hand drags

    void CancelRunningSequence() override;
    void FadeOutImmediately() override;
    void ExecuteTapGuide(HandTarget target, int loops, Action<> onFinished, float delay = 0) override;
    void ExecuteDragGuide(HandTarget from, HandTarget to, int loops, Action<> onFinished) override;

protected:
    Tween SingleTap(Ref<SceneObject> target) override;
    Tween MoveToTargetPos(glm::vec3 position) override;

private:
    void AppendMoveTo(const Tween& guide, glm::vec3 position);
    Ref<HandPointerEventData> PointerAtHand() const; // null without a camera
    bool MoveToHand(HandPointerEventData& pointer) const;
    void BeginDrag(SceneObject* target);
    void Drag();
    void EndDrag(bool isCompleted);
    void Tap(SceneObject* target);

    Ref<SlotDragEvents> _targetSlot;    // the slot that it drags
    Ref<HandPointerEventData> _gesture; // the pointer that it drags with
};

} // namespace game
