#pragma once

#include "engine/core/Signal.h"
#include "engine/motion/Animator.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

// How a theme builds a new unit in front of the player, who can help by tapping and by swiping towards the
// place of a part. Shared by all openings of the window; its state belongs to the current one.
class AUnitBuildAnimation : public Asset
{
public:
    static void Describe(TypeBuilder<AUnitBuildAnimation>& type);

    float PaintDelay = 0.3f; // seconds
    Signal<> SignalOnComplete;
    float NextAutoAttach = 0; // unscaled time

    virtual float InitialDelay() const { return 0.3f; }
    virtual void InitializeForUnit(const AUnitSkinDefinition& skin, AUnitView& view,
                                   Animator* buildAnimator) = 0;
    virtual bool TryAttachComponentAtAngle(float degrees) = 0;
    virtual void DoBeforeFirstAttach() {}
    virtual void DoAfterPaintDelay() {}
    virtual bool AttachNextComponent() = 0;
    virtual bool IsFinished() const = 0;
    virtual void ActivateSpeedup() {}
};

// Only waits, while the template plays its own animation.
class BasicBuildAnimation : public AUnitBuildAnimation
{
public:
    static void Describe(TypeBuilder<BasicBuildAnimation>& type);

    void InitializeForUnit(const AUnitSkinDefinition& skin, AUnitView& view,
                           Animator* buildAnimator) override;
    bool TryAttachComponentAtAngle(float) override { return false; }
    bool AttachNextComponent() override { return false; }
    bool IsFinished() const override { return true; }

private:
    float _waitDuration = 1.5f;         // seconds of real time
    float _animatorTriggerDelay = 1.2f; // also in seconds of real time
    std::string _animatorTrigger;
    int _opening = 0; // so that a late end of an earlier one doesn't finish this one
};

} // namespace game
