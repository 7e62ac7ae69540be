#pragma once

#include <array>
#include <string_view>

#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "engine/base/Color.h"
#include "engine/base/Rect.h"
#include "engine/core/Delegate.h"
#include "engine/motion/Ease.h"

namespace engine
{

class Curve;

// When in the frame a tween moves.
enum class TweenUpdate : uint8_t
{
    Normal,
    Late,  // after the late updates
    Fixed, // in fixed steps
    Manual // only in `Tween::StepManual`
};

enum class LoopType : uint8_t
{
    Restart,    // each loop begins with the start values
    Yoyo,       // every second loop runs backwards
    Incremental // each loop begins where the last one ended
};

namespace detail
{
struct TweenRecord;
struct TweenShape;
class ATweenAccess;
enum class TweenMoment : uint8_t;
template <class T>
struct TweenNumbers;
template <class Property>
class TweenAccess;
} // namespace detail

// A change of a value over time, or a sequence of such changes.
//
//     Tween::To([this] { return _alpha; }, [this](float a) { SetAlpha(a); }, 1.f, 0.3f)
//         .Ease(Ease::OutBack).Delay(0.5f).Target(this).OnComplete({this, &Shop::Opened});
//
//     Tween::Sequence()
//         .Append(TweenScale(icon, 1.2f, 0.1f))
//         .Join(TweenMove(icon, goal, 0.3f))
//         .Interval(0.2f)
//         .Callback({this, &Shop::Land});
//
// It starts by itself and first moves in the next frame; the start value is read when it begins to move,
// after its delay. Once it has been killed, or has finished without `Keep`, it is released; after that, calls
// on it do nothing. Destroying its target ends it without callbacks; deactivating the target doesn't end it.
//
// This is a reference-counted handle: copy it freely. Ready-made tweens are in ObjectTweens.h and UiTweens.h.
class Tween
{
public:
    Tween() = default;
    Tween(std::nullptr_t) {}
    Tween(const Tween& other);
    Tween(Tween&& other) noexcept : _record(std::exchange(other._record, nullptr)) {}
    Tween& operator=(Tween other) noexcept
    {
        std::swap(_record, other._record);
        return *this;
    }
    ~Tween();

    // ---- Creation ----------------------------------------------------------------------------------
    // Moves the value from what `get` returns at the start to `end`. Values: numbers, vectors of 2 to 4,
    // colours, rectangles. Whole numbers are rounded on the way.
    template <class Get, class Set, class Value>
    static Tween To(Get get, Set set, Value end, float seconds);
    // The same with one object that has `Get()` and `Set(value)` and may keep state of its own.
    template <class Property, class Value>
    static Tween To(Property property, Value end, float seconds);

    // A springy push that returns to the start value. `vibrato`: swings per second; `elasticity`, 0 to 1: how
    // far it swings back beyond the start.
    template <class Get, class Set, class Value>
    static Tween Punch(Get get, Set set, Value punch, float seconds, int vibrato = 10,
                       float elasticity = 1.f);

    // Random offsets round the start value, `vibrato` of them per second. `randomness`, 0 to 180 degrees: how
    // far their directions spread.
    template <class Get, class Set, class Value>
    static Tween Shake(Get get, Set set, Value strength, float seconds, int vibrato = 10,
                       float randomness = 90.f, bool fadeOut = true);

    // To `end` in `jumps` arcs of height `power`, along y.
    template <class Get, class Set, class Value>
    static Tween Jump(Get get, Set set, Value end, float power, int jumps, float seconds);

    // Adds its change to whatever else moves the value. `change` is the whole of it.
    template <class Get, class Set, class Value>
    static Tween By(Get get, Set set, Value change, float seconds);
    // The same, but towards a value: adds the difference that there was when it began to move.
    template <class Get, class Set, class Value>
    static Tween Blend(Get get, Set set, Value end, float seconds);

    static Tween Sequence();

    // ---- Sequences: only before the first motion -----------------------------------------------------
    const Tween& Append(const Tween& tween) const;
    const Tween& Join(const Tween& tween) const; // starts with the element added last
    const Tween& Insert(float at, const Tween& tween) const;
    const Tween& Prepend(const Tween& tween) const; // shifts all others
    const Tween& Interval(float seconds) const;     // an empty one, at the end
    const Tween& PrependInterval(float seconds) const;
    const Tween& Callback(Action<> callback) const; // at the end
    const Tween& InsertCallback(float at, Action<> callback) const;
    const Tween& PrependCallback(Action<> callback) const;

    // ---- Settings -----------------------------------------------------------------------------------
    // `strength` and `period`: see EaseShape.
    const Tween& Ease(::engine::Ease ease, float strength = DefaultOvershoot, float period = 0.f) const;
    const Tween& Ease(const Curve& curve) const; // over 0..1
    // (time, duration) -> fraction of the way
    const Tween& Ease(Func<float, float, float> function) const;

