#include "engine/core/TestWorld.h"
#include "engine/motion/ParticleSystem.h"

using namespace engine;

namespace
{

class ParticleTest : public TestWorld
{
protected:
    ParticleSystem& Show(Ref<ParticleEffect> effect, bool plays = true)
    {
        Effect = effect;
        SceneObject& object = SceneObject::New("Sparks");
        object.SetActive(false);
        auto& system = object.Add<ParticleSystem>();
        system.SetPlaysOnActivation(plays);
        system.SetEffect(effect);
        object.SetActive(true);
        return system;
    }

    Ref<ParticleEffect> Effect;
};

TEST_F(ParticleTest, ASingleRunEmitsRateAndBurstsThenEnds)
{
    auto effect = Make<ParticleEffect>();
    effect->Loops = false;
    effect->Duration = 0.5f;
    effect->Rate = 20;
    effect->Bursts = {{0.1f, 5}};
    effect->Life = {2.f};
    ParticleSystem& system = Show(effect);
    for (int run = 1; run <= 2; ++run)
    {
        system.Clear();
        system.Play(); // again, although the first particles would still live
        Run(std::chrono::milliseconds(600));
        EXPECT_NEAR(int(system.Particles().size()), 15, 1);
        EXPECT_TRUE(system.IsPlaying());
    }
    Run(std::chrono::seconds(2));
    EXPECT_TRUE(system.Particles().empty());
    EXPECT_FALSE(system.IsPlaying());
}

// Windows hide their effects in either way while they are closed.
TEST_F(ParticleTest, AnEffectThatIsShownAgainStartsOver)
{
    auto effect = Make<ParticleEffect>();
    effect->Loops = false;
    effect->Rate = 0;
    effect->Bursts = {{0, 10}};
    effect->Life = {5.f};
    ParticleSystem& system = Show(effect);
    const auto showAgain = [&](auto show) {
        Run(std::chrono::milliseconds(500));
        EXPECT_EQ(system.Particles().size(), 10u);
        show(false);
        Run(std::chrono::milliseconds(500));
        show(true);
    };
    showAgain([&](bool shown) { system.SetEnabled(shown); });
    showAgain([&](bool shown) { system.Owner().SetActive(shown); });
    Run(std::chrono::milliseconds(500));
    EXPECT_EQ(system.Particles().size(), 10u);
}

TEST_F(ParticleTest, EmitsExactlyWhatItIsToldUpToItsMaximum)
{
    auto effect = Make<ParticleEffect>();
    effect->Max = 8;
    ParticleSystem& system = Show(effect, false);
    system.Emit(5);
    EXPECT_EQ(system.Particles().size(), 5u);
    system.Emit(5);
    EXPECT_EQ(system.Particles().size(), 8u);
    EXPECT_FALSE(system.IsPlaying());
    Run(std::chrono::milliseconds(1100));
    EXPECT_TRUE(system.Particles().empty());
}

TEST_F(ParticleTest, WorldParticlesFallAndStayBehindTheirObject)
{
    auto effect = Make<ParticleEffect>();
    effect->InWorld = true;
    effect->SpreadAngle = 0;
    effect->Speed = {10.f};
    effect->Gravity = {0.f, -20.f};
    ParticleSystem& system = Show(effect, false);
    system.Owner().SetPosition({100, 0, 0});
    system.Emit(1);
    system.Owner().SetPosition({500, 0, 0});
    Run(std::chrono::milliseconds(500));
    ASSERT_EQ(system.Particles().size(), 1u);
    EXPECT_NEAR(system.Particles()[0].Position.x, 100, 1e-3);
    EXPECT_NEAR(system.Particles()[0].Position.y, 2.5, 0.2); // 10 * 0.5 - 20 * 0.5^2 / 2

    MeshBuffer mesh;
    system.Fill(mesh);
    ASSERT_EQ(mesh.Vertices.size(), 4u);
    EXPECT_NEAR(mesh.Vertices[0].Position.x, 100 - 500 - 16, 1e-3); // half its width to the left
}

TEST_F(ParticleTest, PrewarmsAndStopsWithItsChildren)
{
    auto effect = Make<ParticleEffect>();
    effect->Rate = 10;
    effect->Life = {2.f};
    ParticleSystem& system = Show(effect, false);
    auto& child = SceneObject::New("Smoke", &system.Owner()).Add<ParticleSystem>();
    child.SetEffect(effect);
    system.SetPrewarms(true);
    child.SetPrewarms(true);
    system.Play();
    EXPECT_NEAR(int(system.Particles().size()), 20, 2);
    EXPECT_TRUE(child.IsPlaying());
    system.Stop();
    system.Clear();
    Frame();
    EXPECT_TRUE(system.Particles().empty());
    EXPECT_TRUE(child.Particles().empty());
    EXPECT_FALSE(child.IsPlaying());
}

} // namespace
