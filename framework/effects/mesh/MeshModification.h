#pragma once

#include <optional>

#include "engine/world/MeshRenderer.h"
#include "framework/core/Engine.h"

namespace velk
{

// Rewrites texture coordinates, so that objects that share a mesh and a material can still differ: another
// part of a picture, or values that a shader reads. Applied to a mesh, or while the mesh is merged into a
// larger one.
class IMeshModification
{
public:
    virtual ~IMeshModification() = default;

    struct Coordinates
    {
        glm::vec2 Uv{0};
        std::optional<glm::vec2> Uv1, Uv2; // empty: left as they are
    };
    // `pivot` is the object's origin, seen from above.
    virtual Coordinates Modified(glm::vec2 uv, glm::vec2 pivot, bool isMerging) const = 0;
    virtual bool IsMergeOnly() const { return false; }

    // Source and target may be the same. Throws for modifications that only work while merging.
    void Apply(const Mesh& source, Mesh& target, const glm::mat4* meshLocalToWorld = nullptr) const;
    // Gives the object a mesh of its own.
    void Apply(MeshFilter& filter) const;
};

// Shows a part of the picture.
struct MeshUVModification : IMeshModification
{
    glm::vec2 UVScale, UVOffset;

    MeshUVModification(glm::vec2 scale, glm::vec2 offset) : UVScale(scale), UVOffset(offset) {}
    Coordinates Modified(glm::vec2 uv, glm::vec2, bool) const override
    {
        return {uv * UVScale + UVOffset, {}, {}};
    }
};

// The shader adds the offset, and may move it.
struct MeshUVScaleModification : MeshUVModification
{
    using MeshUVModification::MeshUVModification;
    Coordinates Modified(glm::vec2 uv, glm::vec2, bool) const override
    {
        return {uv * UVScale, {}, UVOffset};
    }
};

// Tells the shader where each object is, although all are one mesh.
struct MeshUV2Modification : IMeshModification
{
    Coordinates Modified(glm::vec2 uv, glm::vec2 pivot, bool) const override { return {uv, pivot, {}}; }
    bool IsMergeOnly() const override { return true; }
};

struct MeshUV1AndUV2Modification : MeshUVModification
{
    using MeshUVModification::MeshUVModification;
    bool ApplyOffset = true; // always applied while merging
    Coordinates Modified(glm::vec2 uv, glm::vec2 pivot, bool isMerging) const override
    {
        return {uv * UVScale + (ApplyOffset || isMerging ? UVOffset : glm::vec2(0)), pivot, {}};
    }
};

struct MeshUV123Modification : MeshUVModification
{
    float YOffset;

    MeshUV123Modification(glm::vec2 scale, glm::vec2 offset, float yOffset)
        : MeshUVModification(scale, offset), YOffset(yOffset)
    {
    }
    MeshUV123Modification CopyWithYOffset(float yOffset) const { return {UVScale, UVOffset, yOffset}; }
    Coordinates Modified(glm::vec2 uv, glm::vec2 pivot, bool) const override
    {
        return {uv * UVScale, pivot, glm::vec2(UVOffset.x, YOffset)};
    }
};

// Remembers its object's original mesh, so that it can be replaced by modified ones and restored.
class MeshModificationWrapper : public Component
{
public:
    Mesh* OriginalMesh() const { return _originalMesh; }
    void SetModifiedMesh(Mesh* modifiedMesh);
    void RestoreOriginalMesh(bool destroyModifiedMesh);
    void SetNewOriginalMesh(Mesh* modifiedMesh);
    void OnCreate() override;

private:
    Ref<MeshFilter> _meshFilter;
    Ref<Mesh> _originalMesh;
};

// Lets objects with the same original mesh share a modified one. `hash` tells several modifications apart.
namespace CachedMeshModifications
{
void CacheModifiedMesh(Mesh& originalMesh, Mesh& modifiedMesh, int hash = 0);
bool TrySetCachedModifiedMesh(MeshModificationWrapper& wrapper, int hash = 0); // false if there is none
void ClearCache(bool destroyMeshes);
} // namespace CachedMeshModifications

} // namespace velk
