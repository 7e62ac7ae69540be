#pragma once

#include "game/model/save/AppDataSO.h"

namespace game
{

// When a callback that waits for the app's record runs. Lower values run first.
enum class CallOrderPriority
{
    VeryEarly = -1000,
    Early = -500,
    Standard = 0,
    Late = 500,
    VeryLate = 1000
};

// The way to the app-wide record, which loads beside the game's start.
class SaveData
{
public:
    // None before loading began.
    static Ref<AppDataSO> AppData();
    static bool IsLoaded();
    static float LoadingProgress(); // 0 to 1

    static void LoadAsync();
    // At once when the waiting callbacks have run already. The same callback waits once per priority.
    static void DoWhenLoaded(Action<> callback, CallOrderPriority priority = CallOrderPriority::Standard);

    // Saves of the first versions were tied to their device; taking them over is tried on one start only.
    static bool IsMigratedFromDeviceID();
    static void SetIsMigratedFromDeviceID(bool migrated);
};

} // namespace game
