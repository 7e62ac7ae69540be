#include "game/shell/mesh/CanvasMeshRenderer.h"

#include <algorithm>

#include <glm/geometric.hpp>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/matrix.hpp>

#include "engine/base/Euler.h"

namespace game
{
namespace
{

constexpr draw::PropertyId MainTexture = draw::PropertyIdOf("_MainTex");
constexpr draw::PropertyId MaterialColor = draw::PropertyIdOf("_Color");
constexpr draw::PropertyId MatCap = draw::PropertyIdOf("_MatCap");

struct Triangle
{
    size_t V1, V2, V3;
    float Z; // sum of all three
};

// Reused for every mesh, because models are redrawn in each frame.
struct Scratch
{
    std::vector<glm::vec3> Positions;
    std::vector<draw::Vertex> Vertices;
    std::vector<draw::VertexExtras> Extras;
    std::vector<Triangle> Triangles;
};

Scratch& SharedScratch()
{
    static Scratch scratch;
    return scratch;
}

template <class T>
T At(const std::vector<T>& values, size_t index, const T& fallback)
{
    return index < values.size() ? values[index] : fallback;
}

} // namespace

// ---- Providers --------------------------------------------------------------------------------------

void ACanvasMeshProvider::Describe(TypeBuilder<ACanvasMeshProvider>& type)
{
    type.Base<Component>().Field("uvChannel", &ACanvasMeshProvider::UVChannel);
}

draw::TextureView ACanvasMeshProvider::GetMainTexture() const
{
    return Material() ? Material()->Texture(MainTexture) : draw::TextureView{};
}

void ACanvasMeshProvider::AddMesh(MeshBuffer& buffer, const Mesh* mesh, const glm::mat4& matrix,
                                  const glm::mat4& normals, const Color& tint) const
{
    if (!mesh)
        return;
    const engine::Material* material = Material();
    const bool hasColor = material && material->Has(MaterialColor);
    const auto color =
        draw::Color32::From(tint.ToVector() * (hasColor ? material->Vector(MaterialColor) : glm::vec4(1.f)));
    const draw::TextureView texture = GetMainTexture();
    const bool isTextured = texture.Texture != draw::TextureId::None;

    Scratch& scratch = SharedScratch();
    const size_t count = mesh->Vertices.size();
    scratch.Positions.resize(count);
    scratch.Vertices.assign(count, {});
    scratch.Extras.assign(count, {});
    for (size_t i = 0; i < count; ++i)
    {
        const glm::vec3 position = matrix * glm::vec4(mesh->Vertices[i], 1.f);
        scratch.Positions[i] = position;
        draw::Vertex& vertex = scratch.Vertices[i];
        vertex.Position = {position.x, position.y, 0};
        vertex.UV = texture.Area.Lerp(At(mesh->Uvs[size_t(UVChannel)], i, glm::vec2(0.f)));
        vertex.Page = texture.Page;
        vertex.Color = color;
        vertex.Kind = isTextured ? draw::Fill::Picture : draw::Fill::Plain;
        scratch.Extras[i].Normal = normals * glm::vec4(At(mesh->Normals, i, {0, 0, 1}), 0.f);
        scratch.Extras[i].Tangent = matrix * At(mesh->Tangents, i, {1, 0, 0, 0});
    }

    for (int subMesh = 0; subMesh < mesh->SubMeshCount(); ++subMesh)
    {
        const Mesh::Indices& indices = mesh->Triangles(subMesh);
        scratch.Triangles.clear();
        for (size_t i = 0; i + 2 < indices.size(); i += 3)
        {
            const size_t a = indices[i], b = indices[i + 1], c = indices[i + 2];
            const glm::vec3 &p1 = scratch.Positions[a], &p2 = scratch.Positions[b],
                            &p3 = scratch.Positions[c];
            if (glm::cross(p2 - p1, p3 - p1).z <= 0)
                scratch.Triangles.push_back({a, b, c, p1.z + p2.z + p3.z});
        }
        std::ranges::stable_sort(scratch.Triangles, std::greater(), &Triangle::Z);
        for (const Triangle& triangle : scratch.Triangles)
        {
            std::vector<draw::VertexExtras>& extras = buffer.Extras();
            buffer.AddTriangle(scratch.Vertices[triangle.V1], scratch.Vertices[triangle.V2],
                               scratch.Vertices[triangle.V3]);
            extras.resize(buffer.Vertices.size());
            const size_t first = buffer.Vertices.size() - 4; // a quad with the last corner twice
            const size_t corners[] = {triangle.V1, triangle.V2, triangle.V3, triangle.V3};
            for (size_t i = 0; i < 4; ++i)
                extras[first + i] = scratch.Extras[corners[i]];
        }
    }
}

void CanvasMeshProvider::Describe(TypeBuilder<CanvasMeshProvider>& type)
{
    type.Base<ACanvasMeshProvider>()
        .Field("mesh", &CanvasMeshProvider::_mesh)
        .Field("material", &CanvasMeshProvider::_material);
}

void CanvasMeshProvider::OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix, const glm::mat4& normals,
                                        const Color& tint)
{
    AddMesh(buffer, _mesh, matrix, normals, tint);
}

