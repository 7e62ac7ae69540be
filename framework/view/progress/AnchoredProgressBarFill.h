#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

enum class BarFillDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom
};

// Stretches its rectangle over a part of the bar's frame, so that round ends stay round.
class AnchoredProgressBarFill : public Component
{
public:
    static void Describe(TypeBuilder<AnchoredProgressBarFill>& type);

    float PaddingLeft = 0, PaddingTop = 0, PaddingRight = 0, PaddingBottom = 0;

    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount);

    void OnCreate() override { Redraw(); }

private:
    void Redraw();

    BarFillDirection _fillDirection = BarFillDirection::LeftToRight;
    float _fillAmount = 0;
};

} // namespace velk
