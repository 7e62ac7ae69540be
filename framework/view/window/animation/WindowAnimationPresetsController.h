#pragma once

#include "framework/view/window/animation/APartsAnimationController.h"
#include "framework/view/window/animation/ATweenAnimation.h"

namespace velk
{

// How the three parts of a window move. Shared by many windows.
class TweenWindowAnimationPreset : public Asset
{
public:
    static void Describe(TypeBuilder<TweenWindowAnimationPreset>& type);

    std::vector<Ref<ATweenAnimation>> Content, Background, Foreground;
};

// Animates a window with presets. Without one for closing, the opening is played backwards.
class WindowAnimationPresetsController : public APartsAnimationController
{
public:
    static void Describe(TypeBuilder<WindowAnimationPresetsController>& type);

    Ref<SceneObject> Content, Background, Foreground; // parts of the window; each may be null
    Ref<TweenWindowAnimationPreset> OpenAnimationPreset, CloseAnimationPreset;
    bool FlipOpenAnimation = false; // played backwards
    bool FlipCloseAnimation = false;
    float TimeScale = 1; // stretches the times: 2 is slower

private:
    void ShowPose(bool opened) override;
    bool HasOpeningParts() const override { return OpenAnimationPreset; }
    void StartParts(bool open) override;
    void StopParts() override;
    template <class F>
    void ForEachAnimation(const TweenWindowAnimationPreset* preset, F visit) const;

    std::vector<Tween> _currentTweeners;
};

} // namespace velk
