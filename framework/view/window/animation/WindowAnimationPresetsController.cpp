#include "framework/view/window/animation/WindowAnimationPresetsController.h"

namespace velk
{

void TweenWindowAnimationPreset::Describe(TypeBuilder<TweenWindowAnimationPreset>& type)
{
    type.Base<Asset>()
        .Field("content", &TweenWindowAnimationPreset::Content)
        .Field("background", &TweenWindowAnimationPreset::Background)
        .Field("foreground", &TweenWindowAnimationPreset::Foreground);
}

void WindowAnimationPresetsController::Describe(TypeBuilder<WindowAnimationPresetsController>& type)
{
    type.Base<APartsAnimationController>()
        .Field("content", &WindowAnimationPresetsController::Content)
        .Field("background", &WindowAnimationPresetsController::Background)
        .Field("foreground", &WindowAnimationPresetsController::Foreground)
        .Field("open", &WindowAnimationPresetsController::OpenAnimationPreset)
        .Field("flipOpen", &WindowAnimationPresetsController::FlipOpenAnimation)
        .Field("close", &WindowAnimationPresetsController::CloseAnimationPreset)
        .Field("flipClose", &WindowAnimationPresetsController::FlipCloseAnimation)
        .Field("timeScale", &WindowAnimationPresetsController::TimeScale);
}

template <class F>
void WindowAnimationPresetsController::ForEachAnimation(const TweenWindowAnimationPreset* preset,
                                                        F visit) const
{
    if (!preset)
        return;
    auto visitPart = [&](const Ref<SceneObject>& part, const std::vector<Ref<ATweenAnimation>>& animations) {
        for (const Ref<ATweenAnimation>& animation : animations)
            if (part && animation)
                visit(*part, *animation);
    };
    visitPart(Content, preset->Content);
    visitPart(Background, preset->Background);
    visitPart(Foreground, preset->Foreground);
}

void WindowAnimationPresetsController::ShowPose(bool opened)
{
    auto show = [](bool atEnd) {
        return [atEnd](SceneObject& part, const ATweenAnimation& animation) {
            atEnd ? animation.SetToEndState(part) : animation.SetToStartState(part);
        };
    };
    if (!opened)
        ForEachAnimation(CloseAnimationPreset, show(FlipCloseAnimation));
    ForEachAnimation(OpenAnimationPreset, show(opened != FlipOpenAnimation));
}

void WindowAnimationPresetsController::StartParts(bool open)
{
    _currentTweeners.clear(); // the last ones have ended
    const bool usesOpenPreset = open || !CloseAnimationPreset;
    const bool backwards = usesOpenPreset ? open == FlipOpenAnimation : FlipCloseAnimation;
    ForEachAnimation(usesOpenPreset ? OpenAnimationPreset : CloseAnimationPreset,
                     [&](SceneObject& part, const ATweenAnimation& animation) {
                         PartStarted();
                         const Action<> finished{this, &WindowAnimationPresetsController::PartFinished};
                         _currentTweeners.push_back(backwards
                                                        ? animation.AnimateBack(part, finished, TimeScale)
                                                        : animation.Animate(part, finished, TimeScale));
                     });
}

void WindowAnimationPresetsController::StopParts()
{
    for (const Tween& tween : std::exchange(_currentTweeners, {}))
        tween.Kill();
}

} // namespace velk
