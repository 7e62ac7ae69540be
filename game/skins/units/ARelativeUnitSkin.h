#pragma once

#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

// A unit with one drawn picture that is shown larger or smaller by its weight beside the others.
class ARelativeUnitSkin : public AUnitSkinDefinition, public IHasRelativeScale
{
public:
    static void Describe(TypeBuilder<ARelativeUnitSkin>& type);

    float ScaleWeight() const { return _scaleWeight; } // how large it is beside others
    float BaseScale() const { return _baseScale; }
    float ScaleMultiplier() const { return _scaleMultiplier; }
    void SetScaleWeight(float weight) { _scaleWeight = weight; }
    void SetScaleMultiplier(float multiplier) { _scaleMultiplier = multiplier; }

    Sprite* SpriteFront() const override { return _spriteFront; }
    Sprite* SpriteTop() const override { return _spriteFront; }

    float GetAdjustedScale() const override;

protected:
    // Its part of the largest unit that is shown now, 0 to 1.
    virtual float AdjustRelativeScale(float relativeScale) const { return relativeScale; }

    Ref<Sprite> _spriteFront;
    float _scaleWeight = 1, _baseScale = 1, _scaleMultiplier = 1;
};

} // namespace game
