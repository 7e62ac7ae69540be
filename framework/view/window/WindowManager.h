#pragma once

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/core/scene/PositionTranslators.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/window/IWindowManager.h"
#include "framework/view/window/WindowsStorage.h"

namespace velk
{

class WindowPositionTranslator : public ACanvasPositionTranslator
{
};

// Loads, opens, closes and keeps windows. They are on the layer MainUI, with TopUI above and BottomUI below.
// Determines which window has the focus, and so receives the back key, and which ones are hidden by a window
// above them. Registered as a service on creation, usable from its `OnStart` on.
class WindowManager : public Component, public IWindowManager
{
public:
    static void Describe(TypeBuilder<WindowManager>& type);

    // ---- Settings ---------------------------------------------------------------------------------
    bool PreloadEnabled = true;
    bool PreloadWindowsOnStart = true;
    bool PreloadInRoutine = false;
    Ref<Camera> MainCamera;
    Ref<SceneObject> TopUI, MainUI, BottomUI;
    std::vector<Ref<WindowDefinition>> WindowDefinitions; // in the order of preloading
    bool HideBottomUIWhenOccluded = true;
    uint32_t BlurredBackgroundIgnoreLayers = 0; // one bit per object layer

    // The player's setting, saved in the preferences; a low-memory warning turns it off.
    static bool PreloadUserTurnedOn();
    static void SetPreloadUserTurnedOn(bool on);

    // ---- IWindowManager ---------------------------------------------------------------------------
    Signal<WindowEventType, WindowDetail*>& OnWindowEventSignal() override { return _onWindowEvent; }
    Ref<WindowDetail> GetOpenedWindow(int uniqueID) const override;
    bool TurnOffBlurredBackgrounds() const override { return _turnOffBlurredBackgrounds; }
    void SetTurnOffBlurredBackgrounds(bool off) override { _turnOffBlurredBackgrounds = off; }
    bool CloseWindow(const std::string& id, Any result = {}) override;
    bool CloseWindow(const WindowDefinition& definition, Any result = {}) override;
    bool CloseWindow(WindowDetail& detail, Any result = {}) override;
    bool CloseWindowImmediately(const std::string& id) override;
    bool CloseWindowImmediately(const WindowDefinition& definition) override;
    bool CloseWindowImmediately(WindowDetail& detail) override;
    Ref<WindowDefinition> GetWindowDefinitionFromID(const std::string& id) const override;
    Ref<WindowDetail> OpenWindowOnRoot(WindowDefinition* definition, Any context = {},
                                       WindowClosedCallback onClosed = {},
                                       WindowDetail::Callback onOpened = {}) override;
    Ref<WindowDetail> OpenWindowOnRoot(const std::string& id, Any context = {},
                                       WindowClosedCallback onClosed = {},
                                       WindowDetail::Callback onOpened = {}) override;
    Ref<WindowDetail> OpenWindow(WindowDefinition* definition, WindowDetail* parent, Any context = {},
                                 WindowClosedCallback onClosed = {},
                                 WindowDetail::Callback onOpened = {}) override;
    Ref<WindowDetail> OpenWindow(const std::string& id, WindowDetail* parent, Any context = {},
                                 WindowClosedCallback onClosed = {},
                                 WindowDetail::Callback onOpened = {}) override;
    Ref<WindowDetail> OpenWindow(WindowDefinition* definition, BaseWindowController* parent, Any context = {},
                                 WindowClosedCallback onClosed = {},
                                 WindowDetail::Callback onOpened = {}) override;
    Ref<WindowDetail> OpenWindow(const std::string& id, BaseWindowController* parent, Any context = {},
                                 WindowClosedCallback onClosed = {},
                                 WindowDetail::Callback onOpened = {}) override;

    // ---- Queries ----------------------------------------------------------------------------------
    const std::vector<Ref<WindowDetail>>& OpenedWindows() const { return _openedWindows; }
    Ref<WindowDetail> WindowDetailInFocus() const { return _windowDetailInFocus; }
    bool ViewOccluded() const { return _viewOccluded; }
    bool IsWindowOpened(const WindowDetail& detail) const;
    bool IsWindowOpened(const WindowDefinition& definition) const;
    Ref<WindowDetail> GetOpenedWindow(const WindowDefinition& definition) const;
    Ref<WindowDetail> GetOpenedWindow(const std::string& id) const;
    Ref<WindowDetail> GetTopWindow(const std::vector<std::string>& ignoredIds = {}) const;
    bool IsWindowPreloaded(const WindowDefinition& definition) const
    {
        return GetPreloadedWindow(definition);
    }
    Ref<WindowDetail> GetPreloadedWindow(const WindowDefinition& definition) const;
    Ref<WindowDetail> GetWindowDetail(const WindowDefinition& definition) const;
    // The open window that contains an object.
    static Ref<WindowDetail> GetParentWindowDetail(const SceneObject& object);

    void CloseAllWindows(); // newest first
    void CloseAllWindowsImmediately();

