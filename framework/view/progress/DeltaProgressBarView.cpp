#include "framework/view/progress/DeltaProgressBarView.h"

namespace velk
{
namespace
{

void SetFill(Image* image, float fill)
{
    if (image)
        image->SetFillAmount(fill);
}

void SetFill(AnchoredProgressBarFill* bar, float fill)
{
    if (bar)
        bar->SetFillAmount(fill);
}

void SetColor(Image* image, Color color)
{
    if (image)
        image->SetColor(color);
}

} // namespace

void ABaseDeltaProgressBarView::Setup(float target, float current)
{
    _currentMode = target < current ? BarMode::Decreasing : BarMode::Increasing;
    SetMainFill(std::min(target, current));
    SetDeltaFill(std::max(target, current));
}

void ABaseDeltaProgressBarView::SetDeltaProgress(float progress)
{
    _currentMode == BarMode::Increasing ? SetMainFill(progress) : SetDeltaFill(progress);
}

void DeltaProgressBarView::Describe(TypeBuilder<DeltaProgressBarView>& type)
{
    type.Base<Component>()
        .Field("main", &DeltaProgressBarView::MainFillImage)
        .Field("delta", &DeltaProgressBarView::DeltaFillImage);
}

void DeltaProgressBarView::SetMainFill(float fill)
{
    SetFill(MainFillImage, fill);
}

void DeltaProgressBarView::SetMainFillColor(Color color)
{
    SetColor(MainFillImage, color);
}

void DeltaProgressBarView::SetDeltaFill(float fill)
{
    SetFill(DeltaFillImage, fill);
}

void DeltaProgressBarView::SetDeltaFillColor(Color color)
{
    SetColor(DeltaFillImage, color);
}

void DeltaProgressBarViewSliced::Describe(TypeBuilder<DeltaProgressBarViewSliced>& type)
{
    type.Base<Component>()
        .Field("main", &DeltaProgressBarViewSliced::MainFill)
        .Field("delta", &DeltaProgressBarViewSliced::DeltaFill)
        .Field("mainImage", &DeltaProgressBarViewSliced::MainFillImage)
        .Field("deltaImage", &DeltaProgressBarViewSliced::DeltaFillImage);
}

void DeltaProgressBarViewSliced::SetMainFill(float fill)
{
    SetFill(MainFill, fill);
}

void DeltaProgressBarViewSliced::SetMainFillColor(Color color)
{
    SetColor(MainFillImage, color);
}

void DeltaProgressBarViewSliced::SetDeltaFill(float fill)
{
    SetFill(DeltaFill, fill);
}

void DeltaProgressBarViewSliced::SetDeltaFillColor(Color color)
{
    SetColor(DeltaFillImage, color);
}

} // namespace velk
