#include <utility>

#include <gmock/gmock.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/platform/Window.h"
#include "engine/ui/Presentation.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiWorld.h"

using namespace engine;

namespace
{

class DesktopWindow : public platform::Window
{
public:
    glm::ivec2 Size{0};
    std::vector<platform::InputEvent> Events;

    glm::ivec2 PixelSize() const override { return Size; }
    void SetTitle(const std::string&) override {}
    void SetVSync(bool) override {}
    void Minimise() override {}
    void Poll(std::vector<platform::InputEvent>& events) override { events = std::exchange(Events, {}); }
    void Present() override {}
    void SetTargetFrameRate(int) override {}
    void StartTextInput() override {}
    void StopTextInput() override {}
};

class PresentationTest : public UiWorld
{
protected:
    PresentationTest() { draw::Graphics::Start(std::make_unique<draw::RecordingRenderer>(), {}); }
    ~PresentationTest() override
    {
        Presentation::SetWindow(nullptr);
        draw::Graphics::Stop();
    }

    DesktopWindow _window;
};

} // namespace

TEST_F(PresentationTest, WideWindowsKeepThePhonesHeightAndShowMore)
{
    struct Case
    {
        glm::ivec2 Window;
        glm::vec2 Touch, Screen, At;
    };
    for (const Case& c : {Case{{540, 960}, {270, 960}, {1080, 1920}, {540, 1920}},
                          Case{{540, 1200}, {270, 600}, {1080, 2400}, {540, 1200}},
                          Case{{1200, 800}, {600, 400}, {2880, 1920}, {1440, 960}},
                          Case{{1200, 800}, {0, 0}, {2880, 1920}, {0, 0}}})
    {
        _window.Size = c.Window;
        Presentation::SetWindow(&_window);
        _window.Events = {{platform::InputEvent::Kind::PointerMove, c.Touch}};
        Frame();
        EXPECT_EQ(Screen::Size(), c.Screen);
        EXPECT_EQ(Input::PointerPosition(), c.At);
    }
}

TEST_F(PresentationTest, LosingFocusWhilePressedReleasesThePointer)
{
    using Kind = platform::InputEvent::Kind;
    _window.Size = {540, 960};
    Presentation::SetWindow(&_window);
    _window.Events = {{Kind::PointerDown, {100, 100}}, {Kind::FocusLost}};
    Frame();
    EXPECT_FALSE(Input::IsPointerDown());

    _window.Events = {{Kind::FocusGained}, {Kind::PointerDown, {100, 100}, 1}}; // another finger
    Frame();
    EXPECT_TRUE(Input::PointerWentDown());
}
