#include "framework/view/state/StateBehaviours.h"

#include <algorithm>

namespace velk
{

void StatePresetBehaviour::Describe(TypeBuilder<StatePresetBehaviour>& type)
{
    type.Base<Component>()
        .Field("statePreset", &StatePresetBehaviour::_statePreset)
        .Operation("Apply", &StatePresetBehaviour::Apply);
}

void StatePresetApply::ApplyTo(Object* target) const
{
    auto* object = dynamic_cast<SceneObject*>(target);
    auto* behaviour =
        object ? object->Get<StatePresetBehaviour>() : dynamic_cast<StatePresetBehaviour*>(target);
    if (behaviour)
        behaviour->Apply();
}

// ---- Several states ------------------------------------------------------------------------------

void AMultiStateBehaviour::Describe(TypeBuilder<AMultiStateBehaviour>& type)
{
    type.Base<Component>().Field("currentState", &AMultiStateBehaviour::_currentState);
}

void AMultiStateBehaviour::OnCreate()
{
    ApplyState(std::string(_currentState));
}

bool AMultiStateBehaviour::ApplyState(const std::string& stateID)
{
    _currentState = stateID;
    return true;
}

void MultiStateSceneObjectBehaviour::SceneObjectItem::Describe(TypeBuilder<SceneObjectItem>& type)
{
    type.Field("stateID", &SceneObjectItem::StateID).Field("targets", &SceneObjectItem::Targets);
}

void MultiStateSceneObjectBehaviour::SceneObjectItem::SetActive(bool active) const
{
    for (const Ref<SceneObject>& target : Targets)
        if (target)
            target->SetActive(active);
}

void MultiStateSceneObjectBehaviour::Describe(TypeBuilder<MultiStateSceneObjectBehaviour>& type)
{
    type.Base<AMultiStateBehaviour>().Field("statePresets", &MultiStateSceneObjectBehaviour::_statePresets);
}

bool MultiStateSceneObjectBehaviour::ApplyState(const std::string& stateID)
{
    AMultiStateBehaviour::ApplyState(stateID);
    for (const SceneObjectItem& item : _statePresets)
        item.SetActive(false);
    const auto found = std::ranges::find(_statePresets, stateID, &SceneObjectItem::StateID);
    if (found == _statePresets.end())
        return false;
    found->SetActive(true);
    return true;
}

void MultiStatePresetBehaviour::Describe(TypeBuilder<MultiStatePresetBehaviour>& type)
{
    type.Base<AMultiStateBehaviour>().Field("statePresets", &MultiStatePresetBehaviour::_statePresets);
}

bool MultiStatePresetBehaviour::ApplyState(const std::string& stateID)
{
    AMultiStateBehaviour::ApplyState(stateID);
    const auto found = std::ranges::find(_statePresets, stateID, &StatePreset::StateID);
    if (found == _statePresets.end())
        return false;
    found->Apply();
    return true;
}

} // namespace velk
