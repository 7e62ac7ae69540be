#pragma once

#include "engine/core/Component.h"
#include "engine/core/Scene.h"
#include "engine/core/Signal.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/view/boot/IHasLoadingRoutine.h"
#include "framework/view/boot/SceneLoadList.h"

namespace velk
{

// Starts the game from the first scene: loads a list of scenes one after another, initialises the game, opens
// the first screen and unloads itself along with its scene. Reports its progress to the loading bar.
class GameLoader : public Component
{
public:
    static void Describe(TypeBuilder<GameLoader>& type);

    // ---- Settings ---------------------------------------------------------------------------------
    Ref<SceneLoadList> SceneLoadListObject;
    std::vector<SceneSetup> LegacySceneLoadList; // used if there is no list asset
    float InitializePercentageWeight = 1;        // the initialisation's share of the loading bar
    LoadPriority LoadThreadPriority = LoadPriority::Low;
    bool ApplicationRunInBackground = false; // after the start; during the start it is always on
    bool UnloadSelf = true;
    Ref<CanvasGroup> LoadingPicture; // fades out over the first screen; null for a hard cut

    const std::vector<SceneSetup>& SceneSetups() const;

    Signal<float> SignalOnProgressChanged; // 0 to 1

    // ---- For the game's loader --------------------------------------------------------------------
    // Runs once everything is loaded. It must raise `InitializationProgress` to 1: the start waits for that.
    virtual Routine InitializeGame();
    float InitializationProgress = 0;
    // The loader's scene stays until this has ended.
    virtual Routine OpenFirstScreen() { co_return; }

    void OnStart() override;

private:
    Routine StartGame();
    Routine LoadScene(SceneSetup setup);
    Routine RunLoadingRoutines(Ref<Scene> scene, float from, float to);
    Routine Initialize();
    float ShareOf(float weight) const { return _totalWeight > 0 ? weight / _totalWeight : 0; }
    void Report(float progress);

    float _totalWeight = 0;
    float _currentPercentage = 0; // as last reported
};

} // namespace velk
