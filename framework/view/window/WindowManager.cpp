#include "framework/view/window/WindowManager.h"

#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/core/Assets.h"
#include "framework/core/AGame.h"
#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/IWorksWhileClosed.h"

namespace velk
{
namespace
{

constexpr int InitialPoolSize = 5;
constexpr const char* WindowPreloadKey = "Velk_Window_PreloadTurnedOn";

RunStatic<Signal<const std::exception&>> WindowError;

// The highest sibling index among a window and the windows opened from it.
int LastSiblingIndexOf(const BaseWindowController& controller)
{
    int last = controller.Owner().SiblingIndex();
    for (const Ref<EventBehaviour>& child : controller.ChildEventBehaviors)
        if (auto* window = dynamic_cast<BaseWindowController*>(child.Get()))
            last = std::max(last, LastSiblingIndexOf(*window));
    return last;
}

template <class Match>
Ref<WindowDetail> FirstOf(const std::vector<Ref<WindowDetail>>& details, Match match)
{
    for (const Ref<WindowDetail>& detail : details)
        if (match(*detail))
            return detail;
    return nullptr;
}

} // namespace

void WindowManager::Describe(TypeBuilder<WindowManager>& type)
{
    type.Base<Component>()
        .Implements<IWindowManager>()
        .Field("preloadEnabled", &WindowManager::PreloadEnabled)
        .Field("preloadWindowsOnStart", &WindowManager::PreloadWindowsOnStart)
        .Field("preloadInRoutine", &WindowManager::PreloadInRoutine)
        .Field("mainCamera", &WindowManager::MainCamera)
        .Field("topUI", &WindowManager::TopUI)
        .Field("mainUI", &WindowManager::MainUI)
        .Field("bottomUI", &WindowManager::BottomUI)
        .Field("positions", &WindowManager::_windowPositionTranslator)
        .Field("windows", &WindowManager::WindowDefinitions)
        .Field("hideBottomUIWhenOccluded", &WindowManager::HideBottomUIWhenOccluded)
        .Field("blurIgnoresLayers", &WindowManager::BlurredBackgroundIgnoreLayers);
}

bool WindowManager::PreloadUserTurnedOn()
{
    return Preferences::Shared().Int(WindowPreloadKey, 1) == 1;
}

void WindowManager::SetPreloadUserTurnedOn(bool on)
{
    Preferences::Shared().SetInt(WindowPreloadKey, on ? 1 : 0);
    Preferences::Shared().Save();
}

// ---- Start and end ------------------------------------------------------------------------------

void WindowManager::OnCreate()
{
    AGame::RegisterService<IWindowManager>(this);
    AGame::RegisterService<WindowManager>(this);
}

void WindowManager::OnStart()
{
    if (WindowDefinitions.empty())
        WindowDefinitions = Assets::All<WindowDefinition>();
    _windowDetailPool.InitWindowDetailsPool(InitialPoolSize);

    _rootLayerViewEvents = &Owner().GetOrAdd<EventBehaviour>();
    _topLayerParentView = &TopUI->GetOrAdd<ParentViewBehaviour>();
    _mainLayerViewEvents = &MainUI->GetOrAdd<EventBehaviour>();
    _topLayerParentView->AddChildBehaviour(*_mainLayerViewEvents);
    _rootLayerViewEvents->AddChildBehaviour(*_topLayerParentView);
    _topLayerParentView->OnShowView(nullptr);

    _topCanvas = &TopUI->GetOrAdd<Canvas>();
    MainUI->GetOrAdd<Canvas>();
    _bottomCanvas = BottomUI ? &BottomUI->GetOrAdd<Canvas>() : nullptr;

    WindowDetail::WindowCloseRequest().Add({this, &WindowManager::OnWindowCloseRequest});
    OnManagerInitializedSignal.Dispatch();
    if (PreloadWindowsOnStart)
        PreloadInRoutine ? PreloadWindowsAsync() : PreloadWindows();
}

void WindowManager::OnDestroy()
{
    AGame::UnregisterService<IWindowManager>(this);
    AGame::UnregisterService<WindowManager>(this);
    DestroyManager();
}

void WindowManager::DestroyManager()
{
    for (const Ref<WindowDetail>& detail : _allWindows.All())
    {
        if (detail->State() == WindowState::Undefined)
            continue;
        if (detail->State() == WindowState::Opened)
            CloseWindowImmediatelyInternal(*detail);
        if (SceneObject* root = detail->RootSceneObject())
            Destroy(root);
        detail->Recycle();
    }
    _allWindows.Clear();
    WindowDetail::WindowCloseRequest().Remove({this, &WindowManager::OnWindowCloseRequest});
    _windowDetailInFocus = nullptr;
    _openedWindows.clear();
    WindowDefinitions.clear();
    for (EventBehaviour* node :
         {_rootLayerViewEvents.Get(), static_cast<EventBehaviour*>(_topLayerParentView.Get()),
          _mainLayerViewEvents.Get()})
        if (node)
            node->RemoveFromParent();
    _onWindowEvent.RemoveAllListeners();
    OnViewOcclusionChangeSignal.RemoveAllListeners();
    TopUI = MainUI = BottomUI = nullptr;
    _windowDetailPool.Clear();
}

// ---- Opening ------------------------------------------------------------------------------------

Ref<WindowDetail> WindowManager::OpenWindowOnRoot(WindowDefinition* definition, Any context,
                                                  WindowClosedCallback onClosed,
                                                  WindowDetail::Callback onOpened)
{
    return OpenWindowInternal(definition, nullptr, context, std::move(onClosed), std::move(onOpened));
}

Ref<WindowDetail> WindowManager::OpenWindowOnRoot(const std::string& id, Any context,
                                                  WindowClosedCallback onClosed,
                                                  WindowDetail::Callback onOpened)
{
    return OpenWindowOnRoot(GetWindowDefinitionFromID(id).Get(), std::move(context), std::move(onClosed),
                            std::move(onOpened));
}

Ref<WindowDetail> WindowManager::OpenWindow(WindowDefinition* definition, WindowDetail* parent, Any context,
                                            WindowClosedCallback onClosed, WindowDetail::Callback onOpened)
{
    WindowDetail* openParent = parent && IsWindowOpened(*parent) ? parent : nullptr;
    return OpenWindowInternal(definition, openParent, context, std::move(onClosed), std::move(onOpened));
}

Ref<WindowDetail> WindowManager::OpenWindow(const std::string& id, WindowDetail* parent, Any context,
                                            WindowClosedCallback onClosed, WindowDetail::Callback onOpened)
{
    return OpenWindow(GetWindowDefinitionFromID(id).Get(), parent, std::move(context), std::move(onClosed),
                      std::move(onOpened));
}

Ref<WindowDetail> WindowManager::OpenWindow(WindowDefinition* definition, BaseWindowController* parent,
                                            Any context, WindowClosedCallback onClosed,
                                            WindowDetail::Callback onOpened)
{
    Ref<WindowDetail> parentDetail = parent ? GetOpenedWindow(parent->UniqueWindowID) : nullptr;
    return OpenWindow(definition, parentDetail.Get(), std::move(context), std::move(onClosed),
                      std::move(onOpened));
}

Ref<WindowDetail> WindowManager::OpenWindow(const std::string& id, BaseWindowController* parent, Any context,
                                            WindowClosedCallback onClosed, WindowDetail::Callback onOpened)
{
    return OpenWindow(GetWindowDefinitionFromID(id).Get(), parent, std::move(context), std::move(onClosed),
                      std::move(onOpened));
}

template <class Call>
bool WindowManager::RunStep(WindowDetail& detail, Call call)
{
    const int step = detail.Step();
    Guarded(call);
    if (detail.Step() == step && IsDestroyed(detail))
        RemoveDestroyed(detail);
    return detail.Step() == step;
}

bool WindowManager::IsDestroyed(const WindowDetail& detail)
{
    const SceneObject* root = detail.RootSceneObject();
    return !root || root->IsDestroyMarked();
}

Ref<WindowDetail> WindowManager::OpenWindowInternal(WindowDefinition* definition, WindowDetail* parent,
                                                    const Any& context, WindowClosedCallback onClosed,
                                                    WindowDetail::Callback onOpened)
{
    if (!definition || IsOpeningBlocked)
        return nullptr;
    const Ref<WindowDetail> keptParent = parent;
    Ref<WindowDetail> detail = GetPreloadedWindow(*definition);
    if (!detail)
        detail = LoadWindow(*definition);
    if (!detail)
        return nullptr;

    detail->OnOpened += std::move(onOpened);
    detail->OnClosed += std::move(onClosed);
    BaseWindowController& controller = *detail->WindowController();
    Guarded([&] { controller.WindowWillOpen(definition->PoolingBehaviour); });
    PlaceWindow(*detail, parent && IsWindowOpened(*parent) && !IsDestroyed(*parent) ? parent : nullptr);
    _openedWindows.push_back(detail);
    if (!Prepare(*detail, context))
        return nullptr;

    auto updateOcclusion = [&] {
        if (controller.WindowOccludesView == WindowOccludingView::SinceOpening)
            UpdateOcclusionStates();
    };
    auto show = [&] {
        detail->OpenBehavior();
        controller.ReapplyOcclusion();
        UpdateFocus(); // an inactive window couldn't have the focus before
    };
    const bool isOpening =
        detail->SetState(WindowState::Opening) && RunStep(*detail, [&] { controller.OnWindowOpening(); }) &&
        RunStep(*detail, [&] { _onWindowEvent.Dispatch(WindowEventType::Opening, detail); }) &&
        RunStep(*detail, [&] { UpdateFocus(); }) && RunStep(*detail, updateOcclusion) &&
        RunStep(*detail, show);
    if (!isOpening)
        return nullptr;
    Guarded([&] { controller.WindowOpeningHandler(OpenFinishedStep(*detail)); });
    return detail;
}

Ref<WindowDetail> WindowManager::LoadWindow(WindowDefinition& definition)
{
    Ref<WindowDetail> detail = _windowDetailPool.GetWindowDetailFromPool();
    if (!detail->LoadWindow(definition, *MainUI))
    {
        _windowDetailPool.AddWindowDetailToPool(*detail);
        return nullptr;
    }
    _allWindows.AddWindowDetail(*detail);
    return detail;
}

// A window that can't be prepared would stay on the screen with nothing to close it, so it is destroyed.
// Code waiting for it to close is notified, as a prize may depend on it.
bool WindowManager::Prepare(WindowDetail& detail, const Any& context)
{
    bool isPrepared = false;
    try
    {
        detail.WindowController()->PrepareToOpenWindow(context);
        isPrepared = true;
    }
    catch (const std::exception& error)
    {
        DispatchException(error);
    }
    if (IsDestroyed(detail))
        RemoveDestroyed(detail);
    // It may have closed itself, for example because of a wrong context.
    const bool isStillOpen = IsWindowOpened(detail) && detail.State() != WindowState::Closing;
    if (isPrepared || !isStillOpen)
        return isStillOpen;
    detail.WindowController()->RemoveFromParent();
    ReleaseChildWindows(*detail.WindowController());
    std::erase_if(_openedWindows, [&](const auto& window) { return window.Get() == &detail; });
    _allWindows.RemoveWindowDetail(detail);
    Destroy(detail.RootSceneObject());
    const Action<> notifyOpener = detail.TakeClosedCallback();
    detail.Recycle();
    notifyOpener();
    return false;
}

void WindowManager::PlaceWindow(WindowDetail& detail, WindowDetail* parent)
{
    BaseWindowController& controller = *detail.WindowController();
    if (!parent)
    {
        _mainLayerViewEvents->AddChildBehaviour(controller);
        detail.RootSceneObject()->SetAsLastSibling();
        return;
    }
    // Move it to the end first, so that leaving its old place doesn't shift the indices counted here.
    detail.RootSceneObject()->SetAsLastSibling();
    detail.RootSceneObject()->SetSiblingIndex(LastSiblingIndexOf(*parent->WindowController()) + 1);
    parent->WindowController()->AddChildBehaviour(controller);
}

// Late reports, from before the window was closed or opened again, are ignored.
Action<> WindowManager::OpenFinishedStep(WindowDetail& detail)
{
    return {this, [this, kept = Ref<WindowDetail>(&detail), step = detail.Step()] {
                if (kept->Step() == step)
                    OnOpenFinished(*kept);
            }};
}

void WindowManager::OnOpenFinished(WindowDetail& detail)
{
    if (detail.SetState(WindowState::Opened) &&
        RunStep(detail, [&] { _onWindowEvent.Dispatch(WindowEventType::Open, &detail); }))
        UpdateOcclusionStates();
}

// ---- Closing ------------------------------------------------------------------------------------

bool WindowManager::CloseWindow(const std::string& id, Any result)
{
    Ref<WindowDetail> detail = GetOpenedWindow(id);
    return detail && CloseWindow(*detail, std::move(result));
}

bool WindowManager::CloseWindow(const WindowDefinition& definition, Any result)
{
    Ref<WindowDetail> detail = GetOpenedWindow(definition);
    return detail && CloseWindow(*detail, std::move(result));
}

bool WindowManager::CloseWindow(WindowDetail& detail, Any result)
{
    if (!IsWindowOpened(detail))
        return false;
    if (!result.IsNone() && detail.State() != WindowState::Closing)
        detail.SetWindowResult(std::move(result));
    return CloseWindowInternal(detail);
}

bool WindowManager::CloseWindowImmediately(const std::string& id)
{
    Ref<WindowDetail> detail = GetOpenedWindow(id);
    return detail && CloseWindowImmediatelyInternal(*detail);
}

bool WindowManager::CloseWindowImmediately(const WindowDefinition& definition)
{
    Ref<WindowDetail> detail = GetOpenedWindow(definition);
    return detail && CloseWindowImmediatelyInternal(*detail);
}

bool WindowManager::CloseWindowImmediately(WindowDetail& detail)
{
    return IsWindowOpened(detail) && CloseWindowImmediatelyInternal(detail);
}

void WindowManager::CloseAllWindows()
{
    const auto windows = _openedWindows;
    for (auto detail = windows.rbegin(); detail != windows.rend(); ++detail)
        if (IsWindowOpened(**detail))
            CloseWindowInternal(**detail);
}

void WindowManager::CloseAllWindowsImmediately()
{
    // Don't reveal windows only to close them: what they would show may no longer exist.
    const bool wasFrozen = std::exchange(_isOcclusionFrozen, true);
    const auto windows = _openedWindows;
    for (auto detail = windows.rbegin(); detail != windows.rend(); ++detail)
        if (IsWindowOpened(**detail))
            Guarded([&] { CloseWindowImmediatelyInternal(**detail); });
    _isOcclusionFrozen = wasFrozen;
    UpdateOcclusionStates();
}

void WindowManager::OnWindowCloseRequest(WindowDetail& detail, bool immediately)
{
    if (immediately)
        CloseWindowImmediately(detail);
    else if (IsWindowOpened(detail))
        CloseWindowInternal(detail);
}

bool WindowManager::CloseWindowInternal(WindowDetail& detail)
{
    if (detail.State() == WindowState::Opening || detail.State() == WindowState::Closing)
        return false;
    const Ref<WindowDetail> kept = &detail;
    if (BeginClosing(detail))
        Guarded([&] { detail.WindowController()->WindowClosingHandler(CleanupStep(detail)); });
    return true;
}

bool WindowManager::CloseWindowImmediatelyInternal(WindowDetail& detail)
{
    const Ref<WindowDetail> kept = &detail;
    const int step = detail.Step();
    if (IsDestroyed(detail))
    {
        RemoveDestroyed(detail);
        return true;
    }
    BaseWindowController& controller = *detail.WindowController();
    for (const Ref<EventBehaviour>& child : std::vector(controller.ChildEventBehaviors))
        if (auto* window = dynamic_cast<BaseWindowController*>(child.Get()))
            window->CloseWindowImmediately();

    // A child's closed callback may have closed this window, or closed and reopened it.
    const bool isClosing = detail.State() == WindowState::Closing;
    if (!IsWindowOpened(detail) || (detail.Step() != step && !isClosing))
        return true;
    if (isClosing || BeginClosing(detail))
        Guarded([&] { controller.WindowClosingImmediatelyHandler(CleanupStep(detail)); });
    return true;
}

bool WindowManager::BeginClosing(WindowDetail& detail)
{
    if (IsDestroyed(detail))
    {
        RemoveDestroyed(detail);
        return false;
    }
    BaseWindowController& controller = *detail.WindowController();
    return detail.SetState(WindowState::Closing) && RunStep(detail, [&] { controller.OnWindowClosing(); }) &&
           RunStep(detail, [&] { _onWindowEvent.Dispatch(WindowEventType::Closing, &detail); }) &&
           // What lies below is revealed as soon as the close starts.
           RunStep(detail, [&] { UpdateOcclusionStates(); });
}

Action<> WindowManager::CleanupStep(WindowDetail& detail)
{
    return {this, [this, kept = Ref<WindowDetail>(&detail), step = detail.Step()] {
                if (kept->Step() == step)
                    CleanupClosedWindow(*kept);
            }};
}

void WindowManager::CleanupClosedWindow(WindowDetail& detail)
{
    // A hook called in this very step may request the close again.
    if (!IsWindowOpened(detail) || std::exchange(detail.IsBeingHidden, true))
        return;
    BaseWindowController& controller = *detail.WindowController();
    Guarded([&] { detail.ClosedBehavior(false); });
    if (!IsWindowOpened(detail))
        return; // a hook destroyed it
    controller.RemoveFromParent();
    ReleaseChildWindows(controller);
    controller.ResetOcclusion();
    std::erase_if(_openedWindows, [&](const auto& window) { return window.Get() == &detail; });
    detail.IsBeingHidden = false;
    UpdateFocus();

    const Action<> notifyOpener = detail.TakeClosedCallback();
    const bool isKept =
        ShouldPool(*detail.WindowDefinition()) || dynamic_cast<IWorksWhileClosed*>(&controller);
    detail.SetState(isKept ? WindowState::Pooled : WindowState::Closed);
    UpdateOcclusionStates();
    if (!isKept)
        DestroyWindow(detail);
    NotifyClosed(detail, notifyOpener);
}

void WindowManager::NotifyClosed(WindowDetail& detail, const Action<>& notifyOpener)
{
    _onWindowEvent.Dispatch(WindowEventType::Closed, &detail);
    if (_openedWindows.empty())
        _onWindowEvent.Dispatch(WindowEventType::AllClosed, nullptr);
    notifyOpener();
}

void WindowManager::OnWindowDestroyed(BaseWindowController& controller)
{
    if (const Ref<WindowDetail> detail = FirstOf(_allWindows.All(), [&](const WindowDetail& window) {
            return window.UniqueID() == controller.UniqueWindowID;
        }))
        RemoveDestroyed(*detail); // otherwise it closed earlier
}

void WindowManager::RemoveDestroyed(WindowDetail& detail)
{
    const Ref<WindowDetail> kept = &detail;
    const bool wasOpen = IsWindowOpened(detail);
    _allWindows.RemoveWindowDetail(detail);
    std::erase(_openedWindows, kept);
    if (BaseWindowController* controller = detail.WindowController())
    {
        controller->RemoveFromParent();
        ReleaseChildWindows(*controller);
    }
    detail.SetController(nullptr);
    if (wasOpen)
    {
        UpdateFocus();
        detail.SetState(WindowState::Closing);
        const Action<> notifyOpener = detail.TakeClosedCallback();
        detail.SetState(WindowState::Closed);
        UpdateOcclusionStates();
        NotifyClosed(detail, notifyOpener);
    }
    detail.Clear();
}

// Windows opened from this one may stay open, but stop being its children. Otherwise a kept window could open
// as a child of its own child and become its own ancestor.
void WindowManager::ReleaseChildWindows(BaseWindowController& controller)
{
    for (const Ref<EventBehaviour>& child : std::vector(controller.ChildEventBehaviors))
        if (auto* window = dynamic_cast<BaseWindowController*>(child.Get()))
        {
            controller.RemoveChildBehaviour(window);
            _mainLayerViewEvents->AddChildBehaviour(*window);
        }
}

void WindowManager::DestroyWindow(WindowDetail& detail)
{
    if (BaseWindowController* controller = detail.WindowController())
        Guarded([&] { controller->OnWindowWillBeDestroyed(); });
    _allWindows.RemoveWindowDetail(detail);
    if (SceneObject* root = detail.RootSceneObject())
        Destroy(root);
    detail.Clear();
}

bool WindowManager::ShouldPool(const WindowDefinition& definition) const
{
    return definition.PreloadSetting != WindowPreloadSetting::LoadAndDestroy && PreloadEnabled &&
           PreloadUserTurnedOn();
}

// ---- Focus and occlusion ------------------------------------------------------------------------

WindowDetail* WindowManager::TopmostOpenWindow() const
{
    for (auto child = MainUI->Children().rbegin(); child != MainUI->Children().rend(); ++child)
    {
        if (!(*child)->IsActive())
            continue;
        auto* controller = (*child)->Get<BaseWindowController>();
        Ref<WindowDetail> detail = controller ? GetOpenedWindow(controller->UniqueWindowID) : nullptr;
        if (detail && (detail->State() == WindowState::Opening || detail->State() == WindowState::Opened))
            return detail;
    }
    return nullptr;
}

void WindowManager::UpdateFocus()
{
    if (!MainUI || MainUI->ChildCount() == 0)
        return;
    Ref<WindowDetail> top = TopmostOpenWindow();
    if (top && top->HasFocus())
        return;
    const Ref<WindowDetail> old = std::exchange(_windowDetailInFocus, top);
    if (old && old != top)
        old->SetHasFocus(false);
    // The window that lost the focus may have opened or closed another one.
    if (top && top == _windowDetailInFocus && !top->HasFocus())
        top->SetHasFocus(true);
}

bool WindowManager::Occludes(const WindowDetail& detail) const
{
    if (IsDestroyed(detail))
        return false;
    switch (detail.WindowController()->WindowOccludesView)
    {
    case WindowOccludingView::SinceOpened:
        return detail.State() == WindowState::Opened;
    case WindowOccludingView::SinceOpening:
        return detail.State() == WindowState::Opened || detail.State() == WindowState::Opening;
    default:
        return false;
    }
}

void WindowManager::UpdateOcclusionStates()
{
    // If a window reacts by opening or closing another one, that starts a new pass and ends this one.
    const int pass = ++_occlusionPass;
    if (_isOcclusionFrozen || !MainUI || MainUI->ChildCount() == 0)
        return;
    bool occluding = false;
    const auto windows = _openedWindows;
    for (auto detail = windows.rbegin(); detail != windows.rend(); ++detail)
    {
        // Skip a window that is being hidden: it would be shown again when the one above it closes.
        BaseWindowController* window = (*detail)->WindowController();
        if ((*detail)->IsBeingHidden || !window)
            continue;
        Guarded([&] { window->SetIsOccluded(occluding || (IsOpeningBlocked && window->IsOccluded())); });
        if (pass != _occlusionPass)
            return;
        occluding = occluding || Occludes(**detail);
    }
    if (HideBottomUIWhenOccluded && _bottomCanvas)
        _bottomCanvas->SetEnabled(!occluding);
    if (std::exchange(_viewOccluded, occluding) != occluding)
        OnViewOcclusionChangeSignal.Dispatch(occluding);
}

// ---- Queries ------------------------------------------------------------------------------------

bool WindowManager::IsWindowOpened(const WindowDetail& detail) const
{
    return FirstOf(_openedWindows, [&](const WindowDetail& window) { return &window == &detail; });
}

bool WindowManager::IsWindowOpened(const WindowDefinition& definition) const
{
    return GetOpenedWindow(definition);
}

Ref<WindowDetail> WindowManager::GetOpenedWindow(int uniqueID) const
{
    return FirstOf(_openedWindows, [&](const WindowDetail& window) { return window.UniqueID() == uniqueID; });
}

Ref<WindowDetail> WindowManager::GetOpenedWindow(const WindowDefinition& definition) const
{
    return FirstOf(_openedWindows, [&](const WindowDetail& window) {
        return window.WindowDefinition().Get() == &definition;
    });
}

Ref<WindowDetail> WindowManager::GetOpenedWindow(const std::string& id) const
{
    return FirstOf(_openedWindows,
                   [&](const WindowDetail& window) { return window.WindowDefinition()->ID == id; });
}

Ref<WindowDetail> WindowManager::GetTopWindow(const std::vector<std::string>& ignoredIds) const
{
    if (!MainUI)
        return nullptr;
    for (auto child = MainUI->Children().rbegin(); child != MainUI->Children().rend(); ++child)
    {
        auto* controller = (*child)->IsActive() ? (*child)->Get<BaseWindowController>() : nullptr;
        Ref<WindowDetail> detail = controller ? GetOpenedWindow(controller->UniqueWindowID) : nullptr;
        if (detail && std::ranges::find(ignoredIds, detail->WindowDefinition()->ID) == ignoredIds.end())
            return detail;
    }
    return nullptr;
}

Ref<WindowDefinition> WindowManager::GetWindowDefinitionFromID(const std::string& id) const
{
    for (const Ref<WindowDefinition>& definition : WindowDefinitions)
        if (definition && definition->ID == id)
            return definition;
    return nullptr;
}

Ref<WindowDetail> WindowManager::GetPreloadedWindow(const WindowDefinition& definition) const
{
    // A window that is being prepared still has the state Pooled.
    return FirstOf(_allWindows.All(), [&](const WindowDetail& window) {
        return window.WindowDefinition().Get() == &definition && window.WindowController() &&
               window.State() == WindowState::Pooled && !IsWindowOpened(window);
    });
}

Ref<WindowDetail> WindowManager::GetWindowDetail(const WindowDefinition& definition) const
{
    return _allWindows.GetWindowDetail(definition);
}

Ref<WindowDetail> WindowManager::GetParentWindowDetail(const SceneObject& object)
{
    auto* controller = object.GetInParents<BaseWindowController>(true);
    return controller ? controller->GetOpenedWindowDetail() : nullptr;
}

// ---- Preloading ---------------------------------------------------------------------------------

void WindowManager::PreloadWindows()
{
    if (!PreloadEnabled || !PreloadUserTurnedOn() || _windowsPreloadDone)
        return;
    for (const Ref<WindowDefinition>& definition : WindowDefinitions)
        if (definition->PreloadSetting == WindowPreloadSetting::Preload)
            PreloadWindow(*definition);
    _windowsPreloadDone = true;
    OnWindowsPreloadedSignal.Dispatch();
}

void WindowManager::PreloadWindowsAsync(Action<> onFinished, Action<float> onProgress)
{
    if (PreloadEnabled && PreloadUserTurnedOn() && !_windowsPreloadDone)
        Start(PreloadWindowsAsyncRoutine(std::move(onFinished), std::move(onProgress)));
    else
        onFinished();
}

Routine WindowManager::PreloadWindowsAsyncRoutine(Action<> onFinished, Action<float> onProgress)
{
    co_await NextFrame();
    std::vector<Ref<WindowDefinition>> toLoad;
    for (const Ref<WindowDefinition>& definition : WindowDefinitions)
        if (definition->PreloadSetting == WindowPreloadSetting::Preload)
            toLoad.push_back(definition);
    for (size_t done = 0; done < toLoad.size();)
    {
        co_await LoadWindowAsync(toLoad[done], true);
        ++done;
        onProgress(float(done) / float(toLoad.size()));
        co_await NextFrame();
    }
    _windowsPreloadDone = true;
    OnWindowsPreloadedSignal.Dispatch();
    onFinished();
}

void WindowManager::RegisterPreloaded(WindowDetail& detail)
{
    detail.SetState(WindowState::Pooled);
    detail.ClosedBehavior(true);
}

Ref<WindowDetail> WindowManager::PreloadWindow(WindowDefinition& definition)
{
    Ref<WindowDetail> detail = LoadWindow(definition);
    if (detail)
        RegisterPreloaded(*detail);
    return detail;
}

Ref<WindowDetail> WindowManager::PreloadWindowOnce(WindowDefinition& definition)
{
    Ref<WindowDetail> detail = GetPreloadedWindow(definition);
    return detail ? detail : PreloadWindow(definition);
}

Routine WindowManager::LoadWindowAsync(Ref<WindowDefinition> definition, bool isPreload)
{
    Ref<WindowDetail> detail = _windowDetailPool.GetWindowDetailFromPool();
    co_await detail->LoadWindowAsync(definition, MainUI);
    if (!detail->WindowController())
    {
        _windowDetailPool.AddWindowDetailToPool(*detail);
        co_return;
    }
    _allWindows.AddWindowDetail(*detail);
    if (isPreload)
        RegisterPreloaded(*detail);
}

// ---- Layers, positions, errors ------------------------------------------------------------------

void WindowManager::AddViewToTopUI(SceneObject* root, EventBehaviour& events)
{
    if (!root)
        return;
    root->SetParent(TopUI, false);
    _topLayerParentView->AddChildBehaviour(events);
    root->SetAsLastSibling();
}

void WindowManager::RemoveViewFromTopUI(EventBehaviour& events)
{
    if (_topLayerParentView)
        _topLayerParentView->RemoveChildBehaviour(&events);
}

glm::vec3 WindowManager::TransformScreenPositionToWindowSpace(glm::vec3 screen) const
{
    return _windowPositionTranslator->ScreenToWorld(screen);
}

glm::vec3 WindowManager::TransformScreenPositionToTopUI(glm::vec3 screen, bool clampToZPlane) const
{
    if (clampToZPlane)
        screen.z = _topCanvas->Owner().LocalPosition().z;
    return TransformScreenPositionToWindowSpace(screen);
}

glm::vec3 WindowManager::TransformWorldPositionToWindowSpace(glm::vec3 world, const Camera& camera) const
{
    return TransformScreenPositionToWindowSpace(camera.WorldToScreen(world));
}

bool WindowManager::DispatchException(const std::exception& error)
{
    log::Error("[WindowManager] DispatchException() - {}", error.what());
    const bool hasListeners = WindowError->HasListeners();
    WindowError->Dispatch(error);
    return hasListeners;
}

Signal<const std::exception&>& WindowManager::OnWindowError()
{
    return *WindowError;
}

} // namespace velk
