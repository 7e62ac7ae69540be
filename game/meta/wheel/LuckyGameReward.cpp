#include "game/meta/wheel/LuckyGameReward.h"

#include "engine/core/Scene.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/currency/Currency.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/meta/rewards/MergerSimpleRewardsUtils.h"
#include "game/model/events/SpeedEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void ALuckyGameRewardDefinition::Describe(TypeBuilder<ALuckyGameRewardDefinition>& type)
{
    using Self = ALuckyGameRewardDefinition;
    type.Base<Asset>()
        .Field("weight", &Self::ProbabilityWeight)
        .Field("isJackpot", &Self::IsJackpot)
        .Field("display", &Self::DisplayTemplate)
        .Field("amount", &Self::Amount);
}

LuckyRewardDisplayController& ALuckyGameRewardDefinition::Instantiate() const
{
    auto& display = *engine::Instantiate(*DisplayTemplate).Get<LuckyRewardDisplayController>();
    InitializeRewardDisplay(display);
    return display;
}

void LuckyGameReward::Reparent(SceneObject& parent)
{
    SceneObject& display = RewardDisplay->Owner();
    display.SetParent(&parent, false);
    display.SetLocalPosition({});
    display.SetLocalScale(glm::vec3(1));
}

// ---- The kinds ----------------------------------------------------------------------------------------

void LuckyRewardDefinitionDiamonds::ApplyReward() const
{
    Currency::Instance()->AddCurrency(CurrencyID::Diamonds, Amount, true);
}

void LuckyRewardDefinitionDiamonds::InitializeRewardDisplay(LuckyRewardDisplayController& display) const
{
    display.SetText("x" + std::to_string(Amount));
}

void LuckyRewardDefinitionEarningsMultiplier::ApplyReward() const
{
    ABaseEarningArea::Current()->ActivateEarningsMultiplier(Amount);
}

void LuckyRewardDefinitionEarningsMultiplier::InitializeRewardDisplay(
    LuckyRewardDisplayController& display) const
{
    display.SetText("+" + std::to_string(Amount) + "s");
}

void LuckyRewardDefinitionGoldenBox::ApplyReward() const
{
    GameMode::Current()->UnitBoxManager()->RequestGoldenBoxDelivery(Amount, true);
}

void LuckyRewardDefinitionGoldenBox::InitializeRewardDisplay(LuckyRewardDisplayController& display) const
{
    display.SetText("x" + std::to_string(Amount));
}

void LuckyRewardDefinitionSpeedUp::ApplyReward() const
{
    MergerSimpleRewardsUtils::GrantDoubleSpeed(Amount);
    MergerGame::EventAggregator()->Trigger(
        EventSpeedUpNotify(ABaseEarningArea::Current()->DoubleSpeed()->IsNitroActive()));
}

void LuckyRewardDefinitionSpeedUp::InitializeRewardDisplay(LuckyRewardDisplayController& display) const
{
    display.SetText("+" + std::to_string(Amount) + "s");
}

void LuckyRewardDefinitionTimePotion::ApplyReward() const
{
    ABaseEarningArea::Current()->ComputeEarningsAfterTimeSkip(float(Amount)).Apply();
}

void LuckyRewardDefinitionTimePotion::InitializeRewardDisplay(LuckyRewardDisplayController& display) const
{
    constexpr double SecondsPerMinute = 60;
    display.SetText(DateTimeHelper::TimeToStringRelevantValues(Amount * SecondsPerMinute, ""));
}

void LuckyRewardDefinitionTownTools::ApplyReward() const
{
    Currency::Instance()->AddCurrency(CurrencyID::TownTools, Amount, true);
}

void LuckyRewardDefinitionTownTools::InitializeRewardDisplay(LuckyRewardDisplayController& display) const
{
    display.SetText("x" + std::to_string(Amount));
}

} // namespace game
