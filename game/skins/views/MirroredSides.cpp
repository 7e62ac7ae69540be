#include "game/skins/views/MirroredSides.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"

namespace game
{
namespace
{

constexpr float ShadeAtSeam = 0.2f; // of the full shade, which is reached a picture's width away

} // namespace

void MirroredSides::Describe(TypeBuilder<MirroredSides>& type)
{
    type.Base<Graphic>().Field("picture", &MirroredSides::Picture, Field::Main);
}

void MirroredSides::OnEnable()
{
    if (!Picture)
        Picture = Owner().Parent()->Get<Image>();
    Graphic::OnEnable();
    Screen::OnChanged().Add({this, &MirroredSides::MarkVerticesDirty});
}

void MirroredSides::OnFrame()
{
    if (_copiesPerSide > 0 && Picture &&
        (_shownSprite.Get() != Picture->GetSprite() || _shownColor != Picture->GetColor()))
        MarkVerticesDirty();
}

draw::TextureView MirroredSides::TextureOfMesh() const
{
    return Picture ? Picture->TextureOfMesh() : Graphic::TextureOfMesh();
}

void MirroredSides::Fill(MeshBuffer& mesh)
{
    const Canvas* canvas = GetCanvas();
    if (!Picture || !canvas)
        return;
    _shownSprite = Picture->GetSprite();
    _shownColor = Picture->GetColor();

    const Rect rect = LocalRect();
    const float sideWidth = (canvas->Root().Owner().Size().x - rect.Size.x) / 2;
    _copiesPerSide = int(std::ceil(sideWidth / rect.Size.x));
    if (_copiesPerSide <= 0)
        return;

    MeshBuffer picture;
    Picture->Fill(picture);
    const glm::vec4 shade = GetColor().ToVector();
    for (int copy = -_copiesPerSide; copy <= _copiesPerSide; ++copy)
    {
        if (copy == 0)
            continue;
        const bool isMirrored = copy % 2 != 0;
        for (draw::Vertex corner : picture.Vertices)
        {
            if (isMirrored)
                corner.Position.x = 2 * rect.Center().x - corner.Position.x;
            corner.Position.x += float(copy) * rect.Size.x;
            const float distance = std::abs(corner.Position.x - rect.Center().x) / rect.Size.x - 0.5f;
            const float shading = std::clamp(std::max(distance, ShadeAtSeam), 0.f, 1.f);
            corner.Color =
                draw::Color32::From(corner.Color.ToFloats() * glm::mix(glm::vec4(1.f), shade, shading));
            mesh.Vertices.push_back(corner);
        }
    }
}

} // namespace game
