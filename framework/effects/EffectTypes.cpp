#include "framework/effects/EffectTypes.h"

#include "framework/effects/material/AlphaGroup.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "framework/effects/material/MonoGraphic.h"
#include "framework/effects/time/TimeAnimatorEngine.h"

namespace velk
{

void RegisterEffectTypes(TypeRegistry& types)
{
    types.Module("framework.effects")
        .Add<UpdateInEditorCore, TimeAnimatorEngine>()
        // materials
        .Add<DynamicMaterial, DynamicMaterialGroup, MonoGraphic, AlphaGroup>();
}

} // namespace velk
