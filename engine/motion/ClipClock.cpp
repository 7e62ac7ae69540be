#include "engine/motion/ClipClock.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/MomentTolerance.h"

namespace engine
{

void ClipClock::Start(const AnimationClip* clip, WrapMode wrap, double time)
{
    _clip = clip;
    _wrap = wrap == WrapMode::Default && clip ? clip->Wrap() : wrap;
    if (Length() <= 0 && Repeats())
        _wrap = WrapMode::Once;
    _time = 0;
    _next = {};
    if (time > 0)
        SetTime(time);
}

void ClipClock::SetTime(double time)
{
    _time = Repeats() ? std::max(0.0, time) : std::clamp(time, 0.0, Length());
    // Exactly between two loops, the end of the first one is still to come.
    _next = {Repeats() ? std::max(int64_t(0), int64_t(std::ceil(_time / Length() - MomentTolerance)) - 1) : 0,
             0};
    while (EventAt(_next) && TimeOf(_next) < _time - MomentTolerance)
        PassEvent();
}

float ClipClock::Position() const
{
    double length = Length();
    if (!Repeats())
        return float(std::min(_time, length));
    double position = std::fmod(_time, length);
    if (_wrap == WrapMode::PingPong && int64_t(_time / length) % 2 != 0)
        position = length - position;
    return float(position);
}

const ClipEvent* ClipClock::EventAt(Mark mark) const
{
    int count = _clip ? int(_clip->Events().size()) : 0;
    if (mark.Index >= count)
        return nullptr;
    return &_clip->Events()[size_t(IsBackwards(mark.Loop) ? count - 1 - mark.Index : mark.Index)];
}

double ClipClock::TimeOf(Mark mark) const
{
    double time = EventAt(mark)->Time;
    return double(mark.Loop) * Length() + (IsBackwards(mark.Loop) ? Length() - time : time);
}

void ClipClock::PassEvent()
{
    double before = TimeOf(_next);
    int64_t loop = _next.Loop;
    do
    {
        ++_next.Index;
        if (Repeats() && !EventAt(_next))
            _next = {_next.Loop + 1, 0};
        // Where a ping-pong clip turns round, it has just passed the event.
    } while (_wrap == WrapMode::PingPong && _next.Loop != loop && TimeOf(_next) < before + MomentTolerance);
}

double ClipClock::Advance(double seconds, const ClipEvent*& event, bool endsLoop)
{
    double goal = _time + seconds;
    event = EventAt(_next);
    bool isInLoop = !endsLoop || !Repeats() || double(_next.Loop) * Length() < goal - MomentTolerance;
    if (event && isInLoop && TimeOf(_next) <= goal + MomentTolerance)
    {
        _time = std::max(_time, TimeOf(_next));
        PassEvent();
    }
    else
    {
        event = nullptr;
        _time = Repeats() ? goal : std::min(goal, Length());
    }
    return std::max(0.0, goal - _time);
}

} // namespace engine
