#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/sequence/TweenActions.h"

namespace velk
{

// A bar's only animation, run by the game's sequencer. Starting a new one replaces the current one.
class ProgressAnimation
{
public:
    void Start(const Tween& tween, float delay);
    void Stop(); // leaves the bar where it is

private:
    Ref<TweenSequenceAction> _action;
};

} // namespace velk
