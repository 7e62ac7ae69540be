#pragma once

#include <memory>
#include <span>
#include <vector>

#include <glm/vec2.hpp>
#include <glm/vec4.hpp>

#include "engine/base/Rect.h"
#include "engine/core/Object.h"

namespace engine::draw
{
struct SpriteImage;
struct TextureView;
} // namespace engine::draw

namespace engine
{

class Texture;

// One picture of the game's art, by name: `Assets::Load<Sprite>("coin")`. A missing one shows a
// placeholder and logs one line.
class Sprite : public Asset
{
public:
    static void Describe(TypeBuilder<Sprite>& type);

    // Pixels of the art per world unit.
    static constexpr float PixelsPerUnit = 100.f;

    Sprite();
    explicit Sprite(const draw::SpriteImage& image);
    // A picture made at run time.
    explicit Sprite(Ref<Texture> texture);
    ~Sprite() override;

    glm::vec2 Size() const;   // pixels of a 1080 wide screen
    Rect Bounds() const;      // world units, around the pivot
    glm::vec2 Pivot() const;  // 0 to 1
    glm::vec4 Border() const; // left, bottom, right, top: what a 9-slice doesn't stretch

    // The visible shape of the picture, in world units around the pivot, counter-clockwise. Traced when the
    // art is built; the whole rectangle if it wasn't.
    const std::vector<glm::vec2>& Outline() const;

    const draw::SpriteImage& Image() const { return *_image; }
    const draw::TextureView& View() const; // where its pixels are stored
    Ref<Texture> AsTexture() const;

private:
    const draw::SpriteImage* _image;
    std::shared_ptr<const draw::SpriteImage> _ownedImage;
    Ref<Texture> _texture;
    mutable std::vector<glm::vec2> _outline;
};

} // namespace engine
