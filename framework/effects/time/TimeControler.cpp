#include "framework/effects/time/TimeControler.h"

#include <cmath>

#include "framework/core/helpers/MathHelper.h"
#include "framework/effects/core/Modulo.h"

namespace velk
{

void TimeDimension::Describe(TypeBuilder<TimeDimension>& type)
{
    type.Field("split", &TimeDimension::TSplit)
        .Field("splitPause", &TimeDimension::TSplitPercentDelay)
        .Field("splitCurve", &TimeDimension::TSplitEaseCurve)
        .Field("yoyo", &TimeDimension::YoyoEmulation)
        .Field("range", &TimeDimension::TRange)
        .Field("shift", &TimeDimension::TShift)
        .Field("end", &TimeDimension::TEndValue)
        .Field("endValue", &TimeDimension::TEndValueCustom);
}

void TimeControler::Describe(TypeBuilder<TimeControler>& type)
{
    type.Field("duration", &TimeControler::Duration)
        .Field("firstDelay", &TimeControler::FirstDelay)
        .Field("delay", &TimeControler::Delay)
        .Field("loops", &TimeControler::Loops)
        .Field("repeatDelay", &TimeControler::SequenceLoopDelay)
        .Field("repeats", &TimeControler::SequenceLoops)
        .Field("play", &TimeControler::_PlayMode)
        .Field("customEase", &TimeControler::CustomEase)
        .Field("curve", &TimeControler::EaseCurve)
        .Field("ease", &TimeControler::EaseFunction)
        .Field("output", &TimeControler::TDimension);
}

float TimeControler::Update(float delta)
{
    Duration = std::max(Duration, MINIMAL_DURATION);
    m_OriginalT = m_SequenceT.Update(delta / Duration, delta);
    const bool isDone = m_SequenceT.IsCompleted();
    if (m_Completed)
        return m_OverridedTByFunction = GetT(1);

    m_OverridedTByFunction = GetT(m_OriginalT);
    m_Completed = isDone; // before the listeners are called, since they may play it again
    if (isDone)
        TIMING_COMPETED.Dispatch();
    return m_OverridedTByFunction;
}

float TimeControler::GetT(float t) const
{
    const TimeDimension& dimension = TDimension;
    const bool isSplit = dimension.TSplit >= 2;
    if (isSplit)
        t = dimension.TSplitEaseCurve.Evaluate(t);

    const float yoyoProgress = dimension.YoyoEmulation ? 2 * t : t;
    const bool isReturning = dimension.YoyoEmulation && yoyoProgress > 1;
    float progress = isReturning ? Modulo(yoyoProgress, 1) : yoyoProgress;

    const float step = isSplit ? 1.f / float(dimension.TSplit) : 1.f;
    float stepsDone = 0;
    if (isSplit)
    {
        const float movingShare = (1 - dimension.TSplitPercentDelay) * step;
        stepsDone = std::trunc((progress - ModuloTolerance) / step);
        progress = movingShare > 0 ? std::min(Modulo(progress, step) / movingShare, 1.f) : 1.f;
    }

    float eased = CustomEase ? EaseCurve.Evaluate(progress) : GetTByFunction(progress, EaseFunction);
    if (isSplit)
        eased = step * (stepsDone + eased);
    if (isReturning)
        eased = 1 - eased;

    const auto [start, end] = std::pair(dimension.TRange.x, dimension.TRange.y);
    float output = start + (end - start) * eased;
    if (dimension.TShift != 0)
    {
        const float size = std::abs(start - end);
        output = std::min(start, end) + Modulo((eased + dimension.TShift) * size, size);
        if (start > end)
            output = 1 - output;
    }

    if (std::abs(t - 1) > ModuloTolerance || dimension.TEndValue == TimeDimension::TimeEndValue::End)
        return output;
    if (dimension.TEndValue == TimeDimension::TimeEndValue::Start)
        return dimension.TShift == 0 ? start : output;
    return dimension.TEndValueCustom;
}

float TimeControler::GetTByFunction(float t, EaseFunctions easeFunction)
{
    t = MathHelper::Saturate(t);
    switch (easeFunction)
    {
    case EaseFunctions::Linear:
        return t;
    case EaseFunctions::QuaterSin:
        return std::sin(1.57079f * t);
    case EaseFunctions::HalfSin:
        return std::sin(3.1415f * t);
    case EaseFunctions::Sin:
        return (std::cos(6.283f * std::fmod(t + 0.5f, 1.f)) + 1) * 0.5f;
    case EaseFunctions::OutQuint:
        return std::pow(t - 1, 5.f) + 1;
    case EaseFunctions::OutElastic:
        return std::pow(2.f, -10 * t) * std::sin((t - 0.0875f) * 6.2831855f / 0.35f) + 1;
    case EaseFunctions::InOutCubic:
        return t < 0.5f ? 8 * std::pow(t, 4.f) : 1 - 8 * std::pow(t - 1, 4.f);
    case EaseFunctions::InCubic:
        return t * t * t;
    case EaseFunctions::Digital:
        break;
    }
    return t < 0.5f ? 1.f : 0.f;
}

void TimeControler::Reset(bool randomFirstDelay, bool randomDelay)
{
    m_StartTimeSet = m_Completed = false;
    m_SequenceT.SetSettings(Loops, Delay, FirstDelay, SequenceLoops, SequenceLoopDelay, randomFirstDelay,
                            randomDelay);
}

void TimeControler::Stop()
{
    m_StartTimeSet = m_Completed = false;
    m_SequenceT.SetSettings(0, Delay, FirstDelay, SequenceLoops, SequenceLoopDelay, false, false);
}

void TimeControler::ProcessPlay()
{
    const bool isOnce = _PlayMode == PlayMode::FromBeginOnce || _PlayMode == PlayMode::RandomInTimeOnce;
    if (isOnce && m_StartTimeSet)
        return;
    const bool isRandom = _PlayMode == PlayMode::RandomInTime || _PlayMode == PlayMode::RandomInTimeOnce;
    Reset(isRandom && FirstDelay != 0, isRandom && FirstDelay == 0);
    m_StartTimeSet = true;
    RESET_FROM_ENABLE.Dispatch();
}

void TimeControler::Set(const TimeControler& other)
{
    Delay = other.Delay;
    Duration = other.Duration;
    Loops = other.Loops;
    SequenceLoops = other.SequenceLoops;
    SequenceLoopDelay = other.SequenceLoopDelay;
    _PlayMode = other._PlayMode;
    CustomEase = other.CustomEase;
    EaseCurve = other.EaseCurve;
    EaseFunction = other.EaseFunction;
    TDimension = other.TDimension;
    m_Completed = other.m_Completed;
    m_StartTimeSet = other.m_StartTimeSet;
    m_OriginalT = other.m_OriginalT;
    m_OverridedTByFunction = other.m_OverridedTByFunction;
}

} // namespace velk
