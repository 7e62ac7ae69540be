#pragma once

#include <map>
#include <string>

#include "engine/draw/Renderer.h"

namespace engine::draw
{

// Draws nothing, but records everything it is asked to draw: for headless runs and tests.
class RecordingRenderer : public IRenderer
{
public:
    explicit RecordingRenderer(glm::ivec2 windowSize = {1080, 1920}) : _windowSize(windowSize) {}

    struct PassRecord
    {
        PassSetup Setup;
        glm::ivec2 Size; // of its target
        struct DrawRecord
        {
            DrawCall Call;
            std::string Shader; // empty: the standard one
            std::vector<std::string> Keywords;
        };
        std::vector<DrawRecord> Draws;
    };
    struct BlitRecord
    {
        TextureId Source, Target;
        glm::ivec2 Size; // of the target
        std::string Shader;
        int ShaderPass;
    };

    // Since `BeginFrame`.
    const std::vector<PassRecord>& Passes() const { return _passes; }
    const std::vector<BlitRecord>& Blits() const { return _blits; }
    int TargetsInUse() const { return _targetsInUse; }
    std::span<const Vertex> VerticesOf(MeshId mesh) const;
    std::span<const uint32_t> IndicesOf(MeshId mesh) const;

    TextureId CreateTexture(const TextureSpec& spec, TextureLoader loader = {}) override;
    void UpdateTexture(TextureId texture, const TextureRegion& region,
                       std::span<const uint8_t> pixels) override;
    void ResetTexture(TextureId texture, const TextureSpec& spec) override;
    void DestroyTexture(TextureId texture) override;
    glm::ivec2 SizeOf(TextureId texture) const override;
    TextureId AcquireTarget(glm::ivec2 size) override;
    void ReleaseTarget(TextureId target) override;
    MeshId CreateMesh() override;
    void UpdateVertices(MeshId mesh, uint32_t first, std::span<const Vertex> vertices) override;
    void UpdateExtras(MeshId mesh, uint32_t first, std::span<const VertexExtras> extras) override;
    void UpdateIndices(MeshId mesh, uint32_t first, std::span<const uint32_t> indices) override;
    void DestroyMesh(MeshId mesh) override;
    void BeginPass(const PassSetup& setup) override;
    void Draw(const DrawCall& call) override;
    void EndPass() override;
    void Blit(TextureId source, TextureId target, const Material* material, int shaderPass) override;
    Picture ReadBack(TextureId target) override; // transparent
    glm::ivec2 WindowSize() const override { return _windowSize; }
    void SetWindowSize(glm::ivec2 size) override { _windowSize = size; }
    void BeginFrame() override;
    const FrameStats& Stats() const override { return _stats; }

private:
    struct MeshData
    {
        std::vector<Vertex> Vertices;
        std::vector<uint32_t> Indices;
    };
    glm::ivec2 _windowSize;
    std::map<TextureId, TextureSpec> _textures;
    std::map<TextureId, TextureLoader> _waitingLoaders; // of textures not drawn yet
    std::map<MeshId, MeshData> _meshes;
    uint32_t _nextId = 1;
    int _targetsInUse = 0;
    std::vector<PassRecord> _passes;
    std::vector<BlitRecord> _blits;
    FrameStats _stats;
};

} // namespace engine::draw
