#include "game/track/effects/FinishLine.h"

#include "engine/ui/Text.h"
#include "game/economy_ui/currency/CurrencyAddDisplay.h"

namespace game
{
namespace
{

// Of many payouts at once the large ones are to be read.
constexpr double MinorShare = 0.2; // of the largest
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
    _largest = std::max(_largest, amount.Value);
    if (!unit || amount.Value >= MinorShare * _largest)
        return;
    const auto displays = CurrencyAddDisplayParent->GetAllInChildren<CurrencyAddDisplay>();
    if (!displays.empty())
        displays.back()->TextField()->SetAlpha(MinorOpacity);
}

} // namespace game
