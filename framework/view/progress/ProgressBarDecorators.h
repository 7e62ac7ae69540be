#pragma once

#include "engine/ui/Text.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/progress/DeltaProgressBarController.h"

namespace velk
{

// Colours the change by its direction. Sits on the same object as its bar.
class DeltaProgressBarColorController : public Component
{
public:
    static void Describe(TypeBuilder<DeltaProgressBarColorController>& type);

    Color IncreasingColor{0, 1, 0};
    Color DecreasingColor{1, 0, 0};

    void OnCreate() override;

private:
    void UpdateColor(AProgressBarController& bar);
};

// Colours the bar by its value. Sits on the same object.
class ProgressBarGradientColorController : public Component
{
public:
    static void Describe(TypeBuilder<ProgressBarGradientColorController>& type);

    Color EmptyColor{1, 0, 0};
    Color FullColor{0, 1, 0};

    virtual Color GetColor(float progress) const;
    void OnCreate() override;

private:
    void UpdateColor(AProgressBarController& bar);
};

// "75%"
class ProgressBarPercentageDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ProgressBarPercentageDisplay>& type);

    Ref<AProgressBarController> ProgressBarController;
    Ref<AText> ValueText;

protected:
    void OnShow() override;
    void OnHide() override;

private:
    void OnProgressChanged(AProgressBarController& bar);
    void Write(float progress);

    float _currentTweenTarget = 0;
    float _lastShownValue = 0;
};

class ProgressBarSegmentsController : public Component
{
public:
    static void Describe(TypeBuilder<ProgressBarSegmentsController>& type);
    void SetSegmentCount(int count);

private:
    std::vector<Ref<SceneObject>> _segments;
    Ref<SceneObject> _segmentTemplate;
};

} // namespace velk
