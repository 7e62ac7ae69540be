#pragma once

#include "engine/core/Object.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Sprite.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

struct SoldierReportMessage
{
    static void Describe(TypeBuilder<SoldierReportMessage>& type);

    GameModeTermSelector MessageTerm;
    Ref<Sprite> AvatarOverride, MessageIconOverride; // if null, those of the report
};

// A few messages from the theme's character, shown one after another.
class SoldierReportPreset : public Asset
{
public:
    static void Describe(TypeBuilder<SoldierReportPreset>& type);

    Ref<Sprite> Avatar, MessageIcon;
    bool RichTextEnabled = false;
    engine::ScrambleMode ScrambleMode = engine::ScrambleMode::None;
    std::string ScrambleChars; // for the custom mode
    std::vector<SoldierReportMessage> Messages;
};

// When a theme's character reports: at a fixed unit level, or at the one that opens a feature.
struct SoldierReportEntry
{
    static void Describe(TypeBuilder<SoldierReportEntry>& type);

    int Level() const;

    std::string FeatureID;
    int FallbackLevel = -1; // without a feature
    Ref<SoldierReportPreset> ReportPreset;
};

} // namespace game
