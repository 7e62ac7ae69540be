#include "game/skins/MultiTemplates.h"

#include "engine/base/Unicode.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr double QuietWithNewWorld = 30; // seconds without interstitials

struct MultiTemplatesGlobalConfig
{
    static void Describe(TypeBuilder<MultiTemplatesGlobalConfig>& type)
    {
        type.Field("presets", &MultiTemplatesGlobalConfig::Presets);
    }
    std::map<std::string, std::vector<MultiTemplateLevelEntry>> Presets; // by the prefix of the mode's skin
};

// The current mode's, or the main mode's before there is one.
MultiTemplatesDefinition* CurrentDefinition()
{
    Ref<GameMode> mode = GameMode::Current();
    Ref<AGameModeSkin> skin = mode ? mode->GameModeSkin() : GameMode::Main()->GameModeSkin();
    return skin ? skin->MultiTemplates.Get() : nullptr;
}

} // namespace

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
    _remoteConfig.emplace(); // asked once
    MultiTemplatesGlobalConfig remote;
    Ref<GameMode> mode = GameMode::Current();
    if (mode && RemoteConfigFetcher::GetValueImmediately("backgrounds_config_v2").TryGetTypedValue(remote))
        if (Entries& entries = remote.Presets[mode->GameModeSkin()->EventGameModePrefix]; IsValid(entries))
            _remoteConfig = entries;
    return GetConfig();
}

bool MultiTemplatesDefinition::IsValid(const Entries& entries) const
{
    return std::ranges::all_of(entries,
                               [this](const MultiTemplateLevelEntry& entry)
                               {
                                   return std::ranges::find(_availablePresets, entry.PresetID,
                                                            &MultiTemplateLevelPreset::ID) !=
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
    SceneObject* own = preset->TemplateOf(type);
    return own ? own : _availablePresets.front().TemplateOf(type);
}

// ---- In the scene ---------------------------------------------------------------------------------

void MultiTemplateSwitcher::Describe(TypeBuilder<MultiTemplateSwitcher>& type)
{
    type.Base<Component>()
        .Field("switcher", &MultiTemplateSwitcher::_templateSwitcher)
        .Field("kind", &MultiTemplateSwitcher::_type);
}

SceneObject* MultiTemplateSwitcher::GetTemplateByUnitLevel(int level) const
{
    MultiTemplatesDefinition* definition = CurrentDefinition();
    return definition ? definition->GetTemplateByUnitLevel(_type, level) : nullptr;
}

void MultiTemplateSwitcher::OnEnable()
{
    Component::OnEnable();
    Listen(MergerGame::Events<EventSwitchBackground>(), &MultiTemplateSwitcher::Reselect);
    Listen(GameMode::OnGameModeChanged(), &MultiTemplateSwitcher::Reselect);
    Reselect();
}

void MultiTemplateSwitcher::Reselect()
{
    Ref<GameMode> mode = GameMode::Current();
    SceneObject* original =
        GetTemplateByUnitLevel(mode ? mode->Economy().LifetimeLastUnitLevelDiscovered() : 1);
    if (original == _templateSwitcher->CurrentTemplate())
        return;
    _templateSwitcher->SetCurrentInstance(original);
    SignalTemplateSwitched.Dispatch();
}

void WorldMapTrigger::OnEnable()
{
    Component::OnEnable();
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &WorldMapTrigger::OnNewUnitLevel);
    Listen(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &WorldMapTrigger::OnNewUnitWindowClosed);
}

void WorldMapTrigger::OnDisable()
{
    _journey.reset();
    Component::OnDisable();
}

void WorldMapTrigger::OnNewUnitLevel()
{
    MultiTemplatesDefinition* definition = CurrentDefinition();
    if (!definition)
        return;
    const int level = GameMode::Current()->Economy().LifetimeLastUnitLevelDiscovered();
    const int from = definition->GetPresetIndexByUnitLevel(level - 1);
    const int to = definition->GetPresetIndexByUnitLevel(level);
    if (from == to)
        return;
    if (auto interstitials = AGame::Service<InterstitialDisplayManager>())
        interstitials->Cooldown.SetUnlessAlreadyLonger(QuietWithNewWorld);
    if (Ref<WindowDefinition> map; GameMode::Current()->GameModeSkin()->TryGetWorldMapWindow(map))
        _journey = WorldMapWindowContext{from, to};
    else
        MergerGame::EventAggregator()->Trigger(EventSwitchBackground(to));
}

void WorldMapTrigger::OnNewUnitWindowClosed()
{
    if (!_journey)
        return;
    const WorldMapWindowContext journey = *std::exchange(_journey, {});
    const auto switchScenery = [journey]
    {
        MergerGame::EventAggregator()->Trigger(EventSwitchBackground(journey.TargetBackgroundIndex));
    };
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::WorldMap, journey, {}, switchScenery))
        switchScenery();
}

} // namespace game
