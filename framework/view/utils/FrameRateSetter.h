#pragma once

#include <limits>

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// How many frames a second the player wants. Kept in the preferences and set again at every start.
class FrameRateSetter
{
public:
    static constexpr int DefaultSaveValue = std::numeric_limits<int>::min(); // nothing was chosen

    static void SetTargetFps(int framesPerSecond);
    static int GetTargetFps();
    // For players who never chose.
    static void SetDefaultFrameRate(int framesPerSecond);
    static int GetDefaultSavedFPSValue();

    static Signal<int>& OnTargetFpsChanged();

    // As the game starts; `RegisterViewTypes` sees to it.
    static void ApplySavedValue();
};

} // namespace velk
