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
    const GLint edges = spec.Edges == Wrap::Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
    const GLint near = spec.Smooth ? GL_LINEAR : GL_NEAREST;
    const GLint far = spec.Levels == 1 ? near
                      : spec.Smooth    ? GL_LINEAR_MIPMAP_NEAREST
                                       : GL_NEAREST_MIPMAP_NEAREST;
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, edges);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, edges);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, near);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, far);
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

void GlTexture::CopyPagesFrom(const GlTexture& other)
{
    GLuint reader = 0;
    glGenFramebuffers(1, &reader);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, reader);
    Bind(0);
    for (int page = 0; page < std::min(_spec.Pages, other._spec.Pages); ++page)
        for (int level = 0; level < _spec.Levels; ++level)
        {
            const glm::ivec2 size = glm::max(_spec.Size >> level, glm::ivec2(1));
            glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, other._id, level, page);
            glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, 0, 0, page, 0, 0, size.x, size.y);
        }
    glDeleteFramebuffers(1, &reader);
}

} // namespace engine::draw
