#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Signal.h"

namespace engine
{

// A result that arrives later. It resolves or fails once; later attempts are ignored. A listener added
// afterwards is called at once; those that waited are called each in its own try block. Held through
// `Ref<Promise<T>>`, made with `Make<Promise<T>>()`.
template <class T>
class Promise : public Tracked
{
public:
    using Listener = Action<T>;
    using FailListener = Action<std::string>;

    Promise& Then(Listener listener)
    {
        if (_value)
            listener(*_value);
        else if (!_error)
            _listeners.push_back(std::move(listener));
        return *this;
    }

    Promise& OnFail(FailListener listener)
    {
        if (_error)
            listener(*_error);
        else if (!_value)
            _failListeners.push_back(std::move(listener));
        return *this;
    }

    void Resolve(T value)
    {
        if (IsDone())
            return;
        _value = std::move(value);
        Ref<Promise> self = this;
        Notify(std::exchange(_listeners, {}), *_value);
        _failListeners.clear();
    }

    void Fail(std::string error)
    {
        if (IsDone())
            return;
        _error = std::move(error);
        Ref<Promise> self = this;
        Notify(std::exchange(_failListeners, {}), *_error);
        _listeners.clear();
    }

    bool IsDone() const { return _value || _error; }
    const std::optional<T>& Value() const { return _value; }

private:
    template <class Listeners, class Result>
    static void Notify(const Listeners& listeners, const Result& result)
    {
        for (const auto& listener : listeners)
        {
            try
            {
                listener(result);
            }
            catch (...)
            {
                detail::LogCallbackError("Promise", std::current_exception());
            }
        }
    }

    std::optional<T> _value;
    std::optional<std::string> _error;
    std::vector<Listener> _listeners;
    std::vector<FailListener> _failListeners;
};

} // namespace engine
