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

    // Touches, layout and drawing alone, for a page of the phone that covers the paused game. Input has to be
    // read before.
    static void RunWhilePaused();
};

} // namespace engine
