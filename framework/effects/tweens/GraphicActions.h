#pragma once

#include "engine/motion/Gradient.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Material.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/world/SpriteRenderer.h"
#include "framework/effects/tweens/ATweenObjectAction.h"

// Tween actions for pictures and other canvas elements.
namespace velk
{

// ---- Colours: the same for everything that can be seen ------------------------------------------

template <class T>
struct AFadeTweenAction : ATweenToAction<T>
{
    Tween GetTween(T& graphic) const override { return TweenFade(graphic, this->EndValue, this->Duration); }
};

template <class T>
struct AColorTweenAction : ATweenToAction<T, Color>
{
    Tween GetTween(T& graphic) const override { return TweenColor(graphic, this->EndValue, this->Duration); }
};

// Several of them on one picture add up.
template <class T>
struct ABlendableColorTweenAction : ATweenToAction<T, Color>
{
    Tween GetTween(T& graphic) const override
    {
        return TweenBlendColor(graphic, this->EndValue, this->Duration);
    }
};

template <class T>
struct AGradientColorTweenAction : ATweenToAction<T, Gradient>
{
    Tween GetTween(T& graphic) const override { return TweenColor(graphic, this->EndValue, this->Duration); }
};

struct CanvasGroupFadeTweenAction : AFadeTweenAction<CanvasGroup>
{
};
struct GraphicFadeTweenAction : AFadeTweenAction<Graphic>
{
};
struct GraphicColorTweenAction : AColorTweenAction<Graphic>
{
};
struct GraphicBlendableColorTweenAction : ABlendableColorTweenAction<Graphic>
{
};
struct ImageFadeTweenAction : AFadeTweenAction<Image>
{
};
struct ImageColorTweenAction : AColorTweenAction<Image>
{
};
struct ImageBlendableColorTweenAction : ABlendableColorTweenAction<Image>
{
};
struct ImageGradientColorTweenAction : AGradientColorTweenAction<Image>
{
};
struct SpriteRendererFadeTweenAction : AFadeTweenAction<SpriteRenderer>
{
};
struct SpriteRendererColorTweenAction : AColorTweenAction<SpriteRenderer>
{
};
struct SpriteRendererBlendableColorTweenAction : ABlendableColorTweenAction<SpriteRenderer>
{
};
struct SpriteRendererGradientColorTweenAction : AGradientColorTweenAction<SpriteRenderer>
{
};

// ---- Pictures -----------------------------------------------------------------------------------

struct ImageSpriteSheetTweenAction : ATweenSpriteSheetAction<Image>
{
};
struct SpriteRendererSpriteSheetTweenAction : ATweenSpriteSheetAction<SpriteRenderer>
{
};

struct ImageFillAmountTweenAction : ATweenCallAction<Image, float, TweenFillAmount>
{
};

// Scrolls the texture of its material.
struct RendererTextureOffsetTweenAction : ATweenToAction<Graphic, glm::vec2>
{
    static void Describe(TypeBuilder<RendererTextureOffsetTweenAction>& type);
    bool UseSharedMaterial = false; // scrolls everything that uses the material

    Tween GetTween(Graphic& renderer) const override
    {
        Material* material = UseSharedMaterial ? renderer.GetMaterial() : &renderer.OwnMaterial();
        return material ? TweenTextureOffset(*material, "_MainTex", EndValue, Duration) : Tween();
    }
};

// ---- Layout and controls ------------------------------------------------------------------------

struct LayoutElementMinSizeTweenAction : ASnappingTweenCallAction<LayoutElement, glm::vec2, TweenMinSize>
{
};
struct LayoutElementPreferredSizeTweenAction
    : ASnappingTweenCallAction<LayoutElement, glm::vec2, TweenPreferredSize>
{
};
struct LayoutElementFlexibleSizeTweenAction
    : ASnappingTweenCallAction<LayoutElement, glm::vec2, TweenFlexibleSize>
{
};
struct ScrollRectNormalizedPosTweenAction : ASnappingTweenCallAction<ScrollView, glm::vec2, TweenScroll>
{
};
struct ScrollRectHorizontalNormalizedPosTweenAction
    : ASnappingTweenAlongAction<ScrollView, Along::X, TweenScroll>
{
};
struct ScrollRectVerticalNormalizedPosTweenAction
    : ASnappingTweenAlongAction<ScrollView, Along::Y, TweenScroll>
{
};
struct SliderValueTweenAction : ASnappingTweenCallAction<Slider, float, TweenValue>
{
};

} // namespace velk
