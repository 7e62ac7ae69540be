#include "devtools/Play.h"

#include <thread>

#include "engine/core/Runtime.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/services/Device.h"
#include "engine/services/LocalServices.h"
#include "engine/ui/Presentation.h"

namespace devtools
{
namespace
{

using engine::platform::Window;

// What the game asks of the phone's screen, the window does.
class WindowHost : public engine::LocalAppHost
{
public:
    explicit WindowHost(Window& window) : _window(window) {}
    void SetTargetFps(int framesPerSecond) override
    {
        LocalAppHost::SetTargetFps(framesPerSecond);
        _window.SetTargetFrameRate(framesPerSecond);
    }
    void SetVsync(bool on) override
    {
        LocalAppHost::SetVsync(on);
        _window.SetVSync(on);
    }

private:
    Window& _window;
};

bool StartDrawing(const Window& window)
{
    auto renderer = engine::draw::CreateGlRenderer(window.PixelSize());
    if (!renderer)
        return false;
    engine::draw::Graphics::Start(std::move(renderer), GameRun::ArtFolders());
    return true;
}

} // namespace

int Play(GameRun& game, const Arguments& arguments)
{
    engine::platform::WindowOptions options;
    options.Title = "Merger";
    options.Size = arguments.Size;
    const auto window = Window::Open(options);
    if (!window || !StartDrawing(*window))
        return 1; // the log says why

    engine::Presentation::SetWindow(window.get());
    engine::Runtime::OnRuntimeStart(
        [&] { engine::UseDevice<engine::IAppHost>(std::make_shared<WindowHost>(*window)); });
    game.Start();
    while (game.IsRunning())
    {
        engine::Runtime::Frame();
        if (engine::Runtime::IsPaused()) // nothing is shown, so nothing sets the pace
            std::this_thread::sleep_for(std::chrono::milliseconds(20));
        game.QuitWhenAsked();
    }
    engine::Presentation::SetWindow(nullptr);
    engine::draw::Graphics::Stop();
    return 0;
}

} // namespace devtools
