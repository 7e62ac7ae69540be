#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Once the device was short of memory, the game keeps no screens and windows ahead any more, also after a
// restart.
class LowMemoryDetectionForPreload : public Component
{
public:
    void OnStart() override;

private:
    static void OnLowMemory();
};

} // namespace velk
