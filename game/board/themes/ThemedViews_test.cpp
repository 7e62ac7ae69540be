#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "game/board/themes/SharkView.h"
#include "game/board/themes/Tank2View.h"
#include "game/skins/GameModeSkins.h"
#include "game/skins/units/AnimalSkins.h"
#include "game/skins/views/PrerenderedUnitViews.h"

using namespace game;

namespace
{

struct ThemedViews : TestWorld
{
    ThemedViews() : TestWorld(true) { AddContent("palette.json", "{}"); }

    template <class T>
    T& New(SceneObject* parent = nullptr)
    {
        return SceneObject::New(Type::Of<T>().Name(), parent, true).template Add<T>();
    }
    static Ref<Sprite> Picture() { return Make<Sprite>(); }
};

} // namespace

TEST_F(ThemedViews, ViewsAcceptOnlySkinsOfTheirTheme)
{
    auto& shark = New<SharkView>();
    shark.Body = &New<Image>(&shark.Owner());
    shark.Eyelids = &New<Image>(&shark.Owner());

    SharkSkinDefinition skin;
    skin.BodySprite = Picture();
    shark.ApplySkin(skin, nullptr);
    EXPECT_EQ(shark.Body->GetSprite(), skin.BodySprite.Get());
    EXPECT_FALSE(shark.Eyelids->Owner().IsActive()) << "this one never blinks";

    auto gemSkin = Make<GemSkinDefinition>();
    gemSkin->Prerender = Picture();
    shark.ApplySkin(*gemSkin, nullptr);
    EXPECT_EQ(shark.Body->GetSprite(), skin.BodySprite.Get());

    auto& prerendered = New<PrerenderedUnitFrontView>();
    prerendered.SpriteView = &New<Image>(&prerendered.Owner());
    prerendered.ApplySkin(*gemSkin, nullptr);
    EXPECT_EQ(prerendered.SpriteView->GetSprite(), gemSkin->Prerender.Get());
    EXPECT_EQ(prerendered.CurrentSkin, gemSkin);
}

TEST_F(ThemedViews, MachinesShrinkNextToLargerOnesDownToAMinimum)
{
    Tanks2UnitSkinDefinition small, large;
    small.SetScaleWeight(1);
    large.SetScaleWeight(2);
    auto& first = New<Tank2View>();
    first.ApplySkin(small, false);
    EXPECT_FLOAT_EQ(first.Owner().LocalScale().x, 1);
    auto& second = New<Tank2View>();
    second.ApplySkin(large, false);
    first.PlayShootAnim();
    Run(std::chrono::seconds(2));
    EXPECT_FLOAT_EQ(first.Owner().LocalScale().x, 0.66f);
    EXPECT_NEAR(first.Owner().LocalPosition().x, 0, 0.01f) << "growing must not end a recoil half-way";

    first.PlayShootAnim();
    Run(std::chrono::milliseconds(400));
    first.OnDespawned(); // merged while it fires
    first.OnSpawned();
    first.ApplySkin(small, false);
    Run(std::chrono::seconds(2));
    EXPECT_EQ(first.Owner().LocalPosition().x, 0);

    second.OnDespawned();
    Run(std::chrono::seconds(2));
    EXPECT_FLOAT_EQ(first.Owner().LocalScale().x, 1);
    first.OnDespawned();
}
