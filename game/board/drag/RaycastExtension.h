#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// A hit on this object stands for another one: drops and the tutorials' hand find small or hidden targets.
class RaycastExtension : public Component
{
public:
    static void Describe(TypeBuilder<RaycastExtension>& type)
    {
        type.Base<Component>().Field("target", &RaycastExtension::TargetSceneObject);
    }

    Ref<SceneObject> TargetSceneObject;

    // What a hit on the object means.
    static SceneObject* Resolve(SceneObject* hit)
    {
        auto* extension = hit ? hit->Get<RaycastExtension>() : nullptr;
        return extension && extension->TargetSceneObject ? extension->TargetSceneObject.Get() : hit;
    }
};

} // namespace game
