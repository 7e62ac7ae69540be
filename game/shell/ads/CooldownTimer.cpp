#include "game/shell/ads/CooldownTimer.h"

#include <algorithm>

#include "engine/core/Time.h"

namespace game
{

void CooldownTimer::SetExpireTime(std::optional<double> time)
{
    if (time == _expireTime)
        return;
    _expireTime = time;
    SignalExpireTimeChanged.Dispatch();
}

void CooldownTimer::SetUnlessAlreadyLonger(double seconds)
{
    if (IsPaused())
        _pauseCooldownRemaining = std::max(_pauseCooldownRemaining.value_or(seconds), seconds);
    else if (const double end = Time::UnscaledNow() + seconds; !_expireTime || end > *_expireTime)
        SetExpireTime(end);
}

void CooldownTimer::Pause()
{
    if (++_pauseSemaphore > 1 || !_expireTime)
        return;
    _pauseCooldownRemaining = *_expireTime - Time::UnscaledNow();
    SetExpireTime({});
}

void CooldownTimer::Unpause()
{
    if (_pauseSemaphore == 0 || --_pauseSemaphore > 0)
        return;
    if (const auto left = std::exchange(_pauseCooldownRemaining, {}))
        SetUnlessAlreadyLonger(*left);
    else
        SetExpireTime({});
}

std::optional<double> CooldownTimer::GetSecondsRemaining() const
{
    if (!_expireTime)
        return {};
    return std::max(0., *_expireTime - Time::UnscaledNow());
}

bool CooldownTimer::IsExpired() const
{
    return _expireTime && Time::UnscaledNow() >= *_expireTime;
}

} // namespace game
