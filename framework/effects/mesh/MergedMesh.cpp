#include "framework/effects/mesh/MergedMesh.h"

#include <algorithm>
#include <utility>

namespace velk
{

void MergedMesh::Describe(TypeBuilder<MergedMesh>& type)
{
    type.Base<Component>()
        .Field("filters", &MergedMesh::Filters, Field::Main)
        .Field("target", &MergedMesh::TargetTransform)
        .Operation("MergeMeshComponents", &MergedMesh::MergeMeshComponents)
        .Operation("MergeChildren", &MergedMesh::MergeChildren)
        .Operation("MergeChildrenAndDisableRenderer", &MergedMesh::MergeChildrenAndDisableRenderer)
        .Operation("MergeChildrenAndDeactivate", &MergedMesh::MergeChildrenAndDeactivate)
        .Operation("MergeChildrenAndDestroy", &MergedMesh::MergeChildrenAndDestroy)
        .Operation("Clear", &MergedMesh::Clear);
}

void MergedMesh::MergeMeshComponents()
{
    for (const Ref<MeshFilter>& filter : Filters)
        if (filter)
            EnqueueFilter(*filter);
    MergeEnqueued();
}

void MergedMesh::MergeDescendants(OnMergeAction onMergeAction)
{
    EnqueueFilter(Owner()).MergeEnqueued(onMergeAction);
}

MergedMesh& MergedMesh::EnqueueFilter(SceneObject& object)
{
    for (MeshFilter* filter : object.GetAllInChildren<MeshFilter>())
        EnqueueFilter(*filter);
    return *this;
}

MergedMesh& MergedMesh::EnqueueFilter(MeshFilter& meshFilter)
{
    const Mesh* mesh = meshFilter.SharedMesh();
    const auto* renderer = meshFilter.Get<MeshRenderer>();
    if (!mesh || mesh->InstanceId() < 0 || !renderer)
        return *this;
    const size_t count = mesh->Vertices.size();
    if (count > MaterialMeshGroup::MaxVertices)
        throw ArgumentError("Model is too large (>65,535)");

    auto container = std::ranges::find_if(_containers, [&](const MaterialGroupContainer& existing) {
        return existing.Material == renderer->GetMaterial() &&
               existing.VertCount + count <= MaterialMeshGroup::MaxVertices;
    });
    if (container == _containers.end())
    {
        MeshFilter& merged = NewMeshContainer(GetTargetTransform(), renderer->GetMaterial());
        _containers.push_back({renderer->GetMaterial(), &merged, 0, {}});
        container = _containers.end() - 1;
    }
    container->VertCount += count;
    container->Additions.push_back(&meshFilter);
    return *this;
}

void MergedMesh::MergeEnqueued(OnMergeAction onMergeAction)
{
    const glm::mat4 worldToLocal = GetTargetTransform().WorldToLocal();
    for (MaterialGroupContainer& container : _containers)
    {
        if (container.Additions.empty() || !container.MeshComponent)
            continue;
        Mesh& merged = *container.MeshComponent->SharedMesh();
        Mesh::Indices indices = merged.Triangles();
        for (const Ref<MeshFilter>& filter : std::exchange(container.Additions, {}))
            if (filter && filter->SharedMesh())
            {
                AddMeshComponentToContainer(*filter, worldToLocal, merged, indices);
                ApplyMergeAction(onMergeAction, *filter);
            }
        container.VertCount = merged.Vertices.size();
        merged.SetTriangles(std::move(indices));
        container.MeshComponent->SetSharedMesh(&merged); // redraws it
    }
}

void MergedMesh::AddMeshComponentToContainer(const MeshFilter& meshFilter, const glm::mat4& worldToLocal,
                                             Mesh& merged, Mesh::Indices& indices)
{
    const Mesh& mesh = *meshFilter.SharedMesh();
    const glm::mat4 toTarget = worldToLocal * meshFilter.Owner().LocalToWorld();
    const size_t first = merged.Vertices.size(), total = first + mesh.Vertices.size();

    for (int subMesh = 0; subMesh < mesh.SubMeshCount(); ++subMesh)
        for (const uint16_t index : mesh.Triangles(subMesh))
            indices.push_back(uint16_t(first + index));
    for (const glm::vec3& vertex : mesh.Vertices)
        merged.Vertices.emplace_back(toTarget * glm::vec4(vertex, 1));
    for (const glm::vec3& normal : mesh.Normals)
        merged.Normals.emplace_back(glm::mat3(toTarget) * normal);
    merged.Normals.resize(total, {0, 0, -1});
    merged.Uvs[0].insert(merged.Uvs[0].end(), mesh.Uvs[0].begin(), mesh.Uvs[0].end());
    merged.Uvs[0].resize(total);

    BoneWeight weight;
    weight.Bones[0] = int(merged.BindPoses.size());
    merged.BoneWeights.resize(total, weight);
    merged.BindPoses.emplace_back(1.f);
}

void MergedMesh::Clear()
{
    for (const MaterialGroupContainer& container : std::exchange(_containers, {}))
        if (container.MeshComponent)
            Destroy(&container.MeshComponent->Owner());
    Filters.clear();
}

std::vector<MeshFilter*> MergedMesh::Containers() const
{
    std::vector<MeshFilter*> all;
    for (const MaterialGroupContainer& container : _containers)
        all.push_back(container.MeshComponent);
    return all;
}

} // namespace velk
