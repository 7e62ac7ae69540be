#pragma once

#include <functional>
#include <map>
#include <memory>

#include "engine/ui/Material.h"
#include "engine/world/MeshRenderer.h"
#include "framework/effects/mesh/MeshModification.h"

namespace velk
{

// Identifies a mesh inside a merger, to remove it again.
struct MergedMeshID
{
    uint16_t GroupID = 0;
    uint32_t ID = 0;

    bool IsValid() const { return GroupID != 0 && ID != 0; }
    static MergedMeshID GetInvalid() { return {}; }
    std::string ToString() const; // "GID: 1, ID: 2"
    friend bool operator==(const MergedMeshID&, const MergedMeshID&) = default;
};

// What happens to a mesh's own object once the mesh is merged.
enum class OnMergeAction
{
    None,
    DisableRenderer,
    DeactivateParentObject,
    DestroyParentObject // destroys only its mesh: the object stays
};
void ApplyMergeAction(OnMergeAction action, MeshFilter& source);

// Creates an object below `parent` that draws its own mesh, which is still empty.
MeshFilter& NewMeshContainer(SceneObject& parent, Material* material);

// All merged meshes of one material. They are stored one after another in a few large meshes, the containers,
// each with at most as many vertices as 16-bit indices can address.
class MaterialMeshGroup
{
public:
    static constexpr int MaxVertices = 65535; // of a mesh or a container

    using ContainerFactory = std::function<MeshFilter&(Material*)>;
    MaterialMeshGroup(Material* material, ContainerFactory factory);

    uint16_t ID() const { return _id; }
    Material* GetMaterial() const { return _material; }

    // Queued until `Apply`. `object` may be null.
    MergedMeshID EnqueueMesh(Mesh& mesh, const glm::mat4& localToWorld, MeshFilter* object,
                             std::shared_ptr<const IMeshModification> modification);
    bool EnqueueMeshRemoval(MergedMeshID id); // false if it isn't there
    MeshFilter& GetNewMaterialGroupContainer();

    // Rebuilds the containers that change, each from its own data, and leaves the others alone.
    void Apply(const glm::mat4& worldToContainer, OnMergeAction onMergeAction);

    std::vector<MeshFilter*> Containers() const;

private:
    struct SubMeshDetail
    {
        int VertexStart = 0, VertexCount = 0, IndexStart = 0, IndexCount = 0;
        bool IsMarkedForDeletion = false;
    };
    using Detail = std::shared_ptr<SubMeshDetail>;
    struct EnqueuedMesh
    {
        Ref<MeshFilter> Filter;
        Ref<Mesh> Source;
        glm::mat4 LocalToWorld;
        std::shared_ptr<const IMeshModification> Modification;
        Detail SubMesh;
    };
    struct SubMeshContainer
    {
        Ref<MeshFilter> Component;
        std::vector<Detail> SubMeshes; // in the order of the mesh
        std::vector<const EnqueuedMesh*> Additions;

        int KeptVertices() const;
        bool NeedsUpdate() const;
        void Update(const glm::mat4& worldToContainer);
        void RemoveMarked(Mesh& mesh, Mesh::Indices& indices);
        void Add(const EnqueuedMesh& addition, Mesh& mesh, Mesh::Indices& indices,
                 const glm::mat4& worldToContainer);
    };

    uint16_t _id;
    uint32_t _lastSubMeshID = 0;
    Ref<Material> _material;
    ContainerFactory _factory;
    std::map<uint32_t, Detail> _subMeshes; // queued or merged, and not yet removed
    std::vector<SubMeshContainer> _containers;
    std::vector<EnqueuedMesh> _additions;
    bool _isDirty = false;
};

} // namespace velk
