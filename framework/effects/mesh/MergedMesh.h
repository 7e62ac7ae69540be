#pragma once

#include "framework/effects/mesh/MaterialMeshGroup.h"

namespace velk
{

// Merges meshes permanently: they stay merged until `Clear`. Each mesh becomes a bone, so that a skinned
// renderer could still move it. `MeshMerger` is for parts that are added and removed.
class MergedMesh : public Component
{
public:
    static void Describe(TypeBuilder<MergedMesh>& type);

    std::vector<Ref<MeshFilter>> Filters;
    Ref<SceneObject> TargetTransform; // parent of the merged meshes; if null, this object

    void MergeMeshComponents(); // those in `Filters`
    // These merge all active meshes on the object and below. Meshes that are merged twice are drawn twice.
    void MergeChildren() { MergeDescendants(OnMergeAction::None); }
    void MergeChildrenAndDisableRenderer() { MergeDescendants(OnMergeAction::DisableRenderer); }
    void MergeChildrenAndDeactivate() { MergeDescendants(OnMergeAction::DeactivateParentObject); }
    void MergeChildrenAndDestroy() { MergeDescendants(OnMergeAction::DestroyParentObject); }

    // Leaves out meshes made at run time and objects without a renderer.
    MergedMesh& EnqueueFilter(SceneObject& object); // with everything below it
    MergedMesh& EnqueueFilter(MeshFilter& meshFilter);
    void MergeEnqueued(OnMergeAction onMergeAction = OnMergeAction::None);

    void Clear();
    std::vector<MeshFilter*> Containers() const;

private:
    struct MaterialGroupContainer
    {
        Ref<engine::Material> Material;
        Ref<MeshFilter> MeshComponent;
        size_t VertCount = 0; // including queued meshes
        std::vector<Ref<MeshFilter>> Additions;
    };
    SceneObject& GetTargetTransform() const { return TargetTransform ? *TargetTransform : Owner(); }
    void MergeDescendants(OnMergeAction onMergeAction);
    static void AddMeshComponentToContainer(const MeshFilter& meshFilter, const glm::mat4& worldToLocal,
                                            Mesh& merged, Mesh::Indices& indices);

    std::vector<MaterialGroupContainer> _containers;
};

} // namespace velk
