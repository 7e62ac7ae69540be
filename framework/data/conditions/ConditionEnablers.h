#pragma once

#include "framework/data/conditions/Condition.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"

// Components that activate or deactivate objects by a condition. A missing condition counts as false.
namespace velk
{

// Its own object, at the start and each time it is enabled. Once it is off, other code must activate it.
class ConditionalDisabler : public Component
{
public:
    static void Describe(TypeBuilder<ConditionalDisabler>& type);
    void OnStart() override { Apply(); }
    void OnEnable() override { Apply(); }

private:
    void Apply();
    Ref<ICondition> _enabledIfTrue;
};

// Its own object, once.
class AwakeConditionEnabler : public Component
{
public:
    static void Describe(TypeBuilder<AwakeConditionEnabler>& type);
    void OnCreate() override;

private:
    Ref<ICondition> _condition;
};

// Another object, each time this view is shown.
class OnShowConditionEnabler : public BaseParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<OnShowConditionEnabler>& type);
    void OnShow() override;

private:
    Ref<ICondition> _condition;
    Ref<SceneObject> _objectToEnable;
};

} // namespace velk
