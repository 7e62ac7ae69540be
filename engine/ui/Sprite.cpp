#include "engine/ui/Sprite.h"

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
    _ownedImage = image;
    _image = _ownedImage.get();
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

Ref<Texture> Sprite::AsTexture() const
{
    return _texture ? _texture : Make<Texture>(*_image);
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

} // namespace engine
