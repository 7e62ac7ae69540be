#pragma once

#include <optional>

#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"
#include "engine/core/Signal.h"
#include "framework/view/window/WindowDefinition.h"

namespace velk
{

class BaseWindowController;

enum class WindowState
{
    Undefined = 0,
    Closed = 1,
    Opening = 2,
    Opened = 3,
    Closing = 4,
    Pooled = 5 // closed, but kept for the next opening
};

using WindowClosedCallback = Action<const WindowReturnData&>;

// The window manager's record of one loaded window.
class WindowDetail : public Tracked
{
public:
    using Callback = Action<WindowDetail&>;

    Event<WindowDetail&> OnOpened;                           // dispatched once
    Event<WindowDetail&, const WindowReturnData*> OnClosing; // dispatched once; null if there's no result yet
    Event<const WindowReturnData&> OnClosed;                 // dispatched once, after everything else
    Event<WindowDetail&> OnStateChange;                      // dispatched until the window is closed

    // (record, immediately): a request to close a window. The window manager listens.
    static Signal<WindowDetail&, bool>& WindowCloseRequest();

    SceneObject* RootSceneObject() const { return _root; }
    BaseWindowController* WindowController() const { return _controller; }
    void SetController(BaseWindowController* controller);
    const Ref<velk::WindowDefinition>& WindowDefinition() const { return _definition; }
    int UniqueID() const { return _uniqueID; } // 0 if it has none

    WindowState State() const { return _state; }
    // Returns false if the state changed again while listeners were being notified.
    bool SetState(WindowState state);
    // Changes with every change of state. Code that calls listeners compares it afterwards.
    int Step() const { return _step; }
    bool IsBeingHidden = false; // by the last step of its closing
    bool HasFocus() const { return _hasFocus; }
    void SetHasFocus(bool focus);

    // Returns false if there is no such template or it has no window controller.
    bool LoadWindow(velk::WindowDefinition& definition, SceneObject& parent);
    Routine LoadWindowAsync(Ref<velk::WindowDefinition> definition, Ref<SceneObject> parent);

    void OpenBehavior();
    void ClosedBehavior(bool onPreload);

    void SetWindowResult(Any result);
    // Calls back with the window's result as soon as the close begins. For windows that sell something: the
    // player has paid, and the game may end before the window has faded out.
    void CallOnClosing(WindowClosedCallback callback);
    // Takes out the `OnClosed` listeners with their result, because the record may serve the next opening
    // before they are called.
    Action<> TakeClosedCallback();

    // Resets the record for the next window.
    void Recycle();
    // Forgets the window's object; definition, callbacks and result stay.
    void Clear();

private:
    void OnCloseRequest(bool immediately, Any result, WindowClosedCallback onClosed);
    bool InstantiateLoadedWindow(velk::WindowDefinition& definition, SceneObject& parent,
                                 SceneObject& original);

    Ref<SceneObject> _root;
    Ref<BaseWindowController> _controller;
    Ref<velk::WindowDefinition> _definition;
    std::optional<WindowReturnData> _returnData; // collected for the current close
    int _uniqueID = 0;
    int _step = 0;
    bool _hasFocus = false;
    WindowState _state = WindowState::Undefined;
};

} // namespace velk
