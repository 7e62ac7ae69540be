#include "game/model/economy/Economy.h"

#include <cmath>
#include <limits>

#include "engine/base/Log.h"
#include "framework/core/EventAggregator.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/save/SaveData.h"

namespace game
{
namespace
{

constexpr int RateAppPostponedByLevels = 3;
constexpr float MaxDiscount = 0.9f;
constexpr double RefundRate = 0.01;

// A remote speed outside these limits is a mistake that would stop the cars, or the game.
constexpr float MinSpeedMultiplier = 0.01f, MaxSpeedMultiplier = 100;

// Players can pass the table's last level, but a level above this one is a damaged number.
constexpr int MaxCredibleLevel = 10000;
constexpr int MaxLevelsToCelebrate = 20; // when the game starts

// The bar of diamond levels shows three of them at a time.
constexpr int DiamondLevelsOnBar = 3;

// How many of its best levels the Buy button chooses from, so that it never offers the first ones again.
constexpr int InstantBuyLevelCount = 3;

} // namespace

Economy::Economy(std::string gameModePrefix, Ref<EconomyDefinition> definition, Ref<EconomyStateSO> state,
                 CurrencyID primary, CurrencyID rare, CurrencyID special)
    : PrimaryCurrency(primary), RareCurrency(rare), SpecialCurrency(special),
      _gameModePrefix(std::move(gameModePrefix)), _definition(std::move(definition)), _state(std::move(state))
{
    RefundSpecialCurrency();
    const char* key = _definition->IsMainEconomy ? "economy_definition" : "economy_definition_event";
    RemoteConfigFetcher::GetValue(
        key, {_definition.Get(), [target = _definition.Get()](const RemoteConfigValue& value) {
                  if (FirebaseEconomyDefinition config; value.TryGetTypedValue(config))
                      target->Apply(config);
              }});
}

void Economy::Initialize()
{
    _unitSpeedMultiplier.reset();
    _unitTapBoostSpeedMultiplier.reset();
    _definition->Initialize();
    LimitDamagedLevels();
    // What upgrades give may have changed since they were bought.
    UpdateUnitPrice();
    UpdateEarnings();
}

// Each level that isn't rewarded yet is celebrated: a damaged number must not open a million windows.
void Economy::LimitDamagedLevels()
{
    const int lastDefined = std::max(1, GetMaxPlayerLevel());
    auto credible = [lastDefined](int level) { return level > MaxCredibleLevel ? lastDefined : level; };
    const int rewarded = credible(LastPlayerLevelRewardedFor());
    _state->LastLevelRewardedFor.Raw() = rewarded;
    _state->PlayerLevel.Raw() = std::clamp(credible(GetPlayerLevel()), rewarded,
                                           std::max(lastDefined, rewarded) + MaxLevelsToCelebrate);
}

void Economy::RefundSpecialCurrency()
{
    Currency& wallet = *Currency::Instance();
    const double left = wallet.GetCurrency(SpecialCurrency);
    if (left <= 0)
        return;
    wallet.AddCurrency(CurrencyID::Coins, left * _definition->ScrapConversionRate);
    wallet.SetCurrency(SpecialCurrency, 0);
    wallet.Save(DirtyFlag::OnEndOfFrame);
}

// ---- Progress -----------------------------------------------------------------------------------

// Some lists are as long as the best unit's level, and a save may be damaged or from a version with more
// units. The record keeps its level, in case they return.
int Economy::LimitUnitLevel(int level) const
{
    return std::clamp(level, 1, std::max(1, _definition->GetMaxUnitLevel()));
}

void Economy::SetCurrentLastUnitLevelDiscovered(int level)
{
    if (level > CurrentLastUnitLevelDiscovered()) // the shop may sell better ones now, and opens at them
        _state->LastShopScrollerPos = EconomyStateSO::NeverScrolled;
    _state->CurrentLastUnitLevelDiscovered = std::max(level, _state->CurrentLastUnitLevelDiscovered.Get());
    SetLifetimeLastUnitLevelDiscovered(level);
}

void Economy::SetLifetimeLastUnitLevelDiscovered(int level)
{
    _state->LifetimeLastUnitLevelDiscovered = std::max(level, _state->LifetimeLastUnitLevelDiscovered.Get());
}

void Economy::SetHighestLifetimeSlotsEarnings(double earnings)
{
    if (earnings > HighestLifetimeSlotsEarnings())
        _state->HighestLifetimeSlotsEarnings = earnings;
}

// ---- Prices -------------------------------------------------------------------------------------

int Economy::SumOfLockedAndDiamondItems() const
{
    return _definition->NumberOfUnitsOrderedForDiamonds + _definition->NumberOfUnitsLockedForBuy;
}

int Economy::LevelOfFirstItemLockedForBuy() const
{
    const int discovered = CurrentLastUnitLevelDiscovered();
    if (discovered <= SumOfLockedAndDiamondItems())
        return discovered;
    return discovered + 1 - _definition->NumberOfUnitsLockedForBuy;
}

int Economy::LevelOfFirstItemForDiamonds() const
{
    return std::max(2, LevelOfFirstItemLockedForBuy() - _definition->NumberOfUnitsOrderedForDiamonds);
}

CurrencyAmount Economy::GetUnitShopPrice(int level) const
{
    if (level < LevelOfFirstItemForDiamonds())
        return GetUnitCoinPrice(level);
    if (level < LevelOfFirstItemLockedForBuy())
        return GetUnitDiamondPrice(level);
    return {CurrencyID::Undefined, 0};
}

CurrencyAmount Economy::CoinPrice(int level, int unitsBought) const
{
    // However many were bought, a unit never costs more than the next better one, unless its first price
    // does. The Buy button never stops offering its units, so hundreds are bought: two never cost more than
    // the better one they make. For this, a unit that only the shop sells counts at its first price.
    const int instantBuyLevel = BestInstantBuyLevel();
    double cost = 0, better = std::numeric_limits<double>::infinity();
    for (int i = std::max(level, LevelOfFirstItemForDiamonds() - 1); i >= level; --i)
    {
        const double first = _definition->GetCurrentUnitCost(i, 0);
        const double grown =
            _definition->GetCurrentUnitCost(i, i == level ? unitsBought : GetNumUnitsBought(i));
        cost = std::min(grown, std::max(first, i <= instantBuyLevel ? better / 2 : better));
        better = i == instantBuyLevel + 1 ? first : cost;
    }

    constexpr double CentsPerCoin = 100; // without rounding, 97 would be a little more than 97
    return {PrimaryCurrency, std::nearbyint(_state->UnitPriceMod * cost * CentsPerCoin) / CentsPerCoin};
}

CurrencyAmount Economy::GetUnitCoinPrice(int level) const
{
    return CoinPrice(level, GetNumUnitsBought(level));
}

CurrencyAmount Economy::GetNextUnitCoinPrice(int level) const
{
    return CoinPrice(level, GetNumUnitsBought(level) + 1);
}

CurrencyAmount Economy::GetUnitRefund(int level) const
{
    return RefundRate * CoinPrice(level, 0); // at the grown price, players could make money with the bin
}

CurrencyAmount Economy::GetUnitDiamondPrice(int level) const
{
    const float factor =
        _definition->DiamondPriceGrowthPerUnit() * float(_state->NumUnitsBoughtWithDiamonds) + 1;
    const float price = std::nearbyint(factor * float(_definition->GetUnitDefinition(level).DiamondPrice));
    return {RareCurrency, std::max(1.f, price)}; // a growth below 0 would end up paying the player
}

void Economy::IncrementNumUnitsBought(int level)
{
    _state->IncrementNumUnitsBought(level);
    for (int affected = level; affected > 0; --affected) // the prices of weaker ones may follow this one's
        _definition->GetUnitDefinition(affected).OnPriceChanged.Dispatch();
}

void Economy::IncrementNumUnitsBoughtWithDiamonds()
{
    _state->RecordUnitBoughtWithDiamonds();
    for (int level = LevelOfFirstItemForDiamonds(); level < LevelOfFirstItemLockedForBuy(); ++level)
        _definition->GetUnitDefinition(level).OnPriceChanged.Dispatch();
}

void Economy::ResetUnitsBoughtRecord()
{
    for (size_t i = 0; i < _state->UnitsBought->size(); ++i)
    {
        _state->UnitsBought.Edit([i](std::vector<int>& counts) { counts[i] = 0; });
        _definition->GetUnitDefinition(int(i) + 1).OnPriceChanged.Dispatch();
    }
}

// ---- Earnings and speed -------------------------------------------------------------------------

double Economy::GetUnitEarnings(int level) const
{
    return _definition->GetUnitDefinition(level).EarningsPerSec() * EarningsMod();
}

float Economy::RemoteMultiplier(std::optional<float>& cached, const char* key, float fallback)
{
    if (cached)
        return *cached;
    OrderedMap<std::string, float> byMode;
    const RemoteConfigValue value = RemoteConfigFetcher::GetValueImmediately(key);
    if (value.TryGetTypedValue(byMode))
        for (const std::string& mode : {_definition->IsMainEconomy ? std::string("main") : _gameModePrefix,
                                        _gameModePrefix, std::string("default")})
            if (!cached && byMode.contains(mode))
                cached =
                    RemoteIfCredible(key, fallback, byMode.at(mode), MinSpeedMultiplier, MaxSpeedMultiplier);
    return cached.value_or(fallback);
}

float Economy::UnitSpeedMultiplier()
{
    return RemoteMultiplier(_unitSpeedMultiplier, "unit_speed_multiplier", 1);
}

float Economy::UnitStartBoostSpeedMultiplier()
{
    return RemoteMultiplier(_unitStartBoostSpeedMultiplier, "unit_start_boost_speed", 2);
}

float Economy::UnitTapBoostSpeedMultiplier()
{
    return RemoteMultiplier(_unitTapBoostSpeedMultiplier, "unit_tap_boost_speed", 2);
}

float Economy::GetUnitSecPerLoop(int level)
{
    return _definition->GetUnitDefinition(level).SecPerLoop / UnitSpeedMultiplier();
}

void Economy::UpdateUnitPrice()
{
    const float discount = GetShopUpgradeValueAtCurrentLevel(UpgradeType::Discount);
    constexpr double StepsPerUnit = 1e6; // single precision would show some prices one step too high
    _state->UnitPriceMod =
        std::nearbyint((1 - double(std::clamp(discount, 0.f, MaxDiscount))) * StepsPerUnit) / StepsPerUnit;
}

void Economy::UpdateEarnings()
{
    _state->EarningsMod = double(1 + GetShopUpgradeValueAtCurrentLevel(UpgradeType::Track));
    SignalOnUpdateEarnings.Dispatch();
}

// ---- The player's level -------------------------------------------------------------------------

void Economy::AddPlayerXP(int amount, std::optional<glm::vec3> position)
{
    int xp = PlayerLevelXP() + amount;
    while (xp >= GetPlayerNextLevelXPRequirement())
    {
        const int requirement = GetPlayerNextLevelXPRequirement();
        if (requirement <= 0)
        {
            log::Error("[Economy] AddPlayerXP() - player level {} needs {} experience; staying at this level",
                       GetPlayerLevel(), requirement);
            break;
        }
        _state->PlayerLevel = GetPlayerLevel() + 1;
        SignalOnPlayerLevelReached.Dispatch(GetPlayerLevel());
        xp -= requirement;
    }
    _state->PlayerXP = xp;
    SignalOnPlayerXPChanged.Dispatch(xp, amount, position);
}

double Economy::GetRewardByLevel(int level, LevelUpRewardType type) const
{
    constexpr double SecondsPerMinute = 60;
    const double reward = _definition->GetPlayerLevelReward(level, type);
    if (type != LevelUpRewardType::Coins)
        return reward;
    return reward + _definition->GetUserDefinition(level).RewardMinutes * SecondsPerMinute *
                        HighestLifetimeSlotsEarnings();
}

int Economy::GetFirstPlayerLevelOnBar(int level) const
{
    level = std::min(level, GetMaxPlayerLevel()); // higher levels repeat the last one
    int first = 1;
    int diamondLevels = 0;
    for (int current = 1; current <= level; ++current)
    {
        if (GetRewardByLevel(current, LevelUpRewardType::Diamonds) <= 0)
            continue;
        if (++diamondLevels % DiamondLevelsOnBar == 0 && current != level)
            first = current;
    }
    return first;
}

int Economy::GetPlayerLevelOnBar(int barPosition, int playerLevel) const
{
    int level = GetFirstPlayerLevelOnBar(playerLevel);
    for (int left = barPosition; left > 0;)
    {
        if (++level > GetMaxPlayerLevel())
            return GetMaxPlayerLevel();
        if (GetRewardByLevel(level, LevelUpRewardType::Diamonds) > 0)
            --left;
    }
    return level;
}

// ---- Shop upgrades ------------------------------------------------------------------------------

Saved<int>& Economy::StoredUpgradeLevel(UpgradeType type, const char* error) const
{
    switch (type)
    {
    case UpgradeType::Track:
        return _state->ShopTrackUpgradeBought;
    case UpgradeType::Discount:
        return _state->ShopDiscountUpgradeBought;
    case UpgradeType::Nitro:
        return _state->ShopNitroUpgradeBought;
    case UpgradeType::Speed:
        return _state->WorkshopSpeedUpgradeBought;
    case UpgradeType::OfflineEarningsMultiplier:
        return _state->WorkshopEarningsUpgradeBought;
    default:
        throw ArgumentError(fmt::format(fmt::runtime(error), EnumName(type)));
    }
}

// If the list of levels has become shorter, the player has its last level.
int Economy::GetShopUpgradeCurrentLevel(UpgradeType type) const
{
    const int stored = StoredUpgradeLevel(type, "unknown type {}");
    const Ref<ShopUpgradeDefinition> upgrade = GetShopUpgradeDefinition(type);
    return upgrade ? std::clamp(stored, 0, upgrade->GetMaxLevel()) : stored;
}

void Economy::SetShopUpgradeLevel(UpgradeType type, int level)
{
    StoredUpgradeLevel(type, "unknown type") = level;
    if (level <= 0)
        return;
    if (type == UpgradeType::Track)
        UpdateEarnings();
    else if (type == UpgradeType::Discount)
        UpdateUnitPrice();
    else if (type == UpgradeType::Speed)
        UpdateSpeed();
}

float Economy::GetShopUpgradeValueAtCurrentLevel(UpgradeType type) const
{
    return GetShopUpgradeValueAtLevel(type, GetShopUpgradeCurrentLevel(type));
}

CurrencyAmount Economy::GetShopUpgradePrice(UpgradeType type, int level) const
{
    return {PrimaryCurrency, level <= 0 ? 0 : GetShopUpgradeLevelDefinition(type, level).Price()};
}

int Economy::GetNumAffordableUpgradeLevels(UpgradeType type, double coins) const
{
    int affordable = 0;
    for (int level = GetShopUpgradeCurrentLevel(type) + 1; level <= GetShopUpgradeMaxLevel(type); ++level)
    {
        const double price = GetShopUpgradePrice(type, level).Value;
        if (coins < price)
            break;
        coins -= price;
        ++affordable;
    }
    return affordable;
}

int Economy::GetNumAffordableUpgradeTypes(double coins) const
{
    return int(
        std::ranges::count_if(GetDefinedShopUpgrades(), [&](const Ref<ShopUpgradeDefinition>& upgrade) {
            return GetNumAffordableUpgradeLevels(upgrade->Type, coins) > 0;
        }));
}

PurchaseUpgradeResult Economy::PurchaseShopUpgrade(UpgradeType type)
{
    if (!PayForShopUpgrade(type))
        return PurchaseUpgradeResult::InsufficientFunds;
    ClaimShopUpgrade(type);
    return PurchaseUpgradeResult::Success;
}

bool Economy::PayForShopUpgrade(UpgradeType type)
{
    const CurrencyAmount price = GetShopUpgradePrice(type, GetShopUpgradeCurrentLevel(type) + 1);
    if (!Currency::Instance()->HasEnoughCurrency(price))
        return false;
    Currency::Instance()->SpendCurrency(price, true);
    return true;
}

void Economy::ClaimShopUpgrade(UpgradeType type)
{
    const int level = GetShopUpgradeCurrentLevel(type) + 1;
    SetShopUpgradeLevel(type, level);
    SignalOnShopUpgradePurchased.Dispatch(type, level);
    if (Ref<EventAggregator> events = AGame::Service<EventAggregator>())
        events->Trigger(EventShopUpgradeReceived(type, level));
}

void Economy::ResetShortTermUpgrades()
{
    for (const Ref<ShopUpgradeDefinition>& upgrade : GetDefinedShopUpgrades())
        SetShopUpgradeLevel(upgrade->Type, 0);
    UpdateUnitPrice();
    UpdateEarnings();
    UpdateSpeed();
}

// ---- Boxes, free units and offers ---------------------------------------------------------------

int Economy::DrawFrom(const std::vector<RandomUnitDefinition>& lists) const
{
    if (lists.empty())
        throw ArgumentOutOfRange("index");
    const int index = std::clamp(CurrentLastUnitLevelDiscovered() - 1, 0, int(lists.size()) - 1);
    return lists[size_t(index)].Evaluate();
}

int Economy::GetFreeUnitBoxLevel() const
{
    return DrawFrom(_definition->FreeUnitBoxLevels);
}

int Economy::GetGoldenBoxLevel() const
{
    return DrawFrom(_definition->GoldenBoxLevels);
}

// Never better than what the shop sells for coins: a higher remote level would leave nothing to buy.
int Economy::BestInstantBuyLevel() const
{
    return std::min(DiscoveredRow().InstantBuyUnitLevel, LevelOfFirstItemForDiamonds() - 1);
}

int Economy::GetInstantBuyUnitLevel(double haveCoins) const
{
    return _definition->IsInstantButtonAutoLvl ? GetBestAffordableUnitLevel(haveCoins)
                                               : BestInstantBuyLevel();
}

int Economy::GetBestAffordableUnitLevel(double availableCoins) const
{
    const int end =
        _definition->IsInstantButtonLimited ? BestInstantBuyLevel() + 1 : LevelOfFirstItemForDiamonds();
    int best = _definition->IsInstantButtonLimited ? std::max(1, end - InstantBuyLevelCount) : 1;
    if (end < 3)
        return best;
    double bestPrice = GetUnitCoinPrice(best).Value;
    for (int level = best + 1; level < end; ++level)
    {
        const double price = GetUnitCoinPrice(level).Value;
        const bool bothAffordable = bestPrice <= availableCoins && price <= availableCoins;
        if (bothAffordable || price < bestPrice)
        {
            best = level;
            bestPrice = price;
        }
    }
    return best;
}

int Economy::GetFreeUpgradeIndex(int unitLevel) const
{
    if (CurrentLastUnitLevelDiscovered() < _definition->FreeUpgradeMinLevel)
        return -1;
    const int index = LevelOfFirstItemLockedForBuy() - 1 - unitLevel;
    return index < int(_definition->FreeUpgradeDefinitions.size()) ? index : -1;
}

const FreeUpgradeData* Economy::GetFreeUpgradeDefinition(int index) const
{
    const auto& rows = _definition->FreeUpgradeDefinitions;
    return index >= 0 && index < int(rows.size()) ? &rows[size_t(index)] : nullptr;
}

int Economy::GetFreeUpgradeChance(int unitLevel) const
{
    const FreeUpgradeData* row = GetFreeUpgradeDefinition(GetFreeUpgradeIndex(unitLevel));
    return row ? row->Probability : -1;
}

int Economy::GetFreeUpgradeLvl(int unitLevel) const
{
    const FreeUpgradeData* row = GetFreeUpgradeDefinition(GetFreeUpgradeIndex(unitLevel));
    return row ? unitLevel + row->AddedLevel : -1;
}

const TimeskipDefinition& Economy::GetTimeSkipDefinition(int index) const
{
    const auto& rows = _definition->TimeskipDefinitions;
    if (rows.empty())
        throw ArgumentOutOfRange("index", std::to_string(index));
    return rows[size_t(std::clamp(index, 0, int(rows.size()) - 1))];
}

double Economy::GetOfflineEarningsSimulatedSecondsLegacy(double seconds) const
{
    double sum = 0;
    for (const OfflineEarningStageModel& stage : _definition->OfflineEarnings)
    {
        const double start = stage.FromSeconds(), end = stage.ToSeconds();
        if (end >= seconds)
            return sum + (seconds - start) * double(stage.Multiplier);
        sum += (end - start) * double(stage.Multiplier);
    }
    return sum;
}

// ---- Asking for a rating ------------------------------------------------------------------------

bool Economy::RateAppFinished() const
{
    return SaveData::AppData()->RateAppShown || _state->RateAppShown;
}

void Economy::SetRateAppFinished(bool finished)
{
    SaveData::AppData()->RateAppShown = finished;
}

int Economy::RateAppUnitLevel() const
{
    return std::max({_definition->RateAppAtUnitLevel, SaveData::AppData()->RateAppPostponedUntilLvl.Get(),
                     _state->RateAppPostponedUntilLvl.Get()});
}

void Economy::PostponeRateApp()
{
    SaveData::AppData()->RateAppPostponedUntilLvl =
        LifetimeLastUnitLevelDiscovered() + RateAppPostponedByLevels;
}

} // namespace game
