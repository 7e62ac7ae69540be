#pragma once

#include <memory>

#include "engine/platform/Window.h"

namespace engine::platform
{

// Both return null and log one line if the window can't be opened.
std::unique_ptr<Window> OpenOffscreen(const WindowOptions& options);
std::unique_ptr<Window> OpenOnScreen(const WindowOptions& options);

} // namespace engine::platform
