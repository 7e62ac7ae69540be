#include "game/meta/rewards/RewardTypes.h"

#include <algorithm>
#include <cmath>

#include <fmt/format.h>

#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/core/helpers/FormatHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/meta/rewards/MergerSimpleRewardsUtils.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

constexpr int LegendaryBoxQuality = 6;

// A remote amount may be anything, and each box is saved until there is room for it.
int CountOfBoxes(double amount)
{
    constexpr double MaxBoxes = 100;
    return int(std::clamp(amount, 0.0, MaxBoxes));
}

} // namespace

void AMergerBaseRewardTypeDefinition::Describe(TypeBuilder<AMergerBaseRewardTypeDefinition>& type)
{
    type.Base<ABaseRewardTypeDefinition>().Field("AnalyticsRewardID",
                                                 &AMergerBaseRewardTypeDefinition::_analyticsRewardId);
}

// ---- Money --------------------------------------------------------------------------------------

void ARewardTypeCurrency::Grant(double amount)
{
    Currency::Instance()->AddCurrency(CurrencyID(), amount, true);
}

void ARewardTypeCurrency::ShowClaimPopUp(double amount, RewardVisualSize visualSize)
{
    MergerGame::EventAggregator()->Trigger(EventRewardCurrencyReceived(
        CurrencyAmount{CurrencyID(), amount}, MergerSimpleRewardsUtils::ToSpriteSize(visualSize)));
}

void RewardTypeCurrency::Describe(TypeBuilder<RewardTypeCurrency>& type)
{
    type.Base<ARewardTypeCurrency>().Field("CurrencyID", &RewardTypeCurrency::_currencyId);
}

std::string RewardTypeCurrency::FormatAmountWithUnits(double amount) const
{
    return "x" + FormatHelper::FormatLargeNumber(amount);
}

void RewardTypeGameModeCurrency::Describe(TypeBuilder<RewardTypeGameModeCurrency>& type)
{
    type.Base<ARewardTypeCurrency>().Field("GameModeCurrencyID",
                                           &RewardTypeGameModeCurrency::_gameModeCurrencyId);
}

velk::CurrencyID RewardTypeGameModeCurrency::EvaluateCurrencyID() const
{
    const Ref<GameModeDefinition> mode =
        MergerSimpleRewardsUtils::GetGameModeDefinition(ForceMainGameModeOnly);
    return mode ? mode->GetGameModeCurrency(_gameModeCurrencyId) : velk::CurrencyID::Undefined;
}

velk::CurrencyID RewardTypeTimeSkip::EvaluateCurrencyID() const
{
    return GameMode::Current()->PrimaryCurrency();
}

void RewardTypeTimeSkip::Grant(double minutes)
{
    Currency::Instance()->AddCurrency(
        ABaseEarningArea::Current()->ComputeEarningsAfterTimeSkip(float(minutes)).Currency, true);
}

void RewardTypeTimeSkip::ShowClaimPopUp(double minutes, RewardVisualSize)
{
    MergerGame::EventAggregator()->Trigger(EventTimePotionClaimed(
        float(minutes), ABaseEarningArea::Current()->ComputeEarningsAfterTimeSkip(float(minutes)).Currency));
}

std::string RewardTypeTimeSkip::FormatAmountWithUnits(double minutes) const
{
    return "x" + DateTimeHelper::TimeToStringRelevantValues(minutes * 60, "");
}

// ---- Boosts -------------------------------------------------------------------------------------

void ARewardTypeBoost::Grant(double seconds)
{
    Boost().AddTimeOrStart(seconds);
}

std::string ARewardTypeBoost::FormatAmountWithUnits(double seconds) const
{
    return fmt::format("+{:.0f}s", seconds);
}

TemporaryMultiplier& RewardTypeSpeedUp::Boost() const
{
    return *ABaseEarningArea::Current()->DoubleSpeed();
}

void RewardTypeSpeedUp::Grant(double seconds)
{
    MergerSimpleRewardsUtils::GrantDoubleSpeed(seconds);
}

void RewardTypeSpeedUp::ShowClaimPopUp(double, RewardVisualSize)
{
    MergerGame::EventAggregator()->Trigger(
        EventSpeedUpNotify(ABaseEarningArea::Current()->DoubleSpeed()->IsNitroActive()));
}

TemporaryMultiplier& RewardTypeEarningsMultiplier::Boost() const
{
    return *ABaseEarningArea::Current()->EarningsMultiplier();
}

void RewardTypeEarningsMultiplier::ShowClaimPopUp(double, RewardVisualSize)
{
    MergerGame::EventAggregator()->Trigger(EventEarningMultiplierGained());
}

// ---- Boxes --------------------------------------------------------------------------------------

std::string ARewardTypeBoxes::FormatAmountWithUnits(double boxes) const
{
    return "x" + FormatHelper::FormatLargeNumber(std::trunc(boxes));
}

void RewardTypeGoldenBoxes::Grant(double boxes)
{
    SlotsSO& slots = MergerSimpleRewardsUtils::GetGameModeSaveData(ForceMainGameModeOnly).Slots();
    slots.SetNumEnqueuedGoldCrates(slots.NumEnqueuedGoldCrates() + CountOfBoxes(boxes));
}

void RewardTypeGoldenBoxes::ShowClaimPopUp(double boxes, RewardVisualSize)
{
    MergerGame::EventAggregator()->Trigger(EventGoldenBoxGained(CountOfBoxes(boxes)));
}

void RewardTypeLegendaryBoxes::Grant(double boxes)
{
    GameModeSaveData& saved = MergerSimpleRewardsUtils::GetGameModeSaveData(ForceMainGameModeOnly);
    for (int i = 0; i < CountOfBoxes(boxes); ++i)
        saved.Slots().EnqueueUnitBox(
            Make<UnitBoxSO>(saved.Economy().CurrentLastUnitLevelDiscovered, LegendaryBoxQuality));
}

void RewardTypeLegendaryBoxes::ShowClaimPopUp(double boxes, RewardVisualSize)
{
    EventUnitRewardReceived event;
    event.UnitLevel = MergerSimpleRewardsUtils::GetGameModeSaveData(ForceMainGameModeOnly)
                          .Economy()
                          .CurrentLastUnitLevelDiscovered;
    event.Count = CountOfBoxes(boxes);
    event.ForceMainGameMode = ForceMainGameModeOnly;
    MergerGame::EventAggregator()->Trigger(event);
}

} // namespace game
