#pragma once

#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// A number after a prefix: "x3".
class ValueDisplay : public Component
{
public:
    static void Describe(TypeBuilder<ValueDisplay>& type);
    void UpdateAmountText(int amount);

private:
    Ref<AText> _amountText;
    std::string _prefix;
};

} // namespace game
