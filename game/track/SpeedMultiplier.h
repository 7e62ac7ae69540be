#pragma once

#include "game/track/TemporaryMultiplier.h"

namespace game
{

// Double speed. With enough time stacked on it, it becomes nitro.
class SpeedMultiplier : public TemporaryMultiplier
{
public:
    static void Describe(TypeBuilder<SpeedMultiplier>& type);

    static int SecondsPerActivation();
    static double MaxDuration() { return 12.0 * SecondsPerActivation(); }
    double GetNitroThreshold() const; // remaining seconds from which on it is nitro
    bool IsNitroActive() const { return GetRemainingTimeInSeconds() >= GetNitroThreshold(); }

    // Also notifies listeners when it switches between the two speeds.
    float MultiplierValue() override;
    void AddTimeOrStart(double seconds) override;

protected:
    float MultiplierValueWith(double secondsLeft) const override;

private:
    float _nitroMultiplierValue = 3;
    float _lastMultiplierValue = 0;
};

// Context and result of the speed-up window.
struct SpeedUpWindowContext
{
    Ref<SpeedMultiplier> SpeedEffect;
};

struct SpeedUpWindowResult
{
    bool SpeedUpActivated = false;
    bool IsNitro = false;
};

} // namespace game
