#pragma once

#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// What all safe signals share, whatever their arguments.
class BaseSafeSignal : public ABaseSignal
{
public:
    // Reports what listeners of signals without arguments throw. Errors in other listeners are dropped.
    static inline RunStatic<Event<const std::exception&>> OnExceptionEvent;

    void AddBaseListenerOnce(BaseListener callback) { AddTo(_onceBaseListeners, std::move(callback)); }

protected:
    template <class T>
    static void AddTo(std::vector<T>& list, T callback)
    {
        if (std::ranges::find(list, callback) == list.end())
            list.push_back(std::move(callback));
    }

    std::vector<BaseListener> _onceBaseListeners;
};

// A signal with two lists: listeners that stay and listeners that are called once. One callback may be in
// both. An error in a listener never leaves `Dispatch`, but one in a base listener does.
template <class... Args>
class SafeSignal : public BaseSafeSignal
{
public:
    using Callback = Action<Args...>;

    void AddListener(Callback callback) { AddTo(_listeners, std::move(callback)); }
    void AddOnce(Callback callback) { AddTo(_onceListeners, std::move(callback)); }
    void RemoveListener(const Callback& callback) { std::erase(_listeners, callback); }

    void RemoveAllListeners() override
    {
        _listeners.clear();
        _onceListeners.clear();
        _baseListeners.clear();
        _onceBaseListeners.clear();
    }

    const std::vector<Callback>& Listeners() const { return _listeners; }
    void SetListeners(std::vector<Callback> listeners) { _listeners = std::move(listeners); }
    std::vector<std::type_index> GetTypes() const override { return {std::type_index(typeid(Args))...}; }

    void Dispatch(Args... args)
    {
        CallAll(std::vector(_listeners), args...);
        CallAll(std::vector(_onceListeners), args...);
        _onceListeners.clear();

        if (_baseListeners.empty() && _onceBaseListeners.empty())
            return;
        const std::vector<Any> packed{Any(args)...};
        for (const BaseListener& listener : std::vector(_baseListeners))
            listener(*this, packed);
        for (const BaseListener& listener : std::vector(_onceBaseListeners))
            listener(*this, packed);
        _onceBaseListeners.clear();
    }

private:
    static void CallAll(const std::vector<Callback>& callbacks, const Args&... args)
    {
        for (const Callback& callback : callbacks)
        {
            try
            {
                callback(args...);
            }
            catch (const std::exception& error)
            {
                if constexpr (sizeof...(Args) == 0)
                    (*OnExceptionEvent)(error);
            }
        }
    }

    std::vector<Callback> _listeners, _onceListeners;
};

} // namespace velk
