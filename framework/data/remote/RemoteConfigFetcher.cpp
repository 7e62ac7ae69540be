#include "framework/data/remote/RemoteConfigFetcher.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"
#include "engine/services/Device.h"
#include "engine/services/IRemoteBackend.h"
#include "framework/core/AGame.h"
#include "framework/data/remote/FirebaseInitializer.h"
#include "framework/data/remote/RemoteConfigGlobalData.h"
#include "framework/data/remote/RequestedRemoteValues.h"

namespace velk
{
namespace
{

struct FetchProgress
{
    bool HasStarted = false;
    FetchState State = FetchState::Initial;
    Signal<> OnFinished;
};
RunStatic<FetchProgress> CurrentFetch;
RunStatic<std::set<std::string>> RequestedNames;

bool HasEnded()
{
    return CurrentFetch->State == FetchState::Successful || CurrentFetch->State == FetchState::Failed;
}

RemoteConfigGlobalData& Store()
{
    if (!GlobalData::Get<RemoteConfigGlobalData>())
        GlobalData::RegisterData(Make<RemoteConfigGlobalData>().Get());
    return *GlobalData::Get<RemoteConfigGlobalData>();
}

std::vector<RemoteKeyValuePair> GetAllValues()
{
    std::vector<RemoteKeyValuePair> values;
    auto& backend = Device<IRemoteBackend>();
    for (const std::string& key : backend.Keys())
        if (std::string text = backend.Text(key); !text.empty())
            values.push_back({key, std::move(text)});
    return values;
}

void End(bool isSuccessful)
{
    if (HasEnded()) // the result came too late
        return;
    CurrentFetch->State = isSuccessful ? FetchState::Successful : FetchState::Failed;
    Store().Init(isSuccessful ? GetAllValues() : std::vector<RemoteKeyValuePair>());
    CurrentFetch->OnFinished.Dispatch();
    CurrentFetch->OnFinished.RemoveAllListeners();
}

// The game's start waits for the fetch to end, so it must always end. Real time would also count how long a
// phone has stopped the game, and an answer that arrived meanwhile would be ignored.
Routine GiveUpAfter(double seconds)
{
    co_await Seconds(seconds);
    End(false);
}

} // namespace

void RemoteConfigFetcher::Fetch(std::optional<TimeSpan> cacheExpiration)
{
    if (std::exchange(CurrentFetch->HasStarted, true))
        return;
    if (Ref<AGame> game = AGame::Instance())
        game->Start(GiveUpAfter(MaxFetchDuration));
    std::optional<double> cacheAge;
    if (cacheExpiration)
        cacheAge = cacheExpiration->TotalSeconds();
    FirebaseInitializer::DoWhenInitialized([cacheAge](bool isAvailable) {
        if (HasEnded()) // the fetch has timed out meanwhile
            return;
        if (!isAvailable)
            return End(false);
        CurrentFetch->State = FetchState::Fetching;
        Device<IRemoteBackend>().Fetch(cacheAge, [](bool isFetched) {
            if (isFetched)
                Device<IRemoteBackend>().Activate([](bool ok) { End(ok); });
            else
                End(false);
        });
    });
}

FetchState RemoteConfigFetcher::CurrentState()
{
    return CurrentFetch->State;
}

bool RemoteConfigFetcher::GetValue(const std::string& id, Action<RemoteConfigValue> resultCallback)
{
    const bool hasEnded = HasEnded();
    DoWhenFetchFinished([id, resultCallback] { resultCallback(GetValueImmediately(id)); });
    return hasEnded;
}

RemoteConfigValue RemoteConfigFetcher::GetValueImmediately(const std::string& id)
{
    RequestedRemoteValues().insert(id);
    RemoteConfigValue value;
    if (HasEnded())
        Store().TryGetValue(id, value);
    return value;
}

std::set<std::string>& RequestedRemoteValues()
{
    return *RequestedNames;
}

void RemoteConfigFetcher::DoWhenFetchFinished(Action<> callback)
{
    if (HasEnded())
        callback();
    else
        CurrentFetch->OnFinished.AddOnce(std::move(callback));
}

void PlatformDependentBool::Describe(TypeBuilder<PlatformDependentBool>& type)
{
    type.Field("android", &PlatformDependentBool::Android)
        .Field("ios", &PlatformDependentBool::Ios)
        .Field("other", &PlatformDependentBool::Other);
}

} // namespace velk
