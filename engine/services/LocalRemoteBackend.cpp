#include "engine/services/LocalRemoteBackend.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/core/Runtime.h"
#include "engine/services/LocalAnswers.h"

namespace engine
{
namespace
{

std::string PathForNextStart()
{
    return files::DataFolder() + "/remote.json";
}

Json ReadObject(const std::string& path)
{
    const auto text = files::Read(path);
    if (!text)
        return Json::Object();
    JsonParseResult parsed = ParseJson(*text, JsonSyntax::Relaxed);
    if (parsed.Error)
        log::Error("{}: {}", path, parsed.Error->Text());
    return parsed.Root.IsObject() ? std::move(parsed.Root) : Json::Object();
}

} // namespace

LocalRemoteBackend::Values LocalRemoteBackend::ReadValues()
{
    const std::string folder = Runtime::ContentFolder() + "/remote/";
    std::vector<std::string> paths;
    for (const std::string& name : files::List(folder))
        if (name.ends_with(".json"))
            paths.push_back(folder + name);
    if (const std::string named = LocalSettings::Of("remote")["file"].Or(std::string()); !named.empty())
        paths.push_back(named);
    paths.push_back(PathForNextStart());

    Values values;
    for (const std::string& path : paths)
    {
        const Json object = ReadObject(path);
        for (const auto& [key, value] : object.Members())
            values[key] = value.IsText() ? value.AsText() : value.Write();
    }
    return values;
}

void LocalRemoteBackend::Gate(Action<bool> done)
{
    AnswerLater("backend", [done = std::move(done)](bool ok) { done(ok); });
}

void LocalRemoteBackend::Fetch(std::optional<double>, Action<bool> done)
{
    AnswerLater("remote",
                [this, done = std::move(done)](bool ok)
                {
                    if (ok)
                        _fetched = ReadValues();
                    done(ok);
                });
}

void LocalRemoteBackend::Activate(Action<bool> done)
{
    CallLater(0,
              [this, done = std::move(done)]
              {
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
    Json all = ReadObject(PathForNextStart());
    if (value.IsNull())
        all.Remove(key);
    else
        all.Set(key, value);
    files::Write(PathForNextStart(), all.Write(JsonStyle::Indented));
}

} // namespace engine
