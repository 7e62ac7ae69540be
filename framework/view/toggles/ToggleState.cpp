#include "framework/view/toggles/ToggleState.h"

namespace velk
{

void ObjectToggleStatePreset::Describe(TypeBuilder<ObjectToggleStatePreset>& type)
{
    type.Field("target", &ObjectToggleStatePreset::Target)
        .Field("on", &ObjectToggleStatePreset::OnStateValuePresets)
        .Field("off", &ObjectToggleStatePreset::OffStateValuePresets);
}

void ObjectToggleStatePreset::SetState(bool state)
{
    _state = state;
    if (!Target)
        return;
    for (const Ref<IStateValuePreset>& preset : state ? OnStateValuePresets : OffStateValuePresets)
        if (preset)
            preset->ApplyTo(Target);
}

void ToggleState::Describe(TypeBuilder<ToggleState>& type)
{
    type.Base<AToggleableBehaviour>().Field("objects", &ToggleState::_objectToggleStatePreset);
}

void ToggleState::UpdateState()
{
    for (ObjectToggleStatePreset& object : _objectToggleStatePreset)
        object.SetState(State());
}

void ToggleObjectState::Describe(TypeBuilder<ToggleObjectState>& type)
{
    type.Base<Component>().Implements<IToggleable>().Field(
        "object", &ToggleObjectState::_objectToggleStatePreset, Field::Main);
}

void GlobalToggleState::Describe(TypeBuilder<GlobalToggleState>& type)
{
    type.Base<Asset>().Field("state", &GlobalToggleState::_state, Field::Main);
}

void GlobalToggleState::SetState(bool state)
{
    if (std::exchange(_state, state) != state)
        StateChanged.Dispatch(state);
}

void ToggleStateExternalSwitcher::Describe(TypeBuilder<ToggleStateExternalSwitcher>& type)
{
    type.Base<AViewBehaviour>().Field("global", &ToggleStateExternalSwitcher::_globalToggleState,
                                      Field::Main);
}

void ToggleStateExternalSwitcher::OnCreate()
{
    AViewBehaviour::OnCreate();
    _attachedToggleState = Owner().Get<ToggleState>();
    _attachedToggleState->SetState(_globalToggleState->State());
    _globalToggleState->StateChanged.Add({_attachedToggleState.Get(), &ToggleState::SetState});
}

void ToggleStateExternalSwitcher::OnDestroy()
{
    AViewBehaviour::OnDestroy();
    if (_attachedToggleState)
        _globalToggleState->StateChanged.Remove({_attachedToggleState.Get(), &ToggleState::SetState});
}

} // namespace velk
