#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Converts the gold bars of older versions into tools once the wallet is loaded.
class ConvertGoldBarsToTools : public Component
{
public:
    static constexpr double ConversionRate = 0.05;
    static constexpr double MaxTools = 300;

    void OnStart() override;

private:
    Routine Convert();
};

} // namespace game
