#include "engine/services/RemoteDefaults.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/core/Runtime.h"

namespace engine
{

std::map<std::string, std::string> RemoteDefaults()
{
    std::map<std::string, std::string> values;
    const std::string folder = Runtime::ContentFolder() + "/remote/";
    for (const std::string& name : files::List(folder))
        if (name.ends_with(".json"))
            AddRemoteValues(folder + name, values);
    return values;
}

void AddRemoteValues(const std::string& path, std::map<std::string, std::string>& values)
{
    const Json object = ReadRemoteFile(path);
    for (const auto& [key, value] : object.Members())
        values[key] = value.IsText() ? value.AsText() : value.Write();
}

Json ReadRemoteFile(const std::string& path)
{
    const auto text = files::Read(path);
    if (!text)
        return Json::Object();
    JsonParseResult parsed = ParseJson(*text, JsonSyntax::Relaxed);
    if (parsed.Error)
        log::Error("{}: {}", path, parsed.Error->Text());
    return parsed.Root.IsObject() ? std::move(parsed.Root) : Json::Object();
}

} // namespace engine
