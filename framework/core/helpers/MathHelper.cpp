#include "framework/core/helpers/MathHelper.h"

#include <cmath>
#include <limits>
#include <numeric>
#include <string>

#include <glm/geometric.hpp>

#include "engine/base/Errors.h"

namespace velk::MathHelper
{
namespace
{

template <class T>
T RoundBy(T value, RoundingMode mode)
{
    switch (mode)
    {
    case RoundingMode::Floor:
        return std::floor(value);
    case RoundingMode::Nearest:
        return std::nearbyint(value);
    case RoundingMode::Ceil:
        return std::ceil(value);
    }
    throw ArgumentOutOfRange("roundingMode", std::to_string(static_cast<int>(mode)));
}

int ToInt(double value)
{
    constexpr double Limit = 2147483648.; // 2^31
    if (!(value >= -Limit && value < Limit))
        throw OverflowError("Value was either too large or too small for an Int32.");
    return static_cast<int>(value);
}

} // namespace

int PositiveModulo(int x, int m)
{
    if (m == 0)
        return x;
    if (m == -1)
        return 0;
    const int remainder = x % m;
    return remainder < 0 ? remainder + m : remainder;
}

float PositiveModulo(float x, float m)
{
    const float remainder = std::fmod(x, m);
    const bool hasOtherSign = (m > 0 && remainder < 0) || (m < 0 && remainder > 0);
    return hasOtherSign ? remainder + m : remainder;
}

float LimitAngle(float value, float min, float max)
{
    if (min < max)
        return Limit(value, min, max);
    if (!(min > max))
        return min;
    if (value > min || value < max)
        return value;
    return value <= (min + max) * 0.5f ? max : min;
}

bool IsOutsideAngle(float value, float min, float max)
{
    if (min < max)
        return value < min || value > max;
    if (min > max)
        return !(value > min) && value >= max;
    return true;
}

float Atan2Normalize(float value)
{
    return value < 0 ? -value : 360 - value;
}

glm::vec3 Lerp(glm::vec3 from, glm::vec3 to, float delta)
{
    return from + (to - from) * delta;
}

glm::vec3 SetVectorLength(glm::vec3 vector, float size)
{
    const float length = glm::length(vector);
    return length > 0 ? vector / length * size : glm::vec3(0);
}

bool LinePlaneIntersection(glm::vec3& intersection, glm::vec3 linePoint, glm::vec3 lineVec,
                           glm::vec3 planeNormal, glm::vec3 planePoint)
{
    intersection = glm::vec3(0);
    const float slope = glm::dot(lineVec, planeNormal);
    if (slope == 0)
        return false;
    const float distance = glm::dot(planePoint - linePoint, planeNormal) / slope;
    intersection = linePoint + SetVectorLength(lineVec, distance);
    return true;
}

double Round(double value, RoundingMode mode)
{
    return RoundBy(value, mode);
}

float Round(float value, RoundingMode mode)
{
    return RoundBy(value, mode);
}

int RoundToInt(double value, RoundingMode mode)
{
    return ToInt(RoundBy(value, mode));
}

int RoundToInt(float value, RoundingMode mode)
{
    return ToInt(static_cast<double>(RoundBy(value, mode)));
}

int MultiplyAndRound(int value, float byValue, RoundingMode mode)
{
    return RoundToInt(static_cast<float>(value) * byValue, mode);
}

int RoundToNearest(int value, int nearest)
{
    if (nearest <= 0 || nearest % 10 != 0)
        throw ArgumentOutOfRange("nearest",
                                 std::to_string(nearest) + ". Must round to a positive multiple of 10");
    const int64_t step = nearest;
    return ToInt(static_cast<double>((value + step * 5 / 10) / step * step));
}

double RoundToXLeadingDigits(double value, int leadingDigits, RoundingMode mode)
{
    if (std::fabs(value) < 10)
        return Round(value, mode);
    if (!std::isfinite(value))
        return value;
    const int zeros = CountDigits(value) - leadingDigits;
    for (int i = 0; i < zeros; ++i)
        value /= 10;
    value = std::round(value);
    for (int i = 0; i < zeros; ++i)
        value *= 10;
    return value;
}

int CountDigits(double value)
{
    const double digits = std::floor(std::log10(std::fabs(value)) + 1);
    return std::isfinite(digits) ? static_cast<int>(digits) : std::numeric_limits<int>::min();
}

float Average(std::span<const float> values)
{
    if (values.empty())
        return std::numeric_limits<float>::quiet_NaN();
    return std::accumulate(values.begin(), values.end(), 0.f) / static_cast<float>(values.size());
}

bool Approximately(float a, float b)
{
    constexpr float Smallest = std::numeric_limits<float>::denorm_min();
    return std::fabs(b - a) < std::max(0.000001f * std::max(std::fabs(a), std::fabs(b)), 8 * Smallest);
}

} // namespace velk::MathHelper
