#pragma once

#include "framework/view/progress/AProgressBarController.h"
#include "framework/view/progress/DeltaProgressBarView.h"
#include "framework/view/progress/ProgressAnimation.h"

namespace velk
{

// Shows a change in a colour of its own before the bar follows it.
class DeltaProgressBarController : public AProgressBarController
{
public:
    static void Describe(TypeBuilder<DeltaProgressBarController>& type);

    Ref<ABaseDeltaProgressBarView> ProgressBarView;
    float Duration = 1; // seconds
    float Delay = 0.2f;
    float MinimumDeltaAnimation = 0.01f; // smaller changes aren't animated
    engine::Ease Ease = engine::Ease::OutQuad;

    float DisplayedProgress() const override { return _displayedProgress; }
    void SetDisplayedProgress(float progress) override;

    // Without animation.
    void JumpToProgress(float progress);
    void SetProgressFromTo(float from, float to);
    void SetProgressFromToDelta(float from, float delta) { SetProgressFromTo(from, from + delta); }
    // Leaves the change visible in the delta's colour.
    void SetStaticProgress(float progress);

    bool Animate() const { return _animate; }
    void SetAnimate(bool animate);
    void EndAnimation() { _animation.Stop(); } // leaves the bar where it is

    void SetFillColor(Color color) override { ProgressBarView->SetMainFillColor(color); }
    void SetDeltaFillColor(Color color) { ProgressBarView->SetDeltaFillColor(color); }

    void OnCreate() override { JumpToProgress(Progress()); }
    void OnDestroy() override { EndAnimation(); }

protected:
    void ProgressChanged() override;

private:
    void StartAnimation();

    float _displayedProgress = 0;
    bool _animate = true;
    ProgressAnimation _animation;
};

} // namespace velk
