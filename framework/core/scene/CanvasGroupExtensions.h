#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/Engine.h"

namespace engine
{
class CanvasGroup;
}

// A hidden group is invisible and takes no touches.
namespace velk
{

void SetVisible(CanvasGroup& group, bool visible);
void SetVisible(CanvasGroup& group, bool visible, float alphaFadeDuration, Ease alphaFadeEase);
// Only the fade; whether the group takes touches changes when the fade starts.
Tween DOVisible(CanvasGroup& group, bool visible, float alphaFadeDuration, Ease alphaFadeEase);

} // namespace velk
