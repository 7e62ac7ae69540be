#include "game/shell/toasts/PopupNotificationController.h"

#include <cmath>

#include "engine/core/Time.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/Interruptions.h"
#include "game/skins/EventButtonSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

// Seconds of real time.
constexpr double MinMessageDuration = 1.5;
constexpr double FullDuration = 3.5; // as long as its animation

} // namespace

// ---- Toasts -----------------------------------------------------------------------------------------

void LocalizedPopUpNotification::ApplyTo(Localize& messageDisplay, LocalizationParameters& parameters)
{
    parameters.SetEnabled(false);
    messageDisplay.SetTerm(MessageTerm);
}

int EventTimeRemainingNotification::MinutesLeft()
{
    constexpr float SecondsPerMinute = 60, RoundingMargin = 15; // seconds
    return int(std::floor((float(AEventManager::Instance()->GetSecondsRemaining()) + RoundingMargin) /
                          SecondsPerMinute));
}

void EventTimeRemainingNotification::ApplyTo(Localize& messageDisplay, LocalizationParameters& parameters)
{
    const Ref<EventDefinition> event = AEventManager::Instance()->CurrentEvent();
    parameters.SetEnabled(true);
    parameters.SetParameterValue("PARAM1", std::to_string(MinutesLeft()), false);
    parameters.SetParameterValue("PARAM2", event->ButtonSkin().NameTerm.GetTranslation(), false);
    messageDisplay.SetTerm(MessageTerm);
}

bool EventTimeRemainingNotification::IsStillValid() const
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> event = events ? events->CurrentEvent() : nullptr;
    const Ref<GameMode> mode = GameMode::Current();
    return event && mode && mode->Definition() == event->GameModeDefinition && MinutesLeft() > 0;
}

// ---- The queue --------------------------------------------------------------------------------------

void PopupNotificationController::Describe(TypeBuilder<PopupNotificationController>& type)
{
    using Self = PopupNotificationController;
    type.Field("message", &Self::_messageTextDisplay)
        .Field("parameters", &Self::_messageParamsManager)
        .Field("animator", &Self::_notificationAnimator);
}

void PopupNotificationController::EnqueueNotification(Ref<APopUpNotification> notification)
{
    _queuedNotifications.push_back(std::move(notification));
    if (!_showRoutine.IsRunning())
        _showRoutine = MergerGame::Instance()->Start(ShowQueued());
}

Routine PopupNotificationController::ShowQueued()
{
    while (!_queuedNotifications.empty())
    {
        co_await While(&Interruptions::IsAdOnScreen);
        const Ref<APopUpNotification> next = _queuedNotifications.front();
        bool isDone = !next->IsStillValid();
        if (!isDone)
            Show(*next);
        const double startTime = Time::RealtimeSinceStartup();
        while (!isDone && !Interruptions::IsAdOnScreen())
        {
            co_await NextFrame();
            isDone = IsRead(Time::RealtimeSinceStartup() - startTime);
        }
        if (isDone)
            _queuedNotifications.pop_front();
    }
}

void PopupNotificationController::Show(APopUpNotification& notification)
{
    _notificationAnimator->Owner().SetActive(true);
    notification.ApplyTo(*_messageTextDisplay, *_messageParamsManager);
    _notificationAnimator->SetTrigger("Show");
    SoundModel::Play(&SoundModel::ToastIn);
}

// It is replaced earlier if others are waiting.
bool PopupNotificationController::IsRead(double secondsShown) const
{
    return secondsShown >= (_queuedNotifications.size() > 1 ? MinMessageDuration : FullDuration);
}

} // namespace game
