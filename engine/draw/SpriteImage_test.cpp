#include <algorithm>

#include <gmock/gmock.h>
#include <lz4.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/draw/SharedPages.h"
#include "engine/draw/SpriteImage.h"
#include "engine/draw/TextLayout.h"

namespace engine::draw
{
namespace
{

using ::testing::HasSubstr;

constexpr int PageBytes = (1024 * 1024 + 512 * 512 + 256 * 256) * 4; // with all levels

std::string Packed(glm::ivec2 size)
{
    const std::string pixels(size_t(size.x * size.y * 4), '\x7f');
    std::string packed(size_t(LZ4_compressBound(int(pixels.size()))), '\0');
    const int count =
        LZ4_compress_default(pixels.data(), packed.data(), int(pixels.size()), int(packed.size()));
    packed.resize(size_t(count));
    return packed;
}

class SpriteImageTest : public ::testing::Test
{
protected:
    SpriteImageTest()
    {
        const std::string first = Packed({1024, 1024}), second = Packed({512, 512}),
                          third = Packed({256, 256}), large = Packed({100, 60});
        files::Write(Folder / "ui.pixels", first + second + third);
        files::Write(Folder / "large.pixels", large);
        files::Write(Folder / "broken.pixels", "nonsense");
        files::Write(Folder / "sprites.json",
                     fmt::format(R"({{"pages": [
                         {{"file": "ui.pixels", "size": [1024, 1024], "levels": [{}, {}, {}]}},
                         {{"file": "large.pixels", "size": [100, 60], "levels": [{}]}},
                         {{"file": "broken.pixels", "size": [100, 60], "levels": [8]}}],
                         "sprites": {{
                         "car": {{"page": 0, "area": [512, 256, 128, 64], "size": [320, 240], "trim": [58, 30]}},
                         "button": {{"page": 0, "area": [0, 0, 64, 64], "border": [1, 2, 3, 4]}},
                         "back": {{"page": 1, "area": [0, 0, 100, 60]}},
                         "torn": {{"page": 2, "area": [0, 0, 100, 60]}},
                         "nowhere": {{"page": 7, "area": [0, 0, 100, 60]}}}}}})",
                                 first.size(), second.size(), third.size(), large.size()));
        log::TakeLines();
        Graphics::Start(std::make_unique<RecordingRenderer>(), {.ArtFolder = Folder.Path()});
    }
    ~SpriteImageTest() override { Graphics::Start(nullptr, {.ArtFolder = "out/assets/pictures"}); }

    // The bytes uploaded by a frame that shows this texture.
    static int Uploaded(TextureId texture = TextureId::None)
    {
        Graphics::Renderer().BeginFrame();
        Graphics::Upload();
        Graphics::Renderer().BeginPass({});
        Graphics::Renderer().Draw({.Texture = texture});
        Graphics::Renderer().EndPass();
        return Graphics::Renderer().Stats().UploadedBytes;
    }

    const TemporaryFolder Folder;
};

TEST_F(SpriteImageTest, PicturesKnowTheirAreaSizeAndTrimming)
{
    const SpriteImage* car = SpriteImages::Find("car");
    ASSERT_TRUE(car);
    EXPECT_EQ(car->Size, glm::vec2(320.f, 240.f));
    EXPECT_EQ(car->Trimmed, Rect(58.f, 30.f, 128.f, 64.f));
    EXPECT_EQ(car->View().Area, Rect(0.5f, 0.25f, 0.125f, 0.0625f));
    EXPECT_EQ(SpriteImages::Find("button")->Border, glm::vec4(1.f, 2.f, 3.f, 4.f));
    EXPECT_EQ(car->ReadPixels(), std::vector<uint8_t>(128 * 64 * 4, 0x7f)) << "without the rest of the page";
}

TEST_F(SpriteImageTest, PagesAreLoadedWhenFirstUsed)
{
    EXPECT_EQ(Uploaded(), 0);
    SpriteImages::Find("car")->View();
    SpriteImages::Find("button")->View();
    EXPECT_EQ(Uploaded(), PageBytes);
    EXPECT_EQ(Uploaded(), 0);
    EXPECT_EQ(Uploaded(SpriteImages::Find("back")->View().Texture), 100 * 60 * 4);

    Graphics::SetPixelScale(0.5f); // a small window has no use for the largest level
    EXPECT_EQ(Uploaded(), 512 * 512 * 4);
    EXPECT_EQ(log::TakeLines().size(), 1u); // the picture that names no page
}

