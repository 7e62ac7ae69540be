#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/view/window/animation/TweenAnimations.h"
#include "framework/view/window/animation/WindowAnimationPresetsController.h"
#include "framework/view/window/animation/WindowAnimationSegments.h"

using namespace velk;
using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

struct WindowAnimationTest : TestWorld
{
    WindowAnimationTest()
    {
        PopIn->StartState = glm::vec3(0.5f);
        PopIn->EndState = glm::vec3(1);
        PopIn->Duration = {0.2f, 0.5f};
        PopIn->ReverseDelay = 0.1f;
        PopIn->OpenEase = Ease::Linear;
    }

    void Listen(AWindowAnimationController& controller)
    {
        controller.OnOpenAnimationFinishedSignal.Add([this] { Calls.push_back("opened"); });
        controller.OnCloseAnimationFinishedSignal.Add([this] { Calls.push_back("closed"); });
    }
    WindowAnimationPresetsController& PresetsController()
    {
        auto& controller = Window.Add<WindowAnimationPresetsController>();
        controller.Content = &Content;
        controller.OpenAnimationPreset = Make<TweenWindowAnimationPreset>();
        controller.OpenAnimationPreset->Content = {PopIn, nullptr};
        controller.OpenAnimationPreset->Foreground = {PopIn}; // a part that this window doesn't have
        Listen(controller);
        return controller;
    }
    std::vector<std::string> TakeCalls() { return std::exchange(Calls, {}); }
    float Scale() const { return Content.LocalScale().x; }

    std::vector<std::string> Calls;
    Action<> Callback = [this] { Calls.push_back("callback"); };
    SceneObject& Window = SceneObject::New("window", nullptr, true);
    SceneObject& Content = SceneObject::New("content", &Window, true);
    Ref<TweenScaleAnimation> PopIn = Make<TweenScaleAnimation>();
};

} // namespace

TEST_F(WindowAnimationTest, AWindowPopsInAndOutAgain)
{
    auto& controller = PresetsController();
    EXPECT_TRUE(controller.IsOpened());
    controller.StartOpenAnimation(Callback);
    EXPECT_EQ(Scale(), 0.5f);
    Run(0.2s);
    EXPECT_EQ(Scale(), 0.5f) << "its delay";
    Run(0.18s);
    EXPECT_NEAR(Scale(), 0.75f, 0.05f);
    EXPECT_THAT(TakeCalls(), IsEmpty());
    Run(0.2s);
    EXPECT_THAT(TakeCalls(), ElementsAre("callback", "opened"));
    EXPECT_EQ(Scale(), 1);

    controller.StartCloseAnimation(Callback);
    Run(0.1s);
    EXPECT_EQ(Scale(), 1) << "the reverse delay";
    Run(0.35s);
    EXPECT_THAT(TakeCalls(), ElementsAre("closed", "callback"));
    EXPECT_EQ(Scale(), 0.5f);
}

// The window manager waits for this report: without it a window could never be closed.
TEST_F(WindowAnimationTest, InterruptedAnimationsReportTheirEndOnce)
{
    auto& controller = PresetsController();
    for (const auto time : {0.s, 0.1s, 0.4s})
    {
        SCOPED_TRACE(time.count());
        controller.StartOpenAnimation(Callback);
        Run(time);
        controller.FinishAnimation();
        EXPECT_EQ(Scale(), 1);
        Run(1s);
        EXPECT_THAT(TakeCalls(), ElementsAre("callback", "opened"));

        controller.StartCloseAnimation(Callback);
        Run(time);
        controller.FinishAnimation();
        EXPECT_EQ(Scale(), 0.5f);
        Run(1s);
        EXPECT_THAT(TakeCalls(), ElementsAre("closed", "callback"));
    }
    controller.StartOpenAnimation(Callback);
    Window.SetActive(false);
    EXPECT_THAT(TakeCalls(), ElementsAre("callback", "opened")) << "switched off before it began";
}

TEST_F(WindowAnimationTest, SegmentsThatCannotPlayAreSkipped)
{
    auto& controller = SceneObject::New("segments").Add<WindowAnimationController>();
    Listen(controller);
    controller.StartOpenAnimation();
    Run(0.1s);
    controller.StartCloseAnimation();
    EXPECT_THAT(TakeCalls(), ElementsAre("opened", "closed")) << "without segments";

    SceneObject& object = SceneObject::New("window");
    object.SetActive(false);
    auto& moving = object.Add<WindowTweenSegments>();
    moving.AnimationTarget = &Content;
    moving.TweenAnimations = {PopIn, PopIn};
    auto& full = object.Add<WindowAnimationController>();
    full.AnimationSegments = {&object.Add<WindowAnimationBridge>(), nullptr, &moving,
                              &object.Add<WindowTweenSegments>()};
    object.SetActive(true);
    Listen(full);
    full.StartOpenAnimation();
    Run(0.4s);
    EXPECT_THAT(TakeCalls(), IsEmpty());
    Run(0.2s);
    EXPECT_THAT(TakeCalls(), ElementsAre("opened"));

    moving.SetToClosedState(); // it refuses to close once more
    full.StartCloseAnimation();
    EXPECT_THAT(TakeCalls(), ElementsAre("closed"));
}
