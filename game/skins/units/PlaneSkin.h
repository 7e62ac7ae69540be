#pragma once

#include "game/skins/parts/PlaneParts.h"
#include "game/skins/units/AUnitSkinDefinition.h"
#include "game/skins/views/MultiColorablePartsSkin.h"

namespace game
{

enum class PlanePartType
{
    Any = -1,
    Undefined = 0,
    Propeller = 1,
    Tail = 2,
    WingLeft = 4,
    WingRight = 8,
    TopAttachment = 16
};

class PlaneSkinDefinition : public WithTwoPictures<AVehicleSkinDefinition<PlanePartType>>
{
public:
    static void Describe(TypeBuilder<PlaneSkinDefinition>& type);

    Ref<PlaneBodyDefinition> Body;
    UnitMaterial BodyMaterial;
    Ref<PlanePropellerDefinition> Propeller;
    bool UsePropellerMaterial = true;
    UnitMaterial PropellerMaterial;
    Ref<PlaneTailDefinition> Tail;
    bool UseTailMaterial = true;
    UnitMaterial TailMaterial;
    Ref<PlaneWingsDefinition> Wings;
    MultiColorablePartsSkin WingsSkin, DetailColors;

    bool HasPart(PlanePartType type) const override;
};

} // namespace game
