#pragma once

#include <optional>
#include <string>
#include <vector>

namespace velk
{

// The files of all stores, on their way to the disk. A price and what it bought lie in different files: what
// was put together reaches the disk together or not at all, wherever the game is killed and whenever the disk
// is full.
//
// Several files are written into one beside them, which counts from then on: a disk takes one file much
// sooner than ten. They follow when that one grows large, or when the game is left; a start that finds it
// goes on from there. What isn't in its own file yet stays here, is read from here, and goes along with
// whatever is saved next.
class SaveFiles
{
public:
    struct File
    {
        std::string Path;
        std::optional<std::string> Content; // none: the file is to go
    };

    // Finishes what the last run was killed in the middle of. Once a run, before anything is read.
    static void Open(const std::string& folder);

    static std::optional<std::string> Read(const std::string& path);
    static bool Exists(const std::string& path);

    // Only the newest content of a file is written, so a slow disk doesn't fall behind.
    static void Put(std::vector<File> files);
    // Brings all that was put to the disk. On the storage thread.
    static void Flush();
    // The same, each into its own file.
    static void Settle();
    // Why the file isn't on the disk after the last try; empty when it is.
    static std::string ErrorOf(const std::string& path);
};

} // namespace velk
