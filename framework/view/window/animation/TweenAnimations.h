#pragma once

#include "framework/view/window/animation/ATweenAnimation.h"

namespace velk
{

// Moves from one vector to another. The defaults make things vanish; swap them for a pop-in.
class ATweenTransformAnimation : public ATweenAnimation
{
public:
    static void Describe(TypeBuilder<ATweenTransformAnimation>& type);
    glm::vec3 StartState{1.f};
    glm::vec3 EndState{0.f};

protected:
    glm::vec3 At(float progress) const { return StartState + (EndState - StartState) * progress; }
};

class TweenScaleAnimation : public ATweenTransformAnimation
{
    void Show(SceneObject& target, float progress) const override { target.SetLocalScale(At(progress)); }
};

class TweenTranslateAnimation : public ATweenTransformAnimation
{
    void Show(SceneObject& target, float progress) const override { target.SetLocalPosition(At(progress)); }
};

class TweenAnchoredPos3DAnimation : public ATweenTransformAnimation
{
    void Show(SceneObject& target, float progress) const override
    {
        target.SetAnchoredPosition(At(progress));
    }
};

// Degrees.
class TweenRotateAnimation : public ATweenTransformAnimation
{
public:
    static void Describe(TypeBuilder<TweenRotateAnimation>& type);
    engine::RotateMode RotateMode = engine::RotateMode::Fast;

private:
    void Show(SceneObject& target, float progress) const override;
};

class ATweenAlphaAnimation : public ATweenAnimation
{
public:
    static void Describe(TypeBuilder<ATweenAlphaAnimation>& type);
    float StartAlpha = 0;
    float EndAlpha = 1;

protected:
    float At(float progress) const { return StartAlpha + (EndAlpha - StartAlpha) * progress; }
};

class TweenCanvasGroupAnimation : public ATweenAlphaAnimation
{
    void Show(SceneObject& target, float progress) const override;
};

class TweenGraphicAlphaAnimation : public ATweenAlphaAnimation
{
    void Show(SceneObject& target, float progress) const override;
};

} // namespace velk
