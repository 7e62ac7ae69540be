#pragma once

#include <optional>

#include "engine/base/TimeSpan.h"
#include "engine/core/Delegate.h"
#include "framework/data/remote/RemoteConfigValue.h"

namespace velk
{

enum class FetchState
{
    Initial,
    Fetching,
    Successful,
    Failed
};

// Fetches the remote values once per run and provides them. However the fetch ends, every request is
// answered: if need be with the default values of `RemoteConfigGlobalData`, or with no value.
class RemoteConfigFetcher
{
public:
    // Values older than the given age are fetched again; without an age the back-end decides. A fetch that
    // takes too long counts as failed: players never wait for a server.
    static void Fetch(std::optional<TimeSpan> cacheExpiration = {});
    static constexpr double MaxFetchDuration = 10; // seconds
    static FetchState CurrentState();

    // Returns true if the callback has already been called, false if it will be when the fetch has ended.
    static bool GetValue(const std::string& id, Action<RemoteConfigValue> resultCallback);
    // Writes the value to a member once the fetch has ended. The member stays as it is if there is no value,
    // or none that can be read:
    //     GetValueInto("banner_min_lvl", this, &BannerDisplayManager::_showFromCarLevel);
    template <class Owner, class Base, class T>
    static void GetValueInto(const std::string& id, Owner* owner, T Base::*member)
    {
        GetValue(id, {owner, [owner, member](const RemoteConfigValue& value) {
                          if (T remote{}; value.TryGetTypedValue(remote))
                              owner->*member = std::move(remote);
                      }});
    }
    // Doesn't wait: there is no value until the fetch has ended.
    static RemoteConfigValue GetValueImmediately(const std::string& id);
    // Called at once if it has already ended.
    static void DoWhenFetchFinished(Action<> callback);
};

// One remote value, read at its first use and then kept for the run. Read before the fetch has ended, it
// stays at its default.
template <class T>
class RemoteConfigField
{
public:
    explicit RemoteConfigField(std::string remoteConfigID, Func<T> getDefaultValue = {})
        : _remoteConfigID(std::move(remoteConfigID)), _getDefaultValue(std::move(getDefaultValue))
    {
    }

    const T& Value()
    {
        if (!_value)
        {
            T value{};
            if (!RemoteConfigFetcher::GetValueImmediately(_remoteConfigID).TryGetTypedValue(value))
                value = _getDefaultValue();
            _value = std::move(value);
        }
        return *_value;
    }

private:
    std::string _remoteConfigID;
    Func<T> _getDefaultValue;
    std::optional<T> _value;
};

// A switch that may differ on each platform.
struct PlatformDependentBool
{
    static void Describe(TypeBuilder<PlatformDependentBool>& type);

    bool Value() const { return Android; } // the platform that the game is made for
    bool Android = false, Ios = false, Other = false;
};

} // namespace velk
