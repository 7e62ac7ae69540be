#include "framework/view/state/StateValuePresets.h"

#include "engine/base/Euler.h"

namespace velk
{

void BehaviourEnabledPreset::Describe(TypeBuilder<BehaviourEnabledPreset>& type)
{
    type.Base<AStateValuePreset>().Field("component", &BehaviourEnabledPreset::ComponentType);
}

void BehaviourEnabledPreset::ApplyTo(Object* target) const
{
    if (auto* component = dynamic_cast<Component*>(target))
        Write(*component);
    else if (auto* object = dynamic_cast<SceneObject*>(target); object && ComponentType)
        for (Component* candidate : object->Components())
            if (ComponentType->IsInstance(*candidate))
                return Write(*candidate);
}

void TransformPositionPreset::Describe(TypeBuilder<TransformPositionPreset>& type)
{
    type.Base<AStateValuePreset>().Field("SetLocal", &TransformPositionPreset::SetLocal);
}

void TransformPositionPreset::Write(SceneObject& target) const
{
    SetLocal ? target.SetLocalPosition(PresetState()) : target.SetPosition(PresetState());
}

void TransformRotationPreset::Describe(TypeBuilder<TransformRotationPreset>& type)
{
    type.Base<AStateValuePreset>().Field("SetLocal", &TransformRotationPreset::SetLocal);
}

void TransformRotationPreset::Write(SceneObject& target) const
{
    const glm::quat rotation = FromEuler(PresetState());
    SetLocal ? target.SetLocalRotation(rotation) : target.SetRotation(rotation);
}

} // namespace velk
