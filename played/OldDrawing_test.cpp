#include "engine/draw/Graphics.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Compositor.h"
#include "engine/ui/Graphic.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

// A graphic that changes without being marked as changed leaves its old picture on the screen.
class OldDrawing : public PlayedGame
{
protected:
    // Two opposite corners of everything that is drawn.
    static std::vector<glm::vec3> Drawn()
    {
        Compositor::DrawFrame();
        const auto& renderer = dynamic_cast<const draw::RecordingRenderer&>(draw::Graphics::Renderer());
        std::vector<glm::vec3> corners;
        for (const auto& pass : renderer.Passes())
            for (const auto& [call, shader, keywords] : pass.Draws)
            {
                const auto vertices = renderer.VerticesOf(call.Mesh);
                const auto indices = renderer.IndicesOf(call.Mesh).subspan(call.FirstIndex, call.IndexCount);
                for (size_t i = 0; i < indices.size(); i += 6)
                {
                    const draw::Vertex &from = vertices[indices[i]], &to = vertices[indices[i + 2]];
                    if (from.Position != to.Position)
                        corners.insert(corners.end(), {from.Position, to.Position});
                }
            }
        return corners;
    }
    static void CompareWithNewDrawing()
    {
        const std::vector<glm::vec3> before = Drawn();
        for (const Canvas* canvas : Canvas::Roots())
            for (Graphic* graphic : canvas->Owner().GetAllInChildren<Graphic>())
                graphic->MarkVerticesDirty();
        const std::vector<glm::vec3> redrawn = Drawn();
        if (const auto old = std::ranges::mismatch(before, redrawn).in1; old != before.end())
            ADD_FAILURE() << "something outdated is drawn at " << old->x << ", " << old->y;
        else
            EXPECT_EQ(before.size(), redrawn.size());
    }
};

} // namespace

TEST_F(OldDrawing, NoTurboFlamesRemainIfItEndedWhileTheCarWasParked)
{
    Do("unit 6");
    Do("run 1");
    _driver.AddWatch(&OldDrawing::CompareWithNewDrawing);
    Do("drag slot:0 track");
    Do("turbo 2");
    Do("run 1");
    Do("tap slot:0");
    Do("run 3");
    Do("drag slot:0 track");
    Do("run 0.5");
}

} // namespace played
