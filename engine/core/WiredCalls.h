#pragma once

#include "engine/core/Values.h"

namespace engine
{

// A callback that content wires: an operation of an object, with a fixed argument or the event's own.
//
//     "onClick": ["Shop.Open", { "call": "Shop.Select", "with": 3 }]
//
// Copies of a template call the copy's own objects.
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

    // In order, each in its own guard.
    void Invoke(const Any& eventArgument = {}) const;
};

// What a widget reports: first the callbacks wired in content, then the listeners added in code.
template <class... Args>
class WidgetEvent : public Signal<Args...>
{
public:
    WiredCalls Wired;

    void Invoke(Args... args)
    {
        if (!Wired.Calls.empty())
            Wired.Invoke(WiredCall::FirstOf(args...));
        this->Dispatch(args...);
    }
};

template <>
struct ValueIo<WiredCalls>
{
    static bool Read(const Json& json, WiredCalls& value, ReadContext& context);
    static void Write(const WiredCalls& value, JsonWriter& writer, WriteContext& context);
    static void Copy(const WiredCalls& from, WiredCalls& to, CopyContext& context);
    static std::string Name() { return "callbacks like \"Shop.Open\""; }
};

// Listeners added in code are neither written nor copied.
template <class... Args>
struct ValueIo<WidgetEvent<Args...>>
{
    using Value = WidgetEvent<Args...>;
    using Calls = ValueIo<WiredCalls>;
    static bool Read(const Json& json, Value& value, ReadContext& context)
    {
        return Calls::Read(json, value.Wired, context);
    }
    static void Write(const Value& value, JsonWriter& writer, WriteContext& context)
    {
        Calls::Write(value.Wired, writer, context);
    }
    static void Copy(const Value& from, Value& to, CopyContext& context)
    {
        Calls::Copy(from.Wired, to.Wired, context);
    }
    static std::string Name() { return Calls::Name(); }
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
