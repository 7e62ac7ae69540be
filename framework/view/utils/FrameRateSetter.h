#pragma once

#include <limits>

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// The frame rate chosen by the player, saved in the preferences and applied at every start.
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

    // Called as the game starts; `RegisterViewTypes` arranges it.
    static void ApplySavedValue();
};

} // namespace velk
