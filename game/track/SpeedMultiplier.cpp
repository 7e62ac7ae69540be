#include "game/track/SpeedMultiplier.h"

#include <cmath>

#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

constexpr int DefaultSecondsPerActivation = 150;
constexpr int MaxActivationSeconds = 86400;

} // namespace

void SpeedMultiplier::Describe(TypeBuilder<SpeedMultiplier>& type)
{
    type.Base<TemporaryMultiplier>().Field("nitroValue", &SpeedMultiplier::_nitroMultiplierValue);
}

int SpeedMultiplier::SecondsPerActivation()
{
    constexpr const char* Key = "speedup_sec_per_activation";
    const int remote = RemoteConfigFetcher::GetValueImmediately(Key).Or(DefaultSecondsPerActivation);
    // With 0, nitro would never end.
    return RemoteIfCredible(Key, DefaultSecondsPerActivation, remote, 1, MaxActivationSeconds);
}

double SpeedMultiplier::GetNitroThreshold() const
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode)
        return MaxDuration();
    const int upgrade = mode->Economy().GetShopUpgradeCurrentLevel(UpgradeType::Nitro);
    return double(SecondsPerActivation()) * std::max(2, 6 - upgrade);
}

float SpeedMultiplier::MultiplierValue()
{
    const float value = IsNitroActive() ? _nitroMultiplierValue : _multiplierValue;
    if (std::abs(value - _lastMultiplierValue) > 0.1f)
    {
        _lastMultiplierValue = value;
        SignalOnTimerStateChange().Dispatch(State());
    }
    return value;
}

float SpeedMultiplier::MultiplierValueWith(double secondsLeft) const
{
    return secondsLeft >= GetNitroThreshold() ? _nitroMultiplierValue
                                              : TemporaryMultiplier::MultiplierValueWith(secondsLeft);
}

void SpeedMultiplier::AddTimeOrStart(double seconds)
{
    // Below 0 if the server has lowered the maximum.
    const double room = MaxDuration() - std::max(0.0, GetRemainingTimeInSeconds());
    if (room > 0)
        TemporaryMultiplier::AddTimeOrStart(std::min(seconds, room));
}

} // namespace game
