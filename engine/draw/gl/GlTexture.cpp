#include "engine/draw/gl/GlTexture.h"

#include <algorithm>

#include <epoxy/gl.h>
#include <glm/common.hpp>

#include "engine/base/Errors.h"

namespace engine::draw
{

GlTexture::GlTexture(const TextureSpec& spec) : _spec(spec)
{
    glGenTextures(1, &_id);
    Bind(0);
    glTexStorage3D(GL_TEXTURE_2D_ARRAY, spec.Levels, GL_RGBA8, spec.Size.x, spec.Size.y, spec.Pages);
    const GLint magFilter = spec.Smooth ? GL_LINEAR : GL_NEAREST;
    const GLint minFilter = spec.Levels == 1 ? magFilter
                            : spec.Smooth    ? GL_LINEAR_MIPMAP_NEAREST
                                             : GL_NEAREST_MIPMAP_NEAREST;
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, magFilter);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, minFilter);
}

GlTexture::~GlTexture()
{
    if (_framebuffer)
        glDeleteFramebuffers(1, &_framebuffer);
    glDeleteTextures(1, &_id);
}

void GlTexture::Bind(int unit) const
{
    glActiveTexture(GLenum(GL_TEXTURE0 + unit));
    glBindTexture(GL_TEXTURE_2D_ARRAY, _id);
}

uint32_t GlTexture::Framebuffer()
{
    if (!_framebuffer)
    {
        glGenFramebuffers(1, &_framebuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, _framebuffer);
        glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, _id, 0, 0);
    }
    return _framebuffer;
}

void GlTexture::Write(const TextureRegion& region, std::span<const uint8_t> pixels)
{
    if (region.Size.x <= 0 || region.Size.y <= 0 ||
        pixels.size() != size_t(region.Size.x) * size_t(region.Size.y) * 4)
        throw ArgumentError("The pixels don't fit the texture's region");
    Bind(0);
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, region.Level, region.Min.x, region.Min.y, region.Page, region.Size.x,
                    region.Size.y, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
}

} // namespace engine::draw
