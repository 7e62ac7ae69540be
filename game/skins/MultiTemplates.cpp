#include "game/skins/MultiTemplates.h"

#include "engine/base/Unicode.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void MultiTemplatesGlobalConfig::Describe(TypeBuilder<MultiTemplatesGlobalConfig>& type)
{
    type.Field("presets", &MultiTemplatesGlobalConfig::Presets);
}

void MultiTemplateLevelEntry::Describe(TypeBuilder<MultiTemplateLevelEntry>& type)
{
    type.Field("lvl", &MultiTemplateLevelEntry::MinLevel).Field("id", &MultiTemplateLevelEntry::PresetID);
}

void MultiTemplateLevelPreset::Describe(TypeBuilder<MultiTemplateLevelPreset>& type)
{
    using Self = MultiTemplateLevelPreset;
    type.Field("id", &Self::ID)
        .Field("background", &Self::BackgroundTemplate)
        .Field("slot", &Self::SlotTemplate)
        .Field("slotArrival", &Self::SlotArrivalTemplate)
        .Field("slotPlaceholder", &Self::SlotPlaceholderTemplate);
}

SceneObject* MultiTemplateLevelPreset::TemplateOf(MultiTemplateType type) const
{
    switch (type)
    {
    case MultiTemplateType::Background:
        return BackgroundTemplate;
    case MultiTemplateType::Slot:
        return SlotTemplate;
    case MultiTemplateType::SlotArrival:
        return SlotArrivalTemplate;
    case MultiTemplateType::SlotPlaceholder:
        return SlotPlaceholderTemplate;
    case MultiTemplateType::Undefined:
        break;
    }
    return nullptr;
}

MultiTemplatesDefinition* MultiTemplatesDefinition::Current()
{
    const Ref<AGameModeSkin> theme = AGameModeSkin::Current();
    const Ref<AGameModeSkin> skin = theme ? theme : AGameModeSkin::OfMainMode();
    return skin ? skin->MultiTemplates.Get() : nullptr;
}

// ---- Ranges ---------------------------------------------------------------------------------------

void MultiTemplatesDefinition::Describe(TypeBuilder<MultiTemplatesDefinition>& type)
{
    type.Base<Asset>()
        .Field("presets", &MultiTemplatesDefinition::_availablePresets)
        .Field("levels", &MultiTemplatesDefinition::_defaultConfig)
        .Field("worldMap", &MultiTemplatesDefinition::WorldMapWindowDefinition);
}

const MultiTemplatesDefinition::Entries& MultiTemplatesDefinition::GetConfig()
{
    if (_remoteConfig)
        return _remoteConfig->empty() ? _defaultConfig : *_remoteConfig;
    if (RemoteConfigFetcher::CurrentState() < FetchState::Successful)
        return _defaultConfig;
    _remoteConfig.emplace(); // requested only once
    MultiTemplatesGlobalConfig remote;
    const Ref<AGameModeSkin> theme = AGameModeSkin::Current();
    if (theme && RemoteConfigFetcher::GetValueImmediately("backgrounds_config_v2").TryGetTypedValue(remote))
    {
        if (Entries& entries = remote.Presets[theme->EventGameModePrefix]; IsValid(entries))
            _remoteConfig = entries;
        else
            LogRejectedValue("backgrounds_config_v2", "names a look that doesn't exist");
    }
    return GetConfig();
}

bool MultiTemplatesDefinition::IsValid(const Entries& entries) const
{
    return std::ranges::all_of(entries, [this](const MultiTemplateLevelEntry& entry) {
        return std::ranges::find(_availablePresets, entry.PresetID, &MultiTemplateLevelPreset::ID) !=
               _availablePresets.end();
    });
}

int MultiTemplatesDefinition::GetPresetIndexByUnitLevel(int level)
{
    const Entries& entries = GetConfig();
    int last = 0;
    for (int i = 0; i < int(entries.size()); ++i)
        if (entries[size_t(i)].MinLevel <= level)
            last = i;
    return last;
}

const MultiTemplateLevelPreset* MultiTemplatesDefinition::PresetOf(int level)
{
    if (_availablePresets.empty())
        return nullptr;
    const auto index = size_t(GetPresetIndexByUnitLevel(level));
    const Entries& entries = GetConfig();
    if (index < entries.size() && entries[index].MinLevel <= level)
        for (const MultiTemplateLevelPreset& preset : _availablePresets)
            if (unicode::ToLower(preset.ID) == unicode::ToLower(entries[index].PresetID))
                return &preset;
    return &_availablePresets[index % _availablePresets.size()];
}

SceneObject* MultiTemplatesDefinition::GetTemplateByUnitLevel(MultiTemplateType type, int level)
{
    const MultiTemplateLevelPreset* preset = PresetOf(level);
    if (!preset)
        return nullptr;
    SceneObject* original = preset->TemplateOf(type);
    return original ? original : _availablePresets.front().TemplateOf(type);
}

} // namespace game
