#include "engine/world/MeshRenderer.h"

#include <glm/geometric.hpp>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/matrix.hpp>

#include "engine/ui/Material.h"

namespace engine
{
namespace
{

template <class T>
T At(const std::vector<T>& values, size_t index, const T& fallback)
{
    return index < values.size() ? values[index] : fallback;
}

constexpr draw::PropertyId MainTexture = draw::PropertyIdOf("_MainTex");

draw::TextureView PictureOf(const Material* material)
{
    return material ? material->Texture(MainTexture) : draw::TextureView{};
}

void Draw(const Mesh& mesh, const Color& tint, const Material* material, MeshBuffer& buffer)
{
    const draw::TextureView picture = PictureOf(material);
    std::vector<uint16_t> order; // the mesh's index for each corner in the buffer
    const auto corner = [&](size_t index) {
        draw::Vertex vertex;
        vertex.Position = mesh.Vertices[index];
        vertex.UV = picture.Area.Lerp(At(mesh.Uvs[0], index, glm::vec2(0.f)));
        vertex.Page = picture.Page;
        vertex.Color =
            draw::Color32::From(At(mesh.Colors, index, draw::Color32()).ToFloats() * tint.ToVector());
        vertex.Kind = picture.Texture == draw::TextureId::None ? draw::Fill::Plain : draw::Fill::Picture;
        return vertex;
    };
    for (int subMesh = 0; subMesh < mesh.SubMeshCount(); ++subMesh)
    {
        const Mesh::Indices& indices = mesh.Triangles(subMesh);
        for (size_t i = 0; i + 2 < indices.size(); i += 3)
        {
            buffer.AddTriangle(corner(indices[i]), corner(indices[i + 1]), corner(indices[i + 2]));
            order.insert(order.end(), {indices[i], indices[i + 1], indices[i + 2], indices[i + 2]});
        }
    }

    // Only the shaders of materials read the extras.
    if (!material)
        return;
    std::vector<draw::VertexExtras>& extras = buffer.Extras();
    for (size_t i = 0; i < order.size(); ++i)
    {
        const size_t index = order[i];
        extras[i].Normal = At(mesh.Normals, index, extras[i].Normal);
        extras[i].Tangent = At(mesh.Tangents, index, extras[i].Tangent);
        glm::vec4* channels[] = {&extras[i].UV1, &extras[i].UV2, &extras[i].UV3};
        for (size_t channel = 0; channel < std::size(channels); ++channel)
            *channels[channel] = glm::vec4(At(mesh.Uvs[channel + 1], index, glm::vec2(0.f)), 0.f, 0.f);
    }
}

} // namespace

// ---- Mesh of an object --------------------------------------------------------------------------------

void MeshFilter::Describe(TypeBuilder<MeshFilter>& type)
{
    type.Base<Component>().Property(
        "mesh", [](const MeshFilter& self) { return self._mesh; }, &MeshFilter::SetSharedMesh, Field::Main);
}

void MeshFilter::SetSharedMesh(Mesh* mesh)
{
    _mesh = mesh;
    if (IsCreated())
        if (auto* renderer = Get<MeshRenderer>())
            renderer->MarkVerticesDirty();
}

void MeshRenderer::Fill(MeshBuffer& buffer)
{
    const auto* filter = Get<MeshFilter>();
    if (filter && filter->SharedMesh())
        Draw(*filter->SharedMesh(), GetColor(), GetMaterial(), buffer);
}

draw::TextureView MeshRenderer::TextureOfMesh() const
{
    const draw::TextureView picture = PictureOf(GetMaterial());
    return picture.Texture == draw::TextureId::None ? Graphic::TextureOfMesh() : picture;
}

// ---- Bones --------------------------------------------------------------------------------------------

void SkinnedMeshRenderer::Describe(TypeBuilder<SkinnedMeshRenderer>& type)
{
    type.Base<Graphic>()
        .Property(
            "mesh", [](const SkinnedMeshRenderer& self) { return self._mesh; },
            &SkinnedMeshRenderer::SetSharedMesh, Field::Main)
        .Field("bones", &SkinnedMeshRenderer::_bones);
}

draw::TextureView SkinnedMeshRenderer::TextureOfMesh() const
{
    const draw::TextureView picture = PictureOf(GetMaterial());
    return picture.Texture == draw::TextureId::None ? Graphic::TextureOfMesh() : picture;
}

void SkinnedMeshRenderer::SetSharedMesh(Mesh* mesh)
{
    _mesh = mesh;
    MarkVerticesDirty();
}

void SkinnedMeshRenderer::SetBones(std::vector<Ref<SceneObject>> bones)
{
    _bones = std::move(bones);
    MarkVerticesDirty();
}

void SkinnedMeshRenderer::OnLateFrame()
{
    _boneVersions.resize(_bones.size());
    for (size_t i = 0; i < _bones.size(); ++i)
        if (_bones[i] &&
            std::exchange(_boneVersions[i], _bones[i]->PlacementVersion()) != _bones[i]->PlacementVersion())
            MarkVerticesDirty();
}

void SkinnedMeshRenderer::Bake(Mesh& target) const
{
    const glm::mat4 placement =
        glm::translate(glm::mat4(1.f), Owner().Position()) * glm::mat4_cast(Owner().Rotation());
    Pose(glm::inverse(placement), target);
}

void SkinnedMeshRenderer::Fill(MeshBuffer& buffer)
{
    if (!_mesh)
        return;
    const Ref<Mesh> posed = Make<Mesh>();
    Pose(Owner().WorldToLocal(), *posed);
    Draw(*posed, GetColor(), GetMaterial(), buffer);
}

// A vertex without weights, or whose bone was destroyed, stays where it was modelled.
void SkinnedMeshRenderer::Pose(const glm::mat4& fromWorld, Mesh& target) const
{
    target.Clear();
    if (!_mesh)
        return;
    const glm::mat4 resting = fromWorld * Owner().LocalToWorld();
    std::vector<glm::mat4> boneTransforms;
    for (size_t i = 0; i < _bones.size(); ++i)
        boneTransforms.push_back(_bones[i] ? fromWorld * _bones[i]->LocalToWorld() *
                                                 At(_mesh->BindPoses, i, glm::mat4(1.f))
                                           : resting);

    target.Uvs = _mesh->Uvs;
    target.Colors = _mesh->Colors;
    target.Tangents = _mesh->Tangents;
    target.Vertices.reserve(_mesh->Vertices.size());
    target.Normals.reserve(_mesh->Normals.size());
    for (size_t i = 0; i < _mesh->Vertices.size(); ++i)
    {
        glm::mat4 transform = resting;
        if (i < _mesh->BoneWeights.size())
        {
            const BoneWeight& weight = _mesh->BoneWeights[i];
            transform = glm::mat4(0.f);
            for (size_t b = 0; b < weight.Bones.size(); ++b)
                if (weight.Weights[b] != 0.f)
                    transform += At(boneTransforms, size_t(weight.Bones[b]), resting) * weight.Weights[b];
        }
        target.Vertices.emplace_back(transform * glm::vec4(_mesh->Vertices[i], 1.f));
        const glm::mat3 rotation(transform);
        if (i < _mesh->Normals.size())
            target.Normals.push_back(glm::normalize(rotation * _mesh->Normals[i]));
        if (i < target.Tangents.size())
            target.Tangents[i] =
                glm::vec4(glm::normalize(rotation * glm::vec3(target.Tangents[i])), target.Tangents[i].w);
    }
    for (int subMesh = 0; subMesh < _mesh->SubMeshCount(); ++subMesh)
        target.SetTriangles(_mesh->Triangles(subMesh), subMesh);
}

} // namespace engine
