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

// Pads lists that only some meshes have, so that they don't shift against the vertices.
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
void MoveDown(std::vector<T>& list, int from, int to, int count)
{
    if (from != to && !list.empty())
        std::copy_n(list.begin() + from, count, list.begin() + to);
}

} // namespace

std::string MergedMeshID::ToString() const
{
    return fmt::format("GID: {}, ID: {}", GroupID, ID);
}

void ApplyMergeAction(OnMergeAction action, MeshFilter& source)
{
    if (action == OnMergeAction::DeactivateParentObject)
        source.Owner().SetActive(false);
    else if (action == OnMergeAction::DestroyParentObject)
        Destroy(&source);
    else if (auto* renderer = source.Get<MeshRenderer>();
             renderer && action == OnMergeAction::DisableRenderer)
        renderer->SetEnabled(false);
}

MeshFilter& NewMeshContainer(SceneObject& parent, Material* material)
{
    SceneObject& object = SceneObject::New(parent.Name(), &parent);
    object.SetLayer(parent.Layer());
    auto& filter = object.Add<MeshFilter>();
    filter.SetSharedMesh(Make<Mesh>());
    object.Add<MeshRenderer>().SetMaterial(material);
    return filter;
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
    const auto subMesh = std::make_shared<SubMeshDetail>();
    subMesh->VertexCount = int(mesh.Vertices.size());
    subMesh->IndexCount = int(mesh.Triangles().size());
    _subMeshes[++_lastSubMeshID] = subMesh;
    _additions.push_back({object, &mesh, localToWorld, std::move(modification), subMesh});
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

void MaterialMeshGroup::Apply(const glm::mat4& worldToContainer, OnMergeAction onMergeAction)
{
    if (!std::exchange(_isDirty, false))
        return;
    // Meshes that were removed before they were merged are dropped.
    std::erase_if(_additions,
                  [](const EnqueuedMesh& addition) { return addition.SubMesh->IsMarkedForDeletion; });
    std::vector<int> vertices; // of each container after the update
    for (const SubMeshContainer& container : _containers)
        vertices.push_back(container.KeptVertices());
    for (const EnqueuedMesh& addition : _additions)
    {
        const int added = addition.SubMesh->VertexCount;
        size_t index = 0;
        while (index < vertices.size() && vertices[index] + added > MaxVertices)
            ++index;
        if (index == vertices.size())
        {
            GetNewMaterialGroupContainer();
            vertices.push_back(0);
        }
        vertices[index] += added;
        _containers[index].Additions.push_back(&addition);
        if (addition.Filter)
            ApplyMergeAction(onMergeAction, *addition.Filter);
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
    Component->SetSharedMesh(&mesh); // redraws it
}

// Moves the remaining meshes down over the removed ones.
void MaterialMeshGroup::SubMeshContainer::RemoveMarked(Mesh& mesh, Mesh::Indices& indices)
{
    const auto forEachList = [&mesh](auto&& act) {
        act(mesh.Vertices);
        act(mesh.Normals);
        act(mesh.Colors);
        for (std::vector<glm::vec2>& channel : mesh.Uvs)
            act(channel);
    };
    int vertexCount = 0, indexCount = 0; // kept so far
    for (const Detail& subMesh : SubMeshes)
    {
        if (subMesh->IsMarkedForDeletion)
            continue;
        const int shift = subMesh->VertexStart - vertexCount;
        forEachList(
            [&](auto& list) { MoveDown(list, subMesh->VertexStart, vertexCount, subMesh->VertexCount); });
        MoveDown(indices, subMesh->IndexStart, indexCount, subMesh->IndexCount);
        for (int i = indexCount; i < indexCount + subMesh->IndexCount; ++i)
            indices[size_t(i)] = uint16_t(indices[size_t(i)] - shift);
        subMesh->VertexStart = vertexCount;
        subMesh->IndexStart = indexCount;
        vertexCount += subMesh->VertexCount;
        indexCount += subMesh->IndexCount;
    }
    forEachList([&](auto& list) { list.resize(std::min(list.size(), size_t(vertexCount))); });
    indices.resize(size_t(indexCount));
    std::erase_if(SubMeshes, [](const Detail& subMesh) { return subMesh->IsMarkedForDeletion; });
}

void MaterialMeshGroup::SubMeshContainer::Add(const EnqueuedMesh& addition, Mesh& mesh,
                                              Mesh::Indices& indices, const glm::mat4& worldToContainer)
{
    const Mesh& source = *addition.Source;
    const glm::mat4 toContainer = worldToContainer * addition.LocalToWorld;
    const size_t before = mesh.Vertices.size(), count = source.Vertices.size();
    addition.SubMesh->VertexStart = int(before);
    addition.SubMesh->IndexStart = int(indices.size());
    SubMeshes.push_back(addition.SubMesh);

    for (const uint16_t index : source.Triangles())
        indices.push_back(uint16_t(index + before));
    for (const glm::vec3& vertex : source.Vertices)
        mesh.Vertices.emplace_back(toContainer * glm::vec4(vertex, 1));
    std::vector<glm::vec3> normals;
    for (const glm::vec3& normal : source.Normals)
        normals.push_back(glm::normalize(glm::mat3(toContainer) * normal));
    Append(mesh.Normals, normals, before, count, glm::vec3(0, 0, -1));
    Append(mesh.Colors, source.Colors, before, count, draw::Color32());

    std::array<std::vector<glm::vec2>, Mesh::UvChannels> uvs = source.Uvs;
    if (addition.Modification)
        for (size_t i = 0; i < source.Uvs[0].size(); ++i)
        {
            const auto modified =
                addition.Modification->Modified(source.Uvs[0][i], {toContainer[3].x, toContainer[3].z}, true);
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
