#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// A hit on this object counts for its target: drops and the tutorials' hand can reach small or hidden ones.
class RaycastExtension : public Component
{
public:
    static void Describe(TypeBuilder<RaycastExtension>& type)
    {
        type.Base<Component>().Field("target", &RaycastExtension::TargetSceneObject);
    }

    Ref<SceneObject> TargetSceneObject;

    // The object that the hit counts for.
    static SceneObject* Resolve(SceneObject* hit)
    {
        auto* extension = hit ? hit->Get<RaycastExtension>() : nullptr;
        return extension && extension->TargetSceneObject ? extension->TargetSceneObject.Get() : hit;
    }
};

} // namespace game
