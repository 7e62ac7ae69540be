#include <algorithm>
#include <map>

#include <glm/gtc/matrix_transform.hpp>
#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/Texture.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/mesh/MergedMesh.h"
#include "framework/effects/mesh/MeshMerger.h"

namespace velk
{
namespace
{

class Merging : public EffectWorld
{
protected:
    explicit Merging(bool withPixels = false) : EffectWorld(withPixels)
    {
        Merger = &SceneObject::New("Merger").Add<MeshMerger>();
    }

    // A fan with the given number of vertices.
    template <class T = Mesh>
    static Ref<T> Fan(int vertices)
    {
        Ref<T> mesh = Make<T>();
        mesh->Vertices.resize(size_t(vertices));
        mesh->Uvs[0].resize(size_t(vertices), {1, 1});
        std::vector<int> triangles;
        for (int i = 0; i < vertices; ++i)
        {
            mesh->Vertices[size_t(i)] = {i, i % 2, 0};
            if (i >= 2)
                triangles.insert(triangles.end(), {0, i - 1, i});
        }
        mesh->SetTriangles(triangles);
        return mesh;
    }
    std::vector<int> VerticesOfContainers() const
    {
        std::vector<int> counts;
        for (const MeshFilter* container : Merger->GetMergedMeshes())
            counts.push_back(int(container->SharedMesh()->Vertices.size()));
        return counts;
    }

