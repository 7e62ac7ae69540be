#include "framework/view/screen/AScreenChangeController.h"

#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{

AScreenChangeController::AScreenChangeController(velk::ScreenManager& manager) : ScreenManager(&manager) {}

void AScreenChangeController::Clear()
{
    OldScreen = nullptr;
    NewScreen = nullptr;
    NextScreenName.clear();
}

void AScreenChangeController::InitializeController(const std::string& nextScreenName)
{
    _loadedOk = true;
    NewScreen = nullptr;
    NextScreenName = nextScreenName;
    OldScreen = ScreenManager->ActiveScreen;
}

void AScreenChangeController::NotifyActiveScreenOfClosing()
{
    Ref<ScreenDetail> active = ScreenManager->ActiveScreen;
    if (!active)
        return;
    active->CallHook(&BaseScreenController::OnScreenClosing);
    if (active->IsGoingToBeUnloaded(*ScreenManager))
        active->CallHook(&BaseScreenController::OnScreenWillDestroy);
}

// ---- Loading the new screen ---------------------------------------------------------------------

bool AScreenChangeController::IsReload() const
{
    return ScreenManager->CurrentScreenID() == NextScreenName;
}

Routine AScreenChangeController::ReloadScreen()
{
    NewScreen = ScreenManager->GetScreenDetail(NextScreenName);
    OldScreen = nullptr;
    co_await NewScreen->ReloadScene(ScreenManager, ScreenDetail::ReloadMode::UnloadAsyncAndLoadWaitForBoth);
}

Routine AScreenChangeController::LoadNewScreen()
{
    if (WaitForUnloadBeforeLoad)
        co_await UnloadOldScreenWait();
    const Ref<ScreenDetail> screen = NewScreen = ScreenManager->GetScreenDetail(NextScreenName);
    screen->LoadScreen(*ScreenManager);
    while (screen->IsLoading())
        co_await NextFrame();
}

Routine AScreenChangeController::WaitForLoadDelay()
{
    for (; LoadDelay > 0; --LoadDelay)
        co_await NextFrame();
}

bool AScreenChangeController::CheckNewScreenValid()
{
    _loadedOk = NewScreen && NewScreen->IsLoaded();
    return _loadedOk;
}

// ---- Switching to the new screen ----------------------------------------------------------------

void AScreenChangeController::InitializeNewScreen(const ScreenParameters& parameters)
{
    NewScreen->CallHook(&BaseScreenController::SetActive, true);
    if (OldScreen)
        OldScreen->CallHook(&BaseScreenController::SetFocus, false);
    ScreenManager->ActiveScreen = NewScreen;
    NewScreen->CallHook(&BaseScreenController::PrepareScreen, parameters);
    ScreenManager->OnNewScreenShownSignal.Dispatch(*NewScreen);
}

void AScreenChangeController::DispatchScreenChangingSignal()
{
    ScreenManager->OnScreenStartChangingSignal.Dispatch(
        {NextScreenName, OldScreen ? OldScreen->ScreenName : std::string()});
}

void AScreenChangeController::ActivateNewScreen()
{
    const Ref<ScreenDetail> active = ScreenManager->ActiveScreen;
    active->SetAsActiveScreen();
    // Events that no view in the windows handles climb on to the screen.
    if (EventBehaviour* windows = RootOfWindowEvents(); windows && active->ScreenController())
        active->ScreenController()->AddChildBehaviour(*windows);
}

EventBehaviour* AScreenChangeController::RootOfWindowEvents() const
{
    WindowManager* windows = ScreenManager->WindowManager;
    return windows ? windows->RootViewEventBehaviour() : nullptr;
}

// ---- Unloading the old screen -------------------------------------------------------------------

void AScreenChangeController::HideOldScreen()
{
    OldScreen->CallHook(&BaseScreenController::SetFocus, false);
    ScreenManager->OnOldScreenHiddenSignal.Dispatch(*OldScreen);
    if (BaseScreenController* controller = OldScreen->ScreenController())
        controller->RemoveChildBehaviour(RootOfWindowEvents());
    if (ScreenManager->ActiveScreen == OldScreen)
        ScreenManager->ActiveScreen = nullptr;
}

void AScreenChangeController::UnloadOldScreen()
{
    if (!OldScreen)
        return;
    HideOldScreen();
    std::exchange(OldScreen, nullptr)->DisposeScreen(*ScreenManager);
}

Routine AScreenChangeController::UnloadOldScreenWait()
{
    if (!OldScreen)
        co_return;
    HideOldScreen();
    const Ref<ScreenDetail> old = std::exchange(OldScreen, nullptr);
    co_await old->WaitForScreenDispose(ScreenManager);
}

// ---- The default change -------------------------------------------------------------------------

Routine DefaultScreenChangeController::Run(std::string nextScreenName, ScreenParameters parameters)
{
    InitializeController(nextScreenName);
    NotifyActiveScreenOfClosing();
    if (IsReload())
        co_await ReloadScreen();
    else
    {
        co_await LoadNewScreen();
        co_await WaitForLoadDelay();
    }
    if (CheckNewScreenValid())
    {
        InitializeNewScreen(parameters);
        DispatchScreenChangingSignal();
        UnloadOldScreen();
        ActivateNewScreen();
    }
    Clear();
}

} // namespace velk
