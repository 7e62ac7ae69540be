#include "game/shell/screen/MainScreenController.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Pointer.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/events/GameModeEvents.h"
#include "game/model/tutorials/IIntroTutorial.h"
#include "game/shell/alerts/AlertHintGroup.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/screen/SplashScreenService.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowGap.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

// Seconds. The splash picture stays at least this long, however quick the change is.
constexpr double SplashMinDuration = 0.75;
constexpr float SplashFadeInDuration = 0.25f;
constexpr float SplashFadeOutDuration = 0.5f;

constexpr Color White, Clear{1, 1, 1, 0};

RunStatic<Signal<GameModeDefinition*>> ChangeGameModeSignal;
RunStatic<ConsumableSignal> FocusReceived;
RunStatic<Weak<MainScreenController>> MainScreenInstance;

bool IsFetchFinished()
{
    const FetchState state = RemoteConfigFetcher::CurrentState();
    return state == FetchState::Successful || state == FetchState::Failed;
}

} // namespace

void MainScreenController::Describe(TypeBuilder<MainScreenController>& type)
{
    type.Base<MergerBaseScreenController>()
        .Field("gameMode", &MainScreenController::GameMode)
        .Field("onlyInFront", &MainScreenController::_onlyInFront)
        .Field("splashScreen", &MainScreenController::_splashScreen);
}

Ref<MainScreenController> MainScreenController::Instance()
{
    return MainScreenInstance->Get();
}

ConsumableSignal& MainScreenController::OnFocusReceived()
{
    return *FocusReceived;
}

void MainScreenController::OnCreate()
{
    MergerBaseScreenController::OnCreate();
    *MainScreenInstance = this;
    ChangeGameModeSignal->Add({this, &MainScreenController::StartChangingMode});
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        windows->OnWindowEventSignal().Add({this, &MainScreenController::OnWindowEvent});
}

// ---- Start --------------------------------------------------------------------------------------

Routine MainScreenController::InitializeScreen()
{
    _ready = false;
    co_await Until(&IsFetchFinished);
    GameMode->GameModeSkin()->PreloadPoolTemplates();
    co_await MergerBaseScreenController::InitializeScreen();
    co_await InitializeGameMode();
    if (HasFocus())
        ShowCurrencies();
}

Routine MainScreenController::InitializeGameMode()
{
    _ready = false;
    co_await GameMode->SaveData().LoadAsync();
    // What managers add to a wallet that isn't loaded yet would be lost.
    co_await Until([] { return Currency::Instance() && Currency::Instance()->IsLoaded(); });
    co_await GameMode->Initialize();
}

void MainScreenController::OnScreenOpened()
{
    MergerBaseScreenController::OnScreenOpened();
    if (!_initialized)
        InitializeRemainingGameModeBehaviours();
    _ready = true;
    _initialized = true;
}

// Initialises what has to wait until the player sees the game.
void MainScreenController::InitializeRemainingGameModeBehaviours()
{
    GameMode->OfflineEarningsManager()->InitializeIn(*GameMode);
    GameMode->StatisticsManager()->InitializeIn(*GameMode);
    if (Ref<IIntroTutorial> tutorials = AGame::Service<IIntroTutorial>())
        tutorials->TryStartIntroTutorialIfReady();
    GameMode->InitializeAnalytics();
}

void MainScreenController::ResetState()
{
    GameMode->ResetAnalytics();
    GameMode->StatisticsManager()->RequestResetState();
    GameMode->OfflineEarningsManager()->RequestResetState();
}

void MainScreenController::OnScreenFocusChange(bool hasFocus)
{
    MergerBaseScreenController::OnScreenFocusChange(hasFocus);
    if (_onlyInFront)
        hasFocus ? AfterWindowGap(*this, &MainScreenController::UpdateOnlyInFront) : UpdateOnlyInFront();
    if (hasFocus && Owner().IsActive())
        Start(AnnounceFocus());
}

void MainScreenController::UpdateOnlyInFront()
{
    _onlyInFront->SetForceHidden(!HasFocus());
}

