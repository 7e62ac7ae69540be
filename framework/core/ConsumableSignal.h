#pragma once

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// Asks its listeners one after another, lowest priority number first, until one returns true. Listeners
// of equal priority are asked in the order they were added.
class ConsumableSignal : public ABaseSignal
{
public:
    using Callback = Func<bool>;

    // A callback that was already added keeps its first priority.
    void AddListener(Callback callback, int priority);
    void RemoveListener(const Callback& callback);

    // Returns true if a listener consumed the signal. Only an unconsumed signal reaches the base listeners.
    // Listeners added during a dispatch are first asked in the next one; removed ones are no longer asked.
    bool Dispatch();

    void RemoveAllListeners() override;
    std::vector<std::type_index> GetTypes() const override { return {}; }

private:
    struct Listener
    {
        int Priority;
        Callback Call;
    };

    bool HasListener(const Callback& callback) const;

    std::vector<Listener> _listeners;
};

} // namespace velk
