#pragma once

#include <string>
#include <vector>

#include "framework/core/scene/ResolveTarget.h"

namespace velk
{

class IStatePreset
{
public:
    virtual ~IStatePreset() = default;
    virtual void Apply() const = 0;
};

// One value for one property of the target.
class IStateValuePreset : public Tracked
{
public:
    // Does nothing if the target is of the wrong kind.
    virtual void ApplyTo(Object* target) const = 0;
};

// T is what the value is written to: a scene object, or a component of it.
template <class T, class U>
class AStateValuePreset : public IStateValuePreset
{
public:
    static void Describe(TypeBuilder<AStateValuePreset>& type)
    {
        type.Field("value", &AStateValuePreset::_presetState);
    }

    AStateValuePreset() = default;
    explicit AStateValuePreset(U state) : _presetState(std::move(state)) {}
    const U& PresetState() const { return _presetState; }

    void ApplyTo(Object* target) const override
    {
        if (T* resolved = ResolveTarget<T>(target))
            Write(*resolved);
    }

protected:
    virtual void Write(T& target) const = 0;

private:
    U _presetState{};
};

// All values for one target. If two set the same property, the later one counts.
class ObjectStatePreset : public IStatePreset
{
public:
    static void Describe(TypeBuilder<ObjectStatePreset>& type);

    Ref<Object> Target;
    std::vector<Ref<IStateValuePreset>> ValuePresets;
    void Apply() const override;
};

class BaseStatePreset : public IStatePreset
{
public:
    static void Describe(TypeBuilder<BaseStatePreset>& type);

    std::vector<ObjectStatePreset> ObjectPresets;
    void Apply() const override;
};

// A preset with a name by which multi-state behaviours find it.
class StatePreset : public BaseStatePreset
{
public:
    static void Describe(TypeBuilder<StatePreset>& type);
    std::string StateID;
};

} // namespace velk
