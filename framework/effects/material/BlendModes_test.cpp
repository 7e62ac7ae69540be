#include <algorithm>
#include <cmath>

#include <glm/common.hpp>
#include <gmock/gmock.h>

#include "engine/base/EnumNames.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/material/DynamicShaderCore.h"

namespace velk
{
namespace
{

using Mode = BlendModeFast::BlendMode;
using Advanced = BlendModeFast::AdvancedBlendMode;
using Rgb = std::array<double, 3>;

// ---- What painting programs calculate: b lies below, s is laid over it -----------------------------------

double Burn(double b, double s)
{
    return b >= 1 ? 1 : s <= 0 ? 0 : 1 - std::min(1., (1 - b) / s);
}

double Dodge(double b, double s)
{
    return b <= 0 ? 0 : s >= 1 ? 1 : std::min(1., b / (1 - s));
}

double Hard(double b, double s)
{
    return s <= 0.5 ? b * 2 * s : b + (2 * s - 1) - b * (2 * s - 1);
}

double Soft(double b, double s)
{
    const double d = b <= 0.25 ? ((16 * b - 12) * b + 4) * b : std::sqrt(b);
    return s <= 0.5 ? b - (1 - 2 * s) * b * (1 - b) : b + (2 * s - 1) * (d - b);
}

double ChannelOf(Advanced mode, double b, double s)
{
    switch (mode)
    {
    case Advanced::Darken:
        return std::min(b, s);
    case Advanced::Multiply:
        return b * s;
    case Advanced::ColorBurn:
        return Burn(b, s);
    case Advanced::LinearBurn:
        return b + s - 1;
    case Advanced::Lighten:
        return std::max(b, s);
    case Advanced::Screen:
        return b + s - b * s;
    case Advanced::ColorDodge:
        return Dodge(b, s);
    case Advanced::LinearDodge:
        return b + s;
    case Advanced::Overlay:
        return Hard(s, b);
    case Advanced::SoftLight:
        return Soft(b, s);
    case Advanced::HardLight:
        return Hard(b, s);
    case Advanced::VividLight:
        return s <= 0.5 ? Burn(b, 2 * s) : Dodge(b, 2 * s - 1);
    case Advanced::LinearLight:
        return b + 2 * s - 1;
    case Advanced::PinLight:
        return s <= 0.5 ? std::min(b, 2 * s) : std::max(b, 2 * s - 1);
    case Advanced::HardMix:
        return b + s >= 1 ? 1 : 0;
    case Advanced::Difference:
        return std::abs(b - s);
    case Advanced::Exclusion:
        return b + s - 2 * b * s;
    case Advanced::Subtract:
        return b - s;
    case Advanced::Divide:
        return s <= 0 ? 1 : b / s;
    default:
        return s;
    }
}

double Light(const Rgb& c)
{
    return 0.299 * c[0] + 0.587 * c[1] + 0.114 * c[2];
}

Rgb WithLight(Rgb c, double light)
{
    const double difference = light - Light(c);
    for (double& channel : c)
        channel += difference;
    const double min = std::ranges::min(c), max = std::ranges::max(c);
    for (double& channel : c)
        if (min < 0)
            channel = light + (channel - light) * light / (light - min);
    for (double& channel : c)
        if (max > 1)
            channel = light + (channel - light) * (1 - light) / (max - light);
    return c;
}

Rgb WithSaturationOf(Rgb c, const Rgb& other)
{
    const double min = std::ranges::min(c), range = std::ranges::max(c) - min;
    for (double& channel : c)
        channel = (channel - min) / range * (std::ranges::max(other) - std::ranges::min(other));
    return c;
}

Rgb Expected(Advanced mode, const Rgb& b, const Rgb& s)
{
    switch (mode)
    {
    case Advanced::DarkerColor:
        return Light(s) < Light(b) ? s : b;
    case Advanced::LighterColor:
        return Light(s) > Light(b) ? s : b;
    case Advanced::Hue:
        return WithLight(WithSaturationOf(s, b), Light(b));
    case Advanced::Saturation:
        return WithLight(WithSaturationOf(b, s), Light(b));
    case Advanced::Color:
        return WithLight(s, Light(b));
    case Advanced::Luminosity:
        return WithLight(b, Light(s));
    default:
        break;
    }
    Rgb mixed;
    for (size_t i = 0; i < 3; ++i)
        mixed[i] = std::clamp(ChannelOf(mode, b[i], s[i]), 0., 1.);
    return mixed;
}

Rgb Expected(Mode mode, const Rgb& b, const Rgb& s, double alpha)
{
    Rgb mixed;
    for (size_t i = 0; i < 3; ++i)
    {
        const double blended = mode == Mode::Multiply  ? b[i] * s[i]
                               : mode == Mode::Overlay ? Hard(s[i], b[i])
                                                       : s[i];
        mixed[i] = mode == Mode::NoAlpha    ? s[i] * s[i]
                   : mode == Mode::Additive ? std::min(1., b[i] + s[i] * alpha)
                                            : b[i] + (blended - b[i]) * alpha;
    }
    return mixed;
}

// ---- What the graphics card draws ------------------------------------------------------------------------

class BlendModes : public EffectWorld
{
protected:
    BlendModes() : EffectWorld(true) {}
    void SetUp() override
    {
        if (!draw::Graphics::HasRealRenderer())
            GTEST_SKIP() << "no OpenGL ES here";
        Mesh = Gl().CreateMesh();
        constexpr uint32_t indices[] = {0, 1, 2, 0, 2, 3};
        Gl().UpdateIndices(Mesh, 0, indices);
    }
    static draw::IRenderer& Gl() { return draw::Graphics::Renderer(); }

