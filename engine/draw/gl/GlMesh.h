#pragma once

#include <cstdint>
#include <span>

#include "engine/draw/Vertex.h"

namespace engine::draw
{

// Vertices and indices on the GPU. Buffers grow by at least half their size and keep their contents.
class GlMesh
{
public:
    GlMesh();
    ~GlMesh();
    GlMesh(const GlMesh&) = delete;
    GlMesh& operator=(const GlMesh&) = delete;

    void WriteVertices(uint32_t first, std::span<const Vertex> vertices);
    void WriteExtras(uint32_t first, std::span<const VertexExtras> extras);
    void WriteIndices(uint32_t first, std::span<const uint32_t> indices);
    void Bind() const;

private:
    struct Buffer
    {
        uint32_t Id = 0;
        size_t Size = 0;
    };
    // Returns true if the buffer is a new one, whose attributes must be set again.
    static bool Write(Buffer& buffer, size_t offset, std::span<const std::byte> bytes);

    uint32_t _array = 0;
    Buffer _vertices, _extras, _indices;
};

} // namespace engine::draw
