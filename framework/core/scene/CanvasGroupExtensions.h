#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/Engine.h"

namespace engine
{
class CanvasGroup;
}

// A hidden group neither shows nor takes touches.
namespace velk
{

void SetVisible(CanvasGroup& group, bool visible);
void SetVisible(CanvasGroup& group, bool visible, float alphaFadeDuration, Ease alphaFadeEase);
// Only the fade; touches change when it starts.
Tween DOVisible(CanvasGroup& group, bool visible, float alphaFadeDuration, Ease alphaFadeEase);

} // namespace velk
