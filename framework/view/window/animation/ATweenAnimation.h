#pragma once

#include "engine/motion/Curve.h"
#include "engine/motion/ObjectTweens.h"
#include "framework/data/values/Ranges.h"

namespace velk
{

// How one part of a window appears, from a start state to an end state. Played backwards, it disappears.
class ATweenAnimation : public Asset
{
public:
    static void Describe(TypeBuilder<ATweenAnimation>& type);

    MinMaxPair Duration{0, 1};         // seconds: when it starts to move and when it arrives
    float ReverseDelay = 0;            // seconds before it moves back
    bool TimeScaleIndependent = false; // also moves while the game is paused
    Ease OpenEase = Ease::OutQuad;
    Curve OpenCurve; // replaces the ease if it has keys

    // `timeScale` stretches all times but `ReverseDelay`: 2 is slower. The callback comes once, at the end.
    Tween Animate(SceneObject& target, Action<> onComplete, float timeScale = 1) const;
    Tween AnimateBack(SceneObject& target, Action<> onComplete, float timeScale = 1) const;
    void SetToStartState(SceneObject& target) const { Show(target, 0); }
    void SetToEndState(SceneObject& target) const { Show(target, 1); }

protected:
    // `progress` is 0 at the start and 1 at the end, and exceeds them if the ease overshoots.
    virtual void Show(SceneObject& target, float progress) const = 0;

private:
    Tween Move(SceneObject& target, float from, float delay, Action<> onComplete, float timeScale) const;
};

} // namespace velk