    MeshMerger* Merger;
    Ref<Material> Red = Make<Material>(), Blue = Make<Material>();
};

using Triangle = std::array<float, 9>;

void AddTriangles(const Mesh& mesh, const glm::mat4& localToWorld, std::vector<Triangle>& triangles)
{
    const Mesh::Indices& indices = mesh.Triangles();
    for (size_t i = 0; i < indices.size(); i += 3)
    {
        Triangle triangle;
        for (size_t corner = 0; corner < 3; ++corner)
        {
            const glm::vec3 position(localToWorld * glm::vec4(mesh.Vertices[indices[i + corner]], 1));
            std::copy_n(&position.x, 3, triangle.begin() + long(corner * 3));
        }
        triangles.push_back(triangle);
    }
}

// After any changes, exactly the triangles of the current parts are drawn.
TEST_F(Merging, MergesExactlyTheCurrentPartsAfterRandomChanges)
{
    struct Part
    {
        MergedMeshID Id;
        Ref<Mesh> Source;
        glm::mat4 LocalToWorld;
        const Material* Color;
    };
    std::vector<Part> parts;
    int longest = 0;
    for (int round = 0; round < 120; ++round)
    {
        for (int change = random::Range(0, 6); change > 0; --change)
            if (parts.empty() || random::Range(0, 100) < 55)
            {
                Part part;
                part.Source = Fan(random::Range(3, 9000));
                part.LocalToWorld = glm::translate(glm::mat4(1), {round, change, 0});
                part.Color = random::Range(0, 2) ? Red : Blue;
                part.Id =
                    Merger->EnqueueMesh(const_cast<Material*>(part.Color), *part.Source, part.LocalToWorld);
                parts.push_back(part);
            }
            else
            {
                const auto removed = parts.begin() + random::Range(0, int(parts.size()));
                EXPECT_TRUE(Merger->EnqueueMeshRemoval(removed->Id));
                EXPECT_FALSE(Merger->EnqueueMeshRemoval(removed->Id));
                parts.erase(removed);
            }
        Frame();
        if (round % 15 != 0)
            continue;
        for (const Material* color : {Red.Get(), Blue.Get()})
        {
            std::vector<Triangle> expected, merged;
            for (const Part& part : parts)
                if (part.Color == color)
                    AddTriangles(*part.Source, part.LocalToWorld, expected);
            for (const MeshFilter* container : Merger->GetMergedMeshForMaterial(color))
            {
                const Mesh& mesh = *container->SharedMesh();
                EXPECT_EQ(mesh.Uvs[0].size(), mesh.Vertices.size());
                longest = std::max(longest, int(mesh.Vertices.size()));
                AddTriangles(mesh, glm::mat4(1), merged);
            }
            std::ranges::sort(expected);
            std::ranges::sort(merged);
            ASSERT_EQ(merged, expected) << "round " << round;
        }
    }
    EXPECT_LE(longest, MaterialMeshGroup::MaxVertices);
}

TEST_F(Merging, PutsAMeshIntoTheFirstContainerWithRoom)
{
    for (const int vertices : {40000, 40000, 20000})
        Merger->EnqueueMesh(Red, *Fan(vertices), glm::mat4(1));
    Frame();
    EXPECT_EQ(VerticesOfContainers(), (std::vector{60000, 40000}));
    EXPECT_NO_THROW(Merger->EnqueueMesh(Red, *Fan(MaterialMeshGroup::MaxVertices), glm::mat4(1)));
    EXPECT_THROW(Merger->EnqueueMesh(Red, *Fan(MaterialMeshGroup::MaxVertices + 1), glm::mat4(1)),
                 ArgumentError);
}

TEST_F(Merging, NumbersIdsPerMaterial)
{
    const Ref<Mesh> mesh = Fan(3);
    EXPECT_EQ(Merger->EnqueueMesh(Red, *mesh, glm::mat4(1)).ToString(), "GID: 1, ID: 1");
    EXPECT_EQ(Merger->EnqueueMesh(Red, *mesh, glm::mat4(1)).ToString(), "GID: 1, ID: 2");
    const MergedMeshID blue = Merger->EnqueueMesh(Blue, *mesh, glm::mat4(1));
    EXPECT_EQ(blue.ToString(), "GID: 2, ID: 1");
    Merger->EnqueueMeshRemoval(blue);
    Frame();
    EXPECT_EQ(VerticesOfContainers(), std::vector{6}) << "a mesh that is removed at once is never seen";
}

TEST_F(Merging, PadsVertexDataThatOnlySomeMeshesHave)
{
    const Ref<Mesh> plain = Fan(3), colored = Fan(3);
    colored->Colors.assign(3, {255, 0, 0, 255});
    Merger->EnqueueMesh(Red, *plain, glm::mat4(1));
    Merger->EnqueueMesh(Red, *colored, glm::translate(glm::mat4(1), {5, 2, -3}),
                        std::make_shared<MeshUV2Modification>());
    Frame();
    const Mesh& merged = *Merger->GetMergedMeshes().front()->SharedMesh();
    ASSERT_EQ(merged.Colors.size(), 6u);
    EXPECT_EQ(merged.Colors[0], draw::Color32());
    EXPECT_EQ(merged.Colors[3], (draw::Color32{255, 0, 0, 255}));
    ASSERT_EQ(merged.Uvs[1].size(), 6u);
    EXPECT_EQ(merged.Uvs[1][4], glm::vec2(5, -3)) << "its place, seen from above";
}

TEST_F(Merging, ModificationsTransformTextureCoordinates)
{
    const Ref<Mesh> mesh = Fan(3);
    const Ref<Mesh> target = Clone(*mesh);
    MeshUVModification({0.5f, 0.5f}, {0.5f, 0}).Apply(*mesh, *target);
    EXPECT_EQ(target->Uvs[0][0], glm::vec2(1, 0.5f));
    MeshUV123Modification({1, 1}, {0.25f, 0.75f}, 3).Apply(*mesh, *target);
    EXPECT_EQ(target->Uvs[2][2], glm::vec2(0.25f, 3));
    EXPECT_THROW(MeshUV2Modification().Apply(*mesh, *target), NotImplemented);
}

TEST_F(Merging, ObjectsWithTheSameMeshShareItsModifiedVersion)
{
    const Ref<Mesh> original = Fan(3);
    const auto object = [&]() -> MeshModificationWrapper& {
        SceneObject& part = SceneObject::New("Part");
        part.Add<MeshFilter>().SetSharedMesh(original);
        return part.Add<MeshModificationWrapper>();
    };
    MeshModificationWrapper &first = object(), &second = object();
    constexpr int leftHalf = 1, rightHalf = 2;
    const Ref<Mesh> modified = Clone(*original);
    MeshUVModification({0.5f, 1}, {0, 0}).Apply(*original, *modified);
    CachedMeshModifications::CacheModifiedMesh(*original, *modified, leftHalf);

    EXPECT_FALSE(CachedMeshModifications::TrySetCachedModifiedMesh(first, rightHalf));
    for (MeshModificationWrapper* wrapper : {&first, &second})
    {
        EXPECT_TRUE(CachedMeshModifications::TrySetCachedModifiedMesh(*wrapper, leftHalf));
        EXPECT_EQ(wrapper->Get<MeshFilter>()->SharedMesh(), modified);
    }
    first.RestoreOriginalMesh(false);
    EXPECT_EQ(first.Get<MeshFilter>()->SharedMesh(), original);
    EXPECT_EQ(second.Get<MeshFilter>()->SharedMesh(), modified);
}

TEST_F(Merging, DrawsManySpritesInOneCallAndUploadsOnlyChangedContainers)
{
    const Ref<Mesh> sprite = Fan(4);
    std::vector<MergedMeshID> ids;
    const auto frame = [this] {
        Frame();
        Compositor::DrawFrame();
        return draw::Graphics::Renderer().Stats();
    };
    SceneObject::New("Camera").Add<Camera>();
    for (int i = 0; i < 10000; ++i)
        ids.push_back(Merger->EnqueueMesh(Red, *sprite, glm::mat4(1)));
    const draw::FrameStats all = frame();
    EXPECT_EQ(all.DrawCalls, 1);
    EXPECT_GE(all.Triangles, 20000);

    const MergedMeshID alone = Merger->EnqueueMesh(Blue, *sprite, glm::mat4(1));
    frame();
    Merger->EnqueueMeshRemoval(alone);
    Merger->EnqueueMesh(Blue, *sprite, glm::mat4(1));
    EXPECT_LT(frame().UploadedBytes, 10000);
    for (size_t i = 0; i < ids.size(); i += 2)
        Merger->EnqueueMeshRemoval(ids[i]);
    frame();
    EXPECT_EQ(VerticesOfContainers(), (std::vector{20000, 4}));
}

// ---- With real pixels ------------------------------------------------------------------------------------

class MergedPictures : public Merging
{
protected:
    MergedPictures() : Merging(true)
    {
        Eye = &SceneObject::New("Camera").Add<Camera>();
        Eye->Owner().SetLocalPosition({0, 0, -10});
        Eye->SetOrthographicSize(4);
        Eye->SetTargetTexture(Target);
        Merger->Owner().SetLayer(MergedLayer);
        Merger->Owner().SetLocalPosition({1, 2, 0});
    }
    std::vector<uint8_t> PictureOf(int layer)
    {
        Eye->SetCullingMask(1u << layer);
        Eye->RenderNow();
        return Target->ReadPixels();
    }

