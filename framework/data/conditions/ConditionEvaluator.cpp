#include "framework/data/conditions/ConditionEvaluator.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace velk
{

void ConditionEvaluator::Describe(TypeBuilder<ConditionEvaluator>& type)
{
    type.Field("defaultValue", &ConditionEvaluator::_defaultValue)
        .Field("condition", &ConditionEvaluator::_condition);
}

bool ConditionEvaluator::Evaluate() const
{
    try
    {
        for (const EvaluateCondition& condition : _addedConditions)
            if (!condition.IsExpired() && !condition())
                return false;
        return _condition ? _condition->Evaluate() : _defaultValue;
    }
    catch (const std::exception& error)
    {
        log::Error("Evaluation of condition failed, returning default value!");
        log::Error("{}", error.what());
        return _defaultValue;
    }
}

void ConditionEvaluator::UnregisterCondition(const EvaluateCondition& condition)
{
    auto found = std::ranges::find(_addedConditions, condition);
    if (found != _addedConditions.end())
        _addedConditions.erase(found);
}

} // namespace velk
