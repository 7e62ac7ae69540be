#include "framework/view/boot/SceneLoadList.h"

namespace velk
{

void SceneSetup::Describe(TypeBuilder<SceneSetup>& type)
{
    type.Field("scene", &SceneSetup::SceneName, Field::Main)
        .Field("activate", &SceneSetup::SetActiveOnLoad)
        .Field("unloadAfterActivation", &SceneSetup::UnloadAfterActivation)
        .Field("waitForUnload", &SceneSetup::WaitForUnloadToComplete)
        .Field("weight", &SceneSetup::LoadPercentageWeight)
        .Field("runLoadingRoutines", &SceneSetup::RunLoadingRoutines)
        .Field("off", &SceneSetup::IsSwitchedOff)
        .Field("leftOutOfBuild", &SceneSetup::IsExcludedFromBuild);
}

void SceneLoadList::Describe(TypeBuilder<SceneLoadList>& type)
{
    type.Base<Asset>().Field("scenes", &SceneLoadList::ScenesToLoad, Field::Main);
}

} // namespace velk
