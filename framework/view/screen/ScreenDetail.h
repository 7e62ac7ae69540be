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
    Preload = 1,         // loaded ahead and kept
    StoreOnFirstLoad = 2 // loaded when first visited and kept
};

// What the screen manager keeps about one screen, which is named like its scene. The record outlives the
// scene.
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
    std::optional<LoadPriority> LoadThreadPriority; // none: the manager's

    bool IsLoaded() const { return _isLoaded; } // and set up
    bool IsLoading() const { return _isLoading; }
    bool IsUnloading() const { return _unloadOperation && !_unloadOperation->IsDone(); }
    bool LoadError() const { return _loadError; } // of the last load
    float LoadProgress() const;
    float UnloadProgress() const;
    Ref<Scene> LoadedScene() const { return _scene; }
    BaseScreenController* ScreenController() const { return _controller; }

    // Calls its controller, if there is one.
    template <class... Params, class... Args>
    void Tell(void (BaseScreenController::*hook)(Params...), Args&&... args)
    {
        if (_controller)
            _controller->Tell(hook, std::forward<Args>(args)...);
    }

    // After every load, successful or not.
    Signal<ScreenDetail&> OnScreenLoadResultSignal;

    // True when it is loaded already; otherwise it is from now on. An unload under way ends first.
    bool LoadScreen(ScreenManager& manager, bool hide = false);
    void PreloadScene(ScreenManager& manager) { LoadScreen(manager, true); }
    // A new copy of the same scene takes the place of the old one.
    Routine ReloadScene(Ref<ScreenManager> manager, ReloadMode mode);

    // Leaves the screen: hidden, and unloaded unless it is kept. A load under way ends first.
    Routine WaitForScreenDispose(Ref<ScreenManager> manager, bool force = false);
    Ref<Promise<Ref<ScreenDetail>>> DisposeScreen(ScreenManager& manager, bool force = false);
    bool IsGoingToBeUnloaded(const ScreenManager& manager) const;

    // Its scene becomes the one where new objects go. False when there is none.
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
