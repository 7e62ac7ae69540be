#include "engine/ui/Presentation.h"

#include "engine/core/Presence.h"
#include "engine/core/Runtime.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/DrawList.h"
#include "engine/ui/InputEvents.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LayoutQueue.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Screen.h"

namespace engine
{
namespace
{

platform::Window* TheWindow = nullptr;

void ApplyWindowSize()
{
    const glm::vec2 pixels(TheWindow->PixelSize());
    draw::Graphics::Renderer().SetWindowSize(TheWindow->PixelSize());
    Screen::FitToWindow(pixels);
    const float scale = pixels.x / Screen::Width();
    if (scale == draw::Graphics::PixelScale())
        return;
    draw::Graphics::SetPixelScale(scale); // pictures are loaded at the size they are shown
    DrawList::PicturesMoved();
}

void HandleEvent(const platform::InputEvent& event)
{
    using Kind = platform::InputEvent::Kind;
    const glm::vec2 position = event.Position * Screen::Size() / glm::vec2(TheWindow->PixelSize());
    switch (event.What)
    {
    case Kind::PointerDown:
        return Input::PressPointer(position, event.Finger);
    case Kind::PointerMove:
        return Input::MovePointer(position, event.Finger);
    case Kind::PointerUp:
        return Input::LiftPointer(position, event.Finger);
    case Kind::PointerCancel:
        return Input::CancelPointer();
    case Kind::Wheel:
        return Input::Scroll(event.Position);
    case Kind::KeyDown:
        return Input::PressKey(event.Key);
    case Kind::KeyUp:
        return Input::LiftKey(event.Key);
    case Kind::Text:
        return Input::Type(event.Characters);
    case Kind::Resized:
        return ApplyWindowSize();
    case Kind::FocusGained:
        return Runtime::SetFocus(true);
    case Kind::FocusLost:
        Input::CancelPointer(); // its end may be sent to another application
        return Runtime::SetFocus(false);
    case Kind::Minimised:
        return Runtime::SetOnScreen(false);
    case Kind::Restored:
        return Runtime::SetOnScreen(true);
    case Kind::LowMemory:
        return Runtime::LowMemory();
    case Kind::Quit:
        return Runtime::RequestQuit();
    }
}

void ReadInput()
{
    if (TheWindow)
    {
        static std::vector<platform::InputEvent> events;
        events.clear();
        TheWindow->Poll(events);
        for (const platform::InputEvent& event : events)
            HandleEvent(event);
    }
    Input::BeginFrame();
}

void ResolveLayout()
{
    Canvas::FollowCameras();
    Layout::ResolveAll();
}

void DrawFrame()
{
    if (!TheWindow)
        return draw::Graphics::Renderer().BeginFrame(); // clears what windows drew for their backgrounds
    Compositor::DrawFrame();
    TheWindow->Present();
}

void BeginRun()
{
    ThePresenceHooks.LayoutPending = false;
    Runtime::OnPause().Add([](bool) {
        Pointer::CancelGesture();
        PointerActions().clear(); // touches during the pause were meant for what covered the game
    });
    Runtime::OnFocus().Add([](bool hasFocus) {
        if (!hasFocus)
            Pointer::CancelGesture();
    });
    InputField::OnKeyboardRequested().Add([](bool wanted) {
        if (TheWindow)
            wanted ? TheWindow->StartTextInput() : TheWindow->StopTextInput();
    });
    if (TheWindow)
        ApplyWindowSize();
}

void TreeChanged(SceneObject& parent)
{
    LayoutQueue::ChildrenChanged(parent);
    DrawList::OrderChanged(parent);
}

} // namespace

void Presentation::Install()
{
    static bool installed = false;
    if (std::exchange(installed, true))
        return;
    ThePresenceHooks.ChildrenChanged = &TreeChanged;
    ThePresenceHooks.LayoutDirty = &LayoutQueue::RectangleChanged;
    ThePresenceHooks.ResolveLayout = &LayoutQueue::ResolveFor;
    Runtime::OnStep(FrameStep::Inbox, &ReadInput);
    Runtime::OnStep(FrameStep::Pointer, &Pointer::HandleEvents);
    Runtime::OnStep(FrameStep::BeforeSweep, &Pointer::EndGestureOfDestroyedObjects);
    Runtime::OnStep(FrameStep::Layout, &ResolveLayout);
    Runtime::OnStep(FrameStep::Draw, &DrawFrame);
    Runtime::OnRuntimeStart(&BeginRun);
}

void Presentation::RunWhilePaused()
{
    Pointer::HandleEvents();
    ResolveLayout();
    DrawFrame();
}

void Presentation::SetWindow(platform::Window* window)
{
    TheWindow = window;
    if (TheWindow && Runtime::IsPlaying())
        ApplyWindowSize();
}

} // namespace engine
