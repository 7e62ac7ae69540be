#pragma once

#include "engine/motion/Tween.h"
#include "game/Framework.h"

namespace game
{

// Another window may follow at once. What returns to the main screen waits this long, or it would flicker
// between the two: a window takes up to 0.3 s to close, and the next one waits for some `QuietFrames`.
constexpr float WindowGap = 0.4f; // seconds

// Calls `update` after the gap. Each new call for the same component restarts the wait.
template <class T>
void AfterWindowGap(T& component, void (T::*update)())
{
    Tween::KillOf(&component);
    Tween::Sequence().InsertCallback(WindowGap, {&component, update}).Target(&component);
}

} // namespace game
