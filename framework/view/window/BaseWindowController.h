#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/window/AWindowAnimationController.h"
#include "framework/view/window/AWindowBlurredBackground.h"
#include "framework/view/window/WindowDetail.h"

namespace velk
{

// When a window starts to hide what is below it.
enum class WindowOccludingView
{
    Never = 0,
    SinceOpening = 1,
    SinceOpened = 2
};

// What a window does while another one occludes it.
enum class WindowOccludedAction
{
    None = 0,
    Hide = 1,
    Deactivate = 2
};

class IBackKeyHandler
{
public:
    virtual ~IBackKeyHandler() = default;
    virtual void HandleBackKeyPress() = 0;
};

// Sent by a view inside a window to close it.
struct CloseWindowEvent
{
    static constexpr const char* EventName = "__WndClose__";
    bool Immediately = false;
    Any Result;
};

// The controller on the root object of every window. It is the root of the window's views and handles the
// window's side of opening, closing and animation.
//
// An opening runs PrepareToOpenWindow, OnWindowOpening, ShowWindow, the animation, OnWindowOpened and, once
// the window is open and on top, OnWindowReady. A closing runs OnWindowClosing, the animation, HideWindow,
// OnWindowClosed, and OnWindowWillBeDestroyed if the window isn't kept.
class BaseWindowController : public BaseParentViewBehaviour,
                             public IRootParentBehaviour,
                             public IBackKeyHandler
{
public:
    static void Describe(TypeBuilder<BaseWindowController>& type);

    // ---- For the game -----------------------------------------------------------------------------
    void CloseWindow(Any result = {}, WindowClosedCallback onClosed = {});
    void CloseWindowImmediately(Any result = {}, WindowClosedCallback onClosed = {});
    Ref<WindowDetail> GetOpenedWindowDetail() const;

    WindowState State() const { return _state; }
    bool HasFocus() const { return _hasFocus; }
    bool IsOccluded() const { return _isOccluded; }
    bool Interactive() const { return _explicitInteractive; }
    void SetInteractive(bool interactive);

    float WindowTimeScale = 1;
    bool CloseWindowOnBackPress = false;
    Ref<ACustomReturnValue> ReturnValue; // the result when the back key closes the window
    Ref<AWindowAnimationController> AnimationController;
    Ref<AWindowBlurredBackground> BlurredBackground;
    WindowOccludingView WindowOccludesView = WindowOccludingView::SinceOpened;
    WindowOccludedAction ActionOnBeingOccluded = WindowOccludedAction::Hide;
    int UniqueWindowID = -1;
    Action<> OpenFinishedCallback; // runs once, after the next opening

    // (immediately, result, callback once closed). The window's `WindowDetail` listens.
    Signal<bool, Any, WindowClosedCallback> OnCloseRequestSignal;

    // ---- Hooks ------------------------------------------------------------------------------------
    void HandleBackKeyPress() override;
    virtual void PrepareToOpenWindow(const Any& /*context*/) {}
    virtual void OnWindowFocusChange(bool /*focused*/) {}
    virtual void OnWindowOccludedChange(bool /*occluded*/) {}
    virtual void OnWindowStateChange() {}
    virtual void OnWindowOpening() {}
    virtual void OnWindowOpened() {}
    virtual void OnWindowReady() {}
    virtual void OnWindowClosed(bool /*onPreload*/) {}
    virtual void OnWindowClosing() {}
    virtual void OnWindowWillBeDestroyed() {}
    virtual void DeactivateWindow();
    virtual void ActivateWindow();
    virtual void HideWindow() {}
    virtual void ShowWindow() {}

    // ---- For the window manager -------------------------------------------------------------------
    // Calls a hook and logs whatever it throws: a bug in one window must not block the others.
    template <class... Params, class... Args>
    void CallHook(void (BaseWindowController::*hook)(Params...), Args... args)
    {
        try
        {
            (this->*hook)(args...);
        }
        catch (const std::exception& error)
        {
            DispatchError(error);
        }
    }
    void WindowWillOpen(WindowHidingBehaviour behaviour);
    // Returns true if an animation runs, in which case `finished` is called at its end.
    bool WindowOpeningHandler(Action<> finished);
    void WindowOpeningImmediatelyHandler(Action<> finished);
    void WindowClosingHandler(Action<> cleanUp);
    void WindowClosingImmediatelyHandler(Action<> cleanUp);
    void EndClosingInProgress();
    void HideWindowInternal();
    void ShowWindowInternal();
    void SetIsOccluded(bool occluded);
    void ReapplyOcclusion(); // if another window already covers this one, hides it again
    void ResetOcclusion() { _isOccluded = false; } // without hooks, as the window returns to the pool
    void SetState(WindowState state);
    void SetHasFocus(bool focus);

    void OnCreate() override;
    void OnDestroy() override;
    bool HandleGameEvent(const std::string& eventID, const Any& param) override;

private:
    void FindParts();
    void OpenFinished();
    void CloseFinished();
    void CheckReady();
    void UpdateInteractivity();
    void ApplyOcclusion();

    static void DispatchError(const std::exception& error);

    int _visibilityPass = 0; // of the latest show or hide
    bool _isOccluded = false;
    bool _hasFocus = false;
    WindowState _state = WindowState::Undefined;
    bool _explicitInteractive = true;
    bool _windowReady = false;
    bool _previousBlocksRaycasts = false;
    Ref<CanvasGroup> _canvasGroup;
    Ref<GraphicRaycaster> _graphicRaycaster;
    Action<> _openFinishedInternalCallback; // the manager's step for the current opening
};

// A view inside a window, which can close it.
class ABaseWindowBehaviour : public ABaseViewBehaviour
{
public:
    static void Describe(TypeBuilder<ABaseWindowBehaviour>& type) { type.Base<ABaseViewBehaviour>(); }
    void CloseWindow(bool immediately = false, Any result = {});
};

class AWindowBehaviour : public LinkedView<ABaseWindowBehaviour>
{
public:
    static void Describe(TypeBuilder<AWindowBehaviour>& type);
    void OnCreate() override;
    void OnParentChanged() override;

    bool RelinkOnParentChange = false;
};

} // namespace velk
