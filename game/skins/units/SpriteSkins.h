#pragma once

#include "framework/view/paint/UnitMaterial.h"
#include "game/skins/units/ARelativeUnitSkin.h"

namespace game
{

class GemSkinDefinition : public WithOnePicture<AUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<GemSkinDefinition>& type);

    Ref<SceneObject> Template;
    Color PrimaryColor;
};

// A soccer player.
class PuppetSkinDefinition : public WithOnePicture<AUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<PuppetSkinDefinition>& type);

    Ref<Sprite> HeadSprite, JerseySprite;
    UnitMaterial JerseyColor;
    Ref<Sprite> JerseyDetailSprite;
    UnitMaterial JerseyDetailColor;
    Color NumberColor;
    Ref<Sprite> HandSprite, SleeveDetailSprite;
    UnitMaterial SleeveDetailColor;
    Ref<Sprite> GloveSprite;
    UnitMaterial GloveColor;
    Ref<Sprite> BootSprite;

    Color GetTurboTrailColor() const override { return Color::Lerp(JerseyColor.Color, {}, 0.225f); }
};

// Shown by two drawn pictures. The simplest way to make a new theme.
class PreRenderedUnitSkinDefinition : public AUnitSkinDefinition
{
public:
    static void Describe(TypeBuilder<PreRenderedUnitSkinDefinition>& type);

    Color TrailColor;

    Sprite* SpriteFront() const override { return _spriteFront; }
    Sprite* SpriteTop() const override { return _spriteTop; }
    Color GetTurboTrailColor() const override { return TrailColor; }

private:
    Ref<Sprite> _spriteFront, _spriteTop;
};

class PreRenderedIsometricUnitSkinDefinition : public ARelativeUnitSkin
{
public:
    static void Describe(TypeBuilder<PreRenderedIsometricUnitSkinDefinition>& type);

    Ref<Sprite> CustomShadow, BackgroundLayer, ForegroundLayer;
    Color EffectsColor;
    Ref<SceneObject> TemplateOverride;

    void Override(Sprite* front, Sprite* background, Sprite* foreground, Sprite* shadow);
    void OverrideScaleWeight(float weight, bool resetOthers);
};

} // namespace game
