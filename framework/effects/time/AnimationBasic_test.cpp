#include <gmock/gmock.h>

#include "framework/effects/EffectWorld.h"
#include "framework/effects/time/AnimationBasic.h"

namespace velk
{
namespace
{

using std::chrono::milliseconds;

class ClipPlaying : public EffectWorld
{
protected:
    ClipPlaying()
    {
        Player = &SceneObject::New("Player").Add<AnimationBasic>();
        Player->Animations = {Slide("right", 100), Slide("left", -100)};
        Player->SIGNAL_ANIMATION_COMPLETED.Add([this](AnimationBasic&) { ++Ends; });
    }
    // Moves its object by `distance` in a second.
    static Ref<AnimationClip> Slide(const char* name, int distance)
    {
        Ref<AnimationClip> clip = Make<AnimationClip>();
        clip->SetName(name);
        ClipTrack track;
        EXPECT_TRUE(ClipTrack::Parse("at", track));
        track.Keys = {{0, Json::Parse("[0, 0, 0]")},
                      {1, Json::Parse("[" + std::to_string(distance) + ", 0, 0]"), Ease::Linear}};
        clip->AddTrack(track);
        clip->SetLength(1);
        return clip;
    }
    float X() const { return Player->Owner().LocalPosition().x; }

    AnimationBasic* Player;
    int Ends = 0;
};

TEST_F(ClipPlaying, ClipsEndOnceAtTheConfiguredPosition)
{
    for (const bool endsAtStart : {false, true})
    {
        Player->OnComepleteAnimationDefault = endsAtStart;
        Player->PlayOnIndex();
        Run(milliseconds(500));
        EXPECT_NEAR(X(), 50, 6);
        Ends = 0;
        Run(milliseconds(2000));
        EXPECT_EQ(Ends, 1);
        EXPECT_NEAR(X(), endsAtStart ? 0 : 100, 1e-3f);
    }
    EXPECT_TRUE(Player->Animations[0]->Events().empty()) << "others play the clip too";
}

TEST_F(ClipPlaying, ALoopEndsOnlyWhenItIsStopped)
{
    Player->_WrapMode = WrapMode::Loop;
    Player->PlayOnIndex();
    Run(milliseconds(3300));
    EXPECT_EQ(Ends, 0);
    Player->PlayOnIndex(); // continues
    EXPECT_NEAR(X(), 30, 8);
    Player->StopCurrentAnimation();
    Run(milliseconds(300));
    EXPECT_EQ(Ends, 1);
    EXPECT_NEAR(X(), 100, 1e-3f);
    Player->PlayOnIndex(1, false);
    Player->PlayOnIndex(7, true); // there is no such clip
    Run(milliseconds(500));
    EXPECT_NEAR(X(), -50, 6);
}

TEST_F(ClipPlaying, ItPausesWhileItIsDisabled)
{
    Player->_AutoPlayIntex = AnimationBasic::AutoPlayIndex::IndexOnce;
    Player->SetEnabled(false);
    Player->SetEnabled(true);
    Run(milliseconds(400));
    Player->SetEnabled(false);
    const float x = X();
    Run(milliseconds(2000));
    EXPECT_EQ(X(), x);
    Player->SetEnabled(true);
    Run(milliseconds(300));
    EXPECT_NEAR(X(), x + 30, 6);
}

} // namespace
} // namespace velk
