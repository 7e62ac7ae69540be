#pragma once

#include <vector>

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"
#include "framework/core/ListWalk.h"

namespace velk
{

// Handlers in the order they joined. During a pass, handlers that join are called, handlers that leave
// aren't, and no other handler is skipped. An error in one is logged and doesn't reach the others.
template <class T>
class HandlerList
{
public:
    void Add(T& handler) { _handlers.emplace_back(&handler); }

    // Removes the first entry; a handler may be in the list several times.
    bool Remove(const T& handler)
    {
        for (size_t i = 0; i < _handlers.size(); ++i)
            if (_handlers[i].Get() == &handler)
            {
                RemoveAt(i);
                return true;
            }
        return false;
    }

    template <class Call>
    void ForEach(const char* where, Call call)
    {
        ListWalk walk(_walks);
        while (walk.Next < _handlers.size())
        {
            Ref<T> handler = _handlers[walk.Next++];
            if (!handler)
            {
                RemoveAt(walk.Next - 1);
                continue;
            }
            try
            {
                call(*handler);
            }
            catch (...)
            {
                engine::detail::LogCallbackError(where, std::current_exception());
            }
        }
    }

private:
    void RemoveAt(size_t index)
    {
        _handlers.erase(_handlers.begin() + ptrdiff_t(index));
        _walks.OnRemoved(index);
    }

    std::vector<Ref<T>> _handlers;
    ListWalks _walks;
};

} // namespace velk
