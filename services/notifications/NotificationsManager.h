#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/core/Handlers.h"
#include "services/notifications/INotificationsImplementation.h"

namespace velk
{

// An entry of the list of notifications, the most important first.
struct NotificationProbability
{
    static void Describe(TypeBuilder<NotificationProbability>& type);

    Ref<ALocalNotificationPreset> Notification;
    int MinSecondsFromOtherNotifications = 0; // to those that were chosen before; 0: any
    float ChanceToSkip = 0;                   // 0 to 1
};

// Chooses what the phone will say while the game is closed: each time it goes to the background, and at the
// start. Remembers from which notification the game was opened.
class NotificationsManager : public AServiceManager<NotificationsManager>,
                             public INotificationCallbacks,
                             public IApplicationPauseHandler
{
public:
    static void Describe(TypeBuilder<NotificationsManager>& type);

    bool Enabled = true;
    bool RegisterForPush = true;
    std::vector<NotificationProbability> NotificationPresetsByPriority;

    virtual void RescheduleNotifications(ScheduleModes mode);
    void CancelNotificationInMode(ScheduleModes mode);

    void ScheduleNotification(ALocalNotificationPreset& preset, const ScheduleSetup& setup,
                              const std::optional<NotificationOptions>& options = {});
    void ScheduleNotification(LocalAutoNotificationPreset& preset)
    {
        ScheduleNotification(preset, preset.ScheduleSetup);
    }
    Ref<ALocalNotificationPreset> GetNotificationPresetByID(int id) const;

    // Called once, as soon as both the callback and the click are there.
    static void RegisterOnClickedNotificationWhenReady(Action<Ref<ALocalNotificationPreset>> callback);
    static void UnRegisterOnClickedNotificationWhenReady();
    // Called with each token that push messages of our own would need.
    static void RegisterPushNotificationsWhenReady(Action<std::string> callback);

    // What is wrong with the list, for developers; none: all is well.
    std::optional<std::string> CheckIdDuplicity() const;

    const std::optional<ReceivedNotificationInfo>& ClickedNotification() const
    {
        return _clickedNotification;
    }
    const std::vector<ReceivedNotificationInfo>& ReceivedNotifications() const
    {
        return _receivedNotifications;
    }

    void OnInitialized() override;
    void OnNotificationClicked(const ReceivedNotificationInfo& notification) override;
    void OnReceivedNotifications(const std::vector<ReceivedNotificationInfo>& notifications) override;
    void OnRegistrationIdReceived(const std::string& provider, const std::string& registrationId) override;

    void OnCreate() override;
    void OnApplicationPause(bool paused) override;

protected:
    void RunSchedulingPass(ScheduleModes mode);

private:
    static void CheckClickedNotification();

    Ref<ANotificationsImplementation> _implementation;
    std::optional<ReceivedNotificationInfo> _clickedNotification;
    std::vector<ReceivedNotificationInfo> _receivedNotifications;
};

} // namespace velk