void CanvasSceneMeshProvider::Describe(TypeBuilder<CanvasSceneMeshProvider>& type)
{
    type.Base<ACanvasMeshProvider>()
        .Field("filter", &CanvasSceneMeshProvider::_meshFilter)
        .Field("renderer", &CanvasSceneMeshProvider::_meshRenderer);
}

void CanvasSceneMeshProvider::OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix,
                                             const glm::mat4& normals, const Color& tint)
{
    AddMesh(buffer, _meshFilter ? _meshFilter->SharedMesh() : nullptr, matrix, normals, tint);
}

void CanvasSceneMeshProvider::Reset()
{
    _meshFilter = Get<MeshFilter>();
    _meshRenderer = Get<MeshRenderer>();
}

void CanvasSkinnedMeshProvider::Describe(TypeBuilder<CanvasSkinnedMeshProvider>& type)
{
    type.Base<ACanvasMeshProvider>().Field("renderer", &CanvasSkinnedMeshProvider::_meshRenderer);
}

void CanvasSkinnedMeshProvider::OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix,
                                               const glm::mat4& normals, const Color& tint)
{
    if (!_meshRenderer)
        return;
    static Mesh baked;
    _meshRenderer->Bake(baked);
    // The baked mesh already includes the object's scale.
    AddMesh(buffer, &baked, glm::scale(matrix, 1.f / Owner().LossyScale()), normals, tint);
}

void CanvasSkinnedMeshProvider::Reset()
{
    _meshRenderer = Get<SkinnedMeshRenderer>();
    Owner().SetLocalScale(1);
}

void CanvasMultiMeshProvider::Describe(TypeBuilder<CanvasMultiMeshProvider>& type)
{
    type.Base<ACanvasMeshProvider>()
        .Field("template", &CanvasMultiMeshProvider::TemplateToRender)
        .Field("material", &CanvasMultiMeshProvider::_material);
}

void CanvasMultiMeshProvider::OnPopulateMesh(MeshBuffer& buffer, const glm::mat4& matrix,
                                             const glm::mat4& normals, const Color& tint)
{
    if (!TemplateToRender)
        return;
    const std::vector<MeshFilter*> filters = TemplateToRender->GetAllInChildren<MeshFilter>();
    for (size_t i = filters.size(); i-- > 0;)
    {
        const glm::mat4& localToWorld = filters[i]->Owner().LocalToWorld();
        AddMesh(buffer, filters[i]->SharedMesh(), matrix * localToWorld,
                normals * glm::transpose(glm::inverse(localToWorld)), tint);
    }
}

// ---- CanvasMeshRenderer -----------------------------------------------------------------------------

void CanvasMeshRenderer::Describe(TypeBuilder<CanvasMeshRenderer>& type)
{
    type.Base<Graphic>()
        .Field("providers", &CanvasMeshRenderer::MeshProviders)
        .Field("root", &CanvasMeshRenderer::_rootTransform)
        .Field("rotation", &CanvasMeshRenderer::EulerRotation)
        .Field("scale", &CanvasMeshRenderer::ExplicitScale);
}

void CanvasMeshRenderer::OnCreate()
{
    Graphic::OnCreate();
    if (GetMaterial())
        OwnMaterial(); // each model has its own light
}

void CanvasMeshRenderer::SetRootTransform(SceneObject* root)
{
    _rootTransform = root;
    if (root)
        SetupSource(*root);
}

void CanvasMeshRenderer::SetupSource(SceneObject& root)
{
    MeshProviders.clear();
    auto add = [this](ACanvasMeshProvider& provider) {
        provider.Reset();
        MeshProviders.push_back(&provider);
    };
    for (SkinnedMeshRenderer* skinned : root.GetAllInChildren<SkinnedMeshRenderer>())
        add(skinned->Owner().GetOrAdd<CanvasSkinnedMeshProvider>());
    for (MeshRenderer* plain : root.GetAllInChildren<MeshRenderer>())
        add(plain->Owner().GetOrAdd<CanvasSceneMeshProvider>());
}

draw::TextureView CanvasMeshRenderer::TextureOfMesh() const
{
    const draw::TextureView texture = MeshProviders.empty() || !MeshProviders.front()
                                          ? draw::TextureView{}
                                          : MeshProviders.front()->GetMainTexture();
    return texture.Texture == draw::TextureId::None ? Graphic::TextureOfMesh() : texture;
}

void CanvasMeshRenderer::Fill(MeshBuffer& mesh)
{
    if (MeshProviders.empty())
        return;
    const engine::Material* source = MeshProviders.front() ? MeshProviders.front()->Material() : nullptr;
    if (source && GetMaterial() && source->Has(MatCap) && GetMaterial()->Has(MatCap))
        GetMaterial()->draw::Material::SetTexture(MatCap, source->Texture(MatCap));
    const glm::vec2 size = LocalRect().Size;
    const glm::mat4 toCanvas = glm::scale(glm::mat4_cast(FromEuler(EulerRotation)),
                                          glm::vec3(std::min(size.x, size.y) * 0.5f * ExplicitScale));
    for (const Ref<ACanvasMeshProvider>& provider : MeshProviders)
        if (provider)
        {
            const glm::mat4 matrix =
                _rootTransform ? toCanvas * _rootTransform->WorldToLocal() * provider->Owner().LocalToWorld()
                               : toCanvas;
            provider->OnPopulateMesh(mesh, matrix, glm::transpose(glm::inverse(matrix)), GetColor());
        }
}

} // namespace game
