#pragma once

#include "engine/core/SceneObject.h"
#include "engine/ui/Sprite.h"
#include "framework/view/paint/UnitMaterial.h"
#include "game/Framework.h"

namespace game
{

// A part that vehicles are assembled from. Identified by its file name.
class APartDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<APartDefinition>& type) { type.Base<Asset>(); }
};

struct CarPartSprites
{
    static void Describe(TypeBuilder<CarPartSprites>& type);

    Ref<Sprite> InSlot;  // from the front
    Ref<Sprite> OnTrack; // from above
};

// The body of a car. Both bodies are shown; only the new one takes the car's colour.
class CarBuildDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<CarBuildDefinition>& type);

    Ref<SceneObject> TemplateInSlot, TemplateOnTrack;
    CarPartSprites BodySpritesOld, BodySpritesNew;
};

class CarPartDefinition : public APartDefinition
{
public:
    static void Describe(TypeBuilder<CarPartDefinition>& type);

    std::vector<Ref<CarBuildDefinition>> CompatibleBuilds; // the bodies that it fits
    CarPartSprites Sprites;

protected:
    CarPartDefinition() = default;
};

class CarFrontAttachmentDefinition : public CarPartDefinition // a bumper; a truck's headlights
{
};
class CarBackAttachmentDefinition : public CarPartDefinition // an exhaust; a truck's cargo
{
};
class CarWheelDefinition : public CarPartDefinition
{
};
class CarWheelDetailDefinition : public CarPartDefinition
{
};
class TruckCargoDetailDefinition : public CarPartDefinition
{
};

class CarBodyDetailDefinition : public CarPartDefinition // a decal
{
public:
    static void Describe(TypeBuilder<CarBodyDetailDefinition>& type);

    bool IsAffectedByPaintMask = false; // it appears together with the paint
    Ref<Sprite> UnpaintedState;
};

} // namespace game
