#include "game/skins/build/UnitBuildAnimation.h"

#include "framework/core/AGame.h"
#include "framework/core/scene/ComponentExtensions.h"

namespace game
{

void AUnitBuildAnimation::Describe(TypeBuilder<AUnitBuildAnimation>& type)
{
    type.Base<Asset>().Field("paintDelay", &AUnitBuildAnimation::PaintDelay);
}

void BasicBuildAnimation::Describe(TypeBuilder<BasicBuildAnimation>& type)
{
    type.Base<AUnitBuildAnimation>()
        .Field("wait", &BasicBuildAnimation::_waitDuration)
        .Field("triggerDelay", &BasicBuildAnimation::_animatorTriggerDelay)
        .Field("trigger", &BasicBuildAnimation::_animatorTrigger);
}

void BasicBuildAnimation::InitializeForUnit(const AUnitSkinDefinition& skin, AUnitView& view,
                                            Animator* buildAnimator)
{
    view.ApplySkin(skin, nullptr);
    const int opening = ++_opening;
    if (buildAnimator && !_animatorTrigger.empty())
        InvokeAfterTimeRealtime(*AGame::Instance(),
                                {buildAnimator,
                                 [this, buildAnimator, opening] {
                                     if (opening == _opening)
                                         buildAnimator->SetTrigger(_animatorTrigger);
                                 }},
                                _animatorTriggerDelay);
    InvokeAfterTimeRealtime(*AGame::Instance(),
                            {this,
                             [this, opening] {
                                 if (opening == _opening)
                                     SignalOnComplete.Dispatch();
                             }},
                            _waitDuration);
}

} // namespace game
