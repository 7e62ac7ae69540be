#include "framework/view/state/StatePreset.h"

namespace velk
{

void ObjectStatePreset::Describe(TypeBuilder<ObjectStatePreset>& type)
{
    type.Field("target", &ObjectStatePreset::Target).Field("ValuePresets", &ObjectStatePreset::ValuePresets);
}

void ObjectStatePreset::Apply() const
{
    for (const Ref<IStateValuePreset>& preset : ValuePresets)
        if (preset)
            preset->ApplyTo(Target);
}

void BaseStatePreset::Describe(TypeBuilder<BaseStatePreset>& type)
{
    type.Field("ObjectPresets", &BaseStatePreset::ObjectPresets);
}

void BaseStatePreset::Apply() const
{
    for (const ObjectStatePreset& preset : ObjectPresets)
        preset.Apply();
}

void StatePreset::Describe(TypeBuilder<StatePreset>& type)
{
    type.Base<BaseStatePreset>().Field("StateID", &StatePreset::StateID);
}

} // namespace velk
