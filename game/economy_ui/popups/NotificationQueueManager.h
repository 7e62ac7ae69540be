#pragma once

#include "framework/core/sequence/Actions.h"
#include "game/economy_ui/popups/INotificationDisplay.h"

namespace game
{

struct EventGameModeTransition;

// Shows what the player has won, one pop-up after the other. They don't wait for windows, but some windows
// hold them back: see RewardsHold.
class NotificationQueueManager : public Component
{
public:
    static void Describe(TypeBuilder<NotificationQueueManager>& type);

    // Calls are counted: each `Suppress` needs a `ResumeSuppression`.
    static void Suppress();
    static void ResumeSuppression();
    static bool IsSuppressed();
    static Signal<bool>& SignalOnSuppressedStateChanged();
    // Is a pop-up on the screen now, or about to be once an ad has closed?
    static bool DisplayingNotification();

    const std::vector<INotificationDisplay*>& NotificationDisplays();

    void OnCreate() override;
    void OnDestroy() override;

private:
    void Enqueue(INotificationDisplay& display, const RewardNotification& notification);
    void OnGameModeTransition(const EventGameModeTransition& transition);

    std::vector<Ref<SceneObject>> _notifications;
    std::vector<INotificationDisplay*> _notificationDisplays;
};

// One pop-up, shown for as long as its animation. A tap ends it early, unless a tutorial is running.
class RewardNotificationSequenceAction : public ARoutineSequenceAction
{
public:
    RewardNotificationSequenceAction(INotificationDisplay& display, RewardNotification notification)
        : _display(&display), _notification(std::move(notification))
    {
    }

    void Play() override;
    void Pause() override;
    void Dispose() override;

protected:
    Routine RoutineMethod() override;
    void OnTimeScaleChanged() override;

private:
    void StopDisplaying();
    void FollowSuppression(bool isSuppressed);
    void SetAnimatorSpeed(float speed);

    Ref<INotificationDisplay> _display;
    RewardNotification _notification;
    bool _isDisplaying = false;
};

} // namespace game
