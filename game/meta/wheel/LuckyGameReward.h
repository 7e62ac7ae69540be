#pragma once

#include "game/meta/wheel/LuckyRewardDisplayController.h"

// Prizes of lucky games that have their own display. The wheel's prizes are entries of a
// `WeightedRewardPool`.
namespace game
{

// An amount of diamonds, boxes, seconds or minutes, depending on the class.
class ALuckyGameRewardDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<ALuckyGameRewardDefinition>& type);
    explicit ALuckyGameRewardDefinition(int amount) : Amount(amount) {}

    float ProbabilityWeight = 1;
    bool IsJackpot = false;
    Ref<SceneObject> DisplayTemplate;
    int Amount;

    virtual void ApplyReward() const = 0;
    virtual void InitializeRewardDisplay(LuckyRewardDisplayController& display) const = 0;
    LuckyRewardDisplayController& Instantiate() const;
};

class LuckyRewardDefinitionDiamonds : public ALuckyGameRewardDefinition
{
public:
    LuckyRewardDefinitionDiamonds() : ALuckyGameRewardDefinition(10) {}
    void ApplyReward() const override;
    void InitializeRewardDisplay(LuckyRewardDisplayController& display) const override;
};

class LuckyRewardDefinitionEarningsMultiplier : public ALuckyGameRewardDefinition
{
public:
    LuckyRewardDefinitionEarningsMultiplier() : ALuckyGameRewardDefinition(60) {}
    void ApplyReward() const override;
    void InitializeRewardDisplay(LuckyRewardDisplayController& display) const override;
};

class LuckyRewardDefinitionGoldenBox : public ALuckyGameRewardDefinition
{
public:
    LuckyRewardDefinitionGoldenBox() : ALuckyGameRewardDefinition(4) {}
    void ApplyReward() const override;
    void InitializeRewardDisplay(LuckyRewardDisplayController& display) const override;
};

class LuckyRewardDefinitionSpeedUp : public ALuckyGameRewardDefinition
{
public:
    LuckyRewardDefinitionSpeedUp() : ALuckyGameRewardDefinition(150) {}
    void ApplyReward() const override;
    void InitializeRewardDisplay(LuckyRewardDisplayController& display) const override;
};

class LuckyRewardDefinitionTimePotion : public ALuckyGameRewardDefinition
{
public:
    LuckyRewardDefinitionTimePotion() : ALuckyGameRewardDefinition(240) {}
    void ApplyReward() const override;
    void InitializeRewardDisplay(LuckyRewardDisplayController& display) const override;
};

class LuckyRewardDefinitionTownTools : public ALuckyGameRewardDefinition
{
public:
    LuckyRewardDefinitionTownTools() : ALuckyGameRewardDefinition(10) {}
    void ApplyReward() const override;
    void InitializeRewardDisplay(LuckyRewardDisplayController& display) const override;
};

// A prize that is currently offered, with its display.
class LuckyGameReward : public Tracked
{
public:
    explicit LuckyGameReward(ALuckyGameRewardDefinition& definition)
        : RewardDisplay(&definition.Instantiate()), RewardDefinition(&definition)
    {
    }
    const Ref<LuckyRewardDisplayController> RewardDisplay;
    const Ref<ALuckyGameRewardDefinition> RewardDefinition;

    float Weight() const { return RewardDefinition->ProbabilityWeight; }
    void Reparent(SceneObject& parent);
};

} // namespace game
