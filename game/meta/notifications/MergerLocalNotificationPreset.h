#pragma once

#include "game/Framework.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "services/notifications/LocalNotificationPreset.h"

namespace game
{

// Provides the value that replaces "{[its id]}" in a text.
class ALocalizeParameterReplacer : public Asset
{
public:
    static void Describe(TypeBuilder<ALocalizeParameterReplacer>& type);

    virtual std::optional<std::string> TryGetParameterValue() const = 0; // empty: the text stays as it is
    std::string Apply(std::string text) const;

private:
    std::string _parameterId;
};

// The name of the unit after the best one.
class LocalizationParamNextUnitName : public ALocalizeParameterReplacer
{
public:
    std::optional<std::string> TryGetParameterValue() const override;
};

// A tap on a notification leads to the main game. So a text about the current event begins with the event's
// name, as in "Street food: ...".
std::string WithNameOfEvent(const std::string& text);

// False if the current mode is an event that will be over by then.
bool WillModeLast(int seconds);

// Uses the wording of the current theme.
class MergerLocalNotificationPreset : public ALocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<MergerLocalNotificationPreset>& type);

    GameModeTermSelector TitleTerm, TextTerm;

    std::string GetLocalizedTitleString() override { return WithParameters(TitleTerm.GetTranslation()); }
    std::string GetLocalizedTextString() override;
    bool IsTrueAfter(int seconds) const override { return !_isAboutCurrentMode || WillModeLast(seconds); }

private:
    std::string WithParameters(std::string text) const;

    std::vector<Ref<ALocalizeParameterReplacer>> _parameters;
    bool _isAboutCurrentMode = false; // then it names the event, and doesn't appear after its end
};

// Always uses the same delay.
class MergerAutoNotificationPreset : public MergerLocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<MergerAutoNotificationPreset>& type);

    velk::ScheduleSetup ScheduleSetup = 60;
    std::optional<velk::ScheduleSetup> OnRescheduleRequest(std::optional<NotificationOptions>&) override
    {
        return ScheduleSetup;
    }
};

} // namespace game
