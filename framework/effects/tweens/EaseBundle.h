#pragma once

#include "engine/core/Type.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Tween.h"
#include "framework/core/Engine.h"

namespace velk
{

// The easing of a stored tween: one of the engine's eases with its parameters, or a designer's curve.
//
//     "ease": "OutBack"
//     "ease": { "ease": "OutBack", "overshoot": 3 }
//     "ease": { "curve": [[0, 0], [0.7, 1.2], [1, 1]] }
class EaseBundle
{
public:
    static void Describe(TypeBuilder<EaseBundle>& type);

    enum class EaseType
    {
        Ease,
        Curve
    };

    // Without an ease the tween keeps its own.
    explicit EaseBundle(engine::Ease ease = Ease::Unset) : _Ease(ease) {}
    explicit EaseBundle(Curve curve) : _EaseType(EaseType::Curve), _Curve(std::move(curve)) {}

    EaseType GetEaseType() const { return _EaseType; }
    engine::Ease EaseFunction() const { return _Ease; }
    const Curve& AnimationCurve() const { return _Curve; }
    bool IsElasticEase() const;
    bool IsBackEase() const;
    bool IsFlashEase() const;

    const Tween& SetEase(const Tween& tween) const;

    float Amplitude = DefaultOvershoot; // of elastic eases
    float Period = 0;
    float Overshoot = DefaultOvershoot; // of back eases
    int Count = 1;                      // number of flashes
    float Power = 0;                    // damping of flashes

private:
    void UseEase(engine::Ease ease);
    void UseCurve(const Curve& curve);

    EaseType _EaseType = EaseType::Ease;
    engine::Ease _Ease = Ease::Unset;
    Curve _Curve;
};

namespace TweenExtensions
{
inline const Tween& SetEase(const Tween& tween, const EaseBundle& easeBundle)
{
    return easeBundle.SetEase(tween);
}
} // namespace TweenExtensions

} // namespace velk
