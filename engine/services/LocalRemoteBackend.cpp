#include "engine/services/LocalRemoteBackend.h"

#include "engine/base/DateTime.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/core/Time.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/RemoteDefaults.h"

namespace engine
{
namespace
{

constexpr double DefaultCacheAge = 12 * 3600; // seconds
constexpr const char* FetchedAtKey = "RemoteValuesFetchedAt";

std::string PathForNextStart()
{
    return files::DataFolder() + "/remote.json";
}

int MinutesNow()
{
    return int(Time::UtcNow().Ticks() / TimeSpan::TicksPerMinute);
}

bool IsFetchedWithin(double seconds)
{
    const int age = MinutesNow() - Preferences::Shared().Int(FetchedAtKey);
    return age >= 0 && age * 60.0 < seconds;
}

} // namespace

LocalRemoteBackend::Values LocalRemoteBackend::ReadValues()
{
    Values values = RemoteDefaults();
    if (const std::string path = LocalSettings::Of("remote")["file"].Or(std::string()); !path.empty())
        AddRemoteValues(path, values);
    AddRemoteValues(PathForNextStart(), values);
    return values;
}

void LocalRemoteBackend::Gate(Action<bool> done)
{
    AnswerLater("backend", [done = std::move(done)](bool ok) { done(ok); });
}

void LocalRemoteBackend::Fetch(std::optional<double> cacheAgeSeconds, Action<bool> done)
{
    const auto finish = [this, done = std::move(done)](bool ok) {
        if (ok)
            _fetched = ReadValues();
        done(ok);
    };
    if (IsFetchedWithin(cacheAgeSeconds.value_or(DefaultCacheAge)))
        return CallLater(0, [finish] { finish(true); });
    AnswerLater("remote", [finish](bool ok) {
        if (ok)
            Preferences::Shared().SetInt(FetchedAtKey, MinutesNow());
        finish(ok);
    });
}

void LocalRemoteBackend::Activate(Action<bool> done)
{
    CallLater(0, [this, done = std::move(done)] {
        _active = _fetched;
        done(true);
    });
}

std::vector<std::string> LocalRemoteBackend::Keys()
{
    std::vector<std::string> keys;
    for (const auto& [key, text] : _active)
        keys.push_back(key);
    return keys;
}

std::string LocalRemoteBackend::Text(const std::string& key)
{
    const auto found = _active.find(key);
    return found == _active.end() ? "" : found->second;
}

void LocalRemoteBackend::SetForNextStart(const std::string& key, const Json& value)
{
    Json all = ReadRemoteFile(PathForNextStart());
    if (value.IsNull())
        all.Remove(key);
    else
        all.Set(key, value);
    files::Write(PathForNextStart(), all.Write(JsonStyle::Indented));
}

} // namespace engine
