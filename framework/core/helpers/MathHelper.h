#pragma once

#include <algorithm>
#include <bit>
#include <cstdint>
#include <span>
#include <utility>
#include <vector>

#include <glm/vec3.hpp>

#include "framework/core/Engine.h"

namespace velk::MathHelper
{

enum class RoundingMode
{
    Floor,
    Nearest, // halves round to the even neighbour
    Ceil
};

template <class T>
T Min(T a, T b)
{
    return std::min(a, b);
}

template <class T>
T Max(T a, T b)
{
    return std::max(a, b);
}

// The minimum is tested first, so it wins when it is the larger of the two.
template <class T>
T Limit(T value, std::type_identity_t<T> min, std::type_identity_t<T> max)
{
    return value < min ? min : value > max ? max : value;
}

inline float Saturate(float value)
{
    return Limit(value, 0.f, 1.f);
}

inline bool IsOutsideLimit(float value, float min, float max)
{
    return value < min || value > max;
}

// The remainder takes the sign of `m`; `m` = 0 gives x.
int PositiveModulo(int x, int m);
float PositiveModulo(float x, float m);

// Angles in degrees. A range with min > max wraps around: 300 to 60 holds 0.
float LimitAngle(float value, float min, float max);
bool IsOutsideAngle(float value, float min, float max);
float Atan2Normalize(float value); // reverses the direction: from (-180, 180] to (0, 360]

inline bool IsPowerOfTwo(int n)
{
    return n != 0 && (n & (n - 1)) == 0;
}

glm::vec3 Lerp(glm::vec3 from, glm::vec3 to, float delta); // not clamped
glm::vec3 SetVectorLength(glm::vec3 vector, float size);
// `lineVec` must have length 1. Returns false and the zero vector for a line parallel to the plane.
bool LinePlaneIntersection(glm::vec3& intersection, glm::vec3 linePoint, glm::vec3 lineVec,
                           glm::vec3 planeNormal, glm::vec3 planePoint);

double Round(double value, RoundingMode mode);
float Round(float value, RoundingMode mode);
int RoundToInt(double value, RoundingMode mode); // throws OverflowError
int RoundToInt(float value, RoundingMode mode);
int MultiplyAndRound(int value, float byValue, RoundingMode mode);
// Rounds to a multiple of `nearest`, which is 10, 20, ...; halves round up: 15 gives 20.
int RoundToNearest(int value, int nearest);
// 1234 with 2 digits gives 1200. Numbers below 10 are rounded by `mode` instead.
double RoundToXLeadingDigits(double value, int leadingDigits, RoundingMode mode);

// Digits before the point; the smallest int for 0.
int CountDigits(double value);
float Average(std::span<const float> values); // NaN if empty
bool Approximately(float a, float b);

inline float AsFloat(int32_t bits)
{
    return std::bit_cast<float>(bits);
}

inline float AsFloat(uint32_t bits)
{
    return std::bit_cast<float>(bits);
}

inline double AsDouble(int64_t bits)
{
    return std::bit_cast<double>(bits);
}

inline double AsDouble(uint64_t bits)
{
    return std::bit_cast<double>(bits);
}

// Keeps the items that the filter accepts, asking once for each. Doesn't preserve the order.
template <class T, class Filter>
void BatchListFilter(std::vector<T>& list, Filter filter)
{
    size_t end = list.size();
    for (size_t keep = 0; keep < end;)
    {
        if (filter(std::as_const(list[keep])))
            ++keep;
        else if (--end != keep)
            list[keep] = std::move(list[end]);
    }
    list.resize(end);
}

} // namespace velk::MathHelper
