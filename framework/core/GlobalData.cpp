#include "framework/core/GlobalData.h"

#include <algorithm>

namespace velk
{
namespace
{

RunStatic<Ref<GlobalData>> TheGlobalData;

} // namespace

void GlobalData::Describe(TypeBuilder<GlobalData>& type)
{
    type.Base<Asset>().Field("RegisteredAssets", &GlobalData::_registeredAssets);
}

void GlobalData::AssetData::Describe(TypeBuilder<AssetData>& type)
{
    type.Field("Type", &AssetData::Type).Field("Asset", &AssetData::Asset, Field::Main);
}

GlobalData& GlobalData::Instance()
{
    Ref<GlobalData>& instance = *TheGlobalData;
    if (instance)
        return *instance;

    instance = Make<GlobalData>();
    std::vector<AssetData>& all = instance->_registeredAssets;
    for (const Ref<GlobalData>& list : Assets::All<GlobalData>())
        all.insert(all.end(), list->_registeredAssets.begin(), list->_registeredAssets.end());
    for (const AssetData& data : std::vector(all))
        if (const Type* type = data.Key())
            instance->Register(*type, data.Asset);
    return *instance;
}

const GlobalData::Entry* GlobalData::Find(const Type& type) const
{
    auto found = std::ranges::find(_map, &type, &Entry::first);
    return found == _map.end() ? nullptr : &*found;
}

Asset* GlobalData::Get(const Type& type)
{
    const Entry* entry = Instance().Find(type);
    return entry ? entry->second.Get() : nullptr;
}

std::vector<const Type*> GlobalData::GetAllRegisteredTypes()
{
    std::vector<const Type*> types;
    for (const AssetData& data : Instance()._registeredAssets)
        types.push_back(data.Key());
    return types;
}

void GlobalData::Register(const Type& type, Asset* asset)
{
    auto found = std::ranges::find(_map, &type, &Entry::first);
    if (found == _map.end())
        found = _map.insert(found, {&type, nullptr});
    else if (auto* previous = dynamic_cast<IGlobalDataUnregisteredCallback*>(found->second.Get()))
        previous->OnUnregisteredFromGlobalData();
    found->second = asset;
    if (auto* registered = dynamic_cast<IGlobalDataRegisteredCallback*>(asset))
        registered->OnRegisteredInGlobalData();
}

bool GlobalData::Unregister(const Type& type)
{
    const Entry* entry = Find(type);
    if (!entry)
        return false;
    if (auto* previous = dynamic_cast<IGlobalDataUnregisteredCallback*>(entry->second.Get()))
        previous->OnUnregisteredFromGlobalData();
    return std::erase_if(_map, [&](const Entry& e) { return e.first == &type; }) > 0;
}

} // namespace velk
