#pragma once

#include "engine/ui/Graphic.h"
#include "engine/world/Mesh.h"

namespace engine
{

// The mesh of an object, for the `MeshRenderer` next to it and for code that merges or reads meshes.
class MeshFilter : public Component
{
public:
    static void Describe(TypeBuilder<MeshFilter>& type);

    Mesh* SharedMesh() const { return _mesh; }
    // Call it also after changing the mesh itself, to have it drawn again.
    void SetSharedMesh(Mesh* mesh);

private:
    Ref<Mesh> _mesh;
};

// Draws the mesh of the `MeshFilter` next to it, triangle by triangle in the mesh's order: nothing sorts them
// by depth. Its material's "_MainTex" is the picture on it.
class MeshRenderer : public Graphic
{
public:
    MeshRenderer() { SetRaycastTarget(false); }
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;
};

// Draws a mesh that is moved by bones.
class SkinnedMeshRenderer : public Graphic
{
public:
    static void Describe(TypeBuilder<SkinnedMeshRenderer>& type);

    SkinnedMeshRenderer() { SetRaycastTarget(false); }

    Mesh* SharedMesh() const { return _mesh; }
    void SetSharedMesh(Mesh* mesh);
    const std::vector<Ref<SceneObject>>& Bones() const { return _bones; }
    void SetBones(std::vector<Ref<SceneObject>> bones); // in the order used by the weights

    // Writes the current shape into a mesh without bones: placed and turned like this object, with its scale
    // applied to the vertices.
    void Bake(Mesh& target) const;

    void OnLateFrame() override;
    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;

private:
    void Pose(const glm::mat4& fromWorld, Mesh& target) const;

    Ref<Mesh> _mesh;
    std::vector<Ref<SceneObject>> _bones;
    std::vector<uint32_t> _boneVersions; // as last drawn
};

} // namespace engine
