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
    // Notifies the listeners even though nothing has changed.
    void ForceUpdate() { DispatchChangeEvent(); }

    virtual std::string ToString() const = 0;
    virtual std::string ToString(const std::string&) const { return ToString(); }

protected:
    virtual void DispatchChangeEvent() { OnChanged(*this); }
};

// A variable of one type. The concrete types are below.
template <class T>
class VariableOf : public AVariable
{
public:
    using OnValueChangedDelegate = Action<VariableOf&, T>; // (variable, old value)

    static void Describe(TypeBuilder<VariableOf>& type)
    {
        type.template Base<AVariable>().Field("InitialValue", &VariableOf::InitialValue, Field::Main);
    }

    T InitialValue{};
    Event<VariableOf&, T> OnValueChangedEvent;

    const T& Value() const { return _value; }
    operator const T&() const { return _value; }
    void Value(const T& newValue);

    // Calls it now and at every change, only once each time however often it is registered.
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

class BoolVariable : public VariableOf<bool>
{
};
class IntVariable : public VariableOf<int>
{
};
class FloatVariable : public VariableOf<float>
{
};
class DoubleVariable : public VariableOf<double>
{
};
class FloatRangeVariable : public VariableOf<FloatRange>
{
};
class StringVariable : public VariableOf<std::string>
{
};
class Vector2Variable : public VariableOf<glm::vec2>
{
};
class Vector3Variable : public VariableOf<glm::vec3>
{
};

// A value that can only be read.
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

class TemplateReference : public ConstantOf<Ref<SceneObject>>
{
};

} // namespace velk
