#include "framework/view/window/WindowLock.h"

#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

RunStatic<std::vector<const WindowLock*>> Held;

} // namespace

WindowLock::WindowLock(BaseWindowController& window) : _window(&window)
{
    Held->push_back(this);
    window.SetInteractive(false);
}

WindowLock::~WindowLock()
{
    std::erase(*Held, this);
    if (_window && std::ranges::none_of(*Held, [this](const WindowLock* other)
                                        { return other->_window.Get() == _window.Get(); }))
        _window->SetInteractive(true);
}

} // namespace velk
