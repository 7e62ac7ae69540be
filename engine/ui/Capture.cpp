#include "engine/ui/Capture.h"

#include <cstdio>
#include <memory>

#include <zlib.h>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/DrawList.h"
#include "engine/ui/Screen.h"

namespace engine
{
namespace
{

void AppendNumber(std::vector<uint8_t>& bytes, uint32_t number)
{
    for (int shift = 24; shift >= 0; shift -= 8)
        bytes.push_back(uint8_t(number >> shift));
}

void AppendChunk(std::vector<uint8_t>& png, const char* name, const std::vector<uint8_t>& content)
{
    AppendNumber(png, uint32_t(content.size()));
    const size_t start = png.size();
    png.insert(png.end(), name, name + 4);
    png.insert(png.end(), content.begin(), content.end());
    AppendNumber(png, uint32_t(crc32(0, png.data() + start, uInt(png.size() - start))));
}

// 8-bit RGB without alpha, since nothing behind the window ever shows through.
std::vector<uint8_t> ToPng(const draw::Picture& picture)
{
    const auto width = size_t(picture.Size.x), height = size_t(picture.Size.y);
    std::vector<uint8_t> rows;
    rows.reserve((width * 3 + 1) * height);
    for (size_t y = height; y-- > 0;) // PNG rows start at the top
    {
        rows.push_back(0);
        for (size_t x = 0; x < width; ++x)
        {
            const uint8_t* pixel = &picture.Pixels[(y * width + x) * 4];
            rows.insert(rows.end(), pixel, pixel + 3);
        }
    }
    uLongf packedSize = compressBound(uLong(rows.size()));
    std::vector<uint8_t> packed(packedSize);
    compress2(packed.data(), &packedSize, rows.data(), uLong(rows.size()), Z_BEST_SPEED);
    packed.resize(packedSize);

    std::vector<uint8_t> header;
    AppendNumber(header, uint32_t(width));
    AppendNumber(header, uint32_t(height));
    header.insert(header.end(), {8, 2, 0, 0, 0});

    std::vector<uint8_t> png{0x89, 'P', 'N', 'G', '\r', '\n', 0x1a, '\n'};
    AppendChunk(png, "IHDR", header);
    AppendChunk(png, "IDAT", packed);
    AppendChunk(png, "IEND", {});
    return png;
}

} // namespace

void Capture::RenderCameras(Texture& target, uint32_t layerMask)
{
    bool isFirst = true;
    for (Camera* camera : std::vector(Camera::All()))
    {
        if (!(layerMask >> camera->Owner().Layer() & 1u))
            continue;
        const uint32_t mask = camera->CullingMask();
        const Ref<Texture> previous = camera->TargetTexture();
        camera->SetCullingMask(mask & layerMask);
        camera->SetTargetTexture(&target);
        Compositor::RenderNow(*camera, isFirst);
        camera->SetTargetTexture(previous);
        camera->SetCullingMask(mask);
        isFirst = false;
    }
}

namespace
{

RunStatic<Signal<>> PicturesLost;

// A headless game starts drawing when the first screenshot is asked for.
bool StartDrawing(glm::ivec2 size)
{
    if (draw::Graphics::HasRealRenderer())
        return true;
    // Never destroyed: it holds the drawing context, which the renderer needs until the very end.
    static auto& window = *new std::unique_ptr<platform::Window>;
    platform::WindowOptions options;
    options.Mode = platform::Display::Offscreen;
    options.Size = size;
    if (!window)
        window = platform::Window::Open(options);
    auto renderer = window ? draw::CreateGlRenderer(size) : nullptr;
    if (!renderer)
        return false;
    draw::Graphics::Options graphics;
    graphics.PixelScale = float(size.x) / Screen::Width();
    draw::Graphics::Start(std::move(renderer), graphics);
    DrawList::RendererChanged();
    PicturesLost->Dispatch();
    return true;
}

} // namespace

Signal<>& Capture::OnPicturesLost()
{
    return *PicturesLost;
}

bool Capture::SaveScreenshot(const std::string& file, glm::ivec2 headlessSize)
{
    if (!StartDrawing(headlessSize))
    {
        log::Error("[Capture] SaveScreenshot() - nothing can be drawn here; \"{}\" isn't written", file);
        return false;
    }
    Compositor::DrawFrame();
    const std::vector<uint8_t> png = ToPng(draw::Graphics::Renderer().ReadBack(draw::TextureId::None));
    const std::unique_ptr<FILE, int (*)(FILE*)> out(std::fopen(file.c_str(), "wb"), &std::fclose);
    if (out && std::fwrite(png.data(), 1, png.size(), out.get()) == png.size())
        return true;
    log::Error("[Capture] SaveScreenshot() - can't write \"{}\"", file);
    return false;
}

} // namespace engine
