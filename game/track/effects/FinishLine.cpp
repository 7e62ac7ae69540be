#include "game/track/effects/FinishLine.h"

#include "engine/ui/Text.h"
#include "game/shell/displays/CurrencyAddDisplay.h"

namespace game
{
namespace
{

// When many payouts rise at the same time, the large ones must stay readable.
constexpr double MinorShare = 0.2; // of the largest that still rises
constexpr float MinorOpacity = 0.6f;

} // namespace

void FinishLine::Describe(TypeBuilder<FinishLine>& type)
{
    type.Base<CoinEmitter>().Field("animator", &FinishLine::_animator);
}

void FinishLine::FinishReached(const EarningUnit* unit, const CurrencyAmount& amount)
{
    if (_animator)
        _animator->SetTrigger("OnFinishReached");
    DisplayEarnings(amount);
    const auto rising = CurrencyAddDisplayParent->GetAllInChildren<CurrencyAddDisplay>();
    if (unit && std::ranges::any_of(rising, [&](const CurrencyAddDisplay* other) {
            return rising.back()->Amount() < MinorShare * other->Amount();
        }))
        rising.back()->TextField()->SetAlpha(MinorOpacity);
}

} // namespace game
