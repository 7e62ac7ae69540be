#include "game/shell/windows/WindowControllerExtended.h"

#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/skins/SoundModel.h"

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

// Many windows open and close without a touch, so they have their own sound.
void WindowControllerExtended::OnWindowOpening()
{
    BaseWindowController::OnWindowOpening();
    SoundModel::Play(&SoundModel::ToastIn, 1, SlidingVolume);
}

void WindowControllerExtended::OnWindowClosing()
{
    BaseWindowController::OnWindowClosing();
    SoundModel::Play(&SoundModel::ToastIn, ClosingPitch, SlidingVolume);
    SignalOnWindowClosing.Dispatch();
}

void WindowControllerExtended::OnWindowStateChange()
{
    BaseWindowController::OnWindowStateChange();
    Ref<WindowExtensions> extensions = MergerGame::WindowExt();
    if (!HasFocus() || !extensions)
        return;
    if (State() == WindowState::Opening)
        extensions->WillRequireCurrencies(CurrenciesInOverlay);
    else if (State() == WindowState::Opened)
        extensions->SetWindowCurrencies(CurrenciesInOverlay);
}

} // namespace game
