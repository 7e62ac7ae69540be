#pragma once

#include "framework/data/storage/ADataStorage.h"

namespace velk
{

// Loads stores in the background, one after another. A store without a file gets one with its defaults before
// its callback is called.
class LoadingUtility
{
public:
    static void Load(Ref<ADataStorage> storage, Action<> onFinished = {});
    // 0 once everything requested is loaded.
    static int NumProcessesRunning();
};

} // namespace velk
