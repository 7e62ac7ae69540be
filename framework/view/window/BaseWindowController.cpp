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
    FindParts();
    _canvasGroup->SetAlpha(1);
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

// A window that is kept inactive may be closed before it was ever activated, and so before `OnCreate`.
void BaseWindowController::FindParts()
{
    _canvasGroup = &Owner().GetOrAdd<CanvasGroup>();
    _graphicRaycaster = &Owner().GetOrAdd<GraphicRaycaster>();
}

void BaseWindowController::OnDestroy()
{
    if (auto manager = AGame::Service<WindowManager>())
        WindowManager::Guarded([&] { manager->OnWindowDestroyed(*this); });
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
    const auto& event = param.Get<CloseWindowEvent>();
    if (event.Immediately)
        CloseWindowImmediately(event.Result);
    else
        CloseWindow(event.Result);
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
    CallHook(&BaseWindowController::OnWindowStateChange);
}

void BaseWindowController::SetHasFocus(bool focus)
{
    _hasFocus = focus;
    CallHook(&BaseWindowController::OnWindowFocusChange, focus);
    CallHook(&BaseWindowController::OnWindowStateChange);
    CheckReady();
}

void BaseWindowController::SetIsOccluded(bool occluded)
{
    if (occluded == _isOccluded)
        return;
    _isOccluded = occluded;
    CallHook(&BaseWindowController::OnWindowOccludedChange, occluded);
    if (_isOccluded == occluded)
        ApplyOcclusion();
    CallHook(&BaseWindowController::OnWindowStateChange);
}

void BaseWindowController::ReapplyOcclusion()
{
    if (_isOccluded)
        ApplyOcclusion();
}

void BaseWindowController::WindowWillOpen(WindowHidingBehaviour behaviour)
{
    Pointer::CancelGesture(); // a finger already resting on the screen isn't meant for what opens over it
    FindParts();
    _windowReady = false;
    _hasFocus = false;
    _explicitInteractive = true; // a lock ends with the opening that it was for
    // The window may have been closed while another one covered it. Opening undoes only the window's own way
    // of hiding, so the other way is undone here.
    _isOccluded = false;
    _canvasGroup->SetBlocksRaycasts(true); // another window may cover it before it is shown
    if (behaviour == WindowHidingBehaviour::Hide)
        Owner().SetActive(true);
    else
    {
        _canvasGroup->SetAlpha(1);
        _graphicRaycaster->SetEnabled(true);
    }
    auto manager = AGame::Service<WindowManager>();
    if (!BlurredBackground || !manager || manager->TurnOffBlurredBackgrounds())
        return;

    // The window itself must not be in the picture behind it.
    const float alpha = _canvasGroup->Alpha();
    if (behaviour == WindowHidingBehaviour::Hide)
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
    if (_state != WindowState::Closing)
        return; // the end of its animation has closed it
    // Must come before the last step, whose callbacks may open this window again.
    CloseFinished();
    cleanUp();
}

void BaseWindowController::EndClosingInProgress()
{
    if (AnimationController)
        AnimationController->FinishAnimation();
}

void BaseWindowController::OpenFinished()
{
    const Action<> managerCallback = std::exchange(_openFinishedInternalCallback, {});
    if (_state == WindowState::Closing)
        return; // it was closed before it had opened
    // A finger that came down on it before was meant for what the window covers.
    PointerRecord* gesture = Pointer::Current();
    if (gesture && gesture->PressTarget && gesture->PressTarget->IsChildOf(Owner()))
        gesture->EligibleForClick = false;
    _canvasGroup->SetBlocksRaycasts(true);
    UpdateInteractivity();
    CallHook(&BaseWindowController::OnWindowOpened);
    managerCallback();
    if (_state != WindowState::Opened)
        return;
    const Action<> callback = std::exchange(OpenFinishedCallback, {});
    WindowManager::Guarded([&] { callback(); });
    CheckReady();
}

void BaseWindowController::CheckReady()
{
    if (_windowReady || _state != WindowState::Opened || !_hasFocus)
        return;
    _windowReady = true;
    CallHook(&BaseWindowController::OnWindowReady);
}

void BaseWindowController::DispatchError(const std::exception& error)
{
    WindowManager::DispatchException(error);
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
    ++_visibilityPass;
    CallHook(&BaseWindowController::HideWindow);
    if (BlurredBackground)
        BlurredBackground->SetEnabled(false);
    _previousBlocksRaycasts = _canvasGroup->BlocksRaycasts();
    _canvasGroup->SetAlpha(0);
    _canvasGroup->SetBlocksRaycasts(false);
    _graphicRaycaster->SetEnabled(false);
    OnHideView(this);
    UpdateInteractivity();
}

// A window with nothing to show may close itself while it is being shown.
void BaseWindowController::ShowWindowInternal()
{
    const int pass = ++_visibilityPass;
    _canvasGroup->SetAlpha(1);
    _canvasGroup->SetBlocksRaycasts(_previousBlocksRaycasts);
    _graphicRaycaster->SetEnabled(true);
    CallHook(&BaseWindowController::ShowWindow);
    if (pass == _visibilityPass)
        OnShowView(this);
    UpdateInteractivity();
    if (BlurredBackground && pass == _visibilityPass)
        BlurredBackground->SetEnabled(true);
}

// Deactivating a window hides its views and activating it shows them. Otherwise nothing in it would bind.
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

void BaseWindowController::ApplyOcclusion()
{
    if (ActionOnBeingOccluded == WindowOccludedAction::Hide)
        _isOccluded ? HideWindowInternal() : ShowWindowInternal();
    else if (ActionOnBeingOccluded == WindowOccludedAction::Deactivate)
        _isOccluded ? DeactivateWindow() : ActivateWindow();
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
    if (LinksAutomatically())
        FindAndLinkToParentBehaviour(ParentType());
}

void AWindowBehaviour::OnParentChanged()
{
    if (RelinkOnParentChange && LinksAutomatically())
        Relink(GetParentViewBehaviourExclusive(ParentType()));
}

} // namespace velk
