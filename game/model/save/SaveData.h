#pragma once

#include "game/model/save/AppDataSO.h"

namespace game
{

// The order of callbacks that wait for the app's record. Lower values run first.
enum class CallOrderPriority
{
    VeryEarly = -1000,
    Early = -500,
    Standard = 0,
    Late = 500,
    VeryLate = 1000
};

// Gives access to the app-wide record, which loads while the game starts.
class SaveData
{
public:
    // Null before loading has begun.
    static Ref<AppDataSO> AppData();
    static bool IsLoaded();
    static float LoadingProgress(); // 0 to 1

    static void LoadAsync();
    // Called at once if the waiting callbacks have already run. Each waits only once per priority.
    static void DoWhenLoaded(Action<> callback, CallOrderPriority priority = CallOrderPriority::Standard);

    // Saves of the first versions were tied to their device; migrating them is tried on one start only.
    static bool IsMigratedFromDeviceID();
    static void SetIsMigratedFromDeviceID(bool migrated);
};

} // namespace game
