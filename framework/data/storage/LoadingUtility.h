#pragma once

#include "framework/data/storage/ADataStorage.h"

namespace velk
{

// Loads stores beside the game, one after the other. A store without a file gets one, with its defaults,
// before its callback.
class LoadingUtility
{
public:
    static void Load(Ref<ADataStorage> storage, Action<> onFinished = {});
    // 0: everything that was asked for is loaded.
    static int NumProcessesRunning();
};

} // namespace velk
