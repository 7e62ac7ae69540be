#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/TextLayout.h"
#include "engine/draw/gl/GlProgram.h"
#include "engine/platform/Window.h"
#include "engine/ui/Texture.h"

namespace engine::draw
{
namespace
{

constexpr glm::ivec2 Size{64, 64};

// Checks real pixels, drawn offscreen. Skipped where nothing can be drawn.
class GlRendererTest : public ::testing::Test
{
protected:
    void SetUp() override
    {
        Window = platform::Window::Open({.Mode = platform::Display::Offscreen, .Size = Size});
        auto renderer = Window ? CreateGlRenderer(Size) : nullptr;
        if (!renderer)
        {
            log::TakeLines();
            GTEST_SKIP() << "no OpenGL ES here";
        }
        Graphics::Start(std::move(renderer), {.FontFolder = "content/fonts"});
        Mesh = Gl().CreateMesh();
        constexpr uint32_t indices[] = {0, 1, 2, 0, 2, 3};
        Gl().UpdateIndices(Mesh, 0, indices);
    }
    void TearDown() override { Graphics::Stop(); }

    static IRenderer& Gl() { return Graphics::Renderer(); }

    static std::vector<Vertex> Quad(Rect rect, Color32 color, Fill kind = Fill::Plain)
    {
        const glm::vec2 min = rect.Min, max = rect.Max();
        std::vector<Vertex> quad{{{min, 0.f}, {0.f, 0.f}, color},
                                 {{max.x, min.y, 0.f}, {1.f, 0.f}, color},
                                 {{max, 0.f}, {1.f, 1.f}, color},
                                 {{min.x, max.y, 0.f}, {0.f, 1.f}, color}};
        for (Vertex& vertex : quad)
            vertex.Kind = kind;
        return quad;
    }

    // Positions run from -1 to 1 over the whole target.
    void DrawInto(TextureId target, const std::vector<Vertex>& quad, DrawCall call = {},
                  std::optional<glm::vec4> clear = glm::vec4(0.f, 0.f, 0.f, 1.f))
    {
        Gl().UpdateVertices(Mesh, 0, quad);
        Gl().BeginPass({.Target = target, .Clear = clear});
        call.Mesh = Mesh;
        call.IndexCount = 6;
        Gl().Draw(call);
        Gl().EndPass();
    }

    static Color32 At(const Picture& picture, int x, int y)
    {
        const uint8_t* pixel = &picture.Pixels[size_t((y * picture.Size.x + x) * 4)];
        return {pixel[0], pixel[1], pixel[2], pixel[3]};
    }

    // Red, green below; blue, white above.
    static TextureId FourColors(int pages)
    {
        const TextureId texture = Gl().CreateTexture({.Size = {2, 2}, .Pages = pages, .Smooth = false});
        constexpr uint8_t pixels[] = {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255};
        Gl().UpdateTexture(texture, {.Page = pages - 1, .Size = {2, 2}}, pixels);
        return texture;
    }

