#include "engine/ui/Sprite.h"

#include <algorithm>

#include "engine/draw/SpriteImage.h"
#include "engine/ui/Texture.h"

namespace engine
{

void Sprite::Describe(TypeBuilder<Sprite>& type)
{
    type.Base<Asset>();
}

Sprite::Sprite() : _image(&draw::SpriteImages::Require("")) {}

Sprite::Sprite(const draw::SpriteImage& image) : _image(&image)
{
    SetName(image.Name);
}

Sprite::Sprite(Ref<engine::Texture> texture) : _texture(std::move(texture))
{
    auto image = std::make_shared<draw::SpriteImage>();
    image->Size = _texture->Size();
    image->Trimmed = {{0.f, 0.f}, image->Size};
    image->Area = _texture->View().Area;
    _made = image;
    _image = _made.get();
}

Sprite::~Sprite() = default;

glm::vec2 Sprite::Size() const
{
    return _image->Size;
}

glm::vec2 Sprite::Pivot() const
{
    return _image->Pivot;
}

glm::vec4 Sprite::Border() const
{
    return _image->Border;
}

Rect Sprite::Bounds() const
{
    const glm::vec2 size = Size() / PixelsPerUnit;
    return {-Pivot() * size, size};
}

const draw::TextureView& Sprite::View() const
{
    return _texture ? _texture->View() : _image->View();
}

const std::vector<glm::vec2>& Sprite::Outline() const
{
    if (!_outline.empty())
        return _outline;
    const Rect bounds = Bounds();
    if (_image->Outline.size() < 3)
        _outline = {bounds.Min, {bounds.Max().x, bounds.Min.y}, bounds.Max(), {bounds.Min.x, bounds.Max().y}};
    else
        for (const glm::vec2& point : _image->Outline)
            _outline.push_back(bounds.Min + point / PixelsPerUnit);
    return _outline;
}

// ---- Triangles ------------------------------------------------------------------------------------------

namespace
{

float Cross(glm::vec2 a, glm::vec2 b, glm::vec2 c)
{
    return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

bool Holds(glm::vec2 a, glm::vec2 b, glm::vec2 c, glm::vec2 point)
{
    return Cross(a, b, point) >= 0.f && Cross(b, c, point) >= 0.f && Cross(c, a, point) >= 0.f;
}

} // namespace

// Cuts off one ear after another.
std::vector<int> Triangulate(std::span<const glm::vec2> polygon)
{
    std::vector<int> triangles;
    std::vector<int> left;
    float area = 0.f;
    for (size_t i = 0; i < polygon.size(); ++i)
    {
        left.push_back(int(i));
        area += Cross({0.f, 0.f}, polygon[i], polygon[(i + 1) % polygon.size()]);
    }
    if (area < 0.f)
        std::reverse(left.begin(), left.end());

    const auto isEar = [&](size_t at)
    {
        const size_t count = left.size();
        const int before = left[(at + count - 1) % count], tip = left[at], after = left[(at + 1) % count];
        const glm::vec2 a = polygon[size_t(before)], b = polygon[size_t(tip)], c = polygon[size_t(after)];
        if (Cross(a, b, c) <= 0.f)
            return false;
        for (const int other : left)
            if (other != before && other != tip && other != after && Holds(a, b, c, polygon[size_t(other)]))
                return false;
        return true;
    };

    while (left.size() >= 3)
    {
        size_t at = 0;
        while (at < left.size() && !isEar(at))
            ++at;
        if (at == left.size())
            at = 0; // it crosses itself: any cut is as good as another
        const size_t count = left.size();
        triangles.insert(triangles.end(), {left[(at + count - 1) % count], left[at], left[(at + 1) % count]});
        left.erase(left.begin() + long(at));
    }
    return triangles;
}

} // namespace engine
