#pragma once

#include "engine/core/Type.h"
#include "framework/data/conditions/ActivationRules.h"

namespace velk
{

class ICondition
{
public:
    virtual ~ICondition() = default;
    virtual bool Evaluate() const = 0;
};

// ---- Bases to derive from --------------------------------------------------------------------------

class ABoolCondition : public Tracked, public ICondition
{
public:
    static void Describe(TypeBuilder<ABoolCondition>& type)
    {
        type.Implements<ICondition>().Field("activationRule", &ABoolCondition::_activationRule);
    }
    bool Evaluate() const override { return GetValue() == (_activationRule == BoolActivationRule::IsTrue); }

protected:
    virtual bool GetValue() const = 0;

private:
    BoolActivationRule _activationRule = BoolActivationRule::IsTrue;
};

// Compares a value with another one by a rule.
template <class T>
class AComparingCondition : public Tracked, public ICondition
{
public:
    static void Describe(TypeBuilder<AComparingCondition>& type)
    {
        type.template Implements<ICondition>().Field("activationRule", &AComparingCondition::_activationRule);
    }
    bool Evaluate() const override
    {
        T value{};
        return TryGetValue(value) && IsMet(_activationRule, value <=> ActivationValue());
    }

protected:
    virtual T ActivationValue() const = 0;
    virtual bool TryGetValue(T& value) const = 0; // without a value the condition is false

private:
    ComparisonActivationRule _activationRule = ComparisonActivationRule::GreaterOrEqualsTo;
};

template <class T>
class AConstComparingCondition : public AComparingCondition<T>
{
public:
    static void Describe(TypeBuilder<AConstComparingCondition>& type)
    {
        type.template Base<AComparingCondition<T>>().Field("activationVal",
                                                           &AConstComparingCondition::_activationVal);
    }

protected:
    T ActivationValue() const override { return _activationVal; }

private:
    T _activationVal{};
};
using AIntCondition = AConstComparingCondition<int>;

class AStringCondition : public Tracked, public ICondition
{
public:
    static void Describe(TypeBuilder<AStringCondition>& type)
    {
        type.Implements<ICondition>().Field("ActivationVal", &AStringCondition::_activationVal);
    }
    bool Evaluate() const override { return GetValue() == _activationVal; }

protected:
    virtual std::string GetValue() const = 0;

private:
    std::string _activationVal;
};

} // namespace velk
