#include "engine/world/SpriteRenderer.h"

#include "engine/draw/SpriteImage.h"

namespace engine
{

void SpriteRenderer::Describe(TypeBuilder<SpriteRenderer>& type)
{
    type.Base<Graphic>()
        .Property(
            "sprite", [](const SpriteRenderer& self) { return self._sprite; }, &SpriteRenderer::SetSprite,
            Field::Main)
        .Field("flipX", &SpriteRenderer::_flipX)
        .Field("flipY", &SpriteRenderer::_flipY);
}

void SpriteRenderer::SetSprite(Sprite* sprite)
{
    if (_sprite == sprite)
        return;
    _sprite = sprite;
    MarkVerticesDirty();
}

void SpriteRenderer::Fill(MeshBuffer& mesh)
{
    if (!_sprite)
        return;
    const draw::SpriteImage& image = _sprite->Image();
    const draw::TextureView& view = _sprite->View();
    Rect shown((image.Trimmed.Min - image.Size * image.Pivot) / Sprite::PixelsPerUnit,
               image.Trimmed.Size / Sprite::PixelsPerUnit);
    mesh.AddQuad(shown, view.Area, draw::Color32::From(GetColor().ToVector()), view.Page);
    glm::vec3 flip(_flipX ? -1.f : 1.f, _flipY ? -1.f : 1.f, 1.f);
    for (draw::Vertex& vertex : mesh.Vertices)
        vertex.Position *= flip;
}

draw::TextureView SpriteRenderer::TextureOfMesh() const
{
    return _sprite ? _sprite->View() : Graphic::TextureOfMesh();
}

} // namespace engine
