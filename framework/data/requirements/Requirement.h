#pragma once

#include "engine/core/Type.h"
#include "framework/data/conditions/ActivationRules.h"

namespace velk
{

// Tells whether enough has been done to unlock something, and how far along it is.
class ARequirement : public Tracked
{
public:
    static void Describe(TypeBuilder<ARequirement>& type);

    bool Unlocked() const { return _unlocked; } // as last checked
    virtual bool CheckUnlocked();
    virtual float GetUnlockedRatio() const = 0; // 0 to 1
    virtual std::string GetActivationDisplayValue() const = 0;
    virtual std::string GetCurrentDisplayValue() const = 0;

protected:
    virtual bool IsMet() const = 0;

private:
    bool _unlocked = false;
};

class ABoolRequirement : public ARequirement
{
public:
    static void Describe(TypeBuilder<ABoolRequirement>& type);
    explicit ABoolRequirement(BoolActivationRule activationRule = {}) : ActivationRule(activationRule) {}

    BoolActivationRule ActivationRule;

    virtual bool SourceValue() const = 0;
    float GetUnlockedRatio() const override { return Unlocked() ? 1.f : 0.f; }
    std::string GetActivationDisplayValue() const override { return "1"; }
    std::string GetCurrentDisplayValue() const override { return SourceValue() ? "1" : "0"; }

protected:
    bool IsMet() const override;
};

// Progress counts from a start value.
template <class T>
class ANumberRequirement : public ARequirement
{
public:
    static void Describe(TypeBuilder<ANumberRequirement>& type);
    explicit ANumberRequirement(ComparisonActivationRule activationRule = {}, T activationVal = {},
                                T startVal = {})
        : StartVal(startVal), ActivationRule(activationRule), ActivationVal(activationVal)
    {
    }

    T StartVal;
    ComparisonActivationRule ActivationRule;
    T ActivationVal;

    virtual T SourceValue() const = 0;
    T CurrentValue() const;
    float GetUnlockedRatio() const override;

protected:
    bool IsMet() const override;
};

class AIntRequirement : public ANumberRequirement<int>
{
public:
    using ANumberRequirement::ANumberRequirement;
    std::string GetActivationDisplayValue() const override;
    std::string GetCurrentDisplayValue() const override; // not beyond the target
};

class ADoubleRequirement : public ANumberRequirement<double>
{
public:
    using ANumberRequirement::ANumberRequirement;
    std::string GetActivationDisplayValue() const override;
    std::string GetCurrentDisplayValue() const override;
};

using AFloatRequirement = ANumberRequirement<float>;

} // namespace velk
