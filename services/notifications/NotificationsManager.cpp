#include "services/notifications/NotificationsManager.h"

#include <algorithm>
#include <cmath>

#include <fmt/format.h>

#include "engine/base/Random.h"
#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

struct PendingCallbacks
{
    std::string PushToken; // a secret: it is never logged
    Action<std::string> OnPushToken;
    Action<Ref<ALocalNotificationPreset>> OnClicked;
};

RunStatic<PendingCallbacks> CallbackState;

} // namespace

void NotificationProbability::Describe(TypeBuilder<NotificationProbability>& type)
{
    type.Field("notification", &NotificationProbability::Notification, Field::Main)
        .Field("minDistance", &NotificationProbability::MinSecondsFromOtherNotifications)
        .Field("chanceToSkip", &NotificationProbability::ChanceToSkip);
}

void NotificationsManager::Describe(TypeBuilder<NotificationsManager>& type)
{
    using Self = NotificationsManager;
    type.Base<AServiceManager<NotificationsManager>>()
        .Field("implementation", &Self::_implementation)
        .Field("enabled", &Self::Enabled)
        .Field("registerForPush", &Self::RegisterForPush)
        .Field("presets", &Self::NotificationPresetsByPriority);
}

// ---- Timing -------------------------------------------------------------------------------------

void NotificationsManager::OnCreate()
{
    AServiceManager::OnCreate();
    if (Enabled && _implementation)
        _implementation->Initialize(*this, RegisterForPush);
}

void NotificationsManager::OnInitialized()
{
    if (_implementation)
        _implementation->CancelAllNotifications();
    RescheduleNotifications(ScheduleModes::OnGameStart);
}

void NotificationsManager::OnApplicationPause(bool paused)
{
    if (paused)
        RescheduleNotifications(ScheduleModes::OnSwitchToBackground);
    else
        CancelNotificationInMode(ScheduleModes::OnSwitchToBackground);
}

// ---- Selection ----------------------------------------------------------------------------------

void NotificationsManager::RescheduleNotifications(ScheduleModes mode)
{
    RunSchedulingPass(mode);
}

void NotificationsManager::RunSchedulingPass(ScheduleModes mode)
{
    std::vector<int> accepted; // seconds until each
    for (const NotificationProbability& entry : NotificationPresetsByPriority)
    {
        const Ref<ALocalNotificationPreset>& preset = entry.Notification;
        if (!preset || preset->ScheduleMode != mode || !preset->IsConditionSatisfied())
            continue;
        if (random::Range(0.f, 1.f) < entry.ChanceToSkip)
            continue;
        std::optional<NotificationOptions> options;
        const std::optional<ScheduleSetup> setup = preset->OnRescheduleRequest(options);
        if (!setup || !preset->IsTrueAfter(setup->FirstTriggerInSeconds))
            continue;
        const auto isTooClose = [&](int other) {
            return std::abs(int64_t(other) - setup->FirstTriggerInSeconds) <
                   entry.MinSecondsFromOtherNotifications;
        };
        if (std::ranges::any_of(accepted, isTooClose))
            continue;
        accepted.push_back(setup->FirstTriggerInSeconds);
        ScheduleNotification(*preset, *setup, options);
    }
}

void NotificationsManager::CancelNotificationInMode(ScheduleModes mode)
{
    if (!_implementation)
        return;
    for (const NotificationProbability& entry : NotificationPresetsByPriority)
        if (entry.Notification && entry.Notification->ScheduleMode == mode)
            _implementation->CancelNotification(entry.Notification->UniqueID);
}

