#pragma once

#include "engine/core/Routine.h"
#include "framework/core/Engine.h"

namespace velk
{

// A component on a root object that takes part in loading: the boot loader starts its routine and waits
// until it reports 1.
class IHasLoadingRoutine
{
public:
    virtual ~IHasLoadingRoutine() = default;
    virtual Routine LoadingRoutine() = 0;
    virtual float GetLoadingProgress() const = 0;
    // True if it waits for the player, who may take their time. The loader logs what else takes long.
    virtual bool IsAskingPlayer() const { return false; }
};

} // namespace velk
