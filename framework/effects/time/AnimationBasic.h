#pragma once

#include "engine/motion/AnimationPlayer.h"
#include "framework/core/Engine.h"

namespace velk
{

// Plays one of several clips on its object: a given one or a random one, from its start or from a random
// point. It pauses while it is disabled. A clip starts in the frame after the call.
class AnimationBasic : public Component
{
public:
    static void Describe(TypeBuilder<AnimationBasic>& type);

    // What is played when it is enabled. Once: only the first time; after that the clip continues.
    enum class AutoPlayIndex
    {
        Random,
        RandomOnce,
        Index,
        IndexOnce,
        None
    };
    enum class StartTime
    {
        Random,
        RandomOnce,
        FromStart,
        FromStartOnce
    };

    std::vector<Ref<AnimationClip>> Animations;
    bool OnComepleteAnimationDefault = false; // ends on its first moment instead of its last
    WrapMode _WrapMode = WrapMode::Default;   // of every clip; by default it plays once
    AutoPlayIndex _AutoPlayIntex = AutoPlayIndex::None;
    int StartIndex = 0;
    StartTime _StartTimeMode = StartTime::FromStartOnce;

    Signal<AnimationBasic&> SIGNAL_ANIMATION_COMPLETED;

    void PlayOnIndex() { PlayOnIndex(StartIndex, false); }
    void PlayOnIndexForce() { PlayOnIndex(StartIndex, true); }
    void PlayOnIndex(int index, bool forcePlay); // does nothing if there is no such clip
    // Without `forcePlay`, a clip that is already playing continues.
    void PlayAnimation(AnimationClip& clip, bool forcePlay);
    void StopCurrentAnimation(); // jumps to the end of the clip
    void PauseCurrentAnimation();
    void ContinueCurrentAnimation();
    void ResetOnceSetttings();

    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override;
    void OnDestroy() override;

private:
    // Called by events of its clips: at each start, and at the end.
    void StartAnimation();
    void EndAnimation();

    void SetStartTime();
    void PlayOnIndexByType();
    AnimationPlayer::ClipState* Current() const; // null if nothing plays
    void Finish();

    Ref<AnimationPlayer> m_Animation;
    Ref<AnimationClip> _playing;                // a copy with its own events and wrap mode
    Ref<AnimationClip> m_setDelayAnimationClip; // begins in the next frame
    bool m_DestoryLast = false;                 // has ended and shows its first moment again
    bool m_Stop = false;
    float m_lastNormalizeTime = 0; // when it was paused
    bool m_OnceIndex = false, m_OnceRandomIndex = false, m_OnceFromStart = false, m_OnceRandomOnce = false;
};

} // namespace velk
