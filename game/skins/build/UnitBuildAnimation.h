#pragma once

#include "engine/core/Signal.h"
#include "engine/motion/Animator.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

// How a theme builds a new unit before the player's eyes. The player may help: with swipes towards the place
// of a part, and with taps. Shared by all openings of the window; what it notes belongs to the running one.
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

// Only waits; the template's own animation is the show.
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
    float _animatorTriggerDelay = 1.2f; // the same
    std::string _animatorTrigger;
    int _opening = 0; // a late end of an earlier one must not finish this one
};

} // namespace game
