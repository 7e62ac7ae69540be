#pragma once

#include <optional>

#include "engine/core/Promise.h"
#include "engine/core/Scene.h"
#include "engine/core/Signal.h"
#include "framework/view/screen/BaseScreenController.h"

namespace velk
{

class ScreenManager;

// What becomes of a screen's scene.
enum class ScreenPreloadType
{
    UnloadOnExit = 0,    // loaded when visited, unloaded when left
    Preload = 1,         // loaded in advance and kept
    StoreOnFirstLoad = 2 // loaded when first visited and kept
};

// The screen manager's record of one screen, which is named after its scene. The record outlives the scene.
class ScreenDetail : public Tracked
{
public:
    enum class ReloadMode
    {
        UnloadFullyBeforeLoad = 0,
        UnloadAsyncAndLoadWaitForBoth = 1 // both copies exist for a while
    };

    explicit ScreenDetail(std::string name, ScreenPreloadType preload = {});
    ScreenDetail(std::string name, ScreenPreloadType preload, LoadPriority priority);

    const std::string ScreenName;
    ScreenPreloadType PreloadSetting;
    std::optional<LoadPriority> LoadThreadPriority; // if empty, the manager's

    bool IsLoaded() const { return _isLoaded; } // loaded and set up
    bool IsLoading() const { return _isLoading; }
    bool IsUnloading() const { return _unloadOperation && !_unloadOperation->IsDone(); }
    bool LoadError() const { return _loadError; } // whether the last load failed
    float LoadProgress() const;
    float UnloadProgress() const;
    Ref<Scene> LoadedScene() const { return _scene; }
    BaseScreenController* ScreenController() const { return _controller; }

    // Calls its controller, if there is one.
    template <class... Params, class... Args>
    void CallHook(void (BaseScreenController::*hook)(Params...), Args&&... args)
    {
        if (_controller)
            _controller->CallHook(hook, std::forward<Args>(args)...);
    }

    // After every load, successful or not.
    Signal<ScreenDetail&> OnScreenLoadResultSignal;

    // Returns true if the screen is already loaded. Otherwise loads it, after any unload in progress.
    bool LoadScreen(ScreenManager& manager, bool hide = false);
    void PreloadScene(ScreenManager& manager) { LoadScreen(manager, true); }
    // Replaces the scene with a newly loaded copy.
    Routine ReloadScene(Ref<ScreenManager> manager, ReloadMode mode);

    // Leaves the screen: hides it, and unloads it unless it is kept. Waits for any load in progress first.
    Routine WaitForScreenDispose(Ref<ScreenManager> manager, bool force = false);
    Ref<Promise<Ref<ScreenDetail>>> DisposeScreen(ScreenManager& manager, bool force = false);
    bool IsGoingToBeUnloaded(const ScreenManager& manager) const;

    // Makes its scene the one that new objects are created in. Returns false if it has no scene.
    bool SetAsActiveScreen();
    void Destroy() { OnScreenLoadResultSignal.RemoveAllListeners(); }

private:
    Routine LoadScene(Ref<ScreenManager> manager, bool hide);
    Routine SetUpScene(bool hide);
    Routine DisposeRoutine(Ref<ScreenManager> manager, bool force, Ref<Promise<Ref<ScreenDetail>>> promise);
    void BeginUnload();
    BaseScreenController* FindController() const;

    Ref<Scene> _scene;
    Ref<BaseScreenController> _controller;
    Ref<SceneOperation> _loadOperation, _unloadOperation;
    bool _isLoaded = false;
    bool _isLoading = false;
    bool _loadError = false;
    float _sceneSetupProgress = 0;
};

} // namespace velk
