#pragma once

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// One run of loops: a first delay, then loops with a pause after each.
class BasicT
{
public:
    enum class ActionTypes
    {
        FirstTimeDelayStart,
        ProgressStart, // of a loop
        ProcessEnd,    // of a loop
        ProgressCompleted
    };

    Signal<ActionTypes> Action;

    // Negative `loops` repeat for ever; with 0 the run is complete at once. Delays are in seconds. A random
    // first delay is a share of the given one; `randomDelay` starts the first loop at a random point.
    void SetSettings(int loops, float firstTimeDelay, float delayTime, bool randomFirstTimeDelay,
                     bool randomDelay);
    void Reset(bool resetFirstDelay);

    // `increment`: the progress to add. Returns the progress of the loop, at most 1.
    float Update(float increment, float deltaTime);

    float GetT() const { return m_t < 1 ? m_t : 1; }
    bool IsProgressing() const { return DispatchLoopStart && m_t != m_DefaultT; }
    bool IsCompleted() const { return m_ProgressCompleted; }

private:
    void EndLoop(float deltaTime);

    float m_t = 0; // continues beyond 1 during the pause after a loop
    float m_DefaultT = 0;
    bool m_ProgressCompleted = false;
    int m_Loops = -1, m_cTimes = -1; // c: remaining
    float m_DelayTime = 0, m_cDelayTime = 0;
    float m_FirstTimeDelay = 0, m_cFirstTimeDelay = 0;
    bool DispatchLoopCompleted = false;
    bool DispatchLoopStart = false;
};

// Repeats a run, with a pause before each repeat.
class SequenceT
{
public:
    void SetSettings(int timesAnimate, float delayOnAnimation, float firstTimeDelay,
                     int repeatAnimationSequence, float delayOnAnimationSequence, bool randomFirstTimeDelay,
                     bool randomDelay);
    void Reset(bool resetFirstDelay);
    float Update(float increment, float deltaTime);

    float GetT() const { return m_BasicT.GetT(); }
    // With a delay between repeats but no repeats, it never completes: that delay is never counted down.
    bool IsCompleted() const;
    bool IsProgressing() const { return m_BasicT.IsProgressing(); }
    bool WaitingForSequenceDalay() const { return m_cDelayOnAnimationSequence > 0; }
    BasicT& GetBasicT() { return m_BasicT; }
    const BasicT& GetBasicT() const { return m_BasicT; }

private:
    int m_repeatAnimationSequence = 0, m_cRepeatAnimationSequence = 0; // -1: for ever
    float m_delayOnAnimationSequence = 0, m_cDelayOnAnimationSequence = 0;
    BasicT m_BasicT;
};

} // namespace velk
