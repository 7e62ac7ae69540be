#pragma once

#include "game/skins/views/AUnitView.h"

namespace game
{

// Shows a unit of any theme as a single drawn picture.
class APrerenderedUnitView : public AUnitView
{
public:
    static void Describe(TypeBuilder<APrerenderedUnitView>& type)
    {
        type.Base<AUnitView>().Field("image", &APrerenderedUnitView::SpriteView, Field::Main);
    }

    Ref<Image> SpriteView;
    Ref<AUnitSkinDefinition> CurrentSkin;

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite*) override
    {
        Apply(SpriteView, GetSprite(skin));
        CurrentSkin = const_cast<AUnitSkinDefinition*>(&skin);
    }

protected:
    virtual Sprite* GetSprite(const AUnitSkinDefinition& skin) const = 0;
};

class PrerenderedUnitFrontView : public APrerenderedUnitView
{
protected:
    Sprite* GetSprite(const AUnitSkinDefinition& skin) const override { return skin.SpriteFront(); }
};

class PrerenderedUnitTopView : public APrerenderedUnitView
{
protected:
    Sprite* GetSprite(const AUnitSkinDefinition& skin) const override { return skin.SpriteTop(); }
};

// For a unit alone on the screen, with all its details.
class PrerenderedUnitLargeView : public APrerenderedUnitView
{
protected:
    Sprite* GetSprite(const AUnitSkinDefinition& skin) const override { return skin.SpriteLarge(); }
};

} // namespace game
