#include <glm/geometric.hpp>
#include <gmock/gmock.h>

#include "framework/effects/core/PathMath.h"

namespace velk
{
namespace
{

TEST(PathMath, ConvertsProgressToAPosition)
{
    const glm::vec3 path[] = {{0, 0, 0}, {1, 0, 0}, {1, 1, 0}};
    const auto flat = [](glm::vec2 position) { return glm::vec3(position, 0); };
    const std::pair<glm::vec3, glm::vec3> cases[] = {
        {flat(PathMath::GetRectPosition(2, 1, 0.5f)), {2, -1, 0}},
        {flat(PathMath::GetRectPosition(2, 1, 1)), {0, 0, 0}},
        {flat(PathMath::GetRectPositionUniform(2, 1, 0.375f)), {2, -0.5f, 0}},
        {PathMath::GetLinePosition(path, 0.75f, false), {1, 0.5f, 0}},
        {PathMath::GetLinePosition(path, 1.5f, false), {1, 2, 0}},
        {PathMath::GetLinePosition(path, 2, true), {1, 1, 0}},
        {PathMath::GetLinePosition(path, 0, true), {0, 0, 0}},
        {PathMath::GetLinePosition({}, 0.5f, true), {0, 0, 0}}};
    for (size_t i = 0; i < std::size(cases); ++i)
        EXPECT_LT(glm::distance(cases[i].first, cases[i].second), 1e-4f) << "case " << i;
    EXPECT_NEAR(PathMath::GetDistribution(4, 0.2f).DelayDistribution, 0.0667f, 1e-4f);
}

} // namespace
} // namespace velk
