#pragma once

#include <string>
#include <vector>

#include "engine/core/Signal.h"

namespace engine
{

class Object;

// Callbacks that content wires: "onClick": ["Shop.Open", { "call": "Shop.Select", "with": 3 }]. Copies of
// a template call the copy's own objects.
struct WiredCalls
{
    struct Call
    {
        Ref<Object> Target;
        std::string Operation;
        Any Argument;
    };
    std::vector<Call> Calls;

    // In order, each in its own guard.
    void Invoke() const;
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
            Wired.Invoke();
        this->Dispatch(args...);
    }
};

} // namespace engine
