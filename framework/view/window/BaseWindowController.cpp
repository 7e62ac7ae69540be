#include "framework/view/window/BaseWindowController.h"

#include "framework/view/window/WindowManager.h"

namespace velk
{

void BaseWindowController::Describe(TypeBuilder<BaseWindowController>& type)
{
    type.Base<BaseParentViewBehaviour>()
        .Implements<IRootParentBehaviour, IBackKeyHandler>()
        .Field("windowTimeScale", &BaseWindowController::WindowTimeScale)
        .Field("closeOnBack", &BaseWindowController::CloseWindowOnBackPress)
        .Field("backResult", &BaseWindowController::ReturnValue)
        .Field("animation", &BaseWindowController::AnimationController)
        .Field("blurredBackground", &BaseWindowController::BlurredBackground)
        .Field("occludes", &BaseWindowController::WindowOccludesView)
        .Field("whileOccluded", &BaseWindowController::ActionOnBeingOccluded);
}

void BaseWindowController::OnCreate()
{
    BaseParentViewBehaviour::OnCreate();
    _canvasGroup = &Owner().GetOrAdd<CanvasGroup>();
    _canvasGroup->SetAlpha(1);
    _graphicRaycaster = &Owner().GetOrAdd<GraphicRaycaster>();
    if (!AnimationController)
        AnimationController = Get<AWindowAnimationController>();
    if (!BlurredBackground)
        BlurredBackground = GetInChildren<AWindowBlurredBackground>(true);
    if (AnimationController)
    {
        AnimationController->OnOpenAnimationFinishedSignal.Add({this, &BaseWindowController::OpenFinished});
        AnimationController->OnCloseAnimationFinishedSignal.Add({this, &BaseWindowController::CloseFinished});
    }
}

void BaseWindowController::OnDestroy()
{
    BaseParentViewBehaviour::OnDestroy();
    if (AnimationController)
    {
        AnimationController->OnOpenAnimationFinishedSignal.Remove(
            {this, &BaseWindowController::OpenFinished});
        AnimationController->OnCloseAnimationFinishedSignal.Remove(
            {this, &BaseWindowController::CloseFinished});
    }
    _openFinishedInternalCallback = {};
    OpenFinishedCallback = {};
    UniqueWindowID = -1;
    if (BlurredBackground)
        BlurredBackground->ReleaseBackground();
    OnCloseRequestSignal.RemoveAllListeners();
}

void BaseWindowController::CloseWindow(Any result, WindowClosedCallback onClosed)
{
    OnCloseRequestSignal.Dispatch(false, std::move(result), std::move(onClosed));
}

void BaseWindowController::CloseWindowImmediately(Any result, WindowClosedCallback onClosed)
{
    OnCloseRequestSignal.Dispatch(true, std::move(result), std::move(onClosed));
}

void BaseWindowController::HandleBackKeyPress()
{
    if (CloseWindowOnBackPress)
        CloseWindow(ReturnValue ? ReturnValue->GetValue() : Any());
}

bool BaseWindowController::HandleGameEvent(const std::string& eventID, const Any& param)
{
    if (eventID != CloseWindowEvent::EventName)
        return false;
    if (param.IsNone())
        return true;
    const auto& close = param.Get<CloseWindowEvent>();
    if (close.Immediately)
        CloseWindowImmediately(close.Result);
    else
        CloseWindow(close.Result);
    return true;
}

Ref<WindowDetail> BaseWindowController::GetOpenedWindowDetail() const
{
    auto manager = AGame::Service<IWindowManager>();
    return manager ? manager->GetOpenedWindow(UniqueWindowID) : nullptr;
}

void BaseWindowController::SetInteractive(bool interactive)
{
    _explicitInteractive = interactive;
    UpdateInteractivity();
}

void BaseWindowController::SetState(WindowState state)
{
    _state = state;
    OnWindowStateChange();
}

void BaseWindowController::SetHasFocus(bool focus)
{
    _hasFocus = focus;
    OnWindowFocusChange(focus);
    OnWindowStateChange();
    CheckReady();
}

void BaseWindowController::SetIsOccluded(bool occluded)
{
    if (occluded == _isOccluded)
        return;
    ChangeOcclusionState(occluded);
    OnWindowStateChange();
}

void BaseWindowController::WindowWillOpen(WindowHidingBehaviour behaviour)
{
    _windowReady = false;
    _hasFocus = false;
    auto manager = AGame::Service<WindowManager>();
    if (!BlurredBackground || !manager || manager->TurnOffBlurredBackgrounds())
        return;

    // The window itself must not be in the picture behind it.
    const float alpha = _canvasGroup ? _canvasGroup->Alpha() : 0;
    if (behaviour == WindowHidingBehaviour::Hide && _canvasGroup)
        _canvasGroup->SetAlpha(0);
    BlurredBackground->SetEnabled(true);
    BlurredBackground->SetLayerMask(~manager->BlurredBackgroundIgnoreLayers);
    BlurredBackground->CreateBackground();
    if (alpha > 0)
        _canvasGroup->SetAlpha(alpha);
}

bool BaseWindowController::WindowOpeningHandler(Action<> finished)
{
    _openFinishedInternalCallback = std::move(finished);
    if (!AnimationController)
    {
        OpenFinished();
        return false;
    }
    _canvasGroup->SetBlocksRaycasts(true);
    AnimationController->StartOpenAnimation();
    UpdateInteractivity();
    return true;
}

void BaseWindowController::WindowOpeningImmediatelyHandler(Action<> finished)
{
    _openFinishedInternalCallback = std::move(finished);
    if (AnimationController)
        AnimationController->SetToOpenedState();
    OpenFinished();
}

void BaseWindowController::WindowClosingHandler(Action<> cleanUp)
{
    if (!AnimationController)
    {
        CloseFinished();
        cleanUp();
        return;
    }
    _canvasGroup->SetInteractable(false);
    AnimationController->StartCloseAnimation(std::move(cleanUp));
}

void BaseWindowController::WindowClosingImmediatelyHandler(Action<> cleanUp)
{
    _canvasGroup->SetInteractable(false);
    EndClosingInProgress();
    cleanUp();
    CloseFinished();
}

void BaseWindowController::EndClosingInProgress()
{
    if (AnimationController)
        AnimationController->FinishAnimation();
}

void BaseWindowController::OpenFinished()
{
    _canvasGroup->SetBlocksRaycasts(true);
    UpdateInteractivity();
    Guarded(&BaseWindowController::OnWindowOpened);
    std::exchange(_openFinishedInternalCallback, {})();
    std::exchange(OpenFinishedCallback, {})();
    CheckReady();
}

void BaseWindowController::CheckReady()
{
    if (_windowReady || _state != WindowState::Opened || !_hasFocus)
        return;
    _windowReady = true;
    Guarded(&BaseWindowController::OnWindowReady);
}

void BaseWindowController::Guarded(void (BaseWindowController::*hook)())
{
    try
    {
        (this->*hook)();
    }
    catch (const std::exception& error)
    {
        WindowManager::DispatchException(error);
    }
}

void BaseWindowController::CloseFinished()
{
    _canvasGroup->SetBlocksRaycasts(false);
    if (BlurredBackground)
        BlurredBackground->ReleaseBackground();
}

void BaseWindowController::UpdateInteractivity()
{
    const bool animating = AnimationController && AnimationController->IsAnimating();
    if (_canvasGroup)
        _canvasGroup->SetInteractable(!animating && _isViewVisible && _explicitInteractive);
}

void BaseWindowController::HideWindowInternal()
{
    HideWindow();
    if (BlurredBackground)
        BlurredBackground->SetEnabled(false);
    _previousBlocksRaycasts = _canvasGroup->BlocksRaycasts();
    _canvasGroup->SetAlpha(0);
    _canvasGroup->SetBlocksRaycasts(false);
    _graphicRaycaster->SetEnabled(false);
    OnHideView(this);
    UpdateInteractivity();
}

void BaseWindowController::ShowWindowInternal()
{
    _canvasGroup->SetAlpha(1);
    _canvasGroup->SetBlocksRaycasts(_previousBlocksRaycasts);
    _graphicRaycaster->SetEnabled(true);
    ShowWindow();
    OnShowView(this);
    UpdateInteractivity();
    if (BlurredBackground)
        BlurredBackground->SetEnabled(true);
}

// A switched-off window hides its views and a switched-on one shows them: else nothing in it would bind.
void BaseWindowController::DeactivateWindow()
{
    Owner().SetActive(false);
    OnHideView(this);
    UpdateInteractivity();
}

void BaseWindowController::ActivateWindow()
{
    Owner().SetActive(true);
    OnShowView(this);
    UpdateInteractivity();
}

void BaseWindowController::ChangeOcclusionState(bool occluded)
{
    _isOccluded = occluded;
    OnWindowOccludedChange(occluded);
    if (ActionOnBeingOccluded == WindowOccludedAction::Hide)
        occluded ? HideWindowInternal() : ShowWindowInternal();
    else if (ActionOnBeingOccluded == WindowOccludedAction::Deactivate)
        occluded ? DeactivateWindow() : ActivateWindow();
}

void ABaseWindowBehaviour::CloseWindow(bool immediately, Any result)
{
    SendGameEvent(CloseWindowEvent::EventName, CloseWindowEvent{immediately, std::move(result)});
}

void AWindowBehaviour::Describe(TypeBuilder<AWindowBehaviour>& type)
{
    DescribeLink(type.Base<ABaseWindowBehaviour>())
        .Field("relinkOnParentChange", &AWindowBehaviour::RelinkOnParentChange);
}

void AWindowBehaviour::OnCreate()
{
    if (LinksItself())
        FindAndLinkToParentBehaviour(ParentType());
}

void AWindowBehaviour::OnParentChanged()
{
    if (RelinkOnParentChange && LinksItself())
        Relink(GetParentViewBehaviourExclusive(ParentType()));
}

} // namespace velk
