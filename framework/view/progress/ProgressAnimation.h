#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/sequence/TweenActions.h"

namespace velk
{

// The one animation of a bar, run by the game's sequencer. A new one replaces what is under way.
class ProgressAnimation
{
public:
    void Start(const Tween& tween, float delay);
    void Stop(); // where it is

private:
    Ref<TweenSequenceAction> _action;
};

} // namespace velk
