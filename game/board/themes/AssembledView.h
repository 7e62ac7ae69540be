#pragma once

#include "engine/motion/Animator.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

// Where a unit on the board is shown by a view that its theme puts together. The view is lent by the pool.
struct AssembledView
{
    static void Describe(TypeBuilder<AssembledView>& type);

    Ref<SceneObject> TemplateParent;
    Ref<Image> Picture;                  // the unit as a drawn picture: seen while there is no view
    std::string AnimatorTriggerOnEarned; // none: the view takes no notice

    // Puts a view in the place of the last one. Null: there is none, or the template shows units in another
    // way.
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
    Ref<Animator> _currentInstanceAnimator; // may be none
};

} // namespace game
