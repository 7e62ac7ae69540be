#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/view/boot/LoaderDisplay.h"

using namespace velk;
using testing::ElementsAre;
using testing::FloatNear;

namespace
{

std::vector<std::string> LoaderCalls;
float SourceProgress = 0;

struct SlowSource : Component, IHasLoadingRoutine
{
    static void Describe(TypeBuilder<SlowSource>& type)
    {
        type.Base<Component>().Implements<IHasLoadingRoutine>();
    }
    Routine LoadingRoutine() override
    {
        LoaderCalls.push_back("load data");
        co_return;
    }
    float GetLoadingProgress() const override { return SourceProgress; }
};

struct TestLoader : GameLoader
{
    Routine InitializeGame() override
    {
        LoaderCalls.push_back("initialize");
        co_await NextFrame();
        InitializationProgress = 0.5f;
        co_await NextFrame();
        InitializationProgress = 1;
    }
    Routine OpenFirstScreen() override
    {
        LoaderCalls.push_back("first screen");
        co_await Seconds(1);
        LoaderCalls.push_back("opened");
    }
};

struct TestDisplay : ABaseLoaderDisplay
{
    void SetFillAmount(float amount) override { Shown = amount; }
    float Shown = -1;
};

struct BootTest : TestWorld
{
    BootTest() : TestWorld(true)
    {
        LoaderCalls.clear();
        SourceProgress = 0;
        TypeRegistry::Instance().Module("test").Add<SlowSource>();
        AddContent("scenes/Managers.json", R"({ "/Data": { "SlowSource": {} } })");
        AddContent("scenes/Sounds.json", R"({ "/Sounds": {} })");
        Loader.SignalOnProgressChanged.Add([this](float progress) { Reports.push_back(progress); });
    }

    SceneObject& Object = SceneObject::New("loader");
    TestLoader& Loader = Object.Add<TestLoader>();
    std::vector<float> Reports;
};

} // namespace

TEST_F(BootTest, LoadsScenesThenTheGameThenItsFirstScreen)
{
    SceneSetup managers{"Managers"}, sounds{"Sounds"}, unused{"Missing"};
    managers.RunLoadingRoutines = true;
    sounds.LoadPercentageWeight = 2;
    unused.IsSwitchedOff = true;
    Loader.LegacySceneLoadList = {managers, unused, sounds};
    const Ref<GameLoader> loader = &Loader;

    Run(std::chrono::seconds(1));
    EXPECT_THAT(LoaderCalls, ElementsAre("load data"));
    EXPECT_THAT(Reports.back(), FloatNear(0.125f, 1e-5f)) << "half of its quarter: the data is still to come";
    Run(std::chrono::seconds(10));
    EXPECT_THAT(TakeWarnings(), ElementsAre(testing::HasSubstr("SlowSource")));

    SourceProgress = 0.5f;
    Frame();
    EXPECT_THAT(Reports.back(), FloatNear(0.1875f, 1e-5f));
    SourceProgress = 1;
    Run(std::chrono::seconds(2));
    EXPECT_THAT(LoaderCalls, ElementsAre("load data", "initialize", "first screen", "opened"));
    EXPECT_TRUE(std::ranges::is_sorted(Reports));
    EXPECT_THAT(Reports, testing::Contains(FloatNear(0.75f, 1e-5f)));
    EXPECT_THAT(Reports, testing::Contains(FloatNear(0.875f, 1e-5f)));
    EXPECT_THAT(Reports.back(), FloatNear(1, 1e-5f));
    EXPECT_FALSE(loader) << "it is destroyed with its scene";
    EXPECT_EQ(Scenes::Active().Name(), "Sounds");
}

TEST_F(BootTest, ProgressNeverMovesBackAndIsRoundedDown)
{
    SceneObject& object = SceneObject::New("bar", nullptr, true);
    object.SetSize({200, 20});
    auto& label = SceneObject::New("label", &object, true).Add<PlainText>();
    auto& spark = SceneObject::New("spark", &object, true);
    auto& display = object.Add<TestDisplay>();
    display.LoadPercentageText = &label;
    display.LoadingBarRect = &object;
    display.SparkRect = &spark;
    Loader.SetEnabled(false);
    Frame();
    EXPECT_EQ(label.GetText(), "0%");

    Loader.SignalOnProgressChanged.Dispatch(0.999f);
    Loader.SignalOnProgressChanged.Dispatch(0.25f);
    EXPECT_EQ(label.GetText(), "99%");
    EXPECT_EQ(display.Shown, 0.999f);
    EXPECT_NEAR(spark.LocalPosition().x, 99.8f, 0.01f);
    Loader.SignalOnProgressChanged.Dispatch(0.9999999f);
    EXPECT_EQ(label.GetText(), "100%");
}
