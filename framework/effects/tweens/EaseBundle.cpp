#include "framework/effects/tweens/EaseBundle.h"

#include "framework/core/helpers/EnumHelper.h"

namespace velk
{

using EnumHelper::IsOneOf;

void EaseBundle::Describe(TypeBuilder<EaseBundle>& type)
{
    type.Property("ease", &EaseBundle::EaseFunction, &EaseBundle::UseEase, Field::Main)
        .Property("curve", &EaseBundle::AnimationCurve, &EaseBundle::UseCurve)
        .Field("amplitude", &EaseBundle::Amplitude)
        .Field("period", &EaseBundle::Period)
        .Field("overshoot", &EaseBundle::Overshoot)
        .Field("count", &EaseBundle::Count)
        .Field("power", &EaseBundle::Power);
}

void EaseBundle::UseEase(engine::Ease ease)
{
    _Ease = ease;
    _EaseType = EaseType::Ease;
}

// Copying sets every field in turn, so an empty curve must not replace the ease.
void EaseBundle::UseCurve(const Curve& curve)
{
    _Curve = curve;
    if (!curve.IsEmpty())
        _EaseType = EaseType::Curve;
}

bool EaseBundle::IsElasticEase() const
{
    return _EaseType == EaseType::Ease &&
           IsOneOf(_Ease, Ease::InElastic, Ease::OutElastic, Ease::InOutElastic);
}

bool EaseBundle::IsBackEase() const
{
    return _EaseType == EaseType::Ease && IsOneOf(_Ease, Ease::InBack, Ease::OutBack, Ease::InOutBack);
}

bool EaseBundle::IsFlashEase() const
{
    return _EaseType == EaseType::Ease &&
           IsOneOf(_Ease, Ease::Flash, Ease::InFlash, Ease::OutFlash, Ease::InOutFlash);
}

const Tween& EaseBundle::SetEase(const Tween& tween) const
{
    if (_EaseType == EaseType::Curve)
        return tween.Ease(_Curve);
    if (IsElasticEase())
        return tween.Ease(_Ease, Amplitude, Period);
    if (IsBackEase())
        return tween.Ease(_Ease, Overshoot);
    if (IsFlashEase())
        return tween.Ease(_Ease, float(Count), Power);
    return tween.Ease(_Ease);
}

} // namespace velk
