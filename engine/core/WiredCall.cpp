#include "engine/core/WiredCall.h"

#include <fmt/format.h>

#include "engine/base/Json.h"

namespace engine
{
namespace detail
{

bool ReadWiredCalls(const Json& json, std::vector<WiredCall>& calls, ReadContext& context)
{
    const std::span<const Json> items =
        json.IsArray() ? json.Items() : std::span(&json, json.IsNull() ? 0 : 1);
    for (const Json& item : items)
    {
        const Json& name = item.IsObject() ? item["call"] : item;
        if (!name.IsText())
            return false;
        Ref<Tracked> target;
        WiredCall call;
        call.Call = context.FindOperation(name.AsText(), target);
        call.Target = target.Get();
        if (!call.Call)
        {
            context.Mistake(item, fmt::format("there is no operation \"{}\"", name.AsText()));
            continue;
        }
        if (const Json* with = item.IsObject() ? item.Find("with") : nullptr)
        {
            const ValueType* kind = call.Call->Argument;
            if (!kind || !kind->ReadAny(*with, call.Argument, context))
            {
                context.Mistake(
                    *with, fmt::format("{} takes {}", name.AsText(), kind ? kind->Name() : "no argument"));
                continue;
            }
            call.HasArgument = true;
        }
        calls.push_back(std::move(call));
    }
    return true;
}

} // namespace detail

WiredCall WiredCall::CopiedFor(CopyContext& context) const
{
    WiredCall copy = *this;
    if (Tracked* twin = Target ? context.TwinOf(Target) : nullptr)
        copy.Target = twin;
    if (Tracked* twin = Argument.Object() ? context.TwinOf(Argument.Object()) : nullptr)
        copy.Argument = twin;
    return copy;
}

void WiredCall::Run(const Any& eventArgument) const
{
    if (Tracked* target = Target)
        Call->Call(*target, HasArgument ? Argument : eventArgument);
}

} // namespace engine
