#pragma once

#include "game/skins/parts/CarParts.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

enum class CarPartType
{
    Any = -1,
    Undefined = 0,
    FrontAttachment = 1,
    BackAttachment = 2,
    Wheel = 4,
    BodyDetail = 8,
    WheelDetail = 16
};

struct BodyDetailLayer
{
    static void Describe(TypeBuilder<BodyDetailLayer>& type);

    Ref<CarBodyDetailDefinition> BodyDetail;
    UnitMaterial BodyDetailMaterial;
};

class CarSkinDefinition : public WithTwoPictures<AVehicleSkinDefinition<CarPartType>>
{
public:
    static void Describe(TypeBuilder<CarSkinDefinition>& type);

    Ref<CarBuildDefinition> Build;
    UnitMaterial BodyMaterial;
    Ref<CarFrontAttachmentDefinition> FrontAttachment;
    UnitMaterial FrontAttachmentMaterial;
    Ref<CarBackAttachmentDefinition> BackAttachment;
    UnitMaterial BackAttachmentMaterial;
    Ref<CarWheelDefinition> Wheel;
    UnitMaterial WheelMaterial;
    Ref<CarWheelDetailDefinition> WheelDetail;
    UnitMaterial WheelDetailMaterial;
    std::vector<BodyDetailLayer> BodyDetailLayers;

    bool HasPart(CarPartType type) const override;
    Color GetTurboTrailColor() const override { return PaintOver(BodyMaterial); }
};

class NeonCarSkinDefinition : public CarSkinDefinition
{
public:
    static void Describe(TypeBuilder<NeonCarSkinDefinition>& type);

    UnitMaterial NeonMaterial;
};

struct CargoDetailLayer
{
    static void Describe(TypeBuilder<CargoDetailLayer>& type);

    Ref<TruckCargoDetailDefinition> CargoDetail;
    UnitMaterial CargoDetailMaterial;
};

// Its front attachment is the headlights, its back attachment the cargo.
class TruckSkinDefinition : public CarSkinDefinition
{
public:
    static void Describe(TypeBuilder<TruckSkinDefinition>& type);

    std::vector<CargoDetailLayer> CargoDetailLayers;

    Color GetTurboTrailColor() const override { return {}; }
};

} // namespace game
