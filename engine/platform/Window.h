#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include <glm/vec2.hpp>

namespace engine::platform
{

struct InputEvent
{
    enum class Kind : uint8_t
    {
        PointerDown,
        PointerMove,
        PointerUp,
        PointerCancel, // the touch was cancelled: not a tap
        Wheel,
        KeyDown,
        KeyUp,
        Text, // typed characters
        Resized,
        FocusGained,
        FocusLost,
        Minimised,
        Restored,
        LowMemory,
        Quit
    };

    Kind What = Kind::Quit;
    glm::vec2 Position{0.f}; // window pixels, y up from the lower left; Wheel: steps; Resized: the new size
    int64_t Finger = 0;      // 0 is the left mouse button
    int Key = 0;             // ASCII or one of `keys`; the phone's back key and Escape are 27
    bool Repeat = false;
    std::string Characters; // UTF-8
};

namespace keys
{
constexpr int Backspace = 8, Tab = 9, Enter = 13, Back = 27, Delete = 127;
constexpr int Home = 0x14a, End = 0x14d, Right = 0x14f, Left = 0x150, Down = 0x151, Up = 0x152;
} // namespace keys

enum class Display
{
    Window,    // on the screen
    Offscreen, // drawn, in software if needed, but seen only by `shot`
    None       // headless
};

struct WindowOptions
{
    Display Mode = Display::Window;
    std::string Title;
    glm::ivec2 Size{540, 960};
    bool VSync = true;
    glm::ivec2 IconSize{0};
    std::vector<uint8_t> Icon; // RGBA, rows from the bottom up; empty: the desktop's default
};

// The window, or its offscreen replacement, with its drawing context and raw input. Main thread only.
class Window
{
public:
    // Null if nothing can be drawn; one log line says why. The game can still run headless.
    static std::unique_ptr<Window> Open(const WindowOptions& options);
    virtual ~Window() = default;

    virtual glm::ivec2 PixelSize() const = 0; // differs from the requested size on high-density screens
    virtual void SetTitle(const std::string& title) = 0;
    virtual void SetVSync(bool on) = 0;
    virtual void Minimise() = 0; // reported as if the player had done it

    // Appends what happened since the last call.
    virtual void Poll(std::vector<InputEvent>& events) = 0;

    // Shows the finished frame. With a target rate it sleeps for the rest of the frame's time.
    virtual void Present() = 0;
    virtual void SetTargetFrameRate(int framesPerSecond) = 0; // 0: as fast as possible

    virtual void StartTextInput() = 0;
    virtual void StopTextInput() = 0;
};

} // namespace engine::platform
