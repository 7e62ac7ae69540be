#include "engine/motion/MotionFrame.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"
#include "engine/core/Time.h"
#include "engine/motion/TweenRunner.h"

namespace engine
{

void AMotion::Describe(TypeBuilder<AMotion>& type)
{
    type.Base<Component>();
}

void AMotion::Wake()
{
    if (_isAwake || !IsActiveAndEnabled())
        return;
    _isAwake = true;
    MotionFrame::Instance().Add(*this);
}

MotionFrame& MotionFrame::Instance()
{
    static RunStatic<MotionFrame> frame;
    return *frame;
}

MotionFrame::MotionFrame()
{
    Runtime::OnStep(FrameStep::Tweens,
                    []
                    {
                        TweenRunner::Instance().StepFrame();
                        Instance().Step();
                    });
    Runtime::OnStep(
        FrameStep::LateTweens, []
        { TweenRunner::Instance().Step(TweenUpdate::Late, Time::DeltaTime(), Time::UnscaledDeltaTime()); });
}

// What wakes meanwhile moves from the next frame on.
void MotionFrame::Step()
{
    float seconds = Time::DeltaTime();
    if (seconds <= 0.f)
        return;
    size_t kept = 0;
    size_t count = _awake.size();
    for (size_t i = 0; i < count; ++i)
    {
        AMotion* motion = _awake[i];
        if (!motion)
            continue;
        bool goesOn = false;
        if (motion->IsActiveAndEnabled())
        {
            try
            {
                goesOn = motion->Move(seconds);
            }
            catch (...)
            {
                detail::LogCallbackError(motion->GetType().Name().c_str(), std::current_exception());
                goesOn = true;
            }
        }
        motion->_isAwake = goesOn;
        if (goesOn)
            _awake[kept++] = motion;
    }
    _awake.erase(_awake.begin() + ptrdiff_t(kept), _awake.begin() + ptrdiff_t(count));
}

} // namespace engine
