#pragma once

#include "framework/view/window/BaseWindowController.h"

namespace velk
{

// While it lives, the player can neither use the window nor leave it. Several may hold one window.
//
//     std::optional<WindowLock> _lock;
//     _lock.emplace(window); // what was paid for is on its way
//     _lock.reset();         // it is there; also when its holder goes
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
