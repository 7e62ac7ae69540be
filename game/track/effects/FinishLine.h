#pragma once

#include "engine/motion/Animator.h"
#include "game/track/effects/CoinEmitter.h"

namespace game
{

class EarningUnit;

// Every lap ends and pays here.
class FinishLine : public CoinEmitter
{
public:
    static void Describe(TypeBuilder<FinishLine>& type);

    // Time that was skipped pays here too, without a unit.
    void FinishReached(const EarningUnit* unit, const CurrencyAmount& amount);

private:
    Ref<Animator> _animator; // may be null
};

} // namespace game
