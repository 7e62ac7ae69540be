#include "game/shell/windows/WindowExtensions.h"

#include "engine/core/Assets.h"
#include "framework/view/notifications/InGameNotificationManager.h"
#include "framework/view/screen/ScreenManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/boot/MergerGameLoader.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/LoadingOverlay.h"
#include "game/shell/windows/ISpecialOffers.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/SoundModel.h"

namespace game
{

void WindowExtensions::Describe(TypeBuilder<WindowExtensions>& type)
{
    type.Base<Component>()
        .Field("currencyOverlay", &WindowExtensions::_currencyOverlay)
        .Field("toasts", &WindowExtensions::PopUpNotifications)
        .Field("notifications", &WindowExtensions::_notifications);
}

void WindowExtensions::OnStart()
{
    if (_notifications)
        _notifications->RegisterListeners(*MergerGame::EventAggregator());
    if (Ref<ScreenManager> screens = MergerGame::ScreenMgr())
    {
        screens->OnScreenWillChangeSignal.Add(
            {this, [] {
                 if (MergerGameLoader::IsFinished()) // the first screen has its own loading bar
                     LoadingOverlay::StartLoading();
             }});
        screens->OnScreenChangedSignal.Add({this, [] { LoadingOverlay::FinishLoading(); }});
    }
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        windows->OnWindowEventSignal().Add({this, &WindowExtensions::OnWindowEvent});
    SetWindowCurrencies({});
}

void WindowExtensions::OnWindowEvent(WindowEventType type, WindowDetail*)
{
    if (type == WindowEventType::Closed)
        Assets::UnloadUnused();
}

// ---- Currency bar -------------------------------------------------------------------------------

void WindowExtensions::SetWindowCurrencies(const std::optional<std::vector<GameModeCurrencyID>>& currencies)
{
    if (_currencyOverlay)
        _currencyOverlay->SetWindowCurrencies(currencies);
}

void WindowExtensions::WillRequireCurrencies(const std::vector<GameModeCurrencyID>& currencies)
{
    if (_currencyOverlay)
        _currencyOverlay->WillRequireCurrencies(currencies);
}

// ---- Shop ---------------------------------------------------------------------------------------

void WindowExtensions::ShowShop(WindowDetail* parent, ShopContext context, Action<> onClosed)
{
    WindowManager& windows = *MergerGame::WindowMgr();
    if (_shopWindowDetail && _shopWindowDetail->WindowController() &&
        windows.GetTopWindow() != _shopWindowDetail)
        windows.CloseWindowImmediately(*_shopWindowDetail);

    auto opened = std::make_shared<Weak<WindowDetail>>();
    auto forget = [this, opened, onClosed](const WindowReturnData&) {
        onClosed();
        if (_shopWindowDetail == opened->Get()) // a newer shop may have taken its place
            _shopWindowDetail = nullptr;
    };
    _shopWindowDetail = parent
                            ? windows.OpenWindow(WindowID::Shop, parent, std::move(context), {this, forget})
                            : windows.OpenWindowOnRoot(WindowID::Shop, std::move(context), {this, forget});
    *opened = _shopWindowDetail;
}

void WindowExtensions::OnInsufficientGems()
{
    if (_currencyOverlay)
        _currencyOverlay->AnimateNotEnoughCurrency(GameModeCurrencyID::Rare);
    if (Ref<ISpecialOffers> offers = AGame::Service<ISpecialOffers>())
        offers->TryShowActiveOfferOrStartNew();
}

void WindowExtensions::OnInsufficientCoins()
{
    SoundModel::Play(&SoundModel::InsufficientFunds);
    if (_currencyOverlay)
        _currencyOverlay->AnimateNotEnoughCurrency(GameModeCurrencyID::Primary);
}

// ---- Pop-ups ------------------------------------------------------------------------------------

Ref<WindowDetail> PopUpWindowArgs::OpenWindow() const
{
    return MergerGame::WindowMgr()->OpenWindowOnRoot(WindowDefinition, Context, OnClosedCallback,
                                                     OnOpenedCallback);
}

void WindowExtensions::EnqueuePopUp(WindowDefinition* definition, Any context, WindowClosedCallback onClosed,
                                    WindowDetail::Callback onOpened)
{
    _popUpQueue.push_back({definition, std::move(context), std::move(onClosed), std::move(onOpened)});
    if (!_popUpRoutine.IsRunning())
        _popUpRoutine = Start(OpenPopUps());
}

void WindowExtensions::EnqueuePopUp(const std::string& windowId, Any context, WindowClosedCallback onClosed,
                                    WindowDetail::Callback onOpened)
{
    EnqueuePopUp(MergerGame::WindowMgr()->GetWindowDefinitionFromID(windowId), std::move(context),
                 std::move(onClosed), std::move(onOpened));
}

bool WindowExtensions::RemovePopUps(const std::string& windowId)
{
    const WindowDefinition* definition = MergerGame::WindowMgr()->GetWindowDefinitionFromID(windowId);
    return std::erase_if(_popUpQueue, [&](const PopUpWindowArgs& next) {
               return next.WindowDefinition == definition;
           }) > 0;
}

Routine WindowExtensions::OpenPopUps()
{
    while (!_popUpQueue.empty())
    {
        QuietFrames quiet(QuietFrames::BeforePopUp);
        while (!quiet.HavePassed(Interruptions::CanShowPopUp() && !Interruptions::IsRewardShowing()))
            co_await NextFrame();
        if (_popUpQueue.empty()) // they were removed meanwhile
            co_return;
        const PopUpWindowArgs next = _popUpQueue.front();
        _popUpQueue.erase(_popUpQueue.begin());
        next.OpenWindow();
    }
}

} // namespace game
