#pragma once

#include "engine/motion/AnimationClip.h"

namespace engine
{

// The current time of a clip, and which of its events comes next. It moves from event to event, so that a
// long frame calls each of them once and in order.
class ClipClock
{
public:
    void Start(const AnimationClip* clip, WrapMode wrap, double time = 0);

    // Over all loops, in seconds.
    double Time() const { return _time; }
    void SetTime(double time); // events that are jumped over aren't called
    // The time within the clip that is shown.
    float Position() const;
    double Length() const { return _clip ? _clip->Length() : 0; }
    bool Repeats() const { return _wrap == WrapMode::Loop || _wrap == WrapMode::PingPong; }
    bool IsOver() const { return !Repeats() && _time >= Length() && !EventAt(_next); }

    // Moves on by at most `seconds` and stops at the next event. Returns the seconds that are left, and the
    // event or null. With `endsLoop` it doesn't begin the next loop.
    double Advance(double seconds, const ClipEvent*& event, bool endsLoop = false);

private:
    // An event of one of the loops.
    struct Mark
    {
        int64_t Loop = 0;
        int Index = 0; // in the order in which that loop passes them
    };

    bool IsBackwards(int64_t loop) const { return _wrap == WrapMode::PingPong && loop % 2 != 0; }
    const ClipEvent* EventAt(Mark mark) const; // null after the last one
    double TimeOf(Mark mark) const;
    void PassEvent();

    const AnimationClip* _clip = nullptr;
    WrapMode _wrap = WrapMode::Once;
    double _time = 0;
    Mark _next;
};

} // namespace engine
