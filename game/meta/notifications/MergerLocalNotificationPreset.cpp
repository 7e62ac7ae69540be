#include "game/meta/notifications/MergerLocalNotificationPreset.h"

#include "engine/ui/Localize.h"
#include "game/model/economy/Economy.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

void ALocalizeParameterReplacer::Describe(TypeBuilder<ALocalizeParameterReplacer>& type)
{
    type.Base<Asset>().Field("parameter", &ALocalizeParameterReplacer::_parameterId);
}

std::string ALocalizeParameterReplacer::Apply(std::string text) const
{
    return Localization::Substitute(
        std::move(text),
        [this](const std::string& name) {
            return name == _parameterId ? TryGetParameterValue() : std::optional<std::string>();
        },
        false);
}

std::optional<std::string> LocalizationParamNextUnitName::TryGetParameterValue() const
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->IsInitializationComplete())
        return {};
    const int next = mode->Economy().CurrentLastUnitLevelDiscovered() + 1;
    const auto* unit =
        mode->GameModeSkin()->GetUnitSkinByLevel(std::min(next, mode->GameModeSkin()->GetUnitSkinCount()));
    return unit ? std::optional(Localization::Translate(unit->DisplayName)) : std::nullopt;
}

std::string WithNameOfEvent(const std::string& text)
{
    const Ref<GameMode> mode = GameMode::Current();
    return !mode || mode->IsMainGameMode()
               ? text
               : mode->GameModeSkin()->EventButtonSkin.NameTerm.GetTranslation() + ": " + text;
}

bool WillModeLast(int seconds)
{
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<AEventManager> events = AEventManager::Instance();
    if (!mode || !events)
        return true;
    const Ref<EventDefinition> event = events->CurrentEvent();
    const bool isInEvent = event && event->GameModeDefinition == mode->Definition();
    return !events->IsFinishing(*mode->Definition()) &&
           (!isInEvent || events->GetSecondsRemaining() > seconds);
}

void MergerLocalNotificationPreset::Describe(TypeBuilder<MergerLocalNotificationPreset>& type)
{
    using Self = MergerLocalNotificationPreset;
    type.Base<ALocalNotificationPreset>()
        .Field("title", &Self::TitleTerm)
        .Field("text", &Self::TextTerm)
        .Field("parameters", &Self::_parameters)
        .Field("isAboutCurrentMode", &Self::_isAboutCurrentMode);
}

std::string MergerLocalNotificationPreset::GetLocalizedTextString()
{
    const std::string text = WithParameters(TextTerm.GetTranslation());
    return _isAboutCurrentMode ? WithNameOfEvent(text) : text;
}

std::string MergerLocalNotificationPreset::WithParameters(std::string text) const
{
    for (const Ref<ALocalizeParameterReplacer>& parameter : _parameters)
        if (parameter)
            text = parameter->Apply(std::move(text));
    return text;
}

void MergerAutoNotificationPreset::Describe(TypeBuilder<MergerAutoNotificationPreset>& type)
{
    type.Base<MergerLocalNotificationPreset>().Field("schedule",
                                                     &MergerAutoNotificationPreset::ScheduleSetup);
}

} // namespace game
