#pragma once

#include "game/economy_ui/popups/NotificationQueueManager.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// While it exists, no reward pops up and no money flies, so that a window can first show what was won.
//
//     std::optional<RewardsHold> _hold; // of the window
//     _hold.emplace(*this);             // the wheel turns
//     _hold.reset();                    // it has stopped; the window's destructor does this too
class RewardsHold
{
public:
    explicit RewardsHold(WindowControllerExtended& window)
        : _window(&window), _wereFlyInsSuspended(std::exchange(window.SuspendCurrencyFlyIns, true))
    {
        NotificationQueueManager::Suppress();
    }

    ~RewardsHold()
    {
        if (_window)
            _window->SuspendCurrencyFlyIns = _wereFlyInsSuspended;
        NotificationQueueManager::ResumeSuppression();
    }

    RewardsHold(const RewardsHold&) = delete;
    RewardsHold& operator=(const RewardsHold&) = delete;

private:
    Weak<WindowControllerExtended> _window;
    bool _wereFlyInsSuspended;
};

} // namespace game
