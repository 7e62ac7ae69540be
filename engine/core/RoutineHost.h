#pragma once

#include <deque>
#include <vector>

#include "engine/core/Routine.h"

namespace engine
{

class Component;

// One routine that a component hosts.
struct HostedRoutine
{
    Routine Flow;
    Component* Host = nullptr;
    HostedRoutine* NextOfHost = nullptr;
    const Wait* Current = nullptr;
    Wait::Kind Kind = Wait::Kind::NextFrame; // copied from `Current`, like `Due`, for fast checks
    double Due = 0;
    int64_t LastFrame = 0;
    uint64_t LastEndOfFrame = 0;
    uint64_t Id = 0; // 0: ended
};

// Steps hosted routines in the order in which they were started: at most one segment a frame, and one more in
// each end-of-frame pass. Internal to the engine.
class RoutineHost
{
public:
    static RoutineHandle Start(Component& host, Routine routine);
    static void StopAll(Component& host);
    static bool IsRunning(uint64_t id) { return Find(id) != nullptr; }
    static void Stop(uint64_t id);

    static void RunFrame();
    static void RunEndOfFrame();

private:
    struct State;
    static State& GetState();

    static HostedRoutine* Find(uint64_t id);
    static bool IsDue(HostedRoutine& routine);
    static void Step(HostedRoutine& routine);
    static void End(HostedRoutine& routine);
    static void DropEnded();
};

} // namespace engine
