#include "game/meta/events/EventSummaryModel.h"

#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void EventSummaryModel::Describe(TypeBuilder<EventSummaryModel>& type)
{
    using Self = EventSummaryModel;
    type.Property(
            "EventID",
            [](const Self& summary) {
                return summary.EventDefinition ? summary.EventDefinition->EventID() : std::string();
            },
            [](Self& summary, std::string id) {
                summary.EventDefinition = AEventManager::Instance()->GetEventByID(id);
            })
        .Field("MaxCarLevel", &Self::MaxCarLevel)
        .Field("MaxCarLevelCount", &Self::MaxCarLevelCount)
        .Field("ProfileLevel", &Self::ProfileLevel)
        .Field("TotalEarnings", &Self::TotalEarnings)
        .Field("EarningsUpgradeLvl", &Self::EarningsUpgradeLvl)
        .Field("DiscountUpgradeLvl", &Self::DiscountUpgradeLvl)
        .Field("RewardDiamonds", &Self::RewardDiamonds);
}

EventSummaryModel EventSummaryModel::Of(game::EventDefinition& event, const GameModeSaveData& saves)
{
    const EconomyStateSO& economy = saves.Economy();
    // The records keep the levels of units that an update has removed, but the player sees the last one.
    const int last = event.GameModeSkin->GetUnitSkinCount();
    const int best = std::min(economy.CurrentLastUnitLevelDiscovered.Get(), last);
    const auto holdsBest = [=](const Ref<SlotDataSO>& slot) {
        const auto* unit = dynamic_cast<const UnitSO*>(slot->Content());
        return unit && std::min(unit->Level, last) == best;
    };
    return {&event,
            best,
            int(std::ranges::count_if(saves.Slots().Slots(), holdsBest)),
            economy.PlayerLevel,
            saves.Statistics().TotalEarnings,
            economy.ShopTrackUpgradeBought,
            economy.ShopDiscountUpgradeBought,
            event.RewardDiamonds};
}

} // namespace game
