#pragma once

#include <glm/mat4x4.hpp>

#include "engine/ui/Graphic.h"
#include "engine/ui/Material.h"
#include "engine/world/MeshRenderer.h"
#include "game/Framework.h"

namespace game
{

// Provides the triangles of one model for a `CanvasMeshRenderer`. They are flattened onto the canvas: depth
// only orders them, back to front, and those facing away are left out.
class ACanvasMeshProvider : public Component
{
public:
    static void Describe(TypeBuilder<ACanvasMeshProvider>& type);

    int UVChannel = 0; // of the mesh

    virtual void OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix, const glm::mat4& normals,
                                const Color& tint) = 0;
    virtual engine::Material* Material() const = 0;
    draw::TextureView GetMainTexture() const; // empty without a material
    // Uses the mesh of its own object.
    virtual void Reset() {}

protected:
    void AddMesh(MeshBuffer& buffer, const Mesh* mesh, const glm::mat4& matrix, const glm::mat4& normals,
                 const Color& tint) const;
};

class CanvasMeshProvider : public ACanvasMeshProvider
{
public:
    static void Describe(TypeBuilder<CanvasMeshProvider>& type);
    void OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix, const glm::mat4& normals,
                        const Color& tint) override;
    engine::Material* Material() const override { return _material; }

private:
    Ref<Mesh> _mesh;
    Ref<engine::Material> _material;
};

// The mesh that an object shows in the world.
class CanvasSceneMeshProvider : public ACanvasMeshProvider
{
public:
    static void Describe(TypeBuilder<CanvasSceneMeshProvider>& type);
    void OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix, const glm::mat4& normals,
                        const Color& tint) override;
    engine::Material* Material() const override
    {
        return _meshRenderer ? _meshRenderer->GetMaterial() : nullptr;
    }
    void Reset() override;

private:
    Ref<MeshFilter> _meshFilter;
    Ref<MeshRenderer> _meshRenderer;
};

// A mesh in the current pose of its bones.
class CanvasSkinnedMeshProvider : public ACanvasMeshProvider
{
public:
    static void Describe(TypeBuilder<CanvasSkinnedMeshProvider>& type);
    void OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix, const glm::mat4& normals,
                        const Color& tint) override;
    engine::Material* Material() const override
    {
        return _meshRenderer ? _meshRenderer->GetMaterial() : nullptr;
    }
    void Reset() override;

private:
    Ref<SkinnedMeshRenderer> _meshRenderer;
};

// Every mesh below an object, the first one in front.
class CanvasMultiMeshProvider : public ACanvasMeshProvider
{
public:
    static void Describe(TypeBuilder<CanvasMultiMeshProvider>& type);

    Ref<SceneObject> TemplateToRender;

    void OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix, const glm::mat4& normals,
                        const Color& tint) override;
    engine::Material* Material() const override { return _material; }

private:
    Ref<engine::Material> _material;
};

// Shows models among the elements of a canvas, in the canvas's order and under its masks. They are as large
// as its rectangle.
class CanvasMeshRenderer : public Graphic
{
public:
    static void Describe(TypeBuilder<CanvasMeshRenderer>& type);

    std::vector<Ref<ACanvasMeshProvider>> MeshProviders;
    glm::vec3 EulerRotation{0.f}; // degrees
    float ExplicitScale = 1;

    SceneObject* RootTransform() const { return _rootTransform; }
    void SetRootTransform(SceneObject* root); // and shows all models below it
    void SetupSource(SceneObject& root);

    void Fill(MeshBuffer& mesh) override;
    draw::TextureView TextureOfMesh() const override;
    void OnCreate() override;
    void OnFrame() override { MarkVerticesDirty(); } // models move

private:
    Ref<SceneObject> _rootTransform;
};

} // namespace game
