#include "devtools/Play.h"

#include "engine/core/Runtime.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/ui/Presentation.h"

namespace devtools
{

int Play(GameRun& game, const Arguments& arguments)
{
    engine::platform::WindowOptions options;
    options.Title = "Merger";
    options.Size = arguments.Size;
    const auto window = engine::platform::Window::Open(options);
    if (!window)
        return 1;
    engine::Presentation::SetWindow(window.get());
    game.Start();
    while (game.IsRunning())
    {
        engine::Runtime::Frame();
        window->Present();
        game.QuitWhenAsked();
    }
    engine::Presentation::SetWindow(nullptr);
    return 0;
}

} // namespace devtools
