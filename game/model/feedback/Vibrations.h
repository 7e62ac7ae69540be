#pragma once

#include "game/Framework.h"

namespace game
{

// How long the device vibrates, in milliseconds.
enum class VibrationIntensity
{
    Light = 9,
    Moderate = 12,
    Strong = 20
};

class Vibrations
{
public:
    // The player's setting.
    static bool VibrationsEnabled();
    static void SetVibrationsEnabled(bool enabled);

    static void Vibrate(VibrationIntensity intensity) { Vibrate(int(intensity)); }
    static void Vibrate(int milliseconds);
};

} // namespace game