TEST_F(SpriteImageTest, NewPagesReplaceInvisibleOnes)
{
    constexpr int capacity = int(SharedPages::InitialCapacity);
    std::string pages, sprites;
    for (int i = 0; i <= capacity; ++i)
    {
        pages += fmt::format(R"({}{{"file": "ui.pixels", "size": [1024, 1024], "levels": [{}, {}, {}]}})",
                             i ? ", " : "", Packed({1024, 1024}).size(), Packed({512, 512}).size(),
                             Packed({256, 256}).size());
        sprites += fmt::format(R"({}"{}": {{"page": {}, "area": [0, 0, 64, 64]}})", i ? ", " : "", i, i);
    }
    const TemporaryFolder otherFolder;
    files::Write(otherFolder / "ui.pixels", *files::Read(Folder / "ui.pixels"));
    files::Write(otherFolder / "sprites.json",
                 fmt::format(R"({{"pages": [{}], "sprites": {{{}}}}})", pages, sprites));
    Graphics::Start(std::make_unique<RecordingRenderer>(), {.ArtFolder = otherFolder.Path()});
    const auto pageOf = [](int i) { return int(SpriteImages::Require(std::to_string(i)).View().Page); };
    const auto seeAllBut = [&](int hidden) {
        for (int i = 0; i <= capacity; ++i)
            if (i != hidden)
                pageOf(i);
    };
    seeAllBut(capacity);
    const int freed = pageOf(3);
    TextLayout text;
    text.Set(R"(<sprite name="3">)", {}, {100.f, 100.f});
    EXPECT_FALSE(Graphics::MakeRoom());
    EXPECT_EQ(Uploaded(), capacity * PageBytes);

    for (int turn = 0; turn < 2; ++turn)
    {
        seeAllBut(3);
        EXPECT_TRUE(Graphics::MakeRoom());
    }
    seeAllBut(3);
    EXPECT_FALSE(Graphics::MakeRoom());
    EXPECT_EQ(pageOf(capacity), freed);
    EXPECT_EQ(Uploaded(), PageBytes) << "the others stayed";

    std::vector<Vertex> corners;
    text.Write(corners, {});
    EXPECT_NE(corners.at(0).Page, freed) << "a picture that returns gets a new place";
}

TEST_F(SpriteImageTest, ADamagedPageNeverShowsWhatWasReadBefore)
{
    struct Renderer : RecordingRenderer
    {
        void UpdateTexture(TextureId texture, const TextureRegion& region,
                           std::span<const uint8_t> pixels) override
        {
            RecordingRenderer::UpdateTexture(texture, region, pixels);
            Last.assign(pixels.begin(), pixels.end());
        }

        std::vector<uint8_t> Last;
    };
    const std::string file = Folder / "large.pixels", whole = *files::Read(file);
    for (const std::string& damaged : {std::string(), whole.substr(0, 9), std::string(whole.size(), '\x7f')})
    {
        files::Write(file, damaged);
        auto renderer = std::make_unique<Renderer>();
        const std::vector<uint8_t>& last = renderer->Last;
        Graphics::Start(std::move(renderer), {.ArtFolder = Folder.Path()});
        SpriteImages::Find("car")->View(); // in the same frame
        Uploaded(SpriteImages::Find("back")->View().Texture);
        EXPECT_EQ(last.size(), 100u * 60u * 4u);
        EXPECT_EQ(std::ranges::count(last, 0x7f), 0);
    }
}

TEST_F(SpriteImageTest, MissingAndBrokenPicturesShowAPlaceholderAndOneLogLine)
{
    for (int time = 0; time < 2; ++time)
    {
        EXPECT_EQ(SpriteImages::Require("ghost").View(), SpriteImages::Require("nowhere").View());
        EXPECT_GT(SpriteImages::Require("ghost").Size.x, 0.f);
        Uploaded(SpriteImages::Require("torn").View().Texture);
    }
    std::string lines;
    for (const LogLine& line : log::TakeLines())
        lines += line.Text + "\n";
    EXPECT_THAT(lines, HasSubstr("\"ghost\""));
    EXPECT_THAT(lines, HasSubstr("\"nowhere\" is broken"));
    EXPECT_THAT(lines, HasSubstr("broken.pixels is missing or broken"));
    EXPECT_EQ(std::ranges::count(lines, '\n'), 4); // "nowhere" once when read and once when requested
}

} // namespace
} // namespace engine::draw
