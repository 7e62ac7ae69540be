#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/core/Handlers.h"
#include "services/notifications/INotificationsImplementation.h"

namespace velk
{

// An entry in the list of notifications, which starts with the most important.
struct NotificationProbability
{
    static void Describe(TypeBuilder<NotificationProbability>& type);

    Ref<ALocalNotificationPreset> Notification;
    int MinSecondsFromOtherNotifications = 0; // from those already chosen; 0 for no minimum
    float ChanceToSkip = 0;                   // 0 to 1
};

// Chooses which notifications the phone will show while the game is closed: each time it goes to the
// background, and at the start. Remembers which notification the game was opened from.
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

    // `callback` is called once, as soon as it is registered and a notification has been clicked.
    static void RegisterOnClickedNotificationWhenReady(Action<Ref<ALocalNotificationPreset>> callback);
    static void UnRegisterOnClickedNotificationWhenReady();
    // `callback` is called with each token. Push messages to this phone would need it.
    static void RegisterPushNotificationsWhenReady(Action<std::string> callback);

    // Describes what is wrong with the list, for developers. Empty if all is well.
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
