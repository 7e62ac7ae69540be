#include "engine/motion/Ease.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine
{
namespace
{

constexpr float Pi = std::numbers::pi_v<float>;

// Each family is written once, for gaining speed. The others mirror it.
enum class Family
{
    Sine,
    Quad,
    Cubic,
    Quart,
    Quint,
    Expo,
    Circ,
    Elastic,
    Back,
    Bounce
};

enum class Direction
{
    In,
    Out,
    InOut
};

float EaseInBounce(float t) // away from the start, in ever larger leaps
{
    constexpr float Steepness = 7.5625f;
    constexpr float Width = 2.75f;
    struct Leap
    {
        float Until, Middle, Height;
    };
    constexpr Leap Leaps[] = {
        {1.f, 0.f, 0.f}, {2.f, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {2.75f, 2.625f, 0.984375f}};
    float left = 1.f - t;
    for (const Leap& leap : Leaps)
        if (left <= leap.Until / Width)
        {
            float x = left - leap.Middle / Width;
            return 1.f - (Steepness * x * x + leap.Height);
        }
    return 0.f;
}

float EaseInElastic(float t, float amplitude, float period)
{
    float shift = period / 4.f;
    if (amplitude < 1.f)
        amplitude = 1.f;
    else
        shift = period / (2.f * Pi) * std::asin(1.f / amplitude);
    return -amplitude * std::exp2(10.f * (t - 1.f)) * std::sin((t - 1.f - shift) * 2.f * Pi / period);
}

float EaseIn(Family family, float t, float strength, float period)
{
    switch (family)
    {
    case Family::Sine:
        return 1.f - std::cos(t * Pi / 2.f);
    case Family::Quad:
        return t * t;
    case Family::Cubic:
        return t * t * t;
    case Family::Quart:
        return t * t * t * t;
    case Family::Quint:
        return t * t * t * t * t;
    case Family::Expo:
        return std::exp2(10.f * (t - 1.f));
    case Family::Circ:
        return 1.f - std::sqrt(1.f - t * t);
    case Family::Elastic:
        return EaseInElastic(t, strength, period);
    case Family::Back:
        return t * t * ((strength + 1.f) * t - strength);
    case Family::Bounce:
        return EaseInBounce(t);
    }
    return t;
}

float EaseFlash(Ease ease, float t, const EaseShape& shape)
{
    int count = std::max(1, int(shape.Strength));
    bool endsAtGoal = count % 2 == 1;
    float progress = t * float(count);
    int stretch = std::min(int(progress), count - 1);
    float done = progress - float(stretch);
    if (ease == Ease::InFlash)
        done = done * done;
    else if (ease == Ease::OutFlash)
        done = 1.f - (1.f - done) * (1.f - done);
    else if (ease == Ease::InOutFlash)
        done = done * done * (3.f - 2.f * done);
    float value = stretch % 2 == 0 ? done : 1.f - done;

    // The swings die down towards the last value, or grow out of the first.
    float power = std::clamp(shape.Period, -1.f, 1.f);
    if (power < 0.f)
        return value * (1.f + power * (1.f - t));
    return std::lerp(value, endsAtGoal ? 1.f : 0.f, power * t);
}

} // namespace

float Eased(Ease ease, float t, const EaseShape& shape)
{
    if (!(t > 0.f)) // NaN counts as the start
        return 0.f;
    if (ease >= Ease::Flash)
        return EaseFlash(ease, std::min(t, 1.f), shape);
    if (t >= 1.f)
        return 1.f;
    if (ease == Ease::OutQuad) // by far the most common
        return t * (2.f - t);
    if (ease <= Ease::Linear)
        return t;

    int index = int(ease) - int(Ease::InSine);
    auto family = Family(index / 3);
    auto direction = Direction(index % 3);

    float strength = shape.Strength;
    float period = shape.Period > 0.f ? shape.Period : 0.3f;
    if (direction == Direction::InOut)
    {
        if (family == Family::Back)
            strength *= 1.525f; // so that half the way overshoots as far as the whole
        if (family == Family::Elastic && shape.Period <= 0.f)
            period = 0.45f;
        return t < 0.5f ? EaseIn(family, 2.f * t, strength, period) / 2.f
                        : 1.f - EaseIn(family, 2.f - 2.f * t, strength, period) / 2.f;
    }
    return direction == Direction::In ? EaseIn(family, t, strength, period)
                                      : 1.f - EaseIn(family, 1.f - t, strength, period);
}

} // namespace engine
