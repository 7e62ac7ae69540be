#pragma once

#include "engine/platform/Window.h"
#include "engine/services/LocalServices.h"

namespace engine
{

// The app in a window, which must outlive it: `UseDevice<IAppHost>(std::make_shared<WindowAppHost>(window))`.
class WindowAppHost : public LocalAppHost
{
public:
    explicit WindowAppHost(platform::Window& window) : _window(window) {}

    // The game pauses when the window reports that it is minimised, and goes on when it is restored.
    void MoveToBack() override { _window.Minimise(); }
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
    platform::Window& _window;
};

} // namespace engine
