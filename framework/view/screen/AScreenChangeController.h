#pragma once

#include "framework/view/screen/ScreenDetail.h"

namespace velk
{

class IScreenChangeController
{
public:
    virtual ~IScreenChangeController() = default;
    virtual Routine Run(std::string nextScreenName, ScreenParameters parameters) = 0;
};

// Carries out one screen change at a time, from the accepted request until only the new screen is left. This
// base class provides the steps that every kind of change is built from.
class AScreenChangeController : public Tracked, public IScreenChangeController
{
public:
    explicit AScreenChangeController(velk::ScreenManager& manager);

    bool WaitForUnloadBeforeLoad = false; // unload the old screen before loading the new one
    int LoadDelay = 2;                    // frames to wait after loading; a change counts it down to 0

    bool LoadedOk() const { return _loadedOk; }
    virtual void Clear();

protected:
    void InitializeController(const std::string& nextScreenName);
    void NotifyActiveScreenOfClosing();
    bool IsReload() const; // the requested screen is the active one
    Routine ReloadScreen();
    // Unloads the old screen first if `WaitForUnloadBeforeLoad` is set.
    Routine LoadNewScreen();
    Routine WaitForLoadDelay();
    bool CheckNewScreenValid();
    void InitializeNewScreen(const ScreenParameters& parameters);
    void DispatchScreenChangingSignal();
    void UnloadOldScreen(); // without waiting for it
    Routine UnloadOldScreenWait();
    void ActivateNewScreen();

    Ref<ScreenDetail> OldScreen; // null once it has been disposed of
    Ref<ScreenDetail> NewScreen;
    std::string NextScreenName;
    const Ref<velk::ScreenManager> ScreenManager;

private:
    void HideOldScreen();
    EventBehaviour* RootOfWindowEvents() const;

    bool _loadedOk = true;
};

// Loads the new screen, shows it and unloads the old one.
class DefaultScreenChangeController : public AScreenChangeController
{
public:
    using AScreenChangeController::AScreenChangeController;
    Routine Run(std::string nextScreenName, ScreenParameters parameters) override;
};

} // namespace velk
