#pragma once

#include <vector>

#include "engine/core/Delegate.h"
#include "framework/core/Engine.h"

namespace velk
{

// Lower runs first.
enum class CallbackPriority
{
    MaxPriority = -1000,
    HighPriority = -500,
    StandardPriority = 0,
    LowPriority = 500,
    VeryLowPriority = 1000
};

enum class CallbackPromiseState
{
    Pending,
    Fulfilled
};

// Callbacks that run in the order of their priority once something has happened, and at once when they
// are added after that.
class CallbackPromise
{
public:
    CallbackPromiseState State() const { return _state; }

    // The same callback with the same priority is held once.
    void OnFulfilled(Action<> callback, int priority = 0);
    void OnFulfilled(Action<> callback, CallbackPriority priority)
    {
        OnFulfilled(std::move(callback), int(priority));
    }

    // An error leaves it, the state stays pending, and the next call starts from the first callback
    // again. What a callback adds runs after all others, inside this call.
    void DispatchCallbacks();

    // Pending and empty again.
    void Clear();

private:
    struct CallbackWithPriority
    {
        int Priority;
        Action<> Callback;
        friend bool operator==(const CallbackWithPriority&, const CallbackWithPriority&) = default;
    };

    CallbackPromiseState _state = CallbackPromiseState::Pending;
    std::vector<CallbackWithPriority> _callbacks; // by priority, then in the order they were added
};

} // namespace velk
