#include "framework/core/helpers/FileHelper.h"

#include <cerrno>
#include <filesystem>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"

namespace velk::FileHelper
{

bool LoadData(const std::string& path, std::string& text)
{
    const auto content = files::Read(path);
    text = content ? utf8::WithoutByteOrderMark(*content) : std::string_view();
    return content.has_value();
}

void SaveData(const std::string& path, std::string_view text)
{
    files::Write(path, text);
}

bool ArePathsEqual(const std::string& a, const std::string& b)
{
    const auto comparable = [](const std::string& path) {
        return unicode::ToUpper(std::filesystem::absolute(path).lexically_normal().string());
    };
    return comparable(a) == comparable(b);
}

bool IsFileLocked(const std::string& path)
{
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0)
    {
        if (errno == EACCES)
            log::Error("Unauthorized file access!");
        if (errno == ENOENT)
            log::Error("File not found! Filepath: {}", path);
        return true;
    }
    const bool isFree = flock(file, LOCK_EX | LOCK_NB) == 0;
    close(file);
    return !isFree;
}

} // namespace velk::FileHelper
