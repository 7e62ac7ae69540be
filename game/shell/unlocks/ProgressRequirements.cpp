#include "game/shell/unlocks/ProgressRequirements.h"

#include "game/shell/mode/GameModeSaveData.h"

namespace game
{
namespace
{

template <class Read>
auto FromMain(Read read) -> std::remove_cvref_t<decltype(read(GameModeSaveData::Main()))>
{
    GameModeSaveData& main = GameModeSaveData::Main();
    if (!main.IsLoaded())
        return {};
    return read(main);
}

} // namespace

void MaxEarningsPerSecondReachedRequirement::Describe(
    TypeBuilder<MaxEarningsPerSecondReachedRequirement>& type)
{
    type.Base<ADoubleRequirement>().JsonName("MaxEarningsPerSecReq");
}

double MaxEarningsPerSecondReachedRequirement::SourceValue() const
{
    return FromMain([](GameModeSaveData& main) -> double { return main.Statistics().MaxEarningsPerSec; });
}

void MergeCountRequirement::Describe(TypeBuilder<MergeCountRequirement>& type)
{
    type.Base<AIntRequirement>().JsonName("MergeCountReq");
}

int MergeCountRequirement::SourceValue() const
{
    return FromMain([](GameModeSaveData& main) -> int { return main.Statistics().TotalMergedUnits; });
}

void ProfileLevelRequirement::Describe(TypeBuilder<ProfileLevelRequirement>& type)
{
    type.Base<AIntRequirement>().JsonName("ProfileLvlReq");
}

int ProfileLevelRequirement::SourceValue() const
{
    return FromMain([](GameModeSaveData& main) -> int { return main.Economy().PlayerLevel; });
}

void TotalCoinsEarnedRequirement::Describe(TypeBuilder<TotalCoinsEarnedRequirement>& type)
{
    type.Base<ADoubleRequirement>().JsonName("TotalEarningsReq");
}

double TotalCoinsEarnedRequirement::SourceValue() const
{
    return FromMain([](GameModeSaveData& main) -> double { return main.Statistics().TotalEarnings; });
}

void TotalCoinsSpentRequirement::Describe(TypeBuilder<TotalCoinsSpentRequirement>& type)
{
    type.Base<ADoubleRequirement>().JsonName("TotalSpendingsReq");
}

double TotalCoinsSpentRequirement::SourceValue() const
{
    return FromMain([](GameModeSaveData& main) -> double { return main.Statistics().TotalSpendings; });
}

void UnitsBoughtRequirement::Describe(TypeBuilder<UnitsBoughtRequirement>& type)
{
    type.Base<AIntRequirement>()
        .JsonName("UnitsBoughtReq")
        .Field("UnitLevel", &UnitsBoughtRequirement::UnitLevel);
}

int UnitsBoughtRequirement::SourceValue() const
{
    return FromMain([this](GameModeSaveData& main) -> int {
        if (UnitLevel <= 0)
            return main.Statistics().TotalUnitsBought;
        return main.Economy().GetNumUnitsBought(UnitLevel);
    });
}

void UpgradeLevelRequirement::Describe(TypeBuilder<UpgradeLevelRequirement>& type)
{
    type.Base<AIntRequirement>()
        .JsonName("UpgradeLvlReq")
        .Field("UpgradeType", &UpgradeLevelRequirement::UpgradeType);
}

int UpgradeLevelRequirement::SourceValue() const
{
    return FromMain(
        [this](GameModeSaveData& main) -> int { return main.Economy().GetUpgradeLevelByType(UpgradeType); });
}

} // namespace game
