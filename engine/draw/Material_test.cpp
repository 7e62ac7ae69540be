#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "engine/draw/Material.h"

namespace engine::draw
{
namespace
{

using ::testing::ElementsAre;
using ::testing::HasSubstr;

constexpr std::string_view Wavy = R"(
//! shader Tests/Wavy
//! blend 5 1
//! float _Strength 0.5
//! int MyDstMode 10
//! keywords MASK
//! pass
vec4 Shade() { return Tint; }
//! pass
vec4 Shade() { return Tint * 2.0; }
)";

TEST(Material, StartsWithTheShadersDefaultsAndCopiesAreIndependent)
{
    const auto shader = Shaders::Add(Wavy, "Wavy");
    ASSERT_TRUE(shader);
    EXPECT_EQ(shader->Passes.size(), 2u);
    Material first("Tests/Wavy");
    EXPECT_TRUE(first.Has(PropertyIdOf("_Strength")));
    EXPECT_FALSE(first.Has(PropertyIdOf("_Color")));
    EXPECT_EQ(first.Float(PropertyIdOf("_Strength")), 0.5f);
    EXPECT_EQ(first.Blend(), (BlendMode{BlendFactor::SourceAlpha, BlendFactor::OneMinusSourceAlpha}));

    Material second = first;
    second.SetFloat(PropertyIdOf("_Strength"), 2.f);
    second.SetInt(PropertyIdOf("MyDstMode"), 1);
    second.SetKeyword("SHINY", true);
    second.SetKeyword("MASK", true);
    second.SetKeyword("MASK", true);
    EXPECT_EQ(first.Float(PropertyIdOf("_Strength")), 0.5f);
    EXPECT_TRUE(first.Keywords().empty());
    EXPECT_EQ(second.Blend().Destination, BlendFactor::One);
    EXPECT_THAT(second.Keywords(), ElementsAre("MASK", "SHINY"));
}

TEST(Material, BrokenAndMissingShadersAreLoggedOnce)
{
    log::TakeLines();
    EXPECT_FALSE(Shaders::Add("//! shader Tests/Broken\n//! float _X wide\n", "Broken.glsl"));
    EXPECT_EQ(Material("Tests/Nobody").ShaderName(), "Picture");
    Material("Tests/Nobody");
    const auto lines = log::TakeLines();
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_THAT(lines[0].Text, HasSubstr("Broken.glsl: \"wide\" is not a number"));
    EXPECT_THAT(lines[1].Text, HasSubstr("Tests/Nobody"));
}

} // namespace
} // namespace engine::draw
