#include "services/notifications/LocalNotificationPreset.h"

namespace velk
{

void ScheduleSetup::Describe(TypeBuilder<ScheduleSetup>& type)
{
    type.Field("type", &ScheduleSetup::Type)
        .Field("seconds", &ScheduleSetup::FirstTriggerInSeconds, Field::Main)
        .Field("time", &ScheduleSetup::FirstTrigger);
}

void ALocalNotificationPreset::Describe(TypeBuilder<ALocalNotificationPreset>& type)
{
    using Self = ALocalNotificationPreset;
    type.Base<Asset>()
        .Field("uniqueId", &Self::UniqueID)
        .Field("scheduleMode", &Self::ScheduleMode)
        .Field("channel", &Self::NotificationProfile)
        .Field("trackingId", &Self::TrackingID)
        .Field("condition", &Self::_requiredCondition);
}

std::optional<ScheduleSetup>
ALocalNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>& options)
{
    options.reset();
    return {};
}

void LocalNotificationPreset::Describe(TypeBuilder<LocalNotificationPreset>& type)
{
    type.Base<ALocalNotificationPreset>()
        .Field("title", &LocalNotificationPreset::TitleTerm)
        .Field("text", &LocalNotificationPreset::TextTerm);
}

void LocalAutoNotificationPreset::Describe(TypeBuilder<LocalAutoNotificationPreset>& type)
{
    type.Base<LocalNotificationPreset>().Field("schedule", &LocalAutoNotificationPreset::ScheduleSetup);
}

} // namespace velk
