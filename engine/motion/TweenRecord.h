#pragma once

#include <limits>
#include <string>
#include <vector>

#include "engine/motion/Curve.h"
#include "engine/motion/Tween.h"

// The data behind a `Tween`. Used only by the source files of tweens.
namespace engine::detail
{

constexpr double Endless = std::numeric_limits<double>::infinity();
// Times are sums of floats: anything closer than a microsecond counts as reached.
constexpr double TimeTolerance = 1e-6;

enum class TweenMoment : uint8_t
{
    Start,
    Update,
    Complete,
    Rewind,
    Kill
};

// An element of a sequence: a tween or a callback.
struct TweenElement
{
    double At = 0;
    Tween Child;
    Action<> Callback;
    bool Done = false; // its child is at its end, or the callback has been passed
};

struct TweenHandler
{
    TweenMoment Moment;
    Action<> Call;
};

struct TweenRecord
{
    // ---- Read by every frame ------------------------------------------------------------------------
    ATweenAccess* Access = nullptr;
    ControlBlock* Target = nullptr;
    ControlBlock* MovedObject = nullptr; // a ready-made tween's object, if its target is another one
    TweenRecord* Parent = nullptr;       // the sequence that moves it
    int64_t CreationFrame = 0;
    TweenUpdate Update = TweenUpdate::Normal;
    TweenKind Kind = TweenKind::To;
    LoopType LoopKind = LoopType::Restart;
    Ease EaseKind = Ease::Unset;
    uint8_t Size = 0;       // how many numbers its value has
    bool IsReleased = true; // finished or killed: only handles still refer to it
    bool IsPlaying = false;
    bool IsBackwards = false;
    bool IsStarted = false; // the start values have been read
    bool IsStartReported = false;
    bool IsComplete = false; // arrived, in whatever direction it runs
    bool IsUnscaled = false;
    bool IsSnapped = false;
    bool IsKept = false;
    bool MustRereadStart = false; // an incremental loop begins: the start values are read once more
    bool HasHandlers = false;
    bool HasOwnEase = false; // a curve or function
    uint32_t Revision = 0;   // increases with every command, so that a step in progress notices
    int Owners = 0;          // handles, the runner's list, calls in progress
    int ActiveCalls = 0;     // calls in progress: its closures must not be destroyed
    float TimeScale = 1.f;
    int Loops = 1;       // below 0: endless
    int Pass = 0;        // the current loop
    double Position = 0; // in that loop, from its start values to its end values
    double Seconds = 0;  // of one loop
    double DelayLeft = 0;
    double From[4] = {}, End[4] = {};
    alignas(std::max_align_t) std::byte Memory[80]; // for `Access`, if it fits

    // ---- The rest -----------------------------------------------------------------------------------
    double Added[4] = {}; // for blendable tweens: their part of the current value
    double Shift[4] = {}; // by which an incremental loop of the sequence moves the start values
    double Delay = 0;
    TweenShape Shape;
    EaseShape EaseOptions;
    uint32_t Seed = 0;

    std::vector<TweenHandler> Handlers;
    std::vector<TweenElement> Elements; // of a sequence, in order of time
    double LastAt = 0;                  // where the element added last starts
    Curve EaseCurve;
    Func<float, float, float> EaseFunction;

    bool IsSequence() const { return Kind == TweenKind::Sequence; }
    bool IsEndless() const { return Loops < 0; }
    double Total() const { return IsEndless() ? Endless : Seconds * Loops; }
    // Every second loop of a yoyo runs from the end values to the start values.
    bool IsMirrored() const { return LoopKind == LoopType::Yoyo && Pass % 2 != 0; }
    double Elapsed() const { return Pass * Seconds + (IsMirrored() ? Seconds - Position : Position); }
    bool IsAtStart() const { return Pass == 0 && Position < TimeTolerance; }
    bool IsAtEnd() const
    {
        return Pass == Loops - 1 && (IsMirrored() ? Position : Seconds - Position) < TimeTolerance;
    }

    bool IsTargetGone() const { return (Target && Target->Gone) || (MovedObject && MovedObject->Gone); }
};

// Keeps a record and its closures alive while its own code is on the stack.
class TweenCall
{
public:
    explicit TweenCall(TweenRecord& record);
    ~TweenCall();
    TweenCall(const TweenCall&) = delete;
    TweenCall& operator=(const TweenCall&) = delete;

private:
    TweenRecord& _record;
};

// Records come from a pool and return to it once nothing refers to them any more.
TweenRecord* NewTweenRecord();
void AddOwner(TweenRecord* record);
void RemoveOwner(TweenRecord* record);
// Ends the tween without a callback.
void Release(TweenRecord& record);
// Errors in one handler don't stop the others.
void Fire(TweenRecord& record, TweenMoment moment);
void FireCallback(const Action<>& callback);

} // namespace engine::detail
