#include "engine/draw/RecordingRenderer.h"

#include <algorithm>

#include "engine/base/Errors.h"
#include "engine/draw/Material.h"

namespace engine::draw
{
namespace
{

template <class T>
void Write(std::vector<T>& to, uint32_t first, std::span<const T> from)
{
    to.resize(std::max(to.size(), first + from.size()));
    std::ranges::copy(from, to.begin() + first);
}

} // namespace

std::span<const Vertex> RecordingRenderer::VerticesOf(MeshId mesh) const
{
    return _meshes.at(mesh).Vertices;
}

std::span<const uint32_t> RecordingRenderer::IndicesOf(MeshId mesh) const
{
    return _meshes.at(mesh).Indices;
}

TextureId RecordingRenderer::CreateTexture(const TextureSpec& spec, TextureLoader loader)
{
    const auto id = TextureId(_nextId++);
    _textures[id] = spec;
    if (loader)
        _waitingLoaders[id] = std::move(loader);
    return id;
}

void RecordingRenderer::ResetTexture(TextureId texture, const TextureSpec& spec)
{
    _textures.at(texture) = spec;
}

void RecordingRenderer::UpdateTexture(TextureId texture, const TextureRegion& region,
                                      std::span<const uint8_t> pixels)
{
    if (!_textures.contains(texture) || pixels.size() != size_t(region.Size.x * region.Size.y * 4))
        throw ArgumentError("The pixels don't fit the texture's region");
    _stats.UploadedBytes += int(pixels.size());
}

void RecordingRenderer::DestroyTexture(TextureId texture)
{
    _textures.erase(texture);
    _waitingLoaders.erase(texture);
}

glm::ivec2 RecordingRenderer::SizeOf(TextureId texture) const
{
    const auto found = _textures.find(texture);
    return found == _textures.end() ? _windowSize : found->second.Size;
}

TextureId RecordingRenderer::AcquireTarget(glm::ivec2 size)
{
    ++_targetsInUse;
    return CreateTexture({.Size = size});
}

void RecordingRenderer::ReleaseTarget(TextureId target)
{
    if (_textures.erase(target))
        --_targetsInUse;
}

MeshId RecordingRenderer::CreateMesh()
{
    const auto id = MeshId(_nextId++);
    _meshes[id];
    return id;
}

void RecordingRenderer::UpdateVertices(MeshId mesh, uint32_t first, std::span<const Vertex> vertices)
{
    Write(_meshes.at(mesh).Vertices, first, vertices);
    _stats.UploadedBytes += int(vertices.size_bytes());
}

void RecordingRenderer::UpdateExtras(MeshId, uint32_t, std::span<const VertexExtras> extras)
{
    _stats.UploadedBytes += int(extras.size_bytes());
}

void RecordingRenderer::UpdateIndices(MeshId mesh, uint32_t first, std::span<const uint32_t> indices)
{
    Write(_meshes.at(mesh).Indices, first, indices);
    _stats.UploadedBytes += int(indices.size_bytes());
}

void RecordingRenderer::DestroyMesh(MeshId mesh)
{
    _meshes.erase(mesh);
}

void RecordingRenderer::BeginPass(const PassSetup& setup)
{
    _passes.push_back({setup, SizeOf(setup.Target), {}});
    ++_stats.Passes;
}

void RecordingRenderer::Draw(const DrawCall& call)
{
    if (_passes.empty())
        throw Error("Drawing outside a pass");
    if (auto loader = _waitingLoaders.extract(call.Texture))
        loader.mapped()(call.Texture);
    PassRecord::DrawRecord record{call, {}, {}};
    if (call.Material)
    {
        record.Shader = call.Material->ShaderName();
        record.Keywords = call.Material->Keywords();
    }
    _passes.back().Draws.push_back(std::move(record));
    ++_stats.DrawCalls;
    _stats.Triangles += int(call.IndexCount / 3);
}

void RecordingRenderer::EndPass() {}

void RecordingRenderer::Blit(TextureId source, TextureId target, const Material* material, int shaderPass)
{
    _blits.push_back(
        {source, target, SizeOf(target), material ? material->ShaderName() : std::string(), shaderPass});
}

Picture RecordingRenderer::ReadBack(TextureId target)
{
    const glm::ivec2 size = SizeOf(target);
    return {size, std::vector<uint8_t>(size_t(size.x) * size_t(size.y) * 4)};
}

void RecordingRenderer::BeginFrame()
{
    _passes.clear();
    _blits.clear();
    _stats = {};
}

} // namespace engine::draw
