#include "game/economy_ui/popups/NotificationQueueManager.h"

#include "engine/core/RunStatic.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "framework/core/sequence/Sequencer.h"
#include "game/model/events/GameModeEvents.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

RunStatic<int> SuppressionSemaphore{0};
RunStatic<int> NumDisplayed{0};
RunStatic<Signal<bool>> SuppressedStateChanged;

} // namespace

// ---- Holding pop-ups back ---------------------------------------------------------------------------

void NotificationQueueManager::Suppress()
{
    if (++*SuppressionSemaphore == 1)
        SuppressedStateChanged->Dispatch(true);
}

void NotificationQueueManager::ResumeSuppression()
{
    *SuppressionSemaphore = std::max(0, *SuppressionSemaphore - 1);
    if (*SuppressionSemaphore == 0)
        SuppressedStateChanged->Dispatch(false);
}

bool NotificationQueueManager::IsSuppressed()
{
    return *SuppressionSemaphore > 0;
}

Signal<bool>& NotificationQueueManager::SignalOnSuppressedStateChanged()
{
    return *SuppressedStateChanged;
}

bool NotificationQueueManager::DisplayingNotification()
{
    return *NumDisplayed > 0;
}

// ---- The queue --------------------------------------------------------------------------------------

void NotificationQueueManager::Describe(TypeBuilder<NotificationQueueManager>& type)
{
    type.Base<Component>().Field("notifications", &NotificationQueueManager::_notifications, Field::Main);
}

const std::vector<INotificationDisplay*>& NotificationQueueManager::NotificationDisplays()
{
    if (_notificationDisplays.empty())
        for (const Ref<SceneObject>& object : _notifications)
            if (auto* display = object ? object->Get<INotificationDisplay>() : nullptr)
                _notificationDisplays.push_back(display);
    return _notificationDisplays;
}

void NotificationQueueManager::OnCreate()
{
    Component::OnCreate();
    for (INotificationDisplay* display : NotificationDisplays())
        display->RegisterHandler({this, &NotificationQueueManager::Enqueue});
    MergerGame::EventAggregator()->Register<EventGameModeTransition>(
        {this, &NotificationQueueManager::OnGameModeTransition});
}

void NotificationQueueManager::OnDestroy()
{
    for (INotificationDisplay* display : _notificationDisplays)
        display->UnregisterAllHandlers();
    Component::OnDestroy();
}

void NotificationQueueManager::Enqueue(INotificationDisplay& display, const RewardNotification& notification)
{
    AGame::Service<ISequencer>()->Append(Make<RewardNotificationSequenceAction>(display, notification),
                                         WindowExtensions::RewardTrack);
}

// Otherwise pop-ups would cover the picture between two worlds.
void NotificationQueueManager::OnGameModeTransition(const EventGameModeTransition& transition)
{
    Owner().GetOrAdd<CanvasGroup>().SetAlpha(transition.Finished ? 1.f : 0.f);
    transition.Finished ? ResumeSuppression() : Suppress();
}

// ---- One pop-up -------------------------------------------------------------------------------------

Routine RewardNotificationSequenceAction::RoutineMethod()
{
    NotificationQueueManager::SignalOnSuppressedStateChanged().Add(
        {this, &RewardNotificationSequenceAction::FollowSuppression});
    _isDisplaying = true;
    ++*NumDisplayed;
    while (Interruptions::IsAdOnScreen()) // networks grant a reward before the player closes the ad
        co_await NextFrame();
    _display->GetSceneObject().SetActive(true);
    _display->Display(_notification);
    if (NotificationQueueManager::IsSuppressed())
        Pause();

    const bool isSkippable = !IsAnyTutorialActive();
    for (float time = 0; time < _display->AnimationLength(); time += DeltaTime)
    {
        co_await NextFrame();
        if (isSkippable && time > 0 && Input::PointerWentDown())
            break;
    }
    StopDisplaying();
    if (!_notification.Event->CallbackOnClaimed.IsEmpty())
        _notification.Event->CallbackOnClaimed();
}

void RewardNotificationSequenceAction::StopDisplaying()
{
    if (!std::exchange(_isDisplaying, false))
        return;
    NotificationQueueManager::SignalOnSuppressedStateChanged().Remove(
        {this, &RewardNotificationSequenceAction::FollowSuppression});
    --*NumDisplayed;
    if (_display)
        _display->GetSceneObject().SetActive(false);
}

void RewardNotificationSequenceAction::Dispose()
{
    StopDisplaying();
    ARoutineSequenceAction::Dispose();
}

void RewardNotificationSequenceAction::FollowSuppression(bool isSuppressed)
{
    if (isSuppressed)
        Pause();
    else
        Play();
}

void RewardNotificationSequenceAction::Play()
{
    ARoutineSequenceAction::Play();
    SetAnimatorSpeed(TimeScale());
}

void RewardNotificationSequenceAction::Pause()
{
    ARoutineSequenceAction::Pause();
    SetAnimatorSpeed(0);
}

void RewardNotificationSequenceAction::OnTimeScaleChanged()
{
    if (!IsPaused())
        SetAnimatorSpeed(TimeScale());
}

void RewardNotificationSequenceAction::SetAnimatorSpeed(float speed)
{
    if (_display)
        _display->GetAnimator().SetSpeed(speed);
}

} // namespace game
