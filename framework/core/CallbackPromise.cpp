#include "framework/core/CallbackPromise.h"

#include <algorithm>

namespace velk
{

void CallbackPromise::OnFulfilled(Action<> callback, int priority)
{
    if (_state == CallbackPromiseState::Fulfilled)
    {
        callback();
        return;
    }
    CallbackWithPriority record{priority, std::move(callback)};
    if (std::ranges::find(_callbacks, record) != _callbacks.end())
        return;
    auto position = std::ranges::upper_bound(_callbacks, priority, {}, &CallbackWithPriority::Priority);
    _callbacks.insert(position, std::move(record));
}

void CallbackPromise::DispatchCallbacks()
{
    std::vector<CallbackWithPriority> called;
    for (auto waiting = _callbacks; !waiting.empty();)
    {
        for (const CallbackWithPriority& record : waiting)
            if (std::ranges::find(_callbacks, record) != _callbacks.end())
                record.Callback();
        called.insert(called.end(), waiting.begin(), waiting.end());
        waiting = _callbacks;
        std::erase_if(waiting,
                      [&](const auto& record) { return std::ranges::find(called, record) != called.end(); });
    }
    _state = CallbackPromiseState::Fulfilled;
}

void CallbackPromise::Clear()
{
    _callbacks.clear();
    _state = CallbackPromiseState::Pending;
}

} // namespace velk
