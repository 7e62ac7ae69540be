#pragma once

#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/IWindowManager.h"

namespace velk
{

// What a screen does while windows cover it.
enum class ScreenOcclusionMode
{
    NoAction = 0, // the screen is only notified
    Hide = 1
};

// What the code that changes to a screen passes to it.
using ScreenParameters = std::vector<Any>;

class IScreenController
{
public:
    virtual ~IScreenController() = default;
    virtual Routine InitializeScreen() = 0;
    virtual void PrepareScreen(const ScreenParameters& parameters) = 0;
    virtual void OnScreenOccludedChange(bool occluded) = 0;
    virtual void OnScreenActiveChange(bool active) = 0;
    virtual void OnScreenFocusChange(bool hasFocus) = 0;
    virtual void OnScreenOpened() = 0;
    virtual void OnScreenReady() = 0;
    virtual void OnScreenClosing() = 0;
    virtual bool IsOccluded() const = 0;
    virtual bool IsActive() const = 0;
    virtual bool HasFocus() const = 0;
};

// A screen that implements this is notified of every window event while it is the active one.
class IWindowManagerUpdateCallback
{
public:
    virtual ~IWindowManagerUpdateCallback() = default;
    virtual void OnWindowManagerUpdate(WindowEventType type, WindowDetail* window) = 0;
};

// Sits on a root object of every screen's scene. It is the root of the screen's views and what the screen
// manager talks to.
//
// The hooks run in this order: InitializeScreen once loaded; ShowScreen, OnScreenActiveChange and
// PrepareScreen when the screen takes over; OnScreenOpened when the change is complete; and OnScreenReady
// with the first focus after that. Leaving the screen runs OnScreenClosing, OnScreenWillDestroy if its scene
// is unloaded too, and HideScreen.
class BaseScreenController : public BaseParentViewBehaviour,
                             public IRootParentBehaviour,
                             public IScreenController,
                             public IBackKeyHandler
{
public:
    static void Describe(TypeBuilder<BaseScreenController>& type);

    bool HideScreenOnLoad = true;
    ScreenOcclusionMode OcclusionMode = ScreenOcclusionMode::NoAction;

    bool IsOccluded() const override { return _isOccluded; }
    bool IsActive() const override { return _isActive; }
    bool HasFocus() const override { return _hasFocus; } // no window is in front

    // The first parameter of type T, or null.
    template <class T>
    static const T* GetParam(const ScreenParameters& parameters)
    {
        for (const Any& parameter : parameters)
            if (const T* typed = parameter.TryGet<T>())
                return typed;
        return nullptr;
    }

    // ---- Hooks ------------------------------------------------------------------------------------
    Routine InitializeScreen() override { co_return; }
    void PrepareScreen(const ScreenParameters&) override {}
    void OnScreenOpened() override {}
    void OnScreenReady() override {}
    void OnScreenClosing() override { _firstFocus = false; }
    virtual void OnScreenWillDestroy() {}
    void OnScreenOccludedChange(bool /*occluded*/) override {}
    void OnScreenActiveChange(bool /*active*/) override {}
    void OnScreenFocusChange(bool /*hasFocus*/) override {}
    void HandleBackKeyPress() override {}
    virtual void ShowScreen() {}
    virtual void HideScreen() {}

    // ---- For the screen manager -------------------------------------------------------------------
    // Calls a hook and logs whatever it throws: a bug in a screen must neither stop the change nor leave the
    // player with a blank screen.
    template <class... Params, class... Args>
    void CallHook(void (BaseScreenController::*hook)(Params...), Args&&... args)
    {
        try
        {
            (this->*hook)(std::forward<Args>(args)...);
        }
        catch (...)
        {
            engine::detail::LogCallbackError("BaseScreenController", std::current_exception());
        }
    }
    void SetFocus(bool focus);
    void SetActive(bool active);
    void SetOccluded(bool occluded);
    void HideAfterLoad();

private:
    void ShowContent();
    void HideContent();

    bool _isOccluded = false;
    bool _hasFocus = false;
    bool _isActive = false;
    bool _firstFocus = false; // had focus since it last opened
};

} // namespace velk
