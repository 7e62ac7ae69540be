#pragma once

#include <cstdint>
#include <memory>

// The only source of time for game code. A test or the driver steps it by hand.
namespace engine
{

class DateTime;

// Where the machine's time comes from.
class IClock
{
public:
    virtual ~IClock() = default;
    virtual double Monotonic() = 0;         // seconds
    virtual int64_t UtcTicks() = 0;         // 100 ns since 0001-01-01
    virtual int64_t LocalOffsetTicks() = 0; // local time - UTC
};

// Moves only when told to.
class ManualClock : public IClock
{
public:
    double Monotonic() override { return Seconds; }
    int64_t UtcTicks() override { return Utc; }
    int64_t LocalOffsetTicks() override { return LocalOffset; }
    void Advance(double seconds);

    double Seconds = 0;
    int64_t Utc = 0;
    int64_t LocalOffset = 0;
};

// Only `UtcNow` and `LocalNow` move on while the app is suspended: they tell how long the player was away.
class Time
{
public:
    static float DeltaTime(); // scaled seconds of this frame; may be 0
    static float UnscaledDeltaTime();
    static double Now();                  // scaled seconds since the start, at the frame's start
    static double UnscaledNow();          // at the frame's start
    static double RealtimeSinceStartup(); // at this very moment
    static float FixedDeltaTime();        // 0.02 s
    static int64_t FrameCount();

    // 0 stops fixed steps, scaled waits, tweens, animators and particles, and nothing else.
    static float TimeScale();
    static void SetTimeScale(float scale);

    // These may jump: compare points in time, never count frames.
    static DateTime UtcNow();
    static DateTime LocalNow();
};

} // namespace engine
