#pragma once

#include "engine/core/Component.h"
#include "services/notifications/LocalNotificationPreset.h"

namespace velk
{

// A notification that the phone delivered.
struct ReceivedNotificationInfo
{
    std::string Title, Text, NotificationProfile;
    int UniqueID = 0;
};

// What the phone reports.
class INotificationCallbacks
{
public:
    virtual ~INotificationCallbacks() = default;
    virtual void OnInitialized() = 0;
    // The player opened the game from the notification.
    virtual void OnNotificationClicked(const ReceivedNotificationInfo& notification) = 0;
    virtual void OnReceivedNotifications(const std::vector<ReceivedNotificationInfo>& notifications) = 0;
    virtual void OnRegistrationIdReceived(const std::string& provider, const std::string& registrationId) = 0;
};

// The phone's side of notifications.
class ANotificationsImplementation : public Component
{
public:
    static void Describe(TypeBuilder<ANotificationsImplementation>& type) { type.Base<Component>(); }

    virtual void Initialize(INotificationCallbacks& callbacks, bool registerForPush) = 0;
    virtual void ScheduleNotification(int triggerInSeconds, const std::string& title, const std::string& text,
                                      int uniqueId, const std::optional<NotificationOptions>& userData,
                                      const std::string& notificationProfile) = 0;
    virtual void ScheduleNotification(DateTime trigger, const std::string& title, const std::string& text,
                                      int uniqueId, const std::optional<NotificationOptions>& userData,
                                      const std::string& notificationProfile) = 0;
    virtual void CancelNotification(int uniqueId) = 0;
    virtual void CancelAllNotifications() = 0;
};

} // namespace velk
