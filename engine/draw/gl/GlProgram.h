#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include <glm/mat4x4.hpp>

#include "engine/draw/Material.h"

namespace engine::draw
{

// A linked program and the locations of its uniforms.
class GlProgram
{
public:
    GlProgram(const std::string& vertex, const std::string& fragment, const std::string& name);
    ~GlProgram();
    GlProgram(const GlProgram&) = delete;
    GlProgram& operator=(const GlProgram&) = delete;

    bool IsValid() const { return _id != 0; }
    void Use() const;
    int Find(const char* uniform) const;

    int Transform = -1;

private:
    uint32_t _id = 0;
};

// The program of one pass of a material's shader with one set of keywords.
class GlMaterialProgram : public GlProgram
{
public:
    GlMaterialProgram(const Shader& shader, int pass, const std::vector<std::string>& keywords);

    struct Slot
    {
        PropertyId Id;
        PropertyKind Kind;
        int Value = -1;
        int Area = -1, Page = -1, OffsetScale = -1; // textures only
    };
    const std::vector<Slot>& Slots() const { return _slots; }

    int ScreenSize = -1;  // of the target in its pixels, for shaders that read it
    int ScreenPixel = -1; // screen pixels per pixel of the target
    int IsBlit = -1;
    int MainArea = -1, MainOffsetScale = -1; // of the picture itself

private:
    std::vector<Slot> _slots;
};

// Draws colours, pictures and distance fields alike.
std::unique_ptr<GlProgram> MakeStandardProgram();

} // namespace engine::draw
