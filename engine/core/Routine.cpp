#include "engine/core/Routine.h"

#include <array>
#include <vector>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"

namespace engine
{
namespace
{

// Sums of frame times have rounding errors: a wait of one second must not take a 61st frame.
constexpr double ClockTolerance = 1e-6; // seconds

// Routines start and end all the time, so their memory is kept for reuse, by size. Not under a sanitizer.
constexpr size_t SizeStep = 64;
constexpr size_t MaxPooledSize = 1024;

struct Memory
{
    std::array<std::vector<void*>, MaxPooledSize / SizeStep + 1> Free;
    std::vector<std::coroutine_handle<>> Dropped;
};

Memory& GetMemory()
{
    static auto& memory = *new Memory;
    return memory;
}

#ifdef __SANITIZE_ADDRESS__
constexpr bool KeepsMemory = false;
#else
constexpr bool KeepsMemory = true;
#endif

RunStatic<bool> HasWarnedAboutSkippedWait{false};

void WarnAboutSkippedWait(const Wait& wait)
{
    if (wait.What == Wait::Kind::NextFrame || wait.What == Wait::Kind::EndOfFrame ||
        *HasWarnedAboutSkippedWait)
        return;
    if (wait.IsOver())
        return;
    HasWarnedAboutSkippedWait = true;
    log::Warning(
        "[Routine] stepped by hand, a routine continues before its wait for a time or condition is over");
}

} // namespace

void* detail::AllocateRoutine(size_t size)
{
    if (!KeepsMemory || size > MaxPooledSize)
        return ::operator new(size);
    const size_t steps = (size + SizeStep - 1) / SizeStep;
    const size_t roundedSize = steps * SizeStep;
    auto& free = GetMemory().Free[steps];
    if (free.empty())
        return ::operator new(roundedSize);
    void* memory = free.back();
    free.pop_back();
    return memory;
}

void detail::FreeRoutine(void* memory, size_t size)
{
    if (!KeepsMemory || size > MaxPooledSize)
        ::operator delete(memory);
    else
        GetMemory().Free[(size + SizeStep - 1) / SizeStep].push_back(memory);
}

bool detail::SweepRoutines()
{
    auto& dropped = GetMemory().Dropped;
    if (dropped.empty())
        return false;
    for (size_t i = 0; i < dropped.size(); ++i)
        dropped[i].destroy(); // which may drop the routines it held
    dropped.clear();
    return true;
}

bool Wait::IsOver() const
{
    switch (What)
    {
    case Kind::Seconds:
        return Time::Now() >= Due;
    case Kind::RealSeconds:
        return Time::UnscaledNow() >= Due;
    case Kind::Until:
        return (*Condition)();
    default:
        return true;
    }
}

Routine::~Routine()
{
    if (_handle)
        GetMemory().Dropped.push_back(_handle);
}

bool Routine::IsDone() const
{
    return !_handle || _handle.done();
}

bool Routine::Step()
{
    if (IsDone())
        return false;
    const Handle handle = _handle; // the step may assign another routine to this one
    Advance(handle);
    if (handle.promise().Error)
        std::rethrow_exception(std::exchange(handle.promise().Error, nullptr));
    return !handle.done();
}

void Routine::Advance(Handle handle)
{
    promise_type& promise = handle.promise();
    if (promise.Running)
        throw Error("A routine can't step itself");

    promise.Running = true;
    if (!promise.Nested.IsDone())
    {
        Advance(promise.Nested._handle);
        if (!promise.Nested.IsDone())
        {
            promise.Running = false;
            return;
        }
    }
    else if (!promise.Hosted && promise.Waiting)
        WarnAboutSkippedWait(promise.Current);
    promise.Waiting = false;
    handle.resume();
    promise.Running = false;
}

const Wait* Routine::LastWait() const
{
    if (IsDone())
        return nullptr;
    const promise_type& promise = _handle.promise();
    if (!promise.Nested.IsDone())
        return promise.Nested.LastWait();
    return promise.Waiting ? &promise.Current : nullptr;
}

Routine::promise_type::Awaiter Routine::promise_type::await_transform(Wait wait)
{
    if (wait.What == Wait::Kind::Seconds)
        wait.Due = Time::Now() + wait.Duration - ClockTolerance;
    else if (wait.What == Wait::Kind::RealSeconds)
        wait.Due = Time::UnscaledNow() + wait.Duration - ClockTolerance;
    else if (Hosted && wait.What == Wait::Kind::Until && (*wait.Condition)())
        return {true};
    Current = std::move(wait);
    Waiting = true;
    return {};
}

Routine::promise_type::NestedAwaiter Routine::promise_type::await_transform(Routine nested)
{
    Nested = std::move(nested);
    if (!Nested.IsDone())
    {
        Nested._handle.promise().Hosted = Hosted;
        Advance(Nested._handle);
    }
    return {this};
}

void Routine::promise_type::NestedAwaiter::await_resume() const
{
    const Routine ended = std::move(Outer->Nested);
    if (ended && ended._handle.promise().Error)
        std::rethrow_exception(ended._handle.promise().Error);
}

} // namespace engine
