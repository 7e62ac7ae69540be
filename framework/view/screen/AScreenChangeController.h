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

// Carries out one screen change at a time, from the accepted request to the new screen standing alone. The
// base offers the steps that every kind of change is built from.
class AScreenChangeController : public Tracked, public IScreenChangeController
{
public:
    explicit AScreenChangeController(velk::ScreenManager& manager);

    bool WaitForUnloadBeforeLoad = false; // the old screen goes before the new one is loaded
    int LoadDelay = 2;                    // frames between loading and the next step; used up by a change

    bool LoadedOk() const { return _loadedOk; }
    virtual void Clear();

protected:
    void InitializeController(const std::string& nextScreenName);
    void NotifyActiveScreenOfClosing();
    bool IsReload() const; // the active screen was asked for
    Routine ReloadScreen();
    // Where `WaitForUnloadBeforeLoad` is set the old screen goes first.
    Routine LoadNewScreen();
    Routine WaitForLoadDelay();
    bool CheckNewScreenValid();
    void InitializeNewScreen(const ScreenParameters& parameters);
    void DispatchScreenChangingSignal();
    void UnloadOldScreen(); // without waiting for it
    Routine UnloadOldScreenWait();
    void ActivateNewScreen();

    Ref<ScreenDetail> OldScreen; // none once it was disposed of
    Ref<ScreenDetail> NewScreen;
    std::string NextScreenName;
    const Ref<velk::ScreenManager> ScreenManager;

private:
    void HideOldScreen();
    EventBehaviour* RootOfWindowEvents() const;

    bool _loadedOk = true;
};

// Loads the new screen, shows it and lets the old one go.
class DefaultScreenChangeController : public AScreenChangeController
{
public:
    using AScreenChangeController::AScreenChangeController;
    Routine Run(std::string nextScreenName, ScreenParameters parameters) override;
};

} // namespace velk
