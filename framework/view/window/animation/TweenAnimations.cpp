#include "framework/view/window/animation/TweenAnimations.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

namespace velk
{

void ATweenTransformAnimation::Describe(TypeBuilder<ATweenTransformAnimation>& type)
{
    type.Base<ATweenAnimation>()
        .Field("from", &ATweenTransformAnimation::StartState)
        .Field("to", &ATweenTransformAnimation::EndState);
}

void TweenRotateAnimation::Describe(TypeBuilder<TweenRotateAnimation>& type)
{
    type.Base<ATweenTransformAnimation>().Field("mode", &TweenRotateAnimation::RotateMode);
}

void TweenRotateAnimation::Show(SceneObject& target, float progress) const
{
    if (RotateMode == engine::RotateMode::Fast)
        target.SetLocalRotation(
            glm::slerp(glm::quat(glm::radians(StartState)), glm::quat(glm::radians(EndState)), progress));
    else
        target.SetLocalEuler(At(progress));
}

void ATweenAlphaAnimation::Describe(TypeBuilder<ATweenAlphaAnimation>& type)
{
    type.Base<ATweenAnimation>()
        .Field("from", &ATweenAlphaAnimation::StartAlpha)
        .Field("to", &ATweenAlphaAnimation::EndAlpha);
}

void TweenCanvasGroupAnimation::Show(SceneObject& target, float progress) const
{
    target.GetOrAdd<CanvasGroup>().SetAlpha(At(progress));
}

void TweenGraphicAlphaAnimation::Show(SceneObject& target, float progress) const
{
    if (auto* graphic = target.Get<Graphic>())
        graphic->SetAlpha(At(progress));
}

} // namespace velk
