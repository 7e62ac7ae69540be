#pragma once

#include "engine/core/Component.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/toasts/PopupNotificationController.h"
#include "game/shell/windows/ICurrencyOverlay.h"

namespace velk
{
class InGameNotificationManager;
}

namespace game
{

class GameMode;

struct ShopContext
{
    Ref<game::GameMode> GameMode;
    int UnitLevel = 0; // that the player came for; 0: the list stays where they left it
};

// A window that waits for its turn.
struct PopUpWindowArgs
{
    Ref<velk::WindowDefinition> WindowDefinition;
    Any Context;
    WindowClosedCallback OnClosedCallback;
    WindowDetail::Callback OnOpenedCallback;

    Ref<WindowDetail> OpenWindow() const;
};

// What the game adds to the window manager: pop-ups that come one at a time, the shop, the currency bar.
//
//     MergerGame::WindowExt()->EnqueuePopUp(WindowID::LevelUp, LevelUpContext{5});
class WindowExtensions : public Component
{
public:
    static void Describe(TypeBuilder<WindowExtensions>& type);

    // The sequencer's track on which announcements, reports and level-ups wait for their turn. Windows wait
    // in the queue of `EnqueuePopUp`.
    static constexpr const char* PopUpTrack = "pop_ups";
    // The one on which what the player has won pops up.
    static constexpr const char* RewardTrack = "reward_popups";

    // Queues a window. Each one opens in its turn, once pop-ups have been allowed for a whole frame, see
    // `Interruptions`.
    void EnqueuePopUp(WindowDefinition* definition, Any context = {}, WindowClosedCallback onClosed = {},
                      WindowDetail::Callback onOpened = {});
    void EnqueuePopUp(const std::string& windowId, Any context = {}, WindowClosedCallback onClosed = {},
                      WindowDetail::Callback onOpened = {});

    // Removes the pop-ups of this window that are still waiting, for callers that know they are out of date.
    // Returns false if there were none.
    bool RemovePopUps(const std::string& windowId);

    bool IsPopUpWaiting() const { return !_popUpQueue.empty(); }

    // Opens the shop above `parent`, or on the root.
    void ShowShop(WindowDetail* parent, ShopContext context = {}, Action<> onClosed = {});
    void ShowShop(ShopContext context = {}, Action<> onClosed = {})
    {
        ShowShop(nullptr, std::move(context), std::move(onClosed));
    }

    ICurrencyOverlay* CurrencyOverlay() const { return _currencyOverlay; } // may be null
    void SetWindowCurrencies(const std::optional<std::vector<GameModeCurrencyID>>& currencies);
    void WillRequireCurrencies(const std::vector<GameModeCurrencyID>& currencies);

    // May show a special offer.
    void OnInsufficientGems();
    void OnInsufficientCoins();

    void OnStart() override;

    // Lines that slide over the screen for a moment.
    Ref<PopupNotificationController> PopUpNotifications;

private:
    Routine OpenPopUps();
    void OnWindowEvent(WindowEventType type, WindowDetail* window);

    Ref<ICurrencyOverlay> _currencyOverlay;
    Ref<InGameNotificationManager> _notifications; // may be null
    Ref<WindowDetail> _shopWindowDetail;           // while it is open
    std::vector<PopUpWindowArgs> _popUpQueue;
    RoutineHandle _popUpRoutine;
};

} // namespace game
