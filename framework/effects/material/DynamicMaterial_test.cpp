#include <gmock/gmock.h>

#include "engine/core/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/material/AlphaGroup.h"
#include "framework/effects/material/DynamicMaterial.h"

namespace velk
{
namespace
{

using Mode = BlendModeFast::BlendMode;
using Advanced = BlendModeFast::AdvancedBlendMode;

class DynamicMaterialTest : public EffectWorld
{
protected:
    DynamicMaterialTest()
    {
        SceneObject& object = SceneObject::New("Picture", nullptr, true);
        Picture = &object.Add<Image>();
        Effect = &object.Add<DynamicMaterial>();
    }
    float Shader(const char* property) const
    {
        return Picture->GetMaterial()->Float(draw::PropertyIdOf(property));
    }
    std::string ShaderName() const
    {
        return Picture->GetMaterial() ? Picture->GetMaterial()->ShaderName() : "none";
    }

    Image* Picture;
    DynamicMaterial* Effect;
};

TEST_F(DynamicMaterialTest, UsesTheCheapestMaterialForTheLook)
{
    EXPECT_EQ(ShaderName(), "none") << "keeps its place in the common draw call";
    struct Case
    {
        const char* Code;
        const char* Shader;
        std::vector<std::string> Keywords;
        bool IsShared;
    };
    const Case cases[] = {
        {"On|Alpha|0|FF8000FF|0|0|0|0|Off", "none", {}, true},
        {"On|Additive|0|FFFFFFFF|0|0|0|0|Off", "Materials/Default/Additive", {}, true},
        {"On|Multiply|0|FF0000FF|0|0|0|0|Off", "Materials/Tint/MultiplyTint", {}, true},
        {"On|Overlay|0|FF0000FF|0|0|0|0|On", "Materials/Tint/Mask/OverlayMask", {}, true},
        {"On|multiply|0|FF0000FF|0.5|0|0|0|Off",
         "DynamicMaterial/ColorOperation/Multiply",
         {"HUE", "TINT"},
         false},
        {"On|Alpha|0.2|FFFFFFFF|0|0.1|0|0|On",
         "DynamicMaterial/ColorOperation/MaskShiny/NoAlphaAdditive",
         {"BRIGHTNESS_ADDITIVE", "MASK", "SATURATION"},
         false},
        {"On|Multiply|0.2|FFFFFFFF|0|0.1|0|0|On",
         "DynamicMaterial/ColorOperation/MaskShiny/Multiply",
         {"ADVANCED", "BASIC", "MASK"},
         false},
        {"Off|Screen|0|FFFFFFFF|0|0|0|0|Off",
         "DynamicMaterial/PhotoshopBlendModes",
         {"BLENDMODES_MODE_SCREEN"},
         false},
        {"Off|Divide|0|FFFFFFFF|0|0|0|0|Off",
         "DynamicMaterial/PhotoshopBlendModes",
         {"BLENDMODES_MODE_DIVIDE"},
         false},
    };
    for (const Case& c : cases)
    {
        Effect->SetColorCode(c.Code);
        Frame();
        EXPECT_EQ(ShaderName(), c.Shader) << c.Code;
        if (const Material* material = Picture->GetMaterial())
        {
            EXPECT_EQ(material->Keywords(), c.Keywords) << c.Code;
            EXPECT_EQ(material == Assets::Load<Material>(c.Shader), c.IsShared) << c.Code;
        }
    }
    Effect->SetEnabled(false);
    EXPECT_EQ(ShaderName(), "none");
}

TEST_F(DynamicMaterialTest, ConvertsSettingsToShaderUnits)
{
    Effect->Saturation = 0.2f;
    Effect->Contrast = 0.5f;
    Effect->Hue = 0.5f;
    Effect->BrightnessMultiply = -0.25f;
    Frame();
    EXPECT_FLOAT_EQ(Shader("_Saturation"), -0.6f);
    EXPECT_FLOAT_EQ(Shader("_Contrast"), 6);
    EXPECT_NEAR(Shader("_Hue"), 1.570795f, 1e-5f);
    EXPECT_FLOAT_EQ(Shader("_BrightnessMultiply"), 0.75f);

    Effect->SetSaturation(-0.6f, true);
    Frame();
    EXPECT_FLOAT_EQ(Effect->Saturation, 0.2f) << "the designer's value stays";
    EXPECT_FLOAT_EQ(Shader("_Saturation"), 0.4f);

    const draw::Material::Writes before = draw::Material::AllWrites();
    Effect->SetHue(0.5f);
    Run(std::chrono::seconds(2));
    EXPECT_EQ(draw::Material::AllWrites().Properties, before.Properties) << "nothing changed";
    EXPECT_EQ(draw::Material::AllWrites().Keywords, before.Keywords);
}

// If one number stood for all settings, these would look the same.
TEST_F(DynamicMaterialTest, DetectsChangesThatCancelEachOtherOut)
{
    Effect->Color = {1, 0, 0};
    Frame();
    EXPECT_EQ(Picture->GetColor(), Color(1, 0, 0));
    Run(std::chrono::seconds(2));
    Effect->Color = {0, 1, 0};
    Frame();
    EXPECT_EQ(Picture->GetColor(), Color(0, 1, 0));
    Effect->Saturation = 0.5f;
    Effect->Hue = -0.2f;
    Frame();
    EXPECT_NE(ShaderName(), "none");
}

TEST_F(DynamicMaterialTest, AdoptsAColourSetOnThePicture)
{
    Run(std::chrono::seconds(3));
    Picture->SetColor({0, 0, 1});
    Run(std::chrono::milliseconds(1100));
    EXPECT_EQ(Effect->Color, Color(0, 0, 1));
    Effect->SetColor({1, 0, 0});
    Effect->Color = {0, 1, 0};
    Frame();
    EXPECT_EQ(Picture->GetColor(), Color(0, 1, 0)) << "the last word counts";
}

TEST_F(DynamicMaterialTest, SharedMaterialsDoNotShareColours)
{
    auto& other = SceneObject::New("Other", nullptr, true);
    auto& otherPicture = other.Add<Image>();
    auto& otherEffect = other.Add<DynamicMaterial>();
    Effect->SetBlendMode(Mode::Additive);
    otherEffect.SetBlendMode(Mode::Additive);
    Effect->SetColor({1, 0, 0});
    otherEffect.SetColor({0, 1, 0});
    Frame();
    EXPECT_EQ(Picture->GetMaterial(), otherPicture.GetMaterial());
    EXPECT_EQ(Picture->GetColor(), Color(1, 0, 0));
    EXPECT_EQ(otherPicture.GetColor(), Color(0, 1, 0));
}

TEST_F(DynamicMaterialTest, InvalidColourCodesAreReplacedByTheCurrentLook)
{
    Effect->SetColorCode("On|Additive|0|FF0000FF|0|0|0|0");
    EXPECT_EQ(TakeWarnings(), std::vector<std::string>{"DYNAMIC MATERIAL INVALID COLOR CODE"});
    EXPECT_EQ(Effect->ColorCode(), "On|Alpha|0|FFFFFFFF|0|0|0|0|Off");
    Effect->SetColorCode("Off|Hue|half|FF0000FF|0|0|0|0|Off");
    EXPECT_EQ(TakeWarnings().size(), 1u);
    EXPECT_EQ(Effect->ColorCode(), "Off|Hue|0|FFFFFFFF|0|0|0|0|Off")
        << "what came before the mistake is used";
}

TEST_F(DynamicMaterialTest, ColourTweensReplaceEachOther)
{
    Effect->DoColor({0, 0, 0}, 1);
    Frame(0.5);
    Effect->DoAlpha(0.5f, 1);
    Run(std::chrono::seconds(2));
    EXPECT_GT(Effect->Color.R, 0.4f);
    EXPECT_FLOAT_EQ(Picture->GetColor().A, 0.5f);
}

TEST_F(DynamicMaterialTest, GroupsColourTheirChildrenAndRestoreThemLater)
{
    SceneObject& root = SceneObject::New("Root", nullptr, true);
    auto& back = root.Add<Image>();
    SceneObject& child = SceneObject::New("Child", &root, true);
    auto& label = child.Add<Text>();
    auto& ignored = SceneObject::New("Ignored", &root, true).Add<Image>();
    back.SetColor({0, 0, 1});
    ignored.SetColor({0, 1, 1});
    root.SetActive(false);
    auto& group = root.Add<DynamicMaterialGroup>();
    group.IgnoreSceneObjects = {&ignored.Owner()};
    group.Color = {1, 0, 0};
    group.SetBlendMode(Mode::Additive);
    root.SetActive(true);
    Frame();
    EXPECT_EQ(label.GetColor(), Color(1, 0, 0));
    EXPECT_EQ(ignored.GetColor(), Color(0, 1, 1));
    EXPECT_NE(back.GetMaterial(), nullptr);
    EXPECT_EQ(label.GetMaterial(), nullptr) << "letters have a shader of their own";

    group.SetEnabled(false);
    EXPECT_EQ(back.GetColor(), Color(0, 0, 1));
    EXPECT_EQ(back.GetMaterial(), nullptr);
    group.SetEnabled(true);
    EXPECT_EQ(back.GetColor(), Color(1, 0, 0)) << "its colour outlives a pause";
}

TEST_F(DynamicMaterialTest, AnAlphaGroupFadesTextsAndPictures)
{
    auto& label = SceneObject::New("Label", &Picture->Owner(), true).Add<Text>();
    Effect->SetEnabled(false);
    auto& group = Picture->Owner().Add<AlphaGroup>();
    group.SetAlpha(0.25f);
    Frame();
    EXPECT_EQ(label.GetColor().A, 0.25f);
    EXPECT_EQ(Picture->GetColor().A, 0.25f);
}

} // namespace
} // namespace velk
