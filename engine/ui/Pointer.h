#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/core/Component.h"

// There is one pointer: a finger, or the left mouse button. Each new tap ends the previous finger's, and a
// resting palm does nothing; while one finger drags, others are ignored.
//
// How a gesture works: the press finds the top object under the pointer, then the nearest object on or above
// it that handles presses (else clicks), and the nearest that handles drags. Both keep the gesture wherever
// the pointer goes. The drag begins after 18 pixels; if another object handles it, the pressed one gets its
// release and loses the click. Lifting sends the release, then the click if the pointer is still over the
// pressed object, then the drag end. Release and drag end always arrive, however the gesture ends.
//
// A touch does what the player meant when their finger came down, or nothing. So a quick second tap in the
// same place reaches only what the first one hit, and anything that opens over the game cancels the gesture.
namespace engine
{

class Camera;
class Canvas;
class Graphic;

// What handlers receive: one record per gesture.
class PointerRecord : public Tracked
{
public:
    glm::vec2 Position{0.f}; // screen pixels
    glm::vec2 Delta{0.f};    // since the last event
    // Equals the position until a press sets it, so that a record made by code doesn't look like a long drag.
    glm::vec2 PressPosition() const { return _pressPosition.value_or(Position); }
    void SetPressPosition(glm::vec2 position) { _pressPosition = position; }
    Ref<Camera> PressCamera; // of the canvas that was pressed

    // In native events: the top hit, then its ancestors, deepest first. Lists made by the game hold every
    // hit. May be replaced.
    std::vector<Ref<SceneObject>> Hovered;
    Ref<SceneObject> PressTarget, DragTarget;

    bool Used = false; // cleared before each native event
    bool EligibleForClick = false;
    bool Dragging = false;
    glm::vec2 ScrollDelta{0.f}; // wheel steps

private:
    std::optional<glm::vec2> _pressPosition;
};

// Implement the handlers for the events you need; the object must be a raycast target, or have one below it.
class IPointerEnterHandler
{
public:
    virtual ~IPointerEnterHandler() = default;
    virtual void OnPointerEnter(PointerRecord& pointer) = 0;
};
class IPointerExitHandler
{
public:
    virtual ~IPointerExitHandler() = default;
    virtual void OnPointerExit(PointerRecord& pointer) = 0;
};
class IPointerDownHandler
{
public:
    virtual ~IPointerDownHandler() = default;
    virtual void OnPointerDown(PointerRecord& pointer) = 0;
};
class IPointerUpHandler
{
public:
    virtual ~IPointerUpHandler() = default;
    virtual void OnPointerUp(PointerRecord& pointer) = 0;
};
class IPointerClickHandler
{
public:
    virtual ~IPointerClickHandler() = default;
    virtual void OnPointerClick(PointerRecord& pointer) = 0;
};
class IBeginDragHandler
{
public:
    virtual ~IBeginDragHandler() = default;
    virtual void OnBeginDrag(PointerRecord& pointer) = 0;
};
class IDragHandler // without this one, an object gets no drag events at all
{
public:
    virtual ~IDragHandler() = default;
    virtual void OnDrag(PointerRecord& pointer) = 0;
};
class IEndDragHandler
{
public:
    virtual ~IEndDragHandler() = default;
    virtual void OnEndDrag(PointerRecord& pointer) = 0;
};
class IScrollHandler // the mouse wheel
{
public:
    virtual ~IScrollHandler() = default;
    virtual void OnScroll(PointerRecord& pointer) = 0;
};

enum class PointerEvent
{
    Enter,
    Exit,
    Down,
    Up,
    Click,
    BeginDrag,
    Drag,
    EndDrag,
    Scroll
};

// Decides whether its object, and everything below it, can be hit at a point.
class IRaycastFilter
{
public:
    virtual ~IRaycastFilter() = default;
    virtual bool IsRaycastLocationValid(glm::vec2 screen, const Camera* camera) const = 0;
};

struct RaycastHit
{
    Ref<SceneObject> Object;
    Ref<Component> Raycaster;
    float Distance = 0.f;
};

class ARaycaster : public Component
{
public:
    static void Describe(TypeBuilder<ARaycaster>& type);

    // Appends everything under the record's position, topmost first.
    virtual void Raycast(PointerRecord& pointer, std::vector<RaycastHit>& results) = 0;
    virtual Camera* EventCamera() const = 0;

    void OnEnable() override;
    void OnDisable() override;
};

// Sits on a canvas and finds the graphics that have it as their nearest canvas.
class GraphicRaycaster : public ARaycaster
{
public:
    static void Describe(TypeBuilder<GraphicRaycaster>& type);
    void Raycast(PointerRecord& pointer, std::vector<RaycastHit>& results) override;
    Camera* EventCamera() const override;
};

class Pointer
{
public:
    static constexpr float DragThreshold = 18.f; // a millimetre on a phone: a tapping finger rolls that far

    // Calls the object's own handlers without going up the tree; returns true if there are any. Disabled
    // handlers get only exits, releases and drag ends, so that nothing stays dragged forever.
    static bool Send(SceneObject& object, PointerEvent event, PointerRecord& record);
    // The nearest object on or above it that handles the event.
    static SceneObject* HandlerOf(SceneObject& object, PointerEvent event);

    // Everything under the record's position through all enabled raycasters, topmost first.
    static void RaycastAll(PointerRecord& record, std::vector<RaycastHit>& results);

    // The current gesture, or null.
    static PointerRecord* Current();
    // This frame's touches were made since then. However long the last frame took, the player saw only the
    // picture before it.
    static double EarliestTouchTime();
    // Ends the gesture at once: its record is marked used; release and drag end are sent, but no click.
    static void CancelGesture();

    // Steps of the frame.
    static void HandleEvents();
    static void EndGestureOfDestroyedObjects();
};

// Either a pressed key or typed characters.
struct Keystroke
{
    int Key = 0;
    std::string Characters;
};

// The input device itself, regardless of what is under the pointer.
class Input
{
public:
    static bool PointerWentDown(); // in this frame
    static bool IsPointerDown();
    static bool PointerWentUp();
    static glm::vec2 PointerPosition(); // screen pixels

    static constexpr int BackKey = 27; // also Escape
    static bool KeyWentDown(int key);
    static bool KeyWentUp(int key);
    // Returns whether the key went up and hides it from all code that asks later. For things that cover the
    // game, such as an ad.
    static bool ConsumeKey(int key);

    // Reports input from the window, the driver or a test, in screen pixels. It takes effect in the next
    // frame, in order.
    static void PressPointer(glm::vec2 position, int64_t finger = 0);
    static void MovePointer(glm::vec2 position, int64_t finger = 0);
    static void LiftPointer(glm::vec2 position, int64_t finger = 0);
    static void CancelPointer(); // the system took the touch away
    static void Scroll(glm::vec2 steps);
    static void PressKey(int key);
    static void LiftKey(int key);
    static void Type(std::string_view characters);

    // Everything typed in this frame, in order. A held key repeats.
    static const std::vector<Keystroke>& Keystrokes();

    // Step of the frame: everything reported since the last one becomes the state of this frame.
    static void BeginFrame();
};

} // namespace engine
