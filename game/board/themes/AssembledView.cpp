#include "game/board/themes/AssembledView.h"

namespace game
{

void AssembledView::Describe(TypeBuilder<AssembledView>& type)
{
    type.Field("parent", &AssembledView::TemplateParent, Field::Main)
        .Field("picture", &AssembledView::Picture)
        .Field("earnedTrigger", &AssembledView::AnimatorTriggerOnEarned);
}

void AssembledView::Change(const SceneObject* original)
{
    AUnitView::SetTemplateInstance(_currentInstance, original, *TemplateParent);
    if (Picture)
        Picture->SetAlpha(_currentInstance ? 0.f : 1.f); // invisible, but touches still hit it
    _currentInstanceAnimator = _currentInstance ? _currentInstance->Get<Animator>() : nullptr;
    if (_currentInstanceAnimator)
        _currentInstanceAnimator->SetEnabled(true); // a window may have disabled it
}

void AssembledView::PlayEarned() const
{
    if (_currentInstanceAnimator && !AnimatorTriggerOnEarned.empty())
        _currentInstanceAnimator->SetTrigger(AnimatorTriggerOnEarned);
}

} // namespace game
