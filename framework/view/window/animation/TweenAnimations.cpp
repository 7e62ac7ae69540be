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

void TweenRotateAnimation::Show(SceneObject& target, float way) const
{
    if (RotateMode == engine::RotateMode::Fast)
        target.SetLocalRotation(
            glm::slerp(glm::quat(glm::radians(StartState)), glm::quat(glm::radians(EndState)), way));
    else
        target.SetLocalEuler(At(way));
}

void ATweenAlphaAnimation::Describe(TypeBuilder<ATweenAlphaAnimation>& type)
{
    type.Base<ATweenAnimation>()
        .Field("from", &ATweenAlphaAnimation::StartAlpha)
        .Field("to", &ATweenAlphaAnimation::EndAlpha);
}

void TweenCanvasGroupAnimation::Show(SceneObject& target, float way) const
{
    target.GetOrAdd<CanvasGroup>().SetAlpha(At(way));
}

void TweenGraphicAlphaAnimation::Show(SceneObject& target, float way) const
{
    if (auto* graphic = target.Get<Graphic>())
        graphic->SetAlpha(At(way));
}

} // namespace velk
