#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Stops the game from preloading screens and windows once the device has run low on memory, even after a
// restart.
class LowMemoryDetectionForPreload : public Component
{
public:
    void OnStart() override;

private:
    static void OnLowMemory();
};

} // namespace velk
