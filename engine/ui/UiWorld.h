#pragma once

#include "engine/core/TestWorld.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Presentation.h"
#include "engine/ui/Screen.h"

namespace engine
{

struct InstalledPresentation
{
    InstalledPresentation() { Presentation::Install(); }
};

// A screen of 1080 x 1920 with a camera and a canvas of the same size: canvas units are screen pixels,
// and the canvas's middle is the screen's. Headless.
class UiWorld : private InstalledPresentation, public TestWorld
{
protected:
    UiWorld() : _canvas(MakeCanvas("Canvas")) {}

    static SceneObject& MakeCanvas(std::string name)
    {
        if (Camera::All().empty())
            SceneObject::New("Camera").Add<Camera>();
        SceneObject& canvas = SceneObject::New(std::move(name), nullptr, true);
        canvas.Add<Canvas>();
        canvas.Add<GraphicRaycaster>();
        return canvas;
    }

    SceneObject& CanvasObject() const { return _canvas; }

    // A plain rectangle that is visible and can be hit. `at` is its centre, measured from the parent's.
    SceneObject& Box(std::string name, glm::vec2 at, glm::vec2 size, SceneObject* parent = nullptr)
    {
        SceneObject& box = SceneObject::New(std::move(name), parent ? parent : &_canvas, true);
        box.SetAnchoredPosition(at);
        box.SetSizeDelta(size);
        box.Add<Image>();
        return box;
    }

    // `at` is measured from the middle of the screen, as for boxes.
    static glm::vec2 OnScreen(glm::vec2 at) { return Screen::Size() * 0.5f + at; }

    void Press(glm::vec2 at)
    {
        Input::PressPointer(OnScreen(at));
        Frame();
    }

    void Move(glm::vec2 at)
    {
        Input::MovePointer(OnScreen(at));
        Frame();
    }

    void Lift(glm::vec2 at)
    {
        Input::LiftPointer(OnScreen(at));
        Frame();
    }

    void Tap(glm::vec2 at)
    {
        Press(at);
        Lift(at);
    }

private:
    SceneObject& _canvas;
};

} // namespace engine
