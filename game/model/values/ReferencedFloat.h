#pragma once

#include "engine/core/Object.h"
#include "game/Framework.h"

namespace game
{

// A number that several objects share as an asset, such as the speed of moving scenery.
class AReferencedFloat : public Asset
{
public:
    static void Describe(TypeBuilder<AReferencedFloat>& type) { type.Base<Asset>(); }
    virtual float Value() const = 0;
};

class ReferencedFloat : public AReferencedFloat
{
public:
    static void Describe(TypeBuilder<ReferencedFloat>& type)
    {
        type.Base<AReferencedFloat>().Field("value", &ReferencedFloat::_value, Field::Main);
    }
    float Value() const override { return _value; }

private:
    float _value = 0;
};

} // namespace game
