#include <gmock/gmock.h>

#include "engine/core/Assets.h"
#include "engine/ui/Image.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/material/AlphaMaskBasic.h"
#include "framework/effects/material/ParticleSea.h"
#include "framework/effects/material/RendererHelper.h"

namespace velk
{
namespace
{

using StandaloneEffects = EffectWorld;

TEST_F(StandaloneEffects, MasksScrollAtTheSameSpeedAtAnyFrameRate)
{
    SceneObject& object = SceneObject::New("Picture", nullptr, true);
    auto& picture = object.Add<Image>();
    picture.SetSprite(Assets::Load<Sprite>("coin_96"));
    object.SetActive(false);
    auto& mask = object.Add<AlphaMaskBasic>();
    ASSERT_TRUE(Type::Of<AlphaMaskBasic>().FindField("speedX")->Set(static_cast<Tracked*>(&mask), Any(0.5f)));
    object.SetActive(true);

    const Material* material = picture.GetMaterial();
    ASSERT_TRUE(material);
    Frame(0.2);
    for (int i = 0; i < 18; ++i)
        Frame(0.1);
    EXPECT_NEAR(material->Float(draw::PropertyIdOf("_OffestX")), 1, 1e-4f);
    const draw::BlendMode normal = material->Blend();
    mask.SetBlendModeAdd(true);
    EXPECT_EQ(normal.Destination, draw::BlendFactor::OneMinusSourceAlpha);
    EXPECT_EQ(material->Blend().Destination, draw::BlendFactor::One);
    object.SetActive(false);
    EXPECT_EQ(picture.GetMaterial(), nullptr);
}

TEST_F(StandaloneEffects, PerRendererValuesLeaveTheSharedMaterialAlone)
{
    const Ref<Material> shared = Make<Material>("UI/MatCap");
    Image &one = SceneObject::New("One", nullptr, true).Add<Image>(),
          &other = SceneObject::New("Other", nullptr, true).Add<Image>();
    one.SetMaterial(shared);
    other.SetMaterial(shared);

    RendererHelper::SetPerRendererColor(one, {1, 0, 0});
    EXPECT_EQ(one.GetMaterial(), shared) << "a colour costs no draw call";
    RendererHelper::SetPerRendererColor(one, {0, 1, 0}, "_Color");
    RendererHelper::SetPerRendererTexture(one, Assets::Load<Texture>("coin_96"));
    EXPECT_EQ(one.GetColor(), Color(1, 0, 0)) << "what was set before stays";
    EXPECT_EQ(one.GetMaterial()->Vector(draw::PropertyIdOf("_Color")), glm::vec4(0, 1, 0, 1));
    EXPECT_EQ(other.GetMaterial(), shared);
    EXPECT_EQ(shared->Vector(draw::PropertyIdOf("_Color")), glm::vec4(1));
    EXPECT_EQ(other.GetColor(), Color());
}

TEST_F(StandaloneEffects, TheSeaMovesAndFlattensWhenStopped)
{
    SceneObject& object = SceneObject::New("Sea", nullptr, true);
    auto& particles = object.Add<ParticleSystem>();
    particles.SetEffect(Assets::Load<ParticleEffect>("sea"));
    auto& sea = object.Add<ParticleSea>();
    Frame();
    ASSERT_EQ(particles.Particles().size(), 625u);
    EXPECT_FLOAT_EQ(particles.Particles()[26].Position.x, 0.25f);
    EXPECT_FLOAT_EQ(particles.Particles()[26].Position.z, 0.25f);
    const float before = particles.Particles()[26].Position.y;
    Run(std::chrono::seconds(1));
    EXPECT_NE(particles.Particles()[26].Position.y, before);

    sea.DOPlay(false, 0, 0, 0.5f);
    Run(std::chrono::seconds(1));
    for (const Particle& particle : particles.Particles())
        EXPECT_EQ(particle.Position.y, 0);
}

} // namespace
} // namespace velk
