#pragma once

#include "framework/data/timers/ITimerController.h"
#include "framework/view/localization/LocalizableString.h"
#include "game/model/events/GameModeEvents.h"

namespace game
{

// Warns a player who is in the event that it ends soon: at certain minutes, and when they enter it in its
// last two hours.
class EventPopUpNotificationScheduler : public Component
{
public:
    static void Describe(TypeBuilder<EventPopUpNotificationScheduler>& type);

    void ShowTimeRemainingNotification();

    void OnStart() override;

private:
    void OnTimeChanged(double secondsRemaining);
    void OnGameModeTransition(const EventGameModeTransition& event);
    int NumMarksPassed(double secondsRemaining) const;

    Ref<ITimerController> _eventTimer;
    LocalizableString _eventEndsInMinutesTerm; // PARAM1: minutes, PARAM2: the event's name
    std::vector<int> _notifyAtMinutesRemaining{30, 15, 10, 5, 1};
    double _lastSecondsRemaining = 0;
};

} // namespace game
