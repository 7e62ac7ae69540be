#include "game/shell/layout/MotionUtilities.h"

#include <algorithm>
#include <cmath>

#include <glm/common.hpp>

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Material.h"

namespace game
{
namespace
{

bool HasZero(glm::vec3 scale)
{
    return scale.x == 0 || scale.y == 0 || scale.z == 0;
}

} // namespace

VerticalLayoutGroupInverted::VerticalLayoutGroupInverted()
{
    SetControls(true, true);
    SetExpands(true, true);
}

// ---- Spring and stabiliser --------------------------------------------------------------------------

void Vector2Spring::SetValueImmediate(glm::vec2 value)
{
    _value = TargetValue = value;
    _velocity = {};
}

void Vector2Spring::Update(float seconds)
{
    const glm::vec2 before = _velocity;
    _velocity = (before + (TargetValue - _value) * Strength * seconds) * std::pow(Damping, seconds);
    _value += (before + _velocity) / 2.f * seconds;
}

void VerticalStabilizer::Describe(TypeBuilder<VerticalStabilizer>& type)
{
    type.Base<Component>()
        .Field("weight", &VerticalStabilizer::Weight)
        .Field("limit", &VerticalStabilizer::YLimit);
}

void VerticalStabilizer::OnStart()
{
    Component::OnStart();
    _lastYPos = Owner().Position().y;
}

void VerticalStabilizer::OnFixedStep()
{
    glm::vec3 world = Owner().Position();
    world.y = _lastYPos; // whatever the parent did in this step
    Owner().SetPosition(world);
    glm::vec3 local = Owner().LocalPosition();
    local.y = std::clamp(std::lerp(local.y, 0.f, Weight), -YLimit, YLimit);
    local.z = 0;
    Owner().SetLocalPosition(local);
    _lastYPos = Owner().Position().y;
}

// ---- Pop-in -----------------------------------------------------------------------------------------

void WindowElementsPopInAnimator::PopInSettings::Describe(TypeBuilder<PopInSettings>& type)
{
    type.Field("element", &PopInSettings::ElementTransform, Field::Main)
        .Field("overrideDelay", &PopInSettings::OverrideDelay)
        .Field("delay", &PopInSettings::DelayOverride)
        .Field("skipIfInactive", &PopInSettings::SkipIfInactive);
}

void WindowElementsPopInAnimator::Describe(TypeBuilder<WindowElementsPopInAnimator>& type)
{
    using Self = WindowElementsPopInAnimator;
    type.Base<AViewBehaviour>()
        .Field("elements", &Self::_elementsToAnimate, Field::Main)
        .Field("initialDelay", &Self::_initialDelay)
        .Field("duration", &Self::_elementPopInDuration)
        .Field("interval", &Self::_elementPopInInterval);
}

void WindowElementsPopInAnimator::OnShow()
{
    AViewBehaviour::OnShow();
    float gap = _initialDelay;
    float delay = 0;
    for (const PopInSettings& settings : _elementsToAnimate)
    {
        SceneObject* element = settings.ElementTransform;
        if (!element || (settings.SkipIfInactive && !element->IsActive()))
            continue;
        // Shown again meanwhile: the size it has now is on the way there.
        Tween::KillOf(element, true);
        delay += settings.OverrideDelay ? settings.DelayOverride : gap;
        const glm::vec3 size = element->LocalScale();
        element->SetLocalScale(0);
        TweenScale(*element, size, _elementPopInDuration).Delay(delay).Ease(Ease::OutBack);
        gap = _elementPopInInterval;
    }
}

// ---- Images -----------------------------------------------------------------------------------------

void SmoothGradient::Describe(TypeBuilder<SmoothGradient>& type)
{
    type.Base<Image>()
        .Field("topLeft", &SmoothGradient::TopLeftColor)
        .Field("topRight", &SmoothGradient::TopRightColor)
        .Field("bottomLeft", &SmoothGradient::BottomLeftColor)
        .Field("bottomRight", &SmoothGradient::BottomRightColor);
}

void SmoothGradient::Fill(MeshBuffer& mesh)
{
    Image::Fill(mesh);
    const Rect place = DrawingRect();
    for (draw::Vertex& vertex : mesh.Vertices)
    {
        const glm::vec2 at = glm::clamp((glm::vec2(vertex.Position) - place.Min) / place.Size, 0.f, 1.f);
        const glm::vec4 bottom = glm::mix(BottomLeftColor.ToVector(), BottomRightColor.ToVector(), at.x);
        const glm::vec4 top = glm::mix(TopLeftColor.ToVector(), TopRightColor.ToVector(), at.x);
        vertex.Color = draw::Color32::From(vertex.Color.ToFloats() * glm::mix(bottom, top, at.y));
    }
}

void ImageWithOverriddenUvs::Describe(TypeBuilder<ImageWithOverriddenUvs>& type)
{
    using Self = ImageWithOverriddenUvs;
    type.Base<Image>()
        .Field("minU", &Self::MinU)
        .Field("maxU", &Self::MaxU)
        .Field("minV", &Self::MinV)
        .Field("maxV", &Self::MaxV);
}

void ImageWithOverriddenUvs::Fill(MeshBuffer& mesh)
{
    Image::Fill(mesh);
    const Rect area = TextureOfMesh().Area; // the sprite's place on its page
    for (draw::Vertex& vertex : mesh.Vertices)
    {
        const glm::vec2 uv = (vertex.UV - area.Min) / area.Size;
        vertex.UV = area.Min + glm::vec2(TransformU(uv.x), TransformV(uv.y)) * area.Size;
    }
}

// ---- Angles and sizes -------------------------------------------------------------------------------

void AngleRange::Describe(TypeBuilder<AngleRange>& type)
{
    type.Field("from", &AngleRange::From).Field("to", &AngleRange::To);
}

float AngleRange::To360Range(float angle)
{
    const float turned = std::fmod(angle, 360.f);
    return turned < 0 ? turned + 360 : turned;
}

bool AngleRange::Contains(float angle) const
{
    const float from = To360Range(From), at = To360Range(angle);
    float to = To360Range(To);
    if (to >= from)
        return from <= at && at <= to;
    return at >= from || at <= to;
}

bool TransformUtils::EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions)
{
    for (SceneObject* visited = &object;
         visited && (HasZero(visited->LossyScale()) || visited->GetInParents<IGrowsWhenShown>(true));
         visited = visited->Parent())
    {
        const glm::vec3 scale = visited->LocalScale();
        if (!HasZero(scale) && !visited->Get<IGrowsWhenShown>())
            continue;
        visited->SetLocalScale(1);
        revertActions.push_back({visited, [visited, scale]
                                 {
                                     visited->SetLocalScale(scale);
                                 }});
    }
    return !revertActions.empty();
}

glm::vec3 CanvasHelper::TransformPosition(const SceneObject& source, const Canvas& target)
{
    const Canvas* canvas = Canvas::Of(source);
    return canvas ? TransformPosition(source.Position(), canvas->Root(), target) : source.Position();
}

glm::vec3 CanvasHelper::TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target)
{
    return target.Owner().TransformPoint(source.Owner().InverseTransformPoint(position));
}

Ref<Texture> Texture2DExtensions::ToReadable(const Texture& texture)
{
    Ref<Texture> copy = Texture::Temporary(texture.Size(), 0);
    Blit(&texture, copy);
    return copy;
}

} // namespace game
