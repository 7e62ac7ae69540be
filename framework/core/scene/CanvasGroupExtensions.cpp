#include "framework/core/scene/CanvasGroupExtensions.h"

#include "engine/ui/CanvasGroup.h"

namespace velk
{
namespace
{

void SetTouchable(CanvasGroup& group, bool touchable)
{
    group.SetInteractable(touchable);
    group.SetBlocksRaycasts(touchable);
}

Tween Fade(CanvasGroup& group, bool visible, float duration, Ease ease)
{
    return Tween::To([&group] { return group.Alpha(); }, [&group](float alpha) { group.SetAlpha(alpha); },
                     visible ? 1.f : 0.f, duration)
        .Ease(ease)
        .Target(&group);
}

} // namespace

void SetVisible(CanvasGroup& group, bool visible)
{
    Tween::KillOf(&group);
    SetTouchable(group, visible);
    group.SetAlpha(visible ? 1.f : 0.f);
}

void SetVisible(CanvasGroup& group, bool visible, float alphaFadeDuration, Ease alphaFadeEase)
{
    Tween::KillOf(&group);
    SetTouchable(group, visible);
    Fade(group, visible, alphaFadeDuration, alphaFadeEase);
}

Tween DOVisible(CanvasGroup& group, bool visible, float alphaFadeDuration, Ease alphaFadeEase)
{
    return Fade(group, visible, alphaFadeDuration, alphaFadeEase).OnStart([&group, visible] {
        SetTouchable(group, visible);
    });
}

} // namespace velk
