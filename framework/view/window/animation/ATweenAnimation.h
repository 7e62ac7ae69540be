#pragma once

#include "engine/motion/Curve.h"
#include "engine/motion/ObjectTweens.h"
#include "framework/data/values/Ranges.h"

namespace velk
{

// How one part of a window comes in: from a start state to an end state. Backwards it goes out.
class ATweenAnimation : public Asset
{
public:
    static void Describe(TypeBuilder<ATweenAnimation>& type);

    MinMaxPair Duration{0, 1};         // seconds: when it begins to move and when it is there
    float ReverseDelay = 0;            // seconds before it goes back
    bool TimeScaleIndependent = false; // moves while the game stands still
    Ease OpenEase = Ease::OutQuad;
    Curve OpenCurve; // where it has keys it replaces the ease

    // `timeScale` stretches the times: 2 is slower. The callback comes once, at the end.
    Tween Animate(SceneObject& target, Action<> onComplete, float timeScale = 1) const;
    Tween AnimateBack(SceneObject& target, Action<> onComplete, float timeScale = 1) const;
    void SetToStartState(SceneObject& target) const { Show(target, 0); }
    void SetToEndState(SceneObject& target) const { Show(target, 1); }

protected:
    // `way`: 0 at the start, 1 at the end, beyond them where the ease overshoots.
    virtual void Show(SceneObject& target, float way) const = 0;

private:
    Tween Move(SceneObject& target, float from, float delay, Action<> onComplete, float timeScale) const;
};

} // namespace velk
