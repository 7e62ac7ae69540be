#pragma once

#include "game/shell/daynight/DayNightCycle.h"

namespace game
{

// On the root of a world: its pictures are tinted by this, not each by its own preset.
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
