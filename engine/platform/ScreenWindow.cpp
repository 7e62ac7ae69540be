#include <algorithm>
#include <cstdlib>
#include <string_view>
#include <utility>

#include <SDL.h>
#undef SDL_VIDEO_DRIVER_X11 // its headers define macros such as None
#include <SDL_syswm.h>
#include <dlfcn.h>
#include <poll.h>

#include "engine/base/Log.h"
#include "engine/platform/FramePace.h"
#include "engine/platform/Window.h"
#include "engine/platform/WindowKinds.h"

namespace engine::platform
{
namespace
{

using Kind = InputEvent::Kind;

int KeyOf(SDL_Keycode code)
{
    if (code == SDLK_AC_BACK)
        return keys::Back;
    // Keys without a character are identified by their place on the keyboard.
    return code & SDLK_SCANCODE_MASK ? int(code & ~SDLK_SCANCODE_MASK) + 0x100 : int(code);
}

// Keyboards for other scripts have their shortcuts in the same places as Latin ones.
bool IsVKey(const SDL_Keysym& key)
{
    return key.sym == SDLK_v || (key.sym > 0x7F && key.scancode == SDL_SCANCODE_V);
}

// Together with Alt it may be a letter.
bool IsShortcut(const SDL_Keysym& key)
{
    return key.mod & KMOD_CTRL && !(key.mod & KMOD_ALT);
}

constexpr int TitleBarHeight = 40; // points; the desktop only reveals it once the window is open

// As large as requested, or as the desktop has room for: a cut-off window would hide the lowest buttons.
glm::ivec2 FitDesktop(glm::ivec2 size)
{
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room))
        return size;
    const glm::vec2 fraction = glm::vec2(room.w, room.h - TitleBarHeight) / glm::vec2(size);
    return glm::ivec2(glm::vec2(size) * std::min({1.f, fraction.x, fraction.y}));
}

// Logging out takes the Wayland desktop away. The library that draws title bars would then wait for it
// forever, and the game could neither save nor quit.
bool IsDesktopGone([[maybe_unused]] SDL_Window* window)
{
#ifdef SDL_VIDEO_DRIVER_WAYLAND
    SDL_SysWMinfo info;
    SDL_VERSION(&info.version);
    if (!SDL_GetWindowWMInfo(window, &info) || info.subsystem != SDL_SYSWM_WAYLAND)
        return false;
    static const auto connectionOf =
        reinterpret_cast<int (*)(wl_display*)>(dlsym(RTLD_DEFAULT, "wl_display_get_fd"));
    pollfd connection{connectionOf ? connectionOf(info.info.wl.display) : -1, 0, 0};
    return poll(&connection, 1, 0) > 0 && connection.revents & POLLHUP;
#else
    return false;
#endif
}

class ScreenWindow final : public Window
{
public:
    ~ScreenWindow() override { Close(); }

    bool Open(const WindowOptions& options)
    {
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"); // a touch must not count as a mouse click too
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");           // else returning takes an extra click
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"); // else KDE stops all its effects
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");            // until the game is in front
        SDL_SetHint(SDL_HINT_APP_NAME, options.Title.c_str()); // desktops show what keeps the screen on
        // EGL draws in wrong colours on X screens of 16 or 30 bits, but some X servers offer nothing else.
        for (const char* forceEgl : {"0", "1"})
        {
            SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, forceEgl);
            if (!StartVideo())
                return false;
            if (OpenWindow(options))
                return true;
            Close();
        }
        return false;
    }

    glm::ivec2 PixelSize() const override
    {
        glm::ivec2 size(0);
        SDL_GL_GetDrawableSize(_window, &size.x, &size.y);
        return size;
    }
    void SetTitle(const std::string& title) override { SDL_SetWindowTitle(_window, title.c_str()); }
    void SetVSync(bool on) override { SDL_GL_SetSwapInterval(on ? 1 : 0); }
    void Minimise() override { SDL_MinimizeWindow(_window); }

    void Poll(std::vector<InputEvent>& events) override
    {
        if (IsDesktopGone(_window))
            return events.push_back({Kind::Quit});
        for (SDL_Event event; SDL_PollEvent(&event);)
            Translate(event, events);
    }

    void Present() override
    {
        SDL_GL_SwapWindow(_window);
        _pace.EndFrame();
    }
    void SetTargetFrameRate(int framesPerSecond) override { _pace.SetRate(framesPerSecond); }
    void StartTextInput() override { SDL_StartTextInput(); }
    void StopTextInput() override { SDL_StopTextInput(); }