void NotificationsManager::ScheduleNotification(ALocalNotificationPreset& preset, const ScheduleSetup& setup,
                                                const std::optional<NotificationOptions>& options)
{
    if (!_implementation)
        return;
    const auto schedule = [&](auto trigger) {
        _implementation->ScheduleNotification(trigger, preset.GetLocalizedTitleString(),
                                              preset.GetLocalizedTextString(), preset.UniqueID, options,
                                              preset.NotificationProfile);
    };
    switch (setup.Type)
    {
    case ScheduleTypes::SingleAfterSeconds:
        return schedule(setup.FirstTriggerInSeconds);
    case ScheduleTypes::SingleByDateTime:
        return schedule(setup.FirstTrigger.Value);
    }
    throw ArgumentOutOfRange("Type", std::to_string(int(setup.Type)));
}

Ref<ALocalNotificationPreset> NotificationsManager::GetNotificationPresetByID(int id) const
{
    for (const NotificationProbability& entry : NotificationPresetsByPriority)
        if (entry.Notification && entry.Notification->UniqueID == id)
            return entry.Notification;
    return nullptr;
}

std::optional<std::string> NotificationsManager::CheckIdDuplicity() const
{
    const auto& entries = NotificationPresetsByPriority;
    if (entries.empty())
        return "No notification presets! (Please use NotificationPresetsByPriority, NotificationPresets is "
               "obsolete.)";
    std::string report = "ID duplication found! This will cause notification override.";
    bool hasEmpty = false, hasDuplicates = false;
    std::vector<int> reported;
    for (auto entry = entries.begin(); entry != entries.end(); ++entry)
    {
        if (!entry->Notification)
        {
            hasEmpty = true;
            report += "\nEmpty array element";
            continue;
        }
        const int id = entry->Notification->UniqueID;
        if (std::ranges::find(reported, id) != reported.end())
            continue;
        for (auto later = std::next(entry); later != entries.end(); ++later)
        {
            if (!later->Notification || later->Notification->UniqueID != id)
                continue;
            if (reported.empty() || reported.back() != id)
            {
                reported.push_back(id);
                report += fmt::format("\nduplicate ID {}: {}", id, entry->Notification->Name());
            }
            report += ", " + later->Notification->Name();
            hasDuplicates = true;
        }
    }
    if (hasDuplicates)
        return report;
    return hasEmpty ? std::optional<std::string>("Empty array element") : std::nullopt;
}

// ---- Reports from the phone ---------------------------------------------------------------------

void NotificationsManager::OnNotificationClicked(const ReceivedNotificationInfo& notification)
{
    _clickedNotification = notification;
    CheckClickedNotification();
}

void NotificationsManager::OnReceivedNotifications(const std::vector<ReceivedNotificationInfo>& notifications)
{
    _receivedNotifications = notifications;
}

void NotificationsManager::RegisterOnClickedNotificationWhenReady(
    Action<Ref<ALocalNotificationPreset>> callback)
{
    CallbackState->OnClicked = std::move(callback);
    CheckClickedNotification();
}

void NotificationsManager::UnRegisterOnClickedNotificationWhenReady()
{
    CallbackState->OnClicked = {};
}

void NotificationsManager::CheckClickedNotification()
{
    Ref<NotificationsManager> manager = AGame::Service<NotificationsManager>();
    if (!CallbackState->OnClicked || !manager || !manager->_clickedNotification)
        return;
    if (Ref<ALocalNotificationPreset> preset =
            manager->GetNotificationPresetByID(manager->_clickedNotification->UniqueID))
        std::exchange(CallbackState->OnClicked, {})(preset);
}

void NotificationsManager::OnRegistrationIdReceived(const std::string&, const std::string& registrationId)
{
    CallbackState->PushToken = registrationId;
    if (CallbackState->OnPushToken)
        CallbackState->OnPushToken(registrationId);
}

void NotificationsManager::RegisterPushNotificationsWhenReady(Action<std::string> callback)
{
    CallbackState->OnPushToken = std::move(callback);
    if (CallbackState->OnPushToken && !CallbackState->PushToken.empty())
        CallbackState->OnPushToken(CallbackState->PushToken);
}

} // namespace velk
