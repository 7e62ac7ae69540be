#pragma once

#include <string>

#include "engine/motion/ObjectTweens.h"

// Ready-made tweens for things on a canvas, and for cameras. Each has the component as its target, so that
// `Tween::KillOf(&group)` ends them all.
namespace engine
{

class AText;
class Camera;
class CanvasGroup;
class Gradient;
class Graphic;
class Image;
class LayoutElement;
class Material;
class ScrollView;
class Slider;
class Text;

Tween TweenFade(CanvasGroup& group, float alpha, float seconds);

Tween TweenFade(Graphic& graphic, float alpha, float seconds);
Tween TweenColor(Graphic& graphic, const Color& end, float seconds);
Tween TweenColor(Graphic& graphic, const Gradient& gradient, float seconds); // passes each key at its time
Tween TweenBlendColor(Graphic& graphic, const Color& end, float seconds);    // adds to other blended changes
Tween TweenFillAmount(Image& image, float end, float seconds);
Tween TweenTextureOffset(Material& material, std::string_view property, glm::vec2 end, float seconds);

Tween TweenMinSize(LayoutElement& element, glm::vec2 end, float seconds);
Tween TweenPreferredSize(LayoutElement& element, glm::vec2 end, float seconds);
Tween TweenFlexibleSize(LayoutElement& element, glm::vec2 end, float seconds);
Tween TweenScroll(ScrollView& view, glm::vec2 end, float seconds); // normalised
Tween TweenScroll(ScrollView& view, Along axis, float end, float seconds);
Tween TweenValue(Slider& slider, float end, float seconds);

// ---- Texts --------------------------------------------------------------------------------------

enum class ScrambleMode : uint8_t
{
    None = 0,
    All = 1,
    Uppercase = 2,
    Lowercase = 3,
    Numerals = 4,
    Custom = 5
};

// Types the text over the current one. Tags are invisible if it is rich. With a scramble mode, random
// characters fill the places not yet typed; `Custom` takes them from `characters`.
Tween TweenText(AText& text, std::string end, float seconds, bool rich = true,
                ScrambleMode mode = ScrambleMode::None, std::string characters = {});
Tween TweenVisibleCharacters(AText& text, int end, float seconds);
Tween TweenFontSize(AText& text, float end, float seconds);
// These give the text a style of its own, so that other texts keep theirs.
Tween TweenFaceColor(Text& text, const Color& end, float seconds);
Tween TweenFaceFade(Text& text, float alpha, float seconds);
Tween TweenOutlineColor(Text& text, const Color& end, float seconds);
Tween TweenGlowColor(Text& text, const Color& end, float seconds);

// ---- Cameras: to move or shake one, tween its object --------------------------------------------

Tween TweenOrthographicSize(Camera& camera, float end, float seconds);
Tween TweenFieldOfView(Camera& camera, float end, float seconds);
Tween TweenAspect(Camera& camera, float end, float seconds);
Tween TweenNear(Camera& camera, float end, float seconds);
Tween TweenFar(Camera& camera, float end, float seconds);
Tween TweenBackground(Camera& camera, const Color& end, float seconds);
Tween TweenViewport(Camera& camera, const Rect& end, float seconds);
Tween TweenPixelRect(Camera& camera, const Rect& end, float seconds);

} // namespace engine
