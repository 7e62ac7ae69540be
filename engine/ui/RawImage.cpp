#include "engine/ui/RawImage.h"

namespace engine
{

void RawImage::Describe(TypeBuilder<RawImage>& type)
{
    type.Base<Graphic>().Property("uv", &RawImage::UvRect, &RawImage::SetUvRect);
}

void RawImage::SetTexture(Texture* texture)
{
    if (texture == _texture)
        return;
    _texture = texture;
    MarkVerticesDirty();
}

void RawImage::SetUvRect(const Rect& rect)
{
    if (rect == _uvRect)
        return;
    _uvRect = rect;
    MarkVerticesDirty();
}

void RawImage::SetNativeSize()
{
    if (_texture)
        Owner().SetSize(_texture->Size());
}

draw::TextureView RawImage::TextureOfMesh() const
{
    return _texture ? _texture->View() : Graphic::TextureOfMesh();
}

void RawImage::Fill(MeshBuffer& mesh)
{
    const auto color = draw::Color32::From(GetColor().ToVector());
    if (!_texture)
        return mesh.AddPlain(LocalRect(), color);
    const draw::TextureView& view = _texture->View();
    mesh.AddQuad(LocalRect(), Rect::Between(view.Area.Lerp(_uvRect.Min), view.Area.Lerp(_uvRect.Max())),
                 color, view.Page);
}

} // namespace engine
