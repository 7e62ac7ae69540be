#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec4.hpp>

#include "engine/base/Rect.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Vertex.h"

namespace engine::draw
{

class Material;

enum class MeshId : uint32_t
{
    None = 0
};

// All draws of a pass go into one target, through one camera.
struct PassSetup
{
    TextureId Target = TextureId::None; // None: the window
    std::optional<Rect> Viewport;       // in the target's pixels; empty: all of it
    std::optional<glm::vec4> Clear;     // colour; empty: keeps the picture
    glm::mat4 ViewProjection{1.f};
};

// A run of a mesh's triangles. Draws with the same texture, material, transform and scissor should be joined
// into one by the caller; colours, pictures and labels never need a change of any of them.
struct DrawCall
{
    MeshId Mesh = MeshId::None;
    uint32_t FirstIndex = 0;
    uint32_t IndexCount = 0;
    TextureId Texture = TextureId::None;      // "_MainTex", with all its pages; None: white
    const draw::Material* Material = nullptr; // null: the standard shader, the fast one
    int ShaderPass = 0;
    const glm::mat4* Transform = nullptr; // null: positions are in the camera's world
    std::optional<Rect> Scissor; // in the target's pixels. Prefer `ClipToRect`, which keeps the batch
};

struct FrameStats
{
    int Passes = 0;
    int DrawCalls = 0;
    int Triangles = 0;
    int UploadedBytes = 0;
};

// The pixels of a target, four bytes each (RGBA), rows from the bottom up.
struct Picture
{
    glm::ivec2 Size{0};
    std::vector<uint8_t> Pixels;
};

// A texture that can be loaded again gives back its memory after this many frames out of sight. Players soon
// open a window again; backgrounds rarely return, and take the most memory.
constexpr int FramesUntilEviction(glm::ivec2 size)
{
    return 60 * (size.x * size.y > 1024 * 1024 ? 10 : 30);
}

// Draws with OpenGL, or only records what it is asked to draw (RecordingRenderer). Main thread only.
class IRenderer
{
public:
    virtual ~IRenderer() = default;

    // Without a loader the caller sends the pixels, and they are kept for good.
    virtual TextureId CreateTexture(const TextureSpec& spec, TextureLoader loader = {}) = 0;
    // RGBA with premultiplied alpha.
    virtual void UpdateTexture(TextureId texture, const TextureRegion& region,
                               std::span<const uint8_t> pixels) = 0;
    // Keeps the id but changes size, pages and levels; the contents are lost.
    virtual void ResetTexture(TextureId texture, const TextureSpec& spec) = 0;
    virtual void DestroyTexture(TextureId texture) = 0;
    virtual glm::ivec2 SizeOf(TextureId texture) const = 0;

    // Takes a render target from a pool, with undefined contents. Release returns it.
    virtual TextureId AcquireTarget(glm::ivec2 size) = 0;
    virtual void ReleaseTarget(TextureId target) = 0;

    // Buffers stay on the GPU from frame to frame and grow as needed: write only what changed.
    virtual MeshId CreateMesh() = 0;
    virtual void UpdateVertices(MeshId mesh, uint32_t first, std::span<const Vertex> vertices) = 0;
    virtual void UpdateExtras(MeshId mesh, uint32_t first, std::span<const VertexExtras> extras) = 0;
    virtual void UpdateIndices(MeshId mesh, uint32_t first, std::span<const uint32_t> indices) = 0;
    virtual void DestroyMesh(MeshId mesh) = 0;

    virtual void BeginPass(const PassSetup& setup) = 0; // passes don't nest
    virtual void Draw(const DrawCall& call) = 0;
    virtual void EndPass() = 0;

    // Fills the target with the source, through a material or as it is, scaled to fit. Not inside a pass.
    // `TextureId::None` as source or target means the window.
    virtual void Blit(TextureId source, TextureId target, const Material* material = nullptr,
                      int shaderPass = 0) = 0;

    virtual Picture ReadBack(TextureId target) = 0; // None: the window, before it is presented

    virtual glm::ivec2 WindowSize() const = 0; // pixels
    virtual void SetWindowSize(glm::ivec2 size) = 0;

    virtual void BeginFrame() = 0; // clears the statistics
    virtual const FrameStats& Stats() const = 0;
};

// Needs a current context (Window::Open makes one). Returns null and logs one clear line if it can't draw.
std::unique_ptr<IRenderer> CreateGlRenderer(glm::ivec2 windowSize);

} // namespace engine::draw
