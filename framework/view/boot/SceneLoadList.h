#pragma once

#include "engine/core/Object.h"
#include "framework/core/Engine.h"

namespace velk
{

// A scene that the boot loader loads.
struct SceneSetup
{
    static void Describe(TypeBuilder<SceneSetup>& type);

    std::string SceneName;
    bool SetActiveOnLoad = true;
    bool UnloadAfterActivation = false;
    bool WaitForUnloadToComplete = false;
    float LoadPercentageWeight = 1; // its share of the loading bar
    // Also waits for what the scene's root objects load; see `IHasLoadingRoutine`.
    bool RunLoadingRoutines = false;
    bool IsSwitchedOff = false;
    bool IsExcludedFromBuild = false;

    bool Disabled() const { return IsSwitchedOff || IsExcludedFromBuild; }
    bool ShouldLoad() const { return !SceneName.empty() && !Disabled(); }
};

class SceneLoadList : public Asset
{
public:
    static void Describe(TypeBuilder<SceneLoadList>& type);

    std::vector<SceneSetup> ScenesToLoad;
};

} // namespace velk
