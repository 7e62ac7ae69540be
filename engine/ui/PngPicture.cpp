#include "engine/ui/PngPicture.h"

#include <memory>

#include <png.h>

namespace engine
{

std::optional<PngPicture> PngPicture::Read(std::string_view file)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    const std::unique_ptr<png_image, decltype(&png_image_free)> reading(&png, &png_image_free);
    if (!png_image_begin_read_from_memory(&png, file.data(), file.size()) || png.width > MaxSide ||
        png.height > MaxSide)
        return {};

    png.format = PNG_FORMAT_RGBA;
    PngPicture picture{{png.width, png.height}, std::vector<uint8_t>(PNG_IMAGE_SIZE(png))};
    const int fromTheBottom = -picture.Size.x * 4;
    if (!png_image_finish_read(&png, nullptr, picture.Pixels.data(), fromTheBottom, nullptr))
        return {};
    return picture;
}

} // namespace engine
