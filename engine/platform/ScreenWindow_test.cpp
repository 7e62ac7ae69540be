#include <cstdlib>

#include <SDL.h>
#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "engine/platform/Window.h"

using namespace engine;
using ::testing::ElementsAre;

namespace
{

// The texts that were typed or pasted.
std::vector<std::string> TextsOf(platform::Window& window)
{
    std::vector<platform::InputEvent> events;
    window.Poll(events);
    std::vector<std::string> texts;
    for (const platform::InputEvent& event : events)
        if (event.What == platform::InputEvent::Kind::Text)
            texts.push_back(event.Characters);
    return texts;
}

// With Ctrl held, X11 reports letters of other scripts as if they were typed.
void PressWithControl(SDL_Scancode scancode, SDL_Keycode letter, const char* typed)
{
    SDL_Event event{};
    event.type = SDL_KEYDOWN;
    event.key.keysym = {scancode, letter, KMOD_LCTRL, 0};
    SDL_PushEvent(&event);
    event = {};
    event.type = SDL_TEXTINPUT;
    SDL_strlcpy(event.text.text, typed, sizeof event.text.text);
    SDL_PushEvent(&event);
}

} // namespace

TEST(ScreenWindow, ControlVPastesOnAnyKeyboardLayout)
{
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    const auto window = platform::Window::Open({.Size = {64, 64}});
    unsetenv("SDL_VIDEODRIVER");
    if (!window)
    {
        log::TakeLines();
        GTEST_SKIP() << "no OpenGL ES here";
    }
    SDL_SetClipboardText("Zora");

    PressWithControl(SDL_SCANCODE_V, 0x631, "\u0631");
    EXPECT_THAT(TextsOf(*window), ElementsAre("Zora"));
    PressWithControl(SDL_SCANCODE_A, 0x634, "\u0634");
    EXPECT_THAT(TextsOf(*window), ElementsAre());
}
