#include "engine/motion/TweenRunner.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/motion/MotionFrame.h"
#include "engine/motion/TweenMotion.h"

namespace engine
{

using namespace detail;

namespace
{

void Advance(TweenRecord& record, double seconds)
{
    if (record.DelayLeft > 0 && !record.IsBackwards)
    {
        record.DelayLeft -= seconds;
        if (record.DelayLeft > TimeTolerance)
            return;
        seconds = -std::min(0.0, record.DelayLeft);
        record.DelayLeft = 0;
        if (seconds < TimeTolerance && record.Seconds > 0)
            return; // it begins to move with the next frame, and reads its start value then
    }
    TweenCall call(record);
    TweenWalk walk(record, TweenMode::Play);
    Run(record, seconds, !record.IsBackwards, walk);
    if (!walk.IsOver() && (record.IsBackwards ? record.IsAtStart() : record.IsAtEnd()))
        TweenRunner::Finish(record);
}

} // namespace

TweenRunner& TweenRunner::Instance()
{
    static RunStatic<TweenRunner> runner;
    return *runner;
}

TweenRunner::~TweenRunner()
{
    for (TweenRecord* record : _tweens)
    {
        Release(*record);
        RemoveOwner(record);
    }
}

void TweenRunner::Add(TweenRecord* record)
{
    MotionFrame::Instance();
    AddOwner(record);
    _tweens.push_back(record);
}

// It counts as finished before its handlers are called, so that a handler can start the next one.
void TweenRunner::Finish(TweenRecord& record)
{
    TweenCall call(record);
    record.IsPlaying = false;
    record.IsComplete = true;
    bool isOver = !record.IsKept;
    if (isOver)
        Release(record);
    Fire(record, record.IsBackwards ? TweenMoment::Rewind : TweenMoment::Complete);
    if (isOver)
        Fire(record, TweenMoment::Kill);
}

void TweenRunner::Step(TweenUpdate update, float deltaTime, float unscaledDeltaTime)
{
    ++_depth;
    int64_t frame = Time::FrameCount();
    bool anyReleased = false;
    for (size_t i = 0, count = _tweens.size(); i < count; ++i)
    {
        TweenRecord& record = *_tweens[i];
        if (record.Update == update && record.IsPlaying && !record.Parent && record.CreationFrame != frame)
        {
            float seconds = (record.IsUnscaled ? unscaledDeltaTime : deltaTime) * record.TimeScale;
            if (record.IsTargetGone())
                Release(record);
            else if (seconds > 0)
                Advance(record, seconds);
        }
        anyReleased |= record.IsReleased || record.Parent;
    }
    --_depth;
    if (anyReleased && _depth == 0)
        DropReleased();
}

void TweenRunner::StepFrame()
{
    float deltaTime = Time::DeltaTime();
    Step(TweenUpdate::Normal, deltaTime, Time::UnscaledDeltaTime());

    float fixedStep = Time::FixedDeltaTime();
    for (_fixedTime += deltaTime; _fixedTime >= fixedStep; _fixedTime -= fixedStep)
        Step(TweenUpdate::Fixed, fixedStep, fixedStep);
}

void TweenRunner::DropReleased()
{
    size_t kept = 0;
    for (TweenRecord* record : _tweens)
    {
        if (record->IsReleased || record->Parent)
            RemoveOwner(record);
        else
            _tweens[kept++] = record;
    }
    _tweens.resize(kept);
}

} // namespace engine
