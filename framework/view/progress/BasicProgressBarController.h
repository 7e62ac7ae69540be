#pragma once

#include "engine/ui/Image.h"
#include "framework/view/progress/AProgressBarController.h"
#include "framework/view/progress/ProgressAnimation.h"

namespace velk
{

class BasicProgressBarView : public Component
{
public:
    static void Describe(TypeBuilder<BasicProgressBarView>& type);

    Ref<Image> FillImage; // must be a filled image
    void SetFill(float fill) { FillImage->SetFillAmount(fill); }
    void SetFillColor(Color color) { FillImage->SetColor(color); }
};

// Shows each value without animation.
class BasicProgressBarController : public AProgressBarController
{
public:
    static void Describe(TypeBuilder<BasicProgressBarController>& type);

    Ref<BasicProgressBarView> ProgressBarView;

    float DisplayedProgress() const override { return Progress(); }
    void SetDisplayedProgress(float progress) override { SetProgress(progress); }
    void SetFillColor(Color color) override { ProgressBarView->SetFillColor(color); }

    void OnCreate() override { BasicProgressBarController::ProgressChanged(); }

protected:
    void ProgressChanged() override;
};

// Moves towards each value.
class AnimatedProgressBarController : public BasicProgressBarController
{
public:
    static void Describe(TypeBuilder<AnimatedProgressBarController>& type);

    float Duration = 1; // seconds
    float Delay = 0;
    engine::Ease Ease = engine::Ease::OutQuad;

    float DisplayedProgress() const override { return _displayedProgress; }
    void SetDisplayedProgress(float progress) override;
    virtual void JumpToProgress(float progress);

    void OnCreate() override { JumpToProgress(Progress()); }
    void OnDestroy() override { _animation.Stop(); }

protected:
    void ProgressChanged() override;

private:
    float _displayedProgress = 0;
    ProgressAnimation _animation;
};

} // namespace velk
