#include "bench/workload/Track.h"

#include <cmath>

namespace workload
{
namespace
{

constexpr float Spacing = 5.f; // pixels

} // namespace

Track Track::Rounded(glm::vec2 min, glm::vec2 max, float radius)
{
    const glm::vec2 straight = max - min - 2.f * radius;
    const float arc = radius * QuarterTurn;
    const glm::vec2 starts[] = {
        {min.x + radius, min.y}, {max.x, min.y + radius}, {max.x - radius, max.y}, {min.x, max.y - radius}};
    const float length = 2.f * (straight.x + straight.y) + 4.f * arc;
    const int count = int(length / Spacing);

    Track track;
    for (int i = 0; i < count; ++i)
    {
        float distance = length * float(i) / float(count);
        for (int side = 0; side < 4; ++side)
        {
            const float sideLength = side % 2 == 0 ? straight.x : straight.y;
            const float angle = QuarterTurn * float(side);
            const glm::vec2 ahead(std::cos(angle), std::sin(angle));
            const glm::vec2 inwards(-ahead.y, ahead.x);
            if (distance < sideLength)
            {
                track._poses.push_back({starts[side] + ahead * distance, angle});
                break;
            }
            distance -= sideLength;
            if (distance < arc)
            {
                const float turn = distance / radius;
                const glm::vec2 center = starts[side] + ahead * sideLength + inwards * radius;
                track._poses.push_back(
                    {center + (ahead * std::sin(turn) - inwards * std::cos(turn)) * radius, angle + turn});
                break;
            }
            distance -= arc;
        }
    }
    return track;
}

Track::Pose Track::At(double fraction) const
{
    const double exactIndex = fraction * double(_poses.size());
    const auto index = size_t(exactIndex) % _poses.size();
    const Pose &from = _poses[index], &to = _poses[(index + 1) % _poses.size()];
    const auto blend = float(exactIndex - std::floor(exactIndex));
    float turn = to.Angle - from.Angle;
    if (turn < -QuarterTurn)
        turn += 4.f * QuarterTurn; // past the start
    return {from.Position + (to.Position - from.Position) * blend, from.Angle + turn * blend};
}

} // namespace workload
