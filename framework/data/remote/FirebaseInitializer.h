#pragma once

#include "engine/core/Delegate.h"
#include "framework/core/Engine.h"

namespace velk
{

enum class AvailabilityState
{
    Uninitialized,
    Initialized,
    Failed
};

// Can the hosted back-end be used on this device? Checked once a run, when somebody first wants to know.
class FirebaseInitializer
{
public:
    // Called once: now when the answer is known, else at the end of the frame in which it arrives.
    static void DoWhenInitialized(Action<bool> callback);
    static AvailabilityState InitState();
    static void Initialize();
};

} // namespace velk
