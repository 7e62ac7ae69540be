#pragma once

#include "engine/motion/Gradient.h"
#include "framework/view/paint/UnitMaterial.h"
#include "game/skins/units/ARelativeUnitSkin.h"

namespace game
{

// Pieces that a unit lacks have no sprite.

class AnimalSkinDefinitionNew : public WithOnePicture<AUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<AnimalSkinDefinitionNew>& type);

    UnitMaterial PillowColor, EffectsColor;
    Ref<SceneObject> TemplateOverride;
    Ref<Sprite> HeadSprite, EyesAccessorySprite, BodySprite, TailSprite, EyesOpenSprite;

    Color GetTurboTrailColor() const override { return EffectsColor.Color; }
};

class AnimalSkinDefinitionOld : public WithOnePicture<AUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<AnimalSkinDefinitionOld>& type);

    UnitMaterial PillowColor;
    Ref<SceneObject> Template;
    Ref<SceneObject> TrackRunTemplate; // runs on the track

    Color GetTurboTrailColor() const override { return PillowColor.Color; }
};

class AnimalSkinDefinitionSmol : public WithOnePicture<AUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<AnimalSkinDefinitionSmol>& type);

    UnitMaterial PillowColor, EffectsColor;
    Ref<SceneObject> TemplateOverride;
    Ref<Sprite> BodySprite, EyesOpenSprite, EarSprite, LegSprite;

    Color GetTurboTrailColor() const override { return EffectsColor.Color; }
};

class SharkSkinDefinition : public WithOnePicture<AUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<SharkSkinDefinition>& type);

    UnitMaterial EffectsColor;
    Gradient TrailGradient;
    Ref<SceneObject> TemplateOverride;
    Ref<Sprite> TailSprite, BodySprite, BodySpriteLayerUp, FinSprite, EyelidsSprite, HeadAccessorySprite;

    Color GetTurboTrailColor() const override { return EffectsColor.Color; }
};

class ZooUnitSkinDefinition : public ARelativeUnitSkin
{
public:
    static void Describe(TypeBuilder<ZooUnitSkinDefinition>& type);

    UnitMaterial EffectsColor;
    Ref<SceneObject> TemplateOverride;
    Ref<Sprite> StandingSprite, StepSprite, ShadowSprite; // for when it travels, without the land it lives on
    float LevelTextVerticalOffset = 0;
    bool IsFacingLeft = false; // as drawn

    Color GetTurboTrailColor() const override { return EffectsColor.Color; }
    float GetAdjustedScale() const override { return 1.4f * ARelativeUnitSkin::GetAdjustedScale(); }
};

} // namespace game
