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

// Callbacks that run in order of priority once something has happened. Later additions run at once.
class CallbackPromise
{
public:
    CallbackPromiseState State() const { return _state; }

    // The same callback with the same priority is added only once.
    void OnFulfilled(Action<> callback, int priority = 0);
    void OnFulfilled(Action<> callback, CallbackPriority priority)
    {
        OnFulfilled(std::move(callback), int(priority));
    }

    // If a callback throws, the error reaches the caller, the state stays pending, and the next call starts
    // from the first callback again. Callbacks added by a callback run after all others, inside this call.
    void DispatchCallbacks();

    // Removes all callbacks and returns to pending.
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
