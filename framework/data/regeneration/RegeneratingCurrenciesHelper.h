#pragma once

#include "framework/core/Singleton.h"
#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "framework/data/storage/JsonDataStorageDirty.h"

namespace velk
{

// Saves all regenerating currencies and recharges them.
class RegeneratingCurrenciesHelper : public Singleton<RegeneratingCurrenciesHelper>
{
public:
    using StateCallback = Action<const Ref<RegeneratingCurrencySO>&>;

    static void Describe(TypeBuilder<RegeneratingCurrenciesHelper>& type);

    // The callback gets the currency's saved state: now, or when the saves are loaded.
    void RegisterCurrency(RegeneratingCurrency& currency, StateCallback bind);
    void UnregisterCurrency(RegeneratingCurrency& currency);
    void SetDirty();

    void OnStart() override;

private:
    struct PendingBinding
    {
        Weak<RegeneratingCurrency> Currency;
        StateCallback Bind;
    };

    Routine LoadAndRecharge();
    void RechargeAll();

    std::string _storePassword = "clove";
    Ref<JsonDataStorageDirty<RegenCurrenciesSO>> _storage;
    std::vector<Weak<RegeneratingCurrency>> _currencies;
    std::vector<PendingBinding> _pendingBindings;
    bool _isLoaded = false;
};

} // namespace velk
