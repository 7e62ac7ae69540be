#include "game/meta/events/EventPopUpNotificationScheduler.h"

#include <algorithm>

#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

constexpr double EntryWarningSeconds = 2 * 60 * 60; // before the end

} // namespace

void EventPopUpNotificationScheduler::Describe(TypeBuilder<EventPopUpNotificationScheduler>& type)
{
    using Self = EventPopUpNotificationScheduler;
    type.Base<Component>()
        .Field("timer", &Self::_eventTimer)
        .Field("message", &Self::_eventEndsInMinutesTerm)
        .Field("minutes", &Self::_notifyAtMinutesRemaining);
}

void EventPopUpNotificationScheduler::OnStart()
{
    Component::OnStart();
    _eventTimer->SignalOnTimeChange().Add({this, &EventPopUpNotificationScheduler::OnTimeChanged});
    MergerGame::EventAggregator()->Register<EventGameModeTransition>(
        {this, &EventPopUpNotificationScheduler::OnGameModeTransition});
}

void EventPopUpNotificationScheduler::ShowTimeRemainingNotification()
{
    MergerGame::WindowExt()->PopUpNotifications->EnqueueNotification(
        Make<EventTimeRemainingNotification>(_eventEndsInMinutesTerm.Term));
}

int EventPopUpNotificationScheduler::NumMarksPassed(double secondsRemaining) const
{
    return int(std::ranges::count_if(_notifyAtMinutesRemaining,
                                     [&](int minutes) { return secondsRemaining <= minutes * 60; }));
}

// The first call never shows a notification: it counts as if all marks had been passed before.
void EventPopUpNotificationScheduler::OnTimeChanged(double secondsRemaining)
{
    if (secondsRemaining > 0 && NumMarksPassed(_lastSecondsRemaining) < NumMarksPassed(secondsRemaining))
        ShowTimeRemainingNotification();
    _lastSecondsRemaining = secondsRemaining;
}

void EventPopUpNotificationScheduler::OnGameModeTransition(const EventGameModeTransition& transition)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> current = events->CurrentEvent();
    if (transition.Finished && current && GameMode::Current()->Definition() == current->GameModeDefinition &&
        events->GetSecondsRemaining() <= EntryWarningSeconds)
        ShowTimeRemainingNotification();
}

} // namespace game
