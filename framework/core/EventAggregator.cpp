#include "framework/core/EventAggregator.h"

namespace velk
{

void EventAggregator::Deliver(IEvent& event, TypeKey asType)
{
    auto found = _handlers.find(asType);
    if (found == _handlers.end())
        return;
    _propagation[asType] = {};

    std::exception_ptr firstError;
    for (HandlerPriority priority : {HandlerPriority::High, HandlerPriority::Normal})
    {
        auto group = found->second.find(priority);
        if (group != found->second.end())
        {
            try
            {
                auto handlers = group->second; // a handler may dispose the aggregator
                handlers->Trigger(event, *this);
            }
            catch (...)
            {
                if (!DelayExceptionsOnTrigger)
                    throw;
                if (!firstError)
                    firstError = std::current_exception();
            }
        }
        if (_handlers.empty() || _propagation[asType].Stopped)
            break;
    }
    if (firstError)
        std::rethrow_exception(firstError);
}

int EventAggregator::GetNumberOfHandlers() const
{
    int count = 0;
    for (const auto& [type, groups] : _handlers)
        for (const auto& [priority, group] : groups)
            count += group->Count();
    return count;
}

bool EventAggregator::IsStoppedImmediately(const IEvent& event) const
{
    auto found = _propagation.find(typeid(event));
    return found != _propagation.end() && found->second.StoppedImmediately;
}

void EventAggregator::Dispose()
{
    _handlers.clear();
    _pool.clear();
    _propagation.clear();
}

} // namespace velk
