#include <gmock/gmock.h>

#include "engine/core/Assets.h"
#include "engine/ui/Image.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/material/MaterialAnimators.h"
#include "framework/effects/material/ShinyAnimator.h"

namespace velk
{
namespace
{

class MaterialAnimators : public EffectWorld
{
protected:
    MaterialAnimators()
    {
        Picture = &Object.Add<Image>();
        Picture->SetSprite(Assets::Load<Sprite>("coin_96"));
        Effect = &Object.Add<DynamicMaterial>();
        Object.SetActive(false);
    }
    template <class T>
    T& Animate(float duration)
    {
        auto& animator = Object.Add<T>();
        animator.GlobalTimeSettings.Duration = duration;
        animator.GlobalTimeSettings.EaseFunction = TimeControler::EaseFunctions::Linear;
        return animator;
    }

    SceneObject& Object = SceneObject::New("Picture", nullptr, true);
    Image* Picture;
    DynamicMaterial* Effect;
};

TEST_F(MaterialAnimators, BlinkingKeepsTheConfiguredBrightness)
{
    auto& blink = Animate<DynamicMaterialAnimator>(1);
    Effect->BrightnessMultiply = 0.1f;
    Object.SetActive(true);
    Run(std::chrono::milliseconds(500));
    ASSERT_TRUE(Picture->GetMaterial());
    EXPECT_GT(Picture->GetMaterial()->Float(draw::PropertyIdOf("_BrightnessMultiply")), 2);
    EXPECT_FLOAT_EQ(Effect->BrightnessMultiply, 0.1f);
    blink.SetEnabled(false);
    Frame();
    EXPECT_FLOAT_EQ(Picture->GetMaterial()->Float(draw::PropertyIdOf("_BrightnessMultiply")), 1.5f);
}

TEST_F(MaterialAnimators, AFadeFollowsItsRange)
{
    auto& fade = Animate<DynamicMaterialAnimator>(1);
    fade.AnimatedProperty = DynamicMaterialAnimator::Transition::Alpha;
    Object.SetActive(true);
    Run(std::chrono::milliseconds(500));
    EXPECT_NEAR(Picture->GetColor().A, 0.375f, 0.03f);
}

TEST_F(MaterialAnimators, ShinesCrossThePictureAndRestoreItsMaterial)
{
    auto& shine = Animate<ShinyAnimator>(1);
    shine.GlobalTimeSettings.Delay = 1;
    shine.Type = ShinyAnimator::ShinyType::LEFT;
    Object.SetActive(true);
    Run(std::chrono::milliseconds(500));
    const Material* material = Picture->GetMaterial();
    ASSERT_TRUE(material);
    EXPECT_TRUE(material->IsKeywordOn("SHINY"));
    EXPECT_NEAR(material->Float(draw::PropertyIdOf("_Distortion")), 0.59f, 0.05f);
    const auto texture = Assets::Load<Texture>("ShinyLeft");
    EXPECT_EQ(shine.ShinyTexture, texture);
    EXPECT_EQ(material->Texture(draw::PropertyIdOf("_MainTex2")), texture->View());
    const auto area = material->Vector(draw::PropertyIdOf("_TexcoordAtlas"));
    Picture->SetSprite(Assets::Load<Sprite>("diamond_96"));
    Frame();
    EXPECT_NE(material->Vector(draw::PropertyIdOf("_TexcoordAtlas")), area) << "follows another picture";

    Run(std::chrono::seconds(1));
    EXPECT_EQ(Picture->GetMaterial(), nullptr) << "while it waits, the picture is drawn with all others";
    Run(std::chrono::seconds(1));
    ASSERT_TRUE(Picture->GetMaterial());
    EXPECT_EQ(Picture->GetMaterial()->Texture(draw::PropertyIdOf("_MainTex2")), texture->View())
        << "each time";
}

TEST_F(MaterialAnimators, SettingATextureMakesTheShineCustom)
{
    auto& shine = Animate<ShinyAnimator>(1);
    const auto custom = Assets::Load<Texture>("mask_holes");
    shine.ShinyTexture = custom;
    Object.SetActive(true);
    EXPECT_EQ(shine.Type, ShinyAnimator::ShinyType::CUSTOM);
    EXPECT_EQ(shine.ShinyTexture, custom);
    shine.Type = ShinyAnimator::ShinyType::TOP;
    shine.SetAllValues();
    EXPECT_EQ(shine.ShinyTexture, Assets::Load<Texture>("ShinyTop"));
}

} // namespace
} // namespace velk
