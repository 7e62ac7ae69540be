#include "framework/view/progress/DeltaProgressBarController.h"

#include <cmath>

namespace velk
{

void DeltaProgressBarController::Describe(TypeBuilder<DeltaProgressBarController>& type)
{
    type.Base<AProgressBarController>()
        .Field("view", &DeltaProgressBarController::ProgressBarView)
        .Field("duration", &DeltaProgressBarController::Duration)
        .Field("delay", &DeltaProgressBarController::Delay)
        .Field("minimumDelta", &DeltaProgressBarController::MinimumDeltaAnimation)
        .Field("ease", &DeltaProgressBarController::Ease)
        .Field("animate", &DeltaProgressBarController::_animate);
}

void DeltaProgressBarController::SetDisplayedProgress(float progress)
{
    if (progress == _displayedProgress)
        return;
    _displayedProgress = Constrained(progress);
    ProgressBarView->SetDeltaProgress(_displayedProgress);
    OnChangeEvent(*this);
}

void DeltaProgressBarController::JumpToProgress(float progress)
{
    EndAnimation();
    StoreProgress(progress);
    SetDisplayedProgress(progress);
    ProgressBarView->Setup(Progress(), _displayedProgress);
}

void DeltaProgressBarController::SetProgressFromTo(float from, float to)
{
    EndAnimation();
    StoreProgress(to);
    _displayedProgress = Constrained(from);
    ProgressChanged();
}

void DeltaProgressBarController::SetStaticProgress(float progress)
{
    const bool animate = std::exchange(_animate, false);
    SetProgress(progress);
    _animate = animate;
}

void DeltaProgressBarController::SetAnimate(bool animate)
{
    if (animate == _animate)
        return;
    _animate = animate;
    _animate ? StartAnimation() : EndAnimation();
}

void DeltaProgressBarController::ProgressChanged()
{
    EndAnimation();
    ProgressBarView->Setup(Progress(), _displayedProgress);
    if (_animate)
        StartAnimation();
    AProgressBarController::ProgressChanged();
}

void DeltaProgressBarController::StartAnimation()
{
    EndAnimation();
    if (std::abs(Progress() - _displayedProgress) < MinimumDeltaAnimation)
        return SetDisplayedProgress(Progress());
    _animation.Start(Tween::To([this] { return _displayedProgress; },
                               [this](float value) { SetDisplayedProgress(value); }, Progress(), Duration)
                         .Ease(Ease)
                         .Target(this),
                     Delay);
}

} // namespace velk
