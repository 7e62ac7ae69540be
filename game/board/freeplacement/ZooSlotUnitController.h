#pragma once

#include "game/board/freeplacement/ZooUnitView.h"
#include "game/board/items/IFlippableSlotContent.h"
#include "game/board/items/SlotUnitControllerAlwaysEarning.h"

namespace game
{

// An animal in its slot. It walks, faces the way it goes, and is sized relative to the other animals.
class ZooSlotUnitController : public SlotUnitControllerAlwaysEarning, public IFlippableSlotContent
{
public:
    static void Describe(TypeBuilder<ZooSlotUnitController>& type);

    bool IsFlipped() const override { return _isFlipped; }
    void SetLookDirection(bool right) override;
    void SetWalkingAnimState(bool walking);
    void PlayStepAnim();

    float GetScale() const override { return _currentSkin ? _currentSkin->GetAdjustedScale() : 1; }
    const Image* ColliderImage() const override { return _view->ColliderImage(); }

protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
    void OnFinishReached(CurrencyAmount earnings) override;
    Color GetEarningFillColor() const override { return _effectsColor; }
    Color GetEarningFillHighlightColor() const override { return _effectsColor; }

private:
    void ResetLookDirection() { Flip(false); }
    void Flip(bool flipped);
    void UpdateScaleImmediately();
    void UpdateScaleAnimated();

    Ref<ZooUnitView> _view;
    Ref<Animator> _animator;
    Ref<SceneObject> _flippingTransform; // mirrored to look left or right
    Ref<SceneObject> _levelTextPivot;    // grows with the animal; the text in it doesn't
    Ref<SceneObject> _levelText;
    Ref<SceneObject> _ghost;
    Ref<const ZooUnitSkinDefinition> _currentSkin;
    std::string _animatorTriggerOnEarned;
    Color _effectsColor;
    bool _isFlipped = false;
};

} // namespace game
