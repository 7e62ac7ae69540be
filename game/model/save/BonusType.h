#pragma once

namespace game
{

enum class BonusType // of the boost box
{
    Undefined = 0,
    EarningsMultiplier = 1,
    GoldenBox = 2
};

} // namespace game
