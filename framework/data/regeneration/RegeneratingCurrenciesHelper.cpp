#include "framework/data/regeneration/RegeneratingCurrenciesHelper.h"

#include <algorithm>

#include "framework/data/storage/LoadingUtility.h"

namespace velk
{

void RegeneratingCurrenciesHelper::Describe(TypeBuilder<RegeneratingCurrenciesHelper>& type)
{
    type.Base<Component>().Field("StorePassword", &RegeneratingCurrenciesHelper::_storePassword);
}

void RegeneratingCurrenciesHelper::OnStart()
{
    Start(LoadAndRecharge());
}

Routine RegeneratingCurrenciesHelper::LoadAndRecharge()
{
    constexpr float RechargeInterval = 0.2f; // seconds of game time

    _storage = Make<JsonDataStorageDirty<RegenCurrenciesSO>>("rgcs", _storePassword);
    LoadingUtility::Load(_storage);
    co_await Until([] { return LoadingUtility::NumProcessesRunning() == 0; });
    _isLoaded = true;
    for (const PendingBinding& binding : std::exchange(_pendingBindings, {}))
        if (binding.Currency)
            binding.Bind(_storage->Data().GetCurrencySO(*binding.Currency));

    while (true)
    {
        RechargeAll();
        co_await Seconds(RechargeInterval);
    }
}

void RegeneratingCurrenciesHelper::RechargeAll()
{
    for (const Weak<RegeneratingCurrency>& currency : std::vector(_currencies))
        if (currency)
            currency->TryRecharge();
}

void RegeneratingCurrenciesHelper::RegisterCurrency(RegeneratingCurrency& currency, StateCallback bind)
{
    UnregisterCurrency(currency);
    _currencies.emplace_back(&currency);
    if (_isLoaded)
        bind(_storage->Data().GetCurrencySO(currency));
    else
        _pendingBindings.push_back({&currency, std::move(bind)});
}

void RegeneratingCurrenciesHelper::UnregisterCurrency(RegeneratingCurrency& currency)
{
    std::erase_if(_currencies, [&](const auto& other) { return !other || other.Get() == &currency; });
}

void RegeneratingCurrenciesHelper::SetDirty()
{
    _storage->SetDirty(DirtyFlag::OnEndOfFrame);
}

} // namespace velk
