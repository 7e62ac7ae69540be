#pragma once

#include "game/Framework.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "services/notifications/LocalNotificationPreset.h"

namespace game
{

// Knows what stands in a text for "{[its id]}".
class ALocalizeParameterReplacer : public Asset
{
public:
    static void Describe(TypeBuilder<ALocalizeParameterReplacer>& type);

    virtual std::optional<std::string> TryGetParameterValue() const = 0; // none: the text stays
    std::string Apply(std::string text) const;

private:
    std::string _parameterId;
};

// What the unit after the best one is called.
class LocalizationParamNextUnitName : public ALocalizeParameterReplacer
{
public:
    std::optional<std::string> TryGetParameterValue() const override;
};

// A tap on a notification leads home. So a text about the event that is played begins with its name, as in
// "Street food: ...".
std::string WithNameOfEvent(const std::string& text);

// Speaks in the words of the theme that is played.
class MergerLocalNotificationPreset : public ALocalNotificationPreset
{
public:
    static void Describe(TypeBuilder<MergerLocalNotificationPreset>& type);

    GameModeTermSelector TitleTerm, TextTerm;

    std::string GetLocalizedTitleString() override { return WithParameters(TitleTerm.GetTranslation()); }
    std::string GetLocalizedTextString() override;

private:
    std::string WithParameters(std::string text) const;

    std::vector<Ref<ALocalizeParameterReplacer>> _parameters;
    bool _isAboutCurrentMode = false; // then it names the event
};

// Always the same delay.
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
