#pragma once

#include "game/shell/daynight/DayNightCycle.h"

namespace game
{

// On the root of a world: tints all of its pictures, so that they need no presets of their own.
class DayNightLight : public Component
{
public:
    static void Describe(TypeBuilder<DayNightLight>& type)
    {
        type.Base<Component>().Field("preset", &DayNightLight::Preset, Field::Main);
    }

    Ref<DayNightColorPreset> Preset;
};

} // namespace game
