#pragma once

#include <memory>

#include "engine/core/SpawnPool.h"
#include "engine/motion/AnimatorController.h"
#include "engine/motion/ClipClock.h"
#include "engine/motion/MotionFrame.h"

namespace engine
{

class ClipPose;

// The name of a parameter or state, or its `AnimatorController::Hash`.
struct AnimatorName
{
    constexpr AnimatorName(int hash) : Hash(hash) {}
    constexpr AnimatorName(std::string_view name) : Hash(AnimatorController::Hash(name)), Text(name) {}
    constexpr AnimatorName(const char* name) : AnimatorName(std::string_view(name)) {}
    AnimatorName(const std::string& name) : AnimatorName(std::string_view(name)) {}

    int Hash;
    std::string_view Text;
};

// Plays the states of a controller on its object and the objects below.
//
// Activating the object starts over with the first state; parameters stay as they were, and so do triggers
// set while it was inactive. Disabling only the component keeps the pose. It costs nothing while its clip is
// over and no transition is due.
class Animator : public Component, public AMotion, public ISpawnable
{
public:
    static void Describe(TypeBuilder<Animator>& type);

    Animator();
    Animator(const Animator&) = delete;
    ~Animator() override;

    AnimatorController* Controller() const { return _controller; }
    void SetController(AnimatorController* controller); // starts over, with its parameters

    // Unknown names are ignored, and logged once.
    void SetBool(AnimatorName name, bool value);
    void SetInt(AnimatorName name, int value);
    void SetFloat(AnimatorName name, float value);
    void SetTrigger(AnimatorName name); // waits until a transition uses it
    void ResetTrigger(AnimatorName name);
    bool GetBool(AnimatorName name) const { return GetFloat(name) != 0.f; }
    int GetInt(AnimatorName name) const { return int(GetFloat(name)); }
    float GetFloat(AnimatorName name) const;
    bool HasParameter(AnimatorName name) const;
    // Back to the controller's start values. This also happens when a copy returns to its pool.
    void ResetParameters();

    float Speed() const { return _speed; }
    void SetSpeed(float speed);                            // 0: frozen
    bool IsUnscaled() const override { return _unscaled; } // ignores Time::TimeScale

    // Switches immediately, starting at that fraction of the clip.
    void Play(AnimatorName state, float normalizedTime = 0);
    // Moves on by that time immediately, events and transitions included.
    void Advance(float seconds);

    // 0 if it has never been active.
    int CurrentState() const; // its hash
    std::string CurrentStateName() const;
    float CurrentStateLength() const; // seconds, at its current speed
    float NormalizedTime() const;     // the whole part counts loops
    float FirstClipLength() const;

    void OnEnable() override;
    void OnDisable() override;
    void OnParked() override;

protected:
    bool Move(float seconds) override;

private:
    const AnimatorState* State() const;
    void SetTriggerNamed(std::string name) { SetTrigger(name); }
    std::vector<float>& Values();
    void Set(AnimatorName name, float value);
    void WarnOnce(AnimatorName name, const char* kind) const;

    void EnterMachine();
    void Enter(int state, float blend, float normalizedTime);
    void Leave();
    void TakeTransition(const AnimatorTransition& transition);
    bool AreConditionsMet(const AnimatorTransition& transition) const;
    bool UsesTrigger(const AnimatorTransition& transition) const;
    const AnimatorTransition* FindDueTransition() const;
    // The next transition that waits for a point of the clip, and how far away that point is.
    const AnimatorTransition* FindNextTransition(double& seconds) const;
    void MoveBy(double seconds);
    double StateSpeed() const;
    bool IsIdle() const;
    void ShowPose();

    Ref<AnimatorController> _controller;
    float _speed = 1;
    bool _unscaled = false;

    std::vector<float> _values;
    int _state = -1;
    ClipClock _clock;
    double _exitsSeen = 0;                         // exit points up to this time of the clip have been passed
    std::vector<std::unique_ptr<ClipPose>> _poses; // of the clips played so far
    ClipPose* _pose = nullptr;
    float _blend = 0, _blended = 0; // seconds
    int _entries = 0;               // shows whether an event has changed the state
    bool _mustRestart = true;
    mutable std::vector<int> _reportedNames;
};

} // namespace engine
