#include <gmock/gmock.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/draw/Shader.h"
#include "engine/draw/SpriteImage.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/DrawList.h"
#include "engine/ui/Material.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiWorld.h"
#include "engine/world/MeshRenderer.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

class DrawListTest : public UiWorld
{
protected:
    DrawListTest()
    {
        auto renderer = std::make_unique<draw::RecordingRenderer>();
        _renderer = renderer.get();
        draw::Graphics::Start(std::move(renderer), {});
    }

    ~DrawListTest() override
    {
        Runtime::Kill();
        draw::Graphics::Stop();
    }

    int DrawCalls()
    {
        Compositor::DrawFrame();
        return _renderer->Stats().DrawCalls;
    }

    // The red value of each visible quad, in drawing order.
    std::vector<int> Drawn()
    {
        Compositor::DrawFrame();
        std::vector<int> reds;
        for (const auto& pass : _renderer->Passes())
            for (const auto& drawn : pass.Draws)
            {
                const auto vertices = _renderer->VerticesOf(drawn.Call.Mesh);
                const auto indices = _renderer->IndicesOf(drawn.Call.Mesh);
                for (uint32_t i = 0; i < drawn.Call.IndexCount; i += 6)
                {
                    const draw::Vertex& corner = vertices[indices[drawn.Call.FirstIndex + i]];
                    const draw::Vertex& opposite = vertices[indices[drawn.Call.FirstIndex + i + 2]];
                    if (corner.Position != opposite.Position)
                        reds.push_back(corner.Color.R);
                }
            }
        return reds;
    }

    SceneObject& Red(int red, glm::vec2 at = {}, SceneObject* parent = nullptr)
    {
        SceneObject& box = Box("box", at, {100, 100}, parent);
        box.Get<Image>()->SetColor({float(red) / 255.f, 0, 0});
        return box;
    }

    draw::RecordingRenderer* _renderer;
};

TEST_F(DrawListTest, TheTreesOrderIsTheDrawingOrder)
{
    SceneObject& one = Red(1);
    Red(2, {}, &one);
    SceneObject& three = Red(3);
    Red(4);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2, 3, 4));
    one.SetAsLastSibling();
    EXPECT_THAT(Drawn(), ElementsAre(3, 4, 1, 2));
    one.SetActive(false);
    EXPECT_THAT(Drawn(), ElementsAre(3, 4));
    one.SetActive(true);
    Destroy(&three);
    Frame();
    EXPECT_THAT(Drawn(), ElementsAre(4, 1, 2));

    // A nested canvas that sorts itself isn't drawn at its place in the tree.
    auto& canvas = one.Add<Canvas>();
    canvas.SetOverridesSorting(true);
    canvas.SetSortingOrder(-1);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2, 4));
}

// Such as a progress bar, which starts empty.
TEST_F(DrawListTest, DrawsEmptyObjectsOnceTheyGrow)
{
    SceneObject& bar = Red(1);
    bar.SetSizeDelta({0, 100});
    for (int frame = 0; frame < 3; ++frame)
        EXPECT_THAT(Drawn(), IsEmpty());
    bar.SetSizeDelta({50, 100});
    EXPECT_THAT(Drawn(), ElementsAre(1));
}

// Such as the main screen behind a window, whose background is a still picture of it.
TEST_F(DrawListTest, WhatAnOpaquePictureHidesFillsNoPixels)
{
    auto& windowCamera = SceneObject::New("Window camera").Add<Camera>();
    windowCamera.SetDepth(1);
    SceneObject& window = MakeCanvas("Window");
    window.Get<Canvas>()->SetWorldCamera(&windowCamera);
    auto& fade = window.Add<CanvasGroup>();
    SceneObject& picture = SceneObject::New("Picture", &window, true);
    picture.SetSizeDelta({1080, 1920});
    picture.Add<Image>().CoversScreen = true;
    const auto isScreenHidden = [&] {
        Compositor::DrawFrame();
        return _renderer->Passes()[0].Setup.Viewport->Size == glm::vec2(0);
    };
    EXPECT_TRUE(isScreenHidden());

    fade.SetAlpha(0.9f);
    EXPECT_FALSE(isScreenHidden()) << "while the window opens";

    fade.SetAlpha(1);
    picture.Get<Image>()->SetColor({1, 1, 1, 0});
    EXPECT_FALSE(isScreenHidden()) << "once the picture has faded away";
}

TEST_F(DrawListTest, PicturesColoursAndLabelsShareOneDrawCall)
{
    for (int i = 0; i < 20; ++i)
    {
        SceneObject& box = Red(i);
        SceneObject::New("label", &box, true).Add<Text>().SetText("12");
    }
    EXPECT_EQ(DrawCalls(), 1);

    // Another material in the middle splits the batch in three.
    draw::Shaders::Add("//! shader Tests/Special\n//! pass\nvec4 Shade() { return Tint; }\n", "Special");
    const auto material = Make<Material>("Tests/Special");
    CanvasObject().Child(10).Get<Image>()->SetMaterial(material);
    EXPECT_EQ(DrawCalls(), 3);
}

