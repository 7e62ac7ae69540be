#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "game/track/effects/FinishLine.h"
#include "game/track/scenery/ProceduralStripSection.h"

namespace game
{

class AReferencedFloat;

// Somebody who walks through the scenery. Whoever taps him gets a few minutes' earnings at once.
class ClickableBonus : public Component
{
public:
    static void Describe(TypeBuilder<ClickableBonus>& type);

    // Somebody was tapped and has paid so much.
    static Signal<CurrencyAmount>& OnTaken();

    float TimeSkipRewardMinMinutes = 1.5f;
    float TimeSkipRewardMaxMinutes = 5;

    void OnEnable() override;
    void OnDisable() override;

private:
    void ResetState();
    void UpdateRunSpeed();
    void OnClick();

    Ref<Button> _button;
    Ref<Animator> _animator; // may be none
    Ref<CanvasGroup> _canvasGroup;
    Ref<ProceduralStripSection> _section; // carries him
    Ref<FinishLine> _finishLine;
    int _maxExplType = 2; // ways to take his leave, from 0
    bool _isAvailable = false;
    Ref<AReferencedFloat> _aliveSpeed, _deadSpeed; // of him, and of the ground
    Ref<AReferencedFloat> _baseTanksSpeed;         // at which his legs move as drawn
};

} // namespace game
