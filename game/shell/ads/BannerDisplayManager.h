#pragma once

#include "engine/core/Component.h"
#include "framework/view/screen/SafeAreaController.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/events/GameModeEvents.h"
#include "services/ads/BannerUtil.h"

namespace game
{

// Decides when the banner is shown: from a unit level on, where the screen or the window in front allows it,
// and never while the mode changes.
class BannerDisplayManager : public Component
{
public:
    static void Describe(TypeBuilder<BannerDisplayManager>& type);

    void OnCreate() override;
    void OnStart() override;

private:
    void TryShowBanner();
    void TryHideBanner();
    void AllowBanner(bool allowed);
    bool IsUnlocked();

    void OnScreenChanged();
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void Push(const WindowDetail& window, bool allowed);
    void Pop(const WindowDetail& window);
    void OnGameModeTransition(const EventGameModeTransition& event);

    // A window that changed whether the banner is allowed, and the value before that.
    struct ChangedByWindow
    {
        int WindowId;
        bool WasAllowed;
    };

    int _showFromCarLevel = 2; // remote value "banner_min_lvl"
    bool _unlocked = false;
    bool _isBannerAllowedInCurrentView = false;
    bool _isBannerSuspended = false; // while the mode changes
    bool _isBannerVisible = false;
    std::vector<ChangedByWindow> _bannerStatesStack; // newest last
};

// Gives a rectangle the height of the banner, whether there is one or not.
class BannerReservedSpace : public Component
{
public:
    static void Describe(TypeBuilder<BannerReservedSpace>& type);

    void ReserveSpace();
    void UnreserveSpace();
    float GetBannerHeight() const; // in units of the canvas

    void OnStart() override;
    void OnDestroy() override;

private:
    void SetHeight(float height);

    Ref<SceneObject> _rectTransform;
    velk::BannerSize _bannerSize = velk::BannerSize::Normal;
};

// Also keeps the banner's area at the bottom of the screen free, whether there is a banner or not, so that
// nothing jumps.
class SafeAreaWithSmartBanner : public SafeAreaController
{
protected:
    Rect GetSafeArea() const override;
};

} // namespace game
