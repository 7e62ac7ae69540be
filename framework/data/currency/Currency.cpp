#include "framework/data/currency/Currency.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "framework/data/rewards/ConditionalReward.h"

namespace velk
{
namespace
{

RunStatic<Ref<Currency>> MainInstance;

constexpr double MaxAmount = std::numeric_limits<double>::max();

// An amount that isn't finite counts as 0.
double SaturatingAdd(double current, double amount)
{
    if (!std::isfinite(amount))
        return current;
    bool fits = amount < MaxAmount - current - std::numeric_limits<double>::denorm_min();
    return fits ? current + amount : MaxAmount;
}

double AtLeastZero(double amount)
{
    return amount > 0 ? amount : 0;
}

} // namespace

void CurrencyItem::Describe(TypeBuilder<CurrencyItem>& type)
{
    type.Field("ID", &CurrencyItem::ID).Field("Value", &CurrencyItem::Value);
}

void CurrencySO::Describe(TypeBuilder<CurrencySO>& type)
{
    type.Field("Items", &CurrencySO::Items).Field("OW", &CurrencySO::OfferWallHistory);
}

void CurrencySO::WriteDefaults()
{
    Items.clear();
    OfferWallHistory.clear();
}

void Currency::Describe(TypeBuilder<Currency>& type)
{
    type.Base<Component>()
        .Field("SetAsMainInstance", &Currency::_setAsMainInstance)
        .Field("StorePassword", &Currency::_storePassword)
        .Field("Definitions", &Currency::_definitions)
        .Field("MultiRewards", &Currency::_multiRewards);
}

// ---- Loading and saving ----------------------------------------------------------------------------

Ref<Currency> Currency::Instance()
{
    return *MainInstance;
}

void Currency::SetMainInstance()
{
    *MainInstance = this;
}

void Currency::Initialize()
{
    if (_setAsMainInstance)
        SetMainInstance();
    _storage = Make<JsonDataStorageDirty<CurrencySO>>(GetDataStorageSaveName(), _storePassword);
    _storage->LoadAsync({this, &Currency::InitCurrency});
}

void Currency::InitCurrency()
{
    CurrencySO& saved = _storage->Data();
    _safeItems.clear();
    _displayValues.clear();
    for (CurrencyItem& item : saved.Items)
    {
        item.Value = std::isfinite(item.Value) ? AtLeastZero(item.Value) : 0;
        AddItem(CurrencyUtils::SaveIDtoID(item.ID), item.Value);
    }
    if (_definitions)
        for (const Ref<CurrencyDefinition>& definition : _definitions->List)
        {
            if (std::ranges::find(_safeItems, definition->ID, &CurrencySafeItem::ID) != _safeItems.end())
                continue;
            auto value = double(GetDefaultValue(*definition));
            AddItem(definition->ID, value);
            saved.Items.push_back({CurrencyUtils::IDToSaveID(definition->ID), value});
        }
    OfferWallHistory = saved.OfferWallHistory;
    _isLoaded = true;
}

void Currency::AddItem(CurrencyID currency, double value)
{
    _safeItems.push_back({currency, value});
    if (currency != CurrencyID::Undefined)
        _displayValues[currency] = value;
}

void Currency::Save(DirtyFlag flag)
{
    if (!_isLoaded)
        return;
    CurrencySO& saved = _storage->Data();
    if (_safeItems.size() != saved.Items.size())
        throw Error("Wrong item count!");
    for (size_t i = 0; i < _safeItems.size(); ++i)
        saved.Items[i].Value = _safeItems[i].Value;
    for (const auto& [currency, total] : OfferWallHistory)
        saved.OfferWallHistory[currency] = total;
    _storage->SetDirty(flag);
}

// ---- Amounts ---------------------------------------------------------------------------------------

const Currency::CurrencySafeItem& Currency::Item(CurrencyID currency) const
{
    auto found = std::ranges::find(_safeItems, currency, &CurrencySafeItem::ID);
    if (currency == CurrencyID::Undefined || found == _safeItems.end())
        throw Error("Currency with ID " + EnumName(currency) + " not available");
    return *found;
}

void Currency::RequireLoaded(CurrencyID currency) const
{
    if (!_isLoaded)
        throw Error("Currency with ID " + EnumName(currency) + " not available");
}

double Currency::GetCurrency(CurrencyID currency) const
{
    return _isLoaded ? Item(currency).Value : 0;
}

void Currency::AddCurrency(CurrencyID currency, double amount, glm::vec3 position, bool save)
{
    if (_isLoaded)
        Change(currency, AtLeastZero(SaturatingAdd(GetCurrency(currency), amount)), amount, position, save);
}

void Currency::AddCurrencies(const std::vector<CurrencyAmount>& amounts, bool save)
{
    for (const CurrencyAmount& amount : amounts)
        AddCurrency(amount);
    if (save)
        Save(DirtyFlag::OnEndOfFrame);
}

void Currency::SpendCurrency(CurrencyID currency, double amount, glm::vec3 position, bool save)
{
    if (_isLoaded)
        Change(currency, AtLeastZero(GetCurrency(currency) - amount), -amount, position, save);
}

void Currency::SetCurrency(CurrencyID currency, double amount, glm::vec3 position, bool save)
{
    if (_isLoaded)
        Change(currency, amount, amount - GetCurrency(currency), position, save);
}

void Currency::SetCoins(double amount, glm::vec3 position, bool save)
{
    RequireLoaded(CurrencyID::Coins);
    SetCurrency(CurrencyID::Coins, amount, position, save);
}

void Currency::SetDiamonds(double amount, glm::vec3 position, bool save)
{
    RequireLoaded(CurrencyID::Diamonds);
    SetCurrency(CurrencyID::Diamonds, amount, position, save);
}

void Currency::AddCoins(double amount, glm::vec3 position, bool save)
{
    RequireLoaded(CurrencyID::Coins);
    Change(CurrencyID::Coins, Coins() + amount, amount, position, save);
}

void Currency::AddDiamonds(double amount, glm::vec3 position, bool save)
{
    RequireLoaded(CurrencyID::Diamonds);
    Change(CurrencyID::Diamonds, AtLeastZero(Diamonds() + amount), amount, position, save);
}

// Listeners get the requested difference, even if the amount was clamped.
void Currency::Change(CurrencyID currency, double newAmount, double difference, glm::vec3 position, bool save)
{
    if (!std::isfinite(newAmount) || !std::isfinite(difference))
    {
        log::Error("[Currency] Change() - {} can't change by {}; leaving it as it is", EnumName(currency),
                   difference);
        return;
    }
    const_cast<CurrencySafeItem&>(Item(currency)).Value = newAmount;
    if (save)
        Save(DirtyFlag::OnEndOfFrame);
    SignalOnCurrencyChange.Dispatch(currency, newAmount, difference, position);
    if (ChangeSignal* signal = ChangeSignalOf(currency))
        signal->Dispatch(newAmount, difference, position);
}

Currency::ChangeSignal* Currency::ChangeSignalOf(CurrencyID currency)
{
    switch (currency)
    {
    case CurrencyID::Coins:
        return &SignalOnCoinsChange;
    case CurrencyID::Diamonds:
        return &SignalOnDiamondsChange;
    case CurrencyID::TownTools:
        return &SignalOnTownToolsChange;
    case CurrencyID::PerkTokens:
        return &SignalOnPerkTokensChange;
    case CurrencyID::UpgradeTokens:
        return &SignalOnUpgradeTokensChange;
    default:
        return nullptr;
    }
}

// ---- Display values --------------------------------------------------------------------------------

double Currency::GetDisplayValue(CurrencyID currency) const
{
    auto found = _displayValues.find(currency);
    return found == _displayValues.end() ? 0 : found->second;
}

Signal<double, double>* Currency::DisplaySignalOf(CurrencyID currency)
{
    return currency == CurrencyID::Coins      ? &SignalOnCoinsDisplayValueChange
           : currency == CurrencyID::Diamonds ? &SignalOnDiamondsDisplayValueChange
                                              : nullptr;
}

void Currency::SetCurrencyDisplayValue(CurrencyID currency, double amount)
{
    if (!_isLoaded)
        return;
    Item(currency);
    double difference = amount - std::exchange(_displayValues[currency], amount);
    SignalOnCurrencyDisplayValueChange.Dispatch(currency, amount, difference);
    if (auto* signal = DisplaySignalOf(currency))
        signal->Dispatch(amount, difference);
}

void Currency::AddCurrencyDisplayValue(CurrencyID currency, double amount)
{
    if (!_isLoaded)
        return;
    Item(currency);
    const double value = SaturatingAdd(_displayValues[currency], amount);
    _displayValues[currency] = value;
    SignalOnCurrencyDisplayValueChange.Dispatch(currency, value, amount);
    if (auto* signal = DisplaySignalOf(currency))
        signal->Dispatch(value, amount);
}

void Currency::RefreshDisplayValue(CurrencyID currency)
{
    if (!_isLoaded)
        return;
    double amount = GetCurrency(currency);
    double old = std::exchange(_displayValues[currency], amount);
    if (old != amount)
        SignalOnCurrencyDisplayValueChange.Dispatch(currency, amount, amount - old);
}

void Currency::RefreshAllDisplayValues()
{
    for (const auto& [currency, value] : std::map(_displayValues))
        RefreshDisplayValue(currency);
}

// ---- Definitions -----------------------------------------------------------------------------------

Ref<CurrencyDefinition> Currency::GetCurrencyDefinition(CurrencyID currency) const
{
    return _definitions ? _definitions->Find(currency) : nullptr;
}

Ref<CurrencyMultiReward> Currency::GetFirstCurrencyMultiReward(const std::string& rewardId) const
{
    auto found =
        std::ranges::find_if(_multiRewards, [&](const auto& reward) { return reward->RewardID == rewardId; });
    return found == _multiRewards.end() ? nullptr : *found;
}

Ref<CurrencyMultiReward> Currency::GetCurrencyMultiReward(const std::string& rewardId,
                                                          const std::string& specialId) const
{
    auto found = std::ranges::find_if(_multiRewards, [&](const auto& reward) {
        return reward->RewardID == rewardId && reward->SpecialID == specialId;
    });
    return found == _multiRewards.end() ? nullptr : *found;
}

} // namespace velk
