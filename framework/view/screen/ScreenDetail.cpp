#include "framework/view/screen/ScreenDetail.h"

#include "engine/base/Log.h"
#include "engine/core/SceneTree.h"
#include "framework/view/screen/ScreenManager.h"

namespace velk
{

ScreenDetail::ScreenDetail(std::string name, ScreenPreloadType preload)
    : ScreenName(std::move(name)), PreloadSetting(preload)
{
}

ScreenDetail::ScreenDetail(std::string name, ScreenPreloadType preload, LoadPriority priority)
    : ScreenName(std::move(name)), PreloadSetting(preload), LoadThreadPriority(priority)
{
}

float ScreenDetail::LoadProgress() const
{
    if (_isLoaded)
        return 1;
    const float loadProgress = _loadOperation ? _loadOperation->Progress() : 0;
    return (loadProgress + _sceneSetupProgress) * 0.5f;
}

float ScreenDetail::UnloadProgress() const
{
    if (IsUnloading())
        return _unloadOperation->Progress();
    return _isLoaded ? 0 : 1;
}

// ---- Loading ------------------------------------------------------------------------------------

bool ScreenDetail::LoadScreen(ScreenManager& manager, bool hide)
{
    if (_isLoaded)
        return true;
    if (!_isLoading)
    {
        _isLoading = true;
        _loadError = false;
        manager.Start(LoadScene(&manager, hide));
    }
    return false;
}

Routine ScreenDetail::ReloadScene(Ref<ScreenManager> manager, ReloadMode mode)
{
    if (_isLoading || !_isLoaded)
        co_return;
    _isLoading = true;
    _loadError = false;
    if (mode == ReloadMode::UnloadFullyBeforeLoad)
        BeginUnload();
    co_await LoadScene(manager, false);
}

Routine ScreenDetail::LoadScene(Ref<ScreenManager> manager, bool hide)
{
    if (_unloadOperation)
        co_await _unloadOperation; // the player may come back to a screen that is just being unloaded
    _sceneSetupProgress = 0;
    _loadOperation =
        Scenes::Load(ScreenName, LoadThreadPriority.value_or(manager->DefaultLoadThreadPriority));
    co_await _loadOperation;
    const Ref<Scene> loaded = _loadOperation->GetScene();
    if (loaded && _scene) // the copy shown until now; it stays if no other was loaded
    {
        BeginUnload();
        co_await _unloadOperation;
    }
    try
    {
        if (loaded)
        {
            _scene = loaded;
            co_await SetUpScene(hide);
            _isLoaded = true;
        }
    }
    catch (const std::exception& error)
    {
        log::Error("[ScreenDetail] LoadScene() - \"{}\" can't be set up: {}", ScreenName, error.what());
        BeginUnload();
    }
    _loadError = !loaded || !_isLoaded;
    _isLoading = false;
    OnScreenLoadResultSignal.Dispatch(*this);
}

Routine ScreenDetail::SetUpScene(bool hide)
{
    _controller = FindController();
    _sceneSetupProgress = 0.4f;
    if (!_controller)
    {
        _controller = &SceneTree::NewRoot(*_scene, "ScreenController", false).Add<BaseScreenController>();
        co_await NextFrame();
    }
    if (hide || _controller->HideScreenOnLoad)
        _controller->HideAfterLoad();
    co_await _controller->InitializeScreen();
    _sceneSetupProgress = 1;
}

BaseScreenController* ScreenDetail::FindController() const
{
    for (const SceneObject* root : _scene->Roots())
        if (auto* controller = root->Get<BaseScreenController>())
            return controller;
    return nullptr;
}

// ---- Leaving ------------------------------------------------------------------------------------

bool ScreenDetail::IsGoingToBeUnloaded(const ScreenManager& manager) const
{
    return PreloadSetting == ScreenPreloadType::UnloadOnExit ||
           manager.PreloadTime == ScreensPreloadTime::Disabled || !ScreenManager::PreloadUserTurnedOn();
}

Routine ScreenDetail::WaitForScreenDispose(Ref<ScreenManager> manager, bool force)
{
    co_await While([this] { return _isLoading; });
    if (!_isLoaded)
        co_return;
    CallHook(&BaseScreenController::SetActive, false);
    if (!force && !IsGoingToBeUnloaded(*manager))
        co_return;
    BeginUnload();
    co_await _unloadOperation;
}

Ref<Promise<Ref<ScreenDetail>>> ScreenDetail::DisposeScreen(ScreenManager& manager, bool force)
{
    auto promise = Make<Promise<Ref<ScreenDetail>>>();
    manager.Start(DisposeRoutine(&manager, force, promise));
    return promise;
}

Routine ScreenDetail::DisposeRoutine(Ref<ScreenManager> manager, bool force,
                                     Ref<Promise<Ref<ScreenDetail>>> promise)
{
    co_await WaitForScreenDispose(manager, force);
    promise->Resolve(this);
}

void ScreenDetail::BeginUnload()
{
    _unloadOperation = Scenes::Unload(*_scene);
    _scene = nullptr;
    _controller = nullptr;
    _isLoaded = false;
    _sceneSetupProgress = 0;
}

bool ScreenDetail::SetAsActiveScreen()
{
    if (!_scene || !_scene->IsLoaded())
        return false;
    Scenes::SetActive(*_scene);
    return true;
}

} // namespace velk
