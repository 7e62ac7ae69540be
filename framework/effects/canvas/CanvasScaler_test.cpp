#include <gmock/gmock.h>

#include "engine/ui/Screen.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/canvas/CanvasScalerCustom.h"

namespace velk
{
namespace
{

class CanvasScalers : public EffectWorld
{
protected:
    // On a screen of 1080 x 1920.
    CanvasScalers() : EffectWorld(false, true)
    {
        AddContent("palette.json", "{}");
        TypeRegistry::Instance().Module("tests").Add<CanvasScalerCustom, CanvasScalerSettings>();
    }
    CanvasScalerCustom& Scaler(const std::string& settings)
    {
        AddContent("data/CanvasScalerSettings/tall.json", settings);
        AddContent("templates/Stage.json", R"({ "plain": true, "/Camera": { "plain": true, "Camera": {} },
            "/Canvas": { "Canvas": { "mode": "World" }, "CanvasScalerCustom": { "settings": "tall", "canvas": ".", "camera": "Camera" } } })");
        auto* scaler = Instantiate(*FindTemplate("Stage")).GetInChildren<CanvasScalerCustom>();
        Frame();
        return *scaler;
    }
};

TEST_F(CanvasScalers, TheCanvasFillsTheScreen)
{
    const auto& scaler = Scaler(R"({ "minAspect": 0.4, "maxAspect": 0.8, "blackBorder": true })");
    EXPECT_EQ(scaler.PixelsPerUnit(), glm::vec2(2));
    EXPECT_EQ(scaler.Owner().Find("~Top"), nullptr);
}

TEST_F(CanvasScalers, ABannerPushesTheCanvasUpAboveABlackBar)
{
    const auto& scaler =
        Scaler(R"({ "minAspect": 0.4, "maxAspect": 0.8, "shiftBottom": 100, "blackBorder": true })");
    EXPECT_FLOAT_EQ(scaler.Offset().y, 50);
    EXPECT_FLOAT_EQ(scaler.ShiftY(), 50);
    EXPECT_EQ(scaler.Owner().Find("~Top"), nullptr);
    EXPECT_NE(scaler.Owner().Find("~Bottom"), nullptr);
}

TEST_F(CanvasScalers, ScreensThatAreTooWideHaveBarsOnBothSides)
{
    const auto& scaler = Scaler(R"({ "minAspect": 0.3, "maxAspect": 0.45, "blackBorder": true })");
    EXPECT_GT(scaler.Offset().x, 0);
    ASSERT_TRUE(scaler.Owner().Find("~Left") && scaler.Owner().Find("~Right"));
    EXPECT_EQ(scaler.Owner().Find("~Left")->LocalScale(), scaler.Owner().Find("~Right")->LocalScale());
}

} // namespace
} // namespace velk
