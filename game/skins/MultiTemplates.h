#pragma once

#include <map>
#include <optional>

#include "engine/core/Object.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/windows/WorldMapWindowContext.h"
#include "game/shell/mode/TemplateSwitcher.h"

namespace game
{

enum class MultiTemplateType
{
    Undefined = 0,
    Background = 1,
    Slot = 2,
    SlotArrival = 3,
    SlotPlaceholder = 4
};

// From this unit level on, the looks with this name are used.
struct MultiTemplateLevelEntry
{
    static void Describe(TypeBuilder<MultiTemplateLevelEntry>& type);
    int MinLevel = 1;
    std::string PresetID;
};

struct MultiTemplateLevelPreset
{
    static void Describe(TypeBuilder<MultiTemplateLevelPreset>& type);
    SceneObject* TemplateOf(MultiTemplateType type) const;

    std::string ID;
    Ref<SceneObject> BackgroundTemplate, SlotTemplate, SlotArrivalTemplate, SlotPlaceholderTemplate;
};

// A theme whose scenery changes as the player gets on: ranges of unit levels and the look of each. The remote
// value "backgrounds_config_v2" may move the ranges.
class MultiTemplatesDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<MultiTemplatesDefinition>& type);

    // The one for the range that the level lies in; what that look lacks comes from the first one.
    SceneObject* GetTemplateByUnitLevel(MultiTemplateType type, int level);
    int GetPresetIndexByUnitLevel(int level);

    Ref<WindowDefinition> WorldMapWindowDefinition; // may be none

private:
    using Entries = std::vector<MultiTemplateLevelEntry>;

    const Entries& GetConfig();
    bool IsValid(const Entries& entries) const;
    const MultiTemplateLevelPreset* PresetOf(int level);

    std::vector<MultiTemplateLevelPreset> _availablePresets;
    Entries _defaultConfig; // by rising level
    std::optional<Entries> _remoteConfig;
};

// Shows what its theme has for the highest unit level that was ever reached.
class MultiTemplateSwitcher : public Component
{
public:
    static void Describe(TypeBuilder<MultiTemplateSwitcher>& type);

    Signal<> SignalTemplateSwitched;
    SceneObject* CurrentInstance() const { return _templateSwitcher->CurrentInstance(); }
    SceneObject* GetTemplateByUnitLevel(int level) const;

    void OnEnable() override;

private:
    void Reselect();

    Ref<TemplateSwitcher> _templateSwitcher;
    MultiTemplateType _type = MultiTemplateType::Undefined;
};

// Lets the scenery change when a new unit begins another range: behind the world map, if the theme has one.
class WorldMapTrigger : public Component
{
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void OnNewUnitLevel();
    void OnNewUnitWindowClosed();

    std::optional<WorldMapWindowContext> _journey; // waits until the new unit has been admired
};

} // namespace game
