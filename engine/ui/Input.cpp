#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/ui/InputEvents.h"
#include "engine/ui/Pointer.h"

namespace engine
{
namespace
{

struct Reported
{
    enum class Kind
    {
        Press,
        Move,
        Lift,
        Lose,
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
constexpr double LongestTap = 0.5; // seconds; a hand that rests on the screen longer means nothing

struct InputState
{
    std::vector<Reported> Waiting;
    std::vector<PointerAction> Actions;

    int64_t Finger = NoFinger; // the one that counts
    glm::vec2 Position{0.f};
    double PressTime = 0.; // seconds
    bool WentDown = false, WentUp = false;

    std::vector<int> HeldKeys, KeysDown, KeysUp;
    std::vector<int> PressedKeys; // as a typist means them: a held key repeats
    std::string Typed;
};
RunStatic<InputState> TheInput;

bool Holds(const std::vector<int>& keys, int key)
{
    return std::ranges::find(keys, key) != keys.end();
}

void Report(Reported event)
{
    TheInput->Waiting.push_back(std::move(event));
}

void TakePointerEvent(const Reported& event)
{
    InputState& state = *TheInput;
    const bool isPress = event.What == Reported::Kind::Press;
    if (isPress && state.Finger == NoFinger)
        state.Finger = event.Finger;
    else if (isPress || (state.Finger != NoFinger && event.Finger != state.Finger))
        return; // a second finger

    state.Position = event.Position;
    if (isPress)
    {
        state.WentDown = true;
        state.PressTime = Time::UnscaledNow();
        state.Actions.push_back({PointerAction::Kind::Press, event.Position, {}});
    }
    else if (state.Finger == NoFinger)
        return; // a mouse that hovers
    else if (event.What == Reported::Kind::Move)
        state.Actions.push_back({PointerAction::Kind::Move, event.Position, {}});
    else
    {
        state.Finger = NoFinger;
        state.WentUp = true;
        state.Actions.push_back({PointerAction::Kind::Lift, event.Position, {}});
    }
}

// Who presses a car is about to drag it. A button in a list is only tapped.
bool HoldsSomething()
{
    const PointerRecord* gesture = Pointer::Current();
    return gesture && gesture->DragTarget &&
           (gesture->Dragging || gesture->DragTarget == gesture->PressTarget);
}

void Take(const Reported& event)
{
    InputState& state = *TheInput;
    switch (event.What)
    {
    case Reported::Kind::Press:
        // Quick players use two thumbs: the second one's tap ends the first one's. The mouse is no thumb.
        if (state.Finger > 0 && event.Finger > 0 && !HoldsSomething())
            Take({Time::UnscaledNow() - state.PressTime > LongestTap ? Reported::Kind::Lose
                                                                     : Reported::Kind::Lift,
                  state.Position, state.Finger});
        [[fallthrough]];
    case Reported::Kind::Move:
    case Reported::Kind::Lift:
        TakePointerEvent(event);
        break;
    case Reported::Kind::Lose:
        if (std::exchange(state.Finger, NoFinger) != NoFinger)
            state.Actions.push_back({PointerAction::Kind::Lose, state.Position, {}});
        break;
    case Reported::Kind::Scroll:
        state.Actions.push_back({PointerAction::Kind::Scroll, state.Position, event.Position});
        break;
    case Reported::Kind::KeyDown:
        state.PressedKeys.push_back(event.Key);
        if (!Holds(state.HeldKeys, event.Key))
        {
            state.KeysDown.push_back(event.Key);
            state.HeldKeys.push_back(event.Key);
        }
        break;
    case Reported::Kind::KeyUp:
        state.KeysUp.push_back(event.Key);
        std::erase(state.HeldKeys, event.Key);
        break;
    case Reported::Kind::Text:
        state.Typed += event.Characters;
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
    state.PressedKeys.clear();
    state.KeysUp.clear();
    state.Typed.clear();
    for (const Reported& event : std::exchange(state.Waiting, {}))
        Take(event);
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
bool Input::TakeKey(int key)
{
    std::erase(TheInput->KeysDown, key);
    std::erase(TheInput->PressedKeys, key);
    return std::erase(TheInput->KeysUp, key) > 0;
}
const std::string& Input::TypedCharacters()
{
    return TheInput->Typed;
}
const std::vector<int>& Input::PressedKeys()
{
    return TheInput->PressedKeys;
}

// ---- Reports --------------------------------------------------------------------------------------------

void Input::PressPointer(glm::vec2 position, int64_t finger)
{
    Report({Reported::Kind::Press, position, finger});
}
void Input::MovePointer(glm::vec2 position, int64_t finger)
{
    Report({Reported::Kind::Move, position, finger});
}
void Input::LiftPointer(glm::vec2 position, int64_t finger)
{
    Report({Reported::Kind::Lift, position, finger});
}
void Input::LosePointer()
{
    Report({Reported::Kind::Lose});
}
void Input::Scroll(glm::vec2 steps)
{
    Report({Reported::Kind::Scroll, steps});
}
void Input::PressKey(int key)
{
    Report({Reported::Kind::KeyDown, {}, 0, key});
}
void Input::LiftKey(int key)
{
    Report({Reported::Kind::KeyUp, {}, 0, key});
}
void Input::Type(std::string_view characters)
{
    Report({Reported::Kind::Text, {}, 0, 0, std::string(characters)});
}

} // namespace engine
