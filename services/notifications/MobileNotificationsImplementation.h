#pragma once

#include "engine/base/Color.h"
#include "engine/services/ILocalNotifications.h"
#include "engine/services/IPush.h"
#include "services/notifications/INotificationsImplementation.h"

namespace velk
{

// How a kind of notification looks and sounds. Players see the names in the phone's settings.
struct MobileNotificationChannelPreset
{
    static void Describe(TypeBuilder<MobileNotificationChannelPreset>& type);

    std::string ID; // empty for the default channel
    std::string AndroidChannelName;
    std::string AndroidChannelDescription;
    ChannelImportance Importance = ChannelImportance::Default;
    std::string AndroidSmallIcon, AndroidLargeIcon;
    std::optional<engine::Color> Color;
};

class MobileNotificationSettings : public Asset
{
public:
    static void Describe(TypeBuilder<MobileNotificationSettings>& type);

    const std::vector<MobileNotificationChannelPreset>& Presets() const { return _presets; }
    static bool IsDefault(const std::string& channelId);
    // The default channel is the first one. Returns null if there is none with that id.
    const MobileNotificationChannelPreset* TryGetPresetByChannelId(const std::string& channelId) const;

private:
    std::vector<MobileNotificationChannelPreset> _presets;
};

// Notifications through `Device<ILocalNotifications>()`.
class MobileNotificationsImplementation : public ANotificationsImplementation
{
public:
    static void Describe(TypeBuilder<MobileNotificationsImplementation>& type);

    void Initialize(INotificationCallbacks& callbacks, bool registerForPush) override;
    void ScheduleNotification(int triggerInSeconds, const std::string& title, const std::string& text,
                              int uniqueId, const std::optional<NotificationOptions>& userData,
                              const std::string& notificationProfile) override;
    void ScheduleNotification(DateTime trigger, const std::string& title, const std::string& text,
                              int uniqueId, const std::optional<NotificationOptions>& userData,
                              const std::string& notificationProfile) override;
    // Repeats every `repeatSeconds`.
    void ScheduleNotificationRepeating(DateTime firstTrigger, int repeatSeconds, const std::string& title,
                                       const std::string& text, int uniqueId,
                                       const std::string& notificationProfile);
    void CancelNotification(int uniqueId) override;
    void CancelAllNotifications() override;

private:
    void Send(DateTime trigger, std::optional<TimeSpan> repeatInterval, const std::string& title,
              const std::string& text, int uniqueId, const std::string& notificationProfile);
    void RegisterChannels();
    void OnReceived(const ReceivedNotification& notification);
    void OnOpened(const ReceivedNotification& notification);

    Ref<MobileNotificationSettings> _settings;
    Ref<INotificationCallbacks> _callbacks;
};

// Receives messages that the game's own service sends to the phone, and logs them.
class FirebaseCloudMessagingPushNotifications : public Component
{
public:
    void OnStart() override;

private:
    void Listen(bool isBackendReady);
    void OnTokenReceived();
    void OnMessageReceived(const PushMessage& message);
};

} // namespace velk
