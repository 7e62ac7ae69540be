#include "framework/data/regeneration/RegeneratingCurrency.h"

#include <algorithm>

#include "engine/core/Runtime.h"
#include "framework/data/regeneration/RegeneratingCurrenciesHelper.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "framework/data/timers/TimerManager.h"

namespace velk
{

void RegeneratingCurrencyConfig::Describe(TypeBuilder<RegeneratingCurrencyConfig>& type)
{
    type.Field("InitialDeposit", &RegeneratingCurrencyConfig::InitialDeposit)
        .Field("RegenMax", &RegeneratingCurrencyConfig::RegenMax)
        .Field("RegenPerDay", &RegeneratingCurrencyConfig::RegenPerDay);
}

void RegeneratingCurrencySO::Describe(TypeBuilder<RegeneratingCurrencySO>& type)
{
    type.Field("Value", &RegeneratingCurrencySO::Value)
        .Field("init", &RegeneratingCurrencySO::InitialDeposit)
        .Field("NextRecharge", &RegeneratingCurrencySO::NextRecharge);
}

void RegenCurrenciesSO::Describe(TypeBuilder<RegenCurrenciesSO>& type)
{
    type.Field("_dict", &RegenCurrenciesSO::_states);
}

Ref<RegeneratingCurrencySO> RegenCurrenciesSO::GetCurrencySO(const RegeneratingCurrency& currency)
{
    Ref<RegeneratingCurrencySO>& state = _states[currency.UniqueIdentifier()];
    if (!state)
    {
        state = Make<RegeneratingCurrencySO>();
        state->Value = state->InitialDeposit = currency.Config().InitialDeposit;
    }
    return state;
}

// ---- RegeneratingCurrency ------------------------------------------------------------------------

RegeneratingCurrency::RegeneratingCurrency(std::string id, const RegeneratingCurrencyConfig& config)
    : _id(std::move(id)), _config(config)
{
    if (Runtime::IsPlaying())
        RegeneratingCurrenciesHelper::Instance()->RegisterCurrency(*this,
                                                                   {this, &RegeneratingCurrency::Bind});
}

// Refills are planned later, in `TryRecharge`: the server's numbers are only set after this.
void RegeneratingCurrency::Bind(const Ref<RegeneratingCurrencySO>& state)
{
    _state = state;
}

std::optional<TimeSpan> RegeneratingCurrency::Interval() const
{
    constexpr double MinHours = 0.001 / 3600, MaxHours = 24 * 365 * 100; // a millisecond to a century
    const double hours = RegenIntervalHours();
    return hours >= MinHours && hours <= MaxHours ? std::optional(TimeSpan::FromHours(hours)) : std::nullopt;
}

// A pending refill may be too far ahead: the server may have shortened the interval since, or an older
// version may have used a wrong date.
void RegeneratingCurrency::ScheduleRecharge()
{
    const auto interval = Interval();
    if (!interval || _state->Value >= _config.RegenMax)
        return;
    const DateTime latest = TimerManager::Now() + *interval;
    if (_state->NextRecharge && *_state->NextRecharge <= latest)
        return;
    _state->NextRecharge = latest;
    RegeneratingCurrenciesHelper::Instance()->SetDirty(); // otherwise each start would restart the wait
}

void RegeneratingCurrency::SetCurrentValue(int64_t value)
{
    if (!_state || _state->Value == value)
        return;
    if (_state->Value >= _config.RegenMax) // a pending refill is from before the server lowered the maximum
        _state->NextRecharge.reset();
    _state->Value = value;
    ScheduleRecharge();
    RegeneratingCurrenciesHelper::Instance()->SetDirty();
    SignalOnValueChanged.Dispatch();
}

bool RegeneratingCurrency::TryRecharge()
{
    const auto interval = Interval();
    if (!_state || !interval || _state->Value >= _config.RegenMax)
        return false;
    ScheduleRecharge();
    const int64_t overdue = (TimerManager::Now() - *_state->NextRecharge).Ticks();
    if (overdue <= 0)
        return false;

    // All in one step, since a device may come back after years.
    const int64_t dueUnits = (overdue - 1) / interval->Ticks() + 1;
    const uint64_t missingUnits = uint64_t(_config.RegenMax) - uint64_t(_state->Value);
    if (uint64_t(dueUnits) >= missingUnits)
    {
        _state->NextRecharge.reset();
        SetCurrentValue(_config.RegenMax);
    }
    else
    {
        *_state->NextRecharge += TimeSpan(dueUnits * interval->Ticks());
        SetCurrentValue(_state->Value + dueUnits);
    }
    SignalOnRegenerated.Dispatch();
    return true;
}

std::optional<TimeSpan> RegeneratingCurrency::GetTimeToNextRecharge() const
{
    // A refill may be pending on a full counter: the server may have lowered the maximum.
    if (!_state || !_state->NextRecharge || !Interval() || _state->Value >= _config.RegenMax)
        return std::nullopt;
    return *_state->NextRecharge - TimerManager::Now();
}

void RegeneratingCurrency::Override(int64_t initialDeposit, int64_t regenMax, double regenPerDay)
{
    const int64_t configuredDeposit = _config.InitialDeposit;
    _config = {initialDeposit, regenMax, regenPerDay};
    if (!_state)
        return; // a new counter starts with these numbers, an old one keeps its value
    const int64_t previousDeposit = _state->InitialDeposit != 0 ? _state->InitialDeposit : configuredDeposit;
    const bool isNew = std::exchange(_state->InitialDeposit, initialDeposit) != initialDeposit;
    const __int128 shift = isNew ? __int128(initialDeposit) - previousDeposit : 0;
    SetCurrentValue(
        int64_t(std::clamp<__int128>(_state->Value + shift, 0, std::numeric_limits<int64_t>::max())));
}

void RegeneratingCurrency::Override(const RemoteConfigValue& value)
{
    RegeneratingCurrencyConfig remote;
    if (!value.TryGetTypedValue(remote))
        return;
    const auto keepIfMissing = [&](const char* name, auto number) {
        if (RemoteConfigValue sent; !value.TryGetChildValue(name, sent))
            remote.*number = _config.*number;
    };
    keepIfMissing("InitialDeposit", &RegeneratingCurrencyConfig::InitialDeposit);
    keepIfMissing("RegenMax", &RegeneratingCurrencyConfig::RegenMax);
    keepIfMissing("RegenPerDay", &RegeneratingCurrencyConfig::RegenPerDay);
    if (remote.InitialDeposit >= 0 && remote.RegenMax >= 0)
        Override(remote.InitialDeposit, remote.RegenMax, remote.RegenPerDay);
    else
        LogRejectedValue(_id, "has a negative deposit or maximum");
}

void RegeneratingCurrency::Reinitialize(std::string newId)
{
    const int64_t previousValue = CurrentValue();
    _id = std::move(newId);
    RegeneratingCurrenciesHelper::Instance()->RegisterCurrency(*this, {this, &RegeneratingCurrency::Bind});
    if (CurrentValue() != previousValue)
        SignalOnValueChanged.Dispatch();
}

} // namespace velk
