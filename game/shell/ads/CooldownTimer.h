#pragma once

#include <optional>

#include "engine/core/Signal.h"
#include "game/Framework.h"

namespace game
{

// A cooldown in seconds of real time. Pauses may overlap, and requests only ever make it longer.
class CooldownTimer
{
public:
    Signal<> SignalExpireTimeChanged;

    std::optional<double> ExpireTime() const { return _expireTime; } // on the clock of `Time::UnscaledNow`
    void SetExpireTime(std::optional<double> time);

    // Makes the cooldown last at least this long from now.
    void SetUnlessAlreadyLonger(double seconds);
    void Cancel() { SetExpireTime({}); }

    bool IsPaused() const { return _pauseSemaphore > 0; }
    void SetPaused(bool paused) { paused ? Pause() : Unpause(); }
    void Pause();
    void Unpause(); // ends one of the pauses

    bool IsRunning() const { return _expireTime.has_value(); }
    std::optional<double> GetSecondsRemaining() const;
    bool IsExpired() const; // false if it never ran, was cancelled or is paused

private:
    std::optional<double> _expireTime;
    int _pauseSemaphore = 0;
    std::optional<double> _pauseCooldownRemaining;
};

} // namespace game