void MainScreenController::HandleBackKeyPress()
{
    AlertHintGroup::CloseAnyMenu();
}

// The money that a window has paid flies off as the window closes: the currency bar must be there by then.
void MainScreenController::OnWindowEvent(WindowEventType type, WindowDetail*)
{
    if (type == WindowEventType::Closing && _ready && MergerGame::WindowMgr()->OpenedWindows().size() == 1)
        ShowCurrencies();
}

Routine MainScreenController::AnnounceFocus()
{
    co_await NextFrame();
    if (HasFocus())
        OnFocusReceived().Dispatch();
}

// ---- Changing the mode --------------------------------------------------------------------------

void MainScreenController::ChangeMode(GameModeDefinition& mode)
{
    ChangeGameModeSignal->Dispatch(&mode);
}

// While the request waited, the player may have reached that mode, or its event may have ended.
bool MainScreenController::CanChangeTo(const GameModeDefinition& mode) const
{
    const Ref<AEventManager> events = AEventManager::Instance();
    return GameMode->Definition() != &mode && !(events && events->IsFinishing(mode));
}

void MainScreenController::StartChangingMode(GameModeDefinition* mode)
{
    Start(ChangeModeRoutine(mode));
}

Routine MainScreenController::ChangeModeRoutine(Ref<GameModeDefinition> mode)
{
    co_await Until([this] { return _ready && !Interruptions::IsAdOnScreen(); });
    if (!CanChangeTo(*mode))
        co_return;
    _ready = false;
    Pointer::CancelGesture(); // the touched buttons still exist in the next mode
    SetWindowsAllowed(false);
    game::GameMode::OnGameModeStartChanging().Dispatch(mode);
    MergerGame::EventAggregator()->Trigger(EventGameModeTransition(false));
    if (Ref<WindowExtensions> extensions = MergerGame::WindowExt())
        extensions->SetWindowCurrencies({});

    co_await FadeSplashIn(mode);
    const double hiddenSince = Time::RealtimeSinceStartup();
    ResetState();
    co_await GameMode->ResetState();
    // Not before the reset: closing a level-up while the old mode is still running would pay.
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        windows->CloseAllWindowsImmediately();
    GameMode->SetMode(*mode);
    co_await InitializeGameMode();
    co_await Until([hiddenSince] { return Time::RealtimeSinceStartup() >= hiddenSince + SplashMinDuration; });
    InitializeRemainingGameModeBehaviours();
    if (HasFocus())
        ShowCurrencies(); // not earlier, because they are above the splash
    FadeSplashOut();
    co_await Until([this] { return _ready; });
}

void MainScreenController::SetWindowsAllowed(bool allowed)
{
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        windows->IsOpeningBlocked = !allowed;
}

Routine MainScreenController::FadeSplashIn(Ref<GameModeDefinition> mode)
{
    if (Ref<SplashScreenService> splash = AGame::Service<SplashScreenService>())
    {
        co_await splash->FadeIn(mode);
        co_return;
    }
    if (!_splashScreen)
        co_return;
    _splashZoom = StartSplashZoom(*_splashScreen, *mode);
    _splashScreen->SetColor(Clear);
    TweenColor(*_splashScreen, White, SplashFadeInDuration);
    co_await RealSeconds(SplashFadeInDuration);
}

void MainScreenController::FadeSplashOut()
{
    if (Ref<SplashScreenService> splash = AGame::Service<SplashScreenService>())
        return splash->FadeOut({this, &MainScreenController::FinishChangingMode});
    if (!_splashScreen)
        return FinishChangingMode();
    const Action<> onFadedOut{this, [this] {
                                  _splashZoom.Kill();
                                  _splashScreen->Owner().SetActive(false);
                                  FinishChangingMode();
                              }};
    TweenColor(*_splashScreen, Clear, SplashFadeOutDuration).OnComplete(onFadedOut);
}

void MainScreenController::FinishChangingMode()
{
    _ready = true;
    SetWindowsAllowed(true);
    MergerGame::EventAggregator()->Trigger(EventGameModeTransition(true));
}

} // namespace game
