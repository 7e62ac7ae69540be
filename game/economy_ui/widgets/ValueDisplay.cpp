#include "game/economy_ui/widgets/ValueDisplay.h"

namespace game
{

void ValueDisplay::Describe(TypeBuilder<ValueDisplay>& type)
{
    type.Base<Component>().Field("text", &ValueDisplay::_amountText).Field("prefix", &ValueDisplay::_prefix);
}

void ValueDisplay::UpdateAmountText(int amount)
{
    _amountText->SetText(_prefix + std::to_string(amount));
}

} // namespace game
