#pragma once

#include "engine/core/Values.h"

namespace engine
{

// A callback that content sets up: an operation of an object, with a fixed argument or the event's own.
//
//     "onClick": ["Shop.Open", { "call": "Shop.Select", "with": 3 }]
//
// A described field of type `Action`, `Signal` or `Event` accepts them. They are called before all listeners
// that code adds, and in copies of a template they call the copy's own objects.
struct WiredCall
{
    Weak<Tracked> Target;
    const Operation* Call = nullptr;
    Any Argument;
    bool HasArgument = false;

    // Does nothing once the target is gone.
    void Invoke(const Any& eventArgument) const;
    WiredCall CopiedFor(CopyContext& context) const;

    template <class... Args>
    void operator()(const Args&... args) const
    {
        Invoke(FirstOf(args...));
    }

    static Any FirstOf() { return {}; }
    template <class T, class... Rest>
    static Any FirstOf(const T& value, const Rest&...)
    {
        if constexpr (std::is_copy_constructible_v<T>)
            return Any(value);
        else
            return {};
    }
};

struct WiredCalls
{
    std::vector<WiredCall> Calls;

    // Calls them in order, each in its own try block.
    void Invoke(const Any& eventArgument = {}) const;
};

template <>
struct ValueIo<WiredCalls>
{
    static bool Read(const Json& json, WiredCalls& value, ReadContext& context);
    static void Write(const WiredCalls& value, JsonWriter& writer, WriteContext& context);
    static void Copy(const WiredCalls& from, WiredCalls& to, CopyContext& context);
    static std::string Name() { return "callbacks like \"Shop.Open\""; }
};

namespace detail
{

// Listeners added in code are neither written nor copied.
template <class E>
struct WiredEventIo
{
    using Listener = typename E::Listener;
    static bool Read(const Json& json, E& event, ReadContext& context)
    {
        WiredCalls wired;
        if (!ValueIo<WiredCalls>::Read(json, wired, context))
            return false;
        for (WiredCall& call : wired.Calls)
            event.Add(Listener(std::move(call)));
        return true;
    }
    static void Write(const E&, JsonWriter& writer, WriteContext&) { WriteNull(writer); }
    static void Copy(const E& from, E& to, CopyContext& context)
    {
        from.ForEach([&](const Listener& listener) {
            if (const auto* call = listener.template Function<WiredCall>())
                to.Add(Listener(call->CopiedFor(context)));
        });
    }
    static std::string Name() { return ValueIo<WiredCalls>::Name(); }
};

} // namespace detail

template <class... Args>
struct ValueIo<Signal<Args...>> : detail::WiredEventIo<Signal<Args...>>
{
};
template <class... Args>
struct ValueIo<Event<Args...>> : detail::WiredEventIo<Event<Args...>>
{
};

template <class... Args>
struct ValueIo<Delegate<void(Args...)>>
{
    using Value = Delegate<void(Args...)>;
    static bool Read(const Json& json, Value& value, ReadContext& context)
    {
        WiredCalls wired;
        if (!ValueIo<WiredCalls>::Read(json, wired, context) || wired.Calls.size() > 1)
            return false;
        value = wired.Calls.empty() ? Value() : Value(std::move(wired.Calls.front()));
        return true;
    }
    static void Write(const Value&, JsonWriter& writer, WriteContext&) { detail::WriteNull(writer); }
    static void Copy(const Value& from, Value& to, CopyContext& context)
    {
        if (const auto* call = from.template Function<WiredCall>())
            to = Value(call->CopiedFor(context));
    }
    static std::string Name() { return "a callback like \"Shop.Open\""; }
};

} // namespace engine
