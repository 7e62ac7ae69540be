#pragma once

#include <chrono>
#include <thread>

namespace engine::platform
{

// Sleeps for the rest of each frame's time.
class FramePace
{
public:
    void SetRate(int framesPerSecond)
    {
        using std::chrono::duration_cast;
        _frameDuration =
            framesPerSecond > 0
                ? duration_cast<Clock::duration>(std::chrono::duration<double>(1.0 / framesPerSecond))
                : Clock::duration(0);
        _next = Clock::now();
    }

    void EndFrame()
    {
        if (_frameDuration.count() == 0)
            return;
        _next += _frameDuration;
        const auto now = Clock::now();
        if (_next > now)
            std::this_thread::sleep_until(_next);
        else
            _next = now; // a slow frame isn't made up for by fast ones
    }

private:
    using Clock = std::chrono::steady_clock;
    Clock::duration _frameDuration{0};
    Clock::time_point _next{};
};

} // namespace engine::platform
