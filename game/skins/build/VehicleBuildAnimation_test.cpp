#include <gmock/gmock.h>

#include "engine/core/Assets.h"
#include "engine/core/TestWorld.h"
#include "engine/motion/MotionTypes.h"
#include "game/skins/build/AVehicleBuildAnimation.h"
#include "game/skins/views/vehicles/CarViews.h"

using namespace game;

namespace
{

// A car with wheels and a bumper. The bumper's swipe angles, from 300 to 60 degrees, include 0.
struct VehicleBuild : TestWorld
{
    VehicleBuild() : TestWorld(true)
    {
        RegisterMotionTypes(TypeRegistry::Instance());
        AddContent("palette.json", "{}");
        AddContent("data/AnimatorController/wheels.json",
                   R"({"parameters": {"Wheels": false}, "states": {"Only": {}}})");
        AddContent("data/AnimatorController/bumper.json",
                   R"({"parameters": {"Bumper": false}, "states": {"Only": {}}})");

        Car = &SceneObject::New("Car", nullptr, true).Add<CarViewInSlot>();
        for (const char* part : {"wheels", "bumper"})
            SceneObject::New(part, &Car->Owner(), true)
                .Add<Animator>()
                .SetController(Assets::Require<AnimatorController>(part));
        Build->Components = {{"Exhaust", false, CarPartType::BackAttachment, {0, 360}},
                             {"Wheels", false, CarPartType::Undefined, {100, 200}, 0.5f},
                             {"Bumper", false, CarPartType::FrontAttachment, {300, 60}, 0.5f}};
        Build->SignalOnComplete.Add([this] { ++Completed; });
        Skin->FrontAttachment = Make<CarFrontAttachmentDefinition>();
    }

    void Begin() { Build->InitializeForUnit(*Skin, *Car, nullptr); }
    bool IsAttached(const char* part, const char* step) const
    {
        return Car->Owner().Find(part)->Get<Animator>()->GetBool(step);
    }

    Ref<CarViewInSlot> Car;
    Ref<CarSkinDefinition> Skin = Make<CarSkinDefinition>();
    Ref<CarBuildAnimation> Build = Make<CarBuildAnimation>();
    int Completed = 0;
};

} // namespace

TEST_F(VehicleBuild, SwipesAttachThePartInTheirDirection)
{
    Begin();
    EXPECT_FALSE(Build->TryAttachComponentAtAngle(90)) << "this car has no exhaust to swipe for";
    EXPECT_TRUE(Build->TryAttachComponentAtAngle(-30));
    EXPECT_TRUE(IsAttached("bumper", "Bumper"));
    EXPECT_FALSE(IsAttached("wheels", "Wheels"));
    EXPECT_FALSE(Build->TryAttachComponentAtAngle(30)) << "it is there already";
    EXPECT_TRUE(Build->TryAttachComponentAtAngle(200));
    EXPECT_EQ(Completed, 1);
    EXPECT_FALSE(Build->AttachNextComponent());
    EXPECT_EQ(Completed, 1);
}

TEST_F(VehicleBuild, TapsSpeedUpOnlyTheCurrentVehicle)
{
    Begin();
    const auto now = float(Time::UnscaledNow());
    EXPECT_FLOAT_EQ(Build->NextAutoAttach, now + 0.3f + 0.5f);
    Build->ActivateSpeedup();
    Build->AttachNextComponent();
    EXPECT_FLOAT_EQ(Build->NextAutoAttach, now + 0.165f);

    Begin(); // the window was closed half-way
    EXPECT_FALSE(IsAttached("wheels", "Wheels"));
    EXPECT_EQ(Completed, 0);
    Build->AttachNextComponent();
    EXPECT_FLOAT_EQ(Build->NextAutoAttach, now + 0.5f);
    Build->AttachNextComponent();
    EXPECT_EQ(Completed, 1);
}
