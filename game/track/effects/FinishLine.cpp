#include "game/track/effects/FinishLine.h"

namespace game
{

void FinishLine::Describe(TypeBuilder<FinishLine>& type)
{
    type.Base<CoinEmitter>().Field("animator", &FinishLine::_animator);
}

void FinishLine::FinishReached(const EarningUnit*, const CurrencyAmount& amount)
{
    if (_animator)
        _animator->SetTrigger("OnFinishReached");
    DisplayEarnings(amount);
}

} // namespace game
