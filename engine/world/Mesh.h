#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <vector>

#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

#include "engine/core/Object.h"
#include "engine/draw/Vertex.h"

namespace engine
{

// The bones that move one vertex: up to four, with weights that add up to 1.
struct BoneWeight
{
    std::array<int, 4> Bones{};
    std::array<float, 4> Weights{1.f, 0.f, 0.f, 0.f};
    friend bool operator==(const BoneWeight&, const BoneWeight&) = default;
};

struct Box
{
    glm::vec3 Min{0.f}, Max{0.f};
};

// A shape made of triangles, shared by all objects that show it. Lists other than the vertices may be empty.
//
// Content: `data/Mesh/ramp.json` with "vertices", "normals", "uv" and "triangles".
class Mesh : public Asset
{
public:
    static void Describe(TypeBuilder<Mesh>& type);

    static constexpr int UvChannels = 4;
    static constexpr int MaxIndexedVertices = 65536; // indices have 16 bits

    std::vector<glm::vec3> Vertices;
    std::vector<glm::vec3> Normals;
    std::vector<glm::vec4> Tangents;
    std::array<std::vector<glm::vec2>, UvChannels> Uvs;
    std::vector<draw::Color32> Colors;
    std::vector<BoneWeight> BoneWeights;
    std::vector<glm::mat4> BindPoses; // for each bone: from mesh space to bone space, as modelled

    // Three indices for each triangle.
    using Indices = std::vector<uint16_t>;
    int SubMeshCount() const { return int(_subMeshes.size()); }
    const Indices& Triangles(int subMesh = 0) const; // empty if there is no such submesh
    // Throws if an index has no vertex. Recalculates the bounds.
    void SetTriangles(std::span<const int> indices, int subMesh = 0);
    void SetTriangles(Indices indices, int subMesh = 0);

    const Box& Bounds() const { return _bounds; }
    void RecalculateBounds();

    void Clear();
    void OnLoad() override;

private:
    std::vector<Indices> _subMeshes;
    Box _bounds;
};

} // namespace engine
