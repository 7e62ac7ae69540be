#include <algorithm>
#include <map>

#include <glm/gtc/matrix_transform.hpp>
#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "engine/core/TestWorld.h"
#include "engine/ui/Material.h"
#include "framework/effects/mesh/MeshMerger.h"

namespace velk
{
namespace
{

class Merging : public TestWorld
{
protected:
    Merging() { Merger = &SceneObject::New("Merger").Add<MeshMerger>(); }

    // A fan of so many vertices.
    static Ref<Mesh> Fan(int vertices)
    {
        Ref<Mesh> mesh = Make<Mesh>();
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

void AddTriangles(const Mesh& mesh, const glm::mat4& place, std::vector<Triangle>& triangles)
{
    const Mesh::Indices& indices = mesh.Triangles();
    for (size_t i = 0; i < indices.size(); i += 3)
    {
        Triangle triangle;
        for (size_t corner = 0; corner < 3; ++corner)
        {
            const glm::vec3 at(place * glm::vec4(mesh.Vertices[indices[i + corner]], 1));
            std::copy_n(&at.x, 3, triangle.begin() + long(corner * 3));
        }
        triangles.push_back(triangle);
    }
}

// Whatever comes and goes, all triangles of the parts are drawn, and no others.
TEST_F(Merging, PartsComeAndGoByChanceAndThePictureStaysThatOfTheParts)
{
    struct Part
    {
        MergedMeshID Id;
        Ref<Mesh> Source;
        glm::mat4 Place;
        const Material* Color;
    };
    std::vector<Part> parts;
    int longest = 0;
    for (int round = 0; round < 120; ++round)
    {
        for (int change = random::Range(0, 6); change > 0; --change)
            if (parts.empty() || random::Range(0, 100) < 55)
            {
                Part part{{},
                          Fan(random::Range(3, 9000)),
                          glm::translate(glm::mat4(1), {round, change, 0}),
                          random::Range(0, 2) ? Red : Blue};
                part.Id = Merger->EnqueueMesh(const_cast<Material*>(part.Color), *part.Source, part.Place);
                parts.push_back(part);
            }
            else
            {
                const auto gone = parts.begin() + random::Range(0, int(parts.size()));
                EXPECT_TRUE(Merger->EnqueueMeshRemoval(gone->Id));
                EXPECT_FALSE(Merger->EnqueueMeshRemoval(gone->Id));
                parts.erase(gone);
            }
        Frame();
        if (round % 15 != 0)
            continue;
        for (const Material* color : {Red.Get(), Blue.Get()})
        {
            std::vector<Triangle> expected, merged;
            for (const Part& part : parts)
                if (part.Color == color)
                    AddTriangles(*part.Source, part.Place, expected);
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
    EXPECT_LE(longest, MaterialMeshGroup::MostVertices);
}

TEST_F(Merging, AMeshGoesWhereItFitsFirst)
{
    for (const int vertices : {40000, 40000, 20000})
        Merger->EnqueueMesh(Red, *Fan(vertices), glm::mat4(1));
    Frame();
    EXPECT_EQ(VerticesOfContainers(), (std::vector{60000, 40000}));
    EXPECT_NO_THROW(Merger->EnqueueMesh(Red, *Fan(65535), glm::mat4(1)));
    EXPECT_THROW(Merger->EnqueueMesh(Red, *Fan(65535 + 1), glm::mat4(1)), ArgumentError);
}

TEST_F(Merging, IdsCountWithinTheirMaterial)
{
    const Ref<Mesh> mesh = Fan(3);
    EXPECT_EQ(Merger->EnqueueMesh(Red, *mesh, glm::mat4(1)).ToString(), "GID: 1, ID: 1");
    EXPECT_EQ(Merger->EnqueueMesh(Red, *mesh, glm::mat4(1)).ToString(), "GID: 1, ID: 2");
    const MergedMeshID blue = Merger->EnqueueMesh(Blue, *mesh, glm::mat4(1));
    EXPECT_EQ(blue.ToString(), "GID: 2, ID: 1");
    Merger->EnqueueMeshRemoval(blue);
    Frame();
    EXPECT_EQ(VerticesOfContainers(), std::vector{6}) << "what was removed at once is never seen";
}

TEST_F(Merging, ListsThatOnlySomeMeshesHaveStayInStepWithTheVertices)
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
    EXPECT_EQ(merged.Uvs[1][4], glm::vec2(5, -3)) << "where it stands, seen from above";
}

TEST_F(Merging, AModificationShowsAnotherPartOfThePicture)
{
    const Ref<Mesh> mesh = Fan(3);
    const Ref<Mesh> target = Clone(*mesh);
    MeshUVModification({0.5f, 0.5f}, {0.5f, 0}).Apply(*mesh, *target);
    EXPECT_EQ(target->Uvs[0][0], glm::vec2(1, 0.5f));
    MeshUV123Modification({1, 1}, {0.25f, 0.75f}, 3).Apply(*mesh, *target);
    EXPECT_EQ(target->Uvs[2][2], glm::vec2(0.25f, 3));
    EXPECT_THROW(MeshUV2Modification().Apply(*mesh, *target), NotImplemented);
}

} // namespace
} // namespace velk
