#include "framework/core/scene/ComponentExtensions.h"

namespace velk
{

Routine ExecuteAfterTime(Action<> action, float delay)
{
    co_await Seconds(delay);
    action();
}

Routine ExecuteAfterTimeRealtime(Action<> action, float delay)
{
    co_await RealSeconds(delay);
    action();
}

Routine ExecuteAfterFrames(Action<> action, int frames)
{
    for (; frames > 0; --frames)
        co_await NextFrame();
    action();
}

Routine ExecuteOnEndOfFrame(Action<> action)
{
    co_await EndOfFrame();
    action();
}

Routine ExecuteOnPredicate(Func<bool> predicate, Action<> action)
{
    co_await Until(std::move(predicate));
    action();
}

namespace
{

Action<> Checked(Action<> action)
{
    if (action.IsEmpty())
        throw ArgumentNull("action");
    return action;
}

} // namespace

RoutineHandle InvokeAfterTime(Component& component, Action<> action, float seconds)
{
    return component.Start(ExecuteAfterTime(Checked(std::move(action)), seconds));
}

RoutineHandle InvokeAfterTimeRealtime(Component& component, Action<> action, float seconds)
{
    return component.Start(ExecuteAfterTimeRealtime(Checked(std::move(action)), seconds));
}

RoutineHandle InvokeInFrames(Component& component, Action<> action, int frames)
{
    return component.Start(ExecuteAfterFrames(Checked(std::move(action)), frames));
}

RoutineHandle InvokeNextFrame(Component& component, Action<> action)
{
    return InvokeInFrames(component, std::move(action), 1);
}

RoutineHandle InvokeOnEndOfFrame(Component& component, Action<> action)
{
    return component.Start(ExecuteOnEndOfFrame(Checked(std::move(action))));
}

RoutineHandle InvokeWhen(Component& component, Func<bool> predicate, Action<> action)
{
    return component.Start(ExecuteOnPredicate(std::move(predicate), Checked(std::move(action))));
}

Wait WaitForFrames(int frameCount)
{
    if (frameCount < 1)
        throw ArgumentOutOfRange("frameCount", "Cannot wait for less that 1 frame");
    return Until([remainingFrames = frameCount]() mutable { return remainingFrames-- <= 0; });
}

} // namespace velk
