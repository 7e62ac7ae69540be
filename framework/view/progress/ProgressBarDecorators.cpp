#include "framework/view/progress/ProgressBarDecorators.h"

#include <cmath>

#include "engine/core/Scene.h"
#include "framework/core/helpers/MathHelper.h"

namespace velk
{

void DeltaProgressBarColorController::Describe(TypeBuilder<DeltaProgressBarColorController>& type)
{
    type.Base<Component>()
        .Field("increasing", &DeltaProgressBarColorController::IncreasingColor)
        .Field("decreasing", &DeltaProgressBarColorController::DecreasingColor);
}

void DeltaProgressBarColorController::OnCreate()
{
    auto* bar = Owner().Get<DeltaProgressBarController>();
    if (!bar)
        return;
    bar->OnChangeEvent.Add({this, &DeltaProgressBarColorController::UpdateColor});
    UpdateColor(*bar);
}

void DeltaProgressBarColorController::UpdateColor(AProgressBarController& bar)
{
    static_cast<DeltaProgressBarController&>(bar).SetDeltaFillColor(
        bar.Progress() < bar.DisplayedProgress() ? DecreasingColor : IncreasingColor);
}

void ProgressBarGradientColorController::Describe(TypeBuilder<ProgressBarGradientColorController>& type)
{
    type.Base<Component>()
        .Field("empty", &ProgressBarGradientColorController::EmptyColor)
        .Field("full", &ProgressBarGradientColorController::FullColor);
}

void ProgressBarGradientColorController::OnCreate()
{
    auto* bar = Owner().Get<AProgressBarController>();
    if (!bar)
        return;
    bar->OnChangeEvent.Add({this, &ProgressBarGradientColorController::UpdateColor});
    UpdateColor(*bar);
}

void ProgressBarGradientColorController::UpdateColor(AProgressBarController& bar)
{
    bar.SetFillColor(GetColor(bar.DisplayedProgress() / bar.Range.y));
}

Color ProgressBarGradientColorController::GetColor(float progress) const
{
    return Color::Lerp(EmptyColor, FullColor, MathHelper::Saturate(progress * progress));
}

// ---- Percentage ---------------------------------------------------------------------------------

void ProgressBarPercentageDisplay::Describe(TypeBuilder<ProgressBarPercentageDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("bar", &ProgressBarPercentageDisplay::ProgressBarController)
        .Field("label", &ProgressBarPercentageDisplay::ValueText);
}

void ProgressBarPercentageDisplay::OnShow()
{
    Listen(ProgressBarController->OnChangeEvent, &ProgressBarPercentageDisplay::OnProgressChanged);
    _currentTweenTarget = ProgressBarController->Progress();
    Write(_currentTweenTarget);
}

void ProgressBarPercentageDisplay::OnHide()
{
    Tween::KillOf(this);
}

// Called for every step of the bar's own animation, too.
void ProgressBarPercentageDisplay::OnProgressChanged(AProgressBarController& bar)
{
    auto* delta = dynamic_cast<DeltaProgressBarController*>(&bar);
    if (delta && delta->Animate() && Tween::AnyOf(this) && bar.Progress() == _currentTweenTarget)
        return;
    Tween::KillOf(this);
    if (!delta || !delta->Animate() || bar.Progress() == _currentTweenTarget)
        return Write(bar.Progress());
    _currentTweenTarget = bar.Progress();
    Tween::To([this] { return _lastShownValue; }, [this](float value) { Write(value); }, _currentTweenTarget,
              delta->Duration)
        .Ease(Ease::OutCubic)
        .Target(this);
}

void ProgressBarPercentageDisplay::Write(float progress)
{
    _lastShownValue = progress;
    ValueText->SetText(std::to_string(std::lround(progress * 100)) + "%");
}

// ---- Segments -----------------------------------------------------------------------------------

void ProgressBarSegmentsController::Describe(TypeBuilder<ProgressBarSegmentsController>& type)
{
    type.Base<Component>()
        .Field("segments", &ProgressBarSegmentsController::_segments)
        .Field("template", &ProgressBarSegmentsController::_segmentTemplate);
}

void ProgressBarSegmentsController::SetSegmentCount(int count)
{
    while (int(_segments.size()) < count)
        _segments.push_back(&Instantiate(*_segmentTemplate, &Owner()));
    for (int i = 0; i < int(_segments.size()); ++i)
        _segments[i]->SetActive(i < count);
}

} // namespace velk
