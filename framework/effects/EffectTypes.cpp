#include "framework/effects/EffectTypes.h"

#include "framework/effects/canvas/CanvasScalerCustom.h"
#include "framework/effects/material/AlphaGroup.h"
#include "framework/effects/material/AlphaMaskBasic.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "framework/effects/material/MaterialAnimators.h"
#include "framework/effects/material/MonoGraphic.h"
#include "framework/effects/material/ParticleSea.h"
#include "framework/effects/material/ShinyAnimator.h"
#include "framework/effects/mesh/MergedMesh.h"
#include "framework/effects/mesh/MeshMerger.h"
#include "framework/effects/time/AnimationBasic.h"
#include "framework/effects/time/TransformAnimatorUltimate.h"
#include "framework/effects/tweens/TweenTypes.h"

namespace velk
{

void RegisterEffectTypes(TypeRegistry& types)
{
    RegisterTweenTypes(types);
    types.Module("framework.effects");
    types.Add<UpdateInEditorCore, TimeAnimatorEngine, TransformAnimatorUltimate, AnimationBasic>();

    // Materials
    types.Add<DynamicMaterial, DynamicMaterialGroup, MonoGraphic, AlphaGroup>()
        .Add<ColorBasicAnimator, DynamicMaterialAnimator, ShinyAnimator>()
        .Add<AlphaMaskBasic, ParticleSea>();

    // Canvases and meshes
    types.Add<CanvasScalerSettings, CanvasScalerCustom>()
        .Add<ScaleConstantRatio, ScaleCustomByCanvas, ScaleImageFullscreen, CanvasScalerAdvanced>()
        .Add<MeshMerger, MergedMesh, MeshModificationWrapper>();
}

} // namespace velk
