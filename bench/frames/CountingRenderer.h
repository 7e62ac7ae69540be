#pragma once

#include <map>
#include <string>

#include "engine/draw/RecordingRenderer.h"

// Stands in for a graphics card and counts what one would receive: the bytes sent, and the memory that
// textures take. It loads and releases textures as GlRenderer does, but frees targets immediately.
class CountingRenderer final : public engine::draw::RecordingRenderer
{
    using Base = engine::draw::RecordingRenderer;
    using TextureId = engine::draw::TextureId;
    using TextureSpec = engine::draw::TextureSpec;

public:
    void RestartCounting();
    // Such as "140 KB a frame, 135 MB of textures, 250 MB at most". The maximum counts from the start.
    std::string Summary() const;

    TextureId CreateTexture(const TextureSpec& spec, engine::draw::TextureLoader loader = {}) override;
    void UpdateTexture(TextureId texture, const engine::draw::TextureRegion& region,
                       std::span<const uint8_t> pixels) override;
    void ResetTexture(TextureId texture, const TextureSpec& spec) override;
    void DestroyTexture(TextureId texture) override;
    void ReleaseTarget(TextureId target) override;
    void UpdateVertices(engine::draw::MeshId, uint32_t, std::span<const engine::draw::Vertex> sent) override
    {
        _sentBytes += int64_t(sent.size_bytes());
    }
    void UpdateExtras(engine::draw::MeshId, uint32_t,
                      std::span<const engine::draw::VertexExtras> sent) override
    {
        _sentBytes += int64_t(sent.size_bytes());
    }
    void UpdateIndices(engine::draw::MeshId, uint32_t, std::span<const uint32_t> sent) override
    {
        _sentBytes += int64_t(sent.size_bytes());
    }
    void BeginPass(const engine::draw::PassSetup& setup) override;
    void Draw(const engine::draw::DrawCall& call) override;
    void Blit(TextureId source, TextureId target, const engine::draw::Material* material,
              int shaderPass) override;
    void BeginFrame() override;

private:
    struct TextureRecord
    {
        TextureSpec Spec;
        engine::draw::TextureLoader Load;
        int64_t Bytes = 0; // 0 while it isn't in memory
        int LastFrame = 0;
    };
    void Use(TextureId texture);
    void Use(const engine::draw::Material* material);
    void SetBytes(TextureRecord& texture, int64_t bytes);
    void Forget(TextureId texture);

    std::map<TextureId, TextureRecord> _textureRecords;
    int _frame = 0;
    int _countedFrames = 0;
    int64_t _sentBytes = 0;
    int64_t _textureBytes = 0, _peakTextureBytes = 0;
};