private:
    static bool StartVideo()
    {
        // A Wayland desktop also offers X11, but enlarges its pictures on high-density screens.
        if (std::getenv("WAYLAND_DISPLAY"))
            SDL_SetHint(SDL_HINT_VIDEODRIVER, "wayland,x11");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO))
            return false;
        // Without a display, the library opens an invisible window and reports success.
        const std::string_view driver = SDL_GetCurrentVideoDriver();
        if ((driver == "offscreen" || driver == "dummy") && !std::getenv("SDL_VIDEODRIVER"))
        {
            SDL_SetError("there is no display");
            return false;
        }
        return true;
    }

    bool OpenWindow(const WindowOptions& options)
    {
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
        SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 8); // materials that read the screen blend with it
        SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GL_DOUBLEBUFFER, 1);
        const glm::ivec2 size = FitDesktop(options.Size);
        _window =
            SDL_CreateWindow(options.Title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x,
                             size.y, SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        _context = _window ? SDL_GL_CreateContext(_window) : nullptr;
        if (!_context)
            return false;
        SetVSync(options.VSync);
        if (!options.Icon.empty())
            SetIcon(options.IconSize, options.Icon);
        SDL_StopTextInput();
        return true;
    }

    void SetIcon(glm::ivec2 size, const std::vector<uint8_t>& pixels)
    {
        SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormat(0, size.x, size.y, 32, SDL_PIXELFORMAT_RGBA32);
        if (!icon)
            return;
        const int rowSize = size.x * 4;
        for (int y = 0; y < size.y; ++y) // from the top down
            std::copy_n(&pixels[size_t((size.y - 1 - y) * rowSize)], rowSize,
                        static_cast<uint8_t*>(icon->pixels) + y * icon->pitch);
        SDL_SetWindowIcon(_window, icon);
        SDL_FreeSurface(icon);
    }

    void Close()
    {
        if (_window && IsDesktopGone(_window))
            return; // nothing is left to close, and the program is ending
        if (_context)
            SDL_GL_DeleteContext(std::exchange(_context, nullptr));
        if (_window)
            SDL_DestroyWindow(std::exchange(_window, nullptr));
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    // SDL gives positions in points from the top, and those of fingers from 0 to 1.
    glm::vec2 FromPoints(float x, float y) const
    {
        glm::ivec2 points(1);
        SDL_GetWindowSize(_window, &points.x, &points.y);
        return FromFraction(x / float(std::max(points.x, 1)), y / float(std::max(points.y, 1)));
    }
    glm::vec2 FromFraction(float x, float y) const { return glm::vec2(x, 1.f - y) * glm::vec2(PixelSize()); }

    void Translate(const SDL_Event& event, std::vector<InputEvent>& events)
    {
        switch (event.type)
        {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                events.push_back({event.type == SDL_MOUSEBUTTONDOWN ? Kind::PointerDown : Kind::PointerUp,
                                  FromPoints(float(event.button.x), float(event.button.y))});
            // A drag goes on beyond the window's edge, as on a phone.
            SDL_CaptureMouse(event.type == SDL_MOUSEBUTTONDOWN ? SDL_TRUE : SDL_FALSE);
            return;
        case SDL_MOUSEMOTION:
            return events.push_back(
                {Kind::PointerMove, FromPoints(float(event.motion.x), float(event.motion.y))});
        case SDL_MOUSEWHEEL:
            return events.push_back({Kind::Wheel, {event.wheel.preciseX, event.wheel.preciseY}});
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
        {
            const Kind kind = event.type == SDL_FINGERDOWN     ? Kind::PointerDown
                              : event.type == SDL_FINGERMOTION ? Kind::PointerMove
                                                               : Kind::PointerUp;
            return events.push_back(
                {kind, FromFraction(event.tfinger.x, event.tfinger.y), int64_t(event.tfinger.fingerId) + 1});
        }
        case SDL_KEYDOWN:
        case SDL_KEYUP:
        {
            InputEvent key{event.type == SDL_KEYDOWN ? Kind::KeyDown : Kind::KeyUp};
            key.Key = KeyOf(event.key.keysym.sym);
            key.Repeat = event.key.repeat != 0;
            events.push_back(key);
            _isShortcut = key.What == Kind::KeyDown && IsShortcut(event.key.keysym);
            if (_isShortcut && IsVKey(event.key.keysym))
                events.push_back(ReadClipboard());
            return;
        }
        case SDL_TEXTINPUT:
        {
            if (_isShortcut)
                return; // keyboards for other scripts also send the letter
            InputEvent text{Kind::Text};
            text.Characters = event.text.text;
            return events.push_back(text);
        }
        case SDL_WINDOWEVENT:
            return TranslateWindowEvent(event.window.event, events);
        case SDL_APP_LOWMEMORY:
            return events.push_back({Kind::LowMemory});
        case SDL_APP_WILLENTERBACKGROUND:
            return events.push_back({Kind::Minimised});
        case SDL_APP_DIDENTERFOREGROUND:
            return events.push_back({Kind::Restored});
        case SDL_QUIT:
            return events.push_back({Kind::Quit});
        default:
            return;
        }
    }

    static InputEvent ReadClipboard()
    {
        InputEvent text{Kind::Text};
        // Wayland gives the program that owns the text 14 ms to send it; a busy one needs more.
        for (int tries = 0; tries < 20 && text.Characters.empty() && SDL_HasClipboardText(); ++tries)
        {
            const std::unique_ptr<char, decltype(&SDL_free)> copied(SDL_GetClipboardText(), &SDL_free);
            text.Characters = copied.get();
        }
        return text;
    }

    void TranslateWindowEvent(uint8_t type, std::vector<InputEvent>& events)
    {
        switch (type)
        {
        case SDL_WINDOWEVENT_SIZE_CHANGED:
            return events.push_back({Kind::Resized, glm::vec2(PixelSize())});
        case SDL_WINDOWEVENT_FOCUS_GAINED:
            SDL_DisableScreenSaver(); // as on a phone, the screen stays on while the game is in front
            return events.push_back({Kind::FocusGained});
        case SDL_WINDOWEVENT_FOCUS_LOST:
            SDL_EnableScreenSaver();
            return events.push_back({Kind::FocusLost});
        case SDL_WINDOWEVENT_MINIMIZED:
            _isMinimised = true;
            return events.push_back({Kind::Minimised});
        case SDL_WINDOWEVENT_RESTORED: // also sent after maximising
            if (std::exchange(_isMinimised, false))
                events.push_back({Kind::Restored});
            return;
        default:
            return;
        }
    }

    SDL_Window* _window = nullptr;
    SDL_GLContext _context = nullptr;
    bool _isMinimised = false;
    bool _isShortcut = false; // a key is down that was pressed with Ctrl
    FramePace _pace;
};

} // namespace

std::unique_ptr<Window> OpenOnScreen(const WindowOptions& options)
{
    SDL_SetMainReady();
    auto window = std::make_unique<ScreenWindow>();
    if (window->Open(options))
        return window;
    log::Warning("[Window] No window with OpenGL ES 3 can be opened: {}", SDL_GetError());
    return nullptr;
}

} // namespace engine::platform
