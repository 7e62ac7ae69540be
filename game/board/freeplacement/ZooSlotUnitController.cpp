#include "game/board/freeplacement/ZooSlotUnitController.h"

#include "engine/motion/ObjectTweens.h"
#include "framework/core/random/RandomHelper.h"
#include "game/model/values/UnitRelativeSizeHelper.h"

namespace game
{

void ZooSlotUnitController::Describe(TypeBuilder<ZooSlotUnitController>& type)
{
    using Self = ZooSlotUnitController;
    type.Base<SlotUnitControllerAlwaysEarning>()
        .Field("view", &Self::_view)
        .Field("walkAnimator", &Self::_animator)
        .Field("flipped", &Self::_flippingTransform)
        .Field("ghost", &Self::_ghost)
        .Field("levelPivot", &Self::_levelTextPivot)
        .Field("steadyLevel", &Self::_levelText)
        .Field("earnedTrigger", &Self::_animatorTriggerOnEarned)
        .Field("effects", &Self::_effectsColor);
}

void ZooSlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    SlotUnitControllerAlwaysEarning::ApplySkin(skin);
    _currentSkin = dynamic_cast<const ZooUnitSkinDefinition*>(&skin);
    if (_currentSkin)
    {
        _view->ApplySkin(skin, nullptr);
        ListenWhileSpawned(UnitRelativeSizeHelper::Instance().SignalOnMaxSizeChanged,
                           &ZooSlotUnitController::UpdateScaleAnimated);
        _levelText->SetLocalPosition({0, _currentSkin->LevelTextVerticalOffset, 0});
        UpdateScaleImmediately();
    }
    ResetLookDirection();
    // A random start, so that the animals don't move in step.
    _animator->Play(_animator->CurrentState(), RandomHelper::GlobalRng().NextFloat());
}

void ZooSlotUnitController::OnFinishReached(CurrencyAmount earnings)
{
    SlotUnitControllerAlwaysEarning::OnFinishReached(earnings);
    if (!_animatorTriggerOnEarned.empty())
        _animator->SetTrigger(_animatorTriggerOnEarned);
}

// ---- Walking --------------------------------------------------------------------------------------

void ZooSlotUnitController::SetWalkingAnimState(bool walking)
{
    _animator->SetBool("IsWalking", walking);
}

void ZooSlotUnitController::PlayStepAnim()
{
    _animator->SetTrigger("Step");
}

void ZooSlotUnitController::SetLookDirection(bool right)
{
    if (_currentSkin)
        Flip(!_currentSkin->IsFacingLeft != right);
}

void ZooSlotUnitController::Flip(bool flipped)
{
    _isFlipped = flipped;
    glm::vec3 scale = _flippingTransform->LocalScale();
    scale.x = std::abs(scale.x) * (flipped ? -1.f : 1.f);
    _flippingTransform->SetLocalScale(scale);
}

// ---- Size -----------------------------------------------------------------------------------------

void ZooSlotUnitController::UpdateScaleImmediately()
{
    for (SceneObject* object : {_ghost.Get(), _levelTextPivot.Get(), _levelText.Get()})
        Tween::KillOf(object);
    _ghost->SetLocalScale(GetScale());
    _levelTextPivot->SetLocalScale(GetScale());
    _levelText->SetLocalScale(1 / GetScale());
}

void ZooSlotUnitController::UpdateScaleAnimated()
{
    const float scale = GetScale();
    const auto grow = [](SceneObject& object, glm::vec3 to) {
        Tween::KillOf(&object);
        TweenScale(object, to, UnitRelativeSizeHelper::ScaleAnimDuration).Ease(Ease::InOutBack);
    };
    grow(*_ghost, {_isFlipped ? -scale : scale, scale, scale});
    grow(*_levelTextPivot, glm::vec3(scale));
    grow(*_levelText, glm::vec3(1 / scale));
}

} // namespace game