TEST_F(DrawListTest, SendsOnlyWhatChanged)
{
    std::vector<SceneObject*> boxes;
    for (int i = 0; i < 1000; ++i)
        boxes.push_back(&Red(i % 255, {float(i), 0}));
    Compositor::BringUpToDate();
    const auto sentBy = [&](const std::function<void()>& change) {
        Compositor::DrawFrame();
        const int before = _renderer->Stats().UploadedBytes;
        change();
        Compositor::BringUpToDate();
        return _renderer->Stats().UploadedBytes - before;
    };
    EXPECT_EQ(sentBy([] {}), 0);
    EXPECT_EQ(sentBy([&] { boxes[5]->SetAnchoredPosition(glm::vec2(5, 0)); }), 0) << "where it is already";
    EXPECT_EQ(sentBy([&] { boxes[5]->SetAnchoredPosition(glm::vec2(6, 0)); }), 4 * int(sizeof(draw::Vertex)));
}

TEST_F(DrawListTest, ReusesTheBufferSpaceOfRemovedTexts)
{
    Red(1);
    for (size_t letters = 100; letters < 400; letters += 3)
    {
        SceneObject& label = SceneObject::New("label", &CanvasObject(), true);
        label.Add<Text>().SetText(std::string(letters, '8'));
        Compositor::DrawFrame();
        Destroy(&label);
        Frame();
    }
    EXPECT_THAT(Drawn(), ElementsAre(1));
    const draw::MeshId mesh = _renderer->Passes().back().Draws.front().Call.Mesh;
    EXPECT_LT(_renderer->VerticesOf(mesh).size(), 4 * 10000u);
}

TEST_F(DrawListTest, GroupsFadeTheirChildrenAndHideThemAtZero)
{
    SceneObject& panel = Red(1);
    Red(2, {}, &panel);
    auto& outer = CanvasObject().Add<CanvasGroup>();
    auto& group = panel.Add<CanvasGroup>();
    group.SetAlpha(0.5f);
    outer.SetAlpha(0.5f);
    Compositor::DrawFrame();
    const auto mesh = _renderer->Passes().front().Draws.front().Call.Mesh;
    EXPECT_EQ(_renderer->VerticesOf(mesh)[0].Color.A, 64);

    group.SetAlpha(0.f);
    EXPECT_THAT(Drawn(), IsEmpty());
    panel.Get<Image>()->SetColor({3 / 255.f, 0, 0}); // changes made while hidden show later
    group.SetAlpha(1.f);
    EXPECT_THAT(Drawn(), ElementsAre(3, 2));
}

TEST_F(DrawListTest, ObjectsIgnoringAFadedGroupStayVisible)
{
    SceneObject& panel = Red(1);
    Red(2, {}, &Red(4, {}, &panel)).Add<CanvasGroup>().SetIgnoresParentGroups(true);
    panel.Add<CanvasGroup>().SetAlpha(0.f);
    EXPECT_THAT(Drawn(), ElementsAre(2));
}

TEST_F(DrawListTest, MasksClipToTheirCurrentRectangle)
{
    SceneObject& view = Red(1);
    view.Add<RectMask>();
    Red(2, {80, 0}, &view);
    SceneObject& far = Red(3, {500, 0}, &view);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2));

    far.SetAnchoredPosition(glm::vec2(0, 0));
    EXPECT_THAT(Drawn(), ElementsAre(1, 2, 3));
    view.SetSizeDelta({20, 20});
    EXPECT_THAT(Drawn(), ElementsAre(1, 3));
    view.Get<RectMask>()->SetEnabled(false);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2, 3));
}

TEST_F(DrawListTest, OutsideCanvasesTheNearestIsDrawnLast)
{
    const auto makeQuad = [](int red, float distance) -> SceneObject& {
        SceneObject& object = SceneObject::New("quad");
        object.SetPosition({0, 0, distance});
        const Ref<Mesh> mesh = Make<Mesh>();
        mesh->Vertices = {{0, 0, 0}, {1, 0, 0}, {1, 1, 0}};
        mesh->SetTriangles(std::vector<int>{0, 1, 2});
        object.Add<MeshFilter>().SetSharedMesh(mesh);
        object.Add<MeshRenderer>().SetColor({float(red) / 255, 0, 0});
        return object;
    };
    SceneObject& near = makeQuad(1, 5);
    makeQuad(2, 8);
    EXPECT_THAT(Drawn(), ElementsAre(2, 1));
    near.SetPosition({0, 0, 9});
    EXPECT_THAT(Drawn(), ElementsAre(1, 2));
}

