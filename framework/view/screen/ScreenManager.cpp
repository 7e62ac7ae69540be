#include "framework/view/screen/ScreenManager.h"

#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "framework/view/screen/TransitionManager.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{
namespace
{

constexpr const char* ScreenPreloadKey = "Velk_Screen_PreloadTurnedOn";

} // namespace

void ScreenPreloadSettings::Describe(TypeBuilder<ScreenPreloadSettings>& type)
{
    type.Field("screen", &ScreenPreloadSettings::ID).Field("type", &ScreenPreloadSettings::PreloadType);
}

void ScreenManager::Describe(TypeBuilder<ScreenManager>& type)
{
    type.Base<AServiceManager<ScreenManager>>()
        .Implements<IHasLoadingRoutine>()
        .Field("useTransitions", &ScreenManager::UseTransitionManager)
        .Field("windows", &ScreenManager::WindowManager)
        .Field("loadPriority", &ScreenManager::DefaultLoadThreadPriority)
        .Field("preloadTime", &ScreenManager::PreloadTime)
        .Field("framesAfterLoad", &ScreenManager::DefaultWaitFramesAfterLoad)
        .Field("screens", &ScreenManager::ScreenPreloadSetting);
}

bool ScreenManager::PreloadUserTurnedOn()
{
    return Preferences::Shared().Int(ScreenPreloadKey, 1) == 1;
}

void ScreenManager::SetPreloadUserTurnedOn(bool on)
{
    Preferences::Shared().SetInt(ScreenPreloadKey, on ? 1 : 0);
    Preferences::Shared().Save();
}

// ---- Lifetime -----------------------------------------------------------------------------------

void ScreenManager::OnCreate()
{
    AServiceManager::OnCreate();
    if (PreloadTime == ScreensPreloadTime::OnAwake)
        Start(PreloadRoutine({}));
    if (!WindowManager)
        return;
    WindowManager->OnWindowEventSignal().Add({this, &ScreenManager::OnWindowEvent});
    WindowManager->OnViewOcclusionChangeSignal.Add({this, &ScreenManager::OnViewOcclusionChange});
}

void ScreenManager::OnStart()
{
    if (PreloadTime == ScreensPreloadTime::OnStart)
        Start(PreloadRoutine({}));
}

void ScreenManager::OnFrame()
{
    if (Input::KeyWentUp(Input::BackKey))
        HandleBackKey();
}

void ScreenManager::OnDestroy()
{
    AServiceManager::OnDestroy();
    Release();
}

void ScreenManager::Release()
{
    if (WindowManager)
    {
        WindowManager->OnWindowEventSignal().Remove({this, &ScreenManager::OnWindowEvent});
        WindowManager->OnViewOcclusionChangeSignal.Remove({this, &ScreenManager::OnViewOcclusionChange});
    }
    WindowManager = nullptr;
    _preloaded = false;
    ActiveScreen = nullptr;
    _nextScreenName.clear();
    OnScreenChangedSignal.RemoveAllListeners();
    OnPreloadCompleteSignal.RemoveAllListeners();
    OnScreenStartChangingSignal.RemoveAllListeners();
}

void ScreenManager::UnloadManager(Action<> onFinished)
{
    Start(UnloadAll(std::move(onFinished)));
}

void ScreenManager::DestroyManager(Action<> onFinished)
{
    Release();
    UnloadManager(std::move(onFinished));
}

Routine ScreenManager::UnloadAll(Action<> onFinished)
{
    std::vector<Ref<Promise<Ref<ScreenDetail>>>> unloads;
    for (const Ref<ScreenDetail>& screen : std::exchange(_screenDetails, {}))
    {
        screen->CallHook(&BaseScreenController::OnScreenWillDestroy);
        unloads.push_back(screen->DisposeScreen(*this, true));
    }
    for (const auto& unload : unloads)
    {
        co_await unload;
        (*unload->Value())->Destroy();
    }
    onFinished();
}

// ---- Changing -----------------------------------------------------------------------------------

bool ScreenManager::ChangeScreen(const std::string& name, ScreenParameters parameters)
{
    if (name.empty() || _changingState)
        return false;
    _changingState = true;
    Start(ChangeRoutine(name, std::move(parameters)));
    return true;
}

Routine ScreenManager::ChangeRoutine(std::string name, ScreenParameters parameters)
{
    const std::string oldName = CurrentScreenID();
    _nextScreenName = name;
    OnScreenWillChangeSignal.Dispatch();
    if (!_preloaded && PreloadTime == ScreensPreloadTime::OnFirstScreenChange)
        co_await PreloadRoutine({});

    ChooseChangeController(name);
    const Ref<AScreenChangeController> controller = _screenChangeController;
    co_await controller->Run(name, parameters);
    if (controller->LoadedOk())
        _activeParameters = parameters;
    else
    {
        log::Error("[ScreenManager] ChangeScreen() - \"{}\" can't be loaded; going back to \"{}\"", name,
                   oldName);
        if (ActiveScreen && !ActiveScreen->IsLoaded())
            ActiveScreen = nullptr;
        // If the old screen is gone too, load it again: the player must see something.
        if (!ActiveScreen && !oldName.empty())
        {
            UseDefaultScreenChangeController(false, 0);
            co_await _screenChangeController->Run(oldName, _activeParameters);
        }
    }
    OpenActiveScreen();

    _nextScreenName.clear();
    _changingState = false;
    controller->Clear();
    _screenChangeController = nullptr;
    OnScreenChangedSignal.Dispatch(CurrentScreenID());
}

