#include "engine/world/WorldTweens.h"

#include "engine/motion/MemberTweens.h"
#include "engine/world/Light.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/TrailRenderer.h"

namespace engine
{

using detail::BlendMember;
using detail::TweenMember;

Tween TweenColors(LineRenderer& line, const Color& fromStart, const Color& fromEnd, const Color& toStart,
                  const Color& toEnd, float seconds)
{
    auto get = [] { return 0.f; };
    auto set = [=, &line](float fraction) {
        line.SetColors(Color::Lerp(fromStart, toStart, fraction), Color::Lerp(fromEnd, toEnd, fraction));
    };
    return Tween::To(get, set, 1.f, seconds).Target(&line);
}

Tween TweenWidths(TrailRenderer& trail, float start, float end, float seconds)
{
    auto get = [&trail] { return glm::vec2(trail.StartWidth(), trail.EndWidth()); };
    auto set = [&trail](glm::vec2 widths) { trail.SetWidths(widths.x, widths.y); };
    return Tween::To(get, set, glm::vec2(start, end), seconds).Target(&trail);
}

Tween TweenTime(TrailRenderer& trail, float end, float seconds)
{
    return TweenMember(trail, &TrailRenderer::Time, &TrailRenderer::SetTime, end, seconds);
}

Tween TweenColor(Light& light, const Color& end, float seconds)
{
    return TweenMember(light, &Light::GetColor, &Light::SetColor, end, seconds);
}

Tween TweenBlendColor(Light& light, const Color& end, float seconds)
{
    return BlendMember(light, &Light::GetColor, &Light::SetColor, end, seconds);
}

Tween TweenIntensity(Light& light, float end, float seconds)
{
    return TweenMember(light, &Light::Intensity, &Light::SetIntensity, end, seconds);
}

Tween TweenShadowStrength(Light& light, float end, float seconds)
{
    return TweenMember(light, &Light::ShadowStrength, &Light::SetShadowStrength, end, seconds);
}

} // namespace engine
