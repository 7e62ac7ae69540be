#pragma once

#include "game/Framework.h"
#include "services/notifications/NotificationsManager.h"

namespace game
{

// The game's notifications. The presets need the saves and the mode, so a scheduling pass waits for both; a
// pass for the player's absence is dropped if they have returned by then. Until both are loaded, the
// notifications of the last run stay: a player who leaves while the game loads is still reminded.
class MergerNotificationsManager : public NotificationsManager
{
public:
    void OnCreate() override;
    void OnInitialized() override;
    void RescheduleNotifications(ScheduleModes mode) override;
    void OnApplicationPause(bool paused) override;

private:
    void DoWhenModeIsLoaded(Action<> action);
    // A player who leaves during a mode change can't wait for the next mode: the old one is asked before it
    // ends.
    void OnModeStartsChanging() { RunSchedulingPass(ScheduleModes::OnSwitchToBackground); }
    void OnModeChanged();

    bool _isInBackground = false;
    bool _keepsOldNotifications = false; // stays false if the phone refuses notifications
};

// Tells analytics from which notification the game was opened, and then destroys itself.
class NotificationClickedTracker : public Component
{
public:
    void OnStart() override;

private:
    Routine ListenWhenPlayed();
    void OnClicked(const Ref<ALocalNotificationPreset>& preset);
};

} // namespace game
