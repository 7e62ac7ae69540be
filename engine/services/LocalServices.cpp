#include "engine/services/LocalServices.h"

#include "engine/base/Files.h"
#include "engine/base/Guid.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/core/Runtime.h"
#include "engine/services/LocalAnswers.h"

namespace engine
{

// ---- The app ----------------------------------------------------------------------------------------

void LocalAppHost::Quit()
{
    Runtime::RequestQuit();
}

void LocalAppHost::MoveToBack()
{
    Runtime::SetOnScreen(false);
}

void LocalAppHost::SetRunInBackground(bool on)
{
    Runtime::SetRunInBackground(on);
}

namespace
{

float NumberAt(const Json& list, size_t index, float fallback)
{
    return index < list.Size() ? list[int(index)].Or(fallback) : fallback;
}

} // namespace

glm::vec2 LocalScreenInfo::Size() const
{
    const Json& size = LocalSettings::Of("screen")["size"];
    return {NumberAt(size, 0, 1080.f), NumberAt(size, 1, 1920.f)};
}

float LocalScreenInfo::Dpi() const
{
    return LocalSettings::Of("screen")["dpi"].Or(480.f);
}

Rect LocalScreenInfo::SafeArea() const
{
    const Json& cutout = LocalSettings::Of("screen")["cutout"];
    return Rect::Between({NumberAt(cutout, 0, 0.f), NumberAt(cutout, 1, 0.f)},
                         Size() - glm::vec2(NumberAt(cutout, 2, 0.f), NumberAt(cutout, 3, 0.f)));
}

void LocalVibrator::Vibrate(int milliseconds)
{
    ++Count;
    LastMilliseconds = milliseconds;
}

// ---- Other apps -------------------------------------------------------------------------------------

bool ILinks::IsAllowed(std::string_view address)
{
    for (std::string_view scheme : {"http://", "https://", "market://"})
        if (address.starts_with(scheme))
            return true;
    return false;
}

void ILinks::Open(const std::string& address)
{
    if (IsAllowed(address))
        OpenAllowed(address);
    else
        log::Error("[Links] \"{}\" is not an http, https or market address", address);
}

void LocalLinks::OpenAllowed(const std::string& address)
{
    Opened.push_back(address);
    log::Info("[Links] {}", address);
    const double seconds = LocalSettings::Of("links")["seconds"].Or(1.0);
    if (seconds <= 0)
        return;
    Runtime::SetPaused(true);
    CallLater(seconds, [] { Runtime::SetPaused(false); });
}

void LocalPackageQuery::Install(const std::string& packageId)
{
    Preferences& preferences = Preferences::Shared();
    preferences.SetInt("installed:" + packageId, 1);
    preferences.Save();
}

Installed LocalPackageQuery::Query(const std::string& packageId)
{
    if (Preferences::Shared().Int("installed:" + packageId) == 1)
        return Installed::Yes;
    const Json& answer = LocalSettings::Of("packages")[packageId];
    if (answer.IsNull())
        return Installed::Unknown;
    return answer.Or(false) ? Installed::Yes : Installed::No;
}

void LocalShare::Share(const std::string& text, const std::string& subject, const std::string& mimeType)
{
    Shared.push_back({text, subject, mimeType});
}

// ---- The network ------------------------------------------------------------------------------------

bool LocalNetwork::IsReachable()
{
    return LocalSettings::Of("network")["reachable"].Or(true);
}

std::string LocalDeviceId::Id()
{
    Preferences& preferences = Preferences::Shared();
    std::string id = preferences.Text("device_id");
    if (id.empty())
    {
        id = Guid::New().ToText();
        preferences.SetText("device_id", id);
        preferences.Save();
    }
    return id;
}

void LocalGamingCore::Start(const std::map<std::string, bool>& options, Action<bool> done)
{
    Options = options;
    AnswerLater("gamingCore", [done = std::move(done)](bool ok) { done(ok); });
}

// ---- Analytics --------------------------------------------------------------------------------------

void LocalAnalyticsSink::Write(const Json& line)
{
    if (!_file.is_open())
        _file.open(files::DataFolder() + "/analytics.jsonl");
    _file << line.Write() << std::endl; // flushes, as readers may follow the file
}

void LocalAnalyticsSink::Event(const std::string& name, const AnalyticsParameters& parameters)
{
    Json values = Json::Object();
    for (const auto& [key, value] : parameters)
        std::visit([&, &key = key](const auto& typed) { values.Set(key, typed); }, value);
    Write(Json::Object({{"event", name}, {"parameters", std::move(values)}}));
}

void LocalAnalyticsSink::Property(const std::string& key, const std::string& text)
{
    Write(Json::Object({{"property", key}, {"text", text}}));
}

void LocalAnalyticsSink::Screen(const std::string& name, const std::string& screenClass)
{
    Write(Json::Object({{"screen", name}, {"class", screenClass}}));
}

void LocalAttribution::Event(const std::string& name, const std::map<std::string, std::string>&)
{
    Events.push_back(name);
}

} // namespace engine
