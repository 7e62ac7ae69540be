#pragma once

#include <coroutine>
#include <exception>
#include <memory>

#include "engine/core/Delegate.h"

// A routine is a function that runs over several frames.
//
//     Routine Shop::Flow(int coins)           // parameters by value; never a capturing lambda
//     {
//         co_await NextFrame();
//         co_await Seconds(1.5f);             // scaled time
//         co_await RealSeconds(1);
//         co_await Until([this] { return _ready; });
//         co_await EndOfFrame();              // after this frame's drawing
//         co_await OtherRoutine();
//     }
//
// Beware: g++ 12 destroys by-value captures twice if their lambda is written inside a `co_await`. Capture
// `this` alone there, or wait frame by frame.
//
// When a component hosts it (`Start(Flow(3))`), its waits are honoured and it ends with its host. When it is
// stepped by hand (`while (routine.Step()) co_await NextFrame();`), it continues at every step, whatever it
// waits for; if it waits for a nested routine, that one takes the step.
namespace engine
{

class Component;

// What a routine waits for.
struct Wait
{
    enum class Kind
    {
        NextFrame,
        Seconds,
        RealSeconds,
        EndOfFrame,
        Until
    };
    Kind What = Kind::NextFrame;
    double Duration = 0;
    std::shared_ptr<const Func<bool>> Condition; // of Until: checked when the wait begins, then once a frame
    double Due = 0; // of Seconds and RealSeconds: when the wait ends, on its clock

    bool IsOver() const;
};

inline Wait NextFrame()
{
    return {};
}

inline Wait Seconds(double seconds)
{
    return {Wait::Kind::Seconds, seconds, {}};
}

inline Wait RealSeconds(double seconds)
{
    return {Wait::Kind::RealSeconds, seconds, {}};
}

inline Wait EndOfFrame()
{
    return {Wait::Kind::EndOfFrame, 0, {}};
}

inline Wait Until(Func<bool> condition)
{
    return {Wait::Kind::Until, 0, std::make_shared<const Func<bool>>(std::move(condition))};
}

inline Wait While(Func<bool> condition)
{
    return Until([condition = std::move(condition)] { return !condition(); });
}

class Routine
{
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    Routine() = default;
    explicit Routine(Handle handle) : _handle(handle) {}
    Routine(Routine&& other) noexcept : _handle(std::exchange(other._handle, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept
    {
        std::swap(_handle, other._handle);
        return *this;
    }
    ~Routine(); // its memory is freed in the sweep, as it may be running right now

    explicit operator bool() const { return bool(_handle); }
    bool IsDone() const;

    // Runs the innermost unfinished routine to its next wait. Returns false once everything has ended. An
    // exception ends the routine and reaches the caller.
    bool Step();
    // The wait at which the last step stopped; null before the first step and at the end.
    const Wait* LastWait() const;

private:
    friend class RoutineHost;
    static void Advance(Handle handle);

    Handle _handle;
};

namespace detail
{
void* AllocateRoutine(size_t size);
void FreeRoutine(void* memory, size_t size);
// Frees the routines that ended or were dropped. Returns true if there were any.
bool SweepRoutines();
} // namespace detail

struct Routine::promise_type
{
    // If the routine is a member function, keeps the memory of its object.
    Keep<Tracked> Self;
    Wait Current;
    bool Waiting = false;
    bool Hosted = false;
    bool Running = false;
    Routine Nested;
    std::exception_ptr Error;

    promise_type() = default;
    template <class First, class... Rest>
    explicit promise_type(First& self, Rest&...)
    {
        if constexpr (std::is_base_of_v<Tracked, std::remove_cvref_t<First>>)
            Self = Keep<Tracked>(const_cast<std::remove_cvref_t<First>*>(&self));
    }

    Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { Error = std::current_exception(); }

    static void* operator new(size_t size) { return detail::AllocateRoutine(size); }
    static void operator delete(void* memory, size_t size) { detail::FreeRoutine(memory, size); }

    struct Awaiter
    {
        bool Ready = false;
        bool await_ready() const noexcept { return Ready; }
        void await_suspend(Handle) const noexcept {}
        void await_resume() const noexcept {}
    };

    // If the condition is already met, a hosted routine continues at once.
    Awaiter await_transform(Wait wait);

    struct NestedAwaiter
    {
        promise_type* Outer;
        bool await_ready() const noexcept { return Outer->Nested.IsDone(); }
        void await_suspend(Handle) const noexcept {}
        void await_resume() const;
    };
    // The nested routine's first segment runs at once, inside the same step.
    NestedAwaiter await_transform(Routine nested);

    // Anything with `bool IsDone()` that can be copied: asynchronous operations, promises behind a Ref.
    template <class Operation>
    requires requires(const Operation& operation) { operation.IsDone(); }
    Awaiter await_transform(Operation operation)
    {
        return await_transform(Until([operation] { return operation.IsDone(); }));
    }
    template <class Operation>
    requires requires(const Operation& operation) { operation.IsDone(); }
    Awaiter await_transform(const Ref<Operation>& operation)
    {
        return await_transform(Until([operation] { return operation->IsDone(); }));
    }
};

// Refers to a hosted routine, to stop it or to ask about it. Stale handles are harmless.
class RoutineHandle
{
public:
    RoutineHandle() = default;
    bool IsRunning() const;
    void Stop();
    // Lets another routine wait for it with `co_await`.
    bool IsDone() const { return !IsRunning(); }

private:
    friend class RoutineHost;
    explicit RoutineHandle(uint64_t id) : _id(id) {}
    uint64_t _id = 0;
};

} // namespace engine
