#include "engine/platform/Window.h"

#include "engine/platform/WindowKinds.h"

namespace engine::platform
{

std::unique_ptr<Window> Window::Open(const WindowOptions& options)
{
    switch (options.Mode)
    {
    case Display::Window:
        return OpenOnScreen(options);
    case Display::Offscreen:
        return OpenOffscreen(options);
    case Display::None:
        break;
    }
    return nullptr;
}

} // namespace engine::platform
