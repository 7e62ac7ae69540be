#pragma once

#include <algorithm>
#include <exception>
#include <memory>
#include <typeindex>
#include <vector>

#include "engine/core/Any.h"
#include "engine/core/Delegate.h"

namespace engine
{

namespace detail
{
// Logs what a callback threw; the frame goes on.
void LogCallbackError(const char* where, const std::exception_ptr& error);
} // namespace detail

// For listeners that don't know a signal's arguments.
class ABaseSignal
{
public:
    using BaseListener = Action<ABaseSignal&, const std::vector<Any>&>;

    virtual ~ABaseSignal() = default;
    virtual std::vector<std::type_index> GetTypes() const = 0;
    virtual void RemoveAllListeners() = 0;

    void AddBaseListener(BaseListener listener)
    {
        if (!listener.IsEmpty() && std::ranges::find(_baseListeners, listener) == _baseListeners.end())
            _baseListeners.push_back(std::move(listener));
    }
    void RemoveBaseListener(const BaseListener& listener) { std::erase(_baseListeners, listener); }

protected:
    std::vector<BaseListener> _baseListeners;
};

// A list of listeners, called in the order in which they were added, each in its own try block. A listener
// that is already in the list isn't added again. One added during a dispatch is first called by the next; one
// removed during a dispatch is still called by it, unless its target was destroyed.
template <class... Args>
class Signal : public ABaseSignal
{
public:
    using Listener = Action<Args...>;

    void Add(Listener listener) { Insert(std::move(listener), false); }

    // Called by the next dispatch only.
    void AddOnce(Listener listener) { Insert(std::move(listener), true); }

    void Remove(const Listener& listener)
    {
        if (!Contains(listener))
            return;
        std::erase_if(Writable(), [&](const Entry& entry) { return entry.Call == listener; });
    }

    void RemoveAllListeners() override
    {
        _entries.reset();
        _baseListeners.clear();
    }

    bool Contains(const Listener& listener) const
    {
        return _entries && std::ranges::any_of(*_entries, [&](const Entry& e) { return e.Call == listener; });
    }

    bool HasListeners() const
    {
        return _entries && std::ranges::any_of(*_entries, [](const Entry& e) { return bool(e.Call); });
    }

    template <class F>
    void ForEach(F visit) const
    {
        if (_entries)
            for (const Entry& entry : *_entries)
                visit(entry.Call);
    }

    void Dispatch(Args... args)
    {
        if (_entries && !_entries->empty())
            DispatchTo(_entries, args...);
        if (!_baseListeners.empty())
            DispatchToBaseListeners(args...);
    }

    std::vector<std::type_index> GetTypes() const override { return {std::type_index(typeid(Args))...}; }

private:
    struct Entry
    {
        Listener Call;
        bool Once;
    };
    using Entries = std::vector<Entry>;

    void Insert(Listener listener, bool once)
    {
        if (listener.IsEmpty() || Contains(listener))
            return;
        Entries& entries = Writable();
        if (entries.size() == entries.capacity()) // else a signal that is never sent keeps dead ones
            std::erase_if(entries, [](const Entry& entry) { return entry.Call.IsExpired(); });
        entries.push_back({std::move(listener), once});
    }

    // A dispatch that is under way continues over the old list.
    Entries& Writable()
    {
        if (!_entries)
            _entries = std::make_shared<Entries>();
        else if (_entries.use_count() > 1)
            _entries = std::make_shared<Entries>(*_entries);
        return *_entries;
    }

    void DispatchTo(std::shared_ptr<Entries> entries, Args... args)
    {
        bool sweep = false;
        for (const Entry& entry : *entries)
            sweep |= entry.Once || entry.Call.IsExpired();
        if (sweep)
            std::erase_if(Writable(),
                          [](const Entry& entry) { return entry.Once || entry.Call.IsExpired(); });

        for (const Entry& entry : *entries)
        {
            try
            {
                entry.Call(args...);
            }
            catch (...)
            {
                detail::LogCallbackError("Signal", std::current_exception());
            }
        }
    }

    void DispatchToBaseListeners(const Args&... args)
    {
        std::vector<Any> packed;
        (packed.push_back(Pack(args)), ...);
        for (const BaseListener& listener : std::vector(_baseListeners))
            listener(*this, packed);
    }

    template <class T>
    static Any Pack(const T& value)
    {
        if constexpr (std::is_copy_constructible_v<T>)
            return Any(value);
        else
            return Any();
    }

    std::shared_ptr<Entries> _entries;
};

// A multicast field: it may hold the same callback several times, and `Remove` removes the last equal one. An
// exception reaches the caller.
template <class... Args>
class Event
{
public:
    using Handler = Action<Args...>;
    using Listener = Handler;

    void Add(Handler handler)
    {
        if (handler.IsEmpty())
            return;
        auto& handlers = Writable();
        if (handlers.size() == handlers.capacity())
            std::erase_if(handlers, [](const Handler& old) { return old.IsExpired(); });
        handlers.push_back(std::move(handler));
    }

    void Remove(const Handler& handler)
    {
        if (!_handlers)
            return;
        auto& handlers = Writable();
        auto found = std::find(handlers.rbegin(), handlers.rend(), handler);
        if (found != handlers.rend())
            handlers.erase(std::next(found).base());
    }

    Event& operator+=(Handler handler)
    {
        Add(std::move(handler));
        return *this;
    }

    Event& operator-=(const Handler& handler)
    {
        Remove(handler);
        return *this;
    }

    template <class F>
    void ForEach(F visit) const
    {
        if (_handlers)
            for (const Handler& handler : *_handlers)
                visit(handler);
    }
    void Clear() { _handlers.reset(); }
    bool IsEmpty() const { return !_handlers || _handlers->empty(); }

    void operator()(Args... args) const
    {
        auto handlers = _handlers;
        if (!handlers)
            return;
        for (const Handler& handler : *handlers)
            handler(args...);
    }

private:
    std::vector<Handler>& Writable()
    {
        if (!_handlers)
            _handlers = std::make_shared<std::vector<Handler>>();
        else if (_handlers.use_count() > 1)
            _handlers = std::make_shared<std::vector<Handler>>(*_handlers);
        return *_handlers;
    }

    std::shared_ptr<std::vector<Handler>> _handlers;
};

} // namespace engine
