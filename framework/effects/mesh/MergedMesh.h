#pragma once

#include "framework/effects/mesh/MaterialMeshGroup.h"

namespace velk
{

// Merges meshes once and for all: what was merged stays until `Clear`. Each mesh becomes a bone, so that a
// skinned renderer could still move it. `MeshMerger` is for parts that come and go.
class MergedMesh : public Component
{
public:
    static void Describe(TypeBuilder<MergedMesh>& type);

    std::vector<Ref<MeshFilter>> Filters;
    Ref<SceneObject> TargetTransform; // what the merged meshes stand on; none: the own object

    void MergeMeshComponents(); // those in `Filters`
    // All active ones on the object and below. Merged twice, they are drawn twice.
    void MergeChildren() { MergeBelow(OnMergeAction::None); }
    void MergeChildrenAndDisableRenderer() { MergeBelow(OnMergeAction::DisableRenderer); }
    void MergeChildrenAndDeactivate() { MergeBelow(OnMergeAction::DeactivateParentObject); }
    void MergeChildrenAndDestroy() { MergeBelow(OnMergeAction::DestroyParentObject); }

    // Leaves out meshes made at run time and objects without a renderer.
    MergedMesh& EnqueueFilter(SceneObject& object); // and all below
    MergedMesh& EnqueueFilter(MeshFilter& meshFilter);
    void MergeEnqueued(OnMergeAction onMergeAction = OnMergeAction::None);

    void Clear();
    std::vector<MeshFilter*> Containers() const;

private:
    struct MaterialGroupContainer
    {
        Ref<engine::Material> Material;
        Ref<MeshFilter> MeshComponent;
        size_t VertCount = 0; // with those that wait
        std::vector<Ref<MeshFilter>> Additions;
    };
    SceneObject& GetTargetTransform() const { return TargetTransform ? *TargetTransform : Owner(); }
    void MergeBelow(OnMergeAction onMergeAction);
    static void AddMeshComponentToContainer(const MeshFilter& meshFilter, const glm::mat4& worldToLocal,
                                            Mesh& merged, Mesh::Indices& indices);

    std::vector<MaterialGroupContainer> _containers;
};

} // namespace velk
