#include "framework/data/conditions/ConditionEnablers.h"

namespace velk
{
namespace
{

bool IsTrue(const Ref<ICondition>& condition)
{
    return condition && condition->Evaluate();
}

} // namespace

void ConditionalDisabler::Describe(TypeBuilder<ConditionalDisabler>& type)
{
    type.Base<Component>().Field("EnabledIfTrue", &ConditionalDisabler::_enabledIfTrue);
}

void ConditionalDisabler::Apply()
{
    Owner().SetActive(IsTrue(_enabledIfTrue));
}

void AwakeConditionEnabler::Describe(TypeBuilder<AwakeConditionEnabler>& type)
{
    type.Base<Component>().Field("condition", &AwakeConditionEnabler::_condition);
}

void AwakeConditionEnabler::OnCreate()
{
    Owner().SetActive(IsTrue(_condition));
}

void OnShowConditionEnabler::Describe(TypeBuilder<OnShowConditionEnabler>& type)
{
    type.Base<BaseParentViewBehaviour>()
        .Field("condition", &OnShowConditionEnabler::_condition)
        .Field("objectToEnable", &OnShowConditionEnabler::_objectToEnable);
}

void OnShowConditionEnabler::OnShow()
{
    BaseParentViewBehaviour::OnShow();
    if (_objectToEnable)
        _objectToEnable->SetActive(IsTrue(_condition));
}

} // namespace velk
