#include "services/notifications/MobileNotificationsImplementation.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Unicode.h"
#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "framework/data/remote/FirebaseInitializer.h"

namespace velk
{
namespace
{

constexpr const char* DefaultChannelId = "default";
constexpr const char* DefaultChannelName = "Default";
constexpr const char* DefaultChannelDesc = "General gameplay notifications";

DateTime InSeconds(int seconds)
{
    return DateTime(Time::LocalNow().Ticks() + seconds * TimeSpan::TicksPerSecond, DateTimeKind::Local);
}

ReceivedNotificationInfo InfoOf(const ReceivedNotification& notification)
{
    return {notification.Title, notification.Text, notification.Channel, notification.Id};
}

} // namespace

// ---- Channels -----------------------------------------------------------------------------------

void MobileNotificationChannelPreset::Describe(TypeBuilder<MobileNotificationChannelPreset>& type)
{
    using Self = MobileNotificationChannelPreset;
    type.Field("id", &Self::ID)
        .Field("name", &Self::AndroidChannelName)
        .Field("description", &Self::AndroidChannelDescription)
        .Field("importance", &Self::Importance)
        .Field("smallIcon", &Self::AndroidSmallIcon)
        .Field("largeIcon", &Self::AndroidLargeIcon)
        .Field("color", &Self::Color);
}

void MobileNotificationSettings::Describe(TypeBuilder<MobileNotificationSettings>& type)
{
    type.Base<Asset>().Field("channels", &MobileNotificationSettings::_presets, Field::Main);
}

bool MobileNotificationSettings::IsDefault(const std::string& channelId)
{
    return channelId.empty() || channelId == DefaultChannelId;
}

const MobileNotificationChannelPreset*
MobileNotificationSettings::TryGetPresetByChannelId(const std::string& channelId) const
{
    const auto found = std::ranges::find_if(_presets, [&](const MobileNotificationChannelPreset& preset) {
        return IsDefault(channelId) || unicode::ToLower(preset.ID) == unicode::ToLower(channelId);
    });
    return found == _presets.end() ? nullptr : &*found;
}

// ---- The phone ----------------------------------------------------------------------------------

void MobileNotificationsImplementation::Describe(TypeBuilder<MobileNotificationsImplementation>& type)
{
    type.Base<ANotificationsImplementation>().Field("settings",
                                                    &MobileNotificationsImplementation::_settings);
}

void MobileNotificationsImplementation::Initialize(INotificationCallbacks& callbacks, bool)
{
    _callbacks = &callbacks;
    ILocalNotifications& phone = Device<ILocalNotifications>();
    phone.OnReceived.Add({this, &MobileNotificationsImplementation::OnReceived});
    phone.OnOpened.Add({this, &MobileNotificationsImplementation::OnOpened});
    if (!phone.Start())
        return;
    RegisterChannels();
    _callbacks->OnInitialized();
}

void MobileNotificationsImplementation::RegisterChannels()
{
    if (!_settings)
        return;
    const auto valueOr = [](const std::string& text, const char* fallback) {
        return text.empty() ? std::string(fallback) : text;
    };
    for (const MobileNotificationChannelPreset& preset : _settings->Presets())
    {
        const bool isDefault = MobileNotificationSettings::IsDefault(preset.ID);
        Device<ILocalNotifications>().Channel(
            {valueOr(preset.ID, DefaultChannelId),
             valueOr(preset.AndroidChannelName, isDefault ? DefaultChannelName : ""),
             valueOr(preset.AndroidChannelDescription, isDefault ? DefaultChannelDesc : ""),
             preset.Importance});
    }
}

void MobileNotificationsImplementation::OnReceived(const ReceivedNotification& notification)
{
    if (_callbacks)
        _callbacks->OnReceivedNotifications({InfoOf(notification)});
}

void MobileNotificationsImplementation::OnOpened(const ReceivedNotification& notification)
{
    if (_callbacks)
        _callbacks->OnNotificationClicked(InfoOf(notification));
}

void MobileNotificationsImplementation::ScheduleNotification(int triggerInSeconds, const std::string& title,
                                                             const std::string& text, int uniqueId,
                                                             const std::optional<NotificationOptions>&,
                                                             const std::string& notificationProfile)
{
    Send(InSeconds(triggerInSeconds), {}, title, text, uniqueId, notificationProfile);
}

void MobileNotificationsImplementation::ScheduleNotification(DateTime trigger, const std::string& title,
                                                             const std::string& text, int uniqueId,
                                                             const std::optional<NotificationOptions>&,
                                                             const std::string& notificationProfile)
{
    Send(trigger, {}, title, text, uniqueId, notificationProfile);
}

void MobileNotificationsImplementation::ScheduleNotificationRepeating(DateTime firstTrigger,
                                                                      int repeatSeconds,
                                                                      const std::string& title,
                                                                      const std::string& text, int uniqueId,
                                                                      const std::string& notificationProfile)
{
    Send(firstTrigger, TimeSpan(repeatSeconds * TimeSpan::TicksPerSecond), title, text, uniqueId,
         notificationProfile);
}

void MobileNotificationsImplementation::Send(DateTime trigger, std::optional<TimeSpan> repeatInterval,
                                             const std::string& title, const std::string& text, int uniqueId,
                                             const std::string& notificationProfile)
{
    LocalNotification notification;
    notification.Channel = notificationProfile.empty() ? DefaultChannelId : notificationProfile;
    notification.Title = title;
    notification.Text = text;
    notification.FireTime = trigger;
    notification.RepeatInterval = repeatInterval;
    if (const auto* preset = _settings ? _settings->TryGetPresetByChannelId(notificationProfile) : nullptr)
    {
        notification.SmallIcon = preset->AndroidSmallIcon;
        notification.LargeIcon = preset->AndroidLargeIcon;
        notification.Color = preset->Color;
    }
    Device<ILocalNotifications>().Send(uniqueId, notification);
}

void MobileNotificationsImplementation::CancelNotification(int uniqueId)
{
    Device<ILocalNotifications>().Cancel(uniqueId);
}

void MobileNotificationsImplementation::CancelAllNotifications()
{
    Device<ILocalNotifications>().CancelAll();
}

// ---- Push messages ------------------------------------------------------------------------------

void FirebaseCloudMessagingPushNotifications::OnStart()
{
    Component::OnStart();
    FirebaseInitializer::DoWhenInitialized({this, &FirebaseCloudMessagingPushNotifications::Listen});
}

void FirebaseCloudMessagingPushNotifications::Listen(bool isBackendReady)
{
    if (!isBackendReady)
        return;
    IPush& push = Device<IPush>();
    push.OnToken.Add({this, &FirebaseCloudMessagingPushNotifications::OnTokenReceived});
    push.OnMessage.Add({this, &FirebaseCloudMessagingPushNotifications::OnMessageReceived});
}

void FirebaseCloudMessagingPushNotifications::OnTokenReceived()
{
    log::Info("Received a registration token for push messages");
}

void FirebaseCloudMessagingPushNotifications::OnMessageReceived(const PushMessage& message)
{
    log::Info("Received a new message from: {}", message.From);
}

} // namespace velk
