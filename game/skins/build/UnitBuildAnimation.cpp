#include "game/skins/build/UnitBuildAnimation.h"

#include "game/shell/boot/MergerGame.h"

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
        MergerGame::Instance()->WaitAndInvoke(_animatorTriggerDelay,
                                              {buildAnimator, [this, buildAnimator, opening]
                                               {
                                                   if (opening == _opening)
                                                       buildAnimator->SetTrigger(_animatorTrigger);
                                               }});
    MergerGame::Instance()->WaitAndInvoke(_waitDuration, {this, [this, opening]
                                                          {
                                                              if (opening == _opening)
                                                                  SignalOnComplete.Dispatch();
                                                          }});
}

} // namespace game
