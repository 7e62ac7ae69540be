#include "game/guidance/tutorials/TutorialConditions.h"

#include "framework/core/AGame.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/UnitStore.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/BoardRules.h"
#include "game/board/slots/SlotManager.h"
#include "game/guidance/tutorials/MergerSceneObjectReferences.h"
#include "game/meta/quests/Quest.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/model/tutorials/TutorialFlag.h"
#include "game/shell/mode/ShopUpgradeTimer.h"
#include "game/shell/quests/QuestsManager.h"
#include "game/skins/AGameModeSkin.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

// Reads a number from something that may be missing.
template <class Source, class Read>
bool TryRead(const Ref<Source>& source, int& value, Read read)
{
    value = source ? read(*source) : 0;
    return source;
}

} // namespace

void IsTutorialFlagCompleted::Describe(TypeBuilder<IsTutorialFlagCompleted>& type)
{
    type.Base<ABoolCondition>().Field("flag", &IsTutorialFlagCompleted::_flag);
}

bool IsTutorialFlagCompleted::GetValue() const
{
    const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>();
    return _flag && !_flag->Identifier().empty() && tutorials && tutorials->IsTutorialFlagCompleted(*_flag);
}

void RemoteConfigTutorialCondition::Describe(TypeBuilder<RemoteConfigTutorialCondition>& type)
{
    type.Base<AIntReference>().Field("key", &RemoteConfigTutorialCondition::_remoteConfigId);
}

int RemoteConfigTutorialCondition::GetValue() const
{
    return !_remoteConfigId.empty() && RemoteConfigFetcher::GetValueImmediately(_remoteConfigId).Or(false);
}

void TutorialCondition::Describe(TypeBuilder<TutorialCondition>& type)
{
    type.Implements<ICondition>()
        .Field("source", &TutorialCondition::_sourceVal)
        .Field("activationRule", &TutorialCondition::_activationRule)
        .Field("activationVal", &TutorialCondition::_activationVal);
}

bool TutorialCondition::GetPassingBool() const
{
    if (Evaluate(0) != Evaluate(1))
        return Evaluate(1);
    throw ArgumentError("condition " + (_sourceVal ? Type::Of(*_sourceVal).Name() : "NULL") +
                        " always passes, will be skipped");
}

void CanPointAt::Describe(TypeBuilder<CanPointAt>& type)
{
    type.Base<ABoolCondition>().Field("target", &CanPointAt::_target);
}

bool CanPointAt::GetValue() const
{
    return _target && _target->GetValue();
}

void IsQuestActive::Describe(TypeBuilder<IsQuestActive>& type)
{
    type.Base<ABoolCondition>().Field("quest", &IsQuestActive::_questDefinition);
}

bool IsQuestActive::GetValue() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return _questDefinition && mode && mode->QuestsManager() &&
           std::ranges::any_of(mode->QuestsManager()->ActiveQuests, [this](const Ref<Quest>& quest) {
               return quest->Definition == _questDefinition;
           });
}

// ---- Track --------------------------------------------------------------------------------------

bool HasEarningArea::GetValue() const
{
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<ABaseEarningArea> area = mode ? mode->EarningArea() : nullptr;
    return area && !dynamic_cast<DummyEarningArea*>(area.Get()) && !area->DisableTrackInteraction();
}

bool NumUnitsOnRoad::TryGetValue(int& value) const
{
    const Ref<GameMode> mode = GameMode::Current();
    return TryRead(mode ? mode->EarningArea() : nullptr, value,
                   [](const ABaseEarningArea& area) { return area.GetNumberOfUnitsOnRoad(); });
}

bool IsHighestLevelUnitEarning::GetValue() const
{
    const ABaseSlotController* slot = HighestLevelSlot::Get();
    return slot && slot->ContentAs<SlotUnitController>()->IsEarning();
}

// ---- Board --------------------------------------------------------------------------------------

bool IsMergingUnitsOnTrackAllowed::GetValue() const
{
    return BoardRules::Remote().AllowMergeUnitsOnTrack;
}

bool IsNewMaxMergeAnimationEnabled::GetValue() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return BoardRules::Remote().ShowNewMaxMergeInSlotAnimation && mode &&
           mode->GameModeSkin()->MergeNewHighestUnitAnimTemplate;
}

bool IsUseAltTutorPositionForFirstMerge::GetValue() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->SlotManager() && mode->SlotManager()->UseAltTutorPositionForFirstMerge;
}

bool NumSlotOccupiedWithUnits::TryGetValue(int& value) const
{
    const Ref<GameMode> mode = GameMode::Current();
    return TryRead(mode ? mode->SlotManager() : nullptr, value, [](const SlotManager& board) {
        return int(std::ranges::count_if(board.Slots(), [](const Ref<ABaseSlotController>& slot) {
            return slot->ContentAs<IHasUnitLevel>();
        }));
    });
}

// ---- Economy and record -------------------------------------------------------------------------

bool IsAnyShopUpgradeAffordable::GetValue() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode)
        return false;
    const Economy& economy = mode->Economy();
    const double coins = Currency::Instance()->GetCurrency(mode->PrimaryCurrency());
    return std::ranges::any_of(economy.GetDefinedShopUpgrades(),
                               [&](const Ref<ShopUpgradeDefinition>& upgrade) {
                                   return economy.GetNumAffordableUpgradeLevels(upgrade->Type, coins) > 0 &&
                                          !ShopUpgradeTimer::Of(*mode, upgrade->Type);
                               });
}

bool IsBetterUnitForSaleInShop::GetValue() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->IsInitializationComplete() || mode->UnitStore()->AreSlotsFull())
        return false;
    constexpr int MinAffordablePurchases = 5; // a single one would use up the coins
    const Economy& economy = mode->Economy();
    const double coins = Currency::Instance()->GetCurrency(mode->PrimaryCurrency());
    int best = economy.LevelOfFirstItemForDiamonds() - 1;
    while (best > 0 && economy.GetUnitCoinPrice(best).Value * MinAffordablePurchases > coins)
        --best;
    return best > economy.GetInstantBuyUnitLevel(coins);
}

bool HasUsedAutoMerge::GetValue() const
{
    return SaveData::AppData()->HasEverActivatedAutoMerge;
}

bool LastUnitLevelDiscovered::TryGetValue(int& value) const
{
    return TryRead(GameMode::Current(), value,
                   [](GameMode& mode) { return mode.Economy().LifetimeLastUnitLevelDiscovered(); });
}

void NumUnitsBoughtAtLevel::Describe(TypeBuilder<NumUnitsBoughtAtLevel>& type)
{
    type.Base<AIntCondition>().Field("unitLevel", &NumUnitsBoughtAtLevel::_unitLevel);
}

bool NumUnitsBoughtAtLevel::TryGetValue(int& value) const
{
    return TryRead(GameMode::Current(), value,
                   [this](GameMode& mode) { return mode.Economy().GetNumUnitsBought(_unitLevel); });
}

bool NumMysteryBoxesOpened::TryGetValue(int& value) const
{
    return TryRead(SaveData::AppData(), value,
                   [](const AppDataSO& record) { return record.TotalMysteryBoxAdsWatched.Get(); });
}

void NumTimesFeatureVisited::Describe(TypeBuilder<NumTimesFeatureVisited>& type)
{
    type.Base<AIntCondition>().Field("feature", &NumTimesFeatureVisited::_featureID);
}

bool NumTimesFeatureVisited::TryGetValue(int& value) const
{
    return TryRead(SaveData::AppData(), value, [this](AppDataSO& record) {
        return record.GetFeatureVisitData(_featureID).NumTimesVisited;
    });
}

} // namespace game
