#include "engine/motion/TweenMotion.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Signal.h"
#include "engine/motion/TweenPaths.h"

namespace engine::detail
{
namespace
{

double EasedFraction(const TweenRecord& record, double t)
{
    if (record.HasOwnEase)
        return record.EaseFunction.IsEmpty()
                   ? record.EaseCurve.Evaluate(float(t))
                   : record.EaseFunction(float(t * record.Seconds), float(record.Seconds));
    if (record.EaseKind != Ease::Unset)
        return Eased(record.EaseKind, float(t), record.EaseOptions);
    // Paths that swing have their own rhythm.
    bool swings =
        record.Kind == TweenKind::Punch || record.Kind == TweenKind::Shake || record.Kind == TweenKind::Jump;
    return swings ? t : Eased(DefaultEase, float(t));
}

void ReadStart(TweenRecord& record)
{
    bool wasRead = std::exchange(record.IsStarted, true);
    double current[4] = {};
    record.Access->Read(current);
    for (int i = 0; i < record.Size; ++i)
    {
        switch (record.Kind)
        {
        case TweenKind::By:
            record.Added[i] = 0;
            break;
        case TweenKind::Blend:
            record.Added[i] = 0;
            if (!wasRead && !record.MustRereadStart)
                record.End[i] -= current[i];
            break;
        case TweenKind::Punch:
        case TweenKind::Shake:
            record.From[i] = current[i];
            break;
        default:
            if (record.MustRereadStart)
            {
                record.Shift[i] = current[i] - record.From[i];
                record.End[i] += record.Shift[i];
            }
            record.From[i] = current[i];
        }
    }
    record.MustRereadStart = false;
}

// `t` is the fraction of the loop's time.
void WriteValue(TweenRecord& record, double t)
{
    double fraction = EasedFraction(record, t);
    double loops = record.LoopKind == LoopType::Incremental ? record.Pass : 0;
    double value[4] = {};
    for (int i = 0; i < record.Size; ++i)
    {
        double from = record.From[i], end = record.End[i];
        switch (record.Kind)
        {
        case TweenKind::Punch:
            value[i] = from + end * PunchAt(record.Shape, record.Seconds, fraction);
            break;
        case TweenKind::Shake:
            value[i] = from + ShakeAt(record, i, fraction);
            break;
        default:
            value[i] = (fraction == 1 ? end : from + (end - from) * fraction) + (end - from) * loops;
        }
    }
    if (record.Kind == TweenKind::Jump && record.Size > 1)
        value[1] += JumpAt(record.Shape, fraction);
    if (record.IsSnapped)
        for (double& number : value)
            number = std::nearbyint(number);

    if (record.Kind == TweenKind::By || record.Kind == TweenKind::Blend)
    {
        double current[4] = {};
        record.Access->Read(current);
        for (int i = 0; i < record.Size; ++i)
        {
            double added = std::exchange(record.Added[i], value[i]);
            value[i] = current[i] + (value[i] - added);
        }
    }
    record.Access->Write(value);
}

// ---- Plain tweens --------------------------------------------------------------------------------------

// The end of a loop shows its end value: the next loop begins with the next motion.
void SetPosition(TweenRecord& record, double elapsed, bool forward)
{
    int pass = forward && !record.IsEndless() ? record.Loops - 1 : 0;
    if (record.Seconds > 0)
    {
        double passes = elapsed / record.Seconds;
        pass = int(forward ? std::ceil(passes - TimeTolerance) - 1 : std::floor(passes + TimeTolerance));
        pass = std::clamp(pass, 0, record.IsEndless() ? pass : record.Loops - 1);
    }
    record.Pass = std::max(0, pass);
    double inPass = std::clamp(elapsed - record.Pass * record.Seconds, 0.0, record.Seconds);
    record.Position = record.IsMirrored() ? record.Seconds - inPass : inPass;
}

void RunPlain(TweenRecord& record, double seconds, bool forward, const TweenWalk& walk)
{
    if (!record.IsStarted)
    {
        ReadStart(record);
        if (walk.IsOver())
            return;
    }
    double total = record.Total();
    double elapsed = record.Elapsed() + (forward ? seconds : -seconds);
    if (total - elapsed < TimeTolerance)
        elapsed = total;
    if (elapsed < TimeTolerance)
        elapsed = 0;
    if (record.Loops == 1)
        record.Position = elapsed;
    else
        SetPosition(record, elapsed, forward);
    if (record.Seconds > 0)
        WriteValue(record, record.Position / record.Seconds);
    else
        WriteValue(record, forward != record.IsMirrored() ? 1 : 0);
}

// ---- Sequences -----------------------------------------------------------------------------------------

double BeginOf(const TweenElement& element)
{
    const TweenRecord* child = element.Child.Record();
    return child ? element.At + child->Delay : element.At;
}

double EndOf(const TweenElement& element)
{
    const TweenRecord* child = element.Child.Record();
    return child ? element.At + child->Delay + child->Total() : element.At;
}

// The distance to the next thing that happens, so that a long frame does everything in order.
double ToNextEvent(const TweenRecord& sequence, double position, bool up)
{
    double nearest = up ? sequence.Seconds - position : position;
    auto consider = [&](double time) {
        double distance = up ? time - position : position - time;
        if (distance > TimeTolerance)
            nearest = std::min(nearest, distance);
    };
    for (const TweenElement& element : sequence.Elements)
    {
        double begin = BeginOf(element), end = EndOf(element);
        consider(begin);
        consider(end);
        const TweenRecord* child = element.Child.Record();
        if (!child || !child->IsSequence() || position < begin - TimeTolerance ||
            position > end + TimeTolerance)
            continue;

        bool childUp = up != child->IsMirrored();
        double childPosition = child->Position;
        double remaining = childUp ? child->Seconds - childPosition : childPosition;
        if (remaining < TimeTolerance) // its next loop begins
        {
            if (child->LoopKind == LoopType::Yoyo)
                childUp = !childUp;
            else
                childPosition = childUp ? 0 : child->Seconds;
        }
        double distance = ToNextEvent(*child, childPosition, childUp);
        if (distance > TimeTolerance)
            nearest = std::min(nearest, distance);
    }
    return nearest;
}

void ReportEnd(TweenRecord& child, const TweenWalk& walk)
{
    child.IsComplete = true;
    if (walk.Mode == TweenMode::Play)
        Fire(child, TweenMoment::Complete);
}

void MoveElement(TweenElement& element, double position, bool up, const TweenWalk& walk)
{
    double begin = BeginOf(element), end = EndOf(element);
    TweenRecord* child = element.Child.Record();
    if (!child)
    {
        if (element.Done == up || (up ? position < begin - TimeTolerance : position > begin + TimeTolerance))
            return;
        element.Done = up;
        if (walk.Mode == TweenMode::Play)
            FireCallback(element.Callback);
        return;
    }
    if (child->IsTargetGone())
        Release(*child);
    if (child->IsReleased)
        return;
    if (up)
    {
        bool atEnd = position > end - TimeTolerance;
        if (element.Done || (!atEnd && position < begin + TimeTolerance))
            return;
        element.Done = atEnd;
        RunTo(*child, atEnd ? child->Total() : position - begin, walk);
        if (atEnd && !walk.IsOver() && !child->IsReleased)
            ReportEnd(*child, walk);
    }
    else
    {
        bool hasMoved = element.Done || child->Elapsed() > 0;
        if (!hasMoved || position > end - TimeTolerance)
            return;
        element.Done = false;
        child->IsComplete = false;
        TweenCall call(*child);
        Run(*child, child->Elapsed() - std::max(0.0, position - begin), false, walk);
    }
}

// Moves within one loop, event by event.
void WalkPass(TweenRecord& sequence, double distance, bool up, const TweenWalk& walk)
{
    double goal = up ? sequence.Position + distance : sequence.Position - distance;
    while (true)
    {
        double step = std::min(distance, ToNextEvent(sequence, sequence.Position, up));
        distance -= step;
        bool arrived = distance < TimeTolerance;
        sequence.Position = arrived ? goal : sequence.Position + (up ? step : -step);
        size_t count = sequence.Elements.size();
        for (size_t i = 0; i < count; ++i)
        {
            MoveElement(sequence.Elements[up ? i : count - 1 - i], sequence.Position, up, walk);
            if (walk.IsOver())
                return;
        }
        if (arrived)
            return;
    }
}

// Prepares the next incremental loop, which continues from the current values.
void PrepareIncrementalLoop(TweenRecord& sequence, bool forward)
{
    for (TweenElement& element : sequence.Elements)
    {
        element.Done = !forward;
        TweenRecord* child = element.Child.Record();
        if (!child)
            continue;
        if (forward)
        {
            child->Pass = 0;
            child->Position = 0;
            child->MustRereadStart = child->IsStarted;
            child->IsStarted = false;
        }
        else
        {
            child->Pass = std::max(0, child->Loops - 1);
            child->Position = child->IsMirrored() ? 0 : child->Seconds;
            // One that hadn't begun in this loop still has the start and end of the one before.
            const bool hadBegun = std::exchange(child->IsStarted, true);
            child->MustRereadStart = false;
            for (int i = 0; i < child->Size; ++i)
            {
                if (hadBegun)
                {
                    child->From[i] -= child->Shift[i];
                    child->End[i] -= child->Shift[i];
                }
                child->Added[i] =
                    child->Kind == TweenKind::By || child->Kind == TweenKind::Blend ? child->End[i] : 0;
            }
            if (hadBegun && child->Access)
                child->Access->RewindLoop(sequence.Pass == 1);
        }
        if (child->IsSequence())
            PrepareIncrementalLoop(*child, forward);
    }
}

// Returns false if there is no further loop.
bool StartNextPass(TweenRecord& sequence, bool forward, const TweenWalk& walk)
{
    if (forward ? !sequence.IsEndless() && sequence.Pass + 1 >= sequence.Loops : sequence.Pass == 0)
        return false;
    switch (sequence.LoopKind)
    {
    case LoopType::Restart:
    {
        TweenWalk back(walk.Root, TweenMode::Jump);
        WalkPass(sequence, forward ? sequence.Position : sequence.Seconds - sequence.Position, !forward,
                 back);
        break;
    }
    case LoopType::Yoyo:
        // Callbacks at the turning point have just been passed.
        for (TweenElement& element : sequence.Elements)
            if (!element.Child.Record() && std::abs(element.At - sequence.Position) < TimeTolerance)
                element.Done = !element.Done;
        break;
    case LoopType::Incremental:
        PrepareIncrementalLoop(sequence, forward);
        sequence.Position = forward ? 0 : sequence.Seconds;
        break;
    }
    sequence.Pass += forward ? 1 : -1;
    return true;
}

void RunSequence(TweenRecord& sequence, double seconds, bool forward, const TweenWalk& walk)
{
    sequence.IsStarted = true;
    while (true)
    {
        bool up = forward != sequence.IsMirrored();
        double remaining = up ? sequence.Seconds - sequence.Position : sequence.Position;
        double step = remaining - seconds < TimeTolerance ? remaining : seconds;
        WalkPass(sequence, step, up, walk);
        seconds -= step;
        if (walk.IsOver() || seconds < TimeTolerance || !StartNextPass(sequence, forward, walk))
            return;
        if (sequence.Seconds < TimeTolerance && sequence.IsEndless())
            return; // an endless loop that takes no time: once per frame
    }
}

} // namespace

void Run(TweenRecord& record, double seconds, bool forward, const TweenWalk& walk)
{
    if (!record.IsStartReported && walk.Mode != TweenMode::Jump)
    {
        record.IsStartReported = true;
        Fire(record, TweenMoment::Start);
        if (walk.IsOver() || record.IsReleased)
            return;
    }
    if (record.IsSequence())
        RunSequence(record, seconds, forward, walk);
    else
    {
        try
        {
            RunPlain(record, seconds, forward, walk);
        }
        catch (...)
        {
            LogCallbackError("Tween", std::current_exception());
            Release(record); // it would fail in every frame from now on
            return;
        }
    }
    if (!walk.IsOver() && !record.IsReleased)
        Fire(record, TweenMoment::Update);
}

void RunTo(TweenRecord& record, double elapsed, const TweenWalk& walk)
{
    TweenCall call(record);
    double distance = elapsed - record.Elapsed();
    Run(record, std::abs(distance), distance >= 0, walk);
}

} // namespace engine::detail
