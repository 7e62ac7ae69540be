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
    const Rect rect = DrawingRect();
    for (draw::Vertex& vertex : mesh.Vertices)
    {
        const glm::vec2 uv = glm::clamp((glm::vec2(vertex.Position) - rect.Min) / rect.Size, 0.f, 1.f);
        const glm::vec4 bottom = glm::mix(BottomLeftColor.ToVector(), BottomRightColor.ToVector(), uv.x);
        const glm::vec4 top = glm::mix(TopLeftColor.ToVector(), TopRightColor.ToVector(), uv.x);
        vertex.Color = draw::Color32::From(vertex.Color.ToFloats() * glm::mix(bottom, top, uv.y));
    }
}

} // namespace game
