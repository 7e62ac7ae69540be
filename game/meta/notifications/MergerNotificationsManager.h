#pragma once

#include "game/Framework.h"
#include "services/notifications/NotificationsManager.h"

namespace game
{

// The game's notifications. The presets ask the saves and the mode, so a pass waits for both; what should be
// sent while the player is away is dropped when he has returned by then. Until both are there, those of the
// last time stay: whoever leaves while the game loads is reminded all the same.
class MergerNotificationsManager : public NotificationsManager
{
public:
    void OnCreate() override;
    void OnInitialized() override;
    void RescheduleNotifications(ScheduleModes mode) override;
    void OnApplicationPause(bool paused) override;

private:
    void DoWhenModeIsLoaded(Action<> action);
    // Whoever leaves between two modes can't wait for the next one: the old one is asked before it goes.
    void OnModeWillGo() { RunSchedulingPass(ScheduleModes::OnSwitchToBackground); }
    void OnModeHasCome();

    bool _isInBackground = false;
    bool _hasReplacedOldOnes = false;
};

// Tells analytics from which notification the game was opened. Its object goes once it has.
class NotificationClickedTracker : public Component
{
public:
    void OnStart() override;

private:
    Routine ListenWhenPlayed();
    void OnClicked(const Ref<ALocalNotificationPreset>& preset);
};

} // namespace game
