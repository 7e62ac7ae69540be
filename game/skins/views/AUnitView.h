#pragma once

#include "game/model/pools/Pools.h"
#include "game/skins/units/AUnitSkinDefinition.h"
#include "game/skins/views/AColorableView.h"

namespace game
{

// One unit, the way its theme puts units together. Views are used again: a skin replaces all that the one
// before it did. A skin of another theme is ignored.
class AUnitView : public AColorableView
{
public:
    static void Describe(TypeBuilder<AUnitView>& type) { type.Base<AColorableView>(); }

    // `roofNumber` may be none.
    virtual void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) = 0;
    // Shows the final look at once.
    virtual void SkipAllAnimations();

    // Puts another part in the place of the one that `instance` holds. Null takes it away.
    template <class T>
    static void SetTemplateInstance(Ref<T>& instance, const SceneObject* original, SceneObject& parent)
    {
        if (instance)
            TakeAway(instance->Owner());
        instance = original ? Place(*original, parent).template Get<T>() : nullptr;
    }

private:
    static void TakeAway(SceneObject& part);
    static SceneObject& Place(const SceneObject& original, SceneObject& parent);
};

} // namespace game
