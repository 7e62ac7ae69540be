#include "framework/data/currency/CurrencyAmount.h"

#include <algorithm>

#include "engine/base/NumberText.h"

namespace velk
{

void CurrencyAmount::Describe(TypeBuilder<CurrencyAmount>& type)
{
    type.Field("ID", &CurrencyAmount::ID).Field("Value", &CurrencyAmount::Value);
}

std::string CurrencyAmount::ToCustomString() const
{
    return EnumName(ID) + ":" + ToText(Value);
}

void CurrencyAmount::AddCurrencyAmount(std::vector<CurrencyAmount>& amounts, const CurrencyAmount& added)
{
    if (!(added.Value > 0))
        return;
    auto found = std::ranges::find(amounts, added.ID, &CurrencyAmount::ID);
    if (found == amounts.end())
        amounts.push_back(added);
    else
        found->Value += added.Value;
}

} // namespace velk
