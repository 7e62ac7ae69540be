#include "framework/effects/time/BasicT.h"

#include "framework/core/random/EngineRandom.h"

namespace velk
{

void BasicT::SetSettings(int loops, float firstTimeDelay, float delayTime, bool randomFirstTimeDelay,
                         bool randomDelay)
{
    m_Loops = loops;
    m_DelayTime = delayTime;
    m_FirstTimeDelay = firstTimeDelay;
    Reset(true);
    if (randomFirstTimeDelay)
        m_cFirstTimeDelay = (1 - EngineRandom().Next()) * firstTimeDelay;
    if (randomDelay)
        m_t = m_DefaultT = EngineRandom().Next();
}

void BasicT::Reset(bool resetFirstDelay)
{
    m_cTimes = m_Loops;
    m_cDelayTime = m_DelayTime;
    if (resetFirstDelay)
        m_cFirstTimeDelay = m_FirstTimeDelay;
    m_t = m_DefaultT = 0;
    m_ProgressCompleted = DispatchLoopCompleted = DispatchLoopStart = false;
}

float BasicT::Update(float increment, float deltaTime)
{
    if (m_ProgressCompleted || m_Loops == 0)
    {
        m_ProgressCompleted = true;
        return GetT();
    }

    // A random first delay isn't announced.
    if (m_cFirstTimeDelay != 0 && m_cFirstTimeDelay == m_FirstTimeDelay)
        Action.Dispatch(ActionTypes::FirstTimeDelayStart);
    m_cFirstTimeDelay -= deltaTime;
    if (m_cFirstTimeDelay > 0)
        return GetT();

    if (m_t > 1)
        EndLoop(deltaTime);
    if (!DispatchLoopStart && m_t == m_DefaultT)
    {
        DispatchLoopStart = true;
        Action.Dispatch(ActionTypes::ProgressStart);
    }
    m_t += increment;
    return GetT();
}

void BasicT::EndLoop(float deltaTime)
{
    m_cDelayTime -= deltaTime;
    if (!DispatchLoopCompleted)
    {
        DispatchLoopCompleted = true;
        DispatchLoopStart = false;
        m_t = 1;
        Action.Dispatch(ActionTypes::ProcessEnd);
        if (m_cTimes == 1)
        {
            m_ProgressCompleted = true;
            Action.Dispatch(ActionTypes::ProgressCompleted);
            return; // a listener may have restarted it
        }
    }
    const bool isLoopLeft = m_cTimes < 0 || m_cTimes >= 2;
    if (m_cDelayTime <= 0 && isLoopLeft)
    {
        m_t = m_DefaultT = 0;
        if (m_cTimes > 0) // endless runs have no count to reduce
            --m_cTimes;
        m_cDelayTime = m_DelayTime;
        DispatchLoopCompleted = false;
    }
}

void SequenceT::SetSettings(int timesAnimate, float delayOnAnimation, float firstTimeDelay,
                            int repeatAnimationSequence, float delayOnAnimationSequence,
                            bool randomFirstTimeDelay, bool randomDelay)
{
    m_repeatAnimationSequence = repeatAnimationSequence;
    m_delayOnAnimationSequence = delayOnAnimationSequence;
    Reset(true);
    m_BasicT.SetSettings(timesAnimate, firstTimeDelay, delayOnAnimation, randomFirstTimeDelay, randomDelay);
}

void SequenceT::Reset(bool resetFirstDelay)
{
    m_BasicT.Reset(resetFirstDelay);
    m_cRepeatAnimationSequence = m_repeatAnimationSequence;
    m_cDelayOnAnimationSequence = m_delayOnAnimationSequence;
}

float SequenceT::Update(float increment, float deltaTime)
{
    const bool isEndless = m_repeatAnimationSequence == -1;
    if (!m_BasicT.IsCompleted())
        m_BasicT.Update(increment, deltaTime);
    else if (m_cRepeatAnimationSequence > 0 || isEndless)
    {
        m_cDelayOnAnimationSequence -= deltaTime;
        if (m_cDelayOnAnimationSequence <= 0)
        {
            if (!isEndless)
                --m_cRepeatAnimationSequence;
            const bool isRepeatLeft = m_cRepeatAnimationSequence > 0 || isEndless;
            m_cDelayOnAnimationSequence = isRepeatLeft ? m_delayOnAnimationSequence : 0;
            m_BasicT.Reset(false);
        }
    }
    return m_BasicT.GetT();
}

bool SequenceT::IsCompleted() const
{
    return m_BasicT.IsCompleted() && m_cRepeatAnimationSequence <= 0 && m_repeatAnimationSequence != -1 &&
           m_cDelayOnAnimationSequence <= 0;
}

} // namespace velk