    // Set while the game changes its world: no window may open over it, and attempts return null. Closing a
    // window doesn't reveal the one below either, since what that would show may no longer exist.
    bool IsOpeningBlocked = false;
    // A character speaking in front of all windows. Whatever opens by itself waits until it is destroyed.
    Ref<SceneObject> Foreground;
    // Whether no window is open and one may open.
    bool IsFree() const { return _openedWindows.empty() && !IsOpeningBlocked && !Foreground; }

    // ---- Preloading -------------------------------------------------------------------------------
    bool WindowsPreloadDone() const { return _windowsPreloadDone; }
    void PreloadWindows();
    void PreloadWindowsAsync(Action<> onFinished = {}, Action<float> onProgress = {});
    Routine PreloadWindowsAsyncRoutine(Action<> onFinished = {}, Action<float> onProgress = {});
    Ref<WindowDetail> PreloadWindow(WindowDefinition& definition);
    Ref<WindowDetail> PreloadWindowOnce(WindowDefinition& definition);
    Routine LoadWindowAsync(Ref<WindowDefinition> definition, bool isPreload);

    // ---- Layers and positions ---------------------------------------------------------------------
    void AddViewToTopUI(SceneObject* root, EventBehaviour& events);
    void RemoveViewFromTopUI(EventBehaviour& events);
    EventBehaviour* RootViewEventBehaviour() const { return _rootLayerViewEvents; }
    velk::WindowPositionTranslator* WindowPositionTranslator() const { return _windowPositionTranslator; }
    glm::vec3 TransformScreenPositionToWindowSpace(glm::vec3 screen) const;
    glm::vec3 TransformScreenPositionToTopUI(glm::vec3 screen, bool clampToZPlane = true) const;
    glm::vec3 TransformWorldPositionToWindowSpace(glm::vec3 world, const Camera& camera) const;

    // ---- Errors in windows ------------------------------------------------------------------------
    // Always logs the error. Returns true if there is a listener.
    static bool DispatchException(const std::exception& error);
    // Limits the damage of a throwing hook or listener to that one call.
    template <class Call>
    static void Guarded(Call call)
    {
        try
        {
            call();
        }
        catch (const std::exception& error)
        {
            DispatchException(error);
        }
    }
    static Signal<const std::exception&>& OnWindowError();

    Signal<bool> OnViewOcclusionChangeSignal;
    Signal<> OnManagerInitializedSignal;
    Signal<> OnWindowsPreloadedSignal;

    // Called when other code destroys a window: it counts as closed, and code waiting for that is notified.
    void OnWindowDestroyed(BaseWindowController& controller);

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;
    void DestroyManager();

private:
    Ref<WindowDetail> OpenWindowInternal(WindowDefinition* definition, WindowDetail* parent,
                                         const Any& context, WindowClosedCallback onClosed,
                                         WindowDetail::Callback onOpened);
    Ref<WindowDetail> LoadWindow(WindowDefinition& definition);
    bool Prepare(WindowDetail& detail, const Any& context);
    // Every call to other code during a window's opening or closing goes through here. Returns false if the
    // window has meanwhile been closed or opened again, which ends this opening or closing.
    template <class Call>
    bool RunStep(WindowDetail& detail, Call call);
    static bool IsDestroyed(const WindowDetail& detail);
    void RemoveDestroyed(WindowDetail& detail);
    void PlaceWindow(WindowDetail& detail, WindowDetail* parent);
    void OnOpenFinished(WindowDetail& detail);
    Action<> OpenFinishedStep(WindowDetail& detail);
    Action<> CleanupStep(WindowDetail& detail);
    void OnWindowCloseRequest(WindowDetail& detail, bool immediately);
    bool CloseWindowInternal(WindowDetail& detail);
    bool CloseWindowImmediatelyInternal(WindowDetail& detail);
    bool BeginClosing(WindowDetail& detail);
    void CleanupClosedWindow(WindowDetail& detail);
    void NotifyClosed(WindowDetail& detail, const Action<>& notifyOpener);
    void ReleaseChildWindows(BaseWindowController& controller);
    void DestroyWindow(WindowDetail& detail);
    bool ShouldPool(const WindowDefinition& definition) const;
    void RegisterPreloaded(WindowDetail& detail);
    void UpdateFocus();
    void UpdateOcclusionStates();
    WindowDetail* TopmostOpenWindow() const;
    bool Occludes(const WindowDetail& detail) const;

    // In open order, each from the start of its opening to the end of its closing.
    std::vector<Ref<WindowDetail>> _openedWindows;
    Ref<WindowDetail> _windowDetailInFocus;
    int _occlusionPass = 0;
    bool _isOcclusionFrozen = false; // while all windows close
    WindowsStorage _allWindows;
    WindowDetailPool _windowDetailPool;
    Signal<WindowEventType, WindowDetail*> _onWindowEvent;
    Ref<velk::WindowPositionTranslator> _windowPositionTranslator;
    Ref<Canvas> _topCanvas, _bottomCanvas;
    Ref<EventBehaviour> _rootLayerViewEvents, _mainLayerViewEvents;
    Ref<ParentViewBehaviour> _topLayerParentView;
    bool _viewOccluded = false;
    bool _turnOffBlurredBackgrounds = false;
    bool _windowsPreloadDone = false;
};

} // namespace velk
