#pragma once

#include <optional>
#include <string>
#include <vector>

namespace velk
{

// Brings the files of all stores to the disk. A price and what it bought may be in different files, so files
// passed to `Put` together reach the disk together or not at all, wherever the game is killed and whenever
// the disk is full.
//
// Several files are first written to one common file next to them, which counts from then on: a disk writes
// one file much faster than ten. The files themselves follow when the common file grows large, or when the
// game is left; a start that finds the common file continues from there. Content that isn't in its own file
// yet is kept here, is read from here, and is written again with the next save.
class SaveFiles
{
public:
    struct File
    {
        std::string Path;
        std::optional<std::string> Content; // `std::nullopt`: delete the file
    };

    // Finishes what the last run was writing when it was killed. Call once per run, before anything is read.
    static void Open(const std::string& folder);

    static std::optional<std::string> Read(const std::string& path);
    static bool Exists(const std::string& path);

    // Only the newest content of a file is written, so a slow disk doesn't fall behind.
    static void Put(std::vector<File> files);
    // Writes everything passed to `Put` to the disk. Runs on the storage thread.
    static void Flush();
    // The same, but everything ends up in its own file.
    static void FlushToFiles();
    // Why the file isn't on the disk after the last try; empty when it is.
    static std::string ErrorOf(const std::string& path);
};

} // namespace velk
