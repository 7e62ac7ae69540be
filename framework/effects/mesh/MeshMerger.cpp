#include "framework/effects/mesh/MeshMerger.h"

#include <algorithm>

namespace velk
{

void MeshMerger::MaterialRendererSettings::Describe(TypeBuilder<MaterialRendererSettings>& type)
{
    type.Field("material", &MaterialRendererSettings::TargetMaterial)
        .Field("newMaterial", &MaterialRendererSettings::NewMaterial);
}

void MeshMerger::Describe(TypeBuilder<MeshMerger>& type)
{
    type.Base<Component>()
        .Field("target", &MeshMerger::TargetTransform)
        .Field("toLocal", &MeshMerger::ApplyWorldToLocalMatrix)
        .Field("autoApply", &MeshMerger::AutoApply)
        .Field("customSettings", &MeshMerger::_customSettings);
}

MaterialMeshGroup& MeshMerger::GroupOf(Material* material)
{
    const auto group = std::ranges::find(_groups, material, &MaterialMeshGroup::GetMaterial);
    if (group != _groups.end())
        return **group;
    const auto newContainer = [this](Material* groupMaterial) -> MeshFilter& {
        return DefaultMeshContainerFactory(groupMaterial);
    };
    return *_groups.emplace_back(std::make_unique<MaterialMeshGroup>(material, newContainer));
}

MeshFilter& MeshMerger::DefaultMeshContainerFactory(Material* material)
{
    Material* shown = material;
    for (const MaterialRendererSettings& custom : _customSettings)
        if (custom.TargetMaterial == material && custom.NewMaterial)
            shown = custom.NewMaterial;
    return NewMeshContainer(Owner(), shown);
}

MergedMeshID MeshMerger::EnqueueFilter(MeshFilter& meshFilter,
                                       std::shared_ptr<const IMeshModification> modification)
{
    Mesh* mesh = meshFilter.SharedMesh();
    const auto* renderer = meshFilter.Get<MeshRenderer>();
    if (!mesh || mesh->InstanceId() < 0 || !renderer)
        return MergedMeshID::GetInvalid();
    if (mesh->Vertices.size() > MaterialMeshGroup::MaxVertices)
        throw ArgumentError("Model is too large (>65,535)");
    _isDirty = true;
    return GroupOf(renderer->GetMaterial())
        .EnqueueMesh(*mesh, meshFilter.Owner().LocalToWorld(), &meshFilter, std::move(modification));
}

MergedMeshID MeshMerger::EnqueueMesh(Material* material, Mesh& mesh, const glm::mat4& localToWorldMatrix,
                                     std::shared_ptr<const IMeshModification> modification)
{
    if (mesh.Vertices.size() > MaterialMeshGroup::MaxVertices)
        throw ArgumentError("Model is too large (>65,535)");
    _isDirty = true;
    return GroupOf(material).EnqueueMesh(mesh, localToWorldMatrix, nullptr, std::move(modification));
}

bool MeshMerger::EnqueueMeshRemoval(MergedMeshID id)
{
    const auto group = std::ranges::find(_groups, id.GroupID, &MaterialMeshGroup::ID);
    if (group == _groups.end() || !(*group)->EnqueueMeshRemoval(id))
        return false;
    _isDirty = true;
    return true;
}

void MeshMerger::InitializeMaterialMergedMesh(Material* material)
{
    if (std::ranges::find(_groups, material, &MaterialMeshGroup::GetMaterial) == _groups.end())
        GroupOf(material).GetNewMaterialGroupContainer();
}

void MeshMerger::Apply(OnMergeAction onMergeAction)
{
    if (!std::exchange(_isDirty, false))
        return;
    const SceneObject& target = TargetTransform ? *TargetTransform : Owner();
    const glm::mat4 worldToContainer = ApplyWorldToLocalMatrix ? target.WorldToLocal() : glm::mat4(1);
    for (const auto& group : _groups)
        group->Apply(worldToContainer, onMergeAction);
}

void MeshMerger::OnLateFrame()
{
    if (AutoApply)
        Apply();
}

std::vector<MeshFilter*> MeshMerger::GetMergedMeshForMaterial(const Material* material) const
{
    const auto group = std::ranges::find(_groups, material, &MaterialMeshGroup::GetMaterial);
    return group == _groups.end() ? std::vector<MeshFilter*>() : (*group)->Containers();
}

std::vector<MeshFilter*> MeshMerger::GetMergedMeshes() const
{
    std::vector<MeshFilter*> all;
    for (const auto& group : _groups)
        for (MeshFilter* container : group->Containers())
            all.push_back(container);
    return all;
}

} // namespace velk
