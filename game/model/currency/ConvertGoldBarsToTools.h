#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Gold bars of older versions become tools, once the wallet is there.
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
