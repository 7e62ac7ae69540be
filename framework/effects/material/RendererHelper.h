#pragma once

#include <string_view>

#include "engine/ui/Graphic.h"
#include "engine/ui/Material.h"
#include "engine/ui/Texture.h"
#include "framework/core/Engine.h"

// Sets values for a single renderer, even if others use the same material.
namespace velk::RendererHelper
{

inline void SetPerRendererColor(Graphic& renderer, const Color& color)
{
    renderer.SetColor(color); // in its vertices, so it costs no draw call
}

inline void SetPerRendererColor(Graphic& renderer, const Color& color, std::string_view colorPropertyName)
{
    renderer.OwnMaterial().SetVector(draw::PropertyIdOf(colorPropertyName), color.ToVector());
}

inline void SetPerRendererTexture(Graphic& renderer, const Texture* texture)
{
    renderer.OwnMaterial().SetTexture(draw::PropertyIdOf("_MainTex"), texture);
    renderer.MarkVerticesDirty();
}

} // namespace velk::RendererHelper
