#include "engine/core/Time.h"

#include <algorithm>
#include <chrono>
#include <ctime>

#include "engine/base/DateTime.h"
#include "engine/core/Clocks.h"
#include "engine/core/RunStatic.h"

namespace engine
{
namespace
{

constexpr double FixedStep = 0.02;                   // scaled seconds
constexpr double MaxScaledFrameDuration = 1.0 / 3.0; // seconds; a stall must not throw cars off the road
constexpr double RoundingTolerance = 1e-6;           // seconds
constexpr int64_t TicksPerSecond = 10'000'000;

class SystemClock : public IClock
{
public:
    double Monotonic() override
    {
        return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
    }

    int64_t UtcTicks() override
    {
        const auto now = std::chrono::system_clock::now().time_since_epoch();
        return DateTime::UnixEpoch().Ticks() +
               std::chrono::duration_cast<std::chrono::microseconds>(now).count() * 10;
    }

    int64_t LocalOffsetTicks() override
    {
        const std::time_t now = std::time(nullptr);
        std::tm local{};
        tzset(); // players travel; `localtime_r` alone would keep the first time zone
        localtime_r(&now, &local);
        return local.tm_gmtoff * TicksPerSecond;
    }
};

struct ClockState
{
    std::unique_ptr<IClock> Machine = std::make_unique<ManualClock>();
    double Start = 0;        // on the machine's clock, moved on by every suspension
    double SuspendedAt = -1; // below 0: running
    double UnscaledNow = 0, UnscaledDelta = 0;
    double Now = 0, Delta = 0;
    double FixedNow = 0;
    float Scale = 1;
    int64_t Frames = 0;
};
RunStatic<ClockState> TheClock;

} // namespace

void ManualClock::Advance(double seconds)
{
    Seconds += seconds;
    Utc += int64_t(seconds * double(TicksPerSecond) + 0.5);
}

// ---- Clocks -----------------------------------------------------------------------------------------

void Clocks::Use(std::unique_ptr<IClock> machine)
{
    if (!machine)
        machine = std::make_unique<SystemClock>();
    TheClock->Machine = std::move(machine);
    TheClock->Start = TheClock->Machine->Monotonic();
}

IClock& Clocks::Machine()
{
    return *TheClock->Machine;
}

void Clocks::BeginFrame()
{
    ClockState& state = *TheClock;
    const double now = std::max(Time::RealtimeSinceStartup(), state.UnscaledNow);
    state.UnscaledDelta = now - state.UnscaledNow;
    state.UnscaledNow = now;
    state.Delta = std::min(state.UnscaledDelta, MaxScaledFrameDuration) * double(state.Scale);
    state.Now += state.Delta;
    ++state.Frames;
}

bool Clocks::NextFixedStep()
{
    ClockState& state = *TheClock;
    if (state.FixedNow + FixedStep > state.Now + RoundingTolerance)
        return false;
    state.FixedNow += FixedStep;
    return true;
}

void Clocks::Suspend()
{
    if (TheClock->SuspendedAt < 0)
        TheClock->SuspendedAt = TheClock->Machine->Monotonic();
}

void Clocks::Resume()
{
    if (TheClock->SuspendedAt < 0)
        return;
    TheClock->Start += TheClock->Machine->Monotonic() - TheClock->SuspendedAt;
    TheClock->SuspendedAt = -1;
}

// ---- Time -------------------------------------------------------------------------------------------

float Time::DeltaTime()
{
    return float(TheClock->Delta);
}

float Time::UnscaledDeltaTime()
{
    return float(TheClock->UnscaledDelta);
}

double Time::Now()
{
    return TheClock->Now;
}

double Time::UnscaledNow()
{
    return TheClock->UnscaledNow;
}

double Time::RealtimeSinceStartup()
{
    ClockState& state = *TheClock;
    return (state.SuspendedAt < 0 ? state.Machine->Monotonic() : state.SuspendedAt) - state.Start;
}

float Time::FixedDeltaTime()
{
    return float(FixedStep);
}

int64_t Time::FrameCount()
{
    return TheClock->Frames;
}

float Time::TimeScale()
{
    return TheClock->Scale;
}

void Time::SetTimeScale(float scale)
{
    if (!(scale >= 0))
        throw ArgumentOutOfRange("scale", std::to_string(scale));
    TheClock->Scale = scale;
}

DateTime Time::UtcNow()
{
    return DateTime(TheClock->Machine->UtcTicks(), DateTimeKind::Utc);
}

DateTime Time::LocalNow()
{
    return DateTime(TheClock->Machine->UtcTicks() + TheClock->Machine->LocalOffsetTicks(),
                    DateTimeKind::Local);
}

} // namespace engine
