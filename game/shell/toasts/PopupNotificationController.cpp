#include "game/shell/toasts/PopupNotificationController.h"

#include <cmath>

#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/sound/SoundModel.h"
#include "game/skins/EventButtonSkin.h"

namespace game
{
namespace
{

constexpr float AnimDuration = 1.5f; // seconds of real time

} // namespace

// ---- Toasts -----------------------------------------------------------------------------------------

void LocalizedPopUpNotification::ApplyTo(Localize& messageDisplay, LocalizationParameters& parameters)
{
    parameters.SetEnabled(false);
    messageDisplay.SetTerm(MessageTerm);
}

int EventTimeRemainingNotification::MinutesLeft()
{
    constexpr float Grace = 15; // seconds
    return int(std::floor((float(AEventManager::Instance()->GetSecondsRemaining()) + Grace) / 60));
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

// ---- Their queue ------------------------------------------------------------------------------------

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
    if (!_isPlaying)
        ShowNext();
}

void PopupNotificationController::ShowNext()
{
    _isPlaying = false;
    while (!_queuedNotifications.empty() && !_isPlaying)
    {
        const Ref<APopUpNotification> next = _queuedNotifications.front();
        _queuedNotifications.pop_front();
        if (!next->IsStillValid())
            continue;
        _isPlaying = true;
        _notificationAnimator->Owner().SetActive(true);
        next->ApplyTo(*_messageTextDisplay, *_messageParamsManager);
        _notificationAnimator->SetTrigger("Show");
        SoundModel::Play(&SoundModel::ToastIn);
        MergerGame::Instance()->WaitAndInvoke(AnimDuration, {this, &PopupNotificationController::ShowNext});
    }
}

} // namespace game
