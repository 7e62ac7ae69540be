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
    double GetNitroThreshold() const; // seconds left, from which on it is nitro
    bool IsNitroActive() const { return GetRemainingTimeInSeconds() >= GetNitroThreshold(); }

    // Tells listeners when it passes between the two speeds.
    float MultiplierValue() override;
    void AddTimeOrStart(double seconds) override;

protected:
    float MultiplierValueWith(double secondsLeft) const override;

private:
    float _nitroMultiplierValue = 3;
    float _lastMultiplierValue = 0;
};

// What the window for more speed is told, and what it answers.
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
