#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk
{

// Saves and content store the numbers.
enum class CurrencyID
{
    Undefined = 0,
    Coins = 1,
    Diamonds = 2,
    UpgCoins = 3,
    XP = 4,
    EventCoins = 5,
    EventUpgCoins = 6,
    PrestigeGoldBars = 7,
    TownTools = 8,
    TownKeys = 9,
    Coins02 = 10,
    Coins03 = 11,
    Coins04 = 12,
    PerkTokens = 13,
    UpgradeTokens = 14
};

// The names under which amounts are saved.
class CurrencyUtils
{
public:
    static CurrencyID SaveIDtoID(std::string_view saveId); // Undefined for an unknown text
    static std::string IDToSaveID(CurrencyID id);          // empty for Undefined
};

} // namespace velk
