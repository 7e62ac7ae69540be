#pragma once

#include "engine/base/Color.h"
#include "engine/core/SceneObject.h"
#include "engine/ui/Sprite.h"
#include "framework/view/paint/UnitMaterial.h"
#include "game/Framework.h"

namespace game
{

// The look of one unit level in one theme. A mode's skin lists them in order of level. Themes add the parts
// that their views assemble a unit from.
class AUnitSkinDefinition : public Tracked
{
public:
    static void Describe(TypeBuilder<AUnitSkinDefinition>& type);

    int Number = 0;                                    // the level, as painted on the unit
    std::string DisplayName;                           // in the shop and when it is discovered
    Sprite* NameSprite() const { return _nameSprite; } // a picture of the name; may be null

    virtual Sprite* SpriteFront() const = 0; // in slots, lists and pop-ups
    virtual Sprite* SpriteTop() const = 0;   // on the track, nose down
    // For a unit alone on the screen, and for the slot of one that is away. By default, the front picture.
    Sprite* SpriteLarge() const { return _spriteLarge ? _spriteLarge.Get() : SpriteFront(); }
    Sprite* SpriteGhost() const { return _spriteGhost ? _spriteGhost.Get() : SpriteFront(); }
    // For pictures that are made from the unit's parts. Themes with drawn pictures keep theirs.
    virtual void SetSpriteFront(Sprite*) {}
    virtual void SetSpriteTop(Sprite*) {}

    virtual Color GetTurboTrailColor() const { return {}; }

private:
    Ref<Sprite> _nameSprite, _spriteLarge, _spriteGhost;
};

// A unit drawn larger or smaller relative to others.
class IHasRelativeScale
{
public:
    virtual ~IHasRelativeScale() = default;
    virtual float GetAdjustedScale() const = 0;
};

// A unit that is built from parts, some of which it may lack. PartType is an enum of flags.
template <class PartType>
class AVehicleSkinDefinition : public AUnitSkinDefinition
{
public:
    static void Describe(TypeBuilder<AVehicleSkinDefinition>& type)
    {
        type.template Base<AUnitSkinDefinition>().Field("paint", &AVehicleSkinDefinition::Paint);
    }

    Color Paint; // the colour of its pictures; the materials of its parts tint them further

    virtual bool HasPart(PartType type) const = 0;
    Color PaintOver(const UnitMaterial& material) const { return Paint * material.Color; }
};

// One picture for all purposes, which can be replaced.
template <class Skin>
class WithOnePicture : public Skin
{
public:
    static void Describe(TypeBuilder<WithOnePicture>& type)
    {
        type.template Base<Skin>().Field("sprite", &WithOnePicture::Prerender);
    }

    Ref<Sprite> Prerender;

    Sprite* SpriteFront() const override { return Prerender; }
    Sprite* SpriteTop() const override { return Prerender; }
    void SetSpriteFront(Sprite* sprite) override { Prerender = sprite; }
    void SetSpriteTop(Sprite* sprite) override { Prerender = sprite; }
};

// A picture for the slot and one for the track, which can be replaced.
template <class Skin>
class WithTwoPictures : public Skin
{
public:
    static void Describe(TypeBuilder<WithTwoPictures>& type)
    {
        type.template Base<Skin>()
            .Field("front", &WithTwoPictures::_spriteFront)
            .Field("top", &WithTwoPictures::_spriteTop);
    }

    Sprite* SpriteFront() const override { return _spriteFront; }
    Sprite* SpriteTop() const override { return _spriteTop; }
    void SetSpriteFront(Sprite* sprite) override { _spriteFront = sprite; }
    void SetSpriteTop(Sprite* sprite) override { _spriteTop = sprite; }

private:
    Ref<Sprite> _spriteFront, _spriteTop;
};

} // namespace game
