#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/core/Object.h"
#include "engine/draw/Texture.h"

namespace engine::draw
{
struct SpriteImage;
}

namespace engine
{

// A picture that scenes and code can refer to: a render target from the pool, a picture made from pixels, or
// one of the game's art. Releases what it owns once nothing refers to it any more.
class Texture : public Asset
{
public:
    Texture() = default;
    explicit Texture(const draw::SpriteImage& art); // of the atlas
    ~Texture() override;

    // A render target. `Release` returns it to the pool at once instead of in the next sweep.
    static Ref<Texture> Temporary(glm::ivec2 size);
    // RGBA, one byte per channel, rows from the bottom up.
    static Ref<Texture> FromPixels(glm::ivec2 size, std::span<const uint8_t> pixels);
    void Release();

    glm::ivec2 Size() const { return _size; }
    int Width() const { return _size.x; }
    int Height() const { return _size.y; }
    const draw::TextureView& View() const;
    const draw::SpriteImage* Art() const { return _art; } // null: made at run time
    // In the format of `FromPixels`. In headless games only art can be read; other textures are transparent.
    std::vector<uint8_t> ReadPixels() const;

private:
    enum class Owned
    {
        Nothing,
        Target,
        Pixels
    };
    void Send(std::span<const uint8_t> pixels) const;

    const draw::SpriteImage* _art = nullptr;
    mutable draw::TextureView _view;
    glm::ivec2 _size{0};
    Owned _owned = Owned::Nothing;
    mutable int _rendererVersion = 0; // of the renderer that has it

    std::vector<uint8_t> _pendingPixels; // pixels set while headless, kept for a renderer that draws
};

} // namespace engine
