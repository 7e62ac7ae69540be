#pragma once

#include <map>
#include <optional>

#include "engine/core/Object.h"
#include "engine/core/SceneObject.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/Framework.h"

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

// Remote value "backgrounds_config_v2".
struct MultiTemplatesGlobalConfig
{
    static void Describe(TypeBuilder<MultiTemplatesGlobalConfig>& type);
    std::map<std::string, std::vector<MultiTemplateLevelEntry>> Presets; // by the prefix of the mode's skin
};

struct MultiTemplateLevelPreset
{
    static void Describe(TypeBuilder<MultiTemplateLevelPreset>& type);
    SceneObject* TemplateOf(MultiTemplateType type) const;

    std::string ID;
    Ref<SceneObject> BackgroundTemplate, SlotTemplate, SlotArrivalTemplate, SlotPlaceholderTemplate;
};

// For a theme whose world changes as the player progresses: ranges of unit levels and the look of each. The
// remote value "backgrounds_config_v2" may move the ranges.
class MultiTemplatesDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<MultiTemplatesDefinition>& type);

    // The current mode's, or the main mode's before there is one; may be null.
    static MultiTemplatesDefinition* Current();

    // The template for the range that contains the level, or the first look's if that one lacks it.
    SceneObject* GetTemplateByUnitLevel(MultiTemplateType type, int level);
    int GetPresetIndexByUnitLevel(int level);

    Ref<WindowDefinition> WorldMapWindowDefinition; // may be null

private:
    using Entries = std::vector<MultiTemplateLevelEntry>;

    const Entries& GetConfig();
    bool IsValid(const Entries& entries) const;
    const MultiTemplateLevelPreset* PresetOf(int level);

    std::vector<MultiTemplateLevelPreset> _availablePresets;
    Entries _defaultConfig; // in order of level
    std::optional<Entries> _remoteConfig;
};

// A template with this component changes its look as the player progresses.
class IMultiTemplateSwitcher
{
public:
    virtual ~IMultiTemplateSwitcher() = default;
    virtual SceneObject* GetTemplateByUnitLevel(int level) const = 0;
};

} // namespace game
