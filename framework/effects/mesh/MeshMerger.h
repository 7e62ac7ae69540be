#pragma once

#include "framework/effects/mesh/MaterialMeshGroup.h"

namespace velk
{

// Draws many small meshes of one material in one call. Additions and removals take effect at the end of the
// frame, or with `Apply`. Later movement of the objects isn't followed.
class MeshMerger : public Component
{
public:
    static void Describe(TypeBuilder<MeshMerger>& type);

    Ref<SceneObject> TargetTransform;    // meshes are merged in its space; if null, in this object's
    bool ApplyWorldToLocalMatrix = true; // if false, in world space
    bool AutoApply = true;

    // Queues an object's mesh with its material, at its current position. Returns an invalid id for meshes
    // made at run time and objects without a renderer.
    MergedMeshID EnqueueFilter(MeshFilter& meshFilter,
                               std::shared_ptr<const IMeshModification> modification = {});
    MergedMeshID EnqueueMesh(Material* material, Mesh& mesh, const glm::mat4& localToWorldMatrix,
                             std::shared_ptr<const IMeshModification> modification = {});
    bool EnqueueMeshRemoval(MergedMeshID id); // false if it isn't there
    void InitializeMaterialMergedMesh(Material* material);

    void Apply(OnMergeAction onMergeAction = OnMergeAction::None);

    std::vector<MeshFilter*> GetMergedMeshForMaterial(const Material* material) const;
    std::vector<MeshFilter*> GetMergedMeshes() const;

    void OnLateFrame() override;

private:
    struct MaterialRendererSettings
    {
        static void Describe(TypeBuilder<MaterialRendererSettings>& type);
        Ref<Material> TargetMaterial;
        Ref<Material> NewMaterial; // drawn instead
    };
    MaterialMeshGroup& GroupOf(Material* material);
    MeshFilter& DefaultMeshContainerFactory(Material* material);

    std::vector<MaterialRendererSettings> _customSettings;
    std::vector<std::unique_ptr<MaterialMeshGroup>> _groups; // in the order of creation
    bool _isDirty = false;
};

} // namespace velk
