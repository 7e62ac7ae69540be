#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "framework/effects/material/ShinyAnimator.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

// A button for a video on the main screen, and everything that it reports to its owner.
class RewardedVideo : public PlayedGame
{
protected:
    RewardedVideo()
    {
        SceneObject& object =
            Instantiate(*FindTemplate("VideoButton"), &game::GameMode::Current()->MainCanvas()->Owner());
        object.SetName("Reward");
        Button = object.Get<game::VideoButtonWithErrorMessage>();
        auto record = [this](std::string signal) { return [this, signal] { Signals += signal + " "; }; };
        Button->SignalVideoStarted.Add(record("started"));
        Button->SignalVideoNotAvailable.Add(record("none"));
        Button->SignalVideoWatched.Add(record("watched"));
        Button->SignalVideoCanceled.Add(record("canceled"));
        Button->SignalVideoClosed.Add(record("closed"));
    }
    void Tap(const char* target, double seconds)
    {
        Do(std::string("tap ") + target);
        Do("run " + std::to_string(seconds));
    }

    Ref<game::VideoButtonWithErrorMessage> Button;
    std::string Signals;
};

} // namespace

TEST_F(RewardedVideo, RewardsOnlyIfWatchedToTheEnd)
{
    Tap("Reward", 3);
    Tap("LocalAd/Close", 1);
    EXPECT_EQ(Signals, "started canceled closed ");

    Signals.clear();
    Tap("Reward", 6);
    EXPECT_EQ(Signals, "started watched ");
    Tap("LocalAd/Close", 1);
    EXPECT_EQ(Signals, "started watched closed ");
}

TEST_F(RewardedVideo, ReportsItsEndEvenIfTheButtonIsHidden)
{
    Tap("Reward", 3);
    Button->Owner().SetActive(false); // nothing can run there any more
    Tap("LocalAd/Close", 0.1);
    EXPECT_EQ(Signals, "started canceled closed ");
}

TEST_F(RewardedVideo, StartsOnlyOnceOnADoubleTap)
{
    Button->GetButton()->OnClick.Dispatch();
    Button->GetButton()->OnClick.Dispatch();
    Do("run 6");
    EXPECT_EQ(Signals, "started watched ");
    Tap("LocalAd/Close", 1);
    EXPECT_EQ(Signals, "started watched closed ");
}

TEST_F(RewardedVideo, ExplainsWhyNoneIsAvailable)
{
    Do("ads none");
    EXPECT_FLOAT_EQ(Button->Get<Graphic>()->GetColor().A, 0.5f);
    Tap("Reward", 0.5);
    EXPECT_EQ(Signals, "none ");
    EXPECT_EQ(Do("text HintMessage")["text"].As<std::string>(), "Not ready yet. Try again later!");
}

TEST_F(RewardedVideo, CanBeRetriedAfterAFailure)
{
    Do("ads fail");
    Tap("Reward", 1);
    EXPECT_EQ(Signals, "started canceled closed ");
    EXPECT_EQ(Do("text HintMessage")["text"].As<std::string>(), "Not ready yet. Try again later!");

    Signals.clear();
    Do("ads watch");
    Tap("Reward", 6);
    EXPECT_EQ(Signals, "started watched closed ");
}

TEST_F(RewardedVideo, RewardsEvenIfTheNetworkReportsLate)
{
    LocalSettings::Set("ads", "rewardAfterClose", true);
    Do("ads watch");
    Tap("Reward", 6);
    EXPECT_EQ(Signals, "started watched closed ");
}

TEST_F(RewardedVideo, ItsDisplayShowsWhetherItIsAvailable)
{
    auto& display = SceneObject::New("Display", &game::GameMode::Current()->MainCanvas()->Owner())
                        .Add<velk::VideoDisplay>();
    Do("run 0.1");
    EXPECT_EQ(display.CurrentState(), velk::AdvertState::Ready);
    Do("ads none");
    EXPECT_EQ(display.CurrentState(), velk::AdvertState::Loading);

    Do("ads watch");
    EXPECT_EQ(display.CurrentState(), velk::AdvertState::Ready);
    LocalSettings::Set("network", "reachable", false);
    display.UpdateState();
    EXPECT_EQ(display.CurrentState(), velk::AdvertState::Unavailable);
}

TEST_F(RewardedVideo, CanBeSuppressedOrBypassed)
{
    Button->SuppressWithMessage("hint_no_money");
    Tap("Reward", 0.5);
    EXPECT_EQ(Do("text HintMessage")["text"].As<std::string>(), "Not enough coins!");
    EXPECT_EQ(Signals, "");

    Button->SetBypassed(true);
    Tap("Reward", 0.5);
    EXPECT_EQ(Signals, "watched ");
}

// A light that runs over a faded button would ask for a tap.
TEST_F(RewardedVideo, ItsButtonShinesOnlyWhileItIsAvailable)
{
    const auto shines = [this] { return Button->Get<velk::ShinyAnimator>()->IsActiveAndEnabled(); };
    Do("run 0.1");
    EXPECT_TRUE(shines());
    Button->SuppressWithMessage("hint_no_money");
    EXPECT_FALSE(shines());
    Button->ResetSuppression();
    EXPECT_TRUE(shines());
}

// The sign on the earnings board must not promise what isn't there.
TEST_F(RewardedVideo, IsAdvertisedOnlyWhileAvailable)
{
    const auto isPromised = [this] { return Do("tree EarningsBoard/Boost/Video 0")["active"].As<bool>(); };
    EXPECT_TRUE(isPromised());
    Do("ads none");
    Do("run 1");
    EXPECT_FALSE(isPromised());
    Do("ads watch");
    Do("run 20");
    EXPECT_TRUE(isPromised());
}

} // namespace played
