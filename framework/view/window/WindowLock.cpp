#include "framework/view/window/WindowLock.h"

#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

RunStatic<std::vector<const WindowLock*>> ActiveLocks;

} // namespace

WindowLock::WindowLock(BaseWindowController& window) : _window(&window)
{
    ActiveLocks->push_back(this);
    window.SetInteractive(false);
}

WindowLock::~WindowLock()
{
    std::erase(*ActiveLocks, this);
    if (_window && std::ranges::none_of(*ActiveLocks, [this](const WindowLock* other) {
            return other->_window.Get() == _window.Get();
        }))
        _window->SetInteractive(true);
}

} // namespace velk
