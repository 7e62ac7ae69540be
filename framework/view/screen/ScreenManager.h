#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/view/boot/IHasLoadingRoutine.h"
#include "framework/view/screen/AScreenChangeController.h"
#include "framework/view/screen/ScreenDetail.h"

namespace velk
{

class WindowManager;

enum class ScreensPreloadTime
{
    Disabled = 0, // and every screen is unloaded when it is left
    OnAwake = 1,
    OnStart = 2,
    OnFirstScreenChange = 3,
    Manual = 4,
    InLoadingRoutine = 5
};

struct ScreenPreloadSettings
{
    static void Describe(TypeBuilder<ScreenPreloadSettings>& type);
    std::string ID; // the screen's name
    ScreenPreloadType PreloadType = ScreenPreloadType::UnloadOnExit;
};

struct ScreenChangingData
{
    std::string NewScreenName;
    std::string OldScreenName; // empty if there is none any more
};

// Changes from one screen to another. A screen is a scene with a `BaseScreenController`, loaded alongside the
// others; one is active at a time. The active screen is notified of window events and receives the back key
// while no window is open.
//
//     AGame::Service<ScreenManager>()->ChangeScreen("Main");
class ScreenManager : public AServiceManager<ScreenManager>, public IHasLoadingRoutine
{
public:
    static void Describe(TypeBuilder<ScreenManager>& type);

    // ---- Settings ---------------------------------------------------------------------------------
    bool UseTransitionManager = true;
    Ref<velk::WindowManager> WindowManager; // may be null
    LoadPriority DefaultLoadThreadPriority = LoadPriority::High;
    ScreensPreloadTime PreloadTime = ScreensPreloadTime::OnFirstScreenChange;
    int DefaultWaitFramesAfterLoad = 2;
    std::vector<ScreenPreloadSettings> ScreenPreloadSetting;

    // The player's setting, saved in the preferences; a low-memory warning turns it off.
    static bool PreloadUserTurnedOn();
    static void SetPreloadUserTurnedOn(bool on);

    // ---- Changing ---------------------------------------------------------------------------------
    // Returns false if the name is empty or another change is running: requests don't queue. The active
    // screen's own name reloads it. If the new screen can't be loaded, the old one opens again.
    bool ChangeScreen(const std::string& name, ScreenParameters parameters = {});
    bool IsChanging() const { return _changingState; }
    std::string CurrentScreenID() const { return ActiveScreen ? ActiveScreen->ScreenName : ""; }
    BaseScreenController* ActiveSceneController() const;
    const std::string& NextScreenName() const { return _nextScreenName; } // empty if no change is running

    // In the order in which a change dispatches them. Every accepted request ends with
    // `OnScreenChangedSignal`, which names the screen shown at the end: the old one if the new one failed.
    Signal<> OnScreenWillChangeSignal;
    Signal<ScreenDetail&> OnNewScreenShownSignal;
    Signal<ScreenChangingData> OnScreenStartChangingSignal;
    Signal<ScreenDetail&> OnOldScreenHiddenSignal;
    Signal<std::string> OnScreenChangedSignal;

    // ---- Preloading -------------------------------------------------------------------------------
    bool Preloaded() const { return _preloaded; }
    Signal<> OnPreloadCompleteSignal;
    // Works only with `PreloadTime` Manual.
    void PreloadScreens(Action<bool> onResult = {});
    Routine LoadingRoutine() override;
    float GetLoadingProgress() const override;

    // ---- Shutdown ---------------------------------------------------------------------------------
    void UnloadManager(Action<> onFinished = {}); // unloads every screen
    void DestroyManager(Action<> onFinished = {});

    // ---- For change controllers -------------------------------------------------------------------
    Ref<ScreenDetail> ActiveScreen;
    Ref<ScreenDetail> GetScreenDetail(const std::string& name); // created at the first visit
    void UseDefaultScreenChangeController(bool waitForUnload, int waitFrames);

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    Routine ChangeRoutine(std::string name, ScreenParameters parameters);
    void ChooseChangeController(const std::string& name);
    void OpenActiveScreen();

    Routine PreloadRoutine(Action<bool> onResult);
    Routine PreloadAll(std::vector<ScreenPreloadSettings> settings);
    Routine UnloadAll(Action<> onFinished);

    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void OnViewOcclusionChange(bool occluded);
    void HandleBackKey();
    void Release();

    bool _preloaded = false;
    bool _changingState = false;
    bool _occluded = false; // by windows, as last reported
    float _preloadProgress = 0;
    std::string _nextScreenName;
    ScreenParameters _activeParameters; // the active screen's, for coming back to it
    std::vector<Ref<ScreenDetail>> _screenDetails;
    Ref<DefaultScreenChangeController> _defaultScreenChangeController;
    Ref<AScreenChangeController> _screenChangeController; // of the running change
};

} // namespace velk
