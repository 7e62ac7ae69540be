#include "framework/data/remote/RemoteConfigGlobalData.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/core/Signal.h"
#include "engine/services/RemoteDefaults.h"
#include "framework/core/helpers/StringHelper.h"

namespace velk
{

void RemoteKeyValuePair::Describe(TypeBuilder<RemoteKeyValuePair>& type)
{
    type.Field("key", &RemoteKeyValuePair::Key).Field("value", &RemoteKeyValuePair::Value);
}

void RemoteConfigGlobalData::Describe(TypeBuilder<RemoteConfigGlobalData>& type)
{
    type.Base<Asset>()
        .Field("defaultValues", &RemoteConfigGlobalData::_defaultValues)
        .Field("updatedAssets", &RemoteConfigGlobalData::_updatedAssets);
}

void RemoteConfigGlobalData::Init(const std::vector<RemoteKeyValuePair>& remoteValues)
{
    Parse(remoteValues.empty() ? DefaultValues() : remoteValues);
    for (const Ref<IRemoteConfigUpdatable>& asset : _updatedAssets)
    {
        try
        {
            if (asset)
                asset->OnRemoteUpdate();
        }
        catch (...)
        {
            engine::detail::LogCallbackError("OnRemoteUpdate", std::current_exception());
        }
    }
}

// The defaults make the game play the same without a network.
std::vector<RemoteKeyValuePair> RemoteConfigGlobalData::DefaultValues() const
{
    std::vector<RemoteKeyValuePair> values = _defaultValues;
    for (const auto& [key, value] : RemoteDefaults())
        if (std::ranges::find(_defaultValues, key, &RemoteKeyValuePair::Key) == _defaultValues.end())
            values.push_back({key, value});
    return values;
}

void RemoteConfigGlobalData::Parse(const std::vector<RemoteKeyValuePair>& values)
{
    _localValues.clear();
    for (const auto& [key, text] : values)
    {
        if (StringHelper::IsBlank(text))
            continue;
        if (!_localValues.try_emplace(key, text, key).second)
            log::Error("[RemoteConfigGlobalData] Parse() - \"{}\" is there twice; using the first value",
                       key);
    }
}

bool RemoteConfigGlobalData::TryGetValue(const std::string& id, RemoteConfigValue& value) const
{
    auto found = _localValues.find(id);
    value = found == _localValues.end() ? RemoteConfigValue() : found->second;
    return value.HasValue();
}

} // namespace velk
