#pragma once

#include "framework/data/remote/RemoteConfigFetcher.h"

namespace velk
{

enum class RemoteUpdateResolveResult
{
    Fail,
    Success
};

template <class T>
using RemoteUpdateResolveFunction = Action<T, RemoteUpdateResolveResult>;

// Names a remote value, or a part of one, in data.
class RemoteConfigSource
{
public:
    static void Describe(TypeBuilder<RemoteConfigSource>& type);

    // Doesn't wait for the fetch. Returns false if there is no such value.
    bool TryGetPart(RemoteConfigValue& part) const;

protected:
    // Describes its fields, for classes whose described base is another one.
    template <class T>
    static void DescribeSource(TypeBuilder<T>& type, int options = 0)
    {
        type.Field("remoteId", &RemoteConfigSource::_remoteId, options)
            .Field("remoteKeyTree", &RemoteConfigSource::_remoteKeyTree, options);
    }
    bool Resolve(const RemoteConfigValue& whole, RemoteConfigValue& part) const;

    std::string _remoteId;
    std::vector<std::string> _remoteKeyTree; // the path of the part inside the key's JSON object
};

// For assets that take a value from outside.
class RemoteConfigValueUpdater : public RemoteConfigSource
{
public:
    // Calls back now, or when the fetch ends. Without a value: `Fail` and a default T.
    template <class T = RemoteConfigValue>
    void UpdateValue(RemoteUpdateResolveFunction<T> resolveFunction) const
    {
        if (_remoteId.empty())
            return resolveFunction(T(), RemoteUpdateResolveResult::Fail);
        RemoteConfigFetcher::GetValue(
            _remoteId, [self = *this, resolveFunction](const RemoteConfigValue& whole) {
                T value{};
                bool found = self.Resolve(whole, value);
                resolveFunction(std::move(value),
                                found ? RemoteUpdateResolveResult::Success : RemoteUpdateResolveResult::Fail);
            });
    }

    // As text, without waiting for the fetch.
    bool GetJson(std::string& json) const;

private:
    using RemoteConfigSource::Resolve;
    template <class T>
    bool Resolve(const RemoteConfigValue& whole, T& value) const
    {
        RemoteConfigValue part;
        return Resolve(whole, part) && part.TryGetTypedValue(value);
    }
};

} // namespace velk
