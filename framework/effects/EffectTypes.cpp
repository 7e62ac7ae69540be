#include "framework/effects/EffectTypes.h"

#include "framework/effects/canvas/CanvasScalerCustom.h"
#include "framework/effects/material/AlphaGroup.h"
#include "framework/effects/material/AlphaMaskBasic.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "framework/effects/material/MonoGraphic.h"
#include "framework/effects/material/ParticleSea.h"
#include "framework/effects/mesh/MeshMerger.h"

namespace velk
{

void RegisterEffectTypes(TypeRegistry& types)
{
    types
        .Module("framework.effects")
        // materials
        .Add<DynamicMaterial, DynamicMaterialGroup, MonoGraphic, AlphaGroup>()
        .Add<AlphaMaskBasic, ParticleSea>()
        // canvases and meshes
        .Add<CanvasScalerSettings, CanvasScalerCustom, ScaleConstantRatio, ScaleCustomByCanvas,
             ScaleImageFullscreen>()
        .Add<MeshMerger, MeshModificationWrapper>();
}

} // namespace velk