    std::unique_ptr<platform::Window> Window;
    MeshId Mesh = MeshId::None;
};

const Rect Everything{-1.f, -1.f, 2.f, 2.f};

TEST_F(GlRendererTest, DrawsPicturesUprightFromThePageOfEachVertex)
{
    const TextureId texture = FourColors(3);
    std::vector<Vertex> quad = Quad(Everything, {}, Fill::Picture);
    for (Vertex& vertex : quad)
        vertex.Page = 2;
    DrawInto(TextureId::None, quad, {.Texture = texture});

    const Picture picture = Gl().ReadBack(TextureId::None);
    EXPECT_EQ(At(picture, 5, 5), (Color32{255, 0, 0, 255}));
    EXPECT_EQ(At(picture, 60, 5), (Color32{0, 255, 0, 255}));
    EXPECT_EQ(At(picture, 5, 60), (Color32{0, 0, 255, 255}));
}

TEST_F(GlRendererTest, TransparentColoursMixWithWhatLiesBelow)
{
    DrawInto(TextureId::None, Quad({-1.f, -1.f, 1.f, 2.f}, {255, 0, 0, 128}), {},
             glm::vec4(0.f, 0.f, 1.f, 1.f));
    const Picture picture = Gl().ReadBack(TextureId::None);
    EXPECT_NEAR(At(picture, 10, 30).R, 128, 1);
    EXPECT_NEAR(At(picture, 10, 30).B, 127, 1);
    EXPECT_EQ(At(picture, 50, 30), (Color32{0, 0, 255, 255}));
}

TEST_F(GlRendererTest, TextIsSolidInsideClearOutsideAndOutlinedBetween)
{
    TextStyle style;
    style.Size = 100.f;
    TextLayout layout;
    layout.Set("I", style, {64.f, 64.f});
    std::vector<Vertex> vertices;
    TextLook look = TextLook::Inked();
    look.Outline = {255, 0, 0, 255};
    look.Underlay.A = 0;
    layout.Write(vertices, look);
    Graphics::Upload();

    glm::mat4 toTarget(1.f);
    toTarget[0][0] = toTarget[1][1] = 2.f / 64.f;
    toTarget[3] = {-1.f, -1.f, 0.f, 1.f};
    DrawInto(TextureId::None, {vertices.begin(), vertices.begin() + 4},
             {.Texture = Graphics::Pages(), .Transform = &toTarget});
    DrawInto(TextureId::None, {vertices.begin() + 4, vertices.end()},
             {.Texture = Graphics::Pages(), .Transform = &toTarget}, std::nullopt);

    const Picture picture = Gl().ReadBack(TextureId::None);
    EXPECT_EQ(At(picture, 32, 32), Color32{});
    EXPECT_EQ(At(picture, 4, 32), (Color32{0, 0, 0, 255}));
    const auto isRed = [&](int x) { return At(picture, x, 32) == Color32{255, 0, 0, 255}; };
    int red = 0;
    for (int x = 0; x < 64; ++x)
        red += isRed(x);
    EXPECT_NEAR(red, 2 * 8.5f, 3.f); // 8.5 % of the size on each side
}

TEST_F(GlRendererTest, MaterialsUseTheirBlendFactorsAndKeywords)
{
    Shaders::Add(
        "//! shader Tests/Keyed\n//! int MySrcMode 5\n//! int MyDstMode 10\n//! color _Color 0 1 0 1\n"
        "//! keywords RED\nvec4 Shade()\n{\n#ifdef RED\n    return vec4(1.0, 0.0, 0.0, 1.0);\n#endif\n"
        "    return _Color;\n}\n",
        "Keyed");
    Material material("Tests/Keyed");
    const auto drawn = [&] {
        DrawInto(TextureId::None, Quad(Everything, {}), {.Material = &material},
                 glm::vec4(0.f, 0.f, 1.f, 1.f));
        return At(Gl().ReadBack(TextureId::None), 30, 30);
    };
    EXPECT_EQ(drawn(), (Color32{0, 255, 0, 255}));
    material.SetKeyword("RED", true);
    EXPECT_EQ(drawn(), (Color32{255, 0, 0, 255}));
    material.SetInt(PropertyIdOf("MyDstMode"), int(BlendFactor::One));
    EXPECT_EQ(drawn(), (Color32{255, 0, 255, 255}));
}

TEST_F(GlRendererTest, AShaderSeesWhatIsAlreadyDrawn)
{
    Shaders::Add(
        "//! shader Tests/Invert\n//! screen\nvec4 Shade() { return vec4(1.0 - SampleScreen().rgb, 1.0); }\n",
        "Invert");
    const Material material("Tests/Invert");
    DrawInto(TextureId::None, Quad({-1.f, -1.f, 1.f, 2.f}, {}), {.Material = &material},
             glm::vec4(1.f, 0.f, 0.f, 1.f));
    const Picture picture = Gl().ReadBack(TextureId::None);
    EXPECT_EQ(At(picture, 10, 30), (Color32{0, 255, 255, 255}));
    EXPECT_EQ(At(picture, 50, 30), (Color32{255, 0, 0, 255}));
}

TEST_F(GlRendererTest, TargetsCanBeDrawnToCopiedAndReused)
{
    const TextureId first = Gl().AcquireTarget({16, 16}), second = Gl().AcquireTarget({8, 8});
    DrawInto(first, Quad({-1.f, -1.f, 1.f, 2.f}, {0, 255, 0, 255}));
    Gl().Blit(first, second);
    EXPECT_EQ(At(Gl().ReadBack(second), 1, 4), (Color32{0, 255, 0, 255}));
    EXPECT_EQ(At(Gl().ReadBack(second), 6, 4), (Color32{0, 0, 0, 255}));
    Gl().Blit(second, TextureId::None);
    EXPECT_EQ(At(Gl().ReadBack(TextureId::None), 5, 30), (Color32{0, 255, 0, 255}));
    Gl().ReleaseTarget(first);
    Gl().ReleaseTarget(second);
    EXPECT_EQ(Gl().SizeOf(Gl().AcquireTarget({16, 16})), glm::ivec2(16));
}

TEST_F(GlRendererTest, EveryShaderOfTheGameCompilesWithAllItsKeywords)
{
    log::TakeLines();
    for (const std::string& name : Shaders::Names())
    {
        if (name.starts_with("Tests/"))
            continue;
        const auto shader = Shaders::Find(name);
        std::vector<std::vector<std::string>> variants{{}};
        for (const std::string& keyword : shader->Keywords)
            variants.push_back({keyword});
        for (const auto& keywords : variants)
            for (int pass = 0; pass < int(shader->Passes.size()); ++pass)
                EXPECT_TRUE(GlMaterialProgram(*shader, pass, keywords).IsValid()) << name;
    }
    EXPECT_TRUE(log::TakeLines().empty());
}

TEST_F(GlRendererTest, BlurSpreadsEdgesWithoutChangingBrightness)
{
    Material blur("WindowBlur");
    const TextureId first = Gl().AcquireTarget({32, 32}), second = Gl().AcquireTarget({32, 32});
    DrawInto(first, Quad({-1.f, -1.f, 1.f, 2.f}, {}));
    Gl().Blit(first, second, &blur, 5);
    Gl().Blit(second, first, &blur, 6);
    const Picture picture = Gl().ReadBack(first);
    EXPECT_EQ(At(picture, 2, 16).R, 255);
    EXPECT_EQ(At(picture, 29, 16).R, 0);
    EXPECT_NEAR(At(picture, 15, 16).R + At(picture, 16, 16).R, 255, 3);
    EXPECT_GT(At(picture, 18, 16).R, 10);
}

TEST_F(GlRendererTest, UnusedTexturesAreUnloadedAndReloadedOnUse)
{
    int loads = 0;
    const TextureId texture = Gl().CreateTexture({}, [&](TextureId id) {
        ++loads;
        constexpr uint8_t red[] = {255, 0, 0, 255};
        Gl().UpdateTexture(id, {.Size = {1, 1}}, red);
    });
    const auto shown = [&] {
        DrawInto(TextureId::None, Quad(Everything, {}, Fill::Picture), {.Texture = texture});
        return At(Gl().ReadBack(TextureId::None), 30, 30);
    };
    EXPECT_EQ(loads, 0);
    EXPECT_EQ(shown(), (Color32{255, 0, 0, 255}));
    EXPECT_EQ(shown(), (Color32{255, 0, 0, 255}));
    EXPECT_EQ(loads, 1);
    for (int frame = 0; frame < 60 * 60; ++frame)
        Gl().BeginFrame();
    EXPECT_EQ(shown(), (Color32{255, 0, 0, 255}));
    EXPECT_EQ(loads, 2);
}

TEST_F(GlRendererTest, LargeTexturesAreUnloadedSooner)
{
    const auto loadsOf = [&](glm::ivec2 size) {
        int loads = 0;
        const TextureId texture = Gl().CreateTexture({.Size = size}, [&](TextureId) { ++loads; });
        for (int time = 0; time < 2; ++time)
        {
            DrawInto(TextureId::None, Quad(Everything, {}, Fill::Picture), {.Texture = texture});
            for (int frame = 0; frame < 60 * 20; ++frame)
                Gl().BeginFrame();
        }
        Gl().DestroyTexture(texture);
        return loads;
    };
    EXPECT_EQ(loadsOf({1024, 1024}), 1);
    EXPECT_EQ(loadsOf({1080, 2400}), 2);
}

TEST_F(GlRendererTest, TexturesFromPixelsReadBackUnchanged)
{
    const std::vector<uint8_t> pixels = {200, 100, 0, 51, 255, 17, 51, 255, 0, 0, 0, 0};
    EXPECT_EQ(Texture::FromPixels({3, 1}, pixels)->ReadPixels(), pixels);
    EXPECT_THROW(Texture::FromPixels({2, 2}, pixels), ArgumentError);
}

} // namespace
} // namespace engine::draw
