#include "framework/view/progress/BasicProgressBarController.h"

namespace velk
{

void BasicProgressBarView::Describe(TypeBuilder<BasicProgressBarView>& type)
{
    type.Base<Component>().Field("fill", &BasicProgressBarView::FillImage, Field::Main);
}

void BasicProgressBarController::Describe(TypeBuilder<BasicProgressBarController>& type)
{
    type.Base<AProgressBarController>().Field("view", &BasicProgressBarController::ProgressBarView);
}

void BasicProgressBarController::ProgressChanged()
{
    ProgressBarView->SetFill(Progress());
    AProgressBarController::ProgressChanged();
}

void AnimatedProgressBarController::Describe(TypeBuilder<AnimatedProgressBarController>& type)
{
    type.Base<BasicProgressBarController>()
        .Field("duration", &AnimatedProgressBarController::Duration)
        .Field("delay", &AnimatedProgressBarController::Delay)
        .Field("ease", &AnimatedProgressBarController::Ease);
}

void AnimatedProgressBarController::SetDisplayedProgress(float progress)
{
    _displayedProgress = progress;
    ProgressBarView->SetFill(progress);
    OnChangeEvent(*this);
}

void AnimatedProgressBarController::JumpToProgress(float progress)
{
    _animation.Stop();
    StoreProgress(progress);
    SetDisplayedProgress(Progress());
}

void AnimatedProgressBarController::ProgressChanged()
{
    _animation.Stop();
    if (_displayedProgress != Progress())
        _animation.Start(Tween::To([this] { return _displayedProgress; },
                                   [this](float value) { SetDisplayedProgress(value); }, Progress(), Duration)
                             .Ease(Ease)
                             .Target(this),
                         Delay);
    AProgressBarController::ProgressChanged();
}

} // namespace velk
