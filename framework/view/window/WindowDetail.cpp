#include "framework/view/window/WindowDetail.h"

#include "engine/base/Log.h"
#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{
namespace
{

RunStatic<int> LastUniqueId;
RunStatic<Signal<WindowDetail&, bool>> CloseRequest;

template <class... Args>
void NotifyAll(const Event<Args...>& event, std::type_identity_t<Args>... args)
{
    const Event<Args...> listeners = event; // a copy, as listeners may change the list
    listeners.ForEach(
        [&](const Action<Args...>& listener) { WindowManager::Guarded([&] { listener(args...); }); });
}

} // namespace

Signal<WindowDetail&, bool>& WindowDetail::WindowCloseRequest()
{
    return *CloseRequest;
}

void WindowDetail::SetController(BaseWindowController* controller)
{
    if (_controller.Get() == controller)
        return;
    if (_controller)
        _controller->OnCloseRequestSignal.Remove({this, &WindowDetail::OnCloseRequest});
    _controller = controller;
    if (controller)
        controller->OnCloseRequestSignal.Add({this, &WindowDetail::OnCloseRequest});
}

bool WindowDetail::SetState(WindowState state)
{
    if (state == _state)
        return true;
    const WindowState previous = std::exchange(_state, state);
    const int step = ++_step;
    if (_controller)
        _controller->SetState(state);
    if (step == _step)
        NotifyAll(OnStateChange, *this);
    if (step != _step)
        return false;
    switch (state)
    {
    case WindowState::Closed:
    case WindowState::Pooled:
        OnStateChange.Clear();
        break;
    case WindowState::Opened:
        NotifyAll(std::exchange(OnOpened, {}), *this);
        break;
    case WindowState::Closing:
        if (previous != WindowState::Opened)
            OnOpened.Clear(); // its listeners must not be called when other code opens the window
        NotifyAll(std::exchange(OnClosing, {}), *this, _returnData ? &*_returnData : nullptr);
        break;
    default:
        break;
    }
    return step == _step;
}

void WindowDetail::SetHasFocus(bool focus)
{
    _hasFocus = focus;
    if (_controller)
        _controller->SetHasFocus(focus);
}

bool WindowDetail::LoadWindow(velk::WindowDefinition& definition, SceneObject& parent)
{
    SceneObject* original = FindTemplate(definition.ResourcePath);
    return original && InstantiateLoadedWindow(definition, parent, *original);
}

Routine WindowDetail::LoadWindowAsync(Ref<velk::WindowDefinition> definition, Ref<SceneObject> parent)
{
    co_await NextFrame();
    SceneObject* original = FindTemplate(definition->ResourcePath);
    if (!original)
        co_return;
    // The template is prepared in one frame and copied in the next.
    co_await NextFrame();
    InstantiateLoadedWindow(*definition, *parent, *original);
}

bool WindowDetail::InstantiateLoadedWindow(velk::WindowDefinition& definition, SceneObject& parent,
                                           SceneObject& original)
{
    // The copy must not become active before the record knows it.
    if (original.IsActiveSelf())
        original.SetActive(false);
    _root = &Instantiate(original, &parent);
    auto* controller = _root->Get<BaseWindowController>();
    if (!controller)
    {
        log::Error("[WindowDetail] InstantiateLoadedWindow() - template \"{}\" has no window controller",
                   definition.ResourcePath);
        Destroy(_root);
        _root = nullptr;
        return false;
    }
    _uniqueID = ++*LastUniqueId;
    controller->UniqueWindowID = _uniqueID;
    SetController(controller);
    _definition = &definition;
    if (definition.PoolingBehaviour == WindowHidingBehaviour::Hide)
        _root->SetActive(true);
    return true;
}

void WindowDetail::OpenBehavior()
{
    if (!_controller)
        return;
    switch (_definition->PoolingBehaviour)
    {
    case WindowHidingBehaviour::Hide:
        _controller->ShowWindowInternal();
        return;
    case WindowHidingBehaviour::Deactivate:
        _controller->ActivateWindow();
        return;
    }
    throw ArgumentError("Unknown hiding behaviour of window " + _definition->ID);
}

void WindowDetail::ClosedBehavior(bool onPreload)
{
    if (!_controller)
        return;
    switch (_definition->PoolingBehaviour)
    {
    case WindowHidingBehaviour::Hide:
        _controller->HideWindowInternal();
        break;
    case WindowHidingBehaviour::Deactivate:
        _controller->DeactivateWindow();
        break;
    default:
        throw ArgumentError("Unknown hiding behaviour of window " + _definition->ID);
    }
    _controller->CallHook(&BaseWindowController::OnWindowClosed, onPreload);
}

void WindowDetail::SetWindowResult(Any result)
{
    _returnData = {_definition, _uniqueID, std::move(result)};
}

void WindowDetail::CallOnClosing(WindowClosedCallback callback)
{
    OnClosing += [callback = std::move(callback)](WindowDetail& window, const WindowReturnData* data) {
        callback(data ? *data : WindowReturnData{window._definition, window._uniqueID, {}});
    };
}

void WindowDetail::OnCloseRequest(bool immediately, Any result, WindowClosedCallback onClosed)
{
    // A close in progress keeps the result it began with: a late tap must not take back a claim.
    if (_state != WindowState::Closing)
        SetWindowResult(std::move(result));
    OnClosed += std::move(onClosed);
    WindowCloseRequest().Dispatch(*this, immediately);
}

Action<> WindowDetail::TakeClosedCallback()
{
    WindowReturnData data = _returnData.value_or(WindowReturnData{_definition, _uniqueID, {}});
    _returnData.reset();
    return [callbacks = std::exchange(OnClosed, {}), data = std::move(data)] { NotifyAll(callbacks, data); };
}

void WindowDetail::Recycle()
{
    OnOpened.Clear();
    OnClosing.Clear();
    OnClosed.Clear();
    OnStateChange.Clear();
    _returnData.reset();
    _hasFocus = false;
    _uniqueID = 0;
    _definition = nullptr;
    Clear();
}

void WindowDetail::Clear()
{
    _root = nullptr;
    SetController(nullptr);
    _state = WindowState::Undefined;
    ++_step;
}

} // namespace velk
