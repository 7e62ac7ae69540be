#pragma once

#include <cmath>
#include <concepts>

#include "engine/core/Signal.h"
#include "engine/core/Type.h"
#include "framework/core/Engine.h"
#include "framework/data/values/OperatorBundle.h"

namespace velk
{

// (new value, previous value)
template <class T>
using ValueChanged = Action<T, T>;

// A value that notifies its listeners of each change. An error in a listener reaches the code that set it.
template <class T>
class AObservable : public Tracked
{
public:
    Event<T, T> OnChange;
    Event<AObservable&> OnDisposed;

    T Value() const { return GetValue(); }
    operator T() const { return GetValue(); }

    void Value(const T& newValue)
    {
        T previousValue = GetValue();
        if (SetValue(newValue))
            OnChange(newValue, previousValue);
    }

    // Notifies listeners with the current value as both the new and the previous one.
    void ForceNotify()
    {
        T value = GetValue();
        OnChange(value, value);
    }

    // Notifies `OnDisposed` once, then drops all listeners and the value.
    void Dispose()
    {
        OnDisposed(*this);
        OnDisposed.Clear();
        OnChange.Clear();
        _isDisposed = true;
        DropValue();
    }
    bool IsDisposed() const { return _isDisposed; }

protected:
    // Returns true if the value changed.
    virtual bool SetValue(const T& newValue) = 0;
    virtual T GetValue() const = 0;
    virtual void DropValue() { SetValue(T()); }

private:
    bool _isDisposed = false;
};

template <class T>
using IObservable = AObservable<T>;

// Holds its own value. Saved as {"V": value}.
template <class T>
class Observable : public AObservable<T>
{
public:
    static void Describe(TypeBuilder<Observable>& type) { type.Field("V", &Observable::_value); }

    Observable() = default;
    explicit Observable(T value) : _value(std::move(value)) {}
    explicit Observable(ValueChanged<T> onValueChange) { this->OnChange.Add(std::move(onValueChange)); }
    Observable(T value, ValueChanged<T> onValueChange) : Observable(std::move(value))
    {
        this->OnChange.Add(std::move(onValueChange));
    }

protected:
    bool SetValue(const T& newValue) override
    {
        if (IsSame(_value, newValue))
            return false;
        _value = newValue;
        return true;
    }
    T GetValue() const override { return _value; }

private:
    static bool IsSame(const T& a, const T& b)
    {
        if constexpr (std::floating_point<T>)
            if (std::isnan(a) && std::isnan(b))
                return true;
        return a == b;
    }

    T _value{};
};

// Reads and writes a value that is stored elsewhere. Every write notifies, even if the value is equal.
template <class T>
class ObservableProperty : public AObservable<T>
{
public:
    using Getter = Func<T>;
    using Setter = Action<T>;

    ObservableProperty(Getter getter, Setter setter) { MapAccessors(std::move(getter), std::move(setter)); }

    void MapAccessors(Getter getter, Setter setter)
    {
        _getter = std::move(getter);
        _setter = std::move(setter);
    }
    // These return false without an accessor, where plain reading and writing throws.
    bool TryGetValue(T& value) const
    {
        value = _getter();
        return bool(_getter);
    }
    bool TrySetValue(const T& value)
    {
        if (!_setter || !_getter)
            return false;
        this->Value(value);
        return true;
    }

protected:
    bool SetValue(const T& newValue) override
    {
        if (!_setter)
            throw NullReference();
        _setter(newValue);
        return true;
    }
    T GetValue() const override
    {
        if (!_getter)
            throw NullReference();
        return _getter();
    }
    // The value is stored elsewhere and isn't reset.
    void DropValue() override { MapAccessors({}, {}); }

private:
    Getter _getter;
    Setter _setter;
};

// Arithmetic in place: `*coins += 5` notifies like any other write. Whole numbers wrap around; divided by
// zero they give 0.
template <class O>
class ObservableNumber : public O
{
public:
    using O::O;
    using T = decltype(std::declval<O>().Value());

    ObservableNumber& operator+=(T other) { return Set(Operators::Add(this->Value(), other)); }
    ObservableNumber& operator-=(T other) { return Set(Operators::Subtract(this->Value(), other)); }
    ObservableNumber& operator*=(T other) { return Set(Operators::Multiply(this->Value(), other)); }
    ObservableNumber& operator/=(T other) { return Set(Operators::Divide(this->Value(), other)); }
    ObservableNumber& operator++() { return *this += T(1); }
    ObservableNumber& operator--() { return *this -= T(1); }

private:
    using Operators = OperatorBundle<T>;

    ObservableNumber& Set(T value)
    {
        this->Value(value);
        return *this;
    }
};

class OBool : public Observable<bool>
{
public:
    static void Describe(TypeBuilder<OBool>& type) { type.Base<Observable<bool>>().JsonName("_OBool"); }
    using Observable::Observable;
};

class OFloat : public ObservableNumber<Observable<float>>
{
public:
    static void Describe(TypeBuilder<OFloat>& type) { type.Base<Observable<float>>().JsonName("OFloat"); }
    using ObservableNumber::ObservableNumber;
};

class ODouble : public ObservableNumber<Observable<double>>
{
public:
    static void Describe(TypeBuilder<ODouble>& type) { type.Base<Observable<double>>().JsonName("ODouble"); }
    using ObservableNumber::ObservableNumber;
};

using OInt = ObservableNumber<Observable<int>>;
using OLong = ObservableNumber<Observable<int64_t>>;

using OPBool = ObservableProperty<bool>;
using OPInt = ObservableNumber<ObservableProperty<int>>;
using OPLong = ObservableNumber<ObservableProperty<int64_t>>;
using OPFloat = ObservableNumber<ObservableProperty<float>>;
using OPDouble = ObservableNumber<ObservableProperty<double>>;

} // namespace velk
