#pragma once

#include <algorithm>
#include <cmath>

#include <glm/geometric.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "framework/core/Engine.h"

// Copies of vectors with some components changed: WithX(v, 0), WithAddXZ(v, 1, 2), ClampY(v, 0, 5).
namespace velk
{

// clang-format off
inline glm::vec2 xy(glm::vec3 v) { return {v.x, v.y}; }
inline glm::vec2 xz(glm::vec3 v) { return {v.x, v.z}; }
inline glm::vec2 yz(glm::vec3 v) { return {v.y, v.z}; }
inline glm::vec2 yx(glm::vec3 v) { return {v.y, v.x}; }
inline glm::vec2 zx(glm::vec3 v) { return {v.z, v.x}; }
inline glm::vec2 zy(glm::vec3 v) { return {v.z, v.y}; }

inline glm::vec3 WithX(glm::vec3 v, float x) { return {x, v.y, v.z}; }
inline glm::vec3 WithY(glm::vec3 v, float y) { return {v.x, y, v.z}; }
inline glm::vec3 WithZ(glm::vec3 v, float z) { return {v.x, v.y, z}; }
inline glm::vec3 WithXY(glm::vec3 v, float x, float y) { return {x, y, v.z}; }
inline glm::vec3 WithXZ(glm::vec3 v, float x, float z) { return {x, v.y, z}; }
inline glm::vec3 WithYZ(glm::vec3 v, float y, float z) { return {v.x, y, z}; }
inline glm::vec2 WithX(glm::vec2 v, float x) { return {x, v.y}; }
inline glm::vec2 WithY(glm::vec2 v, float y) { return {v.x, y}; }
inline glm::vec4 WithX(glm::vec4 v, float x) { return {x, v.y, v.z, v.w}; }
inline glm::vec4 WithY(glm::vec4 v, float y) { return {v.x, y, v.z, v.w}; }
inline glm::vec4 WithZ(glm::vec4 v, float z) { return {v.x, v.y, z, v.w}; }
inline glm::vec4 WithW(glm::vec4 v, float w) { return {v.x, v.y, v.z, w}; }
inline glm::vec3 WithZ(glm::vec2 v, float z) { return {v.x, v.y, z}; }

inline glm::vec3 WithAddX(glm::vec3 v, float x) { return {v.x + x, v.y, v.z}; }
inline glm::vec3 WithAddY(glm::vec3 v, float y) { return {v.x, v.y + y, v.z}; }
inline glm::vec3 WithAddZ(glm::vec3 v, float z) { return {v.x, v.y, v.z + z}; }
inline glm::vec3 WithAddXY(glm::vec3 v, float x, float y) { return {v.x + x, v.y + y, v.z}; }
inline glm::vec3 WithAddXZ(glm::vec3 v, float x, float z) { return {v.x + x, v.y, v.z + z}; }
inline glm::vec3 WithAddYZ(glm::vec3 v, float y, float z) { return {v.x, v.y + y, v.z + z}; }
inline glm::vec2 WithAddX(glm::vec2 v, float x) { return {v.x + x, v.y}; }
inline glm::vec2 WithAddY(glm::vec2 v, float y) { return {v.x, v.y + y}; }
inline glm::vec3 WithAddAll(glm::vec3 v, float x, float y, float z) { return v + glm::vec3(x, y, z); }
inline glm::vec3 WithAddAll(glm::vec3 v, float value) { return v + value; }
inline glm::vec2 WithAddAll(glm::vec2 v, float x, float y) { return v + glm::vec2(x, y); }
inline glm::vec2 WithAddAll(glm::vec2 v, float value) { return v + value; }

inline glm::vec3 WithMultX(glm::vec3 v, float x) { return {v.x * x, v.y, v.z}; }
inline glm::vec3 WithMultY(glm::vec3 v, float y) { return {v.x, v.y * y, v.z}; }
inline glm::vec3 WithMultZ(glm::vec3 v, float z) { return {v.x, v.y, v.z * z}; }
inline glm::vec3 WithMultXY(glm::vec3 v, float x, float y) { return {v.x * x, v.y * y, v.z}; }
inline glm::vec3 WithMultXZ(glm::vec3 v, float x, float z) { return {v.x * x, v.y, v.z * z}; }
inline glm::vec3 WithMultYZ(glm::vec3 v, float y, float z) { return {v.x, v.y * y, v.z * z}; }
inline glm::vec2 WithMultX(glm::vec2 v, float x) { return {v.x * x, v.y}; }
inline glm::vec2 WithMultY(glm::vec2 v, float y) { return {v.x, v.y * y}; }
inline glm::vec3 WithMultAll(glm::vec3 v, float x, float y, float z) { return v * glm::vec3(x, y, z); }
inline glm::vec2 WithMultAll(glm::vec2 v, float x, float y) { return v * glm::vec2(x, y); }
// clang-format on

// Ranges are (min, max). The minimum is tested first, so it wins when it is the larger one.
namespace detail
{
inline float Clamped(float value, glm::vec2 range)
{
    return value < range.x ? range.x : value > range.y ? range.y : value;
}
} // namespace detail

inline glm::vec3 ClampX(glm::vec3 v, glm::vec2 range)
{
    return WithX(v, detail::Clamped(v.x, range));
}

inline glm::vec3 ClampX(glm::vec3 v, float min, float max)
{
    return ClampX(v, glm::vec2(min, max));
}

inline glm::vec3 ClampY(glm::vec3 v, glm::vec2 range)
{
    return WithY(v, detail::Clamped(v.y, range));
}

inline glm::vec3 ClampY(glm::vec3 v, float min, float max)
{
    return ClampY(v, glm::vec2(min, max));
}

inline glm::vec3 ClampZ(glm::vec3 v, glm::vec2 range)
{
    return WithZ(v, detail::Clamped(v.z, range));
}

inline glm::vec3 ClampZ(glm::vec3 v, float min, float max)
{
    return ClampZ(v, glm::vec2(min, max));
}

inline glm::vec3 ClampXY(glm::vec3 v, glm::vec2 range1, glm::vec2 range2)
{
    return ClampY(ClampX(v, range1), range2);
}

inline glm::vec3 ClampXY(glm::vec3 v, float min1, float max1, float min2, float max2)
{
    return ClampXY(v, {min1, max1}, {min2, max2});
}

inline glm::vec3 ClampXZ(glm::vec3 v, glm::vec2 range1, glm::vec2 range2)
{
    return ClampZ(ClampX(v, range1), range2);
}

inline glm::vec3 ClampXZ(glm::vec3 v, float min1, float max1, float min2, float max2)
{
    return ClampXZ(v, {min1, max1}, {min2, max2});
}

inline glm::vec3 ClampYZ(glm::vec3 v, glm::vec2 range1, glm::vec2 range2)
{
    return ClampZ(ClampY(v, range1), range2);
}

inline glm::vec3 ClampYZ(glm::vec3 v, float min1, float max1, float min2, float max2)
{
    return ClampYZ(v, {min1, max1}, {min2, max2});
}

inline glm::vec3 ClampAll(glm::vec3 v, glm::vec2 rangeX, glm::vec2 rangeY, glm::vec2 rangeZ)
{
    return ClampZ(ClampY(ClampX(v, rangeX), rangeY), rangeZ);
}

inline glm::vec3 ClampAll(glm::vec3 v, glm::vec2 range)
{
    return ClampAll(v, range, range, range);
}

inline glm::vec3 ClampAll(glm::vec3 v, float minX, float maxX, float minY, float maxY, float minZ, float maxZ)
{
    return ClampAll(v, {minX, maxX}, {minY, maxY}, {minZ, maxZ});
}

// Each component becomes 1 if it is 0 or more, otherwise -1.
inline glm::vec3 ScaledToOne(glm::vec3 v)
{
    const auto sign = [](float value) { return value >= 0 ? 1.f : -1.f; };
    return {sign(v.x), sign(v.y), sign(v.z)};
}

inline glm::vec3 MultiplyElementWise(glm::vec3 v, glm::vec3 u)
{
    return v * u;
}

inline glm::vec3 DivideElementWise(glm::vec3 v, glm::vec3 u)
{
    return v / u;
}

inline glm::vec3 MultiplyElementWise(glm::vec2 v, glm::vec2 u)
{
    return glm::vec3(v * u, 0);
}

inline glm::vec3 DivideElementWise(glm::vec2 v, glm::vec2 u)
{
    return glm::vec3(v / u, 0);
}

// A distance of 0 gives `v`, 1 gives `target`, more overshoots.
inline glm::vec3 Towards(glm::vec3 v, glm::vec3 target, float normalizedDistance)
{
    return v + (target - v) * normalizedDistance;
}

inline glm::vec3 InBetween(glm::vec3 v, glm::vec3 other)
{
    return Towards(v, other, 0.5f);
}

inline glm::vec3 NearestPointOnAxis(glm::vec3 axisDirection, glm::vec3 point, bool isNormalized = false)
{
    const auto direction = isNormalized ? axisDirection : glm::normalize(axisDirection);
    return direction * glm::dot(point, direction);
}

inline glm::vec3 NearestPointOnLine(glm::vec3 lineDirection, glm::vec3 point, glm::vec3 pointOnLine,
                                    bool isNormalized = false)
{
    return pointOnLine + NearestPointOnAxis(lineDirection, point - pointOnLine, isNormalized);
}

inline glm::vec2 ProjectOn(glm::vec2 vector, glm::vec2 onNormal)
{
    return onNormal * glm::dot(vector, onNormal) / glm::dot(onNormal, onNormal);
}

inline float MinAbsComponent(glm::vec3 v)
{
    return std::min({std::fabs(v.x), std::fabs(v.y), std::fabs(v.z)});
}

// Corners in either order; points on an edge are inside.
inline bool PointInTriangle2D(glm::vec2 p, glm::vec2 t0, glm::vec2 t1, glm::vec2 t2)
{
    const float s = t0.y * t2.x - t0.x * t2.y + (t2.y - t0.y) * p.x + (t0.x - t2.x) * p.y;
    const float t = t0.x * t1.y - t0.y * t1.x + (t0.y - t1.y) * p.x + (t1.x - t0.x) * p.y;
    const float area = -t1.y * t2.x + t0.y * (t2.x - t1.x) + t0.x * (t1.y - t2.y) + t1.x * t2.y;
    return area < 0 ? s <= 0 && t <= 0 && s + t >= area : s >= 0 && t >= 0 && s + t <= area;
}

} // namespace velk
