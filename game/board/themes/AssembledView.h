#pragma once

#include "engine/motion/Animator.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

// Shows a unit on the board with a view that its theme assembles. The view comes from a pool.
struct AssembledView
{
    static void Describe(TypeBuilder<AssembledView>& type);

    Ref<SceneObject> TemplateParent;
    Ref<Image> Picture;                  // the unit as a drawn picture, shown while there is no view
    std::string AnimatorTriggerOnEarned; // empty if the view doesn't react

    // Replaces the current view. Returns null if there is no template or it shows units in another way.
    template <class View>
    View* Show(const SceneObject* original)
    {
        Change(original && original->Get<View>() ? original : nullptr);
        return dynamic_cast<View*>(_currentInstance.Get());
    }
    void PlayEarned() const;

private:
    void Change(const SceneObject* original);

    Ref<AUnitView> _currentInstance;
    Ref<Animator> _currentInstanceAnimator; // may be null
};

} // namespace game
