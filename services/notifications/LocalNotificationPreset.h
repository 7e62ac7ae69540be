#pragma once

#include <map>
#include <optional>

#include "framework/data/conditions/Condition.h"
#include "framework/data/values/SerializableTime.h"
#include "framework/view/localization/LocalizableString.h"

namespace velk
{

enum class ScheduleModes
{
    DoNotSchedule = 0,
    OnGameStart = 1,
    OnSwitchToBackground = 2 // and cancelled when the player returns
};

enum class ScheduleTypes
{
    SingleAfterSeconds = 0,
    SingleByDateTime = 1
};

// When a notification appears.
struct ScheduleSetup
{
    static void Describe(TypeBuilder<ScheduleSetup>& type);

    ScheduleSetup() = default;
    ScheduleSetup(int seconds) : FirstTriggerInSeconds(seconds) {}
    ScheduleSetup(double seconds) : FirstTriggerInSeconds(int(seconds)) {}
    ScheduleSetup(DateTime time) : Type(ScheduleTypes::SingleByDateTime), FirstTrigger(time) {}

    ScheduleTypes Type = ScheduleTypes::SingleAfterSeconds;
    int FirstTriggerInSeconds = 0; // from the moment of scheduling
    UDateTime FirstTrigger;
};

using NotificationOptions = std::map<std::string, std::string>;

// A message that the phone shows while the game is closed. Each time the game goes to the background, it is
// asked whether and when it wants to appear.
class ALocalNotificationPreset : public Asset
{
public:
    static void Describe(TypeBuilder<ALocalNotificationPreset>& type);

    int UniqueID = 0; // a later notification of the same id replaces the earlier one
    ScheduleModes ScheduleMode = ScheduleModes::OnSwitchToBackground;
    std::string NotificationProfile; // its channel; if empty, the default one
    std::string TrackingID;          // for analytics; if empty, clicks aren't reported

    // Returns empty if it shouldn't appear now.
    virtual std::optional<ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>& options);
    // False if what it says will no longer be true when it appears.
    virtual bool IsTrueAfter(int /*seconds*/) const { return true; }
    virtual std::string GetLocalizedTitleString() = 0;
    virtual std::string GetLocalizedTextString() = 0;

    bool IsConditionSatisfied() const { return !_requiredCondition || _requiredCondition->Evaluate(); }

private:
    Ref<ICondition> _requiredCondition;
};

// With plain texts.
class LocalNotificationPreset : public ALocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<LocalNotificationPreset>& type);

    LocalizableString TitleTerm, TextTerm;

    std::string GetLocalizedTitleString() override { return TitleTerm.GetTranslation(); }
    std::string GetLocalizedTextString() override { return TextTerm.GetTranslation(); }
};

// Always the same delay.
class LocalAutoNotificationPreset : public LocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<LocalAutoNotificationPreset>& type);

    velk::ScheduleSetup ScheduleSetup = 60;

    std::optional<velk::ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>&) override
    {
        return ScheduleSetup;
    }
};

} // namespace velk
