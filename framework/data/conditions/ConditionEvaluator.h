#pragma once

#include <vector>

#include "framework/data/conditions/Condition.h"

namespace velk
{

// Lets a component evaluate a condition from its data. Code can add its own conditions for a while; all of
// them must hold. An error in one of them is logged and gives the default value.
class ConditionEvaluator
{
public:
    using EvaluateCondition = Func<bool>;

    static void Describe(TypeBuilder<ConditionEvaluator>& type);

    bool Evaluate() const;
    void RegisterCondition(EvaluateCondition condition) { _addedConditions.push_back(std::move(condition)); }
    void UnregisterCondition(const EvaluateCondition& condition);

private:
    bool _defaultValue = false; // without a condition
    Ref<ICondition> _condition;
    std::vector<EvaluateCondition> _addedConditions;
};

} // namespace velk
