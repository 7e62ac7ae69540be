#pragma once

#include <functional>

#include "framework/core/Engine.h"

namespace velk
{

// The thread that reads and writes save files in the background, in the order of the requests. `work` may
// only touch raw bytes; `done` runs on the main thread in a later frame. If runs must repeat exactly
// (`Runtime::WaitsForFiles`), the work is done inside the call.
class StorageThread
{
public:
    static void Run(std::function<void()> work, std::function<void()> done);
    static void WaitForAll(); // for the work, not for `done`
};

} // namespace velk
