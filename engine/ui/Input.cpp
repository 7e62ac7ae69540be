#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/ui/InputEvents.h"
#include "engine/ui/Pointer.h"

namespace engine
{
namespace
{

struct InputReport
{
    enum class Kind
    {
        Press,
        Move,
        Lift,
        Cancel,
        Scroll,
        KeyDown,
        KeyUp,
        Text
    };
    Kind What;
    glm::vec2 Position{0.f};
    int64_t Finger = 0;
    int Key = 0;
    std::string Characters;
};

constexpr int64_t NoFinger = -1;
constexpr double MaxTapDuration = 0.5; // seconds; a finger that rests on the screen longer isn't tapping

struct InputState
{
    std::vector<InputReport> Waiting;
    std::vector<PointerAction> Actions;

    int64_t Finger = NoFinger; // the one that controls the pointer
    glm::vec2 Position{0.f};
    double PressTime = 0.; // seconds
    bool WentDown = false, WentUp = false;

    std::vector<int> HeldKeys, KeysDown, KeysUp;
    std::vector<Keystroke> Keystrokes;
};
RunStatic<InputState> TheInput;

bool Holds(const std::vector<int>& keys, int key)
{
    return std::ranges::find(keys, key) != keys.end();
}

void Report(InputReport event)
{
    TheInput->Waiting.push_back(std::move(event));
}

// ---- Several fingers ------------------------------------------------------------------------------------

void EndGesture(PointerAction::Kind kind)
{
    InputState& state = *TheInput;
    state.Finger = NoFinger;
    state.WentUp |= kind == PointerAction::Kind::Lift;
    state.Actions.push_back({kind, state.Position, {}});
}

bool IsResting()
{
    return Time::UnscaledNow() - TheInput->PressTime > MaxTapDuration;
}

// A press on a car, or on a button in a list, may be a tap or the start of a drag.
bool MayBeginToDrag()
{
    const PointerRecord* gesture = Pointer::Current();
    const bool isNew = TheInput->WentDown; // what it hit isn't known yet
    return isNew || (gesture && gesture->DragTarget && !gesture->Dragging && !IsResting());
}

// Another finger's touch waits until it is clear whether the first one taps or drags.
bool MustWait(const InputReport& event)
{
    const InputState& state = *TheInput;
    const auto isOfThisFinger = [&](const InputReport& waiting) { return waiting.Finger == event.Finger; };
    return event.Finger > 0 &&
           (std::ranges::any_of(state.Waiting, isOfThisFinger) ||
            (event.What == InputReport::Kind::Press && state.Finger > 0 && MayBeginToDrag()));
}

// Quick players tap with two thumbs: a new touch ends the previous one, unless that one is dragging
// something. This doesn't apply to the mouse.
void Press(const InputReport& event)
{
    InputState& state = *TheInput;
    if (state.Finger != NoFinger)
    {
        const PointerRecord* gesture = Pointer::Current();
        if (state.Finger == 0 || event.Finger == 0 || (gesture && gesture->Dragging))
            return;
        EndGesture(IsResting() ? PointerAction::Kind::Cancel : PointerAction::Kind::Lift);
    }
    state.Finger = event.Finger;
    state.Position = event.Position;
    state.WentDown = true;
    state.PressTime = Time::UnscaledNow();
    state.Actions.push_back({PointerAction::Kind::Press, event.Position, {}});
}

void MoveOrLift(const InputReport& event)
{
    InputState& state = *TheInput;
    if (state.Finger != NoFinger && event.Finger != state.Finger)
        return;
    state.Position = event.Position;
    if (state.Finger == NoFinger)
        return; // a hovering mouse
    if (event.What == InputReport::Kind::Move)
        state.Actions.push_back({PointerAction::Kind::Move, event.Position, {}});
    else
        EndGesture(PointerAction::Kind::Lift);
}

void Apply(const InputReport& event)
{
    InputState& state = *TheInput;
    switch (event.What)
    {
    case InputReport::Kind::Press:
        Press(event);
        break;
    case InputReport::Kind::Move:
    case InputReport::Kind::Lift:
        MoveOrLift(event);
        break;
    case InputReport::Kind::Cancel:
        std::erase_if(state.Waiting, [](const InputReport& waiting) { return waiting.Finger > 0; });
        if (state.Finger != NoFinger)
            EndGesture(PointerAction::Kind::Cancel);
        break;
    case InputReport::Kind::Scroll:
        state.Actions.push_back({PointerAction::Kind::Scroll, state.Position, event.Position});
        break;
    case InputReport::Kind::KeyDown:
        state.Keystrokes.push_back({event.Key, {}});
        if (!Holds(state.HeldKeys, event.Key))
        {
            state.KeysDown.push_back(event.Key);
            state.HeldKeys.push_back(event.Key);
        }
        break;
    case InputReport::Kind::KeyUp:
        state.KeysUp.push_back(event.Key);
        std::erase(state.HeldKeys, event.Key);
        break;
    case InputReport::Kind::Text:
        state.Keystrokes.push_back({0, event.Characters});
        break;
    }
}

} // namespace

std::vector<PointerAction>& PointerActions()
{
    return TheInput->Actions;
}

void Input::BeginFrame()
{
    InputState& state = *TheInput;
    state.WentDown = state.WentUp = false;
    state.KeysDown.clear();
    state.Keystrokes.clear();
    state.KeysUp.clear();
    for (const InputReport& event : std::exchange(state.Waiting, {}))
        MustWait(event) ? state.Waiting.push_back(event) : Apply(event);
}

// ---- State ----------------------------------------------------------------------------------------------

bool Input::PointerWentDown()
{
    return TheInput->WentDown;
}

bool Input::IsPointerDown()
{
    return TheInput->Finger != NoFinger;
}

bool Input::PointerWentUp()
{
    return TheInput->WentUp;
}

glm::vec2 Input::PointerPosition()
{
    return TheInput->Position;
}

bool Input::KeyWentDown(int key)
{
    return Holds(TheInput->KeysDown, key);
}

bool Input::KeyWentUp(int key)
{
    return Holds(TheInput->KeysUp, key);
}

bool Input::ConsumeKey(int key)
{
    std::erase(TheInput->KeysDown, key);
    std::erase_if(TheInput->Keystrokes, [key](const Keystroke& stroke) { return stroke.Key == key; });
    return std::erase(TheInput->KeysUp, key) > 0;
}

const std::vector<Keystroke>& Input::Keystrokes()
{
    return TheInput->Keystrokes;
}

// ---- Reports --------------------------------------------------------------------------------------------

void Input::PressPointer(glm::vec2 position, int64_t finger)
{
    Report({InputReport::Kind::Press, position, finger});
}

void Input::MovePointer(glm::vec2 position, int64_t finger)
{
    Report({InputReport::Kind::Move, position, finger});
}

void Input::LiftPointer(glm::vec2 position, int64_t finger)
{
    Report({InputReport::Kind::Lift, position, finger});
}

void Input::CancelPointer()
{
    Report({InputReport::Kind::Cancel});
}

void Input::Scroll(glm::vec2 steps)
{
    Report({InputReport::Kind::Scroll, steps});
}

void Input::PressKey(int key)
{
    Report({InputReport::Kind::KeyDown, {}, 0, key});
}

void Input::LiftKey(int key)
{
    Report({InputReport::Kind::KeyUp, {}, 0, key});
}

void Input::Type(std::string_view characters)
{
    Report({InputReport::Kind::Text, {}, 0, 0, std::string(characters)});
}

} // namespace engine
