#include "game/model/currency/MergerCurrency.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

RunStatic<Ref<MergerCurrency>> TheCurrency;
RunStatic<bool> ApplicationIsQuitting{false};

} // namespace

Ref<MergerCurrency> MergerCurrency::MergerInstance()
{
    if (*ApplicationIsQuitting)
        return nullptr;
    if (*TheCurrency)
        return *TheCurrency;

    std::vector<MergerCurrency*> wallets = Scenes::FindComponents<MergerCurrency>();
    if (wallets.empty())
        *TheCurrency = &SceneObject::New("(singleton) MergerCurrency").Add<MergerCurrency>();
    else
        *TheCurrency = wallets.front();
    if (wallets.size() <= 1)
    {
        SceneObject& owner = (*TheCurrency)->Owner();
        if (owner.Name().find("(singleton)") == std::string::npos)
            owner.SetName("(singleton) " + owner.Name());
        owner.KeepAcrossSceneLoads();
    }
    return *TheCurrency;
}

void MergerCurrency::OnCreate()
{
    MergerInstance();
    Currency::OnCreate();
}

void MergerCurrency::OnDestroy()
{
    *ApplicationIsQuitting = true;
    Currency::OnDestroy();
}

void MergerCurrency::InitCurrency()
{
    RemoteConfigFetcher::DoWhenFetchFinished({this, [this] { Currency::InitCurrency(); }});
}

int64_t MergerCurrency::GetDefaultValue(const CurrencyDefinition& definition) const
{
    if (definition.OverrideFromRemoteConfig && !definition.RemoteConfigID.empty())
        if (int64_t remote;
            RemoteConfigFetcher::GetValueImmediately(definition.RemoteConfigID).TryGetTypedValue(remote))
            return RemoteIfCredible<int64_t>(definition.RemoteConfigID, definition.DefaultValue, remote, 0,
                                             std::numeric_limits<int64_t>::max());
    return definition.DefaultValue;
}

} // namespace game
