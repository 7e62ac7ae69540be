#include <string>

#include <gmock/gmock.h>
#include <png.h>

#include "engine/ui/PngPicture.h"

using namespace engine;
using testing::ElementsAre;

namespace
{

std::string PngOf(int width, int height, const std::vector<uint8_t>& pixels)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = png_uint_32(width);
    png.height = png_uint_32(height);
    png.format = PNG_FORMAT_RGBA;
    std::string file(1 << 20, '\0');
    png_alloc_size_t size = file.size();
    png_image_write_to_memory(&png, file.data(), &size, 0, pixels.data(), 0, nullptr);
    file.resize(size);
    return file;
}

} // namespace

TEST(PngPictureTest, PixelsAreReadBottomUp)
{
    const auto picture = PngPicture::Read(PngOf(1, 2, {255, 0, 0, 255, 0, 0, 255, 128}));
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->Size, glm::ivec2(1, 2));
    EXPECT_THAT(picture->Pixels, ElementsAre(0, 0, 255, 128, 255, 0, 0, 255));
}

TEST(PngPictureTest, RejectsBrokenAndOversizedPictures)
{
    const std::string good = PngOf(64, 64, std::vector<uint8_t>(64 * 64 * 4, 7));
    EXPECT_TRUE(PngPicture::Read(good));
    for (const std::string& bad :
         {std::string(), std::string("<html>"), good.substr(0, good.size() / 2), good.substr(8),
          PngOf(1, PngPicture::MaxSide + 1, std::vector<uint8_t>(size_t(PngPicture::MaxSide + 1) * 4))})
        EXPECT_FALSE(PngPicture::Read(bad)) << bad.size() << " bytes";
}
