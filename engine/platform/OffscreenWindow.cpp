#include <epoxy/egl.h>
#include <epoxy/gl.h>

#include "engine/base/Log.h"
#include "engine/platform/FramePace.h"
#include "engine/platform/Window.h"
#include "engine/platform/WindowKinds.h"

namespace engine::platform
{
namespace
{

constexpr GLuint64 FenceTimeout = 1'000'000'000; // nanoseconds

// Draws without a screen, a display server or a window: the renderer provides its own image.
class OffscreenWindow final : public Window
{
public:
    ~OffscreenWindow() override
    {
        if (_display == EGL_NO_DISPLAY)
            return;
        eglMakeCurrent(_display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        if (_context != EGL_NO_CONTEXT)
            eglDestroyContext(_display, _context);
        eglTerminate(_display);
    }

    // Returns null on success, else what is missing.
    const char* Open(const WindowOptions& options)
    {
        _size = options.Size;
        _display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
        if (_display == EGL_NO_DISPLAY || !eglInitialize(_display, nullptr, nullptr))
            return "no EGL display";
        constexpr EGLint wanted[] = {EGL_SURFACE_TYPE, EGL_PBUFFER_BIT, EGL_RENDERABLE_TYPE,
                                     EGL_OPENGL_ES3_BIT, EGL_NONE};
        EGLConfig config = nullptr;
        EGLint count = 0;
        if (!eglBindAPI(EGL_OPENGL_ES_API) || !eglChooseConfig(_display, wanted, &config, 1, &count) ||
            count == 0)
            return "no OpenGL ES 3";
        constexpr EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_NONE};
        _context = eglCreateContext(_display, config, EGL_NO_CONTEXT, version);
        if (_context == EGL_NO_CONTEXT || !eglMakeCurrent(_display, EGL_NO_SURFACE, EGL_NO_SURFACE, _context))
            return "no drawing context";
        return nullptr;
    }

    glm::ivec2 PixelSize() const override { return _size; }
    void SetTitle(const std::string&) override {}
    void SetVSync(bool) override {}
    void Minimise() override {}
    void Poll(std::vector<InputEvent>&) override {}
    void Present() override
    {
        // The processor may be at most one frame ahead of the drawing, or frames would pile up.
        const GLsync drawn = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
        glFlush();
        if (_previous)
        {
            glClientWaitSync(_previous, 0, FenceTimeout);
            glDeleteSync(_previous);
        }
        _previous = drawn;
        _pace.EndFrame();
    }
    void SetTargetFrameRate(int framesPerSecond) override { _pace.SetRate(framesPerSecond); }
    void StartTextInput() override {}
    void StopTextInput() override {}

private:
    glm::ivec2 _size{0};
    EGLDisplay _display = EGL_NO_DISPLAY;
    EGLContext _context = EGL_NO_CONTEXT;
    GLsync _previous = nullptr;
    FramePace _pace;
};

} // namespace

std::unique_ptr<Window> OpenOffscreen(const WindowOptions& options)
{
    // Calling a missing library through epoxy would end the program.
    if (!epoxy_has_egl())
    {
        log::Warning("[Window] EGL is not installed, so nothing can be drawn");
        return nullptr;
    }
    auto window = std::make_unique<OffscreenWindow>();
    if (const char* fault = window->Open(options))
    {
        log::Warning("[Window] Nothing can be drawn offscreen: {}", fault);
        return nullptr;
    }
    return window;
}

} // namespace engine::platform
