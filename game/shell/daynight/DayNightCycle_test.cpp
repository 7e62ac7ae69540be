#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/UiTypes.h"
#include "game/shell/daynight/DayNightCycle.h"

namespace game
{
namespace
{

class DayNight : public TestWorld
{
protected:
    DayNight() : TestWorld(true)
    {
        RegisterUiTypes(TypeRegistry::Instance());
        AddContent("palette.json", "{}");
        AddContent("data/DayNightColorPreset/bright.json", R"({ "gradient": ["#000000", "#FFFFFF"] })");
        AddContent("templates/House.json",
                   R"({ "Image": { "color": "#FF8000" }, "DayNightColorReceiver": "bright",
            "/Sun": { "DayNightTrajectoryWithinParent": { "x": [[0, 0], [1, 1]], "y": [[0, 0.5], [1, 0.5]] } } })");
        TypeRegistry::Instance()
            .Module("tests")
            .Add<DayNightColorPreset, DayNightColorReceiver, DayNightTrajectoryWithinParent>();
    }
};

TEST_F(DayNight, TimeAdvancesAndWrapsAround)
{
    auto& player = SceneObject::New("Day").Add<DayNightCyclePlayer>();
    Run(std::chrono::seconds(5));
    EXPECT_NEAR(DayNightCyclePlayer::CurrentTime(), 0.25f, 1e-3f);
    Run(std::chrono::seconds(20));
    EXPECT_NEAR(DayNightCyclePlayer::CurrentTime(), 0.25f, 1e-2f);
    player.SetEnabled(false);
    Run(std::chrono::seconds(5));
    EXPECT_NEAR(DayNightCyclePlayer::CurrentTime(), 0.25f, 1e-2f);
}

TEST_F(DayNight, PicturesAreTintedAndRestoredAfterwards)
{
    DayNightCyclePlayer::SetCurrentTime(0.5f);
    SceneObject& house = Instantiate(*FindTemplate("House"));
    const auto* picture = house.Get<Image>();
    EXPECT_NEAR(picture->GetColor().R, 0.5f, 0.01f);
    EXPECT_NEAR(picture->GetColor().G, 0.25f, 0.01f);
    DayNightCyclePlayer::SetCurrentTime(1);
    EXPECT_NEAR(picture->GetColor().R, 1, 0.01f);
    DayNightCyclePlayer::SetCurrentTime(0);
    house.SetActive(false);
    EXPECT_EQ(picture->GetColor(), Color::Hex(0xFF8000));
}

TEST_F(DayNight, TheSunMovesAcrossItsParent)
{
    SceneObject& house = Instantiate(*FindTemplate("House"));
    house.SetSize({1000, 500});
    const SceneObject& sun = *house.Find("Sun");
    DayNightCyclePlayer::SetCurrentTime(0.75f);
    EXPECT_NEAR(sun.LocalPosition().x, 250, 0.1f);
    EXPECT_NEAR(sun.LocalPosition().y, 0, 0.1f);
}

} // namespace
} // namespace game
