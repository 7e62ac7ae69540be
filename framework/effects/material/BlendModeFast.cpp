#include "framework/effects/material/BlendModeFast.h"

#include "engine/base/Log.h"
#include "engine/ui/Material.h"

namespace velk
{

void BlendModeFast::SetBlendMode(Material& material, BlendMode mode)
{
    using draw::BlendFactor;
    const auto mix = [&](BlendFactor source, BlendFactor destination) {
        material.SetInt(draw::PropertyIdOf("MySrcMode"), int(source));
        material.SetInt(draw::PropertyIdOf("MyDstMode"), int(destination));
    };
    switch (mode)
    {
    case BlendMode::NoAlpha:
        return mix(BlendFactor::SourceColor, BlendFactor::Zero);
    case BlendMode::Alpha:
        return mix(BlendFactor::SourceAlpha, BlendFactor::OneMinusSourceAlpha);
    case BlendMode::Additive:
        return mix(BlendFactor::SourceAlpha, BlendFactor::One);
    case BlendMode::Multiply:
        return mix(BlendFactor::DestinationColor, BlendFactor::Zero);
    case BlendMode::Overlay:
        break;
    }
    log::Error("BLEND MODE IS NOT DEFINED");
}

} // namespace velk