void ScreenManager::ChooseChangeController(const std::string& name)
{
    auto transitions = UseTransitionManager ? AGame::Service<IScreenTransitionManager>() : nullptr;
    if (!transitions)
        return UseDefaultScreenChangeController(false, DefaultWaitFramesAfterLoad);

    const TransitionPreset preset = transitions->PrepareTransition(CurrentScreenID(), name);
    _screenChangeController = transitions->GetCustomController(*this);
    if (!_screenChangeController)
        UseDefaultScreenChangeController(preset.WaitForUnloadBeforeLoad, preset.WaitFramesAfterLoad);
}

void ScreenManager::UseDefaultScreenChangeController(bool waitForUnload, int waitFrames)
{
    if (!_defaultScreenChangeController)
        _defaultScreenChangeController = Make<DefaultScreenChangeController>(*this);
    _defaultScreenChangeController->WaitForUnloadBeforeLoad = waitForUnload;
    _defaultScreenChangeController->LoadDelay = waitFrames;
    _screenChangeController = _defaultScreenChangeController;
}

// Also reopens the old screen if the new one failed, since the old one was told that it was closing.
void ScreenManager::OpenActiveScreen()
{
    if (!ActiveScreen)
        return;
    ActiveScreen->CallHook(&BaseScreenController::OnScreenOpened);
    ActiveScreen->CallHook(&BaseScreenController::SetFocus, false);
    if (!WindowManager || WindowManager->OpenedWindows().empty())
        ActiveScreen->CallHook(&BaseScreenController::SetFocus, true);
    ActiveScreen->CallHook(&BaseScreenController::SetOccluded, _occluded);
}

BaseScreenController* ScreenManager::ActiveSceneController() const
{
    return ActiveScreen ? ActiveScreen->ScreenController() : nullptr;
}

Ref<ScreenDetail> ScreenManager::GetScreenDetail(const std::string& name)
{
    for (const Ref<ScreenDetail>& screen : _screenDetails)
        if (screen->ScreenName == name)
            return screen;
    return _screenDetails.emplace_back(Make<ScreenDetail>(name));
}

// ---- Preloading ---------------------------------------------------------------------------------

void ScreenManager::PreloadScreens(Action<bool> onResult)
{
    if (PreloadTime == ScreensPreloadTime::Manual)
        Start(PreloadRoutine(std::move(onResult)));
    else
        onResult(false);
}

Routine ScreenManager::LoadingRoutine()
{
    if (PreloadTime == ScreensPreloadTime::InLoadingRoutine)
        co_await PreloadRoutine({});
}

float ScreenManager::GetLoadingProgress() const
{
    return PreloadTime == ScreensPreloadTime::InLoadingRoutine ? _preloadProgress : 1;
}

Routine ScreenManager::PreloadRoutine(Action<bool> onResult)
{
    const bool shouldPreload = PreloadUserTurnedOn() && !_preloaded;
    if (shouldPreload)
    {
        co_await PreloadAll(ScreenPreloadSetting);
        _preloaded = true;
        OnPreloadCompleteSignal.Dispatch();
    }
    else if (!_preloaded && PreloadTime != ScreensPreloadTime::OnFirstScreenChange)
    {
        // Load the first screen however short of memory the device is: the game's start waits for it.
        auto isPreloaded = [](const ScreenPreloadSettings& setting) {
            return setting.PreloadType == ScreenPreloadType::Preload;
        };
        auto first = std::ranges::find_if(ScreenPreloadSetting, isPreloaded);
        if (first != ScreenPreloadSetting.end())
            co_await PreloadAll(std::vector(1, *first));
    }
    _preloadProgress = 1;
    onResult(shouldPreload);
}

Routine ScreenManager::PreloadAll(std::vector<ScreenPreloadSettings> settings)
{
    std::vector<Ref<ScreenDetail>> screens;
    for (const ScreenPreloadSettings& setting : settings)
    {
        screens.push_back(GetScreenDetail(setting.ID));
        screens.back()->PreloadSetting = setting.PreloadType;
        if (setting.PreloadType == ScreenPreloadType::Preload)
            screens.back()->PreloadScene(*this);
    }
    for (bool isWaiting = !screens.empty(); isWaiting;)
    {
        isWaiting = false;
        float sum = 0;
        for (size_t i = 0; i < screens.size() && !isWaiting; ++i)
        {
            sum += screens[i]->LoadProgress();
            isWaiting = screens[i]->IsLoading(); // a screen that failed is tried again when it is visited
        }
        _preloadProgress = sum / float(screens.size());
        co_await NextFrame();
    }
}

// ---- Windows and the back key -------------------------------------------------------------------

void ScreenManager::OnWindowEvent(WindowEventType type, WindowDetail* window)
{
    if (auto* listener = dynamic_cast<IWindowManagerUpdateCallback*>(ActiveSceneController()))
        listener->OnWindowManagerUpdate(type, window);
    if (_changingState || !ActiveScreen)
        return;
    // An earlier listener may have closed the window or opened the next one.
    if (type == WindowEventType::Opening || type == WindowEventType::AllClosed)
        ActiveScreen->CallHook(&BaseScreenController::SetFocus, WindowManager->OpenedWindows().empty());
}

void ScreenManager::OnViewOcclusionChange(bool occluded)
{
    _occluded = occluded;
    if (!_changingState && ActiveScreen)
        ActiveScreen->CallHook(&BaseScreenController::SetOccluded, occluded);
}

void ScreenManager::HandleBackKey()
{
    BaseScreenController* screen = ActiveSceneController();
    if (!screen)
        return;
    Ref<WindowDetail> window = WindowManager ? WindowManager->WindowDetailInFocus() : nullptr;
    if (screen->HasFocus())
        screen->HandleBackKeyPress();
    else if (window && window->State() == WindowState::Opened && // otherwise it can't be closed yet
             window->WindowController()->Interactive())
        window->WindowController()->HandleBackKeyPress();
}

} // namespace velk
