#pragma once

#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "engine/core/Assets.h"
#include "engine/core/SceneObject.h"
#include "framework/core/Engine.h"
#include "framework/data/variables/FloatRange.h"

namespace velk
{

class AVariable : public Asset
{
public:
    Event<AVariable&> OnChanged;

    // Throws InvalidCast for a value of another type.
    virtual void SetValue(const Any& value) = 0;
    virtual Any GetValue() const = 0;
    // Tells the listeners although nothing changed.
    void ForceUpdate() { DispatchChangeEvent(); }

    virtual std::string ToString() const = 0;
    virtual std::string ToString(const std::string&) const { return ToString(); }

protected:
    virtual void DispatchChangeEvent() { OnChanged(*this); }
};

// A variable of one type. The concrete types stand below.
template <class T>
class VariableOf : public AVariable
{
public:
    using OnValueChangedDelegate = Action<VariableOf&, T>; // (variable, old value)

    static void Describe(TypeBuilder<VariableOf>& type)
    {
        type.template Base<Asset>().Field("InitialValue", &VariableOf::InitialValue, Field::Main);
    }

    T InitialValue{};
    Event<VariableOf&, T> OnValueChangedEvent;

    const T& Value() const { return _value; }
    operator const T&() const { return _value; }
    void Value(const T& newValue);

    // Calls it now and at every change. Once, however often it is registered.
    void RegisterAutoUpdate(const OnValueChangedDelegate& callback)
    {
        OnValueChangedEvent.Remove(callback);
        OnValueChangedEvent.Add(callback);
        callback(*this, _value);
    }
    void UnregisterAutoUpdate(const OnValueChangedDelegate& callback)
    {
        OnValueChangedEvent.Remove(callback);
    }

    void SetValue(const Any& value) override { Value(value.Get<T>()); }
    Any GetValue() const override { return _value; }
    void OnLoad() override { _value = InitialValue; }

    std::string ToString() const override { return ToString({}); }
    std::string ToString(const std::string& format) const override; // "0.0", "000"

protected:
    void DispatchChangeEvent() override { DispatchChangeEvent(_value); }
    virtual void DispatchChangeEvent(const T& oldValue)
    {
        OnValueChangedEvent(*this, oldValue);
        AVariable::DispatchChangeEvent();
    }

private:
    T _value{};
};

using BoolVariable = VariableOf<bool>;
using IntVariable = VariableOf<int>;
using FloatVariable = VariableOf<float>;
using DoubleVariable = VariableOf<double>;
using FloatRangeVariable = VariableOf<FloatRange>;
using StringVariable = VariableOf<std::string>;
using Vector2Variable = VariableOf<glm::vec2>;
using Vector3Variable = VariableOf<glm::vec3>;

// Only read.
template <class T>
class ConstantOf : public Asset
{
public:
    static void Describe(TypeBuilder<ConstantOf>& type)
    {
        type.template Base<Asset>().Field("Value", &ConstantOf::_value, Field::Main);
    }

    const T& Value() const { return _value; }
    operator const T&() const { return _value; }

private:
    T _value{};
};

using TemplateReference = ConstantOf<Ref<SceneObject>>;

} // namespace velk
