#pragma once

#include <optional>

#include "engine/core/Signal.h"
#include "game/Framework.h"

namespace game
{

// Seconds of real time that must pass. It can be paused several times over, and only ever gets longer.
class CooldownTimer
{
public:
    Signal<> SignalExpireTimeChanged;

    std::optional<double> ExpireTime() const { return _expireTime; } // as `Time::UnscaledNow`
    void SetExpireTime(std::optional<double> time);

    // It ends no sooner than in so many seconds.
    void SetUnlessAlreadyLonger(double seconds);
    void Cancel() { SetExpireTime({}); }

    bool IsPaused() const { return _pauseSemaphore > 0; }
    void SetPaused(bool paused) { paused ? Pause() : Unpause(); }
    void Pause();
    void Unpause(); // one of the pauses

    bool IsRunning() const { return _expireTime.has_value(); }
    std::optional<double> GetSecondsRemaining() const;
    bool IsExpired() const; // not when it never ran, was cancelled or is paused

private:
    std::optional<double> _expireTime;
    int _pauseSemaphore = 0;
    std::optional<double> _pauseCooldownRemaining;
};

} // namespace game
