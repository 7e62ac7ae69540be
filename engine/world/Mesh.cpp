#include "engine/world/Mesh.h"

#include <algorithm>

#include <glm/common.hpp>

#include "engine/base/Log.h"

namespace engine
{

void Mesh::Describe(TypeBuilder<Mesh>& type)
{
    type.Base<Asset>()
        .Field("vertices", &Mesh::Vertices)
        .Field("normals", &Mesh::Normals)
        .Property(
            "uv", [](const Mesh& self) { return self.Uvs[0]; },
            [](Mesh& self, std::vector<glm::vec2> uv) { self.Uvs[0] = std::move(uv); })
        .Field("triangles", &Mesh::_subMeshes);
}

// Handwritten triangles may name vertices that don't exist.
void Mesh::OnLoad()
{
    for (Indices& indices : _subMeshes)
        if (indices.size() % 3 != 0 ||
            std::ranges::any_of(indices, [this](uint16_t index) { return index >= Vertices.size(); }))
        {
            log::Error("[Mesh] \"{}\": its triangles don't fit its {} vertices; showing none", Name(),
                       Vertices.size());
            indices.clear();
        }
    RecalculateBounds();
}

const Mesh::Indices& Mesh::Triangles(int subMesh) const
{
    static const Indices empty;
    return subMesh >= 0 && subMesh < SubMeshCount() ? _subMeshes[size_t(subMesh)] : empty;
}

void Mesh::SetTriangles(std::span<const int> indices, int subMesh)
{
    const int count = std::min(int(Vertices.size()), MaxIndexedVertices);
    for (const int index : indices)
        if (index < 0 || index >= count)
            throw ArgumentOutOfRange("indices", std::to_string(index));
    SetTriangles(Indices(indices.begin(), indices.end()), subMesh);
}

void Mesh::SetTriangles(Indices indices, int subMesh)
{
    if (subMesh < 0)
        throw ArgumentOutOfRange("subMesh", std::to_string(subMesh));
    if (indices.size() % 3 != 0)
        throw ArgumentError("Triangles take three indices each");
    for (const uint16_t index : indices)
        if (index >= Vertices.size())
            throw ArgumentOutOfRange("indices", std::to_string(index));
    if (subMesh >= SubMeshCount())
        _subMeshes.resize(size_t(subMesh) + 1);
    _subMeshes[size_t(subMesh)] = std::move(indices);
    RecalculateBounds();
}

void Mesh::RecalculateBounds()
{
    _bounds = {};
    if (Vertices.empty())
        return;
    _bounds = {Vertices.front(), Vertices.front()};
    for (const glm::vec3& vertex : Vertices)
    {
        _bounds.Min = glm::min(_bounds.Min, vertex);
        _bounds.Max = glm::max(_bounds.Max, vertex);
    }
}

void Mesh::Clear()
{
    Vertices.clear();
    Normals.clear();
    Tangents.clear();
    for (auto& channel : Uvs)
        channel.clear();
    Colors.clear();
    BoneWeights.clear();
    BindPoses.clear();
    _subMeshes.clear();
    _bounds = {};
}

} // namespace engine
