#pragma once

#include "engine/ui/Image.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"

namespace velk
{

// Two fills, the main one over the delta. A rise grows the main fill into the delta; a fall shrinks the
// delta onto the main fill.
class ABaseDeltaProgressBarView : public Component
{
public:
    void Setup(float target, float current);
    void SetDeltaProgress(float progress);

    virtual void SetMainFill(float fill) = 0;
    virtual float GetMainFill() const = 0;
    virtual void SetMainFillColor(Color color) = 0;
    virtual void SetDeltaFill(float fill) = 0;
    virtual float GetDeltaFill() const = 0;
    virtual void SetDeltaFillColor(Color color) = 0;

private:
    enum class BarMode
    {
        Increasing,
        Decreasing
    };
    BarMode _currentMode = BarMode::Increasing;
};

// Made of filled images, each of which may be null.
class DeltaProgressBarView : public ABaseDeltaProgressBarView
{
public:
    static void Describe(TypeBuilder<DeltaProgressBarView>& type);

    Ref<Image> MainFillImage, DeltaFillImage;

    void SetMainFill(float fill) override;
    float GetMainFill() const override { return MainFillImage ? MainFillImage->FillAmount() : 0; }
    void SetMainFillColor(Color color) override;
    void SetDeltaFill(float fill) override;
    float GetDeltaFill() const override { return DeltaFillImage ? DeltaFillImage->FillAmount() : 0; }
    void SetDeltaFillColor(Color color) override;
};

// Made of stretched rectangles, for bars with round ends.
class DeltaProgressBarViewSliced : public ABaseDeltaProgressBarView
{
public:
    static void Describe(TypeBuilder<DeltaProgressBarViewSliced>& type);

    Ref<AnchoredProgressBarFill> MainFill, DeltaFill;
    Ref<Image> MainFillImage, DeltaFillImage; // for their colours

    void SetMainFill(float fill) override;
    float GetMainFill() const override { return MainFill ? MainFill->FillAmount() : 0; }
    void SetMainFillColor(Color color) override;
    void SetDeltaFill(float fill) override;
    float GetDeltaFill() const override { return DeltaFill ? DeltaFill->FillAmount() : 0; }
    void SetDeltaFillColor(Color color) override;
};

} // namespace velk
