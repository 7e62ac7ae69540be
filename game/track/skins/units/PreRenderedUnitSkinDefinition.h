#pragma once

#include "engine/ui/Sprite.h"
#include "game/track/skins/units/AUnitSkinDefinition.h"

namespace game
{

// Shown by two drawn pictures. The simplest way to a new theme.
class PreRenderedUnitSkinDefinition : public AUnitSkinDefinition
{
public:
    static void Describe(TypeBuilder<PreRenderedUnitSkinDefinition>& type);

    Color TrailColor;

    Sprite* SpriteFront() const override { return _spriteFront; }
    Sprite* SpriteLarge() const override { return _spriteLarge ? _spriteLarge : _spriteFront; }
    Sprite* SpriteTop() const override { return _spriteTop; }
    Sprite* SpriteGhost() const override { return _spriteGhost ? _spriteGhost : _spriteFront; }
    Color GetTurboTrailColor() const override { return TrailColor; }

private:
    Ref<Sprite> _spriteFront, _spriteLarge, _spriteTop, _spriteGhost;
};

} // namespace game
