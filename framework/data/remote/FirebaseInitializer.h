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

// Tells whether the hosted back-end can be used on this device. Checked once per run, on first use.
class FirebaseInitializer
{
public:
    // Calls back once: now if the answer is known, otherwise at the end of the frame in which it arrives.
    static void DoWhenInitialized(Action<bool> callback);
    static AvailabilityState InitState();
    static void Initialize();
};

} // namespace velk
