#include <cmath>
#include <map>
#include <random>

#include "engine/draw/Graphics.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiWorld.h"

using namespace engine;

// Only what has changed is laid out and drawn again, so code that forgets to report a change leaves something
// stale on the screen. A fresh copy of the canvas has nothing stale to show.
class RedrawTest : public UiWorld
{
protected:
    RedrawTest()
    {
        auto renderer = std::make_unique<draw::RecordingRenderer>();
        _renderer = renderer.get();
        draw::Graphics::Start(std::move(renderer), {});
    }

    ~RedrawTest() override
    {
        Runtime::Kill();
        draw::Graphics::Stop();
    }

    int Any(int count) { return int(_generator() % uint32_t(count)); }
    float AnyOf(std::initializer_list<float> values) { return values.begin()[Any(int(values.size()))]; }
    glm::vec2 AnySize() { return {AnyOf({0, 50, 200}), AnyOf({0, 50, 200})}; }
    SceneObject& AnyObject()
    {
        SceneObject* object = &CanvasObject();
        while (object->ChildCount() && (object == &CanvasObject() || Any(3)))
            object = &object->Child(Any(object->ChildCount()));
        return *object;
    }

    void AddBox(SceneObject& parent)
    {
        SceneObject& box = Box("box", {Any(400) - 200, Any(400) - 200}, AnySize(), &parent);
        box.Get<Image>()->SetColor({float(Any(255)) / 255, 0, 0, AnyOf({0, 1, 1})});
        if (Any(3) == 0)
            SceneObject::New("label", &box, true).Add<Text>().SetText("12");
    }
    void Change(SceneObject& object);

    // One line per visible quad, for each canvas.
    std::map<draw::MeshId, std::vector<std::string>> Drawn()
    {
        Compositor::DrawFrame();
        std::map<draw::MeshId, std::vector<std::string>> quads;
        for (const auto& drawn : _renderer->Passes().back().Draws)
        {
            const auto vertices = _renderer->VerticesOf(drawn.Call.Mesh);
            const auto indices = _renderer->IndicesOf(drawn.Call.Mesh).subspan(drawn.Call.FirstIndex);
            for (uint32_t i = 0; i < drawn.Call.IndexCount; i += 6)
            {
                const draw::Vertex &from = vertices[indices[i]], &to = vertices[indices[i + 2]];
                const glm::vec3 size = to.Position - from.Position;
                if (std::abs(size.x * size.y) > 1e-6f)
                    quads[drawn.Call.Mesh].push_back(fmt::format(
                        "{:.2f},{:.2f} to {:.2f},{:.2f}, red {}, alpha {}", from.Position.x, from.Position.y,
                        to.Position.x, to.Position.y, from.Color.R, from.Color.A));
            }
        }
        return quads;
    }

private:
    draw::RecordingRenderer* _renderer;
    std::minstd_rand _generator{17};
};

void RedrawTest::Change(SceneObject& object)
{
    if (&object == &CanvasObject() || Any(6) == 0)
        return AddBox(object);
    auto* graphic = object.Get<Graphic>();
    const bool isInRow = object.Parent()->Get<HorizontalLayoutGroup>(); // which then positions it
    switch (Any(19))
    {
    case 0:
        return object.SetActive(Any(3) > 0);
    case 1:
        return object.SetSizeDelta(AnySize());
    case 2:
        if (!isInRow)
            object.SetAnchoredPosition(glm::vec2(Any(600) - 300, Any(600) - 300));
        return;
    case 3:
        return object.SetLocalScale(AnyOf({0, 0.5f, 1, 1, 1}));
    case 4:
        return object.SetPivot({AnyOf({0, 0.5f, 1}), 0.5f});
    case 5:
        if (!isInRow)
            object.SetAnchors({AnyOf({0, 0.5f}), 0.5f}, {AnyOf({0.5f, 1}), 0.5f});
        return;
    case 6:
        return object.SetSiblingIndex(Any(4));
    case 7:
        if (SceneObject& parent = AnyObject(); !parent.IsChildOf(object))
            object.SetParent(&parent, Any(2) == 0);
        return;
    case 8:
        if (Any(4) == 0)
            Destroy(&object);
        return;
    case 9:
        return object.GetOrAdd<CanvasGroup>().SetAlpha(AnyOf({0, 0.5f, 1, 1}));
    case 10:
        return object.GetOrAdd<CanvasGroup>().SetIgnoresParentGroups(Any(2) == 0);
    case 11:
        return object.GetOrAdd<RectMask>().SetPadding(glm::vec4(AnyOf({0, 20})));
    case 12:
        return object.GetOrAdd<RectMask>().SetEnabled(Any(2) == 0);
    case 13:
        object.GetOrAdd<Canvas>().SetOverridesSorting(Any(2) == 0);
        return object.Get<Canvas>()->SetSortingOrder(Any(3) - 1);
    case 14:
        return object.GetOrAdd<HorizontalLayoutGroup>().SetPadding(glm::vec4(AnyOf({0, 30})));
    case 15:
        return object.SetMirrorsChildren(Any(2) == 0);
    case 16:
        if (auto* row = object.Get<HorizontalLayoutGroup>())
            row->SetEnabled(!row->IsEnabled());
        return;
    case 17:
        return graphic->SetEnabled(!graphic->IsEnabled());
    default:
        if (auto* text = object.Get<Text>())
            text->SetText(Any(3) ? std::to_string(Any(10000)) : "");
        graphic->SetColor({float(Any(255)) / 255, 0, 0, AnyOf({0, 0.5f, 1})});
    }
}

TEST_F(RedrawTest, RandomChangesLookLikeAFreshCopy)
{
    for (int game = 0; game < 100; ++game)
    {
        for (int i = 0; i < 20; ++i)
            Change(AnyObject());
        for (int frame = 0; frame < 100; ++frame)
        {
            for (int changes = Any(4); changes > 0; --changes)
                Change(AnyObject());
            Frame();
            SceneObject& copy = Instantiate(CanvasObject());
            const auto drawn = Drawn();
            Destroy(&copy);
            ASSERT_NE(drawn.size(), 1u) << "only one of them is seen: game " << game << ", frame " << frame;
            if (!drawn.empty())
            {
                ASSERT_EQ(drawn.begin()->second, drawn.rbegin()->second)
                    << "game " << game << ", frame " << frame;
            }
        }
        for (SceneObject* child : std::vector(CanvasObject().Children()))
            Destroy(child);
        Frame();
    }
}
