#include "engine/ui/Texture.h"

#include <algorithm>

#include "engine/draw/AtlasFiles.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SpriteImage.h"

namespace engine
{
namespace
{

std::vector<uint8_t> Premultiplied(std::span<const uint8_t> pixels)
{
    std::vector<uint8_t> result(pixels.begin(), pixels.end());
    for (size_t i = 0; i < result.size(); i += 4)
        if (const int alpha = result[i + 3]; alpha < 255)
            for (size_t c = i; c < i + 3; ++c)
                result[c] = uint8_t((result[c] * alpha + 127) / 255);
    return result;
}

} // namespace

Texture::Texture(const draw::SpriteImage& art) : _art(&art), _size(art.Trimmed.Size) {}

Texture::~Texture()
{
    Release();
}

Ref<Texture> Texture::Temporary(glm::ivec2 size)
{
    auto texture = Make<Texture>();
    texture->_size = glm::max(size, glm::ivec2(1));
    texture->_view = {draw::Graphics::Renderer().AcquireTarget(texture->_size)};
    texture->_owned = Owned::Target;
    texture->_rendererVersion = draw::AtlasFiles::RendererVersion();
    return texture;
}

Ref<Texture> Texture::FromPixels(glm::ivec2 size, std::span<const uint8_t> pixels)
{
    if (size.x <= 0 || size.y <= 0 || pixels.size() != size_t(size.x) * size_t(size.y) * 4)
        throw ArgumentError("The pixels don't fit the picture's size");

    auto texture = Make<Texture>();
    texture->_size = size;
    texture->_owned = Owned::Pixels;
    if (draw::Graphics::HasRealRenderer())
        texture->Send(pixels);
    else
        texture->_pendingPixels.assign(pixels.begin(), pixels.end());
    return texture;
}

void Texture::Send(std::span<const uint8_t> pixels) const
{
    draw::IRenderer& renderer = draw::Graphics::Renderer();
    _view = {renderer.CreateTexture({.Size = _size})};
    _rendererVersion = draw::AtlasFiles::RendererVersion();
    renderer.UpdateTexture(_view.Texture, {0, 0, glm::ivec2(0), _size}, Premultiplied(pixels));
}

// What an earlier renderer had is lost.
const draw::TextureView& Texture::View() const
{
    if (_art)
        return _art->View();
    if (!_pendingPixels.empty() && draw::Graphics::HasRealRenderer() &&
        _rendererVersion != draw::AtlasFiles::RendererVersion())
        Send(_pendingPixels);
    static const draw::TextureView lost;
    return _owned == Owned::Nothing || _rendererVersion == draw::AtlasFiles::RendererVersion() ? _view : lost;
}

void Texture::Release()
{
    const Owned owned = std::exchange(_owned, Owned::Nothing);
    _pendingPixels = {};
    if (owned == Owned::Nothing || !draw::Graphics::IsRunning() ||
        _rendererVersion != draw::AtlasFiles::RendererVersion())
        return;
    if (owned == Owned::Target)
        draw::Graphics::Renderer().ReleaseTarget(_view.Texture);
    else
        draw::Graphics::Renderer().DestroyTexture(_view.Texture);
    _view = {};
}

std::vector<uint8_t> Texture::ReadPixels() const
{
    std::vector<uint8_t> pixels;
    if (_art)
        pixels = _art->ReadPixels();
    else if (View().Texture != draw::TextureId::None)
        pixels = draw::Graphics::Renderer().ReadBack(View().Texture).Pixels;
    pixels.resize(size_t(_size.x) * size_t(_size.y) * 4);
    for (size_t i = 0; i < pixels.size(); i += 4)
        if (const int alpha = pixels[i + 3]; alpha > 0 && alpha < 255) // undoes the multiplication by alpha
            for (size_t c = i; c < i + 3; ++c)
                pixels[c] = uint8_t(std::min((pixels[c] * 255 + alpha / 2) / alpha, 255));
    return pixels;
}

} // namespace engine
