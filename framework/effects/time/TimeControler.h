#pragma once

#include "framework/effects/time/BasicT.h"
#include "framework/effects/time/TimeDimension.h"

namespace velk
{

// Turns frame time into a value that animators show: delays, loops and repeats, an ease, then the output of
// its `TimeDimension`. Needs no tween; its owner updates it once a frame.
class TimeControler
{
public:
    static void Describe(TypeBuilder<TimeControler>& type);

    static constexpr float MINIMAL_DURATION = 0.0001f; // seconds

    enum class PlayMode
    {
        FromBegin,     // each play starts from the beginning
        FromBeginOnce, // only the first play; enabled again, it continues where it was
        RandomInTime,  // a random share of the first delay, or without one a random starting point
        RandomInTimeOnce,
        OnPlay
    };
    enum class EaseFunctions
    {
        Linear,
        QuaterSin,
        HalfSin, // up and down again
        Sin,
        OutQuint,
        OutElastic,
        InOutCubic, // a quartic curve
        InCubic,
        Digital // on, then off
    };

    Signal<> TIMING_COMPETED;   // once, after the last repeat
    Signal<> RESET_FROM_ENABLE; // after each restart by a play

    float Duration = 1; // seconds, of one loop
    float FirstDelay = 0;
    float Delay = 0; // after each loop
    int Loops = -1;  // per run; negative: for ever
    float SequenceLoopDelay = 0;
    int SequenceLoops = 0; // repeats of the run; -1: for ever
    PlayMode _PlayMode = PlayMode::FromBegin;
    bool CustomEase = false; // `EaseCurve` instead of `EaseFunction`
    Curve EaseCurve = Curve::EaseInOut(0, 0, 1, 1);
    EaseFunctions EaseFunction = EaseFunctions::QuaterSin;
    TimeDimension TDimension;

    float Update(float delta); // seconds; returns the output

    void Play() { ProcessPlay(); }
    void OnEnable() { ProcessPlay(); }
    // The next update shows the start of the range and completes; those after it show the end.
    void Stop();
    void Reset(bool randomFirstDelay, bool randomDelay);
    // Copies the other's settings, except the first delay. The counters stay.
    void Set(const TimeControler& other);

    bool IsCompleted() const { return m_Completed; }
    bool IsLoopingCompleted() const { return m_SequenceT.IsCompleted(); }
    bool IsLoopingProgressing() const { return m_SequenceT.IsProgressing(); }
    float GetTFromFunction() const { return m_OverridedTByFunction; } // the last output
    float GetTOriginal() const { return m_OriginalT; }                // the last progress, 0 to 1

    // Announces the moments of its loops.
    Signal<BasicT::ActionTypes>& Action() { return m_SequenceT.GetBasicT().Action; }

    float GetT(float t) const; // the output at that progress
    static float GetTByFunction(float t, EaseFunctions easeFunction);

private:
    void ProcessPlay();

    SequenceT m_SequenceT;
    float m_OverridedTByFunction = 0;
    float m_OriginalT = 0;
    bool m_Completed = false;
    bool m_StartTimeSet = false;
};

} // namespace velk
