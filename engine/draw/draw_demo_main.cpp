// Draws 500 pictures and 60 labels without a window and tells how fast. `draw_demo [picture.ppm]`
#include <chrono>
#include <cstdio>
#include <ctime>

#include <fmt/format.h>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SpriteImage.h"
#include "engine/draw/TextLayout.h"
#include "engine/platform/Window.h"

using namespace engine;
using namespace engine::draw;

namespace
{

constexpr glm::ivec2 WindowSize{540, 960};
constexpr glm::vec2 ScreenSize{1080.f, 1920.f};
constexpr float PictureScale = 0.4f; // 128 wide
constexpr int Frames = 300;

void AddPicture(std::vector<Vertex>& vertices, const SpriteImage& image, glm::vec2 corner)
{
    const TextureView& view = image.View();
    const glm::vec2 min = corner + image.Trimmed.Min * PictureScale,
                    max = corner + image.Trimmed.Max() * PictureScale;
    const glm::vec2 from = view.Area.Min, to = view.Area.Max();
    vertices.push_back({{min, 0.f}, from, {}, view.Page});
    vertices.push_back({{max.x, min.y, 0.f}, {to.x, from.y}, {}, view.Page});
    vertices.push_back({{max, 0.f}, to, {}, view.Page});
    vertices.push_back({{min.x, max.y, 0.f}, {from.x, to.y}, {}, view.Page});
}

void AddLabel(std::vector<Vertex>& vertices, std::string_view text, float size, glm::vec2 middle,
              const TextLook& look)
{
    static TextLayout layout;
    TextStyle style;
    style.Size = size;
    const glm::vec2 box(1000.f, size * 1.5f);
    layout.Set(text, style, box);
    layout.Write(vertices, look, {}, middle - box / 2.f);
}

std::vector<Vertex> Scene()
{
    std::vector<Vertex> vertices;
    for (int i = 0; i < 500; ++i)
    {
        const auto& image = SpriteImages::Require(fmt::format("car_{:02}", i % 20 + 1));
        AddPicture(vertices, image, {float(i % 20) * 50.f, float(i / 20) * 54.f + 20.f});
    }
    const TextLook inked = TextLook::Inked(), money = TextLook::Inked({255, 225, 105, 255});
    TextLook plain;
    plain.Face = {107, 85, 144, 255};
    for (int i = 0; i < 50; ++i)
        AddLabel(vertices, fmt::format("Lv. {}", i), 34.f,
                 {float(i % 10) * 105.f + 65.f, float(i / 10) * 60.f + 60.f}, inked);
    AddLabel(vertices, "Welcome back!", 72.f, {540.f, 1780.f}, inked);
    AddLabel(vertices, "57.6K", 112.f, {300.f, 1650.f}, money);
    AddLabel(vertices, "Claim x10  48.2K", 52.f, {760.f, 1660.f}, inked);
    AddLabel(vertices, "Your racers earned", 36.f, {540.f, 1860.f}, plain);
    AddLabel(vertices, "smallest 26: 2:14:08  1d 4h", 26.f, {300.f, 1730.f}, inked);
    AddLabel(vertices, "Gewinne ß žluťoučký Привет", 40.f, {540.f, 1590.f}, inked);
    AddLabel(vertices, "שלום 123 عالم السباق", 44.f, {540.f, 1530.f}, inked);
    AddLabel(vertices, "AVATAR To We fi", 48.f, {300.f, 1470.f}, inked);
    AddLabel(vertices, "<color=#FF5D5B>red</color> <i>slant</i> <b>bold</b>", 48.f, {780.f, 1470.f}, inked);
    AddLabel(vertices, "+1.24K", 40.f, {940.f, 1410.f}, money);
    return vertices;
}

double ProcessorSeconds()
{
    timespec time{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

void SavePicture(const Picture& picture, const char* file)
{
    FILE* out = std::fopen(file, "wb");
    if (!out)
        return;
    std::fprintf(out, "P6 %d %d 255\n", picture.Size.x, picture.Size.y);
    for (int y = picture.Size.y; y-- > 0;)
        for (int x = 0; x < picture.Size.x; ++x)
            std::fwrite(&picture.Pixels[size_t((y * picture.Size.x + x) * 4)], 1, 3, out);
    std::fclose(out);
}

} // namespace

int main(int argc, char** argv)
{
    const bool isLarge = argc > 2; // any second argument: 1080 x 1920
    const glm::ivec2 size = isLarge ? WindowSize * 2 : WindowSize;
    const auto window = platform::Window::Open({.Mode = platform::Display::Offscreen, .Size = size});
    auto renderer = window ? CreateGlRenderer(size) : nullptr;
    if (!renderer)
        return 1;
    Graphics::Start(std::move(renderer), {.ArtFolder = "out/assets/pictures",
                                          .FontFolder = "out/assets/fonts",
                                          .PixelScale = isLarge ? 1.f : 0.5f});
    IRenderer& gl = Graphics::Renderer();

    using Clock = std::chrono::steady_clock;
    const auto start = Clock::now();
    std::vector<Vertex> vertices = Scene();
    const auto laidOut = Clock::now();
    Graphics::Upload();
    const std::chrono::duration<double, std::milli> layout = laidOut - start, upload = Clock::now() - laidOut;
    std::printf("layout %.1f ms, upload %.1f ms, %zu quads\n", layout.count(), upload.count(),
                vertices.size() / 4);

    std::vector<uint32_t> indices;
    for (uint32_t corner = 0; corner < vertices.size(); corner += 4)
        for (const uint32_t i : {0u, 1u, 2u, 0u, 2u, 3u})
            indices.push_back(corner + i);
    const MeshId mesh = gl.CreateMesh();
    gl.UpdateIndices(mesh, 0, indices);

    const auto begin = Clock::now();
    const double processor = ProcessorSeconds();
    for (int frame = 0; frame < Frames; ++frame)
    {
        gl.BeginFrame();
        gl.UpdateVertices(mesh, 0, vertices);
        PassSetup pass;
        pass.Clear = glm::vec4(0.61f, 0.88f, 0.47f, 1.f);
        pass.ViewProjection = glm::ortho(0.f, ScreenSize.x, 0.f, ScreenSize.y);
        gl.BeginPass(pass);
        gl.Draw({.Mesh = mesh, .IndexCount = uint32_t(indices.size()), .Texture = Graphics::Pages()});
        gl.EndPass();
        window->Present();
    }
    const std::chrono::duration<double> time = Clock::now() - begin;
    std::printf("%.0f frames a second, %.2f ms of processor time a frame, %d draw calls\n",
                Frames / time.count(), (ProcessorSeconds() - processor) * 1000. / Frames,
                gl.Stats().DrawCalls);
    if (argc > 1)
        SavePicture(gl.ReadBack(TextureId::None), argv[1]);
    Graphics::Stop();
    return 0;
}
