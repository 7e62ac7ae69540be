#include "engine/core/RoutineHost.h"

#include "engine/base/Log.h"
#include "engine/core/Component.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"
#include "engine/core/Time.h"

namespace engine
{

struct RoutineHost::State
{
    std::deque<HostedRoutine> All; // never shrinks; entries are reused
    std::vector<uint32_t> Free;
    std::vector<uint32_t> Order; // indices in the order of starting
    uint64_t Started = 0;
    uint64_t EndOfFrames = 0;
    bool HasEnded = false;
};

RoutineHost::State& RoutineHost::GetState()
{
    static RunStatic<State> state;
    return *state;
}

// An id holds the index in the low half and a running number in the high one.
HostedRoutine* RoutineHost::Find(uint64_t id)
{
    auto& all = GetState().All;
    const size_t index = uint32_t(id);
    return id != 0 && index < all.size() && all[index].Id == id ? &all[index] : nullptr;
}

RoutineHandle RoutineHost::Start(Component& host, Routine routine)
{
    if (!host.Owner().IsActive())
    {
        log::Warning("[{}] a routine can't start: \"{}\" is inactive", host._type->Name(),
                     host.Owner().Path());
        return {};
    }
    if (routine.IsDone())
        return {};

    State& state = GetState();
    if (state.Free.empty())
    {
        state.Free.push_back(uint32_t(state.All.size()));
        state.All.emplace_back();
    }
    const uint32_t index = state.Free.back();
    state.Free.pop_back();
    state.Order.push_back(index);

    HostedRoutine& hosted = state.All[index];
    hosted.Flow = std::move(routine);
    hosted.Flow._handle.promise().Hosted = true;
    hosted.Host = &host;
    hosted.NextOfHost = std::exchange(host._routines, &hosted);
    hosted.LastEndOfFrame = 0;
    hosted.Id = (++state.Started << 32) | index;
    const uint64_t id = hosted.Id;
    Step(hosted);
    return RoutineHandle(id);
}

void RoutineHost::Step(HostedRoutine& routine)
{
    const uint64_t id = routine.Id;
    routine.LastFrame = Time::FrameCount();
    bool isUnfinished = false;
    try
    {
        isUnfinished = routine.Flow.Step();
    }
    catch (...)
    {
        std::string where = routine.Host->_type->Name() + " routine";
        detail::LogCallbackError(where.c_str(), std::current_exception());
    }
    if (routine.Id != id)
        return; // it stopped itself and ran on to its next wait
    if (!isUnfinished)
        return End(routine);
    routine.Current = routine.Flow.LastWait();
    routine.Kind = routine.Current->What;
    routine.Due = routine.Current->Due;
}

void RoutineHost::End(HostedRoutine& routine)
{
    HostedRoutine** link = &routine.Host->_routines;
    while (*link != &routine)
        link = &(*link)->NextOfHost;
    *link = routine.NextOfHost;

    routine.Id = 0;
    routine.Flow = Routine();
    GetState().HasEnded = true;
}

void RoutineHost::Stop(uint64_t id)
{
    if (HostedRoutine* routine = Find(id))
        End(*routine);
}

void RoutineHost::StopAll(Component& host)
{
    while (host._routines)
        End(*host._routines);
}

bool RoutineHost::IsDue(HostedRoutine& routine)
{
    switch (routine.Kind)
    {
    case Wait::Kind::NextFrame:
        return true;
    case Wait::Kind::Seconds:
        return Time::Now() >= routine.Due;
    case Wait::Kind::RealSeconds:
        return Time::UnscaledNow() >= routine.Due;
    case Wait::Kind::EndOfFrame:
        return false;
    case Wait::Kind::Until:
        break;
    }
    try
    {
        return (*routine.Current->Condition)();
    }
    catch (...)
    {
        std::string where = routine.Host->_type->Name() + " routine's condition";
        detail::LogCallbackError(where.c_str(), std::current_exception());
        if (routine.Id != 0)
            End(routine);
        return false;
    }
}

void RoutineHost::RunFrame()
{
    State& state = GetState();
    const int64_t frame = Time::FrameCount();
    for (size_t i = 0, count = state.Order.size(); i < count; ++i)
    {
        HostedRoutine& routine = state.All[state.Order[i]];
        if (routine.Id != 0 && routine.LastFrame != frame && IsDue(routine) && routine.Id != 0)
            Step(routine);
    }
    DropEnded();
}

void RoutineHost::RunEndOfFrame()
{
    State& state = GetState();
    const uint64_t pass = ++state.EndOfFrames;
    for (size_t i = 0; i < state.Order.size(); ++i) // those started during the pass run too
    {
        HostedRoutine& routine = state.All[state.Order[i]];
        if (routine.Id == 0 || routine.Kind != Wait::Kind::EndOfFrame || routine.LastEndOfFrame == pass)
            continue;
        routine.LastEndOfFrame = pass;
        Step(routine);
    }
    DropEnded();
}

// No routine is running now, so the entries of those that ended can be reused.
void RoutineHost::DropEnded()
{
    State& state = GetState();
    if (!std::exchange(state.HasEnded, false))
        return;
    std::erase_if(state.Order, [&](uint32_t index) {
        if (state.All[index].Id != 0)
            return false;
        state.Free.push_back(index);
        return true;
    });
}

bool RoutineHandle::IsRunning() const
{
    return RoutineHost::IsRunning(_id);
}

void RoutineHandle::Stop()
{
    RoutineHost::Stop(_id);
}

} // namespace engine
