#include "game/shell/layout/ImageWithOverriddenUvs.h"

namespace game
{

void ImageWithOverriddenUvs::Describe(TypeBuilder<ImageWithOverriddenUvs>& type)
{
    using Self = ImageWithOverriddenUvs;
    type.Base<Image>()
        .Field("minU", &Self::MinU)
        .Field("maxU", &Self::MaxU)
        .Field("minV", &Self::MinV)
        .Field("maxV", &Self::MaxV);
}

void ImageWithOverriddenUvs::Fill(MeshBuffer& mesh)
{
    Image::Fill(mesh);
    const Rect area = TextureOfMesh().Area; // the sprite's place on its page
    for (draw::Vertex& vertex : mesh.Vertices)
    {
        const glm::vec2 uv = (vertex.UV - area.Min) / area.Size;
        vertex.UV = area.Min + glm::vec2(TransformU(uv.x), TransformV(uv.y)) * area.Size;
    }
}

} // namespace game
