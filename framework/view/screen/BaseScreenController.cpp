#include "framework/view/screen/BaseScreenController.h"

namespace velk
{

void BaseScreenController::Describe(TypeBuilder<BaseScreenController>& type)
{
    type.Base<BaseParentViewBehaviour>()
        .Implements<IRootParentBehaviour, IScreenController, IBackKeyHandler>()
        .Field("hideOnLoad", &BaseScreenController::HideScreenOnLoad)
        .Field("whileOccluded", &BaseScreenController::OcclusionMode);
}

void BaseScreenController::SetFocus(bool focus)
{
    if (focus == _hasFocus)
        return;
    _hasFocus = focus;
    OnScreenFocusChange(focus);
    if (focus && !std::exchange(_firstFocus, true))
        OnScreenReady();
}

void BaseScreenController::SetActive(bool active)
{
    if (active == _isActive)
        return;
    if (active && !(_isOccluded && OcclusionMode == ScreenOcclusionMode::Hide))
        ShowContent();
    else if (!active && IsVisible())
        HideContent();
    _isActive = active;
    OnScreenActiveChange(active);
}

void BaseScreenController::SetOccluded(bool occluded)
{
    if (occluded == _isOccluded)
        return;
    if (OcclusionMode == ScreenOcclusionMode::Hide && _isActive)
        occluded ? HideContent() : ShowContent();
    _isOccluded = occluded;
    OnScreenOccludedChange(occluded);
}

void BaseScreenController::HideAfterLoad()
{
    HideContent();
    _isActive = false;
    OnScreenActiveChange(false);
}

void BaseScreenController::ShowContent()
{
    CallHook(&BaseScreenController::ShowScreen);
    OnShowView(this);
}

void BaseScreenController::HideContent()
{
    CallHook(&BaseScreenController::HideScreen);
    OnHideView(this);
}

} // namespace velk
