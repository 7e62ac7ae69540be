#include "engine/base/Files.h"

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <system_error>

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/stat.h>
#include <unistd.h>

namespace engine::files
{
namespace
{

namespace fs = std::filesystem;

constexpr const char* ProductName = "merger";

std::string& ChosenDataFolder()
{
    static std::string folder;
    return folder;
}

StepWatcher& ChosenWatcher()
{
    static StepWatcher watcher;
    return watcher;
}

void Announce(Step step, const std::string& path)
{
    if (ChosenWatcher())
        ChosenWatcher()(step, path);
}

[[noreturn]] void Throw(const char* action, const std::string& path, int error)
{
    throw FileError(fmt::format("Cannot {} {}: {}", action, path, std::strerror(error)));
}

void ThrowIf(const std::error_code& error, const char* action, const std::string& path)
{
    if (error)
        throw FileError(fmt::format("Cannot {} {}: {}", action, path, error.message()));
}

class OpenFile
{
public:
    OpenFile(const std::string& path, int flags) : _path(path)
    {
        constexpr mode_t Mode = 0644;
        do
            _file = open(path.c_str(), flags | O_CLOEXEC, Mode);
        while (_file < 0 && errno == EINTR);
    }
    ~OpenFile()
    {
        if (IsOpen())
            close(_file);
    }
    OpenFile(const OpenFile&) = delete;
    OpenFile& operator=(const OpenFile&) = delete;

    bool IsOpen() const { return _file >= 0; }

    std::string ReadAll() const
    {
        struct stat status = {};
        fstat(_file, &status);
        std::string content;
        size_t size = 0;
        while (true)
        {
            // Room for the whole file at once, and for more if it is still growing.
            content.resize(std::max(size + 4096, static_cast<size_t>(status.st_size) + 1));
            const auto count = read(_file, content.data() + size, content.size() - size);
            if (count < 0 && errno == EINTR)
                continue;
            if (count < 0)
                Throw("read", _path, errno);
            size += static_cast<size_t>(count);
            if (count == 0)
                break;
        }
        content.resize(size);
        return content;
    }

    void WriteAll(std::string_view content) const
    {
        while (!content.empty())
        {
            const auto count = write(_file, content.data(), content.size());
            if (count < 0 && errno == EINTR)
                continue;
            if (count < 0)
                Throw("write", _path, errno);
            content.remove_prefix(static_cast<size_t>(count));
        }
    }

    void Sync() const
    {
        if (fsync(_file) != 0 && errno != EINVAL) // some network folders don't support it
            Throw("write", _path, errno);
    }

private:
    const std::string& _path;
    int _file = -1;
};

void WriteAndSync(const std::string& path, std::string_view content)
{
    const OpenFile file(path, O_WRONLY | O_CREAT | O_TRUNC | O_NOFOLLOW);
    if (!file.IsOpen())
        Throw("open", path, errno);
    file.WriteAll(content);
    file.Sync();
}

std::string FolderOf(const std::string& path)
{
    const auto folder = fs::path(path).parent_path().string();
    return folder.empty() ? "." : folder;
}

} // namespace

std::string UserDataFolder()
{
    const char* data = std::getenv("XDG_DATA_HOME");
    if (data && *data)
        return data;
    const char* home = std::getenv("HOME");
    return std::string(home && *home ? home : ".") + "/.local/share";
}

std::string DataFolder()
{
    const auto& chosen = ChosenDataFolder();
    auto folder = chosen.empty() ? UserDataFolder() + "/" + ProductName : chosen;
    std::error_code ignored; // without the folder nothing is found, and each write reports why it fails
    fs::create_directories(folder, ignored);
    return folder;
}

void SetDataFolder(std::string folder)
{
    ChosenDataFolder() = std::move(folder);
}

std::optional<std::string> Read(const std::string& path)
{
    const OpenFile file(path, O_RDONLY);
    if (file.IsOpen())
        return file.ReadAll();
    if (errno == ENOENT || errno == ENOTDIR)
        return std::nullopt;
    Throw("open", path, errno);
}

void Write(const std::string& path, std::string_view content)
{
    const auto folder = FolderOf(path);
    MakeFolder(folder);
    const auto temporary = path + ".tmp";
    try
    {
        Announce(Step::Write, path);
        WriteAndSync(temporary, content);
        Announce(Step::Replace, path);
        if (rename(temporary.c_str(), path.c_str()) != 0)
            Throw("replace", path, errno);
    }
    catch (...)
    {
        unlink(temporary.c_str()); // a full disk needs the space
        throw;
    }

    // Without this, a power cut could undo the renaming.
    const OpenFile opened(folder, O_RDONLY | O_DIRECTORY);
    if (opened.IsOpen())
        opened.Sync();
}

void Copy(const std::string& from, const std::string& to)
{
    const auto content = Read(from);
    if (!content)
        Throw("copy", from, ENOENT);
    Write(to, *content);
}

bool Exists(const std::string& path)
{
    std::error_code ignored;
    return fs::exists(path, ignored);
}

bool Delete(const std::string& path)
{
    Announce(Step::Delete, path);
    std::error_code error;
    const bool removed = fs::remove(path, error);
    ThrowIf(error, "delete", path);
    return removed;
}

void MakeFolder(const std::string& path)
{
    std::error_code error;
    fs::create_directories(path, error);
    ThrowIf(error, "create the folder", path);
}

std::vector<std::string> List(const std::string& folder)
{
    std::vector<std::string> names;
    std::error_code error;
    for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
    {
        if (entry->is_regular_file(error))
            names.push_back(entry->path().filename().string());
    }
    if (error != std::errc::no_such_file_or_directory)
        ThrowIf(error, "list", folder);
    std::sort(names.begin(), names.end());
    return names;
}

std::string Inside(const std::string& folder, std::string_view name)
{
    const fs::path path(name);
    const bool isRefused = name.empty() || name.find('\0') != name.npos || path.is_absolute() ||
                           std::find(path.begin(), path.end(), "..") != path.end();
    if (isRefused)
        throw ArgumentError(fmt::format("'{}' isn't a valid file name inside {}", name, folder));
    return folder + "/" + std::string(name);
}

void WatchSteps(StepWatcher watcher)
{
    ChosenWatcher() = std::move(watcher);
}

} // namespace engine::files
