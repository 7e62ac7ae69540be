#include "framework/effects/EffectTypes.h"

#include "framework/effects/material/AlphaGroup.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "framework/effects/material/MonoGraphic.h"
#include "framework/effects/time/TimeAnimatorEngine.h"
#include "framework/effects/tweens/TweenTypes.h"

namespace velk
{

void RegisterEffectTypes(TypeRegistry& types)
{
    RegisterTweenTypes(types);
    types.Module("framework.effects")
        .Add<UpdateInEditorCore, TimeAnimatorEngine>()
        // materials
        .Add<DynamicMaterial, DynamicMaterialGroup, MonoGraphic, AlphaGroup>();
}

} // namespace velk
