#include "framework/data/currency/CurrencyID.h"

#include <algorithm>
#include <array>

namespace velk
{
namespace
{

// Indexed by CurrencyID.
constexpr std::array<std::string_view, 15> SaveIDs = {
    "$$$",       "Coin",     "Diamond", "HexCoin", "XP",     "NeonCoin",   "NeonHexCoin",  "PrestigeGoldBar",
    "TownTools", "TownKeys", "Coin02",  "Coin03",  "Coin04", "PerkTokens", "UpgradeTokens"};

} // namespace

CurrencyID CurrencyUtils::SaveIDtoID(std::string_view saveId)
{
    auto found = std::ranges::find(SaveIDs, saveId);
    return found == SaveIDs.end() ? CurrencyID::Undefined : CurrencyID(found - SaveIDs.begin());
}

std::string CurrencyUtils::IDToSaveID(CurrencyID id)
{
    auto index = size_t(id);
    return id == CurrencyID::Undefined || index >= SaveIDs.size() ? std::string()
                                                                  : std::string(SaveIDs[index]);
}

} // namespace velk
