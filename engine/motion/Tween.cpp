#include "engine/motion/Tween.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/motion/TweenMotion.h"
#include "engine/motion/TweenRunner.h"

namespace engine
{

using namespace detail;

namespace
{

// Makes the shakes of a run differ from each other, but not from those of the next run.
RunStatic<uint32_t> TweensMade;

TweenRecord* Alive(TweenRecord* record)
{
    if (record && record->IsTargetGone())
        Release(*record);
    return record && !record->IsReleased ? record : nullptr;
}

// Null for the elements of a sequence: the only command they take is `Kill`.
TweenRecord* TopLevel(TweenRecord* record)
{
    return Alive(record) && !record->Parent ? record : nullptr;
}

void SetPlaying(TweenRecord& record, bool playing)
{
    if (record.IsPlaying != playing)
        ++record.Revision;
    record.IsPlaying = playing;
}

void SetBackwards(TweenRecord* record, bool backwards)
{
    if (!TopLevel(record) || record->IsBackwards == backwards)
        return;
    record->IsBackwards = backwards;
    record->IsComplete = false;
}

void CompleteNow(TweenRecord& record, bool withCallbacks)
{
    if (record.IsComplete || (record.IsEndless() && !record.IsBackwards))
        return;
    ++record.Revision;
    TweenCall call(record);
    TweenWalk walk(record, withCallbacks ? TweenMode::Play : TweenMode::Finish);
    record.DelayLeft = 0;
    double elapsed = record.Elapsed();
    Run(record, record.IsBackwards ? elapsed : record.Total() - elapsed, !record.IsBackwards, walk);
    if (!walk.IsOver() && !record.IsReleased)
        TweenRunner::Finish(record);
}

void KillNow(TweenRecord& record, bool complete)
{
    TweenCall call(record);
    if (complete)
        CompleteNow(record, false);
    if (record.IsReleased)
        return;
    Release(record);
    Fire(record, TweenMoment::Kill);
}

TweenRecord& OpenSequence(TweenRecord* sequence)
{
    if (!sequence || !sequence->IsSequence())
        throw ArgumentError("Only a sequence takes elements: make it with Tween::Sequence()");
    if (sequence->IsStarted)
        throw ArgumentError("A sequence takes no more elements once it has begun to move");
    return *sequence;
}

// Inserts the element after those with the same time, unless it must be the first of all.
void InsertElement(TweenRecord& sequence, TweenElement element, bool first = false)
{
    double at = element.At;
    auto& elements = sequence.Elements;
    auto position = first
                        ? elements.begin()
                        : std::upper_bound(elements.begin(), elements.end(), at,
                                           [](double t, const TweenElement& other) { return t < other.At; });
    elements.insert(position, std::move(element));
    sequence.LastAt = at;
}

void Shift(TweenRecord& sequence, double seconds)
{
    for (TweenElement& element : sequence.Elements)
        element.At += seconds;
    sequence.Seconds += seconds;
    sequence.LastAt = 0;
}

// Lets the sequence move the child. Returns false if the child is null or over.
bool Adopt(TweenRecord& sequence, TweenRecord* child)
{
    if (!TopLevel(child) || child == &sequence)
        return false;
    if (child->IsEndless())
    {
        log::Warning("[Tween] An endless tween can't be part of a sequence; it plays once");
        child->Loops = 1;
    }
    child->Parent = &sequence;
    return true;
}

double LengthOf(const TweenRecord& child)
{
    return child.Delay + child.Total();
}

void InsertTween(TweenRecord& sequence, double at, const Tween& tween)
{
    at = std::max(0.0, at);
    if (!Adopt(sequence, tween.Record()))
        return;
    sequence.Seconds = std::max(sequence.Seconds, at + LengthOf(*tween.Record()));
    InsertElement(sequence, {at, tween, {}});
}

auto HasTarget(const ControlBlock* target)
{
    return [target](const TweenRecord& record) { return target && record.Target == target; };
}

} // namespace

// ---- Handle --------------------------------------------------------------------------------------------

Tween::Tween(TweenRecord* record) : _record(record)
{
    AddOwner(_record);
}

Tween::Tween(const Tween& other) : Tween(other._record) {}

Tween::~Tween()
{
    RemoveOwner(_record);
}

// ---- Creation ------------------------------------------------------------------------------------------

TweenRecord* Tween::NewRecord(const TweenShape& shape, float seconds)
{
    TweenRecord* record = NewTweenRecord();
    record->Kind = shape.Kind;
    record->Shape = shape;
    record->Seconds = std::max(0.f, seconds);
    record->Seed = ++*TweensMade;
    record->CreationFrame = Time::FrameCount();
    TweenRunner::Instance().Add(record);
    return record;
}

void* Tween::AccessMemory(TweenRecord* record, size_t size)
{
    return size <= sizeof record->Memory ? record->Memory : ::operator new(size);
}

void Tween::SetAccess(TweenRecord* record, ATweenAccess* access, int size, const double* end)
{
    record->Access = access;
    record->Size = uint8_t(size);
    std::copy_n(end, size, record->End);
}

Tween Tween::Sequence()
{
    return Tween(NewRecord({TweenKind::Sequence}, 0));
}

// ---- Sequences -----------------------------------------------------------------------------------------

const Tween& Tween::Append(const Tween& tween) const
{
    TweenRecord& sequence = OpenSequence(_record);
    InsertTween(sequence, sequence.Seconds, tween);
    return *this;
}

const Tween& Tween::Join(const Tween& tween) const
{
    TweenRecord& sequence = OpenSequence(_record);
    InsertTween(sequence, sequence.LastAt, tween);
    return *this;
}

const Tween& Tween::Insert(float at, const Tween& tween) const
{
    InsertTween(OpenSequence(_record), at, tween);
    return *this;
}

const Tween& Tween::Prepend(const Tween& tween) const
{
    TweenRecord& sequence = OpenSequence(_record);
    if (!Adopt(sequence, tween._record))
        return *this;
    Shift(sequence, LengthOf(*tween._record));
    InsertElement(sequence, {0, tween, {}}, true);
    return *this;
}

const Tween& Tween::Interval(float seconds) const
{
    TweenRecord& sequence = OpenSequence(_record);
    sequence.LastAt = sequence.Seconds;
    sequence.Seconds += std::max(0.f, seconds);
    return *this;
}

const Tween& Tween::PrependInterval(float seconds) const
{
    Shift(OpenSequence(_record), std::max(0.f, seconds));
    return *this;
}

const Tween& Tween::Callback(Action<> callback) const
{
    TweenRecord& sequence = OpenSequence(_record);
    InsertElement(sequence, {sequence.Seconds, nullptr, std::move(callback)});
    return *this;
}

const Tween& Tween::InsertCallback(float at, Action<> callback) const
{
    TweenRecord& sequence = OpenSequence(_record);
    double time = std::max(0.f, at);
    sequence.Seconds = std::max(sequence.Seconds, time);
    InsertElement(sequence, {time, nullptr, std::move(callback)});
    return *this;
}

const Tween& Tween::PrependCallback(Action<> callback) const
{
    InsertElement(OpenSequence(_record), {0, nullptr, std::move(callback)}, true);
    return *this;
}

// ---- Settings ------------------------------------------------------------------------------------------

const Tween& Tween::Ease(::engine::Ease ease, float strength, float period) const
{
    if (TweenRecord* record = Alive(_record))
    {
        record->EaseKind = ease;
        record->EaseOptions = {strength, period};
        record->HasOwnEase = false;
    }
    return *this;
}

const Tween& Tween::Ease(const Curve& curve) const
{
    if (TweenRecord* record = Alive(_record))
    {
        record->EaseCurve = curve;
        record->EaseFunction = nullptr;
        record->HasOwnEase = !curve.IsEmpty();
    }
    return *this;
}

const Tween& Tween::Ease(Func<float, float, float> function) const
{
    if (TweenRecord* record = Alive(_record))
    {
        record->EaseFunction = std::move(function);
        record->HasOwnEase = !record->EaseFunction.IsEmpty();
    }
    return *this;
}

const Tween& Tween::Delay(float seconds) const
{
    TweenRecord* record = Alive(_record);
    if (record && !record->IsStarted && !record->Parent)
        record->Delay = record->DelayLeft = std::max(0.f, seconds);
    return *this;
}

const Tween& Tween::Loops(int count, LoopType type) const
{
    if (TweenRecord* record = TopLevel(_record))
    {
        record->Loops = count == 0 ? 1 : std::max(-1, count);
        record->LoopKind = type;
    }
    return *this;
}

const Tween& Tween::Unscaled(bool unscaled) const
{
    if (_record)
        _record->IsUnscaled = unscaled;
    return *this;
}

const Tween& Tween::TimeScale(float scale) const
{
    if (_record)
        _record->TimeScale = std::max(0.f, scale);
    return *this;
}

const Tween& Tween::Update(TweenUpdate update) const
{
    if (_record)
        _record->Update = update;
    return *this;
}

const Tween& Tween::Snap(bool snap) const
{
    if (_record)
        _record->IsSnapped = snap;
    return *this;
}

const Tween& Tween::Keep(bool keep) const
{
    if (_record)
        _record->IsKept = keep;
    return *this;
}

const Tween& Tween::SetTarget(ControlBlock* target) const
{
    if (TweenRecord* record = Alive(_record))
    {
        Watch(target);
        std::swap(record->Target, target);
        // The first target of a ready-made tween is the object that it moves: it ends with that one too.
        if (!record->MovedObject)
            std::swap(record->MovedObject, target);
        Unwatch(target);
    }
    return *this;
}

const Tween& Tween::On(TweenMoment moment, Action<> handler) const
{
    if (TweenRecord* record = Alive(_record); record && !handler.IsEmpty())
    {
        record->Handlers.push_back({moment, std::move(handler)});
        record->HasHandlers = true;
    }
    return *this;
}

const Tween& Tween::OnStart(Action<> handler) const
{
    return On(TweenMoment::Start, std::move(handler));
}

const Tween& Tween::OnUpdate(Action<> handler) const
{
    return On(TweenMoment::Update, std::move(handler));
}

const Tween& Tween::OnComplete(Action<> handler) const
{
    return On(TweenMoment::Complete, std::move(handler));
}

const Tween& Tween::OnRewind(Action<> handler) const
{
    return On(TweenMoment::Rewind, std::move(handler));
}

const Tween& Tween::OnKill(Action<> handler) const
{
    return On(TweenMoment::Kill, std::move(handler));
}

const Tween& Tween::Remove(const Action<>& handler) const
{
    // The entries stay in the list: a call may be going through it.
    if (_record)
        for (TweenHandler& held : _record->Handlers)
            if (held.Call == handler)
                held.Call = nullptr;
    return *this;
}

// ---- Running -------------------------------------------------------------------------------------------

const Tween& Tween::Play() const
{
    TweenRecord* record = TopLevel(_record);
    if (record && !record->IsComplete)
        SetPlaying(*record, true);
    return *this;
}

const Tween& Tween::PlayForward() const
{
    SetBackwards(_record, false);
    return Play();
}

const Tween& Tween::PlayBackwards() const
{
    SetBackwards(_record, true);
    return Play();
}

const Tween& Tween::Pause() const
{
    if (TweenRecord* record = TopLevel(_record))
        SetPlaying(*record, false);
    return *this;
}

const Tween& Tween::Restart() const
{
    Rewind();
    return PlayForward();
}

const Tween& Tween::Rewind() const
{
    TweenRecord* record = TopLevel(_record);
    if (!record)
        return *this;
    bool hadMoved = record->IsStarted && !record->IsAtStart();
    Goto(0);
    record->DelayLeft = record->Delay;
    record->IsBackwards = false;
    if (hadMoved)
        Fire(*record, TweenMoment::Rewind);
    return *this;
}

const Tween& Tween::Goto(float seconds) const
{
    TweenRecord* record = TopLevel(_record);
    if (!record)
        return *this;
    ++record->Revision;
    record->IsPlaying = false;
    record->DelayLeft = 0;
    double goal = std::clamp(double(seconds), 0.0, record->Total());
    if (goal > 0 || record->IsStarted)
        RunTo(*record, goal, TweenWalk(*record, TweenMode::Jump));
    record->IsComplete = !record->IsBackwards && goal > 0 && record->IsAtEnd();
    return *this;
}

void Tween::Complete(bool withCallbacks) const
{
    if (TweenRecord* record = TopLevel(_record))
        CompleteNow(*record, withCallbacks);
}

void Tween::Kill(bool complete) const
{
    if (TweenRecord* record = Alive(_record))
        KillNow(*record, complete && !record->Parent);
}

// ---- Queries -------------------------------------------------------------------------------------------

bool Tween::IsActive() const
{
    return _record && !_record->IsReleased && !_record->IsTargetGone();
}

bool Tween::IsPlaying() const
{
    return IsActive() && _record->IsPlaying;
}

bool Tween::IsStarted() const
{
    return _record && _record->IsStarted;
}

bool Tween::IsComplete() const
{
    return _record && _record->IsComplete && !_record->IsBackwards;
}

bool Tween::IsBackwards() const
{
    return _record && _record->IsBackwards;
}

float Tween::Duration() const
{
    return _record ? float(_record->Seconds) : 0.f;
}

float Tween::Elapsed() const
{
    return _record ? float(_record->Elapsed()) : 0.f;
}

// ---- By target -----------------------------------------------------------------------------------------

int Tween::KillOf(ControlBlock* target, bool complete)
{
    return TweenRunner::Instance().ForEach(HasTarget(target),
                                           [=](TweenRecord& record) { KillNow(record, complete); });
}

int Tween::CompleteOf(ControlBlock* target, bool withCallbacks)
{
    return TweenRunner::Instance().ForEach(HasTarget(target),
                                           [=](TweenRecord& record) { CompleteNow(record, withCallbacks); });
}

int Tween::CountOf(ControlBlock* target)
{
    return TweenRunner::Instance().ForEach(HasTarget(target), [](TweenRecord&) {});
}

int Tween::CountAll()
{
    return TweenRunner::Instance().ForEach([](const TweenRecord&) { return true; }, [](TweenRecord&) {});
}

void Tween::StepManual(float deltaTime, float unscaledDeltaTime)
{
    TweenRunner::Instance().Step(TweenUpdate::Manual, deltaTime, unscaledDeltaTime);
}

} // namespace engine
