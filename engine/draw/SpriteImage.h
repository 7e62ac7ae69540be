#pragma once

#include <string>
#include <string_view>
#include <vector>

#include <glm/vec2.hpp>
#include <glm/vec4.hpp>

#include "engine/draw/Texture.h"

namespace engine::draw
{

// One picture of an atlas. Sizes are reference pixels (of a 1080 wide screen), y up. Transparent edges aren't
// stored: `Trimmed` is the part of the picture that `View` shows.
struct SpriteImage
{
    std::string Name;
    glm::vec2 Size{0.f}; // of the whole picture
    Rect Trimmed;        // inside it
    glm::vec2 Pivot{0.5f};
    glm::vec4 Border{0.f};          // left, bottom, right, top: what a 9-slice doesn't stretch
    std::vector<glm::vec2> Outline; // traced, counter-clockwise, in picture pixels; may be empty

    // The first call has the page loaded. Call it again whenever a mesh is filled: the page may have moved.
    const TextureView& View() const;
    // The pixels of the `Trimmed` part, read from the file: RGBA with premultiplied alpha, rows from the
    // bottom up. Empty if the file is broken.
    std::vector<uint8_t> ReadPixels() const;

    int Page = -1; // of the atlas files
    Rect Area;     // on it, 0 to 1

private:
    mutable TextureView _view;
    mutable int _placementVersion = 0; // for which `_view` is valid
};

class SpriteImages
{
public:
    // Null if there is none. Pointers stay valid as long as the art folder stays the same.
    static const SpriteImage* Find(std::string_view name);
    // A missing or broken picture shows a placeholder and logs one line.
    static const SpriteImage& Require(std::string_view name);
    // In alphabetical order.
    static std::vector<std::string> Names();
};

} // namespace engine::draw
