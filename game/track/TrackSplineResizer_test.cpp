#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "game/track/TrackSplineResizer.h"

using namespace game;

namespace
{

using TrackSplineResizerTest = TestWorld;

TEST_F(TrackSplineResizerTest, TallerScreensLengthenOnlyTheSides)
{
    SceneObject& area = SceneObject::New("Area", nullptr, true);
    auto& spline = area.Add<Spline>();
    auto& resizer = area.Add<TrackSplineResizer>();
    resizer.TrackSpline = &spline;
    resizer.EarningAreaTransform = &area;
    const auto nodesAt = [&](float height) {
        area.SetSizeDelta({1000, height}); // at any time: a phone may be unfolded
        Frame();
        return spline.Nodes();
    };

    const auto reference = nodesAt(658.59f), tall = nodesAt(858.59f);
    ASSERT_EQ(reference.size(), 10u);
    EXPECT_EQ(reference[2].Position, glm::vec3(111, -444, 0));
    EXPECT_EQ(reference[7].Position, glm::vec3(111, 540, 0));
    EXPECT_EQ(tall[0], reference[0]) << "the finish line stays";
    for (int i = 1; i <= 4; ++i) // below the middle
        EXPECT_NEAR(reference[size_t(i)].Position.y - tall[size_t(i)].Position.y, 100, 0.01f) << i;
    for (int i = 5; i <= 8; ++i)
        EXPECT_NEAR(tall[size_t(i)].Position.y - reference[size_t(i)].Position.y, 100, 0.01f) << i;

    resizer.HasHorizontalStraightStretch = false;
    EXPECT_EQ(nodesAt(658.59f).size(), 8u);
    EXPECT_EQ(spline.Nodes()[2].Position.x, 0);
}

} // namespace
