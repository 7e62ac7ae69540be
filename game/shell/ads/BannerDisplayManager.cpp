#include "game/shell/ads/BannerDisplayManager.h"

#include <algorithm>

#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "framework/core/EventAggregator.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/screen/ScreenManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MergerBaseScreenController.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "game/shell/windows/WindowGap.h"
#include "services/ads/IAds.h"

namespace game
{

void BannerDisplayManager::Describe(TypeBuilder<BannerDisplayManager>& type)
{
    type.Base<Component>().Field("showFromCarLevel", &BannerDisplayManager::_showFromCarLevel);
}

void BannerDisplayManager::OnCreate()
{
    Component::OnCreate();
    RemoteConfigFetcher::GetValueInto("banner_min_lvl", this, &BannerDisplayManager::_showFromCarLevel);
}

void BannerDisplayManager::OnStart()
{
    using Self = BannerDisplayManager;
    Component::OnStart();
    MergerGame::ScreenMgr()->OnScreenChangedSignal.Add({this, &Self::OnScreenChanged});
    MergerGame::WindowMgr()->OnWindowEventSignal().Add({this, &Self::OnWindowEvent});
    MergerGame::EventAggregator()->Register<EventGameModeTransition>({this, &Self::OnGameModeTransition});
    MergerGame::EventAggregator()->Register<EventNewUnitLevelDiscovered>({this, &Self::TryShowBanner});
}

// ---- Showing ------------------------------------------------------------------------------------

bool BannerDisplayManager::IsUnlocked()
{
    Ref<GameMode> mode = GameMode::Current();
    if (!_unlocked && mode && mode->IsInitializationComplete())
        _unlocked = mode->Economy().LifetimeLastUnitLevelDiscovered() >= _showFromCarLevel;
    return _unlocked;
}

// The window of a new level would soon hide the banner again, and bring it back after the last one.
void BannerDisplayManager::TryShowBanner()
{
    if (IsUnlocked() && !_isBannerVisible && !_isBannerSuspended && _isBannerAllowedInCurrentView &&
        !Interruptions::IsLevelUpDue())
        if (Ref<IAds> ads = AGame::Service<IAds>())
            _isBannerVisible = ads->ShowBannerIfReady(BannerPosition::Bottom, BannerSize::Normal);
}

void BannerDisplayManager::TryHideBanner()
{
    if (!std::exchange(_isBannerVisible, false))
        return;
    if (Ref<IAds> ads = AGame::Service<IAds>())
        ads->HideBanner(BannerPosition::All);
}

void BannerDisplayManager::AllowBanner(bool allowed)
{
    _isBannerAllowedInCurrentView = allowed;
    allowed ? AfterWindowGap(*this, &BannerDisplayManager::TryShowBanner) : TryHideBanner();
}

// ---- Screens and windows ------------------------------------------------------------------------

void BannerDisplayManager::OnScreenChanged()
{
    if (auto* screen =
            dynamic_cast<MergerBaseScreenController*>(MergerGame::ScreenMgr()->ActiveSceneController()))
        AllowBanner(screen->ShowBanner);
}

void BannerDisplayManager::OnWindowEvent(WindowEventType type, WindowDetail* window)
{
    Ref<WindowManager> windows = MergerGame::WindowMgr();
    if (!window || !windows) // without a manager the game is quitting
        return;
    auto* controller = dynamic_cast<WindowControllerExtended*>(window->WindowController());
    switch (type)
    {
    case WindowEventType::Opening:
        if (controller && !controller->ShowBanner)
            Push(*window, false);
        return;
    case WindowEventType::Open:
        if (controller && controller->ShowBanner)
            Push(*window, true);
        return;
    case WindowEventType::Closing:
        if (!_bannerStatesStack.empty() && _bannerStatesStack.back().WindowId == window->UniqueID() &&
            !_bannerStatesStack.back().WasAllowed)
            AllowBanner(false);
        return;
    case WindowEventType::Closed:
        Pop(*window);
        if (windows->OpenedWindows().empty())
        {
            _bannerStatesStack.clear();
            OnScreenChanged();
        }
        return;
    case WindowEventType::AllClosed:
        return;
    }
}

void BannerDisplayManager::Push(const WindowDetail& window, bool allowed)
{
    _bannerStatesStack.push_back({window.UniqueID(), _isBannerAllowedInCurrentView});
    AllowBanner(allowed);
}

void BannerDisplayManager::Pop(const WindowDetail& window)
{
    const auto found = std::ranges::find(_bannerStatesStack, window.UniqueID(), &ChangedByWindow::WindowId);
    if (found == _bannerStatesStack.end())
        return;
    const bool wasAllowed = found->WasAllowed;
    if (const auto above = std::next(found); above != _bannerStatesStack.end())
        above->WasAllowed = wasAllowed; // closing that window now uncovers another view
    else if (wasAllowed)
        AllowBanner(true);
    _bannerStatesStack.erase(found);
}

void BannerDisplayManager::OnGameModeTransition(const EventGameModeTransition& event)
{
    _isBannerSuspended = !event.Finished;
    event.Finished ? AfterWindowGap(*this, &BannerDisplayManager::TryShowBanner) : TryHideBanner();
}

// ---- Reserved space -----------------------------------------------------------------------------

void BannerReservedSpace::Describe(TypeBuilder<BannerReservedSpace>& type)
{
    type.Base<Component>()
        .Field("rect", &BannerReservedSpace::_rectTransform)
        .Field("size", &BannerReservedSpace::_bannerSize);
}

float BannerReservedSpace::GetBannerHeight() const
{
    const Canvas* canvas = Canvas::Of(Owner());
    return BannerUtil::GetBannerHeight(_bannerSize) / (canvas ? canvas->ScaleFactor() : 1);
}

void BannerReservedSpace::SetHeight(float height)
{
    if (_rectTransform)
        _rectTransform->SetSize({_rectTransform->Size().x, height});
}

void BannerReservedSpace::ReserveSpace()
{
    SetHeight(GetBannerHeight());
}

void BannerReservedSpace::UnreserveSpace()
{
    SetHeight(0);
}

void BannerReservedSpace::OnStart()
{
    Component::OnStart();
    ReserveSpace();
}

void BannerReservedSpace::OnDestroy()
{
    UnreserveSpace();
    Component::OnDestroy();
}

Rect SafeAreaWithSmartBanner::GetSafeArea() const
{
    Rect area = SafeAreaController::GetSafeArea();
    const float height = BannerUtil::GetBannerHeight(BannerSize::Normal);
    area.Min.y += height;
    area.Size.y -= height;
    return area;
}

} // namespace game
