#include "framework/view/screen/ScreenRoots.h"

#include "framework/view/screen/BaseScreenController.h"

namespace velk
{
namespace
{

void LinkToScreen(ABaseViewBehaviour& view)
{
    for (const SceneObject* root : view.Owner().GetScene()->Roots())
        if (auto* screen = root->Get<BaseScreenController>())
        {
            screen->LinkViewBehavior(view);
            return;
        }
}

} // namespace

void ScreenRootBehaviour::Describe(TypeBuilder<ScreenRootBehaviour>& type)
{
    DescribeLink(type.Base<ABaseViewBehaviour>());
}

void ScreenRootBehaviour::OnCreate()
{
    if (LinksAutomatically())
        LinkToScreen(*this);
}

void ScreenRootParentBehaviour::Describe(TypeBuilder<ScreenRootParentBehaviour>& type)
{
    DescribeLink(type.Base<BaseParentViewBehaviour>());
}

void ScreenRootParentBehaviour::OnCreate()
{
    InitializeOnce();
    if (LinksAutomatically())
        LinkToScreen(*this);
}

// ---- Canvas -------------------------------------------------------------------------------------

void ScreenRootCanvasBehaviour::OnCreate()
{
    _canvasGroup = &Owner().GetOrAdd<CanvasGroup>();
    _graphicRaycaster = &Owner().GetOrAdd<GraphicRaycaster>();
    ScreenRootParentBehaviour::OnCreate(); // which may already show or hide it
}

void ScreenRootCanvasBehaviour::OnShowView(BaseParentViewBehaviour* parentView)
{
    ScreenRootParentBehaviour::OnShowView(parentView);
    SetCanvasVisible(true);
}

void ScreenRootCanvasBehaviour::OnHideView(BaseParentViewBehaviour* parentView)
{
    ScreenRootParentBehaviour::OnHideView(parentView);
    SetCanvasVisible(false);
}

void ScreenRootCanvasBehaviour::SetCanvasVisible(bool visible)
{
    if (!_canvasGroup || !_graphicRaycaster)
        return; // the object is being destroyed
    _canvasGroup->SetAlpha(visible ? 1 : 0);
    _canvasGroup->SetInteractable(visible);
    _canvasGroup->SetBlocksRaycasts(visible);
    _graphicRaycaster->SetEnabled(visible);
}

// ---- Whole object -------------------------------------------------------------------------------

void ScreenRootDeactivateBehaviour::OnShowView(BaseParentViewBehaviour* parentView)
{
    ScreenRootParentBehaviour::OnShowView(parentView);
    Owner().SetActive(true);
}

void ScreenRootDeactivateBehaviour::OnHideView(BaseParentViewBehaviour* parentView)
{
    ScreenRootParentBehaviour::OnHideView(parentView);
    Owner().SetActive(false);
}

// ---- Components ---------------------------------------------------------------------------------

void ScreenRootDisableBehaviour::Describe(TypeBuilder<ScreenRootDisableBehaviour>& type)
{
    type.Base<ScreenRootBehaviour>().Field("components", &ScreenRootDisableBehaviour::ComponentsToDisable);
}

void ScreenRootDisableBehaviour::OnShowView(BaseParentViewBehaviour* parentView)
{
    ScreenRootBehaviour::OnShowView(parentView);
    for (const Ref<Component>& component : ComponentsToDisable)
        if (component)
            component->SetEnabled(true);
}

void ScreenRootDisableBehaviour::OnHideView(BaseParentViewBehaviour* parentView)
{
    ScreenRootBehaviour::OnHideView(parentView);
    for (const Ref<Component>& component : ComponentsToDisable)
        if (component)
            component->SetEnabled(false);
}

} // namespace velk
