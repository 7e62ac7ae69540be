#include "devtools/Arguments.h"

#include <algorithm>
#include <cerrno>
#include <filesystem>

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>
#include <unistd.h>

#include "engine/base/Errors.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/NumberText.h"

namespace devtools
{
namespace
{

using engine::ArgumentError;

int ParseWholeNumber(const std::string& name, std::string_view text)
{
    if (const auto number = engine::ParseNumber<int>(text))
        return *number;
    throw ArgumentError(name + " takes a whole number, not \"" + std::string(text) + "\"");
}

glm::ivec2 ParseSize(const std::string& text)
{
    const size_t cross = text.find('x');
    if (cross == text.npos)
        throw ArgumentError("--size takes WIDTHxHEIGHT, like 540x960, not \"" + text + "\"");
    const std::string_view view(text);
    const glm::ivec2 size(ParseWholeNumber("--size", view.substr(0, cross)),
                          ParseWholeNumber("--size", view.substr(cross + 1)));
    constexpr int MinSize = 100, MaxSize = 8000;
    if (std::min(size.x, size.y) < MinSize || std::max(size.x, size.y) > MaxSize)
        throw ArgumentError("--size takes 100 to 8000 pixels in each direction");
    return size;
}

engine::DateTime ParseUtc(const std::string& text)
{
    const auto time = engine::DateTime::Parse(text, engine::TimeSpan());
    if (!time)
        throw ArgumentError("--utc takes a time like 2026-01-31T10:00:00Z, not \"" + text + "\"");
    return time->WithKind(engine::DateTimeKind::Utc);
}

// The scenes of all folders in content/scenes.
std::vector<std::string> SceneNames()
{
    std::vector<std::string> names;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("content/scenes"))
        if (entry.path().extension() == ".json")
            names.push_back(entry.path().stem().string());
    std::ranges::sort(names);
    return names;
}

// Keeps other games from claiming the folder until this one ends. Returns false if one already has.
bool Claim(const std::string& folder)
{
    const int descriptor = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (flock(descriptor, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK)
        return true; // stays open until the program ends; without support for locks, any game may play
    close(descriptor);
    return false;
}

} // namespace

Arguments Arguments::Parse(const std::vector<std::string>& args)
{
    Arguments arguments;
    for (size_t i = 0; i < args.size(); ++i)
    {
        const std::string& name = args[i];
        if (name == "--drive")
        {
            arguments.Drive = true;
            continue;
        }
        if (name == "--help" || name == "-h")
        {
            arguments.Help = true;
            continue;
        }
        if (name == "--ask")
        {
            arguments.AskConsent = true;
            continue;
        }
        if (name != "--data" && name != "--seed" && name != "--utc" && name != "--remote" &&
            name != "--size" && name != "--scene")
            throw ArgumentError("unknown argument \"" + name + "\"; see --help");
        if (++i == args.size())
            throw ArgumentError(name + " needs a value");
        const std::string& value = args[i];
        if (name == "--data")
            arguments.DataFolder = value;
        else if (name == "--seed")
            arguments.Seed = ParseWholeNumber(name, value);
        else if (name == "--utc")
            arguments.Utc = ParseUtc(value);
        else if (name == "--remote")
            arguments.RemoteFile = value;
        else if (name == "--scene")
            arguments.Scene = value;
        else
            arguments.Size = ParseSize(value);
    }
    return arguments;
}

void Arguments::CheckFiles() const
{
    if (!std::filesystem::exists("content/scenes"))
        throw ArgumentError("the game's files aren't in this folder; ./play works from any folder");
    if (!RemoteFile.empty() && !engine::files::Exists(RemoteFile))
        throw ArgumentError("there is no file \"" + RemoteFile + "\"");
    if (const std::vector<std::string> scenes = SceneNames();
        std::ranges::find(scenes, Scene) == scenes.end())
        throw ArgumentError(
            fmt::format("there is no scene \"{}\"; choose from {}", Scene, fmt::join(scenes, ", ")));
    if (Drive && DataFolder.empty())
        return; // it gets a new one
    if (!DataFolder.empty())
        engine::files::MakeFolder(DataFolder); // throws if it can't be one: it was probably mistyped
    engine::files::SetDataFolder(DataFolder);
    const std::string folder = engine::files::DataFolder();
    if (access(folder.c_str(), W_OK) != 0)
        engine::log::Warning(
            "The game can't save to {}, so this run's progress will be lost; --data DIR selects "
            "another folder",
            folder);
    if (!Claim(folder))
        throw ArgumentError("the game is already running with the saves in " + folder +
                            "; use --data DIR to start another player");
}

} // namespace devtools
