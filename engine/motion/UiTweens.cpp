#include "engine/motion/UiTweens.h"

#include "engine/motion/Gradient.h"
#include "engine/motion/MemberTweens.h"
#include "engine/motion/Typing.h"
#include "engine/ui/Camera.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Material.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

namespace engine
{

using detail::BlendMember;
using detail::TweenMember;

namespace
{

// A colour in the text's own style, or only its alpha.
Tween MoveStyle(Text& text, Color FontStyle::*color, const Color& end, float seconds)
{
    auto get = [&text, color] { return text.OwnStyle().*color; };
    auto set = [&text, color](const Color& value) {
        text.OwnStyle().*color = value;
        text.MarkVerticesDirty();
    };
    return Tween::To(get, set, end, seconds).Target(&text);
}

} // namespace

Tween TweenFade(CanvasGroup& group, float alpha, float seconds)
{
    return TweenMember(group, &CanvasGroup::Alpha, &CanvasGroup::SetAlpha, alpha, seconds);
}

Tween TweenFade(Graphic& graphic, float alpha, float seconds)
{
    auto get = [&graphic] { return graphic.GetColor().A; };
    auto set = [&graphic](float value) { graphic.SetAlpha(value); };
    return Tween::To(get, set, alpha, seconds).Target(&graphic);
}

Tween TweenColor(Graphic& graphic, const Color& end, float seconds)
{
    return TweenMember(graphic, &Graphic::GetColor, &Graphic::SetColor, end, seconds);
}

Tween TweenColor(Graphic& graphic, const Gradient& gradient, float seconds)
{
    auto get = [] { return 0.f; };
    auto set = [&graphic, gradient](float time) { graphic.SetColor(gradient.Evaluate(time)); };
    return Tween::To(get, set, 1.f, seconds).Ease(Ease::Linear).Target(&graphic);
}

Tween TweenBlendColor(Graphic& graphic, const Color& end, float seconds)
{
    return BlendMember(graphic, &Graphic::GetColor, &Graphic::SetColor, end, seconds);
}

Tween TweenFillAmount(Image& image, float end, float seconds)
{
    return TweenMember(image, &Image::FillAmount, &Image::SetFillAmount, end, seconds);
}

Tween TweenTextureOffset(Material& material, std::string_view property, glm::vec2 end, float seconds)
{
    draw::PropertyId id = draw::PropertyIdOf(property);
    auto get = [&material, id] { return material.TextureOffset(id); };
    auto set = [&material, id](glm::vec2 offset) { material.SetTextureOffset(id, offset); };
    return Tween::To(get, set, end, seconds).Target(&material);
}

Tween TweenMinSize(LayoutElement& element, glm::vec2 end, float seconds)
{
    return TweenMember(element, &LayoutElement::Min, &LayoutElement::SetMin, end, seconds);
}

Tween TweenPreferredSize(LayoutElement& element, glm::vec2 end, float seconds)
{
    return TweenMember(element, &LayoutElement::Preferred, &LayoutElement::SetPreferred, end, seconds);
}

Tween TweenFlexibleSize(LayoutElement& element, glm::vec2 end, float seconds)
{
    return TweenMember(element, &LayoutElement::Flexible, &LayoutElement::SetFlexible, end, seconds);
}

Tween TweenScroll(ScrollView& view, glm::vec2 end, float seconds)
{
    return TweenMember(view, &ScrollView::NormalizedPosition, &ScrollView::SetNormalizedPosition, end,
                       seconds);
}

Tween TweenScroll(ScrollView& view, Along axis, float end, float seconds)
{
    int index = int(axis);
    auto get = [&view, index] { return view.NormalizedPosition()[index]; };
    auto set = [&view, index](float value) {
        glm::vec2 position = view.NormalizedPosition();
        position[index] = value;
        view.SetNormalizedPosition(position);
    };
    return Tween::To(get, set, end, seconds).Target(&view);
}

Tween TweenValue(Slider& slider, float end, float seconds)
{
    return TweenMember(slider, &Slider::Value, &Slider::SetValue, end, seconds);
}

// ---- Texts ---------------------------------------------------------------------------------------------

Tween TweenText(AText& text, std::string end, float seconds, bool rich, ScrambleMode mode,
                std::string characters)
{
    struct Typed
    {
        AText* Text;
        Typing Steps;

        float Get()
        {
            Steps.Start = Text->GetText();
            return 0.f;
        }

        void Set(float fraction) { Text->SetText(Steps.At(fraction)); }
    };
    Typing steps{{}, std::move(end), rich, CharactersOf(mode, std::move(characters))};
    return Tween::To(Typed{&text, std::move(steps)}, 1.f, seconds).Target(&text);
}

Tween TweenVisibleCharacters(AText& text, int end, float seconds)
{
    // "All" is a huge number, so the tween starts at the number of characters there are.
    auto get = [&text] { return std::min(text.MaxVisibleCharacters(), text.CharacterCount()); };
    auto set = [&text](int count) { text.SetMaxVisibleCharacters(count); };
    return Tween::To(get, set, end, seconds).Target(&text);
}

Tween TweenFontSize(AText& text, float end, float seconds)
{
    return TweenMember(text, &AText::Size, &AText::SetSize, end, seconds);
}

Tween TweenFaceColor(Text& text, const Color& end, float seconds)
{
    return MoveStyle(text, &FontStyle::Face, end, seconds);
}

Tween TweenFaceFade(Text& text, float alpha, float seconds)
{
    auto get = [&text] { return text.OwnStyle().Face.A; };
    auto set = [&text](float value) {
        text.OwnStyle().Face.A = value;
        text.MarkVerticesDirty();
    };
    return Tween::To(get, set, alpha, seconds).Target(&text);
}

Tween TweenOutlineColor(Text& text, const Color& end, float seconds)
{
    return MoveStyle(text, &FontStyle::Outline, end, seconds);
}

Tween TweenGlowColor(Text& text, const Color& end, float seconds)
{
    return MoveStyle(text, &FontStyle::Glow, end, seconds);
}

// ---- Cameras -------------------------------------------------------------------------------------------

Tween TweenOrthographicSize(Camera& camera, float end, float seconds)
{
    return TweenMember(camera, &Camera::OrthographicSize, &Camera::SetOrthographicSize, end, seconds);
}

Tween TweenFieldOfView(Camera& camera, float end, float seconds)
{
    return TweenMember(camera, &Camera::FieldOfView, &Camera::SetFieldOfView, end, seconds);
}

Tween TweenAspect(Camera& camera, float end, float seconds)
{
    return TweenMember(camera, &Camera::Aspect, &Camera::SetAspect, end, seconds);
}

Tween TweenNear(Camera& camera, float end, float seconds)
{
    return TweenMember(camera, &Camera::Near, &Camera::SetNear, end, seconds);
}

Tween TweenFar(Camera& camera, float end, float seconds)
{
    return TweenMember(camera, &Camera::Far, &Camera::SetFar, end, seconds);
}

Tween TweenBackground(Camera& camera, const Color& end, float seconds)
{
    return TweenMember(camera, &Camera::Background, &Camera::SetBackground, end, seconds);
}

Tween TweenViewport(Camera& camera, const Rect& end, float seconds)
{
    return TweenMember(camera, &Camera::Viewport, &Camera::SetViewport, end, seconds);
}

Tween TweenPixelRect(Camera& camera, const Rect& end, float seconds)
{
    return TweenMember(camera, &Camera::PixelRect, &Camera::SetPixelRect, end, seconds);
}

} // namespace engine