TEST_F(DrawListTest, SkipsObjectsThatFailToDraw)
{
    class Broken : public Graphic
    {
    public:
        void Fill(MeshBuffer& mesh) override
        {
            mesh.AddPlain(LocalRect(), {9, 0, 0, 255});
            throw Error("no model");
        }
    };
    Red(1);
    SceneObject::New("broken", &CanvasObject(), true).Add<Broken>();
    Red(2);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2));
    EXPECT_THAT(TakeErrors(), ElementsAre(testing::HasSubstr("no model")));
}

TEST_F(DrawListTest, ReactivationDoesNotRestoreOldParticles)
{
    auto& sparks = SceneObject::New("sparks", &CanvasObject(), true).Add<ParticleSystem>();
    sparks.SetPlaysOnActivation(false);
    sparks.SetEffect(Make<ParticleEffect>());
    sparks.Stop();
    sparks.Emit(1);
    EXPECT_EQ(Drawn().size(), 1u);
    sparks.Owner().SetActive(false);
    sparks.Owner().SetActive(true);
    EXPECT_THAT(Drawn(), IsEmpty());
}

TEST_F(DrawListTest, CanvasesIgnoreDepthAndMaterialWhenSorting)
{
    Red(1).SetAnchoredPosition(glm::vec3(0, 0, -500)); // nearer, but below
    Red(2).Get<Image>()->SetMaterial(Make<Material>());
    Red(3);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2, 3));
}

// As happens to a label in a closed window when the game's window is resized.
TEST_F(DrawListTest, RefillsHiddenObjectsIfPicturesHaveMoved)
{
    struct Counted : Image
    {
        static void Describe(TypeBuilder<Counted>& type) { type.Base<Image>(); }
        void Fill(MeshBuffer& mesh) override
        {
            Image::Fill(mesh);
            ++Fills;
        }
        int Fills = 0;
    };
    auto& counted = SceneObject::New("counted", &Red(1), true).Add<Counted>();
    Compositor::DrawFrame();
    counted.Owner().SetActive(false);
    Compositor::DrawFrame();
    counted.Owner().SetActive(true);
    Compositor::DrawFrame();
    EXPECT_EQ(counted.Fills, 1) << "nothing changed meanwhile";

    counted.Owner().SetActive(false);
    Compositor::DrawFrame();
    DrawList::PicturesMoved();
    counted.Owner().SetActive(true);
    Compositor::DrawFrame();
    EXPECT_EQ(counted.Fills, 2);
}

TEST_F(DrawListTest, ChangingOnlyThePivotMovesThePicture)
{
    SceneObject& box = Red(1);
    const auto left = [this] {
        Compositor::DrawFrame();
        const auto& drawn = _renderer->Passes().back().Draws.front().Call;
        const auto vertices = _renderer->VerticesOf(drawn.Mesh);
        const auto indices = _renderer->IndicesOf(drawn.Mesh);
        float x = FLT_MAX;
        for (uint32_t i = 0; i < drawn.IndexCount; ++i)
            x = std::min(x, vertices[indices[drawn.FirstIndex + i]].Position.x);
        return x;
    };
    const float before = left();
    box.SetPivot({0, 0.5f});
    EXPECT_NEAR(left(), before + 0.5f, 1e-4f) << "half of a box of one world unit";
}

// Otherwise a pale line crosses buttons that are hardly higher than their borders.
TEST_F(DrawListTest, ASqueezedMiddleIsCutInsteadOfShrunk)
{
    draw::SpriteImage art;
    art.Size = {30, 30};
    art.Trimmed = {{}, art.Size};
    art.Border = glm::vec4(10);
    art.Area = {0, 0, 1, 1};
    auto& image = *Box("button", {}, {30, 21}).Get<Image>();
    image.SetSprite(Make<Sprite>(art));
    MeshBuffer mesh;
    image.Fill(mesh);
    ASSERT_EQ(mesh.Vertices.size(), 9u * 4);
    for (size_t i = 0; i < mesh.Vertices.size(); i += 4)
    {
        const draw::Vertex &lower = mesh.Vertices[i], &upper = mesh.Vertices[i + 2];
        EXPECT_NEAR((upper.UV.y - lower.UV.y) * art.Size.y, upper.Position.y - lower.Position.y, 1e-3f);
    }
}

TEST_F(DrawListTest, ResendsHiddenObjectsAfterARendererChange)
{
    SceneObject& window = MakeCanvas("Window");
    Red(1);
    Red(2, {}, &window);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2));
    window.SetActive(false);
    Drawn();

    auto renderer = std::make_unique<draw::RecordingRenderer>();
    _renderer = renderer.get();
    draw::Graphics::Start(std::move(renderer), {});
    DrawList::RendererChanged();
    EXPECT_THAT(Drawn(), ElementsAre(1));
    window.SetActive(true);
    EXPECT_THAT(Drawn(), ElementsAre(1, 2));
}
