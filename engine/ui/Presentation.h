#pragma once

namespace engine::platform
{
class Window;
}

namespace engine
{

// Brings layout, pointers and drawing into the frame.
class Presentation
{
public:
    // Once, before the first `Runtime::Start`. Everything then runs headless.
    static void Install();

    // From now on each frame is drawn, and input comes from there. Null: headless again. Drawing itself
    // (draw::Graphics) is started by whoever opened the window.
    static void SetWindow(platform::Window* window);
};

} // namespace engine
