#include "framework/core/ConsumableSignal.h"

namespace velk
{

bool ConsumableSignal::HasListener(const Callback& callback) const
{
    return std::ranges::find(_listeners, callback, &Listener::Call) != _listeners.end();
}

void ConsumableSignal::AddListener(Callback callback, int priority)
{
    if (HasListener(callback))
        return;
    auto position = std::ranges::upper_bound(_listeners, priority, {}, &Listener::Priority);
    _listeners.insert(position, {priority, std::move(callback)});
}

void ConsumableSignal::RemoveListener(const Callback& callback)
{
    std::erase_if(_listeners, [&](const Listener& listener) { return listener.Call == callback; });
}

void ConsumableSignal::RemoveAllListeners()
{
    _listeners.clear();
    _baseListeners.clear();
}

bool ConsumableSignal::Dispatch()
{
    for (const Listener& listener : std::vector(_listeners))
        if (HasListener(listener.Call) && listener.Call())
            return true;
    for (const BaseListener& listener : std::vector(_baseListeners))
        listener(*this, {});
    return false;
}

} // namespace velk
