#pragma once

#include <cstdlib>
#include <filesystem>
#include <string>

#include <unistd.h>

namespace engine
{

// An empty folder for one test, deleted with this object.
class TemporaryFolder
{
public:
    TemporaryFolder()
    {
        // In memory if possible, as every save waits for the disk.
        const std::filesystem::path memory = "/dev/shm";
        const auto parent =
            access(memory.c_str(), W_OK) == 0 ? memory : std::filesystem::temp_directory_path();
        _path = (parent / "merger-XXXXXX").string();
        if (!mkdtemp(_path.data()))
            throw std::filesystem::filesystem_error("mkdtemp", _path,
                                                    std::error_code(errno, std::generic_category()));
    }
    ~TemporaryFolder()
    {
        std::error_code ignored;
        std::filesystem::remove_all(_path, ignored);
    }
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    const std::string& Path() const { return _path; }
    std::string operator/(const std::string& name) const { return _path + "/" + name; }

private:
    std::string _path;
};

} // namespace engine
