#include "framework/data/conditions/CompoundCondition.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace velk
{

void CompoundCondition::Describe(TypeBuilder<CompoundCondition>& type)
{
    type.Implements<ICondition>()
        .JsonName("CompoundCondition")
        .Field("operator", &CompoundCondition::_operator)
        .Field("conditions", &CompoundCondition::_conditions);
}

bool CompoundCondition::Evaluate() const
{
    auto isTrue = [](const Ref<ICondition>& condition) { return condition->Evaluate(); };
    return _operator == ConditionConjunction::Any ? std::ranges::any_of(_conditions, isTrue)
                                                  : std::ranges::all_of(_conditions, isTrue);
}

void SharedConditionSO::Describe(TypeBuilder<SharedConditionSO>& type)
{
    type.Base<Asset>().Field("Condition", &SharedConditionSO::Condition);
}

void SharedCondition::Describe(TypeBuilder<SharedCondition>& type)
{
    type.Implements<ICondition>().Field("conditionSO", &SharedCondition::_conditionSO, Field::Main);
}

bool SharedCondition::Evaluate() const
{
    if (_conditionSO && _conditionSO->Condition)
        return _conditionSO->Condition->Evaluate();
    log::Error("Condition missing!");
    return false;
}

} // namespace velk
