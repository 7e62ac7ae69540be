#pragma once

#include "framework/data/requirements/Requirement.h"
#include "game/model/economy/ShopUpgradeDefinition.h"

// What the player has reached in the main game, whichever mode is played. Before its saves are loaded all
// values are 0.
namespace game
{

class MaxEarningsPerSecondReachedRequirement : public ADoubleRequirement
{
public:
    using ADoubleRequirement::ADoubleRequirement;
    static void Describe(TypeBuilder<MaxEarningsPerSecondReachedRequirement>& type);
    double SourceValue() const override;
};

class MergeCountRequirement : public AIntRequirement
{
public:
    using AIntRequirement::AIntRequirement;
    static void Describe(TypeBuilder<MergeCountRequirement>& type);
    int SourceValue() const override;
};

class ProfileLevelRequirement : public AIntRequirement
{
public:
    using AIntRequirement::AIntRequirement;
    static void Describe(TypeBuilder<ProfileLevelRequirement>& type);
    int SourceValue() const override;
};

class TotalCoinsEarnedRequirement : public ADoubleRequirement
{
public:
    using ADoubleRequirement::ADoubleRequirement;
    static void Describe(TypeBuilder<TotalCoinsEarnedRequirement>& type);
    double SourceValue() const override;
};

class TotalCoinsSpentRequirement : public ADoubleRequirement
{
public:
    using ADoubleRequirement::ADoubleRequirement;
    static void Describe(TypeBuilder<TotalCoinsSpentRequirement>& type);
    double SourceValue() const override;
};

class UnitsBoughtRequirement : public AIntRequirement
{
public:
    using AIntRequirement::AIntRequirement;
    static void Describe(TypeBuilder<UnitsBoughtRequirement>& type);
    int SourceValue() const override;

    int UnitLevel = 0; // 0 or less: all levels, ever
};

class UpgradeLevelRequirement : public AIntRequirement
{
public:
    UpgradeLevelRequirement() : AIntRequirement(ComparisonActivationRule::GreaterOrEqualsTo) {}
    using AIntRequirement::AIntRequirement;
    static void Describe(TypeBuilder<UpgradeLevelRequirement>& type);
    int SourceValue() const override;

    game::UpgradeType UpgradeType = game::UpgradeType::Track;
};

} // namespace game
