#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/SpawnPool.h"
#include "engine/motion/ClipClock.h"
#include "engine/motion/ClipPose.h"
#include "engine/motion/MotionFrame.h"

namespace engine
{

// Plays single clips by name, without states and transitions. Events at 0 are called at every start and
// loop, those at the full length in every mode, before the player stops.
class AnimationPlayer : public Component, public AMotion, public ISpawnable
{
public:
    static void Describe(TypeBuilder<AnimationPlayer>& type);

    // The state of one of the clips. It keeps its time while another one plays.
    class ClipState
    {
    public:
        AnimationClip& Clip() const { return *_clip; }
        const std::string& Name() const { return _name; }
        float Time() const { return float(_clock.Time()); }
        void SetTime(float seconds);
        float NormalizedTime() const { return Length() > 0 ? Time() / Length() : 0.f; }
        void SetNormalizedTime(float fraction) { SetTime(fraction * Length()); }
        float Length() const { return _clip->Length(); }
        float Speed = 1;

    private:
        friend class AnimationPlayer;
        void Rewind() { _clock.Start(_clip, WrapMode::Default); }

        Ref<AnimationClip> _clip;
        std::string _name;
        ClipClock _clock;
        std::unique_ptr<ClipPose> _pose;
    };

    // The clip that `Play()` plays.
    AnimationClip* Clip() const { return _clip; }
    void SetClip(AnimationClip* clip);
    void AddClip(AnimationClip& clip, const std::string& name);
    ClipState* Find(std::string_view name);                                         // null if there is none
    void SetPlaysAutomatically(bool automatic) { _playsAutomatically = automatic; } // when it is enabled

    // Continues from the clip's current time. Returns false if there is no such clip.
    bool Play();
    bool Play(std::string_view name);
    // Stops and rewinds the clip; the object stays as it is.
    void Stop();
    bool IsPlaying() const { return _playing != nullptr; }

    void OnEnable() override;
    void OnParked() override { Stop(); } // pooled copies start over, even if they were cut short

protected:
    bool Move(float seconds) override;
    bool IsUnscaled() const override { return _unscaled; }

private:
    ClipState& StateOf(AnimationClip& clip, const std::string& name);

    Ref<AnimationClip> _clip;
    std::vector<Ref<AnimationClip>> _clips; // of content files, by their own names
    bool _playsAutomatically = true;
    bool _unscaled = false; // ignores Time::TimeScale
    std::vector<std::unique_ptr<ClipState>> _states;
    ClipState* _playing = nullptr;
};

} // namespace engine
