#include "game/model/currency/MergerCurrency.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

RunStatic<Ref<MergerCurrency>> TheInstance;
RunStatic<bool> ApplicationIsQuitting{false};

} // namespace

Ref<MergerCurrency> MergerCurrency::MergerInstance()
{
    if (*ApplicationIsQuitting)
        return nullptr;
    if (*TheInstance)
        return *TheInstance;

    std::vector<MergerCurrency*> found = Scenes::FindComponents<MergerCurrency>();
    if (found.empty())
        *TheInstance = &SceneObject::New("(singleton) MergerCurrency").Add<MergerCurrency>();
    else
        *TheInstance = found.front();
    if (found.size() <= 1)
    {
        SceneObject& owner = (*TheInstance)->Owner();
        if (owner.Name().find("(singleton)") == std::string::npos)
            owner.SetName("(singleton) " + owner.Name());
        owner.KeepAcrossSceneLoads();
    }
    return *TheInstance;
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
    RemoteConfigFetcher::DoWhenFetchFinished({this, [this]
                                              {
                                                  Currency::InitCurrency();
                                              }});
}

int64_t MergerCurrency::GetDefaultValue(const CurrencyDefinition& definition) const
{
    if (definition.OverrideFromRemoteConfig && !definition.RemoteConfigID.empty())
        if (int64_t remote;
            RemoteConfigFetcher::GetValueImmediately(definition.RemoteConfigID).TryGetTypedValue(remote))
            return remote;
    return definition.DefaultValue;
}

} // namespace game
