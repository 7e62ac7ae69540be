#pragma once

#include <map>
#include <optional>

#include "engine/base/DateTime.h"
#include "engine/core/Signal.h"
#include "framework/data/storage/SaveObject.h"

namespace velk
{

class RemoteConfigValue;

struct RegeneratingCurrencyConfig
{
    static void Describe(TypeBuilder<RegeneratingCurrencyConfig>& type);

    int64_t InitialDeposit = 0;
    int64_t RegenMax = 0;
    double RegenPerDay = 0; // refills in 24 hours
};

// What is saved of one counter.
struct RegeneratingCurrencySO : Tracked
{
    static void Describe(TypeBuilder<RegeneratingCurrencySO>& type);

    int64_t Value = 0;
    int64_t InitialDeposit = 0;
    std::optional<DateTime> NextRecharge; // UTC; none: no refill is pending
};

// A saved number that refills by one in even steps of real time, up to a maximum. Numbers from outside that
// make no sense (no refills a day, or one every moment) mean that it never refills.
class RegeneratingCurrency : public Tracked
{
public:
    RegeneratingCurrency(std::string id, const RegeneratingCurrencyConfig& config);
    RegeneratingCurrency(std::string id, int64_t initialDeposit, int64_t regenMax, double regenPerDay)
        : RegeneratingCurrency(std::move(id), {initialDeposit, regenMax, regenPerDay})
    {
    }

    Signal<> SignalOnValueChanged;
    Signal<> SignalOnRegenerated;

    const std::string& UniqueIdentifier() const { return _id; }
    const RegeneratingCurrencyConfig& Config() const { return _config; }
    double RegenIntervalHours() const { return 24 / _config.RegenPerDay; }

    // 0 until the saves are loaded; setting it does nothing before.
    int64_t CurrentValue() const { return _state ? _state->Value : 0; }
    void SetCurrentValue(int64_t value);

    // Adds what is due. True when that was something.
    bool TryRecharge();
    std::optional<TimeSpan> GetTimeToNextRecharge() const; // below 0 when overdue

    // New numbers. The value moves with the initial deposit.
    void Override(int64_t initialDeposit, int64_t regenMax, double regenPerDay);
    // Those of the server, unless they make no sense.
    void Override(const RemoteConfigValue& value);
    // Goes on under another id, with the value saved there.
    void Reinitialize(std::string newId);

private:
    void Bind(const Ref<RegeneratingCurrencySO>& state);
    std::optional<TimeSpan> Interval() const;
    void ScheduleRecharge();
    void ShortenWait();

    std::string _id;
    RegeneratingCurrencyConfig _config;
    Ref<RegeneratingCurrencySO> _state;
};

// The save file of all counters.
class RegenCurrenciesSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<RegenCurrenciesSO>& type);
    void WriteDefaults() override { _states.clear(); }

    // Made with the currency's initial deposit when it is new.
    Ref<RegeneratingCurrencySO> GetCurrencySO(const RegeneratingCurrency& currency);

private:
    std::map<std::string, Ref<RegeneratingCurrencySO>> _states;
};

} // namespace velk
