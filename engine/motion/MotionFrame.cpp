#include "engine/motion/MotionFrame.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"
#include "engine/core/Time.h"
#include "engine/motion/TweenRunner.h"

namespace engine
{

void AMotion::Wake(Component& self)
{
    if (_isAwake || !self.IsActiveAndEnabled())
        return;
    _isAwake = true;
    MotionFrame::Instance().Add(self, *this);
}

MotionFrame& MotionFrame::Instance()
{
    static RunStatic<MotionFrame> frame;
    return *frame;
}

MotionFrame::MotionFrame()
{
    Runtime::OnStep(FrameStep::Tweens, [] {
        TweenRunner::Instance().StepFrame();
        Instance().Step();
    });
    Runtime::OnStep(FrameStep::LateTweens, [] {
        TweenRunner::Instance().Step(TweenUpdate::Late, Time::DeltaTime(), Time::UnscaledDeltaTime());
    });
}

bool MotionFrame::Move(Component& component, AMotion& motion)
{
    if (!component.IsActiveAndEnabled())
        return false;
    float seconds = motion.IsUnscaled() ? Time::UnscaledDeltaTime() : Time::DeltaTime();
    if (seconds <= 0.f)
        return true;
    try
    {
        return motion.Move(seconds);
    }
    catch (...)
    {
        detail::LogCallbackError(component.GetType().Name().c_str(), std::current_exception());
        return true;
    }
}

// Components that wake up during the step are moved too, or they would be visible for a frame as they were
// left. Those that they wake in turn wait for the next frame, or two could wake each other for ever.
void MotionFrame::Step()
{
    size_t next = 0, kept = 0;
    for (int round = 0; round < 2; ++round)
        for (const size_t count = _awake.size(); next < count; ++next)
        {
            Entry entry = _awake[next]; // the list may grow
            if (!entry.Owner)
                continue;
            entry.Motion->_isAwake = Move(*entry.Owner, *entry.Motion);
            if (entry.Motion->_isAwake)
                _awake[kept++] = std::move(entry);
        }
    _awake.erase(_awake.begin() + ptrdiff_t(kept), _awake.begin() + ptrdiff_t(next));
}

} // namespace engine
