#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Errors.h"

// Whole files. A reader sees the old content or the new one, never a part, whatever happens while writing.
// What the file system refuses throws FileError; a missing file is no error.
namespace engine
{

class FileError : public Error
{
public:
    using Error::Error;
};

namespace files
{

// $XDG_DATA_HOME or $HOME/.local/share.
std::string UserDataFolder();
// Where saves and preferences live: the product's folder in the user's data, or the one set. Made when
// missing, if the disk lets us.
std::string DataFolder();
void SetDataFolder(std::string folder); // empty: the user's own

std::optional<std::string> Read(const std::string& path);
// Makes missing folders.
void Write(const std::string& path, std::string_view content);
void Copy(const std::string& from, const std::string& to);
bool Exists(const std::string& path);
bool Delete(const std::string& path); // false when there was none
void MakeFolder(const std::string& path);
std::vector<std::string> List(const std::string& folder); // names of its files, sorted

// The path of a file whose name comes from data. Throws ArgumentError when the name leads out of the folder.
std::string Inside(const std::string& folder, std::string_view name);

// For tests of crashes and full disks: called before each step that changes the disk, by the thread that
// takes it. What it throws is the file system's answer.
enum class Step
{
    Write, // into a file beside the real one
    Replace,
    Delete
};
using StepWatcher = std::function<void(Step step, const std::string& path)>;
void WatchSteps(StepWatcher watcher); // none: nobody watches

} // namespace files
} // namespace engine
