#include "engine/core/WiredCalls.h"

#include "engine/base/Log.h"
#include "engine/core/Object.h"

namespace engine
{

void WiredCalls::Invoke() const
{
    for (const Call& call : std::vector(Calls))
    {
        Object* target = call.Target;
        if (!target)
            continue;
        const Operation* operation = target->GetType().FindOperation(call.Operation);
        if (!operation)
        {
            log::Error("[WiredCalls] Invoke() - {} has no operation \"{}\"; nothing is called",
                       target->GetType().Name(), call.Operation);
            continue;
        }
        try
        {
            operation->Call(*target, call.Argument);
        }
        catch (...)
        {
            detail::LogCallbackError("Wired callback", std::current_exception());
        }
    }
}

} // namespace engine
