#include "game/skins/SoldierReport.h"

#include "engine/base/Unicode.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"

namespace game
{

void SoldierReportMessage::Describe(TypeBuilder<SoldierReportMessage>& type)
{
    type.Field("text", &SoldierReportMessage::MessageTerm, Field::Main)
        .Field("avatar", &SoldierReportMessage::AvatarOverride)
        .Field("icon", &SoldierReportMessage::MessageIconOverride);
}

void SoldierReportPreset::Describe(TypeBuilder<SoldierReportPreset>& type)
{
    using Self = SoldierReportPreset;
    type.Base<Asset>()
        .Field("avatar", &Self::Avatar)
        .Field("icon", &Self::MessageIcon)
        .Field("richText", &Self::RichTextEnabled)
        .Field("scramble", &Self::ScrambleMode)
        .Field("scrambleChars", &Self::ScrambleChars)
        .Field("messages", &Self::Messages);
}

void SoldierReportEntry::Describe(TypeBuilder<SoldierReportEntry>& type)
{
    type.Field("feature", &SoldierReportEntry::FeatureID)
        .Field("level", &SoldierReportEntry::FallbackLevel)
        .Field("report", &SoldierReportEntry::ReportPreset);
}

int SoldierReportEntry::Level() const
{
    return unicode::Trim(FeatureID).empty() ? FallbackLevel
                                            : FeatureUnlockLevels::Instance()->GetUnlockLevel(FeatureID);
}

} // namespace game
