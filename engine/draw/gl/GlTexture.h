#pragma once

#include <cstdint>
#include <span>

#include "engine/draw/Texture.h"

namespace engine::draw
{

// A texture with its pages. It has a framebuffer once it has been drawn into or read back.
class GlTexture
{
public:
    explicit GlTexture(const TextureSpec& spec);
    ~GlTexture();
    GlTexture(const GlTexture&) = delete;
    GlTexture& operator=(const GlTexture&) = delete;

    const TextureSpec& Spec() const { return _spec; }
    uint32_t Id() const { return _id; }
    uint32_t Framebuffer(); // on the first page

    void Write(const TextureRegion& region, std::span<const uint8_t> pixels);
    void Bind(int unit) const;

private:
    TextureSpec _spec;
    uint32_t _id = 0;
    uint32_t _framebuffer = 0;
};

} // namespace engine::draw
