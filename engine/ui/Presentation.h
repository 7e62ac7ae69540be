#pragma once

namespace engine::platform
{
class Window;
}

namespace engine
{

// Makes layout, pointers and drawing part of each frame.
class Presentation
{
public:
    // Call once, before the first `Runtime::Start`. Everything runs headless until a window is set.
    static void Install();

    // From now on each frame is drawn into the window, and input comes from it. Null: headless again. The
    // code that opened the window must also start `draw::Graphics`.
    static void SetWindow(platform::Window* window);

    // Runs only touches, layout and drawing, for a page of the phone that covers the paused game. Input must
    // be read before.
    static void RunWhilePaused();
};

} // namespace engine
