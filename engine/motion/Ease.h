#pragma once

#include <cstdint>

namespace engine
{

// How a motion gains and loses speed. The numbers are stored in content and save files.
enum class Ease : uint8_t
{
    Unset = 0,
    Linear = 1,
    InSine = 2,
    OutSine = 3,
    InOutSine = 4,
    InQuad = 5,
    OutQuad = 6,
    InOutQuad = 7,
    InCubic = 8,
    OutCubic = 9,
    InOutCubic = 10,
    InQuart = 11,
    OutQuart = 12,
    InOutQuart = 13,
    InQuint = 14,
    OutQuint = 15,
    InOutQuint = 16,
    InExpo = 17,
    OutExpo = 18,
    InOutExpo = 19,
    InCirc = 20,
    OutCirc = 21,
    InOutCirc = 22,
    InElastic = 23,
    OutElastic = 24,
    InOutElastic = 25,
    InBack = 26,
    OutBack = 27,
    InOutBack = 28,
    InBounce = 29,
    OutBounce = 30,
    InOutBounce = 31,
    Flash = 32, // to the end value and back, several times
    InFlash = 33,
    OutFlash = 34,
    InOutFlash = 35
};

constexpr Ease DefaultEase = Ease::OutQuad;
constexpr float DefaultOvershoot = 1.70158f; // overshoots by 10 %

// Further parameters of some eases.
struct EaseShape
{
    // The amplitude of elastic eases, how far back eases overshoot, or for flash eases the number
    // of stretches.
    float Strength = DefaultOvershoot;
    // The length of a swing of elastic eases (0: 0.3 of the whole), or the damping of flash eases: from -1
    // (grows) through 0 (none) to 1 (fades).
    float Period = 0.f;
};

// The fraction of the way that is covered after the fraction `t` of the time. `t` is clamped to 0..1, and
// both ends are exact.
float Eased(Ease ease, float t, const EaseShape& shape = {});

} // namespace engine
