#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

// Delayed calls. Each runs as a routine of the component, so it is dropped if the object is deactivated or
// destroyed first. The handle cancels it.
//
//     InvokeAfterTime(*this, {this, &Ads::LoadNext}, 3.f);
namespace velk
{

RoutineHandle InvokeAfterTime(Component& component, Action<> action, float seconds); // game time
RoutineHandle InvokeAfterTimeRealtime(Component& component, Action<> action, float seconds);
// With 0 frames the action runs at once, inside the call.
RoutineHandle InvokeInFrames(Component& component, Action<> action, int frames);
RoutineHandle InvokeNextFrame(Component& component, Action<> action);
// Runs after drawing.
RoutineHandle InvokeOnEndOfFrame(Component& component, Action<> action);
// Tests the predicate at once, then once a frame.
RoutineHandle InvokeWhen(Component& component, Func<bool> predicate, Action<> action);

// The same as routines, for callers that run them themselves.
Routine ExecuteAfterTime(Action<> action, float delay);
Routine ExecuteAfterTimeRealtime(Action<> action, float delay);
Routine ExecuteAfterFrames(Action<> action, int frames);
Routine ExecuteOnEndOfFrame(Action<> action);
Routine ExecuteOnPredicate(Func<bool> predicate, Action<> action);

// `co_await WaitForFrames(3);`
Wait WaitForFrames(int frameCount);

} // namespace velk
