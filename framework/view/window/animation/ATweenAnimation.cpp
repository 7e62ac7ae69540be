#include "framework/view/window/animation/ATweenAnimation.h"

namespace velk
{

void ATweenAnimation::Describe(TypeBuilder<ATweenAnimation>& type)
{
    type.Base<Asset>()
        .Field("duration", &ATweenAnimation::Duration)
        .Field("reverseDelay", &ATweenAnimation::ReverseDelay)
        .Field("unscaled", &ATweenAnimation::TimeScaleIndependent)
        .Field("ease", &ATweenAnimation::OpenEase)
        .Field("curve", &ATweenAnimation::OpenCurve);
}

Tween ATweenAnimation::Animate(SceneObject& target, Action<> onComplete, float timeScale) const
{
    const float delay = std::max(Duration.Min, 0.f) * timeScale;
    return Move(target, 0, delay, std::move(onComplete), timeScale);
}

Tween ATweenAnimation::AnimateBack(SceneObject& target, Action<> onComplete, float timeScale) const
{
    return Move(target, 1, ReverseDelay, std::move(onComplete), timeScale);
}

Tween ATweenAnimation::Move(SceneObject& target, float from, float delay, Action<> onComplete,
                            float timeScale) const
{
    Show(target, from);
    const float seconds = Duration.Min <= 0 ? Duration.Max : std::max(Duration.Max - Duration.Min, 0.f);
    const Ref<const ATweenAnimation> animation = this;
    const Ref<SceneObject> object = &target;
    auto show = [animation, object](float progress) {
        const Curve& curve = animation->OpenCurve;
        animation->Show(*object,
                        curve.IsEmpty() ? Eased(animation->OpenEase, progress) : curve.Evaluate(progress));
    };
    Tween tween = Tween::To([from] { return from; }, show, 1 - from, seconds * timeScale);
    tween.Ease(Ease::Linear)
        .Delay(delay)
        .Unscaled(TimeScaleIndependent)
        .Target(&target)
        .OnComplete(std::move(onComplete));
    return tween;
}

} // namespace velk
