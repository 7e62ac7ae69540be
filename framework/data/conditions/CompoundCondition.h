#pragma once

#include <vector>

#include "engine/core/Object.h"
#include "framework/data/conditions/Condition.h"

namespace velk
{

enum class ConditionConjunction
{
    All, // true if there are none
    Any  // false if there are none
};

class CompoundCondition : public Tracked, public ICondition
{
public:
    static void Describe(TypeBuilder<CompoundCondition>& type);
    bool Evaluate() const override;

private:
    ConditionConjunction _operator = ConditionConjunction::All;
    std::vector<Ref<ICondition>> _conditions;
};

// One condition for several places.
class SharedConditionSO : public Asset
{
public:
    static void Describe(TypeBuilder<SharedConditionSO>& type);
    Ref<ICondition> Condition;
};

class SharedCondition : public Tracked, public ICondition
{
public:
    static void Describe(TypeBuilder<SharedCondition>& type);
    bool Evaluate() const override;

private:
    Ref<SharedConditionSO> _conditionSO;
};

} // namespace velk
