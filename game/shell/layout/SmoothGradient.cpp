#include "game/shell/layout/SmoothGradient.h"

#include <glm/common.hpp>

namespace game
{

void SmoothGradient::Describe(TypeBuilder<SmoothGradient>& type)
{
    type.Base<Image>()
        .Field("topLeft", &SmoothGradient::TopLeftColor)
        .Field("topRight", &SmoothGradient::TopRightColor)
        .Field("bottomLeft", &SmoothGradient::BottomLeftColor)
        .Field("bottomRight", &SmoothGradient::BottomRightColor);
}

void SmoothGradient::Fill(MeshBuffer& mesh)
{
    Image::Fill(mesh);
    const Rect place = DrawingRect();
    for (draw::Vertex& vertex : mesh.Vertices)
    {
        const glm::vec2 at = glm::clamp((glm::vec2(vertex.Position) - place.Min) / place.Size, 0.f, 1.f);
        const glm::vec4 bottom = glm::mix(BottomLeftColor.ToVector(), BottomRightColor.ToVector(), at.x);
        const glm::vec4 top = glm::mix(TopLeftColor.ToVector(), TopRightColor.ToVector(), at.x);
        vertex.Color = draw::Color32::From(vertex.Color.ToFloats() * glm::mix(bottom, top, at.y));
    }
}

} // namespace game
