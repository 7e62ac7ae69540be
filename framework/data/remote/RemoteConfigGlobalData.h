#pragma once

#include <unordered_map>

#include "framework/core/GlobalData.h"
#include "framework/data/remote/RemoteConfigValue.h"

namespace velk
{

// An asset that takes its numbers from remote values, called each time there are new ones.
class IRemoteConfigUpdatable
{
public:
    virtual ~IRemoteConfigUpdatable() = default;
    virtual void OnRemoteUpdate() = 0;
};

struct RemoteKeyValuePair
{
    static void Describe(TypeBuilder<RemoteKeyValuePair>& type);

    std::string Key, Value;
};

// The remote values of this run by key. If the back-end returned none at all, the asset's default values and
// those shipped with the game (`content/remote/`) are used instead. Remote and default values are never
// mixed.
class RemoteConfigGlobalData : public Asset
{
public:
    static void Describe(TypeBuilder<RemoteConfigGlobalData>& type);

    void Init(const std::vector<RemoteKeyValuePair>& remoteValues);
    bool TryGetValue(const std::string& id, RemoteConfigValue& value) const;

private:
    std::vector<RemoteKeyValuePair> DefaultValues() const;
    void Parse(const std::vector<RemoteKeyValuePair>& values);

    std::vector<RemoteKeyValuePair> _defaultValues;
    std::vector<Ref<IRemoteConfigUpdatable>> _updatedAssets;
    std::unordered_map<std::string, RemoteConfigValue> _localValues;
};

} // namespace velk
