#include "framework/effects/mesh/MaterialMeshGroup.h"

#include <algorithm>

#include <fmt/format.h>
#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

RunStatic<uint32_t> LastGroupID{0u};

// Lists that some meshes have and others don't must not shift against the vertices.
template <class T>
void Append(std::vector<T>& list, const std::vector<T>& more, size_t before, size_t count, const T& padding)
{
    if (list.empty() && more.empty())
        return;
    list.resize(before, padding);
    list.insert(list.end(), more.begin(), more.begin() + long(std::min(more.size(), count)));
    list.resize(before + count, padding);
}

template <class T>
void Erase(std::vector<T>& list, int start, int count)
{
    if (!list.empty())
        list.erase(list.begin() + start, list.begin() + start + count);
}

} // namespace

std::string MergedMeshID::ToString() const
{
    return fmt::format("GID: {}, ID: {}", GroupID, ID);
}

MaterialMeshGroup::MaterialMeshGroup(Material* material, ContainerFactory factory)
    : _material(material), _factory(std::move(factory))
{
    if (*LastGroupID == UINT16_MAX)
        throw Error("There are too many groups of merged meshes");
    _id = uint16_t(++*LastGroupID);
}

MergedMeshID MaterialMeshGroup::EnqueueMesh(Mesh& mesh, const glm::mat4& localToWorld, MeshFilter* object,
                                            std::shared_ptr<const IMeshModification> modification)
{
    const auto place = std::make_shared<SubMeshDetail>();
    place->VertexCount = int(mesh.Vertices.size());
    place->IndexCount = int(mesh.Triangles().size());
    _subMeshes[++_lastSubMeshID] = place;
    _additions.push_back({object, &mesh, localToWorld, std::move(modification), place});
    _isDirty = true;
    return {_id, _lastSubMeshID};
}

bool MaterialMeshGroup::EnqueueMeshRemoval(MergedMeshID id)
{
    const auto found = _subMeshes.find(id.ID);
    if (found == _subMeshes.end())
        return false;
    found->second->IsMarkedForDeletion = true;
    _subMeshes.erase(found);
    _isDirty = true;
    return true;
}

MeshFilter& MaterialMeshGroup::GetNewMaterialGroupContainer()
{
    MeshFilter& filter = _factory(_material);
    _containers.push_back({&filter, {}, {}});
    return filter;
}

std::vector<MeshFilter*> MaterialMeshGroup::Containers() const
{
    std::vector<MeshFilter*> filters;
    for (const SubMeshContainer& container : _containers)
        filters.push_back(container.Component);
    return filters;
}

MaterialMeshGroup::SubMeshContainer& MaterialMeshGroup::ContainerWithRoomFor(int vertices)
{
    const auto found = std::ranges::find_if(_containers, [&](const SubMeshContainer& container)
                                            { return container.KeptVertices() + vertices <= MostVertices; });
    if (found != _containers.end())
        return *found;
    GetNewMaterialGroupContainer();
    return _containers.back();
}

void MaterialMeshGroup::Apply(const glm::mat4& worldToContainer, OnMergeAction onMergeAction)
{
    if (!std::exchange(_isDirty, false))
        return;
    // What was removed before it was ever merged is never seen.
    std::erase_if(_additions,
                  [](const EnqueuedMesh& addition) { return addition.Place->IsMarkedForDeletion; });
    for (const EnqueuedMesh& addition : _additions)
    {
        ContainerWithRoomFor(addition.Place->VertexCount).Additions.push_back(&addition);
        MeshFilter* source = addition.Filter;
        if (!source || onMergeAction == OnMergeAction::None)
            continue;
        if (onMergeAction == OnMergeAction::DeactivateParentObject)
            source->Owner().SetActive(false);
        else if (onMergeAction == OnMergeAction::DestroyParentObject)
            Destroy(source);
        else if (auto* renderer = source->Get<MeshRenderer>())
            renderer->SetEnabled(false);
    }
    for (SubMeshContainer& container : _containers)
        if (container.NeedsUpdate())
            container.Update(worldToContainer);
    _additions.clear();
}

// ---- Containers -------------------------------------------------------------------------------------------

