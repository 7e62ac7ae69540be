#pragma once

#include "engine/ui/Image.h"
#include "game/track/skins/units/AUnitSkinDefinition.h"

namespace game
{

// Shows a unit large, the way its theme puts units together.
class AUnitView : public Component
{
public:
    static void Describe(TypeBuilder<AUnitView>& type) { type.Base<Component>(); }
    // `roofNumber` may be none.
    virtual void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) = 0;
};

// One drawn picture.
class SpriteUnitView : public AUnitView
{
public:
    static void Describe(TypeBuilder<SpriteUnitView>& type)
    {
        type.Base<AUnitView>().Field("image", &SpriteUnitView::_image, Field::Main);
    }
    void ApplySkin(const AUnitSkinDefinition& skin, Sprite*) override
    {
        _image->SetSprite(skin.SpriteLarge());
    }

private:
    Ref<Image> _image;
};

} // namespace game
