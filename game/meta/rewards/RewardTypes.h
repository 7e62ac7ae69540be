#pragma once

#include "framework/data/currency/CurrencyID.h"
#include "framework/data/rewards/RewardTypeDefinition.h"
#include "game/shell/mode/GameModeDefinition.h"

// The types of rewards, as assets that pools and lists refer to. An amount is money, minutes, seconds or
// boxes, depending on the type.
namespace game
{

class TemporaryMultiplier;

class AMergerBaseRewardTypeDefinition : public ABaseRewardTypeDefinition
{
public:
    static void Describe(TypeBuilder<AMergerBaseRewardTypeDefinition>& type);
    const std::string& GetAnalyticsRewardID() const { return _analyticsRewardId; }

private:
    std::string _analyticsRewardId;
};

class ARewardTypeCurrency : public AMergerBaseRewardTypeDefinition
{
public:
    static void Describe(TypeBuilder<ARewardTypeCurrency>& type)
    {
        type.Base<AMergerBaseRewardTypeDefinition>();
    }
    velk::CurrencyID CurrencyID() const { return EvaluateCurrencyID(); }

    void Grant(double amount) override;
    void ShowClaimPopUp(double amount, RewardVisualSize visualSize) override;

protected:
    virtual velk::CurrencyID EvaluateCurrencyID() const = 0;
};

class RewardTypeCurrency : public ARewardTypeCurrency
{
public:
    static void Describe(TypeBuilder<RewardTypeCurrency>& type);
    std::string FormatAmountWithUnits(double amount) const override;

protected:
    velk::CurrencyID EvaluateCurrencyID() const override { return _currencyId; }

private:
    velk::CurrencyID _currencyId = velk::CurrencyID::Undefined;
};

class RewardTypeGameModeCurrency : public ARewardTypeCurrency
{
public:
    static void Describe(TypeBuilder<RewardTypeGameModeCurrency>& type);

protected:
    velk::CurrencyID EvaluateCurrencyID() const override;

private:
    GameModeCurrencyID _gameModeCurrencyId = GameModeCurrencyID::Primary;
};

// Minutes of earnings.
class RewardTypeTimeSkip : public ARewardTypeCurrency
{
public:
    void Grant(double minutes) override;
    void ShowClaimPopUp(double minutes, RewardVisualSize visualSize) override;
    std::string FormatAmountWithUnits(double minutes) const override;

protected:
    velk::CurrencyID EvaluateCurrencyID() const override;
};

// Seconds of a temporary boost of the track.
class ARewardTypeBoost : public AMergerBaseRewardTypeDefinition
{
public:
    void Grant(double seconds) override;
    std::string FormatAmountWithUnits(double seconds) const override;

protected:
    virtual TemporaryMultiplier& Boost() const = 0;
};

class RewardTypeSpeedUp : public ARewardTypeBoost
{
public:
    void Grant(double seconds) override;
    void ShowClaimPopUp(double seconds, RewardVisualSize visualSize) override;

protected:
    TemporaryMultiplier& Boost() const override;
};

class RewardTypeEarningsMultiplier : public ARewardTypeBoost
{
public:
    void ShowClaimPopUp(double seconds, RewardVisualSize visualSize) override;

protected:
    TemporaryMultiplier& Boost() const override;
};

class ARewardTypeBoxes : public AMergerBaseRewardTypeDefinition
{
public:
    std::string FormatAmountWithUnits(double boxes) const override;
};

class RewardTypeGoldenBoxes : public ARewardTypeBoxes
{
public:
    void Grant(double boxes) override;
    void ShowClaimPopUp(double boxes, RewardVisualSize visualSize) override;
};

// Each holds the best unit that the player has discovered.
class RewardTypeLegendaryBoxes : public ARewardTypeBoxes
{
public:
    void Grant(double boxes) override;
    void ShowClaimPopUp(double boxes, RewardVisualSize visualSize) override;
};

} // namespace game
