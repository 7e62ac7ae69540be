#pragma once

#include "engine/base/EnumNames.h"
#include "framework/view/state/StatePreset.h"

namespace velk
{

// One look, applied by code.
class StatePresetBehaviour : public Component
{
public:
    static void Describe(TypeBuilder<StatePresetBehaviour>& type);
    virtual void Apply() { _statePreset.Apply(); }

private:
    StatePreset _statePreset;
};

// Applies a look as part of another one.
class StatePresetApply : public IStateValuePreset
{
public:
    void ApplyTo(Object* target) const override;
};

// Has several states, one of them current. Starts in the state set in content.
class AMultiStateBehaviour : public Component
{
public:
    static void Describe(TypeBuilder<AMultiStateBehaviour>& type);

    const std::string& CurrentState() const { return _currentState; }
    void SetCurrentState(const std::string& stateID) { ApplyState(stateID); }

    // Returns false if there is no such state; `CurrentState` changes all the same.
    virtual bool ApplyState(const std::string& stateID);
    template <class E>
    requires std::is_enum_v<E>
    bool ApplyState(E state) { return ApplyState(std::string(EnumName(state))); }

    void OnCreate() override;

private:
    std::string _currentState;
};

// Each state switches its own objects on and those of all other states off.
class MultiStateSceneObjectBehaviour : public AMultiStateBehaviour
{
public:
    struct SceneObjectItem
    {
        static void Describe(TypeBuilder<SceneObjectItem>& type);
        void SetActive(bool active) const;
        std::string StateID;
        std::vector<Ref<SceneObject>> Targets;
    };

    static void Describe(TypeBuilder<MultiStateSceneObjectBehaviour>& type);
    using AMultiStateBehaviour::ApplyState;
    bool ApplyState(const std::string& stateID) override;

private:
    std::vector<SceneObjectItem> _statePresets;
};

// Each state is a look.
class MultiStatePresetBehaviour : public AMultiStateBehaviour
{
public:
    static void Describe(TypeBuilder<MultiStatePresetBehaviour>& type);
    using AMultiStateBehaviour::ApplyState;
    bool ApplyState(const std::string& stateID) override;

private:
    std::vector<StatePreset> _statePresets;
};

} // namespace velk
