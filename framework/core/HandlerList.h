#pragma once

#include <vector>

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// Handlers in the order they joined. Who joins during a pass is called in it, who leaves is not, and
// nobody is skipped. An error in one is logged and does not reach the others.
template <class T>
class HandlerList
{
public:
    void Add(T& handler) { _handlers.emplace_back(&handler); }

    // Takes out the first entry; a handler may stand here several times.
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
        Pass pass{0, _innermost};
        _innermost = &pass;
        while (pass.Next < _handlers.size())
        {
            Ref<T> handler = _handlers[pass.Next];
            if (!handler)
            {
                RemoveAt(pass.Next);
                continue;
            }
            ++pass.Next;
            try
            {
                call(*handler);
            }
            catch (...)
            {
                engine::detail::LogCallbackError(where, std::current_exception());
            }
        }
        _innermost = pass.Outer;
    }

private:
    struct Pass
    {
        size_t Next;
        Pass* Outer;
    };

    void RemoveAt(size_t index)
    {
        _handlers.erase(_handlers.begin() + ptrdiff_t(index));
        for (Pass* pass = _innermost; pass; pass = pass->Outer)
            if (index < pass->Next)
                --pass->Next;
    }

    std::vector<Ref<T>> _handlers;
    Pass* _innermost = nullptr;
};

} // namespace velk
