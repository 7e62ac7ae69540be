#include "framework/view/components/ViewComponentBehaviours.h"

#include "engine/core/RunStatic.h"
#include "engine/ui/Camera.h"

namespace velk
{
namespace
{

RunStatic<Signal<ViewTextBehaviour&, AText&>> WillShowText;

void SetAllEnabled(const std::vector<Ref<Component>>& components, bool enabled)
{
    for (const Ref<Component>& component : components)
        if (component)
            component->SetEnabled(enabled);
}

} // namespace

void ViewAnimatorBehaviour::Describe(TypeBuilder<ViewAnimatorBehaviour>& type)
{
    type.Base<AViewOfComponent<Animator>>().Field("ignoreViewVisibility",
                                                  &ViewAnimatorBehaviour::IgnoreViewVisibility);
}

void ViewAnimatorBehaviour::SetVisible(Animator& animator, bool visible)
{
    if (!IgnoreViewVisibility)
        animator.SetEnabled(visible);
}

void ViewParticlesBehaviour::Describe(TypeBuilder<ViewParticlesBehaviour>& type)
{
    type.Base<AViewOfComponent<ParticleSystem>>().Field("ignoreViewVisibility",
                                                        &ViewParticlesBehaviour::IgnoreViewVisibility);
}

void ViewParticlesBehaviour::SetVisible(ParticleSystem& particles, bool visible)
{
    if (!IgnoreViewVisibility)
        particles.SetEnabled(visible);
}

void ViewCanvasGroupBehaviour::Describe(TypeBuilder<ViewCanvasGroupBehaviour>& type)
{
    type.Base<AViewOfComponent<CanvasGroup>>()
        .Field("interactable", &ViewCanvasGroupBehaviour::_interactable)
        .Field("blocksRaycasts", &ViewCanvasGroupBehaviour::_blocksRaycasts);
}

void ViewCanvasGroupBehaviour::SetVisible(CanvasGroup& group, bool visible)
{
    group.SetAlpha(visible ? 1 : 0);
    group.SetInteractable(visible && _interactable);
    group.SetBlocksRaycasts(visible && _blocksRaycasts);
}

Signal<ViewTextBehaviour&, AText&>& ViewTextBehaviour::SignalOnWillShowText()
{
    return *WillShowText;
}

void ViewTextBehaviour::SetVisible(AText& text, bool visible)
{
    if (visible)
        WillShowText->Dispatch(*this, text);
    text.SetEnabled(visible);
}

void ViewCameraBehaviour::OnCreate()
{
    _camera = Get<Camera>();
    ScreenRootBehaviour::OnCreate();
}

void ViewCameraBehaviour::OnShowView(BaseParentViewBehaviour* parentView)
{
    ScreenRootBehaviour::OnShowView(parentView);
    if (!_camera)
        _camera = Get<Camera>();
    if (_camera)
        _camera->SetEnabled(true);
}

void ViewCameraBehaviour::OnHideView(BaseParentViewBehaviour* parentView)
{
    ScreenRootBehaviour::OnHideView(parentView);
    if (_camera)
        _camera->SetEnabled(false);
}

void ViewUniversalBehaviour::Describe(TypeBuilder<ViewUniversalBehaviour>& type)
{
    type.Base<AViewBehaviour>().Field("components", &ViewUniversalBehaviour::ComponentsToDisable);
}

void ViewUniversalBehaviour::OnShowView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnShowView(parentView);
    SetAllEnabled(ComponentsToDisable, true);
}

void ViewUniversalBehaviour::OnHideView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnHideView(parentView);
    SetAllEnabled(ComponentsToDisable, false);
}

} // namespace velk
