#include "framework/effects/mesh/MeshModification.h"

#include "engine/base/Errors.h"
#include "engine/core/RunStatic.h"

namespace velk
{

void IMeshModification::Apply(const Mesh& source, Mesh& target, const glm::mat4* meshLocalToWorld) const
{
    if (IsMergeOnly())
        throw NotImplemented("This modification is made for merging meshes");
    const glm::vec2 pivot =
        meshLocalToWorld ? glm::vec2((*meshLocalToWorld)[3].x, (*meshLocalToWorld)[3].z) : glm::vec2(0);
    const std::vector<glm::vec2> uvs = source.Uvs[0];
    for (size_t i = 0; i < uvs.size(); ++i)
    {
        const Coordinates modified = Modified(uvs[i], pivot, false);
        const std::optional<glm::vec2> channels[] = {modified.Uv, modified.Uv1, modified.Uv2};
        for (size_t channel = 0; channel < std::size(channels); ++channel)
            if (channels[channel])
            {
                target.Uvs[channel].resize(uvs.size());
                target.Uvs[channel][i] = *channels[channel];
            }
    }
}

void IMeshModification::Apply(MeshFilter& filter) const
{
    if (!filter.SharedMesh())
        return;
    const Ref<Mesh> modified = Clone(*filter.SharedMesh());
    Apply(*filter.SharedMesh(), *modified, &filter.Owner().LocalToWorld());
    filter.SetSharedMesh(modified);
}

// ---- Replacing and restoring ------------------------------------------------------------------------------

void MeshModificationWrapper::OnCreate()
{
    Component::OnCreate();
    _meshFilter = Get<MeshFilter>();
    _originalMesh = _meshFilter ? _meshFilter->SharedMesh() : nullptr;
}

void MeshModificationWrapper::SetModifiedMesh(Mesh* modifiedMesh)
{
    if (_meshFilter)
        _meshFilter->SetSharedMesh(modifiedMesh);
}

void MeshModificationWrapper::RestoreOriginalMesh(bool destroyModifiedMesh)
{
    if (!_meshFilter)
        return;
    Mesh* modified = _meshFilter->SharedMesh();
    if (destroyModifiedMesh && modified != _originalMesh)
        Destroy(modified);
    _meshFilter->SetSharedMesh(_originalMesh);
}

void MeshModificationWrapper::SetNewOriginalMesh(Mesh* modifiedMesh)
{
    _originalMesh = modifiedMesh;
    SetModifiedMesh(modifiedMesh);
}

namespace
{
struct CachedMesh
{
    Ref<Mesh> Original, Modified;
    int Hash;
};
RunStatic<std::vector<CachedMesh>> TheCache;
} // namespace

void CachedMeshModifications::CacheModifiedMesh(Mesh& originalMesh, Mesh& modifiedMesh, int hash)
{
    std::erase_if(*TheCache, [&](const CachedMesh& cached) {
        return cached.Original == &originalMesh && cached.Hash == hash;
    });
    TheCache->push_back({&originalMesh, &modifiedMesh, hash});
}

bool CachedMeshModifications::TrySetCachedModifiedMesh(MeshModificationWrapper& wrapper, int hash)
{
    for (const CachedMesh& cached : *TheCache)
        if (cached.Hash == hash && cached.Modified && cached.Original == wrapper.OriginalMesh())
        {
            wrapper.SetModifiedMesh(cached.Modified);
            return true;
        }
    return false;
}

void CachedMeshModifications::ClearCache(bool destroyMeshes)
{
    if (destroyMeshes)
        for (const CachedMesh& cached : *TheCache)
            Destroy(cached.Modified.Get());
    TheCache->clear();
}

} // namespace velk
