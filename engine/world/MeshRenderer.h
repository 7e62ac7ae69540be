#pragma once

#include "engine/ui/Graphic.h"
#include "engine/world/Mesh.h"

namespace engine
{

// The mesh of an object, for the `MeshRenderer` beside it and for whoever merges or reads meshes.
class MeshFilter : public Component
{
public:
    static void Describe(TypeBuilder<MeshFilter>& type);

    Mesh* SharedMesh() const { return _mesh; }
    // Also after the mesh itself was changed: it is drawn anew.
    void SetSharedMesh(Mesh* mesh);

private:
    Ref<Mesh> _mesh;
};

// Draws the mesh of the `MeshFilter` beside it, triangle by triangle in the mesh's order: nothing sorts
// them by depth. Its material's "_MainTex" is the picture on it.
class MeshRenderer : public Graphic
{
public:
    MeshRenderer() { SetRaycastTarget(false); }
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;
};

// Draws a mesh that bones move.
class SkinnedMeshRenderer : public Graphic
{
public:
    static void Describe(TypeBuilder<SkinnedMeshRenderer>& type);

    SkinnedMeshRenderer() { SetRaycastTarget(false); }

    Mesh* SharedMesh() const { return _mesh; }
    void SetSharedMesh(Mesh* mesh);
    const std::vector<Ref<SceneObject>>& Bones() const { return _bones; }
    void SetBones(std::vector<Ref<SceneObject>> bones); // as the weights number them

    // The shape at this moment as a mesh without bones: placed and turned like this object, while its scale
    // is in the vertices.
    void Bake(Mesh& target) const;

    void OnLateFrame() override;
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

private:
    void Pose(const glm::mat4& fromWorld, Mesh& target) const;

    Ref<Mesh> _mesh;
    std::vector<Ref<SceneObject>> _bones;
    std::vector<uint32_t> _boneVersions; // when they were drawn
};

} // namespace engine
