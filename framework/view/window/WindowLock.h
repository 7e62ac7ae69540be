#pragma once

#include "framework/view/window/BaseWindowController.h"

namespace velk
{

// While a lock exists, the player can neither use the window nor leave it. A window can have several locks.
//
//     std::optional<WindowLock> _lock;
//     _lock.emplace(window); // the purchase is on its way
//     _lock.reset();         // it has arrived; also happens when the lock's owner is destroyed
class WindowLock
{
public:
    explicit WindowLock(BaseWindowController& window);
    ~WindowLock();
    WindowLock(const WindowLock&) = delete;
    WindowLock& operator=(const WindowLock&) = delete;

private:
    Weak<BaseWindowController> _window;
};

} // namespace velk
