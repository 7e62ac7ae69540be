#pragma once

#include "engine/core/Values.h"

namespace engine
{

// A callback that content wires: an operation of an object, with a fixed argument or the event's own.
//
//     "onClick": ["Shop.Open", { "call": "Shop.Select", "with": 3 }]
//
// An `Action`, `Event` or `Signal` with a described field takes one or several of them. Copies of a
// template call the copy's objects. Listeners added by code are neither written nor copied.
class WiredCall
{
public:
    Weak<Tracked> Target;
    const Operation* Call = nullptr;
    Any Argument;
    bool HasArgument = false;

    template <class... Args>
    void operator()(Args... args) const
    {
        if constexpr (sizeof...(Args) == 0)
            Run({});
        else
            Run(First(args...));
    }

    WiredCall CopiedFor(CopyContext& context) const;

private:
    template <class T, class... Rest>
    static Any First(const T& value, const Rest&...)
    {
        if constexpr (std::is_copy_constructible_v<T>)
            return Any(value);
        else
            return {};
    }
    void Run(const Any& eventArgument) const;
};

namespace detail
{

bool ReadWiredCalls(const Json& json, std::vector<WiredCall>& calls, ReadContext& context);

// Several callbacks in one field.
template <class E>
struct WiredEventIo
{
    using Handler = typename E::Listener;
    static bool Read(const Json& json, E& event, ReadContext& context)
    {
        std::vector<WiredCall> calls;
        if (!ReadWiredCalls(json, calls, context))
            return false;
        for (WiredCall& call : calls)
            event.Add(Handler(std::move(call)));
        return true;
    }
    static void Write(const E&, JsonWriter& writer, WriteContext&) { WriteNull(writer); }
    static void Copy(const E& from, E& to, CopyContext& context)
    {
        from.ForEach(
            [&](const Handler& handler)
            {
                if (const auto* call = handler.template Function<WiredCall>())
                    to.Add(Handler(call->CopiedFor(context)));
            });
    }
    static bool Equal(const E&, const E&) { return false; }
    static std::string Name() { return "callbacks: \"Object.Operation\""; }
};

} // namespace detail

template <class... Args>
struct ValueIo<Event<Args...>> : detail::WiredEventIo<Event<Args...>>
{
};
template <class... Args>
struct ValueIo<Signal<Args...>> : detail::WiredEventIo<Signal<Args...>>
{
};

template <class... Args>
struct ValueIo<Delegate<void(Args...)>>
{
    using Callback = Delegate<void(Args...)>;
    static bool Read(const Json& json, Callback& callback, ReadContext& context)
    {
        std::vector<WiredCall> calls;
        if (!detail::ReadWiredCalls(json, calls, context) || calls.size() > 1)
            return false;
        callback = calls.empty() ? Callback() : Callback(std::move(calls.front()));
        return true;
    }
    static void Write(const Callback&, JsonWriter& writer, WriteContext&) { detail::WriteNull(writer); }
    static void Copy(const Callback& from, Callback& to, CopyContext& context)
    {
        if (const auto* call = from.template Function<WiredCall>())
            to = Callback(call->CopiedFor(context));
    }
    static std::string Name() { return "a callback: \"Object.Operation\""; }
};

} // namespace engine
