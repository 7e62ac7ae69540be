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
    glm::vec3 At(float way) const { return StartState + (EndState - StartState) * way; }
};

class TweenScaleAnimation : public ATweenTransformAnimation
{
    void Show(SceneObject& target, float way) const override { target.SetLocalScale(At(way)); }
};

class TweenTranslateAnimation : public ATweenTransformAnimation
{
    void Show(SceneObject& target, float way) const override { target.SetLocalPosition(At(way)); }
};

class TweenAnchoredPos3DAnimation : public ATweenTransformAnimation
{
    void Show(SceneObject& target, float way) const override { target.SetAnchoredPosition(At(way)); }
};

// Degrees.
class TweenRotateAnimation : public ATweenTransformAnimation
{
public:
    static void Describe(TypeBuilder<TweenRotateAnimation>& type);
    engine::RotateMode RotateMode = engine::RotateMode::Fast;

private:
    void Show(SceneObject& target, float way) const override;
};

class ATweenAlphaAnimation : public ATweenAnimation
{
public:
    static void Describe(TypeBuilder<ATweenAlphaAnimation>& type);
    float StartAlpha = 0;
    float EndAlpha = 1;

protected:
    float At(float way) const { return StartAlpha + (EndAlpha - StartAlpha) * way; }
};

class TweenCanvasGroupAnimation : public ATweenAlphaAnimation
{
    void Show(SceneObject& target, float way) const override;
};

class TweenGraphicAlphaAnimation : public ATweenAlphaAnimation
{
    void Show(SceneObject& target, float way) const override;
};

} // namespace velk
