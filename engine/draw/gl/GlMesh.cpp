#include "engine/draw/gl/GlMesh.h"

#include <algorithm>
#include <cstddef>
#include <utility>

#include <epoxy/gl.h>

namespace engine::draw
{
namespace
{

const void* At(size_t offset)
{
    return reinterpret_cast<const void*>(offset);
}

} // namespace

GlMesh::GlMesh()
{
    glGenVertexArrays(1, &_array);
}

GlMesh::~GlMesh()
{
    glDeleteVertexArrays(1, &_array);
    for (const Buffer& buffer : {_vertices, _extras, _indices})
        if (buffer.Id)
            glDeleteBuffers(1, &buffer.Id);
}

void GlMesh::Bind() const
{
    glBindVertexArray(_array);
}

bool GlMesh::Write(Buffer& buffer, size_t offset, std::span<const std::byte> bytes)
{
    // The copy target isn't part of any vertex array, so writing disturbs none.
    const size_t needed = offset + bytes.size();
    const bool isNew = needed > buffer.Size;
    if (isNew)
    {
        const Buffer old = std::exchange(buffer, {0, std::max(needed, buffer.Size * 3 / 2)});
        glGenBuffers(1, &buffer.Id);
        glBindBuffer(GL_COPY_WRITE_BUFFER, buffer.Id);
        glBufferData(GL_COPY_WRITE_BUFFER, GLsizeiptr(buffer.Size), nullptr, GL_DYNAMIC_DRAW);
        if (old.Id)
        {
            glBindBuffer(GL_COPY_READ_BUFFER, old.Id);
            glCopyBufferSubData(GL_COPY_READ_BUFFER, GL_COPY_WRITE_BUFFER, 0, 0, GLsizeiptr(old.Size));
            glDeleteBuffers(1, &old.Id);
        }
    }
    else
        glBindBuffer(GL_COPY_WRITE_BUFFER, buffer.Id);
    glBufferSubData(GL_COPY_WRITE_BUFFER, GLintptr(offset), GLsizeiptr(bytes.size()), bytes.data());
    return isNew;
}

void GlMesh::WriteVertices(uint32_t first, std::span<const Vertex> vertices)
{
    if (vertices.empty() || !Write(_vertices, first * sizeof(Vertex), std::as_bytes(vertices)))
        return;
    Bind();
    glBindBuffer(GL_ARRAY_BUFFER, _vertices.Id);
    for (GLuint attribute = 0; attribute < 4; ++attribute)
        glEnableVertexAttribArray(attribute);
    constexpr GLsizei stride = sizeof(Vertex);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, stride, At(offsetof(Vertex, Position)));
    glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, stride, At(offsetof(Vertex, UV)));
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, At(offsetof(Vertex, Color)));
    glVertexAttribPointer(3, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, At(offsetof(Vertex, Page)));
}

void GlMesh::WriteExtras(uint32_t first, std::span<const VertexExtras> extras)
{
    if (extras.empty() || !Write(_extras, first * sizeof(VertexExtras), std::as_bytes(extras)))
        return;
    Bind();
    glBindBuffer(GL_ARRAY_BUFFER, _extras.Id);
    for (GLuint attribute = 4; attribute < 9; ++attribute)
        glEnableVertexAttribArray(attribute);
    constexpr GLsizei stride = sizeof(VertexExtras);
    glVertexAttribPointer(4, 3, GL_FLOAT, GL_FALSE, stride, At(offsetof(VertexExtras, Normal)));
    glVertexAttribPointer(5, 4, GL_FLOAT, GL_FALSE, stride, At(offsetof(VertexExtras, Tangent)));
    glVertexAttribPointer(6, 4, GL_FLOAT, GL_FALSE, stride, At(offsetof(VertexExtras, UV1)));
    glVertexAttribPointer(7, 4, GL_FLOAT, GL_FALSE, stride, At(offsetof(VertexExtras, UV2)));
    glVertexAttribPointer(8, 4, GL_FLOAT, GL_FALSE, stride, At(offsetof(VertexExtras, UV3)));
}

void GlMesh::WriteIndices(uint32_t first, std::span<const uint32_t> indices)
{
    if (indices.empty() || !Write(_indices, first * sizeof(uint32_t), std::as_bytes(indices)))
        return;
    Bind();
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _indices.Id);
}

} // namespace engine::draw
