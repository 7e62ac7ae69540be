#include "bench/frames/CountingRenderer.h"

#include <algorithm>

#include <fmt/format.h>

#include "engine/draw/Material.h"

using namespace engine::draw;

namespace
{

int64_t BytesOf(const TextureSpec& spec)
{
    int64_t pixels = 0;
    for (int level = 0; level < spec.Levels; ++level)
        pixels += int64_t(std::max(spec.Size.x >> level, 1)) * std::max(spec.Size.y >> level, 1);
    return 4 * pixels * spec.Pages;
}

} // namespace

void CountingRenderer::RestartCounting()
{
    _countedFrames = 0;
    _sentBytes = 0;
}

std::string CountingRenderer::Summary() const
{
    return fmt::format("{} KB a frame, {} MB of textures, {} MB at most",
                       _sentBytes / std::max(_countedFrames, 1) / 1000, _textureBytes / 1'000'000,
                       _peakTextureBytes / 1'000'000);
}

// ---- Memory ---------------------------------------------------------------------------------------------

void CountingRenderer::SetBytes(TextureRecord& texture, int64_t bytes)
{
    _textureBytes += bytes - texture.Bytes;
    _peakTextureBytes = std::max(_peakTextureBytes, _textureBytes);
    texture.Bytes = bytes;
}

void CountingRenderer::Use(TextureId texture)
{
    const auto found = _textureRecords.find(texture);
    if (found == _textureRecords.end())
        return; // the window, or white
    TextureRecord& record = found->second;
    record.LastFrame = _frame;
    if (record.Bytes > 0)
        return;
    SetBytes(record, BytesOf(record.Spec));
    if (record.Load)
        record.Load(texture);
}

void CountingRenderer::Use(const Material* material)
{
    if (material)
        for (const ShaderProperty& property : material->GetShader()->Properties)
            if (property.Kind == PropertyKind::Texture)
                Use(material->Texture(property.Id).Texture);
}

void CountingRenderer::Forget(TextureId texture)
{
    if (const auto found = _textureRecords.find(texture); found != _textureRecords.end())
    {
        SetBytes(found->second, 0);
        _textureRecords.erase(found);
    }
}

TextureId CountingRenderer::CreateTexture(const TextureSpec& spec, TextureLoader loader)
{
    const TextureId texture = Base::CreateTexture(spec);
    _textureRecords[texture] = {spec, std::move(loader)};
    return texture;
}

void CountingRenderer::UpdateTexture(TextureId texture, const TextureRegion& region,
                                     std::span<const uint8_t> pixels)
{
    Use(texture);
    _sentBytes += int64_t(pixels.size());
    Base::UpdateTexture(texture, region, pixels);
}

void CountingRenderer::ResetTexture(TextureId texture, const TextureSpec& spec)
{
    TextureRecord& record = _textureRecords.at(texture);
    SetBytes(record, 0);
    record.Spec = spec;
    Base::ResetTexture(texture, spec);
}

void CountingRenderer::DestroyTexture(TextureId texture)
{
    Forget(texture);
    Base::DestroyTexture(texture);
}

void CountingRenderer::ReleaseTarget(TextureId target)
{
    Forget(target);
    Base::ReleaseTarget(target);
}

// ---- Frames ---------------------------------------------------------------------------------------------

void CountingRenderer::BeginPass(const PassSetup& setup)
{
    Use(setup.Target);
    Base::BeginPass(setup);
}

void CountingRenderer::Draw(const DrawCall& call)
{
    Use(call.Texture);
    Use(call.Material);
    Base::Draw(call);
}

void CountingRenderer::Blit(TextureId source, TextureId target, const Material* material, int shaderPass)
{
    Use(source);
    Use(target);
    Use(material);
    Base::Blit(source, target, material, shaderPass);
}

void CountingRenderer::BeginFrame()
{
    ++_countedFrames;
    ++_frame;
    for (auto& [id, record] : _textureRecords)
        if (record.Load && _frame - record.LastFrame > FramesUntilEviction(record.Spec.Size))
            SetBytes(record, 0);
    Base::BeginFrame();
}
