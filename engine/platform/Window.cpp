#include "engine/platform/Window.h"

#include <dlfcn.h>
#include <link.h>

#include "engine/platform/WindowKinds.h"

namespace engine::platform
{
namespace
{

// The graphics driver is unloaded with its last window and leaks memory each time. This keeps it loaded,
// which also makes the next window open faster.
void KeepLibrariesLoaded()
{
    std::vector<std::string> names;
    dl_iterate_phdr(
        [](dl_phdr_info* library, size_t, void* all) {
            static_cast<std::vector<std::string>*>(all)->emplace_back(library->dlpi_name);
            return 0;
        },
        &names);
    for (const std::string& name : names)
        if (!name.empty())
            dlopen(name.c_str(), RTLD_LAZY | RTLD_NOLOAD | RTLD_NODELETE);
}

} // namespace

std::unique_ptr<Window> Window::Open(const WindowOptions& options)
{
    if (options.Mode == Display::None)
        return nullptr;
    auto window = options.Mode == Display::Window ? OpenOnScreen(options) : OpenOffscreen(options);
    if (window)
        KeepLibrariesLoaded();
    return window;
}

} // namespace engine::platform
