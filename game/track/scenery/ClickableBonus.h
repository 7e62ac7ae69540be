#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "game/track/effects/FinishLine.h"
#include "game/track/scenery/ProceduralStripSection.h"

namespace game
{

class AReferencedFloat;

// A figure that walks through the scenery. A tap on it pays a few minutes' earnings.
class ClickableBonus : public Component
{
public:
    static void Describe(TypeBuilder<ClickableBonus>& type);

    // Raised when a figure was tapped, with the amount that it paid.
    static Signal<CurrencyAmount>& OnTaken();

    float TimeSkipRewardMinMinutes = 1.5f;
    float TimeSkipRewardMaxMinutes = 5;

    void OnEnable() override;

private:
    void ResetState();
    void UpdateRunSpeed();
    void OnClick();

    Ref<Button> _button;
    Ref<Animator> _animator; // may be null
    Ref<CanvasGroup> _canvasGroup;
    Ref<ProceduralStripSection> _section; // moves the figure
    Ref<FinishLine> _finishLine;
    int _maxExplType = 2;     // index of the last exit animation
    bool _isAvailable = true; // false from the tap until its section comes into sight again
    Ref<AReferencedFloat> _aliveSpeed, _deadSpeed; // of the figure, and of the ground
    Ref<AReferencedFloat> _baseTanksSpeed;         // speed at which the walk looks right
};

} // namespace game
