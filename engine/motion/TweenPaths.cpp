#include "engine/motion/TweenPaths.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine::detail
{
namespace
{

// At least out and back.
int SwingsOf(const TweenShape& shape, double seconds)
{
    return std::max(2, int(std::lround(shape.Count * seconds)));
}

double Smooth(double from, double to, double t)
{
    return from + (to - from) * (1 - std::cos(t * std::numbers::pi)) / 2;
}

// -1 to 1, always the same for the same numbers.
double Chance(uint32_t seed, uint32_t index)
{
    uint32_t x = seed * 0x9E3779B9u + index * 0x85EBCA6Bu;
    x = (x ^ x >> 16) * 0x7FEB352Du;
    x = (x ^ x >> 15) * 0x846CA68Bu;
    return double(x ^ x >> 16) / 2147483647.5 - 1;
}

// The offset on one axis after some of `count` shakes: 0 at the start and at the end.
double ShakePoint(const TweenRecord& record, int axis, int shake, int count)
{
    if (shake == 0 || shake == count)
        return 0;
    double strength = record.End[axis] * (record.Shape.FadeOut ? 1 - double(shake) / count : 1);
    double spread = record.Shape.Strength * std::numbers::pi / 180;
    // Back and forth along the strength, each time turned by a random angle.
    double angle = std::atan2(std::abs(record.End[1]), std::abs(record.End[0])) + shake * std::numbers::pi +
                   spread * Chance(record.Seed, uint32_t(shake));
    if (axis == 0)
        return strength * std::cos(angle);
    if (axis == 1)
        return strength * std::sin(angle);
    return strength * std::cos(shake * std::numbers::pi +
                               spread * Chance(record.Seed + uint32_t(axis), uint32_t(shake)));
}

} // namespace

// A swing is the move from one far point to the next; the last lasts twice as long as the first.
double PunchAt(const TweenShape& shape, double seconds, double t)
{
    int count = SwingsOf(shape, seconds);
    if (t <= 0 || t >= 1)
        return 0;
    auto farPoint = [&](int swing) {
        if (swing < 0 || swing == count - 1)
            return 0.0;
        double left = 1 - double(swing) / count;
        return swing % 2 == 0 ? left : -left * shape.Strength;
    };
    double begin = 0;
    for (int swing = 0;; ++swing)
    {
        double length = (1 + double(swing) / (count - 1)) / (1.5 * count);
        if (t < begin + length || swing == count - 1)
        {
            double fraction = std::min(1.0, (t - begin) / length);
            if (swing == 0)
                return farPoint(0) * std::sin(fraction * std::numbers::pi / 2); // a blow starts at full speed
            return Smooth(farPoint(swing - 1), farPoint(swing), fraction);
        }
        begin += length;
    }
}

double ShakeAt(const TweenRecord& record, int axis, double t)
{
    if (t <= 0 || t >= 1)
        return 0;
    int count = SwingsOf(record.Shape, record.Seconds);
    int shake = std::min(int(t * count), count - 1);
    return Smooth(ShakePoint(record, axis, shake, count), ShakePoint(record, axis, shake + 1, count),
                  t * count - shake);
}

double JumpAt(const TweenShape& shape, double t)
{
    if (t <= 0 || t >= 1)
        return 0;
    double progress = t * std::max(1, shape.Count);
    double fraction = progress - std::floor(progress);
    return shape.Strength * 4 * fraction * (1 - fraction);
}

} // namespace engine::detail