int MaterialMeshGroup::SubMeshContainer::KeptVertices() const
{
    int count = 0;
    for (const Detail& subMesh : SubMeshes)
        count += subMesh->IsMarkedForDeletion ? 0 : subMesh->VertexCount;
    for (const EnqueuedMesh* addition : Additions)
        count += addition->Place->VertexCount;
    return count;
}

bool MaterialMeshGroup::SubMeshContainer::NeedsUpdate() const
{
    return !Additions.empty() ||
           std::ranges::any_of(SubMeshes, &SubMeshDetail::IsMarkedForDeletion,
                               [](const Detail& subMesh) -> const SubMeshDetail& { return *subMesh; });
}

void MaterialMeshGroup::SubMeshContainer::Update(const glm::mat4& worldToContainer)
{
    Mesh& mesh = *Component->SharedMesh();
    Mesh::Indices indices = mesh.Triangles();
    RemoveMarked(mesh, indices);
    for (const EnqueuedMesh* addition : std::exchange(Additions, {}))
        Add(*addition, mesh, indices, worldToContainer);
    mesh.SetTriangles(std::move(indices));
    Component->SetSharedMesh(&mesh); // draws it anew
}

void MaterialMeshGroup::SubMeshContainer::RemoveMarked(Mesh& mesh, Mesh::Indices& indices)
{
    int vertices = 0, corners = 0; // removed so far
    for (const Detail& subMesh : SubMeshes)
    {
        const int start = subMesh->VertexStart - vertices, first = subMesh->IndexStart - corners;
        if (subMesh->IsMarkedForDeletion)
        {
            Erase(mesh.Vertices, start, subMesh->VertexCount);
            Erase(mesh.Normals, start, subMesh->VertexCount);
            Erase(mesh.Colors, start, subMesh->VertexCount);
            for (std::vector<glm::vec2>& channel : mesh.Uvs)
                Erase(channel, start, subMesh->VertexCount);
            Erase(indices, first, subMesh->IndexCount);
            vertices += subMesh->VertexCount;
            corners += subMesh->IndexCount;
            continue;
        }
        for (int i = first; i < first + subMesh->IndexCount; ++i)
            indices[size_t(i)] = uint16_t(indices[size_t(i)] - vertices);
        subMesh->VertexStart = start;
        subMesh->IndexStart = first;
    }
    std::erase_if(SubMeshes, [](const Detail& subMesh) { return subMesh->IsMarkedForDeletion; });
}

void MaterialMeshGroup::SubMeshContainer::Add(const EnqueuedMesh& addition, Mesh& mesh,
                                              Mesh::Indices& indices, const glm::mat4& worldToContainer)
{
    const Mesh& source = *addition.Source;
    const glm::mat4 place = worldToContainer * addition.LocalToWorld;
    const size_t before = mesh.Vertices.size(), count = source.Vertices.size();
    addition.Place->VertexStart = int(before);
    addition.Place->IndexStart = int(indices.size());
    SubMeshes.push_back(addition.Place);

    for (const uint16_t index : source.Triangles())
        indices.push_back(uint16_t(index + before));
    for (const glm::vec3& vertex : source.Vertices)
        mesh.Vertices.emplace_back(place * glm::vec4(vertex, 1));
    std::vector<glm::vec3> normals;
    for (const glm::vec3& normal : source.Normals)
        normals.push_back(glm::normalize(glm::mat3(place) * normal));
    Append(mesh.Normals, normals, before, count, glm::vec3(0, 0, -1));
    Append(mesh.Colors, source.Colors, before, count, draw::Color32());

    std::array<std::vector<glm::vec2>, Mesh::UvChannels> uvs = source.Uvs;
    if (addition.Modification)
        for (size_t i = 0; i < source.Uvs[0].size(); ++i)
        {
            const auto modified =
                addition.Modification->Modified(source.Uvs[0][i], {place[3].x, place[3].z}, true);
            uvs[0][i] = modified.Uv;
            for (const auto& [channel, value] : {std::pair(1, modified.Uv1), std::pair(2, modified.Uv2)})
                if (value)
                {
                    uvs[size_t(channel)].resize(count);
                    uvs[size_t(channel)][i] = *value;
                }
        }
    for (size_t channel = 0; channel < uvs.size(); ++channel)
        Append(mesh.Uvs[channel], uvs[channel], before, count, glm::vec2(0));
}

} // namespace velk
