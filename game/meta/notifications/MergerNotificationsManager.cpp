#include "game/meta/notifications/MergerNotificationsManager.h"

#include "game/model/events/NotificationEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/boot/MergerGameLoader.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void MergerNotificationsManager::OnCreate()
{
    NotificationsManager::OnCreate();
    GameMode::OnGameModeStartChanging().Add({this, &MergerNotificationsManager::OnModeStartsChanging});
    GameMode::OnGameModeChanged().Add({this, &MergerNotificationsManager::OnModeChanged});
}

void MergerNotificationsManager::OnModeChanged()
{
    if (!_isInBackground && !_keepsOldNotifications)
        CancelNotificationInMode(ScheduleModes::OnSwitchToBackground);
}

void MergerNotificationsManager::DoWhenModeIsLoaded(Action<> action)
{
    SaveData::DoWhenLoaded({this, [action = std::move(action)] { GameMode::DoWhenLoaded(action); }},
                           CallOrderPriority::Late);
}

void MergerNotificationsManager::OnInitialized()
{
    _keepsOldNotifications = true;
    DoWhenModeIsLoaded({this, [this] {
                            _keepsOldNotifications = false;
                            NotificationsManager::OnInitialized();
                        }});
}

void MergerNotificationsManager::RescheduleNotifications(ScheduleModes mode)
{
    DoWhenModeIsLoaded({this, [this, mode] {
                            if (mode != ScheduleModes::OnSwitchToBackground || _isInBackground)
                                RunSchedulingPass(mode);
                        }});
}

void MergerNotificationsManager::OnApplicationPause(bool paused)
{
    _isInBackground = paused;
    if (paused || !_keepsOldNotifications)
        NotificationsManager::OnApplicationPause(paused);
}

void NotificationClickedTracker::OnStart()
{
    Component::OnStart();
    Start(ListenWhenPlayed());
}

Routine NotificationClickedTracker::ListenWhenPlayed()
{
    // The click happened before the game started; analytics listen once there is a mode.
    co_await Until([] { return MergerGameLoader::IsFinished(); });
    NotificationsManager::RegisterOnClickedNotificationWhenReady(
        {this, &NotificationClickedTracker::OnClicked});
}

void NotificationClickedTracker::OnClicked(const Ref<ALocalNotificationPreset>& preset)
{
    if (preset->TrackingID.empty())
        return;
    MergerGame::EventAggregator()->Trigger(EventNotificationClicked(preset));
    NotificationsManager::UnRegisterOnClickedNotificationWhenReady();
    Destroy(this);
}

} // namespace game
