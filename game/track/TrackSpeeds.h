#pragma once

#include "game/model/values/ReferencedFloat.h"

namespace game
{

// Speeds of scenery and animations, as assets. They follow another speed and the track's speed-ups.

class ADerivedFloat : public AReferencedFloat
{
public:
    static void Describe(TypeBuilder<ADerivedFloat>& type)
    {
        type.Base<AReferencedFloat>().Field("base", &ADerivedFloat::_baseSpeed);
    }

protected:
    float BaseSpeed() const { return _baseSpeed ? _baseSpeed->Value() : 0; }

private:
    Ref<AReferencedFloat> _baseSpeed;
};

class DerivedSpeed : public ADerivedFloat
{
public:
    static void Describe(TypeBuilder<DerivedSpeed>& type)
    {
        type.Base<ADerivedFloat>().Field("multiplier", &DerivedSpeed::_multiplier);
    }
    float Value() const override { return BaseSpeed() * _multiplier; }

private:
    float _multiplier = 1;
};

// As fast as the current mode's track.
class TanksSpeed : public ADerivedFloat
{
public:
    float Value() const override;
};

// Exaggerates the track's speed-ups.
class SharksSpeed : public ADerivedFloat
{
public:
    static void Describe(TypeBuilder<SharksSpeed>& type)
    {
        type.Base<ADerivedFloat>().Field("superSpeedMultiplier", &SharksSpeed::SuperSpeedMultiplier);
    }
    float Value() const override;
    float ApplySuperSpeedMultiplier(float factor) const { return (factor - 1) * SuperSpeedMultiplier + 1; }

    float SuperSpeedMultiplier = 5;
};

} // namespace game