    static constexpr int MergedLayer = 5;
    Ref<Texture> Target = Texture::Temporary({128, 128});
    Camera* Eye;
};

TEST_F(MergedPictures, MatchTheUnmergedPartsPixelByPixel)
{
    if (!draw::Graphics::HasRealRenderer())
        GTEST_SKIP() << "no OpenGL ES here";
    struct Part
    {
        MergedMeshID Id;
        SceneObject* Object;
    };
    std::vector<Part> parts;
    std::vector<uint8_t> before;
    for (int round = 0; round < 40; ++round)
    {
        for (int change = 0; change < 3; ++change)
            if (parts.size() < 4 || random::Range(0, 100) < 55)
            {
                // Transparent parts, so that the order shows, at positions that floats hold exactly.
                SceneObject& object = SceneObject::New("Part");
                object.SetLocalPosition(
                    {float(random::Range(-16, 16)) / 4, float(random::Range(-16, 16)) / 4, 0});
                object.SetLocalScale(float(random::Range(1, 5)) / 4);
                const Ref<Mesh> mesh = Fan(random::Range(3, 9));
                mesh->Colors.assign(mesh->Vertices.size(), {uint8_t(random::Range(0, 256)),
                                                            uint8_t(random::Range(0, 256)), 90, 160});
                auto& filter = object.Add<MeshFilter>();
                filter.SetSharedMesh(mesh);
                object.Add<MeshRenderer>().SetMaterial(Red);
                parts.push_back({Merger->EnqueueMesh(Red, *mesh, object.LocalToWorld()), &object});
            }
            else
            {
                const auto removed = parts.begin() + random::Range(0, int(parts.size()));
                Merger->EnqueueMeshRemoval(removed->Id);
                Destroy(removed->Object);
                parts.erase(removed);
            }
        Frame();
        const std::vector<uint8_t> expected = PictureOf(0);
        ASSERT_NE(expected, before) << "round " << round;
        ASSERT_EQ(PictureOf(MergedLayer) == expected, true) << "round " << round;
        before = expected;
    }
}

// ---- Permanent merging -----------------------------------------------------------------------------------

// Counts as loaded from content, since meshes made at run time aren't merged.
struct ContentMesh : Mesh
{
    ContentMesh() { SetLoadedInstanceId(); }
};

class BatchMerging : public Merging
{
protected:
    BatchMerging()
    {
        Batch = &SceneObject::New("Batch").Add<MergedMesh>();
        for (const int vertices : {3, 40000, 40000})
        {
            SceneObject& part = SceneObject::New("Part", &Batch->Owner());
            part.SetLocalPosition({5, 0, 0});
            part.Add<MeshFilter>().SetSharedMesh(Fan<ContentMesh>(vertices));
            part.Add<MeshRenderer>().SetMaterial(Red);
        }
    }
    std::vector<size_t> Sizes() const
    {
        std::vector<size_t> sizes;
        for (const MeshFilter* container : Batch->Containers())
            sizes.push_back(container->SharedMesh()->Vertices.size());
        return sizes;
    }
    MergedMesh* Batch;
};

TEST_F(BatchMerging, TurnsEachMeshIntoABone)
{
    Batch->MergeChildren();
    EXPECT_EQ(Sizes(), (std::vector<size_t>{40003, 40000}));
    const Mesh& merged = *Batch->Containers().front()->SharedMesh();
    EXPECT_EQ(merged.Vertices[2], glm::vec3(7, 0, 0));
    EXPECT_EQ(merged.Triangles()[3], 3) << "the second fan begins after the first";
    EXPECT_EQ(merged.BindPoses, std::vector(2, glm::mat4(1)));
    EXPECT_EQ(merged.BoneWeights[2].Bones[0], 0);
    EXPECT_EQ(merged.BoneWeights[3].Bones[0], 1);
    EXPECT_EQ(merged.Normals.size(), merged.Vertices.size());
}

TEST_F(BatchMerging, KeepsMergedMeshesUntilCleared)
{
    Batch->MergeChildren();
    Batch->MergeChildrenAndDestroy();
    EXPECT_EQ(Sizes(), (std::vector<size_t>{40006, 40000, 40000, 40000}));
    Frame();
    EXPECT_EQ(Batch->Owner().Find("Part")->Get<MeshFilter>(), nullptr) << "its object stays";
    Batch->Clear();
    Frame();
    EXPECT_EQ(Batch->Owner().Children().size(), 3u);
    Batch->MergeChildren();
    EXPECT_TRUE(Sizes().empty()) << "nothing is left to merge";
}

} // namespace
} // namespace velk
