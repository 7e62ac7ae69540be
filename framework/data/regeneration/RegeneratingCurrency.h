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

// The saved state of one counter.
struct RegeneratingCurrencySO : Tracked
{
    static void Describe(TypeBuilder<RegeneratingCurrencySO>& type);

    int64_t Value = 0;
    int64_t InitialDeposit = 0;
    std::optional<DateTime> NextRecharge; // UTC; empty if no refill is pending
};

// A saved number that refills by one at even intervals of real time, up to a maximum. If the configured rate
// makes no sense (no refills a day, or one every moment), it never refills.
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

    // 0 until the saves are loaded; before that, setting it does nothing.
    int64_t CurrentValue() const { return _state ? _state->Value : 0; }
    void SetCurrentValue(int64_t value);

    // Adds the refills that are due. Returns true if there were any.
    bool TryRecharge();
    std::optional<TimeSpan> GetTimeToNextRecharge() const; // negative if overdue, empty while it is full

    // Sets new numbers. The value moves with the initial deposit.
    void Override(int64_t initialDeposit, int64_t regenMax, double regenPerDay);
    // Takes the numbers that the server sent, unless they make no sense.
    void Override(const RemoteConfigValue& value);
    // Continues under another id, with the value saved there.
    void Reinitialize(std::string newId);

private:
    void Bind(const Ref<RegeneratingCurrencySO>& state);
    std::optional<TimeSpan> Interval() const;
    void ScheduleRecharge();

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

    // Created with the currency's initial deposit if it is new.
    Ref<RegeneratingCurrencySO> GetCurrencySO(const RegeneratingCurrency& currency);

private:
    std::map<std::string, Ref<RegeneratingCurrencySO>> _states;
};

} // namespace velk