    // A plain rectangle over a plain background.
    Rgb Drawn(const draw::Material& material, const Rgb& b, const Rgb& s, double alpha)
    {
        draw::Vertex corners[4];
        const glm::vec2 positions[] = {{-1, -1}, {1, -1}, {1, 1}, {-1, 1}};
        for (size_t i = 0; i < 4; ++i)
        {
            corners[i].Position = glm::vec3(positions[i], 0);
            corners[i].Color = draw::Color32::From(glm::dvec4(s[0], s[1], s[2], alpha));
            corners[i].Kind = draw::Fill::Plain;
        }
        Gl().UpdateVertices(Mesh, 0, corners);
        Gl().BeginPass({.Clear = glm::dvec4(b[0], b[1], b[2], 1)});
        Gl().Draw({.Mesh = Mesh, .IndexCount = 6, .Material = &material});
        Gl().EndPass();
        const draw::Picture picture = Gl().ReadBack(draw::TextureId::None);
        return {picture.Pixels[0] / 255., picture.Pixels[1] / 255., picture.Pixels[2] / 255.};
    }

    void Compare(const std::string& name, const Rgb& drawn, const Rgb& expected)
    {
        for (size_t i = 0; i < 3; ++i)
            EXPECT_NEAR(drawn[i], expected[i], 2.5 / 255) << name << ", channel " << i;
    }

    draw::MeshId Mesh = draw::MeshId::None;
};

// Below, above. All are multiples of 1/255, far from the values where a blend mode jumps.
constexpr std::pair<Rgb, Rgb> Colors[] = {{{0.8, 0.4, 0.2}, {0.2, 0.4, 0.6}},
                                          {{0.2, 0.6, 0.4}, {1, 0.2, 0}},
                                          {{0.6, 0.2, 0.8}, {0.6, 0.6, 0.4}},
                                          {{0, 0.8, 1}, {0.8, 0.4, 0.2}}};

TEST_F(BlendModes, MatchTheStandardFormulas)
{
    for (int mode = 0; mode <= int(Advanced::Luminosity); ++mode)
    {
        DynamicShaderCore core;
        core.SetBlendMode(Advanced(mode));
        core.Redraw();
        for (const auto& [b, s] : Colors)
            Compare(EnumName(Advanced(mode)), Drawn(*core.GetMaterial(), b, s, 1),
                    Expected(Advanced(mode), b, s));
    }
}

TEST_F(BlendModes, SimpleOnesLookTheSameWithSharedAndOwnMaterials)
{
    for (int mode = 0; mode <= int(Mode::Overlay); ++mode)
        for (const float hue : {0.f, 1e-5f}) // too little to see, but it needs another shader
        {
            DynamicShaderCore core;
            core.SetBlendMode(Mode(mode));
            core.SetHue(hue);
            core.Redraw();
            for (const auto& [b, s] : Colors)
                Compare(EnumName(Mode(mode)) + (hue ? " with hue" : ""),
                        Drawn(*core.GetMaterial(), b, s, 0.6), Expected(Mode(mode), b, s, 0.6));
        }
}

} // namespace
} // namespace velk
