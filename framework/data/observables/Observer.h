#pragma once

#include "engine/core/Component.h"
#include "framework/data/observables/Observable.h"

namespace velk
{

// Follows one observable at a time, without keeping it alive. `Base` is the observer's base class.
template <class T, class Base>
class ObserverOf : public Base
{
public:
    // Replaces the previous observable. If it is null, nothing is observed.
    virtual void Observe(AObservable<T>* observable)
    {
        StopObserving();
        if (!observable)
            return;
        observable->OnChange.Add(ChangeListener());
        observable->OnDisposed.Add(DisposeListener());
        _observed = observable;
    }
    virtual void StopObserving()
    {
        if (AObservable<T>* observable = _observed)
        {
            observable->OnChange.Remove(ChangeListener());
            observable->OnDisposed.Remove(DisposeListener());
        }
        _observed = nullptr;
    }

    // Returns false and the default value if there is nothing left to observe.
    virtual bool TryGetObservedValue(T& value) const
    {
        value = _observed ? _observed->Value() : T();
        return _observed;
    }
    // Notifies this observer too.
    virtual bool TrySetObservedValue(const T& value)
    {
        if (_observed)
            _observed->Value(value);
        return _observed;
    }

protected:
    virtual void OnValueChanged(T newValue, T oldValue) = 0;

private:
    ValueChanged<T> ChangeListener() { return {this, &ObserverOf::OnValueChanged}; }
    Action<AObservable<T>&> DisposeListener() { return {this, &ObserverOf::StopObserving}; }

    Weak<AObservable<T>> _observed;
};

template <class T>
using Observer = ObserverOf<T, Tracked>;

// Its owner calls `StopObserving` when it ends.
template <class T>
using ObserverBehaviour = ObserverOf<T, Component>;

class BoolObserver : public Observer<bool>
{
protected:
    void OnValueChanged(bool, bool) override {}
};

} // namespace velk
