#include "game/shell/windows/WindowControllerExtended.h"

#include "game/shell/boot/MergerGame.h"
#include "game/shell/sound/SoundModel.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

constexpr float SlidingVolume = 0.5f, ClosingPitch = 0.8f;

Routine WhenShown(Ref<WindowControllerExtended> window, Action<> action)
{
    while (window && !window->IsVisible())
        co_await NextFrame();
    if (window)
        action();
}

} // namespace

void WindowControllerExtended::Describe(TypeBuilder<WindowControllerExtended>& type)
{
    using Self = WindowControllerExtended;
    type.Base<BaseWindowController>()
        .Field("currencies", &Self::CurrenciesInOverlay)
        .Field("showBanner", &Self::ShowBanner)
        .Field("suspendCurrencyFlyIns", &Self::SuspendCurrencyFlyIns)
        .Field("suppressInterstitialsWhileOpen", &Self::SuppressInterstitialsWhileOpen)
        .Field("suppressInterstitialsOnClose", &Self::SuppressInterstitialsOnClose)
        .Field("showPiggy", &Self::ShowPiggy)
        .Field("sendScreenViewEvent", &Self::SendScreenViewEvent);
}

void WindowControllerExtended::DoWhenShown(Action<> action)
{
    if (IsVisible())
        action();
    else if (Ref<AGame> game = AGame::Instance())
        game->Start(WhenShown(this, std::move(action)));
}

void WindowControllerExtended::PrepareToOpenWindow(const Any& context)
{
    BaseWindowController::PrepareToOpenWindow(context);
    SignalOnPrepareToOpenWindow.Dispatch();
}

void WindowControllerExtended::OnWindowClosing()
{
    BaseWindowController::OnWindowClosing();
    SignalOnWindowClosing.Dispatch();
}

void WindowControllerExtended::OnWindowStateChange()
{
    BaseWindowController::OnWindowStateChange();
    if (State() == WindowState::Opening) // many open and close without a touch
        SoundModel::Play(&SoundModel::ToastIn, 1, SlidingVolume);
    else if (State() == WindowState::Closing)
        SoundModel::Play(&SoundModel::ToastIn, ClosingPitch, SlidingVolume);
    Ref<WindowExtensions> extensions = MergerGame::WindowExt();
    if (!HasFocus() || !extensions)
        return;
    if (State() == WindowState::Opening)
        extensions->WillRequireCurrencies(CurrenciesInOverlay);
    else if (State() == WindowState::Opened)
        extensions->SetWindowCurrencies(CurrenciesInOverlay);
}

} // namespace game
