#include <set>

#include <gmock/gmock.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Capture.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiWorld.h"
#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/WindowBlurredBackground.h"

using namespace velk;
using testing::ElementsAre;
using testing::Pair;

namespace
{

struct BlurTest : UiWorld
{
    BlurTest()
    {
        auto renderer = std::make_unique<draw::RecordingRenderer>();
        Renderer = renderer.get();
        draw::Graphics::Start(std::move(renderer), {});
        Renderer->BeginFrame();
    }
    ~BlurTest() override
    {
        Runtime::Kill();
        draw::Graphics::Stop();
    }

    draw::RecordingRenderer* Renderer;
};

TEST_F(BlurTest, BlursASmallCopyHorizontallyAndVertically)
{
    const Ref<Material> blur = Make<Material>("WindowBlur");
    const Ref<Texture> picture = CachedRenderTextures::CreateBackground(blur);
    ASSERT_TRUE(picture);

    std::vector<std::pair<int, int>> passes; // and the width they write to
    for (const auto& blit : Renderer->Blits())
        passes.emplace_back(blit.ShaderPass, blit.Size.x);
    EXPECT_THAT(passes, ElementsAre(Pair(0, 270), Pair(3, 270), Pair(4, 270), Pair(3, 270), Pair(4, 270),
                                    Pair(0, 1080)));

    EXPECT_EQ(Renderer->TargetsInUse(), 1);
    CachedRenderTextures::ReleaseBackground(picture);
    EXPECT_EQ(Renderer->TargetsInUse(), 0);
    EXPECT_FALSE(CachedRenderTextures::CreateBackground(nullptr));
}

TEST_F(BlurTest, EachWindowKeepsOnePictureUntilDestroyed)
{
    SceneObject& behind = SceneObject::New("Behind", &CanvasObject(), true);
    auto& image = behind.Add<RawImage>();
    auto& background = behind.Add<WindowBlurredBackground>();
    EXPECT_FALSE(image.IsEnabled());

    background.CreateBackground(); // no material
    EXPECT_FALSE(image.IsEnabled());

    background.BlurMaterial = Make<Material>("WindowBlur");
    background.CreateBackground();
    background.CreateBackground();
    EXPECT_TRUE(image.IsEnabled());
    EXPECT_EQ(Renderer->TargetsInUse(), 1);

    Destroy(&behind);
    Frame();
    EXPECT_EQ(Renderer->TargetsInUse(), 0);
    EXPECT_TRUE(CachedRenderTextures::ActiveRenderTextures().empty());
}

TEST_F(BlurTest, ResizingTheScreenSoonUpdatesThePicture)
{
    SceneObject& behind = SceneObject::New("Behind", &CanvasObject(), true);
    auto& image = behind.Add<RawImage>();
    auto& background = behind.Add<WindowBlurredBackground>();
    background.BlurMaterial = Make<Material>("WindowBlur");
    background.CreateBackground();
    Frame();

    std::set<int> widths; // of the pictures taken while the edge is dragged for a second
    for (float width = 600; width < 1200; width += 10)
    {
        Screen::FitToWindow({width, 900});
        Frame();
        widths.insert(image.GetTexture()->Size().x);
    }
    EXPECT_LE(widths.size(), 5u) << "each takes megabytes";
    Frame(0.5);
    EXPECT_EQ(image.GetTexture()->Size(), glm::ivec2(Screen::Size()));
    EXPECT_EQ(Renderer->TargetsInUse(), 1);
}

TEST_F(BlurTest, LostPicturesAreCapturedAgainEvenForHiddenWindows)
{
    CanvasObject().Get<Canvas>()->SetMode(CanvasMode::World);
    Box("Game", {}, {100, 100});
    const auto open = [&](const char* name) {
        SceneObject& window = Box(name, {}, {100, 100});
        window.Add<CanvasGroup>();
        window.Add<BaseWindowController>();
        SceneObject& behind = SceneObject::New("Behind", &window, true);
        behind.Add<RawImage>();
        auto& background = behind.Add<WindowBlurredBackground>();
        background.BlurMaterial = Make<Material>("WindowBlur");
        background.CreateBackground();
        return &background;
    };
    WindowBlurredBackground* lower = open("Lower");
    open("Upper");
    lower->SetEnabled(false);
    Renderer->BeginFrame();

    Capture::OnPicturesLost().Dispatch();

    std::vector<uint32_t> boxes; // in each picture
    for (const auto& pass : Renderer->Passes())
    {
        boxes.push_back(0);
        for (const auto& draw : pass.Draws)
            boxes.back() += draw.Call.IndexCount / 6;
    }
    EXPECT_THAT(boxes, ElementsAre(1, 2));
    EXPECT_FALSE(lower->Get<RawImage>()->IsEnabled());
}

} // namespace
