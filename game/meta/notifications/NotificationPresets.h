#pragma once

#include "game/meta/notifications/MergerLocalNotificationPreset.h"

// Each preset decides when its reminder is worth sending: when something that the player can collect or use
// becomes ready while the game is closed. It looks at the game at the moment it goes to the background.
namespace game
{

// What was earned overnight, as long as there is no limit on paid absences.
class LegacyOfflineEarningsNotificationPreset : public ALocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<LegacyOfflineEarningsNotificationPreset>& type);

    GameModeTermSelector TitleTerm, YouEarnedTerm;
    int NotificationDelayInSeconds = 28800;

    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
    std::string GetLocalizedTitleString() override { return TitleTerm.GetTranslation(); }
    std::string GetLocalizedTextString() override; // with the amount
    bool IsTrueAfter(int seconds) const override { return WillModeLast(seconds); }
};

// The longest absence that is paid has passed.
class OfflineEarningsLimitNotificationPreset : public MergerLocalNotificationPreset
{
public:
    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

// The wheel has another spin.
class LuckyWheelNotificationPreset : public MergerLocalNotificationPreset
{
public:
    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

// A timer of the game has ended.
class TimerExpireNotification : public MergerLocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<TimerExpireNotification>& type);

    std::string TimerID;

    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

// The shop has free diamonds again.
class FreeGemsNotificationPreset : public MergerLocalNotificationPreset
{
public:
    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

// Another special offer may come.
class SpecialOfferAvailableNotificationPreset : public MergerLocalNotificationPreset
{
public:
    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

// A new quest has come, and there is room for it.
class QuestReceivedNotificationPreset : public MergerLocalNotificationPreset
{
public:
    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

// A live event begins.
class EventStartNotificationPreset : public ALocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<EventStartNotificationPreset>& type);

    GameModeTermSelector TitleTerm, EventHasStartedTerm;

    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
    std::string GetLocalizedTitleString() override { return TitleTerm.GetTranslation(); }
    std::string GetLocalizedTextString() override { return EventHasStartedTerm.GetTranslation(); }
};

// The event that the player has taken part in is over.
class EventEndNotificationPreset : public ALocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<EventEndNotificationPreset>& type);

    GameModeTermSelector TitleTerm, EventHasEndedTerm;

    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
    std::string GetLocalizedTitleString() override { return TitleTerm.GetTranslation(); }
    std::string GetLocalizedTextString() override { return EventHasEndedTerm.GetTranslation(); }
};

// The track has room for another car.
class TrackNotFullNotificationPreset : public MergerLocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<TrackNotFullNotificationPreset>& type);

    int NotificationDelayInSeconds = 30;
    bool OverrideFirstTriggerFromRemoteConfig = false;
    std::string FirstTriggerRemoteConfigID;

    std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options) override;
};

} // namespace game
