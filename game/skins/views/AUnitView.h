#pragma once

#include "game/model/pools/Pools.h"
#include "game/skins/units/AUnitSkinDefinition.h"
#include "game/skins/views/AColorableView.h"

namespace game
{

// Shows one unit, assembled the way its theme does it. Views are reused: a skin replaces everything that the
// previous one set. A skin of another theme is ignored.
class AUnitView : public AColorableView
{
public:
    static void Describe(TypeBuilder<AUnitView>& type) { type.Base<AColorableView>(); }

    // `roofNumber` may be null.
    virtual void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) = 0;
    // Shows the final look at once.
    virtual void SkipAllAnimations();

    // Replaces the part in `instance` with a copy of `original`. Null removes it.
    template <class T>
    static void SetTemplateInstance(Ref<T>& instance, const SceneObject* original, SceneObject& parent)
    {
        if (instance)
            RemovePart(instance->Owner());
        instance = original ? AddPart(*original, parent).template Get<T>() : nullptr;
    }

private:
    static void RemovePart(SceneObject& part);
    static SceneObject& AddPart(const SceneObject& original, SceneObject& parent);
};

} // namespace game