    const Tween& Delay(float seconds) const;
    const Tween& Loops(int count, LoopType type = LoopType::Restart) const; // -1: for ever
    const Tween& Unscaled(bool unscaled = true) const;                      // ignores Time::TimeScale
    const Tween& TimeScale(float scale) const;                              // its own; also while it runs
    const Tween& Update(TweenUpdate update) const;
    const Tween& Snap(bool snap = true) const; // whole numbers only
    const Tween& Keep(bool keep = true) const; // stays usable after its end

    // The object that it belongs to: `KillOf(target)` and the like find it, and it ends when the target is
    // destroyed.
    template <class T>
    const Tween& Target(T* target) const
    {
        return SetTarget(detail::ControlBlockOf(target));
    }

    template <class T>
    const Tween& Target(const Ref<T>& target) const
    {
        return SetTarget(detail::ControlBlockOf(target.Get()));
    }

    // Each takes several handlers, which are called in the order they were added.
    const Tween& OnStart(Action<> handler) const; // the first motion begins
    const Tween& OnUpdate(Action<> handler) const;
    const Tween& OnComplete(Action<> handler) const; // after the last loop; it counts as finished by then
    const Tween& OnRewind(Action<> handler) const;   // back at the start
    const Tween& OnKill(Action<> handler) const;     // released: finished or killed
    const Tween& Remove(const Action<>& handler) const;

    // ---- Running ------------------------------------------------------------------------------------
    const Tween& Play() const; // continues in the direction it had
    const Tween& PlayForward() const;
    const Tween& PlayBackwards() const;
    const Tween& Pause() const;
    const Tween& Restart() const; // from the start, delay included
    const Tween& Rewind() const;  // to the start, delay included, and waits there
    // Jumps there and waits. Of all handlers, it calls only those for updates. `seconds` counts all loops,
    // but not the delay.
    const Tween& Goto(float seconds) const;

    // Jumps to the end, or to the start if it runs backwards, and reports that once. Callbacks inside a
    // sequence run only if asked for. Does nothing on endless tweens.
    void Complete(bool withCallbacks = false) const;
    // Ends it where it is. With `complete` it jumps to the end first.
    void Kill(bool complete = false) const;

    // ---- Queries -------------------------------------------------------------------------------------
    bool IsActive() const; // neither released nor killed
    explicit operator bool() const { return IsActive(); }
    bool IsPlaying() const;
    bool IsStarted() const;  // its start values have been read
    bool IsComplete() const; // still true after it was released
    bool IsBackwards() const;
    bool IsDone() const { return !IsActive() || IsComplete(); } // a routine can wait for it

    float Duration() const; // of one loop
    float Elapsed() const;  // over all loops, without the delay

    friend bool operator==(const Tween& a, const Tween& b) { return a._record == b._record; }

    // ---- All tweens of a target; those inside a sequence belong to the sequence -------------------------
    // Each returns how many there were.
    template <class T>
    static int KillOf(T* target, bool complete = false)
    {
        return KillOf(detail::ControlBlockOf(target), complete);
    }

    template <class T>
    static int CompleteOf(T* target, bool withCallbacks = false)
    {
        return CompleteOf(detail::ControlBlockOf(target), withCallbacks);
    }

    template <class T>
    static int CountOf(T* target)
    {
        return CountOf(detail::ControlBlockOf(target));
    }

    template <class T>
    static bool AnyOf(T* target)
    {
        return CountOf(target) > 0;
    }

    // Moves the tweens with `TweenUpdate::Manual`.
    static void StepManual(float deltaTime, float unscaledDeltaTime);
    static int CountAll();

    detail::TweenRecord* Record() const { return _record; }

private:
    explicit Tween(detail::TweenRecord* record);

    const Tween& SetTarget(detail::ControlBlock* target) const;
    const Tween& On(detail::TweenMoment moment, Action<> handler) const;
    static int KillOf(detail::ControlBlock* target, bool complete);
    static int CompleteOf(detail::ControlBlock* target, bool withCallbacks);
    static int CountOf(detail::ControlBlock* target);

    template <class Property, class Value>
    static Tween Begin(Property property, const Value& end, float seconds, const detail::TweenShape& shape);
    static detail::TweenRecord* NewRecord(const detail::TweenShape& shape, float seconds);
    static void* AccessMemory(detail::TweenRecord* record, size_t size);
    static void SetAccess(detail::TweenRecord* record, detail::ATweenAccess* access, int size,
                          const double* end);

    detail::TweenRecord* _record = nullptr;
};

} // namespace engine

#include "engine/motion/TweenValue.h"
