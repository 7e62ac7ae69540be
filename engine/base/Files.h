#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Errors.h"

// Reads and writes whole files. A reader sees the old content or the new one, never a part, whatever happens
// while writing. Errors of the file system throw FileError; a missing file isn't an error.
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
// Where saves and preferences are stored: the product's folder in the user's data, or the one that was set.
// Created if missing, where the disk allows it.
std::string DataFolder();
void SetDataFolder(std::string folder); // empty: the user's own

std::optional<std::string> Read(const std::string& path);
// Creates missing folders.
void Write(const std::string& path, std::string_view content);
void Copy(const std::string& from, const std::string& to);
bool Exists(const std::string& path);
bool Delete(const std::string& path); // false if there was no such file
void MakeFolder(const std::string& path);
std::vector<std::string> List(const std::string& folder); // names of its files, sorted

// The path of a file whose name comes from data. Throws ArgumentError if the name leads out of the folder.
std::string Inside(const std::string& folder, std::string_view name);

// For tests of crashes and full disks: the watcher is called before each step that changes the disk, on the
// same thread. An exception from it simulates an error of the file system.
enum class Step
{
    Write, // into a file next to the real one
    Replace,
    Delete
};
using StepWatcher = std::function<void(Step step, const std::string& path)>;
void WatchSteps(StepWatcher watcher); // empty: stops watching

} // namespace files
} // namespace engine
