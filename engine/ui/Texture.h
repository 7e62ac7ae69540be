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

// How pixels are handed over. The renderer keeps eight bits a channel whatever came in.
enum class PixelFormat
{
    Rgb24,
    Rgba32,
    Rgba16 // four bits a channel, red in the highest; the low byte first
};

// A picture as scenes and code hold it: a render target from the pool, a picture made from pixels, or
// one of the game's art. Gives back what it owns when nobody holds it any more.
class Texture : public Asset
{
public:
    Texture() = default;
    explicit Texture(const draw::SpriteImage& art); // of the atlas
    ~Texture() override;

    // Something to draw into. `Release` returns it to the pool at once instead of in the next sweep.
    static Ref<Texture> Temporary(glm::ivec2 size);
    // Rows from the bottom up.
    static Ref<Texture> FromPixels(glm::ivec2 size, std::span<const uint8_t> pixels,
                                   PixelFormat format = PixelFormat::Rgba32);
    void Release();

    glm::ivec2 Size() const { return _size; }
    int Width() const { return _size.x; }
    int Height() const { return _size.y; }
    const draw::TextureView& View() const;
    const draw::SpriteImage* Art() const { return _art; } // null: made at run time
    // RGBA as in `FromPixels`, rows from the bottom up. Headless only art can be read; else it is
    // transparent.
    std::vector<uint8_t> ReadPixels() const;

private:
    enum class Owned
    {
        Nothing,
        Target,
        Pixels
    };
    void Send(std::span<const uint8_t> pixels, PixelFormat format) const;

    const draw::SpriteImage* _art = nullptr;
    mutable draw::TextureView _view;
    glm::ivec2 _size{0};
    Owned _owned = Owned::Nothing;
    mutable int _run = 0; // of the renderer that knows it

    // Made while nothing is drawn, it waits for a renderer that draws.
    struct Waiting
    {
        std::vector<uint8_t> Pixels;
        PixelFormat Format;
    };
    std::unique_ptr<Waiting> _waiting;
};

} // namespace engine
