#pragma once

#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

// A unit with one drawn picture, whose size depends on its weight relative to the other units.
class ARelativeUnitSkin : public AUnitSkinDefinition, public IHasRelativeScale
{
public:
    static void Describe(TypeBuilder<ARelativeUnitSkin>& type);

    float ScaleWeight() const { return _scaleWeight; } // its size relative to others
    float BaseScale() const { return _baseScale; }
    float ScaleMultiplier() const { return _scaleMultiplier; }
    void SetScaleWeight(float weight) { _scaleWeight = weight; }
    void SetScaleMultiplier(float multiplier) { _scaleMultiplier = multiplier; }

    Sprite* SpriteFront() const override { return _spriteFront; }
    Sprite* SpriteTop() const override { return _spriteFront; }

    float GetAdjustedScale() const override;

protected:
    // `relativeScale` is its size relative to the largest unit on display, from 0 to 1.
    virtual float AdjustRelativeScale(float relativeScale) const { return relativeScale; }

    Ref<Sprite> _spriteFront;
    float _scaleWeight = 1, _baseScale = 1, _scaleMultiplier = 1;
};

} // namespace game
