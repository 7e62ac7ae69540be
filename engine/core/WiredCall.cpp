#include "engine/core/WiredCall.h"

#include <fmt/format.h>

#include "engine/base/Json.h"

namespace engine
{

void WiredCall::Invoke(const Any& eventArgument) const
{
    if (Tracked* target = Target)
        Call->Call(*target, HasArgument ? Argument : eventArgument);
}

WiredCall WiredCall::CopiedFor(CopyContext& context) const
{
    WiredCall copy = *this;
    if (Tracked* twin = Target ? context.TwinOf(Target) : nullptr)
        copy.Target = twin;
    if (Tracked* twin = Argument.Object() ? context.TwinOf(Argument.Object()) : nullptr)
        copy.Argument = twin;
    return copy;
}

void WiredCalls::Invoke(const Any& eventArgument) const
{
    for (const WiredCall& call : std::vector(Calls))
    {
        try
        {
            call.Invoke(eventArgument);
        }
        catch (...)
        {
            detail::LogCallbackError("Wired callback", std::current_exception());
        }
    }
}

namespace
{

bool ReadFixedArgument(const Json& json, WiredCall& call, ReadContext& context)
{
    const ValueType* kind = call.Call->Argument;
    call.HasArgument = true;
    if (kind && kind->ReadAny(json, call.Argument, context))
        return true;
    context.ReportError(json,
                        fmt::format("{} takes {}", call.Call->Name, kind ? kind->Name() : "no argument"));
    return false;
}

} // namespace

bool ValueIo<WiredCalls>::Read(const Json& json, WiredCalls& value, ReadContext& context)
{
    value.Calls.clear();
    if (json.IsNull())
        return true;
    const std::span<const Json> items = json.IsArray() ? json.Items() : std::span(&json, 1);
    for (const Json& item : items)
    {
        const Json& name = item.IsObject() ? item["call"] : item;
        if (!name.IsText())
            return false;
        WiredCall call;
        Ref<Tracked> target;
        call.Call = context.FindOperation(name.AsText(), target);
        call.Target = target;
        if (!call.Call)
            context.ReportError(item, fmt::format("there is no operation \"{}\"", name.AsText()));
        else if (const Json* with = item.Find("with"); !with || ReadFixedArgument(*with, call, context))
            value.Calls.push_back(std::move(call));
    }
    return true;
}

// Saves contain no callbacks.
void ValueIo<WiredCalls>::Write(const WiredCalls&, JsonWriter& writer, WriteContext&)
{
    detail::WriteNull(writer);
}

void ValueIo<WiredCalls>::Copy(const WiredCalls& from, WiredCalls& to, CopyContext& context)
{
    to.Calls.clear();
    for (const WiredCall& call : from.Calls)
        to.Calls.push_back(call.CopiedFor(context));
}

} // namespace engine
