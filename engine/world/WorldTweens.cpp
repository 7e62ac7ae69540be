#include "engine/world/WorldTweens.h"

#include "engine/world/Light.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/TrailRenderer.h"

namespace engine
{

Tween TweenColors(LineRenderer& line, const Color& fromStart, const Color& fromEnd, const Color& toStart,
                  const Color& toEnd, float seconds)
{
    auto get = []
    {
        return 0.f;
    };
    auto set = [=, &line](float share)
    {
        line.SetColors(Color::Lerp(fromStart, toStart, share), Color::Lerp(fromEnd, toEnd, share));
    };
    return Tween::To(get, set, 1.f, seconds).Target(&line);
}

Tween TweenWidths(TrailRenderer& trail, float start, float end, float seconds)
{
    auto get = [&trail]
    {
        return glm::vec2(trail.StartWidth(), trail.EndWidth());
    };
    auto set = [&trail](glm::vec2 widths)
    {
        trail.SetWidths(widths.x, widths.y);
    };
    return Tween::To(get, set, glm::vec2(start, end), seconds).Target(&trail);
}

Tween TweenTime(TrailRenderer& trail, float end, float seconds)
{
    auto get = [&trail]
    {
        return trail.Time();
    };
    auto set = [&trail](float time)
    {
        trail.SetTime(time);
    };
    return Tween::To(get, set, end, seconds).Target(&trail);
}

Tween TweenColor(Light& light, const Color& end, float seconds)
{
    auto get = [&light]
    {
        return light.GetColor();
    };
    auto set = [&light](const Color& color)
    {
        light.SetColor(color);
    };
    return Tween::To(get, set, end, seconds).Target(&light);
}

Tween TweenBlendColor(Light& light, const Color& end, float seconds)
{
    auto get = [&light]
    {
        return light.GetColor();
    };
    auto set = [&light](const Color& color)
    {
        light.SetColor(color);
    };
    return Tween::Blend(get, set, end, seconds).Target(&light);
}

Tween TweenIntensity(Light& light, float end, float seconds)
{
    auto get = [&light]
    {
        return light.Intensity();
    };
    auto set = [&light](float intensity)
    {
        light.SetIntensity(intensity);
    };
    return Tween::To(get, set, end, seconds).Target(&light);
}

Tween TweenShadowStrength(Light& light, float end, float seconds)
{
    auto get = [&light]
    {
        return light.ShadowStrength();
    };
    auto set = [&light](float strength)
    {
        light.SetShadowStrength(strength);
    };
    return Tween::To(get, set, end, seconds).Target(&light);
}

} // namespace engine
