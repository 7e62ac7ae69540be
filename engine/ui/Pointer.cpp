#include "engine/ui/Pointer.h"

#include <algorithm>

#include <glm/geometric.hpp>

#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"
#include "engine/core/Time.h"
#include "engine/ui/Camera.h"
#include "engine/ui/InputEvents.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScrollView.h"

namespace engine
{
namespace
{

struct Gesture
{
    Ref<PointerRecord> Record; // null: nothing is pressed
    std::vector<Ref<SceneObject>> Entered;
    std::optional<glm::vec2> TouchedPoint; // on the pressed object, in its own space
};
RunStatic<Gesture> Current;

// A quick second tap anywhere on what the first one hit reaches only that, not something that has appeared
// there since. If it fills the screen, only the area around the finger counts. A tap that hit nothing, or a
// list beside its buttons, isn't remembered. A drag or the mouse wheel ends the memory: it has moved other
// buttons to where the last ones were. Objects that handle only presses, such as a passing car, can't spend
// anything, so they get every tap.
struct LastTap
{
    Ref<SceneObject> Target;
    glm::vec2 Position{0.f};
    Rect Area;         // the whole tapped object, in screen pixels; empty if it is very wide
    double Time = -1.; // seconds; later taps that meant the same don't change it
    double MeantUntil = -1.;
    bool WasThere = false; // in the last frame, so the player still saw it
};
RunStatic<LastTap> TheLastTap;

// Seconds. A player who waits longer than this before the next tap has looked again.
constexpr double SecondTapDelay = 0.6;
// Seconds until the player notices that the tapped object has gone.
constexpr double ReactionDelay = 0.4;
// Seconds. A player who keeps tapping for longer means what is there now.
constexpr double MaxTapMemoryDuration = 2;
constexpr float SamePlaceRadius = 40.f / 1080; // fraction of the screen's width

// ---- Handlers -------------------------------------------------------------------------------------------

template <class Handler>
bool CallHandlers(SceneObject& object, PointerRecord& record, void (Handler::*method)(PointerRecord&),
                  bool includeDisabled)
{
    if (!object.Get<Handler>())
        return false;
    bool isHandled = false;
    for (Handler* handler : object.GetAll<Handler>())
    {
        auto* component = dynamic_cast<Component*>(handler);
        if (component->IsGone() || (!includeDisabled && !component->IsActiveAndEnabled()))
            continue;
        isHandled = true;
        try
        {
            (handler->*method)(record);
        }
        catch (...)
        {
            detail::LogCallbackError("Pointer event", std::current_exception());
        }
    }
    return isHandled;
}

template <class Handler>
bool Handles(const SceneObject& object)
{
    if (!object.Get<Handler>())
        return false;
    return std::ranges::any_of(object.GetAll<Handler>(), [](Handler* handler) {
        return dynamic_cast<Component*>(handler)->IsActiveAndEnabled();
    });
}

bool HandlesEvent(const SceneObject& object, PointerEvent event)
{
    switch (event)
    {
    case PointerEvent::Enter:
        return Handles<IPointerEnterHandler>(object);
    case PointerEvent::Exit:
        return Handles<IPointerExitHandler>(object);
    case PointerEvent::Down:
        return Handles<IPointerDownHandler>(object);
    case PointerEvent::Up:
        return Handles<IPointerUpHandler>(object);
    case PointerEvent::Click:
        return Handles<IPointerClickHandler>(object);
    case PointerEvent::BeginDrag:
        return Handles<IBeginDragHandler>(object);
    case PointerEvent::Drag:
        return Handles<IDragHandler>(object);
    case PointerEvent::EndDrag:
        return Handles<IEndDragHandler>(object);
    case PointerEvent::Scroll:
        return Handles<IScrollHandler>(object);
    }
    return false;
}

} // namespace

bool Pointer::Send(SceneObject& object, PointerEvent event, PointerRecord& record)
{
    switch (event)
    {
    case PointerEvent::Enter:
        return CallHandlers(object, record, &IPointerEnterHandler::OnPointerEnter, false);
    case PointerEvent::Exit:
        return CallHandlers(object, record, &IPointerExitHandler::OnPointerExit, true);
    case PointerEvent::Down:
        return CallHandlers(object, record, &IPointerDownHandler::OnPointerDown, false);
    case PointerEvent::Up:
        return CallHandlers(object, record, &IPointerUpHandler::OnPointerUp, true);
    case PointerEvent::Click:
        return CallHandlers(object, record, &IPointerClickHandler::OnPointerClick, false);
    case PointerEvent::BeginDrag:
        return CallHandlers(object, record, &IBeginDragHandler::OnBeginDrag, false);
    case PointerEvent::Drag:
        return CallHandlers(object, record, &IDragHandler::OnDrag, false);
    case PointerEvent::EndDrag:
        return CallHandlers(object, record, &IEndDragHandler::OnEndDrag, true);
    case PointerEvent::Scroll:
        return CallHandlers(object, record, &IScrollHandler::OnScroll, false);
    }
    return false;
}

SceneObject* Pointer::HandlerOf(SceneObject& object, PointerEvent event)
{
    for (SceneObject* above = &object; above; above = above->Parent())
        if (HandlesEvent(*above, event))
            return above;
    return nullptr;
}

// ---- Gesture --------------------------------------------------------------------------------------------

namespace
{

// Sends one native event, after clearing the mark that the last one left.
void Dispatch(SceneObject* object, PointerEvent event, PointerRecord& record)
{
    if (!object)
        return;
    record.Used = false;
    Pointer::Send(*object, event, record);
}

// Finds the top hit and its ancestors, and tells objects that the pointer has left or entered them.
void Hover(PointerRecord& record)
{
    std::vector<RaycastHit> hits;
    Pointer::RaycastAll(record, hits);
    record.Hovered.clear();
    for (SceneObject* object = hits.empty() ? nullptr : hits.front().Object.Get(); object;
         object = object->Parent())
        record.Hovered.push_back(object);
    if (!record.PressCamera && !hits.empty())
        if (auto* raycaster = dynamic_cast<ARaycaster*>(hits.front().Raycaster.Get()))
            record.PressCamera = raycaster->EventCamera();

    const std::vector<Ref<SceneObject>> before = std::exchange(Current->Entered, record.Hovered);
    const auto holds = [](const auto& list, const Ref<SceneObject>& one) {
        return std::ranges::find(list, one) != list.end();
    };
    const std::vector<Ref<SceneObject>> hovered = record.Hovered;
    for (const Ref<SceneObject>& object : before)
        if (object && !holds(hovered, object))
            Dispatch(object, PointerEvent::Exit, record);
    for (const Ref<SceneObject>& object : hovered)
        if (object && !holds(before, object))
            Dispatch(object, PointerEvent::Enter, record);
}

SceneObject* TopObject(const PointerRecord& record)
{
    return record.Hovered.empty() ? nullptr : record.Hovered.front().Get();
}

void MoveTo(PointerRecord& record, glm::vec2 position)
{
    record.Delta = position - record.Position;
    record.Position = position;
    Hover(record);
}

// ---- Second taps ----------------------------------------------------------------------------------------

SceneObject* PressTargetOf(SceneObject& top)
{
    SceneObject* pressed = Pointer::HandlerOf(top, PointerEvent::Down);
    return pressed ? pressed : Pointer::HandlerOf(top, PointerEvent::Click);
}

// Null if nothing can be hit there.
Ref<SceneObject> TopObjectAt(glm::vec2 position)
{
    const Ref<PointerRecord> record = Make<PointerRecord>();
    record->Position = position;
    std::vector<RaycastHit> hits;
    Pointer::RaycastAll(*record, hits);
    return hits.empty() ? nullptr : hits.front().Object;
}

// The tapped object may stay for a while, such as a window that is closing: time counts from when it is gone.
void WatchLastTap()
{
    LastTap& last = *TheLastTap;
    const double now = Time::UnscaledNow();
    if (Pointer::EarliestTouchTime() > last.MeantUntil || now > last.Time + MaxTapMemoryDuration)
        return;
    const Ref<SceneObject> top = TopObjectAt(last.Position);
    const bool isThere = last.Target && top && PressTargetOf(*top) == last.Target;
    if (std::exchange(last.WasThere, isThere))
        last.MeantUntil = std::max(last.MeantUntil, now + ReactionDelay);
}

bool HandlesOnlyPresses(const SceneObject* target)
{
    return target && !HandlesEvent(*target, PointerEvent::Click) &&
           !HandlesEvent(*target, PointerEvent::Drag);
}

bool IsAimedAtLastTarget(const PointerRecord& record)
{
    const LastTap& last = *TheLastTap;
    return Pointer::EarliestTouchTime() < std::min(last.MeantUntil, last.Time + MaxTapMemoryDuration) &&
           record.PressTarget != last.Target && !HandlesOnlyPresses(record.PressTarget) &&
           (last.Area.Contains(record.Position) ||
            glm::distance(record.Position, last.Position) < Screen::Width() * SamePlaceRadius);
}

void RememberTap(const PointerRecord& record, bool isMeant)
{
    if (isMeant && (!record.PressTarget || record.PressTarget->Get<ScrollView>()))
        return;
    LastTap& last = *TheLastTap;
    const double now = Time::UnscaledNow();
    last.MeantUntil = now + SecondTapDelay; // quick taps keep meaning the same until the finger pauses
    if (!isMeant)
        return;
    last.Time = now;
    last.WasThere = true;
    last.Target = record.PressTarget;
    last.Position = record.Position;
    last.Area = ScreenRectOf(*record.PressTarget, record.PressCamera);
    if (last.Area.Size.x > Screen::Width() / 2)
        last.Area = {};
}

// ---- Steps of a gesture ---------------------------------------------------------------------------------

void Press(glm::vec2 position)
{
    Pointer::CancelGesture();
    const Ref<PointerRecord> record = Make<PointerRecord>();
    Current->Record = record;
    record->Position = position;
    record->SetPressPosition(position);
    Hover(*record);

    SceneObject* top = TopObject(*record);
    if (top)
    {
        record->PressTarget = PressTargetOf(*top);
        record->DragTarget = Pointer::HandlerOf(*top, PointerEvent::Drag);
    }
    auto* list = record->DragTarget ? record->DragTarget->Get<ScrollView>() : nullptr;
    const bool onlyStopsList = list && list->Hold();
    record->EligibleForClick = top && !onlyStopsList && !IsAimedAtLastTarget(*record);
    if (!onlyStopsList)
        RememberTap(*record, !top || record->EligibleForClick);
    if (!record->PressTarget)
        return;
    if (!record->EligibleForClick && record->PressTarget != record->DragTarget)
    {
        record->PressTarget = nullptr; // a list can still be dragged
        return;
    }
    Current->TouchedPoint = ScreenRay(position, record->PressCamera).PointOn(*record->PressTarget);
    if (HandlesEvent(*record->PressTarget, PointerEvent::Down))
        Dispatch(record->PressTarget, PointerEvent::Down, *record);
}

void Move(PointerRecord& record, glm::vec2 position)
{
    if (position == record.Position)
        return;
    MoveTo(record, position);
    if (!record.DragTarget)
        return;
    if (!record.Dragging)
    {
        if (glm::distance(position, record.PressPosition()) < Pointer::DragThreshold)
            return;
        record.Dragging = true;
        if (record.PressTarget)
            TheLastTap->MeantUntil = -1.;
        Dispatch(record.DragTarget, PointerEvent::BeginDrag, record);
        if (record.PressTarget != record.DragTarget)
        {
            // A list has taken the gesture from the button in it.
            const Ref<SceneObject> pressed = std::exchange(record.PressTarget, nullptr);
            record.EligibleForClick = false;
            Dispatch(pressed, PointerEvent::Up, record);
        }
    }
    if (record.Dragging) // else a handler has ended the gesture
        Dispatch(record.DragTarget, PointerEvent::Drag, record);
}

void Leave(PointerRecord& record)
{
    for (const Ref<SceneObject>& object : std::exchange(Current->Entered, {}))
        if (object)
            Dispatch(object, PointerEvent::Exit, record);
}

// A finger that hasn't moved still counts as being where it touched the object, even if the button shrinks
// under it. There is no click if something else has appeared on top since.
bool IsOverPressedObject(const PointerRecord& record)
{
    const SceneObject* pressed = record.PressTarget;
    if (!pressed)
        return false;
    glm::vec2 point = record.Position;
    if (Current->TouchedPoint && glm::distance(point, record.PressPosition()) < Pointer::DragThreshold)
        point = WorldToScreenPoint(record.PressCamera,
                                   pressed->LocalToWorld() * glm::vec4(*Current->TouchedPoint, 0.f, 1.f));
    const Ref<SceneObject> top = TopObjectAt(point);
    return top && Pointer::HandlerOf(*top, PointerEvent::Click) == pressed;
}

void Lift(PointerRecord& record, glm::vec2 position)
{
    if (position != record.Position)
        Move(record, position);
    const Ref<SceneObject> pressed = record.PressTarget;
    const bool isClick = record.EligibleForClick && IsOverPressedObject(record);
    // From here on the gesture can't be cancelled: a window opened by the click would end it twice.
    Current->Record = nullptr;

    record.Used = !record.EligibleForClick && !record.Dragging;
    if (pressed)
        Pointer::Send(*pressed, PointerEvent::Up, record);
    if (isClick)
        Dispatch(pressed, PointerEvent::Click, record);
    record.EligibleForClick = false;
    record.PressTarget = nullptr;
    if (std::exchange(record.Dragging, false))
        Dispatch(record.DragTarget, PointerEvent::EndDrag, record);
    record.DragTarget = nullptr;
    Leave(record);
}

void Scroll(const PointerAction& action)
{
    const Ref<PointerRecord> record = Make<PointerRecord>();
    record->Position = action.Position;
    record->ScrollDelta = action.Steps;
    std::vector<RaycastHit> hits;
    Pointer::RaycastAll(*record, hits);
    SceneObject* list =
        hits.empty() ? nullptr : Pointer::HandlerOf(*hits.front().Object, PointerEvent::Scroll);
    if (!list)
        return;
    TheLastTap->MeantUntil = -1.;
    Dispatch(list, PointerEvent::Scroll, *record);
}

bool IsBeingDestroyed(const SceneObject* object)
{
    for (; object; object = object->Parent())
        if (object->IsDestroyMarked())
            return true;
    return false;
}

} // namespace

PointerRecord* Pointer::Current()
{
    return engine::Current->Record;
}

double Pointer::EarliestTouchTime()
{
    return Time::UnscaledNow() - double(Time::UnscaledDeltaTime());
}

void Pointer::HandleEvents()
{
    WatchLastTap();
    for (const PointerAction& action : std::exchange(PointerActions(), {}))
    {
        const Ref<PointerRecord> record = Current();
        if (action.What == PointerAction::Kind::Press)
            Press(action.Position);
        else if (action.What == PointerAction::Kind::Scroll)
            Scroll(action);
        else if (!record)
            continue; // it was cancelled
        else if (action.What == PointerAction::Kind::Move)
            Move(*record, action.Position);
        else if (action.What == PointerAction::Kind::Lift)
            Lift(*record, action.Position);
        else
            CancelGesture();
    }
}

void Pointer::CancelGesture()
{
    const Ref<PointerRecord> record = std::exchange(engine::Current->Record, nullptr);
    if (!record)
        return;
    record->EligibleForClick = false;
    const Ref<SceneObject> pressed = std::exchange(record->PressTarget, nullptr);
    const Ref<SceneObject> dragged = std::exchange(record->DragTarget, nullptr);
    const bool wasDragging = std::exchange(record->Dragging, false);
    record->Used = true;
    if (pressed)
        Send(*pressed, PointerEvent::Up, *record);
    record->Used = true;
    if (dragged && wasDragging)
        Send(*dragged, PointerEvent::EndDrag, *record);
    Leave(*record);
    record->Used = true;
}

// Once the objects are swept, they can no longer be told that the gesture has ended.
void Pointer::EndGestureOfDestroyedObjects()
{
    if (const PointerRecord* record = Current())
        if (IsBeingDestroyed(record->PressTarget) || IsBeingDestroyed(record->DragTarget))
            CancelGesture();
}

} // namespace engine
