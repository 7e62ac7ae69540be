#include <cmath>

#include "engine/core/TestWorld.h"
#include "game/shell/ads/CooldownTimer.h"

namespace game
{
namespace
{

using namespace std::chrono_literals;

class Cooldown : public TestWorld
{
protected:
    int SecondsLeft() const { return int(std::lround(Timer.GetSecondsRemaining().value_or(-1))); }
    CooldownTimer Timer;
};

} // namespace

TEST_F(Cooldown, CanOnlyBeExtended)
{
    EXPECT_FALSE(Timer.IsExpired()) << "it never ran";
    Timer.SetUnlessAlreadyLonger(20);
    Timer.SetUnlessAlreadyLonger(5);
    EXPECT_EQ(SecondsLeft(), 20);
    Run(15s);
    Timer.SetUnlessAlreadyLonger(30);
    EXPECT_EQ(SecondsLeft(), 30);
    Run(31s);
    EXPECT_TRUE(Timer.IsExpired());
}

TEST_F(Cooldown, StaysPausedUntilTheLastPauseEnds)
{
    Timer.Unpause(); // without a pause
    Timer.SetUnlessAlreadyLonger(20);
    Timer.Pause();
    Timer.Pause();
    Run(60s);
    Timer.Unpause();
    EXPECT_FALSE(Timer.IsRunning());
    Timer.Unpause();
    EXPECT_EQ(SecondsLeft(), 20);

    Timer.Pause();
    Timer.SetUnlessAlreadyLonger(90); // a video was watched
    Timer.SetUnlessAlreadyLonger(5);
    Timer.Unpause();
    EXPECT_EQ(SecondsLeft(), 90);
}

} // namespace game
