#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/state/StatePreset.h"
#include "framework/view/toggles/AToggleableBehaviour.h"

namespace velk
{

// The values of both looks for one target.
class ObjectToggleStatePreset : public IToggleable
{
public:
    static void Describe(TypeBuilder<ObjectToggleStatePreset>& type);

    Ref<Object> Target;
    std::vector<Ref<IStateValuePreset>> OnStateValuePresets, OffStateValuePresets;

    bool State() const override { return _state; }
    void SetState(bool state) override;

private:
    bool _state = false;
};

class ToggleState : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleState>& type);

protected:
    void UpdateState() override;

private:
    std::vector<ObjectToggleStatePreset> _objectToggleStatePreset;
};

// The same for a single target.
class ToggleObjectState : public Component, public IToggleable
{
public:
    static void Describe(TypeBuilder<ToggleObjectState>& type);

    bool State() const override { return _objectToggleStatePreset.State(); }
    void SetState(bool state) override { _objectToggleStatePreset.SetState(state); }

private:
    ObjectToggleStatePreset _objectToggleStatePreset;
};

// One switch that several scenes follow.
class GlobalToggleState : public Asset
{
public:
    static void Describe(TypeBuilder<GlobalToggleState>& type);

    Signal<bool> StateChanged;
    bool State() const { return _state; }
    void SetState(bool state);

private:
    bool _state = false;
};

// Makes the `ToggleState` next to it follow a global one.
class ToggleStateExternalSwitcher : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleStateExternalSwitcher>& type);
    void OnCreate() override;
    void OnDestroy() override;

private:
    Ref<GlobalToggleState> _globalToggleState;
    Ref<ToggleState> _attachedToggleState;
};

// Sets a toggle as part of a look.
struct ToggleableStatePreset : AStateValuePreset<AToggleableBehaviour, bool>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(AToggleableBehaviour& target) const override { target.SetState(PresetState()); }
};

} // namespace velk
