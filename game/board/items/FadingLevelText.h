#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// Shows a unit's level for a moment, when it is new and when it is put down. One label shows at a time.
class FadingLevelText : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<FadingLevelText>& type);

    static Signal<FadingLevelText&>& SignalOnLevelShowTriggered();

    void PlayFadeSequence();
    void FadeOutImmediately();

    void OnCreate() override;
    void OnStart() override { PlayFadeSequence(); }

private:
    void OnAnyLabelShown(FadingLevelText& label);
    void OnSlotPressed(ABaseSlotController& slot, PointerRecord& pointer);
    void OnSlotReleased();
    Tween FadeAlpha(float alpha, float seconds);

    Ref<CanvasGroup> _canvasGroup;
    Ref<SlotUnitController> _parentSlotContent;
    bool _isHeld = false;                                                  // the player holds its unit
    float _holdDuration = 2, _fadeInDuration = 0.1f, _fadeOutDuration = 1; // seconds
};

} // namespace game
