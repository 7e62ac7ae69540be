#pragma once

#include "engine/motion/Tween.h"

// Ready-made tweens of lines, trails and lights, as in `engine/motion/UiTweens.h`.
namespace engine
{

class Light;
class LineRenderer;
class TrailRenderer;

// Changes both ends at once, from the first pair of colours to the second.
Tween TweenColors(LineRenderer& line, const Color& fromStart, const Color& fromEnd, const Color& toStart,
                  const Color& toEnd, float seconds);
Tween TweenWidths(TrailRenderer& trail, float start, float end, float seconds);
Tween TweenTime(TrailRenderer& trail, float end, float seconds);

Tween TweenColor(Light& light, const Color& end, float seconds);
Tween TweenBlendColor(Light& light, const Color& end, float seconds); // adds to other blended changes
Tween TweenIntensity(Light& light, float end, float seconds);
Tween TweenShadowStrength(Light& light, float end, float seconds);

} // namespace engine
